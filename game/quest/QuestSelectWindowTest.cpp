/*
 * Plays through the quest window as one of several prepared players, against a server whose time
 * and failures the tests set. A test opens a code, taps what the player would tap and then checks
 * the screen's name, the message or QuestSelectData. Some edit a stored answer or record directly,
 * to reach states that the prepared player does not have. Screens and popups need time to change,
 * so a Settle, Step or Wait comes before checks that depend on them.
 */
#include "game/quest/QuestSelectWindow.h"

#include "game/card/deck/DeckData.h"
#include "game/core/define/Quest.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/OnlineWindowTest.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Decks.h"
#include "game/quest/QuestEventCautionPopup.h"
#include "game/quest/QuestSelectData.h"
#include "game/quest/QuestSelectPopupScreen.h"

namespace {

class QuestSelectWindowTest : public OnlineWindowTest<QuestSelectWindow> {
protected:
  static QuestSelectData& Data() { return *Window().QuestSelectData(); }
  // Settles as well, so that the caller sees the screen after the change and not the one being
  // left.
  static void Return() {
    Window().Return();
    Settle();
  }
};

namespace QuestScreens = Define::Quest::Screen;

TEST_F(QuestSelectWindowTest, TheWayBackLeadsThroughTheScreenOfTheKindAndTheMenuToHome) {
  // Starts at home, where the last Return has to end.
  Open("veteran", "home");
  const std::tuple<std::string, std::string, std::string> cases[]{
      {"quest/1/2/2_1_3", QuestScreens::QuestSelectNormal, "2"},
      {"quest/2/3/3_1_1", QuestScreens::QuestSelectDayOfWeek, "3"},
      {"quest/5/2/2_1_1", QuestScreens::QuestSelectChallenge, "2"},
      {"quest/7/1/1_1_1", QuestScreens::QuestSelectSoloRaid, "1"}};
  _server->Control(R"({"Time":"2030-01-05 12:00:00"})");  // with every dungeon and this boss of the raid
  // Each case goes back twice and so ends on the menu, from which the next code is followed. The
  // single Return after the loop then leaves the window.
  for (auto& [code, screen, chapterId] : cases) {
    SCOPED_TRACE(code);
    Follow(code);
    player.SeeEnabled("出発する");
    // A refused stage would show a message, so the empty one proves that the start screen accepted
    // the code.
    EXPECT_EQ(Message(), "");
    Return();
    EXPECT_EQ(Window().CurrentScreenName(), screen);
    // The chapter has to survive the way back: "quest/1/2/2_1_3" must return to chapter 2.
    EXPECT_EQ(Data().CurrentChapterId(), chapterId);
    Return();
    EXPECT_EQ(Window().CurrentScreenName(), QuestScreens::QuestSelectKind);
  }
  Return();
  EXPECT_EQ(Common::Window().CurrentWindowKind(), Define::Window::WindowKind::Home);
}

TEST_F(QuestSelectWindowTest, TheMainStoryOpensAReleasedChapterUnlessTheServerAssignsOne) {
  // The code asks for chapter 3, yet this player is expected to land in chapter 1.
  Open("settled", "quest/1/3");
  EXPECT_EQ(Data().CurrentChapterId(), "1");
  player.Tap("ほたる通り");
  EXPECT_EQ(Data().CurrentChapterId(), "1");

  // Edits the stored answer instead of calling the server; the screen has to follow as if a new
  // list had come.
  Change(Data().QuestSelectorGetChapterListResponse, [](auto& list) { list.AssignedChapterId = "2"; });
  EXPECT_EQ(Data().CurrentChapterId(), "2");

  // The assignment is cleared first, as it would otherwise decide the chapter. With the first
  // chapter closed too, none is left to open, which sends the player back to the menu.
  Change(Data().QuestSelectorGetChapterListResponse, [](auto& list) {
    list.AssignedChapterId = "";
    list.ChapterList.front().Edit().HasReleased = false;
  });
  EXPECT_EQ(Message(), "プレイ可能なダンジョンが存在しません。");
  Confirm();
  EXPECT_EQ(Window().CurrentScreenName(), QuestScreens::QuestSelectKind);
}

TEST_F(QuestSelectWindowTest, EventsGetBannersButNotInAReview) {
  Open("regular", "quest");
  auto addEvents = [](auto& list) {
    // Drops all but kind 1, so that banners can come only from the entries added below. It also
    // clears those of the first run when the same edit is applied again.
    std::erase_if(list.QuestInformationList, [](auto& entry) { return entry->ListKind != 1; });
    for (int listKind : {2, 3}) {
      // A deep copy, so that editing it leaves the entry it came from alone. Apart from kind and
      // name it stays like that entry, and its banner leads to the same screen. At least two
      // entries of kind 1 must be present.
      auto& entry = list.QuestInformationList.emplace_back(engine::DeepCopy(list.QuestInformationList[1])).Edit();
      entry.ListKind = listKind;
      entry.QuestName = "おまつり" + std::to_string(listKind);
    }
  };
  Common::Data().IsReview = true;
  Change(Data().QuestSelectorGetQuestListResponse, addEvents);
  player.SeeNot("おまつり");

  // Switched back before the second half, as the flag is shared and not part of this window.
  Common::Data().IsReview = false;
  Change(Data().QuestSelectorGetQuestListResponse, addEvents);
  // Kind 3 gets no banner even outside a review; only kind 2 does.
  player.SeeNot("おまつり3");
  player.SeeNot("イベントは準備中です");
  player.Tap("おまつり2");
  Settle();
  EXPECT_EQ(Window().CurrentScreenName(), QuestScreens::QuestSelectDayOfWeek);
}

TEST_F(QuestSelectWindowTest, AClosedStageIsNotReplacedByTheRaidThatWasSeenBefore) {
  Open("regular", "quest/7");
  // Parsed here and handed straight to LoadUnitScreen, not followed as a code. The current kind
  // and the raid's answer therefore stay in the data, where the start screen could mistake them
  // for the closed stage.
  QuestSelectTransitionParams closed{TransitionCode("quest/1/1/1_3_2")};
  Window().LoadUnitScreen(closed);
  Settle();
  EXPECT_EQ(Message(), "解放されていないステージです");
  Confirm();
  EXPECT_EQ(Window().CurrentScreenName(), QuestScreens::QuestSelectKind);
}

TEST_F(QuestSelectWindowTest, AFailedCallLeavesNeitherACoverNorAnUnseenPopup) {
  Open("regular", "quest");
  // The tail of a JSON object: its first quote closes the path that each Fail call below leaves
  // open.
  const std::string refusal = R"(", "ErrorCode": 26000, "Message": "こみあっています"})";
  player.Tap("メインストーリー");
  player.Wait("挑戦");
  // Set only after the first stages have appeared, so it is the next request for stages that gets
  // refused.
  Fail(R"({"Path": "QuestSelector/GetStageList)" + refusal);
  player.Tap("chapter_cell #1");
  Confirm();
  player.SeeNot("挑戦");
  // The refusal holds for one call. This tap works only if no cover was left over the screen and
  // the chapter is not taken for loaded.
  player.Tap("chapter_cell #1");  // whose stages were refused
  player.Wait("挑戦");

  Fail(R"({"Path": "QuestSelector/GetRewardList)" + refusal);
  player.Tap("ドロップ一覧");
  Confirm();
  // The drop popup waits for its rewards; when they are refused it must not count as open, or the
  // next tap could not show it.
  EXPECT_FALSE(Common::PopUp().IsOpen());
  player.Tap("ドロップ一覧");
  player.Wait("drop_detail_popup");
}

TEST_F(QuestSelectWindowTest, AMainSlotWithoutACardIsEmpty) {
  Open("regular", "quest/1/1/1_1_2");
  DeckRecord deck = Window().DeckData()->CurrentDeck();
  // The slots stay and lose only their cards, which is a different state from a deck without
  // slots. Edit has to reach the records that the window itself uses, although the loops copy the
  // handles.
  for (auto unit : deck->UnitList) {
    for (auto slot : unit->CardList) slot.Edit().Card = {};
  }
  player.Tap("出発する");
  Step(30);
  EXPECT_EQ(Message(), "メインドレスが編成されていません");
}

TEST_F(QuestSelectWindowTest, AnEventsOwnHeaderLastsUntilItsNotesAreHidden) {
  Open("regular", "quest");
  // One popup shown twice: a new one for the second time could not reveal a header left over from
  // the first.
  auto popUp =
      Window().AddCorvaneBehaviour<QuestEventCautionPopup>("Prefab/quest/event_caution_popup", Window().Transform());
  Common::PopUp().Custom(popUp).SetHeader("あそびかた").SetData("夜ふかしに注意").Show();
  Step(30);
  player.See("あそびかた");
  player.Tap("閉じる");
  Step(30);
  // No header is set this time, so the popup must fall back to its own.
  Common::PopUp().Custom(popUp).Show();
  player.Wait("イベント注意事項");
}

}  // namespace
