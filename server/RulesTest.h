#pragma once
#include <gtest/gtest.h>

#include <optional>

#include "engine/files/Paths.h"
#include "engine/files/TestFolder.h"
#include "game/net/records/Login.h"
#include "game/net/records/Response.h"
#include "server/Dispatcher.h"
#include "server/core/Call.h"
#include "server/core/Clock.h"
#include "server/core/World.h"

namespace server {

// The server without a network, on a clock that stands still:
//   Begin("regular");
//   auto answer = Ask("Card/Enhance", CardEnhanceRequest{…});
//   EXPECT_EQ(Owned(Player(), Things::Bells(1)), 400);
class RulesTest : public testing::Test {
protected:
  // An installation.
  struct Client {
    std::string Uuid = "first", UserId, SessionId;
  };
  struct NoRequest {
    FIELDS()
  };

  RulesTest() { Restart(); }

  // A new world with the player of that situation, who is logged in.
  void Begin(const std::string& situation) {
    Control(R"({"Situation":")" + situation + "\"}");
    _client = {};
    LogIn();
  }
  // One more player in the same world, logged in. To act as that one: std::swap(_client, other).
  Client AddPlayer(const std::string& situation) {
    Control(R"({"AddPlayer":")" + situation + "\"}");
    Client first = std::exchange(_client, {.Uuid = "other" + std::to_string(++_others)});
    LogIn();
    return std::exchange(_client, first);
  }
  Response LogIn() {
    Response answer = Ask("Login", MobileLoginRequest{.uuid = _client.Uuid});
    _client.UserId = answer.MobileLoginResponse->userId;
    return answer;
  }

  // The answer, whatever it is.
  template <class Request = NoRequest>
  Response Send(const std::string& path, const Request& request = {}) {
    return engine::Json::Read<Response>(SendText(path, engine::Json::Write(request)));
  }
  // The same in JSON.
  std::string SendText(const std::string& path, const std::string& request) {
    Store();
    auto reply = _dispatcher->Answer(path, _client.SessionId, _crypto.Encrypt(request));
    _client.SessionId = reply.SessionId;
    return _crypto.Decrypt(reply.Body).substr(reply.SessionId.size());
  }
  // A refusal fails the test.
  template <class Request = NoRequest>
  Response Ask(const std::string& path, const Request& request = {}) {
    Response answer = Send(path, request);
    EXPECT_EQ(engine::NameOf(answer.ErrorResponse->ErrorCode), "") << path << " is refused";
    return answer;
  }
  // 0 for a success.
  template <class Request = NoRequest>
  ErrorCodeKind CodeOf(const std::string& path, const Request& request = {}) {
    return Send(path, request).ErrorResponse->ErrorCode;
  }

  // To look and to arrange with the calls that rules use. The call and all references end with the next action, order
  // or change of the clock; what it did is stored then.
  Call& Player() {
    if (!_call) TurnClock(_call.emplace(*_world, _client.UserId, _world->Now()));
    return _call->For(_client.UserId);
  }

  void Control(const std::string& json) {
    Store();
    _dispatcher->Control(json);
  }
  void SetTime(const std::string& time) { Control(R"({"Time":")" + time + "\"}"); }
  void Pass(engine::TimeSpan span) { Control(R"({"Pass":)" + std::to_string(span.TotalSeconds()) + "}"); }

  void Stop() {
    Store();
    _dispatcher.reset();
    _world.reset();
  }
  // The server ends and starts again; its sessions are gone.
  void Restart() {
    Stop();
    _world.emplace(WorldOptions{.ContentPath = engine::Paths::BuiltContent() + "/Server",
                                .StoreFile = _folder.Path + "/world.db",
                                .IsForDevelopment = true,
                                .DeviceClock = [] { return engine::DateTime(2030, 1, 2, 12); }});
    _dispatcher.emplace(*_world, Key);
  }

  static constexpr const char* Key = "00112233445566778899aabbccddeeff";
  const engine::TestFolder _folder;
  const Corvane::Framework::ApiCrypto _crypto{Key};
  std::optional<World> _world;
  std::optional<Dispatcher> _dispatcher;
  Client _client;

private:
  void Store() {
    _call.reset();
    if (_world) _world->Store.Commit();
  }

  std::optional<Call> _call;
  int _others = 0;
};

}  // namespace server
