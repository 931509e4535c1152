#pragma once
#include "game/net/ApiBase.h"

// Taking an account over by its user id and a password.
class CoordinationApi : public ApiBase {
public:
  ApiCall<> Register(const CorvaneServer::CoordinationRegisterRequest& request) const;
  ApiCall<CorvaneServer::CoordinationVerifyResponse> Verify(
      const CorvaneServer::CoordinationVerifyRequest& request) const;
  ApiCall<> Submit(const CorvaneServer::CoordinationSubmitRequest& request) const;
};
