/*
 * Declares the storage's server calls. The methods are const and the class adds no fields, so a
 * caller can keep it as a plain member, as CardContainerController does.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/net/ApiBase.h"
#include "game/net/ApiCall.h"

class CardContainerApi : public ApiBase {
public:
  ApiCall<CorvaneServer::CardContainerGetListResponse> GetList() const;
  ApiCall<CorvaneServer::CardContainerPushResponse> Push(const CorvaneServer::CardContainerPushRequest& request) const;
  ApiCall<CorvaneServer::CardContainerPullResponse> Pull(const CorvaneServer::CardContainerPullRequest& request) const;
  ApiCall<CorvaneServer::CardContainerGetMaxAmountExtendInfoResponse> GetMaxAmountExtendInfo() const;
  ApiCall<> MaxAmountExtend() const;
};
