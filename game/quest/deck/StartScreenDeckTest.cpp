/*
 * Checks that a swap of units on a start screen reaches the server by three ways out: another
 * deck, the back key and a transition by code. The test runs for each screen in the list at the
 * end. Enter, Choose and Swap work the controls, Shown reads the window's deck, and Stored fetches
 * the server's copy; the main cards of the units tell the orders apart.
 */
#include "engine/files/TestFolder.h"
#include "engine/testing/Player.h"
#include "game/card/deck/DeckApi.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckQuery.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/net/records/Cards.h"
#include "game/puppet/assets/PuppetTest.h"

namespace {

struct StartScreen {
  const char *Code, *Way = nullptr;  // from the code's screen to the deck
};

// The deck before each kind of battle.
class StartScreenDeckTest : public PuppetTest, public testing::WithParamInterface<StartScreen> {
protected:
  using Leaders = std::vector<int>;

  void Enter() {
    Common::Window().Transit(TransitionCode(GetParam().Code));
    if (GetParam().Way) player.Tap(GetParam().Way);
    player.Wait("_deckSelectComboBox");
    player.Pass(1);
  }
  void Choose(const char* deck) {
    player.Tap("_deckSelectComboBox");
    player.Tap(deck);
    player.Pass(0.5f);
  }
  void Swap() {
    player.Tap("_replaceUnitButton1");
    player.Pass(0.5f);
  }
  static Leaders LeadersOf(const DeckRecord& deck) {
    Leaders leaders;
    for (const UnitRecord& unit : deck->UnitList) leaders.push_back(DeckQuery::MainCard(unit)->UserCardId);
    return leaders;
  }
  static DeckRecord Shown() {
    return engine::As<IDeckWindow>(Common::Window().CurrentWindow())->DeckData()->CurrentDeck();
  }
  // Asks the server afresh, so the answer is what was saved and not what the window holds.
  static Leaders Stored(const DeckRecord& deck) {
    auto list = Await(DeckApi().GetDeckList({{deck->DeckKind}}).AsStream());
    return LeadersOf(DeckQuery::FindDeck(list->DeckList, deck->DeckNumber));
  }

  engine::Player player{engine::ShotFolder()};
};

TEST_P(StartScreenDeckTest, AnEditStaysWhereverThePlayerLooksNext) {
  LogInAs("regular");
  EnterHome();
  Enter();
  // A copy, because the window goes on editing its own deck.
  DeckRecord deck = engine::DeepCopy(Shown());
  // Leaders 11, 12, 13, 14 become 12, 11, 13, 14.
  const Leaders first = LeadersOf(deck), swapped{first[1], first[0], first[2], first[3]};
  Swap();
  Choose("2 番");
  EXPECT_EQ(Stored(deck), swapped);
  Choose("1 番");
  EXPECT_EQ(LeadersOf(Shown()), swapped);
  // Swapping back makes the next save differ from the one already stored, so a missing save would
  // show.
  Swap();
  player.PressKey("back");
  player.Pass(3);
  EXPECT_EQ(Stored(deck), first);
  Enter();
  Swap();
  Common::Window().Transit(TransitionCode("home"));
  player.Pass(3);
  EXPECT_EQ(Stored(deck), swapped);
}
INSTANTIATE_TEST_SUITE_P(Decks, StartScreenDeckTest,
                         testing::Values(StartScreen{"quest/1/1/1_1_2"}, StartScreen{"nymphEvent/quest/1_1_1"},
                                         StartScreen{"teamRaid/quest/8_1/1_1_1", "挑戦"},
                                         StartScreen{"sabbath/0", "バトル #1"}));

}  // namespace
