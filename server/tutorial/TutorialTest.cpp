/*
 * Plays the tutorial as a newcomer, from the first step until the player is sent home. The tests
 * follow the transition codes from login and from each answer, and fight the battles of steps 4
 * and 6 through the ordinary battle requests. They also check that rewards come once, that battles
 * cost no stamina and that withdrawing moves nobody on.
 */
#include "game/net/records/Tutorial.h"

#include "game/net/records/Battle.h"
#include "game/net/records/Episodes.h"
#include "server/RulesTest.h"
#include "server/battle/BattleRules.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Stamina.h"

namespace server {
namespace {

class TutorialRulesTest : public RulesTest {
protected:
  TutorialRulesTest() { Begin("newcomer"); }

  static std::string StepPath(int step) { return "Tutorial/Step/" + std::to_string(step); }
  // Logs in anew, so the code comes from the stored progress and not from the last answer.
  std::string StartCode() { return LogIn().MobileLoginResponse->mobile->startTransitionCode; }
  std::string Next() { return Ask("Tutorial/Next").TutorialNextResponse->Result->NextTransitionCode; }
  // With the first ally's second skill, then on auto. Gives the number of choices.
  int Fight(int step) {
    // In step 4 the skill is aimed at a rival; in step 6 the target is left at 0.
    BattleExecuteSkillRequest choice{SkillIdOf(1, 2), step == 4 ? RivalId(1, 1) : 0};
    for (int choices = 1;; choices++) {
      // The exchange leaves an empty choice behind, so the named skill is used once and later
      // requests go on auto.
      auto answer = Ask("QuestBattle/ExecuteSkill", std::exchange(choice, {})).BattleExecuteSkillResponse;
      if (answer->BattleStateKind == BattleStateKind::InBattle) continue;
      EXPECT_EQ(answer->BattleStateKind, BattleStateKind::Victory);
      return choices;
    }
  }
};

TEST_F(TutorialRulesTest, EachStepLeadsToTheNextAndNoOtherIsServed) {
  // Stories are numbered without the battles: steps 1, 2, 3, 5 and 7 show 1 to 5, so step 5
  // expects "1_4".
  for (int step = 1, story = 1; step <= 7; step++) {
    SCOPED_TRACE(step);
    EXPECT_EQ(StartCode(), "tutorial/" + std::to_string(step));
    for (const std::string& path : {StepPath(step - 1), StepPath(step + 1), std::string("Tutorial/Step/x")}) {
      EXPECT_EQ(CodeOf(path), ErrorCodeKind::InvalidRequest) << path;
    }
    Ask(StepPath(step));
    // The second request must be answered like the first, as when a client comes back to a step.
    auto again = Ask(StepPath(step)).TutorialEpisodeResponse;
    if (step == 4 || step == 6) {
      EXPECT_EQ(CodeOf("Tutorial/Next"), ErrorCodeKind::InvalidRequest);
      Fight(step);
    } else {
      EXPECT_EQ(again->Episode->EpisodeAssetName, "episode--tutorial--1_" + std::to_string(story++));
      EXPECT_EQ(Next(), "tutorial/" + std::to_string(step + 1));
    }
  }
  EXPECT_EQ(StartCode(), "tutorial/8");
  EXPECT_TRUE(Player().Mine<GiftBox>().Gifts.empty());
  // The second round asks after the end. It must not grant the gifts again, so there are still
  // four.
  for (int i = 0; i < 2; i++) EXPECT_EQ(Next(), "home");
  EXPECT_EQ(Player().Mine<GiftBox>().Gifts.size(), 4);
  EXPECT_EQ(StartCode(), "home");
  EXPECT_EQ(CodeOf(StepPath(8)), ErrorCodeKind::InvalidRequest);
  EXPECT_FALSE(HasOpenBattle(Player(), BattleKind::Quest));
  EXPECT_EQ(LevelOf(Player()), 2);
}

TEST_F(TutorialRulesTest, TheBattlesAreFreeAndWonWithAnyDice) {
  for (int seed = 1; seed <= 40; seed++) {
    // Even seeds fight in step 4 and odd ones in step 6, twenty each.
    int step = seed % 2 == 0 ? 4 : 6;
    // Needed in every round, because a victory has moved the player on.
    Control(R"({"TutorialStep":)" + std::to_string(step) + "}");
    Player().Dice() = Dice(seed);
    int stamina = StaminaOf(Player(), StaminaKind::Quest).Stamina;
    Ask(StepPath(step));
    EXPECT_EQ(StaminaOf(Player(), StaminaKind::Quest).Stamina, stamina);
    EXPECT_GE(Fight(step), 4) << seed;
  }
}

TEST_F(TutorialRulesTest, WhoWithdrawsStaysInTheStep) {
  Control(R"({"TutorialStep":4})");
  Ask(StepPath(4));
  Ask("QuestBattle/Retire");
  EXPECT_EQ(StartCode(), "tutorial/4");
  EXPECT_EQ(ExperienceOf(Player()), 0);
}

}  // namespace
}  // namespace server
