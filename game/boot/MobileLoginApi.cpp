/*
 * Posts the login request to the mobile login action and hands the pending call to the caller.
 */
#include "game/boot/MobileLoginApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Login.h"

ApiCall<CorvaneServer::MobileLoginResponse> MobileLoginApi::Login(
    const CorvaneServer::MobileLoginRequest& request) const {
  return Server().Post(Define::Api::MobileLoginAction::Login, request);
}
