/*
 * Tests the debug login and the debug page, first on the usual test world, then on one set up as
 * for players. LogInAs sends the request through the dispatcher and gives the user id of the
 * reply, which is empty when the login is refused.
 */
#include "engine/testing/ExpectedErrors.h"
#include "game/debug/title/DebugLoginResponse.h"
#include "server/RulesTest.h"
#include "server/core/player/Players.h"

namespace server {

class DebugRulesTest : public RulesTest {
protected:
  std::string LogInAs(const std::string& number) {
    auto reply = _dispatcher->Answer("Debug/Login?userId=" + number, "", _crypto.Encrypt("{}"));
    // The client takes over the new session, so that a later Ask speaks as the user who has just
    // logged in.
    _client.SessionId = reply.SessionId;
    // The decrypted body begins with the session id; the JSON starts after it.
    return engine::Json::Read<DebugLoginResponse>(_crypto.Decrypt(reply.Body).substr(reply.SessionId.size())).userId;
  }
};

TEST_F(DebugRulesTest, ANumberIsAlwaysTheSameTestUser) {
  Begin("regular");
  // Begin has made player 10000001, so the first test user gets the next id.
  EXPECT_EQ(LogInAs("7"), "10000002");
  Ask("Setting");
  EXPECT_EQ(LogInAs("8"), "10000003");
  EXPECT_EQ(LogInAs("7"), "10000002");
  // This is the id of a player and not a test user's number, so it is used as it is.
  EXPECT_EQ(LogInAs("10000001"), "10000001");
  EXPECT_EQ(LogInAs("x"), "");

  Player().Edit<Account>().Name = "<b>";
  Control("{}");
  EXPECT_NE(_dispatcher->Page("Debug", "debugUserId=10000001&pf=google").value().find("&#60;b&#62;"),
            std::string::npos);
  // Nobody has logged in as 9, and asking for the page makes no user.
  EXPECT_NE(_dispatcher->Page("Debug", "debugUserId=9").value().find("まだいません"), std::string::npos);
}

TEST_F(DebugRulesTest, AServerForPlayersHasNeitherTheLoginNorThePage) {
  Stop();
  _world.emplace(
      WorldOptions{.ContentPath = engine::Paths::BuiltContent() + "/Server", .StoreFile = _folder.Path + "/world.db"});
  _dispatcher.emplace(*_world, Key);
  // The refused login is reported as an error, which would otherwise fail the test.
  engine::ExpectError("no rule");
  EXPECT_EQ(LogInAs("1"), "");
  EXPECT_FALSE(_dispatcher->Page("Debug", "debugUserId=1"));
}

}  // namespace server
