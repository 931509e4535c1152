/*
 * Sends the social connect calls, each as a POST to its own action. Register and Confirm give back
 * a typed response, while UnRegister and Submit give back an ApiCall without one.
 */
#include "game/boot/linkage/SocialConnectApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Account.h"

ApiCall<CorvaneServer::SocialConnectRegisterResponse> SocialConnectApi::Register(
    const CorvaneServer::SocialConnectRegisterRequest& request) const {
  return Server().Post(Define::Api::SocialConnectAction::Register, request);
}

// No request goes along, so nothing here names the link to be removed.
ApiCall<> SocialConnectApi::UnRegister() const { return Server().Post(Define::Api::SocialConnectAction::UnRegister); }

ApiCall<CorvaneServer::SocialConnectConfirmResponse> SocialConnectApi::Confirm(
    const CorvaneServer::SocialConnectConfirmRequest& request) const {
  return Server().Post(Define::Api::SocialConnectAction::Confirm, request);
}

ApiCall<> SocialConnectApi::Submit(const CorvaneServer::SocialConnectSubmitRequest& request) const {
  return Server().Post(Define::Api::SocialConnectAction::Submit, request);
}
