/*
 * Plays the arena window through a simulated player: the codes that open its screens, the
 * readiness of the top, answers that come too late, and a battle that must not start. Each test
 * logs in and enters by Enter, then lets time pass so that answers and wipes can finish before it
 * looks. Some tests change the window's data directly to bring about states that the screens do
 * not offer.
 */
#include "game/arena/SabbathWindow.h"

#include "engine/files/TestFolder.h"
#include "engine/testing/Player.h"
#include "game/arena/SabbathController.h"
#include "game/arena/SabbathData.h"
#include "game/arena/top/SabbathTopScreen.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckWorld.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Profiles.h"
#include "game/puppet/assets/PuppetTest.h"

namespace {

class SabbathWindowTest : public PuppetTest {
protected:
  void Enter(const std::string& code) {
    LogInAs("regular");
    EnterHome(code);
    player.Pass(2);
  }
  static SabbathWindow& Window() { return *engine::As<SabbathWindow>(Common::Window().CurrentWindow()); }
  // Counts the places that have a child, which is how a character on its place shows in the scene.
  static int Standing() {
    auto& places = Window().SabbathController()->DeckWorld()->CharacterRootList();
    return static_cast<int>(std::ranges::count_if(places, [](auto& place) { return place->ChildCount() > 0; }));
  }

  engine::Player player{engine::ShotFolder()};
};

// Goes through the codes in one session, so each screen also has to open after the one before it.
TEST_F(SabbathWindowTest, EachCodeOpensItsScreen) {
  const struct {
    const char* Code;
    const char* Screen;
    bool IsTest;
  } cases[] = {{"sabbath/0", "sabbath_opponent_list_screen", false},
               {"sabbath/defenseDeck", "sabbath_defense_deck_unit_screen", false},
               {"sabbath/defenseDeck/other", "sabbath_defense_deck_unit_screen", false},
               {"sabbath/defenseDeck/afterTestBattle", "sabbath_defense_deck_unit_screen", true},
               {"sabbath", "sabbath_top_screen", false}};
  Enter("home");
  for (auto& c : cases) {
    SCOPED_TRACE(c.Code);
    Common::Window().Transit(TransitionCode(c.Code));
    player.Pass(3);
    player.See(c.Screen);
    EXPECT_TRUE(Window().IsReady());
    EXPECT_EQ(Window().SabbathData()->IsInDefenseDeckTest, c.IsTest);
    EXPECT_FALSE(Window().DeckData()->EditData.HasEdited.Value()) << "nothing was ever tested";
  }
}

TEST_F(SabbathWindowTest, ATopWithoutPictureOrCharactersIsReadyAtOnce) {
  Enter("sabbath");
  EXPECT_EQ(Standing(), 4);
  // A deep copy keeps these edits out of the record that the window still holds.
  auto top = engine::DeepCopy(Window().SabbathData()->TopResponse.Value());
  top.Edit().Bg2dAssetName.clear();
  // The numbers move past the four places, so none of the units finds one to stand on.
  for (auto unit : top->DefenseDeck) unit.Edit().UnitNumber += 4;
  // The world is emptied and both ready marks are taken back, so that the readiness checked below
  // can come only from the new answer.
  Window().SabbathController()->HideWorld();
  Window().SabbathController()->SetIsReady(false);
  Window().SabbathTopScreen()->SetIsReady(false);

  Window().SabbathData()->TopResponse.Set(top);
  // Checked before any time passes: with nothing to load, the screen has to be ready within the
  // call of Set.
  EXPECT_TRUE(Window().SabbathTopScreen()->IsReady());
  player.Pass(1);
  EXPECT_EQ(Standing(), 0);
}

TEST_F(SabbathWindowTest, ALateAnswerBringsNoClosedScreenBack) {
  Enter("sabbath/0");
  Window().SabbathController()->GetSabbathTop();
  player.Pass(1);
  // The answer did arrive and was stored, so the two checks below are about the window ignoring it
  // and not about a request that failed.
  EXPECT_TRUE(Window().SabbathData()->TopResponse.Value().Has());
  EXPECT_FALSE(engine::FindFirst<SabbathTopScreen>());
  EXPECT_EQ(Standing(), 0);
}

TEST_F(SabbathWindowTest, NothingStartsWithoutADeckOrAnOpponentsNumber) {
  Enter("sabbath/0");
  player.Tap("バトル #1");
  player.Wait("バトル開始");
  auto decks = Window().DeckData()->DeckGetDeckListResponse.Value();
  Window().DeckData()->DeckGetDeckListResponse.Set({});
  player.Tap("バトル開始");
  player.Pass(1);
  // The decks come back, so that in the second half only the opponent's number can stop the start.
  Window().DeckData()->DeckGetDeckListResponse.Set(decks);

  SabbathUserRecord opponent = Window().SabbathData()->SelectedOpponentResponse.Value();
  // This number is larger than the 2147483647 that an int of 32 bits can hold, so parsing it gives
  // nothing. The edit reaches the record that StartBattle reads.
  opponent.Edit().UserInfo.Edit().UserId = "99999999999";
  player.Tap("バトル開始");
  player.Pass(2);
  player.See("5 / 5");
  // StartBattle disables the button once it goes on to the battle, so an enabled one shows that it
  // stopped early.
  player.SeeEnabled("バトル開始");
}

}  // namespace
