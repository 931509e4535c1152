/*
 * Plays sample battles through the same action paths that a client calls and checks the answers.
 * Open starts a sample by a control request and remembers the controller in _prefix; ChooseAuto
 * and FightOut then send their requests there. Quest and arena battles can be open side by side,
 * so a test that switches between them has to set _prefix itself.
 */
#include "server/battle/Battle.h"

#include "game/net/records/Quests.h"
#include "server/RulesTest.h"
#include "server/core/player/Inventory.h"

namespace server {
namespace {

class BattleTest : public RulesTest {
protected:
  static constexpr auto Invalid = ErrorCodeKind::InvalidRequest;

  BattleTest() { Begin("regular"); }

  Rec<BattleGetBattleDataResponse> Open(const std::string& id, const std::string& more = "") {
    // The text of `more` is spliced in raw and has to begin with a comma: "long" with ,"Seed":7
    // becomes {"Battle":{"Id":"long","Seed":7}}.
    Control(R"({"Battle":{"Id":")" + id + "\"" + more + "}}");
    _prefix = id.starts_with("arena") ? "SabbathBattle/" : "QuestBattle/";
    return Ask(_prefix + "GetBattleData").BattleGetBattleDataResponse;
  }
  Rec<BattleExecuteSkillResponse> ChooseAuto() { return Ask(_prefix + "ExecuteSkill").BattleExecuteSkillResponse; }
  Rec<BattleExecuteSkillResponse> FightOut() {
    auto answer = ChooseAuto();
    while (answer->BattleStateKind == BattleStateKind::InBattle) answer = ChooseAuto();
    return answer;
  }
  bool IsQuestOpen() { return Ask("QuestSelector/GetNotFinished").QuestSelectorGetNotFinishedResponse->Exists; }
  bool IsArenaOpen() { return Ask("Sabbath/GetNotFinished").SabbathGetNotFinishedResponse->Exists; }

  std::string _prefix;
};

TEST_F(BattleTest, NothingIsAnsweredWithoutAnOpenBattle) {
  for (const char* action : {"GetBattleData", "ExecuteSkill", "GetConfirmRetry", "Retry", "Retire"}) {
    EXPECT_EQ(CodeOf(std::string("QuestBattle/") + action), Invalid) << action;
  }
  // An open quest battle must not answer for the arena, whose actions are still refused.
  Open("waves");
  for (const char* action : {"GetBattleData", "ExecuteSkill", "Draw", "Retire"}) {
    EXPECT_EQ(CodeOf(std::string("SabbathBattle/") + action), Invalid) << action;
  }
}

TEST_F(BattleTest, TheSameSeedAndChoicesGiveTheSameLogAcrossARestart) {
  auto play = [&](int seed, bool restarts) {
    std::string log = engine::Json::Write(*Open("long", ",\"Seed\":" + std::to_string(seed)));
    for (int turn = 0; turn < 6; turn++) {
      // The restart falls between the third and the fourth choice, so the combat and its dice both
      // have to come back from storage for the logs to match.
      if (restarts && turn == 3) {
        Restart();
        LogIn();
      }
      log += engine::Json::Write(*ChooseAuto());
    }
    return log;
  };
  const std::string first = play(7, false);
  EXPECT_TRUE(play(7, true) == first);
  EXPECT_FALSE(play(8, false) == first);
}

TEST_F(BattleTest, ARetryNeedsALossAndItsPrice) {
  Open("waves");
  EXPECT_EQ(CodeOf("QuestBattle/Retry"), Invalid);
  Open("final_loss");
  EXPECT_EQ(CodeOf("QuestBattle/GetConfirmRetry"), Invalid);
  EXPECT_EQ(CodeOf("QuestBattle/Retry"), Invalid);

  Open("loss");
  ASSERT_EQ(FightOut()->BattleStateKind, BattleStateKind::Lose);
  // Leaves 49 jewels, one less than the price of 50. The retry is refused until one more is
  // granted, and then takes the balance to exactly 0.
  Spend(Player(), Things::Jewels(Owned(Player(), Things::Jewels(1)) - 49));
  EXPECT_EQ(Ask("QuestBattle/GetConfirmRetry").QuestBattleGetConfirmRetryResponse->NecessaryJewelAmount, 50);
  EXPECT_EQ(CodeOf("QuestBattle/Retry"), Invalid);
  Grant(Player(), Things::Jewels(1));
  Ask("QuestBattle/Retry");
  EXPECT_EQ(Owned(Player(), Things::Jewels(1)), 0);
  EXPECT_EQ(FightOut()->BattleStateKind, BattleStateKind::Victory);
  EXPECT_FALSE(IsQuestOpen());
}

TEST_F(BattleTest, ADrawIsTakenOnceItWasOffered) {
  Open("arena_draw");
  Open("waves");
  // Opening "waves" has pointed _prefix at the quest battle, while the choices below are meant for
  // the arena battle opened before it.
  _prefix = "SabbathBattle/";
  do {
    ASSERT_EQ(CodeOf("SabbathBattle/Draw"), Invalid);
  } while (!ChooseAuto()->BattleLog.back()->CanRequestDraw && !HasFailure());
  EXPECT_TRUE(Ask("SabbathBattle/Draw").BattleDrawResponse->Result->SabbathBattleResult.Has());
  EXPECT_FALSE(IsArenaOpen());
  EXPECT_TRUE(IsQuestOpen());
}

TEST_F(BattleTest, AResumedNymphBattleKnowsItsPointsSoFar) {
  EXPECT_EQ(Open("nymph", R"(,"RivalHp":1,"Cards":[102])")->NymphEventMaster->GetEventPoint, 0);
  ChooseAuto();
  ChooseAuto();
  EXPECT_EQ(Ask("QuestBattle/GetBattleData").BattleGetBattleDataResponse->NymphEventMaster->GetEventPoint, 8 + 40);
}

TEST_F(BattleTest, KeepsTheBestTimeOfAStageJustWon) {
  auto report = [&](const char* stage, int seconds) {
    return CodeOf("QuestSelector/UpdateClearTime",
                  QuestSelectorUpdateClearTimeRequest{QuestKind::Main, stage, seconds});
  };
  Open("quick");
  EXPECT_EQ(report("quick", 30), Invalid);
  FightOut();
  EXPECT_EQ(report("waves", 30), Invalid);
  EXPECT_EQ(report("quick", 0), Invalid);
  // 40 is stored, 30 replaces it, and 50 is accepted but changes nothing, so 30 remains.
  for (int seconds : {40, 30, 50}) EXPECT_EQ(report("quick", seconds), ErrorCodeKind{});
  EXPECT_EQ(Open("quick")->BestClearTime, 30);
  // Opening the stage again ends its being just won, so even a better time is refused now.
  EXPECT_EQ(report("quick", 5), Invalid);
}

}  // namespace
}  // namespace server
