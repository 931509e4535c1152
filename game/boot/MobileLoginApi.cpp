#include "game/boot/MobileLoginApi.h"

#include "game/core/define/Api.h"
#include "game/core/define/Framework.h"
#include "game/net/records/Login.h"

engine::Stream<ApiResult<CorvaneServer::MobileLoginRequest>> MobileLoginApi::Login(
    const CorvaneServer::MobileLoginRequest& request) const {
  return Server().Post(Define::Api::MobileLoginAction::Login, request, Corvane::Framework::Define::Net::Timeout);
}
