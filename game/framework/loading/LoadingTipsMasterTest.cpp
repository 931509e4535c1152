/*
 * Checks the order in which the sources of tip kinds are asked, using a master parsed from a small
 * inline layout. A table of places is run through the one public entry point, so that each row
 * shows which source wins.
 */
#include "game/framework/loading/LoadingTipsMaster.h"

#include "game/framework/FrameworkTest.h"

namespace {

using CorvaneServer::QuestKind;
using Define::Battle::BattleKind;
using enum CorvaneServer::LoadingTipsKind;

class LoadingTipsMasterTest : public FrameworkTest {};

TEST_F(LoadingTipsMasterTest, TheFirstStepThatKnowsAnyDecides) {
  // "quest/main" is listed twice, with "quest" between, to show that entries of the same code are
  // gathered in list order and that the shorter code adds nothing to them.
  auto* layout = engine::detail::ParseLayout("tips", R"(<LoadingTipsMaster>
    <Record id="_loadingTipsDefineList[]" TransitionCode="quest/main" LoadingTipsKind="Quest"/>
    <Record id="_loadingTipsDefineList[]" TransitionCode="quest" LoadingTipsKind="InGame"/>
    <Record id="_loadingTipsDefineList[]" TransitionCode="quest/main" LoadingTipsKind="WorldViewLong"/>
  </LoadingTipsMaster>)");
  auto master = engine::As<LoadingTipsMaster>(layout->Data);
  const LoadingTipsMaster::Kinds general{CharacterLong, CharacterShort, WorldViewLong, WorldViewShort, OutGame};
  struct Case {
    std::string Code;
    std::string Scene;
    std::optional<BattleKind> Battle;
    std::optional<QuestKind> Quest;
    LoadingTipsMaster::Kinds Expected;
  };
  // Tutorial step 8 is out of range and its code is not listed, so it falls through to the general
  // kinds. NymphEvent has no battle rule, so its code "quest" decides and gives InGame.
  for (const Case& c :
       std::vector<Case>{{"tutorial/4", "", {}, {}, {TutorialBattle1}},
                         {"tutorial/8", "", {}, {}, general},
                         {"quest", "Battle", BattleKind::Quest, QuestKind::RuneEvent, {RuneEvent}},
                         {"home", "Battle", BattleKind::Quest, QuestKind::Main, {Quest, InGame}},
                         {"home", "Battle", BattleKind::Sabbath, {}, {Sabbath}},
                         {"quest", "Battle", BattleKind::Quest, QuestKind::NymphEvent, {InGame}},
                         {"quest/main/3", "Home", {}, {}, {Quest, WorldViewLong}},
                         {"quest/other", "", {}, {}, {InGame}},
                         {"gacha", "Episode", {}, {}, {CharacterLong, CharacterShort, WorldViewLong, WorldViewShort}},
                         {"gacha", "", {}, {}, general}}) {
    EXPECT_EQ(master->GetTipsKindList(TransitionCode(c.Code), c.Scene, c.Battle, c.Quest), c.Expected) << c.Code;
  }
  // Without a transition code both steps that need one are skipped and the scene decides.
  EXPECT_EQ(master->GetTipsKindList({}, "Boot", {}, {}), general);
}

}  // namespace
