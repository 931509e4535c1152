/*
 * Plays the shops from the transition code to the closed popup and checks what the player sees and
 * whether the overlay leaves the home free again. Server failures are arranged with Fail just
 * before the action that sends the request. Some tests force an edited answer into the shop data
 * instead, to reach cases such as missing prices or banners about to end. The last two check the
 * texts of ShopTime without a game.
 */
#include "engine/testing/ExpectedErrors.h"
#include "game/core/GenericUtility.h"
#include "game/net/records/Common.h"
#include "game/net/records/Shops.h"
#include "game/shop/ShopData.h"
#include "game/shop/ShopTest.h"
#include "game/shop/ShopTime.h"
#include "game/shop/goods/ShopGoodsRowCell.h"

using ShopWindowTest = ShopTest;

// Three ways out are tried for each kind of shop: the back button, HideAll from outside, and a
// refusal by the server before any goods have come.
TEST_F(ShopWindowTest, TheOverlayGoesWithItsPopupInEveryWay) {
  for (const char* code : {"shop/3/3_1", "shop/1/1_1/more", "shop/9/9_1"}) {
    SCOPED_TRACE(code);
    Open(code);
    EXPECT_FALSE(IsFree());
    Back();
    EXPECT_TRUE(IsFree());

    Open(code);
    Common::PopUp().HideAll();
    Step(30);
    EXPECT_TRUE(IsFree());

    Fail(R"({"ErrorCode": 26000, "Message": "閉店です"})");
    Open(code);
    EXPECT_EQ(Message(), "閉店です");
    Confirm();
    EXPECT_TRUE(IsFree());
  }
  engine::ExpectError("no shop has the code");
  // One code has a kind that is no number, the other an empty id. Both must log the error and
  // leave no overlay behind.
  for (const char* code : {"shop/abc/3_1", "shop/3/"}) {
    Open(code);
    EXPECT_TRUE(IsFree()) << code;
  }
}

// Change leaves no other window beneath, so closing the popup must lead to the list of shops and
// not to an empty window.
TEST_F(ShopWindowTest, AsTheOnlyWindowItShowsTheFirstScreenAfterItsShop) {
  Common::Window().Change(TransitionCode("shop/3/3_1"));
  player.Wait("ハーブティー");
  Back();
  player.Wait("所持アイテム");
}

TEST_F(ShopWindowTest, AnAnswerWithoutItsListIsAServerError) {
  engine::TolerateError("");
  Fail(R"({"Path": "Shop/GetShopGoodsList", "IsEmpty": true})");
  Open("shop/3/3_1");
  player.See("サーバーエラー");
  // The error message may be open here, so the check is for the cover alone and not for IsFree.
  EXPECT_FALSE(Common::Window().IsCovered(*Common::Window().CurrentWindow()));
}

TEST_F(ShopWindowTest, ARefusedPurchaseIsNoSuccess) {
  Open("shop/3/3_1");
  Tap("ハーブティー");
  Tap("purchase");
  // Arranged after the goods have loaded, so that the refusal meets the purchase and not the list.
  Fail(R"({"ErrorCode": 26000, "Message": "品切れです"})");
  Tap("OK");
  EXPECT_EQ(Message(), "品切れです");
  player.SeeNot("購入しました");
}

TEST_F(ShopWindowTest, RowsFollowTheKindAndGoodsWithoutIdOrPriceShowNothing) {
  auto rowHeight = [] { return engine::FindFirst<ShopGoodsRowCell>()->RectTransform()->Rect().Height; };
  Open("shop/10/10_1");
  float tall = rowHeight();
  Back();
  Open("shop/3/3_1");
  EXPECT_LT(rowHeight(), tall);

  engine::Rx<ShopGoodsList>& shown = Window().ShopData().ShopGoodsListResponse;
  ShopGoodsList list = shown.Value();
  // The first goods lose their id and the second their price; the third stay whole and prove that
  // the rest of the list is still drawn.
  list.Edit().ShopGoodsList[0].Edit().ShopGoodsId = "";
  list.Edit().ShopGoodsList[1].Edit().ConsumeMoukoList.clear();
  shown.SetForced(list);
  Step();
  player.SeeNot("ハーブティー");
  player.SeeNot("サバトクッキー");
  player.See("ベルブースター");
}

TEST_F(ShopWindowTest, ABannerAsksAgainOnceAfterItsEndAndNeverForAPastOne) {
  Open("shop");
  player.Wait("所持アイテム");
  auto& shops = Window().ShopData().ShopFirstScreenResponse;
  auto answersAfter = [&](int endSeconds, float seconds) {
    auto list = shops.Value();
    engine::DateTime end = Common::Data().Now() + engine::TimeSpan::FromSeconds(endSeconds);
    list.Edit().ShopInformationList.back().Edit().EndDateTime = end.Format("yyyy-MM-dd HH:mm:ss");
    shops.SetForced(list);
    int answers = 0;
    // Counting starts after the forced list, so that only later answers add to it.
    auto counting = shops.Changes().Subscribe(engine::App::Owner(), [&] { answers++; });
    player.Pass(seconds);
    counting.Dispose();
    return answers;
  };
  EXPECT_EQ(answersAfter(-5, 4), 0);
  EXPECT_EQ(answersAfter(3, 2.9f), 0);
  // With an end 3 seconds ahead, 2.9 seconds are too few. After 6 seconds the end and the delay
  // have both passed, and exactly one answer has come.
  EXPECT_EQ(answersAfter(3, 6), 1);
}

TEST_F(ShopWindowTest, EachBannerThatEndsAsksAgain) {
  Open("shop");
  player.Wait("所持アイテム");
  Step(30);
  auto& shops = Window().ShopData().ShopFirstScreenResponse;
  auto list = shops.Value();
  auto& entries = list.Edit().ShopInformationList;
  // A deep copy, so that the two entries can end at different times.
  entries.push_back(GenericUtility::DeepCopy(entries.back()));
  for (int i : {1, 2}) {
    // For i = 1 the last entry ends after 3 seconds, for i = 2 the one before it after 6.
    engine::DateTime end = Common::Data().Now() + engine::TimeSpan::FromSeconds(3 * i);
    entries[entries.size() - i].Edit().EndDateTime = end.Format("yyyy-MM-dd HH:mm:ss");
  }
  const size_t count = entries.size();
  shops.SetForced(list);
  // The request at the first end fails, which must leave the list as it was and the second banner
  // still waiting.
  Fail(R"({"Path": "Shop", "ErrorCode": 26000, "Message": "準備中です"})");
  player.Pass(5);
  EXPECT_EQ(Message(), "準備中です");
  Confirm();
  EXPECT_EQ(shops.Value()->ShopInformationList.size(), count);
  player.Pass(4);
  // 9 seconds have passed, so the second end has asked too. The server's own list lacks the copied
  // entry, hence count - 1.
  EXPECT_EQ(shops.Value()->ShopInformationList.size(), count - 1);
}

TEST_F(ShopWindowTest, TheBellShopsCountdownEndsWithItsPopup) {
  _server->Control(R"({"Time": "2030-01-01 23:59:55"})");
  Open("shop/1/1_1");
  // The text is cut before its last digit, since the seconds go on running while the shop opens.
  player.See("00分0");
  Back();
  // Runs past the end of the countdown; a closed popup must not bring anything back.
  player.Pass(8);
  EXPECT_TRUE(IsFree());
}

TEST(ShopTimeTest, TheCountdownShowsItsTwoLargestUnitsOrDays) {
  // 53 hours are 2 days and 5 hours, and the hours are dropped.
  for (auto [seconds, text] : {std::pair{53 * 3600.f, "2日"},
                               {86399.5f, "23時間59分"},
                               {3600, "01時間00分"},
                               {3599, "59分59秒"},
                               {545, "09分05秒"},
                               {-3, "00分00秒"}}) {
    EXPECT_EQ(ShopTime::CountdownText(seconds), text);
  }
}

TEST(ShopTimeTest, TheClockHasHoursWhileThereAreAny) {
  for (auto [seconds, text] : {std::pair{3599.f, "59:59"}, {3930, "01:05:30"}, {53 * 3600, "53:00:00"}}) {
    EXPECT_EQ(ShopTime::ClockText(seconds), text);
  }
}
