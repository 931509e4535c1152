/*
 * Declares the event's server calls, which are const because the class keeps no state of its own.
 */
#pragma once
#include "game/net/ApiBase.h"

class NymphEventApi : public ApiBase {
public:
  ApiCall<CorvaneServer::NymphEventTopResponse> GetNymphEventTop() const;
  ApiCall<CorvaneServer::NymphEventGetRankingListResponse> GetRankingList() const;
  ApiCall<CorvaneServer::NymphEventGetRankRewardListResponse> GetRankingRewardList() const;
};
