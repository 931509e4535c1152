/*
 * Drives the home screen through a simulated player: a situation is visited, things are tapped by
 * name, time is passed, and then the visible texts and the state of the objects are checked.
 * Waiting is part of most cases, since switches rest, panels slide and the board turns by time.
 * Shared server data is changed only by publishing a new value, followed by a step.
 */
#include "game/framework/window/MainCanvas.h"
#include "game/home/HomeScreen.h"
#include "game/home/HomeTest.h"
#include "game/home/menu/HomeCharacterSelectPanel.h"
#include "game/home/menu/HomeChatPanel.h"
#include "game/home/world/board/HomeBanner.h"
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "game/team/chat/ChatData.h"
#include "game/team/chat/ChatWindow.h"
#include "game/widgets/button/ToggleButton.h"

namespace {

class HomeMenuTest : public HomeTest {
protected:
  // The board test calls Visit directly instead, so its 3.5 seconds are not preceded by these 0.7.
  void Enter(const std::string& situation) {
    Visit(situation);
    player.Pass(0.7f);
  }
  // The 0.3 seconds count towards the waiting times in the tests.
  void Tap(const std::string& name) {
    player.Tap(name);
    player.Pass(0.3f);
  }
};

class HomeMenuPictureTest : public HomeMenuTest {
protected:
  // Set in the constructor, which googletest runs before SetUp.
  HomeMenuPictureTest() { _graphics = engine::GraphicsMode::Offscreen; }
};

// A visitor for VisitFields: the overload is chosen by the type of the field, so plain buttons get
// every mark at once and icon buttons stay as they are.
struct EveryMark {
  void operator()(const std::string&, engine::Rec<CorvaneServer::CommonButtonResponse>& button) const {
    button.Edit() = {State, "99+", "2倍キャンペーン", "今日まで！", "お手入れ中です"};
  }
  void operator()(const std::string&, engine::Rec<CorvaneServer::CommonIconButtonResponse>&) const {}
  CorvaneServer::CommonButtonStateKind State;
};

TEST_F(HomeMenuPictureTest, TheServerDecidesAllMarksAndLocks) {
  Enter("regular");
  auto mark = [](CorvaneServer::CommonButtonStateKind state) {
    // A deep copy, so that the edits do not reach the published records before Set announces them.
    auto buttons = engine::DeepCopy(Common::Data().HomeButtons.Value());
    EveryMark marks{state};
    buttons.Edit().VisitFields(marks);
    buttons.Edit().SpecialShop.Edit().EndDateTime = "soon";
    buttons.Edit().Event.Edit().IconAssetName = "";
    Common::Data().HomeButtons.Set(buttons);
    Step();
  };
  mark(CorvaneServer::CommonButtonStateKind::Enabled);
  player.SeeNot("offer");
  player.SeeNot("campaign");
  // The folded button shows "!" for a badge of whatever text, here "99+".
  player.See("! in shops");
  player.Shot("home_marks.png");

  mark(CorvaneServer::CommonButtonStateKind::UnderMaintenance);
  // Under maintenance these two must ignore a tap without a word, while gacha below has to show
  // the maintenance text.
  for (const char* silent : {"team", "missions"}) {
    Tap(silent);
    EXPECT_EQ(Message(), "") << silent;
  }
  Tap("shops");
  player.Shot("home_locks.png");
  Tap("gacha");
  EXPECT_EQ(Message(), "お手入れ中です");
}

TEST_F(HomeMenuTest, TheMuteSwitchRestsAfterAChangeAndAlwaysShowsTheTruth) {
  Enter("settled");
  // Each Tap adds 0.3 seconds to the pause. The second tap comes 1.0 second after the first and
  // must change nothing; the third comes 2.0 seconds after it and switches the sound back on.
  for (auto [pause, isMute] : {std::pair(0.0f, true), {0.7f, true}, {0.7f, false}}) {
    player.Pass(pause);
    Tap("mute");
    EXPECT_EQ(Common::Sound().IsMute(), isMute);
    // The ignored tap may not leave the toggle showing something other than the sound's real
    // state.
    EXPECT_EQ(Home()->HomeScreen()->SoundButton->IsSelected(), isMute);
  }
}

TEST_F(HomeMenuTest, TheChatIsBorrowedAndTheBackKeyClosesItFirst) {
  Enter("regular");
  auto chat = Common::MainCanvas().ChatWindow()->ChatData();
  auto panel = Home()->HomeScreen()->ChatPanel();
  chat->IsTeamMember.Set(true);
  // Counts beyond two digits are capped, so 150 reads "99+".
  chat->UnreadCount.Set(150);
  Step();
  player.See("99+ in home_chat");
  Tap("home_chat");
  EXPECT_TRUE(panel->IsOpen() && chat->IsOpeningChatPanel.Value());
  player.SeeNot("99+ in home_chat");
  player.PressKey("back");
  player.Pass(2);
  EXPECT_FALSE(panel->IsOpen() || chat->IsOpeningChatPanel.Value());
  // The back key was spent on the chat, so the question about quitting may not appear.
  player.SeeNot("アプリケーションを終了します。");

  Tap("home_chat");
  Tap("_chatToggleButton");
  EXPECT_FALSE(panel->IsOpen()) << "the frame has taken the chat";
  EXPECT_TRUE(chat->IsOpeningChatPanel.Value());

  // With the panel closed the same key leads to the question about quitting, and OK confirms it.
  player.PressKey("back");
  player.Pass(0.3f);
  Tap("OK");
  EXPECT_TRUE(engine::App::IsQuitting());
}

TEST_F(HomeMenuTest, TheBoardSlidesByItselfAndRestsAfterAnArrow) {
  Visit("regular");
  player.SetFocus(false);
  auto board = engine::FindFirst<HomeBanner>();
  player.Pass(3.5f);
  EXPECT_EQ(board->CurrentPage.Value(), 1);
  // The first tap goes from page 1 to 0, the second wraps round to the last page. After each, 2.5
  // seconds are too short for the board to move by itself.
  for (int page : {0, board->PageCount() - 1}) {
    player.Tap("_leftButton in home_banner");
    player.Pass(2.5f);
    EXPECT_EQ(board->CurrentPage.Value(), page);
  }
  // Now 3.5 seconds have passed since the last arrow, so the board moves on and wraps from the
  // last page to 0.
  player.Pass(1);
  EXPECT_EQ(board->CurrentPage.Value(), 0);
}

TEST_F(HomeMenuTest, ANewCharacterTakesTheFirstFreePosition) {
  Enter("veteran");
  Tap("line_up");
  // Kaori's tap takes her out and frees position 2, Riri fills that gap instead of joining at the
  // end, and Ao gets 4.
  for (const char* name : {"kaori", "riri", "ao"}) Tap(name);
  std::string lineUp;
  for (auto& one : Home()->HomeScreen()->CharacterSelectPanel()->GetSelectedCharacterList()) {
    lineUp += std::to_string(one->Position) + engine::NameOf(one->CharacterKind) + " ";
  }
  EXPECT_EQ(lineUp, "1Iroha 2Riri 3Seira 4Ao ");
}

}  // namespace
