#include "server/Dispatcher.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <random>

#include "engine/files/Json.h"
#include "engine/files/Log.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Login.h"
#include "game/net/records/Response.h"

namespace server {
namespace {

namespace fs = std::filesystem;
using namespace CorvaneServer;

std::string Damage(std::string text, std::mt19937& random) {
  for (int i = random() % 4; i >= 0 && !text.empty(); i--) text[random() % text.size()] = static_cast<char>(random());
  return text.substr(0, random() % 3 == 0 ? random() % (text.size() + 1) : text.npos);
}

// Damaged outside of the cipher and, worse, inside.
TEST(DispatcherTest, AnswersEveryBody) {
  std::string content = fs::read_symlink("/proc/self/exe").parent_path().parent_path() / "content/Server";
  fs::path folder = fs::temp_directory_path() / ("dispatcher-" + std::to_string(getpid()));
  const std::string key(32, 'a');
  engine::Log::SetFilter(engine::LogLevel::None);
  {
    Dispatcher dispatcher({.ContentPath = content, .PlayersPath = folder, .SecretKeyHex = key});
    Corvane::Framework::ApiCrypto crypto(key);
    auto read = [&](const Dispatcher::Reply& reply) {
      return engine::Json::Read<Response>(crypto.Decrypt(reply.Body).substr(reply.SessionId.size()));
    };
    std::string login = engine::Json::Write(MobileLoginRequest{.uuid = "a1"});
    std::string session = dispatcher.Answer("Login", "", crypto.Encrypt(login)).SessionId;
    std::mt19937 random(3);
    const char* paths[] = {"Setting/Set",   "Guide/Read",         "DirectMessage/Read",
                           "Master/GetRaw", "Help/GetUserPolicy", ""};
    const std::string text =
        session + R"({"BgmVolume":0.5,"TransitionCode":"home","File":"Text/card","DirectMessageId":2})";
    int refused = 0;
    constexpr int Rounds = 5000;
    for (int i = 0; i < Rounds; i++) {
      bool isInside = random() % 4 != 0;
      std::string body = isInside ? crypto.Encrypt(Damage(text, random)) : Damage(crypto.Encrypt(text), random);
      Response answer = read(dispatcher.Answer(paths[random() % std::size(paths)], session, body));
      ASSERT_TRUE(answer.ErrorResponse.Has());
      refused += answer.ErrorResponse->ErrorCode == ErrorCodeKind::InvalidRequest;
    }
    EXPECT_GT(refused, Rounds / 4);
    EXPECT_LT(refused, Rounds);
    EXPECT_TRUE(read(dispatcher.Answer("Setting", session, crypto.Encrypt("{}"))).SettingResponse.Has());
  }
  engine::Log::SetFilter(engine::LogLevel::Info);
  fs::remove_all(folder);
}

}  // namespace
}  // namespace server
