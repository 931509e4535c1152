/*
 * Takes pictures of shop popups, drawn offscreen, and checks a text in each. Look does the whole
 * round of showing, waiting, checking, shooting and going back, so that one popup is gone before
 * the next.
 */
#include "game/net/records/Shops.h"
#include "game/shop/ShopData.h"
#include "game/shop/ShopPopupScreen.h"
#include "game/shop/ShopTest.h"
#include "game/shop/goods/ShopGoodsDetailPopup.h"
#include "game/shop/jewel/PaymentJewelHistoryPopup.h"
#include "game/shop/payment/PaymentAgreementPopup.h"

class ShopPictureTest : public ShopTest {
protected:
  ShopPictureTest() { _graphics = engine::GraphicsMode::Offscreen; }

  // Builds the popup under the current window, so a window must be there already.
  template <class T>
  static engine::Ref<T> Make(const std::string& path) {
    engine::Ref<WindowBase> window = Common::Window().CurrentWindow();
    return window->AddCorvaneBehaviour<T>(path, window->Transform());
  }
  void Look(PopUp& popUp, const std::string& text, const std::string& picture) {
    popUp.Show();
    player.Pass(1);
    player.See(text);
    player.Shot(picture);
    Back();
  }
};

TEST_F(ShopPictureTest, ThePopupsThatNoFlowShows) {
  Open("shop/2/2_1");
  // The fourth of the shop's goods; at() throws if there are fewer.
  ShopGoods goods = Window().ShopData().ShopGoodsListResponse.Value()->ShopGoodsList.at(3);
  Look(Common::PopUp().Custom(Make<ShopGoodsDetailPopup>("Prefab/shop/goods_detail_popup")).SetData(goods),
       goods->GoodsName + " in goods_detail_popup", "shop_goods_detail.png");
  Look(Common::PopUp().Custom(Window().ShopPopupScreen().PaymentAgreementPopup), "ご購入の前に", "shop_agreement.png");
}

TEST_F(ShopPictureTest, TheHistoryShowsWhatIsLeftOfEachPurchase) {
  auto history = Make<PaymentJewelHistoryPopup>("Prefab/shop/jewel_history_popup");
  Look(Common::PopUp().Custom(history), "有償ジュエルはありません", "shop_history_empty.png");
  // Spending 150 uses up the first purchase of 120 and takes the other 30 from the second: 650 -
  // 30 leaves the 620/650 seen below.
  _server->Control(
      R"({"Grant": ["item_101:1*120", "item_101:1*650", "item_101:1*1400"], "Spend": ["item_101:1*150"]})");
  Look(Common::PopUp().Custom(history), "620/650", "shop_history.png");
  Fail(R"({"ErrorCode": 26000})");
  Common::PopUp().Custom(history).Show();
  // Once the error is confirmed, no popup may be left in the player's way.
  Confirm();
  EXPECT_TRUE(IsFree());
}
