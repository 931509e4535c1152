/*
 * Declares calls to register, unregister, confirm and submit a social connection; they are const,
 * as the class adds no state of its own.
 */
#pragma once
#include "game/net/ApiBase.h"

// Taking an account over by the platform's game account.
class SocialConnectApi : public ApiBase {
public:
  ApiCall<CorvaneServer::SocialConnectRegisterResponse> Register(
      const CorvaneServer::SocialConnectRegisterRequest& request) const;
  ApiCall<> UnRegister() const;
  ApiCall<CorvaneServer::SocialConnectConfirmResponse> Confirm(
      const CorvaneServer::SocialConnectConfirmRequest& request) const;
  ApiCall<> Submit(const CorvaneServer::SocialConnectSubmitRequest& request) const;
};
