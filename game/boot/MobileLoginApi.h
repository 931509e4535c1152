/*
 * Declares the login request as a typed call on ApiBase.
 */
#pragma once
#include "game/net/ApiBase.h"

class MobileLoginApi : public ApiBase {
public:
  ApiCall<CorvaneServer::MobileLoginResponse> Login(const CorvaneServer::MobileLoginRequest& request) const;
};
