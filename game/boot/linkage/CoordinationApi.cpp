#include "game/boot/linkage/CoordinationApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Account.h"

ApiCall<> CoordinationApi::Register(const CorvaneServer::CoordinationRegisterRequest& request) const {
  return Server().Post(Define::Api::CoordinationAction::Register, request);
}

ApiCall<CorvaneServer::CoordinationVerifyResponse> CoordinationApi::Verify(
    const CorvaneServer::CoordinationVerifyRequest& request) const {
  return Server().Post(Define::Api::CoordinationAction::Verify, request);
}

ApiCall<> CoordinationApi::Submit(const CorvaneServer::CoordinationSubmitRequest& request) const {
  return Server().Post(Define::Api::CoordinationAction::Submit, request);
}
