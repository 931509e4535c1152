/*
 * Checks the gift box through its real window against a test server, so that data, controller,
 * panel and scroller are tested together. The window tests first give the server its gifts, then
 * show the window and step on until the first page is there. They cover paging under a moving
 * list, the retry after a refusal, the receipt signal and the list's place. The time text is
 * tested on its own.
 */
#include <set>

#include "engine/net/AnswerDelay.h"
#include "game/framework/window/MainCanvas.h"
#include "game/services/gift/GiftCellView.h"
#include "game/services/gift/GiftData.h"
#include "game/services/gift/GiftScroller.h"
#include "game/services/gift/GiftWindow.h"
#include "game/services/reward/SharedPopUpTest.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

TEST(GiftTimeTest, TheTimeLeftIsToldInDaysOrByTheClock) {
  using engine::TimeSpan;
  // 48 hours exactly are still told by the clock, while 49 hours become whole days: 49 / 24 gives
  // 2. A time that has run out reads as zero, not as a negative.
  for (auto [left, text] : {std::pair{TimeSpan(49, 0, 0), "2日"},
                            {TimeSpan(30, 0, 0, 0), "30日"},
                            {TimeSpan(48, 0, 0), "48:00:00"},
                            {TimeSpan(0, 5, 3), "00:05:03"},
                            {TimeSpan(0, -5, -3), "00:00:00"}}) {
    EXPECT_EQ(GiftCellView::TimeLeftText(left), text);
  }
}

class GiftTest : public SharedPopUpTest {
protected:
  static const GiftData::Category& Items() {
    return Common::MainCanvas().GiftWindow()->GiftData()->Of(CorvaneServer::GiftCategoryKind::Item);
  }
  // The list trembles at its end, as under a finger.
  static void ScrollAtTheEnd(int frame) {
    CorvaneEnhancedScroller& list = *engine::FindFirst<GiftScroller>()->Scroller;
    // The remainder puts the list 0 to 4 units before its end, so successive frames differ and
    // each counts as a movement.
    list.SetScrollPosition(list.ScrollSize() - static_cast<float>(frame % 5));
    Step(1);
  }
};

TEST_F(GiftTest, EachPageComesOnceUnderARunningScroll) {
  _server->Control(R"({"Gifts": {"item_102:1*10": 70}})");
  Common::MainCanvas().GiftWindow()->Show();
  Step(30);
  // The delay keeps a request open over several frames, in which the list goes on asking for the
  // same page.
  engine::SetAnswerDelay([](auto&) { return 0.2f; });  // seconds
  for (int frame = 0; frame < 200; frame++) ScrollAtTheEnd(frame);

  std::set<std::string> ids;
  for (auto& gift : Items().Gifts.Value()->List) ids.insert(gift->UserGiftId);
  // The set drops repeated ids. With 70 here and 70 in the list below, no gift is missing and none
  // came twice.
  EXPECT_EQ(ids.size(), 70u);
  EXPECT_EQ(Items().Gifts.Value()->List.size(), 70u);
}

TEST_F(GiftTest, ARefusedPageIsAskedForAgainAndOnlyReceiptsAreTold) {
  _server->Control(R"({"Gifts": {"item_102:1*10": 30}})");
  int receipts = 0;
  Common::MainCanvas().GiftWindow()->OnReceivedAsObservable().Subscribe(engine::App::Owner(), [&] { receipts++; });
  Common::MainCanvas().GiftWindow()->Show();
  Step(30);
  Fail(R"({"Path": "Gift/GetList", "ErrorCode": 22002})");
  ScrollAtTheEnd(0);
  Confirm();
  // The refusal leaves the first page of 20 as it was. Further scrolling must ask for page 2
  // again, which brings the other 10.
  EXPECT_EQ(Items().Gifts.Value()->List.size(), 20u);
  for (int frame = 1; frame < 10; frame++) ScrollAtTheEnd(frame);
  EXPECT_EQ(Items().Gifts.Value()->List.size(), 30u);
  // Loading pages, refused or not, is no receipt.
  EXPECT_EQ(receipts, 0);

  player.TapTwice("まとめて受け取る");
  Step(30);
  // One batch gives one signal, neither one for each of the 30 gifts nor two for the double tap.
  EXPECT_EQ(receipts, 1);
}

TEST_F(GiftTest, OnlyAnotherOrderTakesTheListToItsTop) {
  _server->Control(R"({"Gifts": {"item_102:1*10": 20}})");
  Common::MainCanvas().GiftWindow()->Show();
  Step(30);
  CorvaneEnhancedScroller& list = *engine::FindFirst<GiftScroller>()->Scroller;
  list.SetScrollPosition(200);
  auto visitAnotherTab = [&] {
    player.Tap("法珠");
    Step(30);
    player.Tap("アイテム");
    Step(30);
  };
  visitAnotherTab();
  EXPECT_EQ(list.ScrollPosition(), 200);
  Common::PopUp().Hide();
  Step(30);
  Common::MainCanvas().GiftWindow()->Show();
  Step(30);
  EXPECT_EQ(list.ScrollPosition(), 200);

  // The first tap opens the dropdown by its present order, newest first; the second picks oldest
  // first.
  player.Tap("新しい順");
  player.Tap("古い順");
  Step(30);
  EXPECT_EQ(list.ScrollPosition(), 0);
  list.SetScrollPosition(200);
  visitAnotherTab();
  // Oldest first was still chosen when the tab was left. Coming back restores the first order, and
  // that change takes the list to its top.
  EXPECT_EQ(list.ScrollPosition(), 0);
}
