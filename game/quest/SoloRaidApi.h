/*
 * Declares the typed server calls of the solo raid: a request record goes in, an ApiCall of the
 * matching response comes out.
 */
#pragma once
#include "game/net/ApiBase.h"

class SoloRaidApi : public ApiBase {
public:
  ApiCall<CorvaneServer::SoloRaidGetStageInfoResponse> GetStageInfo(
      const CorvaneServer::SoloRaidGetStageInfoRequest& request) const;
  ApiCall<CorvaneServer::SoloRaidGetScoreRankingResponse> GetScoreRankingRequest(
      const CorvaneServer::SoloRaidGetScoreRankingRequest& request) const;
};
