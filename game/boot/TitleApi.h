/*
 * Declares typed calls that take a request record where one is needed and return an ApiCall, on
 * which the caller sets its handlers.
 */
#pragma once
#include "game/net/ApiBase.h"

// What the title and the boot ask before and after the login.
class TitleApi : public ApiBase {
public:
  ApiCall<CorvaneServer::ServerEnvironmentResponse> GetServerEnvironment(
      const CorvaneServer::ServerEnvironmentRequest& request) const;
  ApiCall<CorvaneServer::LoginGetLoginLimitResponse> GetLoginLimit(
      const CorvaneServer::LoginGetLoginLimitRequest& request) const;
  ApiCall<CorvaneServer::HelpGetUserPolicyResponse> GetUserPolicy(
      const CorvaneServer::HelpGetUserPolicyRequest& request) const;
  ApiCall<CorvaneServer::DirectMessageGetResponse> GetDirectMessage() const;
  // The empty ApiCall<> means that success carries no record to read.
  ApiCall<> ReadDirectMessage(const CorvaneServer::DirectMessageReadRequest& request) const;
};
