/*
 * Checks that the tables can be read after a login, that guides are fetched on request and kept,
 * and that a new login fills everything again. The tests go through Common::Master() and look at
 * the log to see whether a table came from the cache or had to be asked for singly.
 */
#include "game/data/MasterManager.h"

#include "engine/testing/ExpectedErrors.h"
#include "game/core/CorvaneMasterList.h"
#include "game/core/CorvaneMasterTable.h"
#include "game/core/TextManager.h"
#include "game/data/NgWordMaster.h"
#include "game/framework/guide/ClientGuideMaster.h"
#include "game/home/HomeCharacterMaster.h"
#include "game/net/OnlineTest.h"
#include "game/puppet/assets/MotionFactory.h"

namespace {

class MasterManagerTest : public OnlineTest {
protected:
  // Each login brings the tables anew.
  void GetTables() {
    // Called before the login so that the manager exists when the login it waits for becomes
    // ready.
    Common::Master();
    LogIn();
    Step();
    ASSERT_TRUE(Common::Master().IsReady());
  }
  size_t CountGuidePages(const std::string& name) {
    // The largest size_t stands for no answer yet, so a count of 0 proves that an empty guide did
    // arrive.
    size_t pages = -1;
    Common::Master().GetGuideMaster(name).Subscribe(engine::App::Owner(),
                                                    [&](const auto& guide) { pages = guide->GetList().size(); });
    Step();
    return pages;
  }
};

TEST_F(MasterManagerTest, TablesAreThereAfterTheLogin) {
  // Announces the error that the zombie lookup further down logs, as monsters have no zombie voice
  // group.
  engine::ExpectError("en01");
  EXPECT_FALSE(Common::Master().IsReady());
  GetTables();
  MasterManager& master = Common::Master();
  EXPECT_FALSE(HasLogged("not found cached master"));
  EXPECT_EQ(master.NgWord->GetData(1)->Level(), "ng");
  EXPECT_FALSE(TextManager::Get("error", "InputTextError")->empty());
  EXPECT_EQ(master.GetHomeCharacter("iroha", "summer")->HomeSeasonId, "always");
  EXPECT_FALSE(master.GetHomeCharacter("nobody", "summer").Has());
  EXPECT_FALSE(master.Motion->GetBattleMotion("iroha")->Victory.empty());
  EXPECT_TRUE(master.Motion->GetBattleMotion("en01")->Victory.empty()) << "monsters do not celebrate";
  EXPECT_EQ(master.GetBattleVoiceGroupId("en01"), "en01");
  EXPECT_EQ(master.GetBattleZombieVoiceGroupId("en01"), "");
  EXPECT_TRUE(HasLogged("en01(ゾンビ)が存在しない"));
}

TEST_F(MasterManagerTest, GuidesComeWhenAskedFor) {
  engine::ExpectError("Guide/nowhere");
  GetTables();
  EXPECT_GT(CountGuidePages("Guide/home"), 0u);
  // The first request may have logged the line that is looked for next.
  engine::Log::ClearLines();
  EXPECT_GT(CountGuidePages("Guide/home"), 0u);
  EXPECT_FALSE(HasLogged("not found cached master")) << "it is kept";

  EXPECT_EQ(CountGuidePages("Guide/nowhere"), 0u);
  EXPECT_FALSE(Common::Master().GuideDict.contains("Guide/nowhere"));
  // A guide that cannot be read must lower the load count too, or the manager would be stuck.
  EXPECT_TRUE(Common::Master().IsReady());
}

TEST_F(MasterManagerTest, NextLoginReadsTheTablesAnew) {
  GetTables();
  // Both singletons go, so that the login and the tables start over; closing the manager also
  // releases its texts.
  MasterManager::Clean();
  LoginManager::Clean();
  Step(1);
  EXPECT_EQ(TextManager::Get("error", "InputTextError"), "");
  GetTables();
  EXPECT_FALSE(TextManager::Get("error", "InputTextError")->empty());
  EXPECT_TRUE(Common::Master().Motion);
}

}  // namespace
