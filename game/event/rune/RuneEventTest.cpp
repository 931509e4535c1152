/*
 * Plays the rune generator through its screen and checks the chosen slots, the order of the show's
 * states and the message for a full store. The tests open the generator in a server situation, tap
 * by name through Do and read the client's RuneEventData directly. Show runs one whole generation
 * and checks that the selection is cleared, so one test can call it repeatedly.
 */
#include "game/event/rune/RuneEventData.h"
#include "game/home/HomeTest.h"

namespace {

using Define::RuneEvent::DirectionState;

class RuneEventTest : public HomeTest {
protected:
  void OpenGenerator(const std::string& situation, const std::string& order = "{}") {
    Begin(situation);
    _server->Control(order);
    EnterHome("runeEvent");
    player.Tap("法珠をつくる");
    player.Wait("生成する");
    player.Pass(0.6f);
  }
  static RuneEventData& Data() { return *engine::FindFirst<RuneEventData>(); }
  void Do(std::initializer_list<const char*> taps) {
    for (const char* name : taps) {
      player.Tap(name);
      player.Pass(0.3f);
    }
  }
  // "atk_ratio*3 agi_add*2"
  static std::string Slots() {
    std::vector<RuneFragmentRecord> slots = Data().SelectingSubFragmentList.Value();
    slots.insert(slots.begin(), Data().SelectingMainFragment.Value());
    std::string text;
    for (auto& slot : slots)
      text += slot.Has() ? " " + slot->EffectKind + "*" + std::to_string(slot->RuneFragment->Amount) : " -";
    // The main slot is listed even when empty, as "-", so the text is never empty and substr(1)
    // can drop the leading space.
    return text.substr(1);
  }
  // The states up to the result, which is then closed.
  std::string Show(bool withDrug, std::optional<DirectionState> skipIn) {
    Do({"英気"});
    withDrug ? Do({"_strongDrugButton", "生成する", "OK", "OK"}) : Do({"生成する", "OK"});
    std::string states;
    // StartIdle is the starting point and so not listed; a state that doesn't change in time ends
    // the text with "stuck".
    for (DirectionState last = DirectionState::StartIdle; last != DirectionState::Fin;) {
      if (!StepUntil([&] { return Data().DirectionState != last; })) return states + "stuck";
      last = Data().DirectionState;
      states += engine::NameOf(last) + " ";
      if (last == skipIn) player.Tap("_skipButton");
    }
    player.Pass(4);
    EXPECT_EQ(Data().DirectionState, DirectionState::Fin);
    player.Tap("_clickToNextButton");
    player.Pass(1);
    EXPECT_EQ(Slots(), "-");
    return states;
  }
};

TEST_F(RuneEventTest, FragmentsFillTheSlotsInOrderAndAsFarAsTheyReach) {
  OpenGenerator("regular");
  auto scarce = Data().GenerateInfoResponse.Value()->ItemInfo->RuneFragmentList[2]->RuneFragment;
  scarce.Edit().Amount = 1;
  Data().ResetSelectedFragment();
  player.SeeEnabled("_selectButton in fragment_10", false);
  player.SeeEnabled("生成する", false);
  // The expected texts give the main slot 3, the first sub slot 2 and the second 1. The single
  // fragment_3 therefore fits the second sub slot alone. Removing the first sub slot moves the
  // second up: mhp_add grows from 1 to 2, but in the last step the lone atk_ratio drops out.
  const std::pair<const char*, const char*> steps[]{
      {"fragment_3", "-"},
      {"fragment_1", "mhp_ratio*3"},
      {"fragment_1", "mhp_ratio*3"},
      {"fragment_3", "mhp_ratio*3"},
      {"fragment_10", "mhp_ratio*3 element_element*2"},
      {"fragment_2", "mhp_ratio*3 element_element*2 mhp_add*1"},
      {"fragment_4", "mhp_ratio*3 element_element*2 mhp_add*1"},
      {"remove in first_sub", "mhp_ratio*3 mhp_add*2"},
      {"fragment_3", "mhp_ratio*3 mhp_add*2 atk_ratio*1"},
      {"remove in main_slot", "- mhp_add*2 atk_ratio*1"},
      {"remove in first_sub", "-"},
  };
  for (auto [tap, slots] : steps) {
    Do({tap});
    EXPECT_EQ(Slots(), slots) << tap;
  }
}

TEST_F(RuneEventTest, TheShowHasOneMoreStateWithTheDrugAndCanBeSkippedInEach) {
  using enum DirectionState;
  // Two of the item are granted and two of the shows use the drug, so its button is gone at the
  // end.
  OpenGenerator("veteran", R"({"Grant": ["item_113:1*2"]})");
  EXPECT_EQ(Show(false, {}), "InOut Birth01 Birth03 Fin ");
  EXPECT_EQ(Show(true, {}), "InOut Birth01 Birth02 Birth03 Fin ");
  EXPECT_EQ(Show(false, InOut), "InOut Fin ");
  EXPECT_EQ(Show(false, Birth01), "InOut Birth01 Fin ");
  EXPECT_EQ(Show(true, Birth02), "InOut Birth01 Birth02 Fin ");
  EXPECT_EQ(Show(false, Birth03), "InOut Birth01 Birth03 Fin ");
  player.SeeNot("_strongDrugButton");
}

TEST_F(RuneEventTest, AFullStoreSendsNothing) {
  OpenGenerator("broke", R"({"Grant": ["item_112:1*3"]})");
  // No OK follows, since the message comes up in place of the confirmation.
  Do({"英気", "生成する"});
  EXPECT_EQ(Message(), Define::RuneEvent::PopupText::MaxAmountError);
}

}  // namespace
