/*
 * Drives paid purchases through the shop windows and ends the game at chosen points, to prove that
 * each sale is credited once and to the account that paid. The store's receipts lie in a JSON file
 * that outlives Restart(). Pay() puts a receipt there, OpenShop() lets the game replay what is
 * still waiting, and ExpectSettled() compares the jewels with the number of sales and wants the
 * file empty. A test therefore opens the shop before it pays, and opens it again after a restart
 * before it settles.
 */
#include "game/shop/payment/Purchase.h"

#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "engine/files/Prefs.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "game/core/define/PlayerPrefs.h"
#include "game/framework/loading/ConnectingUi.h"
#include "game/framework/window/UiManager.h"
#include "game/net/records/Shops.h"
#include "game/shop/ShopTest.h"
#include "game/shop/payment/PaymentBirthdayInputPopup.h"
#include "game/shop/payment/PaymentController.h"

class PaidPurchaseTest : public ShopTest {
protected:
  using Receipts = std::map<std::string, std::string>;
  static constexpr const char* Goods = "有償ジュエル120個";
  // Shown on opening the shop when a purchase left over from before has been credited.
  static constexpr const char* Restored = "未処理だった購入情報を反映しました。";

  // Returns in the moment in which the store has sold.
  void Pay() {
    Tap(Goods);
    Tap("purchase");
    // The click goes straight to the button, so that the caller decides with Step() how many
    // frames the game gets after the sale.
    engine::Find("store_buy")->Get<engine::Button>()->OnPointerClick(nullptr);
    _purchases++;
  }
  void OpenShop() {
    Open(Define::Shop::TransitionCode::PointShop);
    // Read before Confirm() answers the message; the tests use the flag to tell a replayed
    // purchase from one that had ended in time.
    _wasRestored = Message() == Restored;
    if (_wasRestored) Confirm();
  }
  // After three calls of Pay() the account must own 3 * 120 = 360 paid jewels: fewer means a lost
  // purchase, more a doubled one.
  void ExpectSettled() {
    player.Wait(Goods);
    EXPECT_EQ(Common::Data().User().Jewel.Value()->PaymentJewel, 120 * _purchases);
    EXPECT_EQ(Unconfirmed(), Receipts());
    EXPECT_FALSE(BlocksTouches());
  }
  // As the boot does it.
  static void KeepUserId() {
    // Sends the uuid that the preferences hold now, so a change of account has to be written
    // before this call.
    ApiCall<CorvaneServer::MobileLoginResponse> call =
        Server::Instance().Post("Login", CorvaneServer::MobileLoginRequest{.uuid = Common::PlayerPrefs().UuId()});
    auto login = Await(call.AsStream());
    Common::Data().SessionId = login->sessionId;
    Common::PlayerPrefs().SetPlatformUserId(login->platformUserId);
  }
  // Another account logs in on the device, or the first one again.
  void RestartAs(const std::string& installation) {
    engine::Prefs::SetText(Define::PlayerPrefs::Uuid, installation);
    Restart();
    KeepUserId();
  }
  // The connecting display catches touches while its raycaster is enabled; left on, it would lock
  // the player out.
  static bool BlocksTouches() { return Common::Ui().Connecting().Raycaster->Enabled(); }
  std::string StoreFile() const { return _folder.Path + "/store_purchases.json"; }
  // Maps a product id to its receipt. An empty map means that no purchase waits for its
  // confirmation.
  Receipts Unconfirmed() const { return engine::Json::Read<Receipts>(engine::ReadText(StoreFile()).value()); }

  // Counts the sales made by Pay() only, and keeps its value over Restart(), since it belongs to
  // the test.
  int _purchases = 0;
  bool _wasRestored = false;
};

TEST_F(PaidPurchaseTest, AGameThatEndsInAnyFrameIsCreditedOnce) {
  OpenShop();
  // Each round ends the game one frame later than the last. The first round has to run unasked, as
  // nothing has been restored yet; the loop stops once a purchase was complete before the restart.
  for (int frames = 0; frames == 0 || _wasRestored; frames++) {
    SCOPED_TRACE(frames);
    ASSERT_LT(frames, 20) << "the purchase never ends";
    Pay();
    Step(frames);
    Restart();
    OpenShop();
    ExpectSettled();
  }
  // At least five rounds, so at least four different frames left a purchase to restore. With fewer
  // the loop would prove little.
  EXPECT_GT(_purchases, 4);
}

TEST_F(PaidPurchaseTest, AGameThatEndsBeforeTheConfirmationIsCreditedOnce) {
  OpenShop();
  // The game credits the jewels but the receipt stays in the file, so the replay meets a purchase
  // that is already credited: the total must be 120, not 240.
  engine::Store::SetSwitches({.StopsBeforeConfirming = true});
  Pay();
  Step(30);
  EXPECT_EQ(Message(), "有償ジュエル120個を購入しました。");
  std::string signature = Purchase::GetReceiptDataFromGoogle(Unconfirmed().at("jewels_120")).second;
  // The signature of a receipt must not reach the log.
  EXPECT_FALSE(HasLogged(signature));
  Restart();
  OpenShop();
  EXPECT_TRUE(_wasRestored);
  ExpectSettled();
}

// Whoever opens the shop next on that device, and however often the game ends meanwhile.
TEST_F(PaidPurchaseTest, WhatOneAccountHasPaidNeverGoesToAnother) {
  const std::string buyer = Common::PlayerPrefs().UuId(), other = "other";
  auto paidJewels = [] { return Common::Data().User().Jewel.Value()->PaymentJewel; };
  KeepUserId();
  bool endsInTime = true;
  // Varies both moments at once: round 7 gives the purchase 7 % 5 = 2 frames and the other
  // account's visit 7. The loop ends with the first round that leaves no receipt waiting.
  for (int frames = 0; endsInTime; frames++) {
    SCOPED_TRACE(frames);
    ASSERT_LT(frames, 60) << "the purchase never ends";
    OpenShop();
    Pay();
    Step(frames % 5);  // in the purchase …
    RestartAs(other);
    // Not OpenShop(), so that the visit can be cut off after a set number of frames.
    Common::Window().Transit(TransitionCode(Define::Shop::TransitionCode::PointShop));
    Step(frames);  // … and in the other's visit
    endsInTime = !Unconfirmed().empty();
    EXPECT_EQ(paidJewels(), 0);
    player.SeeNot(Restored);
    RestartAs(buyer);
    OpenShop();
    ExpectSettled();
    Back();
  }
  RestartAs(other);
  OpenShop();
  EXPECT_FALSE(_wasRestored);
  EXPECT_EQ(paidJewels(), 0);
}

TEST_F(PaidPurchaseTest, APurchaseOfAnotherWorldIsKeptAndKeepsNobodyFromBuyingTheSame) {
  KeepUserId();
  const std::string account = Common::PlayerPrefs().PlatformUserId();
  OpenShop();
  // Changed while the shop is open, so that the sale is made under another id than the one that
  // opened it.
  Common::PlayerPrefs().SetPlatformUserId("friends:10000001");
  Pay();
  Step(30);
  Confirm();
  const Receipts theirs = Unconfirmed();
  Common::PlayerPrefs().SetPlatformUserId(account);
  Back();
  OpenShop();
  EXPECT_FALSE(_wasRestored);
  Tap(Goods);
  Tap("purchase");
  player.See("別のサーバーでの購入が残っています");
  Tap("OK");
  // The warning does not stop the purchase: after it the store sells the same product again.
  Tap("store_buy");
  EXPECT_EQ(Message(), "有償ジュエル120個を購入しました。");
  // Two sales but 120 jewels, as the first one belongs to the other id.
  EXPECT_EQ(Common::Data().User().Jewel.Value()->PaymentJewel, 120);
  ASSERT_EQ(Unconfirmed().size(), 1u);
  // The other id's receipt must remain unchanged, although a purchase of the same product has just
  // been completed.
  EXPECT_EQ(Unconfirmed().begin()->second, theirs.at("jewels_120"));
}

class FaultyPurchaseTest : public PaidPurchaseTest, public testing::WithParamInterface<const char*> {};

TEST_P(FaultyPurchaseTest, EachFaultInThePurchaseAndAgainInTheReplayIsCreditedOnce) {
  engine::TolerateError("");
  OpenShop();
  for (const char* fault : {R"("IsCut": true)", R"("IsBroken": true)", R"("IsEmpty": true)", R"("ErrorCode": 26000)"}) {
    SCOPED_TRACE(fault);
    // Sets the fault for the tested request, runs the step and restarts. Meanwhile no success may
    // be shown, and the receipt must stay, because it is all that the next start can credit from.
    auto suffer = [&](const std::function<void()>& step) {
      Fail(R"({"Path": ")" + std::string(GetParam()) + "\"," + fault + "}");
      step();
      Step(30);
      EXPECT_FALSE(BlocksTouches());
      player.SeeNot("購入しました");
      player.SeeNot(Restored);
      EXPECT_EQ(Unconfirmed().size(), 1u);
      Restart();
    };
    // The shop is already open here, in later rounds through the last OpenShop() of the round
    // before.
    suffer([&] { Pay(); });
    suffer([&] { OpenShop(); });
    OpenShop();
    EXPECT_TRUE(_wasRestored);
    ExpectSettled();
  }
}
INSTANTIATE_TEST_SUITE_P(Shop, FaultyPurchaseTest,
                         testing::Values("Payment/VerifyReceipt", "Shop/PurchasePaymentShopGoods"));

TEST_F(PaidPurchaseTest, AfterARefusalTheNextListCreditsWithoutARestart) {
  OpenShop();
  Fail(R"({"Path": "Shop/PurchasePaymentShopGoods", "ErrorCode": 26000})");
  Pay();
  Step(30);
  Confirm();
  Back();
  OpenShop();
  EXPECT_TRUE(_wasRestored);
  ExpectSettled();
}

TEST_F(PaidPurchaseTest, WhoBuysAgainWhatIsPaidGetsThatOne) {
  OpenShop();
  Fail(R"({"Path": "Shop/PurchasePaymentShopGoods", "ErrorCode": 26000})");
  Pay();
  Step(30);
  Confirm();
  Tap(Goods);
  // No tap on "store_buy" follows: the paid receipt is used instead of a second sale, so the count
  // stays at one and 120 jewels are right.
  Tap("purchase");
  Step(30);
  EXPECT_EQ(Message(), "有償ジュエル120個を購入しました。");
  Confirm();
  ExpectSettled();
}

TEST_F(PaidPurchaseTest, AReceiptThatIsUnreadableOrForgedIsPutAside) {
  engine::WritePrivate(StoreFile(), R"({"jewels_120": "{"})");
  engine::TolerateError("");
  OpenShop();
  Pay();
  Step(30);
  Confirm();
  ExpectSettled();

  // Wraps a text as the single member of a JSON object. Nested, it builds a receipt whose payload
  // holds an order but no signature.
  auto holding = [](const char* member, const std::string& text) {
    return engine::Json::Write(Receipts{{member, text}});
  };
  std::string order = engine::Json::Write(engine::StoreOrder{"1", "jewels_650"});
  const std::string forged = holding("jewels_650", holding("Payload", holding("json", order)));
  engine::WritePrivate(StoreFile(), forged);
  // The second start shows that the receipt put aside by the first does not come back.
  for (int start = 0; start < 2; start++) {
    Restart();
    OpenShop();
    EXPECT_FALSE(_wasRestored);
  }
  ExpectSettled();
  // The second text put aside gets a name of its own and is kept whole.
  EXPECT_EQ(engine::ReadText(StoreFile() + ".damaged2"), forged);
}

TEST_F(PaidPurchaseTest, WhatTheStoreSaysOfAnotherProductEndsNoPurchase) {
  engine::Component& owner = *Common::Window().CurrentWindow();
  Purchase purchase(owner);
  purchase.Initialization();
  Await(purchase.Initialize({"jewels_120", "jewels_650"}));
  std::string bought;
  purchase.BuyProduct("jewels_120").Subscribe(owner, [&](const BuyProductResult& result) {
    bought = result.isCancel ? "cancelled" : result.VerifyReceiptList->ReceiptList.at(0)->ProductId;
  });
  // Both a sale and a failure of the other product arrive while jewels_120 is awaited; neither may
  // reach its subscriber.
  purchase.ProcessPurchase({.Id = "jewels_650", .Receipt = "{"});
  purchase.OnPurchaseFailed("jewels_650", engine::PurchaseFailureReason::UserCancelled);
  Step(30);
  EXPECT_EQ(bought, "");
  Await(purchase.Initialize({"jewels_120"}));  // anew, while one buys
  // The subscription made before the second Initialize() must still get the result.
  Tap("store_buy");
  EXPECT_EQ(bought, "jewels_120");
}

TEST_F(PaidPurchaseTest, TheBirthdayMustBeAMonthThatHasBegun) {
  struct Case {
    const char *Year, *Month;
    bool IsSafe;
  };
  // Covers the lower bound of 1900, months outside 1 to 12, stray letters and a leading zero.
  // January 2030 passes and February does not, so the test's clock stands in that January.
  for (Case c : {Case{"1899", "12", false}, Case{"1900", "1", true}, Case{"2000", "0", false},
                 Case{"2000", "13", false}, Case{"2000", "1a", false}, Case{"2000", "09", true},
                 Case{"2030", "1", true}, Case{"2030", "2", false}, Case{"", "", false}}) {
    EXPECT_EQ(PaymentBirthdayInputPopup::Parse(c.Year, c.Month).has_value(), c.IsSafe) << c.Year << "/" << c.Month;
  }
}

TEST(PaymentControllerTest, ARefusalOfAnotherAgeNamesTheServersLimit) {
  // The amount comes from the answer's 50000, not from a limit fixed to the age range.
  EXPECT_EQ(PaymentController::LimitMessage({false, CorvaneServer::PaymentAgeRangeKind::OVER_20, 50000}),
            "<size=18>今月の購入限度額に達するため、購入できません。\n\nあなたの購入限度額\n"
            "<color=red>1ヶ月 50000円(税込)まで</color></size>");
}
