#include "tools/road/OtherPlayer.h"

#include <httplib.h>

#include "engine/files/Json.h"
#include "engine/testing/Player.h"
#include "game/core/define/Api.h"
#include "game/net/ApiCrypto.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Login.h"

namespace {

// As much of an answer as is read here.
struct AnswerHead {
  engine::Rec<CorvaneServer::ErrorResponse> ErrorResponse;
  engine::Rec<CorvaneServer::MobileLoginResponse> MobileLoginResponse;
  FIELDS(ErrorResponse, MobileLoginResponse)
};

}  // namespace

OtherPlayer::OtherPlayer(std::string serverAddress, const std::string& name) : _address(std::move(serverAddress)) {
  CorvaneServer::MobileLoginRequest request{.uuid = "other-" + name};
  Answer answer = Post(Define::Api::MobileLoginAction::Login, engine::Json::Write(request));
  _userId = engine::Json::Read<AnswerHead>(answer.Json).MobileLoginResponse->userId;
  if (_userId.empty()) throw engine::PlayerFault(name + " cannot log in: error " + std::to_string(answer.ErrorCode));
}

OtherPlayer::Answer OtherPlayer::Post(const std::string& path, const std::string& json) {
  const Corvane::Framework::ApiCrypto crypto;
  httplib::Client http(_address);
  http.set_tcp_nodelay(true);
  http.set_read_timeout(std::chrono::minutes(5));  // 5 seconds can be too few on a busy machine
  httplib::Headers headers;
  if (!_sessionId.empty()) headers.emplace(Define::Api::Header::SessionId, _sessionId);
  httplib::Result result = http.Post("/" + path, headers, crypto.Encrypt(_sessionId + json), "application/json");
  if (!result || result->status != 200) throw engine::PlayerFault(path + " got no answer");
  _sessionId = result->get_header_value(Define::Api::Header::SessionId);
  std::string text = crypto.Decrypt(result->body).erase(0, _sessionId.size());
  return {text, static_cast<int>(engine::Json::Read<AnswerHead>(text).ErrorResponse->ErrorCode)};
}
