/*
 * Checks the rune generator by sending requests as a player would and then looking at what that
 * player owns. Recipe builds the request, Generate sends it and unwraps the rune, and Fragments
 * counts what is left. A successful recipe is judged by its effects and its cost, a refused one by
 * its error code and by fragments that have not moved.
 */
#include "game/net/records/Common.h"
#include "game/net/records/Events.h"
#include "game/net/records/Runes.h"
#include "server/RulesTest.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Runes.h"

namespace server {

namespace {

class RuneWorkshopTest : public RulesTest {
protected:
  // The first kind becomes the main item and the rest go to the sub list in order: {3, 10, 7} has
  // 3 as main, then 10 and 7. An empty list leaves the main item unset.
  static RuneEventGenerateRuneRequest Recipe(const std::vector<int>& kinds, bool withDrug = false) {
    RuneEventGenerateRuneRequest request{.IsUseStrongDrug = withDrug};
    for (int kind : kinds) {
      auto& slot = request.MainConsumeItem.Has() ? request.SubConsumeList.emplace_back() : request.MainConsumeItem;
      slot.Edit() = {ThingKind::Fragment, std::to_string(kind)};
    }
    return request;
  }
  Rec<RuneUserRuneResponse> Generate(const RuneEventGenerateRuneRequest& request) {
    return Ask("RuneEvent/GenerateRune", request).RuneEventGenerateRuneResponse->Rune->RuneDetail;
  }
  int Fragments(int kind) { return Owned(Player(), Things::Of(ThingKind::Fragment, kind)); }
};

TEST_F(RuneWorkshopTest, TheRuneHasTheEffectsOfItsFragments) {
  Begin("regular");
  Control(R"({"Schedule": {"Kind": 4, "Schedule": 3}})");  // the generator outlasts the period
  auto rune = Generate(Recipe({3, 10, 7}));
  EXPECT_EQ(rune->MainEffect->EffectKind, "atk_ratio");
  ASSERT_EQ(rune->SubEffectList.size(), 2u);
  EXPECT_EQ(rune->SubEffectList[0]->SubElementList.size(), 1u);
  EXPECT_EQ(rune->SubEffectList[1]->EffectKind, "agi_add");
  EXPECT_EQ((std::vector{Fragments(3), Fragments(10), Fragments(7)}), (std::vector{7, 8, 9}));
  EXPECT_NE(Player().Mine<RuneBox>().Find(rune->UserRuneId), nullptr);
  EXPECT_TRUE(Generate(Recipe({3}))->SubEffectList.empty());
}

TEST_F(RuneWorkshopTest, AForgedRecipeTakesNothing) {
  Begin("regular");
  // Runs kind 2 low, so that {2} and {1, 2} below are tried with a short supply.
  Spend(Player(), Things::Of(ThingKind::Fragment, 2, 9));
  RuneEventGenerateRuneRequest ofBells = Recipe({1});
  ofBells.MainConsumeItem.Edit().MoukoKind = ThingKind::Bell;
  for (const auto& request : {Recipe({}), Recipe({2}), Recipe({1, 2}), Recipe({1, 1}), Recipe({1, 3, 3}),
                              Recipe({1, 3, 4, 5}), Recipe({10}), Recipe({1, 11}), Recipe({1}, true), ofBells}) {
    EXPECT_NE(CodeOf("RuneEvent/GenerateRune", request), ErrorCodeKind{}) << engine::Json::Write(request);
  }
  // With as many places as runes the box is full, so even the plain recipe {1} has to be refused.
  Player().Edit<RuneBox>().Places = static_cast<int>(Player().Mine<RuneBox>().Runes.size());
  EXPECT_NE(CodeOf("RuneEvent/GenerateRune", Recipe({1})), ErrorCodeKind{});
  EXPECT_EQ(Fragments(1), 10);
}

TEST_F(RuneWorkshopTest, TheDrugLeavesNoPlainRune) {
  Begin("veteran");
  Grant(Player(), Things::Of(ThingKind::Drug, 1, 20));
  // Twenty drugs for twenty runes: the zero below shows that each rune used up one.
  for (int i = 0; i < 20; i++) EXPECT_GE(Generate(Recipe({1}, true))->Rarity, RarityKind::SR);
  EXPECT_EQ(Owned(Player(), Things::Of(ThingKind::Drug, 1)), 0);
}

TEST_F(RuneWorkshopTest, TheOpeningIsDueInOneAnswer) {
  Begin("events_unseen");
  EXPECT_TRUE(Ask("RuneEvent").RuneEventTopResponse->IsFirstTime);
  // The restart shows that the opening was recorded as seen in the player's saved state, not just
  // in memory.
  Restart();
  LogIn();
  EXPECT_FALSE(Ask("RuneEvent").RuneEventTopResponse->IsFirstTime);
}

}  // namespace

}  // namespace server
