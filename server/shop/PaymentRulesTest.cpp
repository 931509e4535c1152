/*
 * Plays purchases through the server's actions as a client would, then reads the player's paid
 * jewels and the yen counted. The fixture signs a receipt with the installation's key, has it
 * verified and credits the payment under the id that comes back. Verifying must come before
 * crediting, since it is what stores the payment. Other tests cover the birthday and its monthly
 * limits, the spending alert, and the store's product list.
 */
#include "engine/files/Config.h"
#include "engine/files/Files.h"
#include "engine/files/Signature.h"
#include "engine/services/Store.h"
#include "game/net/InstallationSettings.h"
#include "game/net/records/Account.h"
#include "server/RulesTest.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Inventory.h"
#include "server/shop/Shops.h"

namespace server {
namespace {

class PaymentRulesTest : public RulesTest {
protected:
  using Status = PaymentVerifyReceiptStatusKind;
  // Done is the enum's zero value, the code of a request that went through.
  static constexpr ErrorCodeKind Done{}, Invalid = ErrorCodeKind::InvalidRequest;

  void SetUp() override {
    // The keys must be loaded first: a login notes the public one in the world, and Receipt signs
    // with the private one.
    engine::Config::Load(InstallationSettings::Prepare(_folder.Path));
    Begin("regular");
  }

  // Without an account the payment belongs to whoever shows it first, and without a time it gets
  // the server's time when first verified.
  static PaymentVerifyReceiptRequest Receipt(const std::string& order, const std::string& product,
                                             const std::string& accountId = "", engine::DateTime time = {}) {
    std::string json = engine::Json::Write(engine::StoreOrder{order, product, accountId, time});
    // The signature is made over this very text, so the JSON is written once and used for both.
    return {json, engine::Signature::Sign(engine::Config::Text(engine::Store::PrivateKeySetting), json)};
  }
  PaymentVerifyReceiptResponse Verify(const PaymentVerifyReceiptRequest& receipt) {
    // at(0) throws on an empty list, so tests that expect one call Ask themselves.
    return *Ask("Payment/VerifyReceipt", receipt).PaymentVerifyReceiptListResponse->ReceiptList.at(0);
  }
  ErrorCodeKind Credit(const std::string& product, const std::string& payment, int quantity = 1) {
    return CodeOf("Shop/PurchasePaymentShopGoods", PaymentExecuteRequest{product, payment, quantity});
  }
  PaymentCheckPaymentAlertResponse Alert(const std::string& product, int price) {
    return *Ask("Payment/CheckPaymentAlert", PaymentCheckPaymentAlertRequest{price, product, 1})
                .PaymentCheckPaymentAlertResponse;
  }
  int Paid() { return Owned(Player(), Things::PaidJewels(1)); }
};

TEST_F(PaymentRulesTest, APaymentIsGrantedOnceHoweverOftenItIsShown) {
  PaymentVerifyReceiptRequest receipt = Receipt("first", "jewels_650");
  std::string id = Verify(receipt).PaymentId;
  // Verifying again changes nothing as long as the payment is not credited.
  EXPECT_EQ(Verify(receipt).VerifyReceiptStatusKind, Status::VALID_RECEIPT);
  // The wrong product and the wrong quantity are refused without using up the payment, which is
  // credited below.
  EXPECT_EQ(Credit("jewels_4500", id), Invalid);
  EXPECT_EQ(Credit("jewels_650", id, 2), Invalid);
  EXPECT_EQ(Paid(), 0);
  // The second credit also answers Done but grants nothing, even though the server has restarted
  // in between.
  for (int i = 0; i < 2; i++) {
    EXPECT_EQ(Credit("jewels_650", id), Done);
    Restart();
    LogIn();
  }
  EXPECT_EQ(Verify(receipt).PaymentId, id);
  EXPECT_EQ(Verify(receipt).VerifyReceiptStatusKind, Status::PURCHASED_RECEIPT);
  EXPECT_EQ(Paid(), 650);
  EXPECT_EQ(CountOf(Player(), "yen", Period::Month), 600);
}

TEST_F(PaymentRulesTest, WhatIsPaidIsGrantedAlsoWhenItHasSoldOutMeanwhile) {
  // The first order uses up the limit, so CanBuy is false by the time the second one is credited
  // all the same.
  for (const char* order : {"first", "second"}) {
    EXPECT_EQ(Credit("welcome_pack", Verify(Receipt(order, "welcome_pack")).PaymentId), Done);
    EXPECT_FALSE(Alert("welcome_pack", 360).CanBuy);
  }
  // Two packs of 480 each.
  EXPECT_EQ(Paid(), 960);
}

TEST_F(PaymentRulesTest, AReceiptIsThatOfWhoOrderedWhoeverShowsIt) {
  Client other = AddPlayer("settled");
  PaymentVerifyReceiptRequest mine = Receipt("mine", "jewels_650", _client.UserId);
  PaymentVerifyReceiptRequest theirs = Receipt("theirs", "jewels_120", other.UserId);
  std::string id = Verify(mine).PaymentId;  // checked, but not credited yet
  // From here the other player is the one who asks, until the clients are swapped back.
  std::swap(_client, other);
  // The first showing hands the goods to the player who ordered them; the second finds them
  // credited and gets the same answer.
  for (int shown = 0; shown < 2; shown++) {
    PaymentVerifyReceiptResponse foreign = Verify(mine);
    EXPECT_EQ(foreign.VerifyReceiptStatusKind, Status::PURCHASED_RECEIPT);
    EXPECT_EQ(foreign.PaymentId, "");
    EXPECT_EQ(Credit("jewels_650", id), Invalid);
  }
  EXPECT_EQ(Paid(), 0);
  std::swap(_client, other);
  // Shown by the wrong player, this credits the other one at once, which the last line checks.
  Verify(theirs);
  // The owner's own credit still answers Done, though the goods were handed over before; the sums
  // below show that they came once.
  EXPECT_EQ(Credit("jewels_650", id), Done);
  EXPECT_EQ(Paid(), 650);
  EXPECT_EQ(CountOf(Player(), "yen", Period::Month), 600);
  std::swap(_client, other);
  EXPECT_EQ(Paid(), 120);
}

// Both worlds have a player of the same number, and each installation its own key.
TEST_F(PaymentRulesTest, AnOrderOfAnotherWorldStaysWithTheStore) {
  const std::string account = LogIn().MobileLoginResponse->platformUserId;
  EXPECT_EQ(LogIn().MobileLoginResponse->platformUserId, account);
  PaymentVerifyReceiptRequest receipt = Receipt("first", "jewels_650", account);
  // A new world draws a new id, so the account in the receipt names a world that is not this one.
  Begin("regular");
  EXPECT_NE(LogIn().MobileLoginResponse->platformUserId, account);
  // The world is compared before the signature, so the list is empty with either signature instead
  // of holding an invalid receipt.
  for (const char* signature : {receipt.Signature.c_str(), "of another key"}) {
    auto answer = Ask("Payment/VerifyReceipt", PaymentVerifyReceiptRequest{receipt.Receipt, signature});
    EXPECT_TRUE(answer.PaymentVerifyReceiptListResponse->ReceiptList.empty());
  }
  // Nothing was stored under the order's id, so there is no payment to credit.
  EXPECT_EQ(Credit("jewels_650", "first"), Invalid);
  EXPECT_EQ(Paid(), 0);
}

TEST_F(PaymentRulesTest, WhatWasPaidLastMonthUsesUpNothingOfThisOne) {
  const auto now = engine::DateTime(2030, 1, 2, 12);  // by the device's clock, which stands still
  SetTime("2030-01-31 23:50:00");
  PaymentVerifyReceiptRequest untimed = Receipt("first", "monthly_pack");  // as an earlier version wrote them
  // This first look fixes the purchase in January; the one in the loop, in February, leaves that
  // time alone.
  Verify(untimed);
  SetTime("2030-02-01 09:00:00");
  // The device's noon is now nine in the morning of 1 February for the server, so ten hours
  // earlier is 23:00 on 31 January.
  PaymentVerifyReceiptRequest late = Receipt("second", "monthly_pack", "", now - engine::TimeSpan(10, 0, 0));
  for (const PaymentVerifyReceiptRequest& receipt : {untimed, late}) {
    EXPECT_EQ(Credit("monthly_pack", Verify(receipt).PaymentId), Done);
    EXPECT_TRUE(Alert("monthly_pack", 1000).CanBuy);
    EXPECT_EQ(CountOf(Player(), "yen", Period::Month), 0);
  }
  // Without a period the counter holds both purchases of 1000 yen, while the month's count stayed
  // at 0.
  EXPECT_EQ(CountOf(Player(), "yen"), 2000);
  // Bought at the present time, this one falls in February and uses up that month's limit.
  EXPECT_EQ(Credit("monthly_pack", Verify(Receipt("third", "monthly_pack", "", now)).PaymentId), Done);
  EXPECT_FALSE(Alert("monthly_pack", 1000).CanBuy);
}

TEST_F(PaymentRulesTest, APurchaseOutlivesTheSettingsThatSignedIt) {
  PaymentVerifyReceiptRequest receipt = Receipt("first", "jewels_650");
  // Without the file, preparing the settings makes new keys. The world still holds the old public
  // key and gets the new one beside it at the next login.
  std::filesystem::remove(_folder.Path + "/settings.txt");
  engine::Config::Load(InstallationSettings::Prepare(_folder.Path));
  Restart();
  LogIn();
  EXPECT_NE(Receipt("first", "jewels_650").Signature, receipt.Signature);
  EXPECT_EQ(Credit("jewels_650", Verify(receipt).PaymentId), Done);
  EXPECT_EQ(Paid(), 650);
}

TEST_F(PaymentRulesTest, TheStoreKeepsWhatIsPaidUntilItsGoodsAreBack) {
  // Either way the receipt is left out of the answer before any payment is noted, so it can be
  // shown again later.
  for (const char* goods : {"taken_out", "tea"}) {  // the row is gone, or no longer for money
    auto answer = Ask("Payment/VerifyReceipt", Receipt("first", goods));
    EXPECT_TRUE(answer.PaymentVerifyReceiptListResponse->ReceiptList.empty()) << goods;
  }
}

TEST_F(PaymentRulesTest, ForgedAndChangedReceiptsGrantNothing) {
  std::string order = Receipt("mine", "jewels_4500").Receipt;
  // In turn: signed with a foreign key, signed for another order, not signed, a signature that
  // cannot be decoded, and text that cannot be parsed. The last is read as an order without id or
  // product, which still gets an entry in the list.
  for (const PaymentVerifyReceiptRequest& receipt :
       {PaymentVerifyReceiptRequest{order, engine::Signature::Sign(engine::Signature::NewKeyPair().Private, order)},
        {order, Receipt("mine", "jewels_120").Signature},
        {order, ""},
        {order, "no Base64!"},
        {"{", Receipt("mine", "jewels_4500").Signature}}) {
    PaymentVerifyReceiptResponse checked = Verify(receipt);
    EXPECT_EQ(checked.VerifyReceiptStatusKind, Status::INVALID_RECEIPT);
    // Neither the empty id that came back nor the order's own id may lead to a payment.
    for (const char* id : {checked.PaymentId.c_str(), "mine"}) EXPECT_EQ(Credit("jewels_4500", id), Invalid);
  }
  EXPECT_EQ(Paid(), 0);
}

TEST_F(PaymentRulesTest, TheBirthdayIsSetOnce) {
  auto born = [&](int year, int month) {
    return CodeOf("Payment/RegisterDayOfBirth", PaymentRegisterDayOfBirthRequest{year, month});
  };
  // It is January 2030, so February is one month ahead and refused. The largest year shows that
  // the months are counted in 64 bits.
  for (auto [year, month] : {std::pair{1899, 12}, {2000, 0}, {2000, 13}, {2030, 2}, {2147483647, 1}}) {
    EXPECT_EQ(born(year, month), Invalid) << year << "/" << month;
  }
  // Without a birthday there is no age to take a limit from.
  EXPECT_EQ(CodeOf("Payment/CanUsePayment", PaymentCanUsePaymentRequest{120}), Invalid);
  // The current month is the latest that is accepted, at an age of 0 months.
  EXPECT_EQ(born(2030, 1), Done);
  EXPECT_TRUE(Ask("Payment/HasRegisteredDayOfBirth").PaymentHasRegisteredDayOfBirthResponse->HasRegistered);
  EXPECT_EQ(born(2000, 1), Invalid);
}

TEST_F(PaymentRulesTest, EachAgeHasItsLimitForTheMonth) {
  using enum PaymentAgeRangeKind;
  struct Case {
    int Year, Month, Price;
    PaymentAgeRangeKind Band;
    bool Fits;
  };
  auto check = [&](int price) {
    return Ask("Payment/CanUsePayment", PaymentCanUsePaymentRequest{price}).PaymentCanUsePaymentResponse;
  };
  // This leaves 500 yen of the 5500 for the youngest, and 6000 of the 11000 for the next band.
  Count(Player(), "yen", 5000);
  // In January 2030 a birth in 2010/1 is 240 months ago, which is 20 years, and one in 2010/2 is
  // 239, still 19. The same step parts 16 from 15 in 2014. The last price would wrap round in a
  // 32-bit sum and seem to fit.
  for (Case c : {Case{2010, 1, 2147483647, OVER_20, true}, Case{2010, 2, 6001, BETWEEN_16_AND_19, false},
                 Case{2014, 1, 6000, BETWEEN_16_AND_19, true}, Case{2014, 2, 500, UNDER_15, true},
                 Case{2014, 2, 501, UNDER_15, false}, Case{2020, 2, 2147483647, UNDER_15, false}}) {
    // The control order replaces the birthday, which the action would accept only once.
    Control(R"({"Born":)" + engine::Json::Write(PaymentRegisterDayOfBirthRequest{c.Year, c.Month}) + "}");
    EXPECT_EQ(check(c.Price)->AgeRangeKind, c.Band) << c.Year << "/" << c.Month;
    EXPECT_EQ(check(c.Price)->CanUsePayment, c.Fits) << c.Price;
  }
  // The 5000 yen belong to January, so the youngest band has its full 5500 again.
  SetTime("2030-02-01 00:00:00");
  EXPECT_TRUE(check(5500)->CanUsePayment);
}

TEST_F(PaymentRulesTest, TheAlertComesAboveItsSumUnlessItIsSwitchedOff) {
  // With 120 more the sum is exactly 100000, which is not above the line; with 600 more it is
  // 100480.
  Count(Player(), "yen", 99880);
  EXPECT_FALSE(Alert("jewels_120", 120).IsAlerted);
  EXPECT_TRUE(Alert("jewels_650", 600).IsAlerted);
  // A request with default values switches the alert off.
  Ask("Setting/Set", SettingSetRequest());
  EXPECT_FALSE(Alert("jewels_650", 600).IsAlerted);
  // A wrong price, goods that are not sold for money, and goods that do not exist.
  for (auto [product, price] : {std::pair{"jewels_650", 120}, {"tea", 50}, {"nothing", 120}}) {
    EXPECT_EQ(CodeOf("Payment/CheckPaymentAlert", PaymentCheckPaymentAlertRequest{price, product, 1}), Invalid);
  }
}

TEST_F(PaymentRulesTest, TheStoreListsAllGoodsForMoneyAtTheirPrices) {
  // Comparing whole maps finds a wrong price as well as goods missing on either side.
  std::map<std::string, double> listed, sold;
  std::string listing = engine::ReadText(engine::Paths::BuiltContent() + "/Streaming/store/products.json").value();
  for (auto& product : engine::Json::Read<std::vector<engine::StoreProduct>>(listing))
    listed[product.Id] = product.Price;
  for (const ShopGoodsRow& goods : Player().Catalogue.All<ShopGoodsRow>()) {
    if (goods.IsForMoney()) sold[goods.Id] = goods.Price.Amount;
  }
  EXPECT_EQ(listed, sold);
}

}  // namespace
}  // namespace server
