/*
 * Declares the workshop's calls to the server: the item list, the terms of an enhancement, and the
 * attempt itself. It keeps no answers; storing them is left to the controller.
 */
#pragma once
#include "game/net/ApiBase.h"
#include "game/net/ApiCall.h"

class RuneCraftApi : public ApiBase {
public:
  // The screen takes touches meanwhile.
  ApiCall<CorvaneServer::RuneCraftGetUserItemListResponse> GetUserItemList() const;
  ApiCall<CorvaneServer::RuneCraftGetEnhanceMainInfoResponse> GetEnhanceMainInfo(
      const CorvaneServer::RuneCraftGetEnhanceMainInfoRequest& request) const;
  ApiCall<CorvaneServer::RuneCraftEnhanceMainResponse> EnhanceMain(
      const CorvaneServer::RuneCraftEnhanceMainRequest& request) const;
};
