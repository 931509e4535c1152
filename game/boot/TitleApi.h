#pragma once
#include "game/net/ApiBase.h"

// What the title and the boot ask before and after the login.
class TitleApi : public ApiBase {
public:
  template <class TRequest>
  using Result = engine::Stream<ApiResult<TRequest>>;

  Result<CorvaneServer::ServerEnvironmentRequest> GetServerEnvironment(
      const CorvaneServer::ServerEnvironmentRequest& request) const;
  Result<CorvaneServer::LoginGetLoginLimitRequest> GetLoginLimit(
      const CorvaneServer::LoginGetLoginLimitRequest& request) const;
  Result<CorvaneServer::HelpGetUserPolicyRequest> GetUserPolicy(
      const CorvaneServer::HelpGetUserPolicyRequest& request) const;
  Result<EmptyRequest> GetDirectMessage() const;
  Result<CorvaneServer::DirectMessageReadRequest> ReadDirectMessage(
      const CorvaneServer::DirectMessageReadRequest& request) const;
};
