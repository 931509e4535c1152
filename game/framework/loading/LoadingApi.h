/*
 * Offers the server's loading tips as a typed call.
 */
#pragma once
#include "game/net/ApiBase.h"

class LoadingApi : public ApiBase {
public:
  ApiCall<CorvaneServer::LoadingGetTipsListResponse> GetTipsList() const;
};
