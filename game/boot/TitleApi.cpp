/*
 * Binds each question of the title to its server action. The methods only pass the request on and
 * return the pending call, so success and failure are handled by the caller.
 */
#include "game/boot/TitleApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Account.h"
#include "game/net/records/Information.h"
#include "game/net/records/Login.h"

ApiCall<CorvaneServer::ServerEnvironmentResponse> TitleApi::GetServerEnvironment(
    const CorvaneServer::ServerEnvironmentRequest& request) const {
  // This action is addressed by its root, without a method name.
  return Server().Post(Define::Api::ServerEnvironmentAction::Root, request);
}

ApiCall<CorvaneServer::LoginGetLoginLimitResponse> TitleApi::GetLoginLimit(
    const CorvaneServer::LoginGetLoginLimitRequest& request) const {
  // The limit is asked under the login action, although it is needed before the login.
  return Server().Post(Define::Api::MobileLoginAction::GetLoginLimit, request);
}

ApiCall<CorvaneServer::HelpGetUserPolicyResponse> TitleApi::GetUserPolicy(
    const CorvaneServer::HelpGetUserPolicyRequest& request) const {
  return Server().Post(Define::Api::HelpAction::GetUserPolicy, request);
}

ApiCall<CorvaneServer::DirectMessageGetResponse> TitleApi::GetDirectMessage() const {
  // Sent without a request record.
  return Server().Post(Define::Api::DirectMessage::Get);
}

ApiCall<> TitleApi::ReadDirectMessage(const CorvaneServer::DirectMessageReadRequest& request) const {
  return Server().Post(Define::Api::DirectMessage::Read, request);
}
