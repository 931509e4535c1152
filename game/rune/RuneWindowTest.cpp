/*
 * Checks the sort orders on hand-made runes, then drives the exchange window by taps against a
 * test server. The window tests compare what the grid shows, or what the list holds afterwards,
 * with an expectation worked out from the window's own rune list.
 */
#include "engine/files/TestFolder.h"
#include "engine/object/Scene.h"
#include "engine/testing/Player.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Cards.h"
#include "game/puppet/assets/PuppetTest.h"
#include "game/rune/RuneUtility.h"
#include "game/rune/exchange/RuneExchangeData.h"
#include "game/rune/exchange/RuneExchangeWindow.h"
#include "game/rune/filter/RuneSortFilter.h"
#include "game/rune/grid/RuneGridScroller.h"
#include "game/rune/grid/RuneListScroller.h"

namespace {

TEST(RuneSortTest, EachOrderHasItsKeys) {
  struct Sample {
    int Rarity;
    const char* Effect;
    int Value;
  };
  // The user rune id is the place, from 1. The last two are equal in every key.
  const Sample samples[] = {{2, "atk_add", 40},  {4, "unknown", 1}, {4, "atk_add", 40}, {4, "atk_add", 90},
                            {2, "mhp_ratio", 5}, {1, "res_add", 5}, {1, "res_add", 5}};
  RuneRecords runes;
  for (const Sample& sample : samples) {
    auto& rune = runes.emplace_back().Edit();
    rune.UserRuneId = static_cast<int>(runes.size());
    rune.Rarity = static_cast<CorvaneServer::RarityKind>(sample.Rarity);
    rune.MainEffect.Edit() = {.Value = sample.Value, .EffectKind = sample.Effect};
  }
  using enum RuneSortFilter::RuneSortKind;
  // Ties in rarity fall to the effect, with mhp before atk before res and unknown last, then to
  // the higher value. Reversing the rarity leaves that inner order alone, so 4, 3, 2 stays
  // together in both. By main effect, runes 3 and 1 tie at 40 and the higher rarity puts 3 first.
  // Runes 6 and 7 tie in everything and keep their places.
  const std::pair<RuneSortFilter::RuneSortKind, std::vector<int>> cases[] = {
      {Newer, {1, 2, 3, 4, 5, 6, 7}},
      {Older, {7, 6, 5, 4, 3, 2, 1}},
      {DescendingRarity, {4, 3, 2, 5, 1, 6, 7}},
      {AscendingRarity, {6, 7, 5, 1, 4, 3, 2}},
      {MainEffectParameter, {5, 4, 3, 1, 6, 7, 2}}};
  for (auto& [kind, expected] : cases) {
    std::vector<int> order;
    for (const RuneRecord& rune : RuneSortFilter::Sort(runes, kind)) order.push_back(rune->UserRuneId);
    EXPECT_EQ(order, expected) << static_cast<int>(kind);
  }
}

class RuneWindowTest : public PuppetTest {
protected:
  void SetUp() override {
    _graphics = engine::GraphicsMode::Offscreen;
    PuppetTest::SetUp();
    LogInAs("veteran");
  }

  static RuneExchangeWindow& Window() { return *engine::As<RuneExchangeWindow>(Common::Window().CurrentWindow()); }
  static const RuneRecords& Runes() { return Window().RuneExchangeData()->RuneList.Value()->UserRuneList; }
  static RuneRecords Shown() {
    RuneRecords runes;
    for (auto& entry : engine::FindFirst<RuneGridScroller>()->RuneThumbnailDataList) runes.push_back(entry.Rune);
    return runes;
  }

  void Tap(std::initializer_list<const char*> targets) {
    for (const char* target : targets) {
      player.Tap(target);
      // Gives what a tap opens or closes time to settle before the next target is looked for.
      player.Pass(0.3f);
    }
  }

  engine::Player player{engine::ShotFolder()};
};

TEST_F(RuneWindowTest, TheFilterTakesAnyOfAGroupButAllSubEffects) {
  // Set before the window is entered, so that its first fetch brings the 1000 runes.
  _server->Control(R"({"RuneCount": 1000})");
  EnterHome("runeExchange");
  using Rune = const RuneRecord&;
  static auto hasSub = [](Rune rune, const char* kind) {
    return std::ranges::any_of(rune->SubEffectList, [=](auto& effect) { return effect->EffectKind == kind; });
  };
  struct Case {
    std::vector<const char*> Toggles;
    bool (*Passes)(Rune);
  };
  // Two main effects and two rarities are chosen in the first case: either of each will do, but
  // both groups must agree, which leaves four rune ids. Two sub effects must both be present,
  // while for elements one of the two is enough.
  const Case cases[] = {{{"main_atk_ratio", "main_def_add", "rarity_ur", "rarity_n"},
                         [](Rune rune) {
                           return std::set<std::string>{"31", "34", "61", "64"}.contains(rune->RuneId);
                         }},
                        {{"sub_atk_ratio", "sub_def_add"},
                         [](Rune rune) { return hasSub(rune, "atk_ratio") && hasSub(rune, "def_add"); }},
                        {{"fire", "water"}, [](Rune rune) {
                           return std::ranges::any_of(rune->SubEffectList, [](auto& effect) {
                             return effect->ValueText == "サブ属性 火" || effect->ValueText == "サブ属性 水";
                           });
                         }}};
  for (const Case& c : cases) {
    // Run a second time, this turns the same toggles off, so the next case starts unfiltered.
    auto flip = [&] {
      Tap({"絞り込み"});
      for (const char* toggle : c.Toggles) player.Tap(toggle);
      Tap({"OK"});
    };
    RuneRecords expected;
    std::ranges::copy_if(Runes(), std::back_inserter(expected), c.Passes);
    flip();
    // Without this, an empty grid would pass for a filter that matches nothing.
    EXPECT_FALSE(expected.empty());
    EXPECT_TRUE(Shown() == expected) << c.Toggles[0];
    flip();
  }
}

TEST_F(RuneWindowTest, ACancelledFilterCountsForNothingAndEachListKeepsItsOrder) {
  EnterHome("runeExchange");
  // The first rarity choice is cancelled, so of the two filters only the one for unworn runes may
  // take effect.
  Tap({"絞り込み", "rarity_n", "キャンセル", "絞り込み", "_unEquippedToggle", "OK", "sort", "古い順 in sort"});
  // The list comes newest first, so reading it backwards gives the oldest first.
  RuneRecords expected(Runes().rbegin(), Runes().rend());
  EXPECT_GT(std::erase_if(expected, RuneUtility::IsWorn), 0u);
  EXPECT_TRUE(Shown() == expected);
  // The exchange remembers the new order, while the stored order of the rune list stays at 0.
  EXPECT_EQ(Common::PlayerPrefs().SortRuneExchange(), 1);
  EXPECT_EQ(Common::PlayerPrefs().SortRuneList(), 0);
}

TEST_F(RuneWindowTest, WithoutTheTableNothingIsSentAndTheChoiceIsTheLatest) {
  const char* refusal = R"({"Path": "Rune/GetExchangeInfo", "ErrorCode": 10011, "Message": "準備中です"})";
  Fail(refusal);
  EnterHome("runeExchange");
  Confirm();
  // The table is asked for again when the exchange is pressed, so it has to be refused a second
  // time.
  Fail(refusal);
  Tap({"rune_cell #5", "exchange"});
  Confirm();
  // Without the table, execute must send nothing. After the cancel, the second tap on cell 5 takes
  // it out of the choice and cell 6 goes in.
  Tap({"execute", "キャンセル", "rune_cell #5", "rune_cell #6"});
  RuneRecords expected = Runes();
  // Cells count from 1, so cell 6 is index 5. Had the first execute gone through, the fifth rune
  // would be missing too.
  expected.erase(expected.begin() + 5);
  Tap({"exchange", "execute"});
  player.Wait("獲得アイテム");
  // Only the ids are compared, because the list was fetched anew after the exchange.
  EXPECT_TRUE(std::ranges::equal(
      Runes(), expected, {}, [](auto& r) { return r->UserRuneId; }, [](auto& r) { return r->UserRuneId; }));
}

TEST_F(RuneWindowTest, TheSharedPopupShowsARuneOrSaysThatItIsGone) {
  EnterHome("runeExchange");
  RuneRecord worn = *std::ranges::find_if(Runes(), RuneUtility::IsWorn);
  Common::PopUp().RuneInfo(worn->UserRuneId);
  player.Pass(1);
  player.See(worn->Description + " in rune_info_popup");
  player.Shot("rune_info_popup.png");
  // No rune has this id, so the popup reports it as already exchanged.
  Common::PopUp().RuneInfo(-1);
  player.Wait("すでに分解済みの法珠です。");
}

TEST_F(RuneWindowTest, TheListFormHasAButtonForEachRuneThatIsNotWorn) {
  EnterHome("runeExchange");
  auto list = Window().AddCorvaneBehaviour<RuneListScroller>("Prefab/rune/list", Window().Transform());
  RuneRecords pressed;
  list->OnClickExecuteButtonAsObservable().Subscribe(*list, [&](const RuneRecord& rune) { pressed.push_back(rune); });
  // The list takes over the exchange window's own sort filter, so the sort tapped below orders
  // this list as well.
  list->SetCellButtonText("これにする").AddFilter(engine::FindFirst<RuneSortFilter>());
  list->Show();
  Tap({"sort", "古い順 in sort", "これにする #3"});
  // The oldest one is worn, and so are the fourth and the fifth.
  ASSERT_EQ(pressed.size(), 1u);
  // From the oldest on, the second, third and sixth runes have a button, so the third button
  // belongs to the sixth from the end.
  EXPECT_EQ(pressed[0], Runes().end()[-6]);
}

}  // namespace
