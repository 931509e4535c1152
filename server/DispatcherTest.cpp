#include <random>

#include "engine/files/Log.h"
#include "game/net/records/Account.h"
#include "server/RulesTest.h"

namespace server {
namespace {

class DispatcherTest : public RulesTest {};

std::string Damage(std::string text, std::mt19937& random) {
  for (int i = random() % 4; i >= 0 && !text.empty(); i--) text[random() % text.size()] = static_cast<char>(random());
  return text.substr(0, random() % 3 == 0 ? random() % (text.size() + 1) : text.npos);
}

// Damaged outside of the cipher and, worse, inside.
TEST_F(DispatcherTest, AnswersEveryBody) {
  LogIn();
  engine::Log::SetFilter(engine::LogLevel::Error);
  std::mt19937 random(3);
  const char* paths[] = {"Setting/Set", "Guide/Read", "DirectMessage/Read", "Master/GetRaw", "Help/GetUserPolicy"};
  const std::string& session = _client.SessionId;
  const std::string text =
      session + R"({"BgmVolume":0.5,"TransitionCode":"home","File":"Text/card","DirectMessageId":2})";
  int refused = 0;
  constexpr int Rounds = 2000;
  for (int i = 0; i < Rounds; i++) {
    bool isInside = random() % 4 != 0;
    std::string body = isInside ? _crypto.Encrypt(Damage(text, random)) : Damage(_crypto.Encrypt(text), random);
    auto reply = _dispatcher->Answer(paths[random() % std::size(paths)], session, body);
    auto answer = engine::Json::Read<Response>(_crypto.Decrypt(reply.Body).substr(session.size()));
    ASSERT_TRUE(answer.ErrorResponse.Has());
    refused += answer.ErrorResponse->ErrorCode == ErrorCodeKind::InvalidRequest;
  }
  engine::Log::SetFilter(engine::LogLevel::Info);
  EXPECT_GT(refused, Rounds / 4);
  EXPECT_LT(refused, Rounds);
  EXPECT_TRUE(Ask("Setting").SettingResponse.Has());
}

TEST_F(DispatcherTest, HasAMessageForEveryCode) {
  for (ErrorCodeKind code : engine::EnumValues<ErrorCodeKind>()) {
    Control(R"({"FaultList":[{"ErrorCode":)" + std::to_string(static_cast<int>(code)) + "}]}");
    EXPECT_NE(Send("Setting").ErrorResponse->Message, "") << engine::NameOf(code);
  }
}

}  // namespace
}  // namespace server
