#pragma once
#include "game/net/ApiBase.h"

class MobileLoginApi : public ApiBase {
public:
  engine::Stream<ApiResult<CorvaneServer::MobileLoginRequest>> Login(
      const CorvaneServer::MobileLoginRequest& request) const;
};
