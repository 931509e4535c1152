#include "game/boot/TitleApi.h"

#include "game/core/define/Api.h"
#include "game/core/define/Framework.h"
#include "game/net/records/Account.h"
#include "game/net/records/Information.h"
#include "game/net/records/Login.h"

using namespace CorvaneServer;
using Corvane::Framework::Define::Net::Timeout;

TitleApi::Result<ServerEnvironmentRequest> TitleApi::GetServerEnvironment(
    const ServerEnvironmentRequest& request) const {
  return Server().Post(Define::Api::ServerEnvironmentAction::Root, request, Timeout);
}

TitleApi::Result<LoginGetLoginLimitRequest> TitleApi::GetLoginLimit(const LoginGetLoginLimitRequest& request) const {
  return Server().Post(Define::Api::MobileLoginAction::GetLoginLimit, request, Timeout);
}

TitleApi::Result<HelpGetUserPolicyRequest> TitleApi::GetUserPolicy(const HelpGetUserPolicyRequest& request) const {
  return Server().Post(Define::Api::HelpAction::GetUserPolicy, request, Timeout);
}

TitleApi::Result<EmptyRequest> TitleApi::GetDirectMessage() const {
  return Server().Post(Define::Api::DirectMessage::Get, Timeout);
}

TitleApi::Result<DirectMessageReadRequest> TitleApi::ReadDirectMessage(const DirectMessageReadRequest& request) const {
  return Server().Post(Define::Api::DirectMessage::Read, request, Timeout);
}
