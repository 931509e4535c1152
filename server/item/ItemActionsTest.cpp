/*
 * Sends item requests as a client would and checks the lists, stamina and boosters that result.
 * Each test begins from a named situation, changes it by control orders where needed, and compares
 * the answers with exact values. Lists are turned into one line of text, so that ids, amounts and
 * order are checked together.
 */
#include "game/net/records/Common.h"
#include "game/net/records/Items.h"
#include "server/RulesTest.h"
#include "server/core/player/Boosters.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Stamina.h"

namespace server {

class ItemActionsTest : public RulesTest {
protected:
  static std::string Listed(const std::vector<Rec<CommonItemResponse>>& items) {
    std::string text;
    for (auto& item : items) text += item->MoukoKind + ":" + item->MoukoId + "*" + std::to_string(item->Amount) + " ";
    return text;
  }
  int Stamina(StaminaKind kind) { return StaminaOf(Player(), kind).Stamina; }
};

TEST_F(ItemActionsTest, ListsHoldWhatIsOwnedAndAllThatRecovers) {
  Begin("broke");
  Control(R"({"Grant": ["item_101:1*120", "item_101:2*30", "item_104:2*2", "booster_item:2"]})");
  auto list = [&](const char* kind) {
    return Listed(Ask("Item/GetUserItemList", ItemGetUserItemListRequest{kind}).ItemGetUserItemListResponse->ItemList);
  };
  // Nobody granted the first one; it is listed at 0 because it recovers stamina.
  EXPECT_EQ(list("item_104"), "item_104:1*0 item_104:2*2 ");
  EXPECT_EQ(list("booster_item"), "booster_item:2*1 ");
  EXPECT_EQ(list("nothing"), "");
  EXPECT_EQ(Listed(Ask("Item/GetUserItemInventory").ItemGetUserItemInventoryResponse->ItemList),
            "item_101:1*120 item_101:2*30 item_104:1*0 item_104:2*2 item_105:1*0 booster_item:2*1 ");

  // The 30 free jewels go first, then 20 of the 120 paid ones, which leaves 100 in a lot that was
  // bought as 120.
  Control(R"({"Spend": ["item_101:2*50"]})");
  auto jewels = Ask("Item/GetJewelDetail").ItemGetJewelDetailResponse;
  EXPECT_EQ(jewels->TotalAmount, 100);
  EXPECT_EQ(jewels->List.at(0)->BuyAmount, 120);
  EXPECT_EQ(jewels->List.at(0)->BuyTime, Player().Now.Format("yyyy/MM/dd HH:mm")) << "the client shows it as sent";
}

TEST_F(ItemActionsTest, AnItemRecoversItsOwnStaminaUpToTheCap) {
  Begin("broke");
  EXPECT_EQ(CodeOf("Item/UseStaminaItem", ItemUseItemRequest{"1"}), ErrorCodeKind::InvalidRequest);
  Control(R"({"Grant": ["item_104:2*11", "item_105:1"]})");
  // Id 2 is owned as tea, but this request looks for a cookie with that id.
  EXPECT_EQ(CodeOf("Item/UseSabbathStaminaItem", ItemUseItemRequest{"2"}), ErrorCodeKind::InvalidRequest);
  Ask("Item/UseSabbathStaminaItem", ItemUseItemRequest{"1"});
  EXPECT_EQ(Stamina(StaminaKind::Arena), 5);
  // Ten of the eleven reach the cap. The eleventh use is refused below and its item must still be
  // there.
  for (int i = 0; i < 10; i++) Ask("Item/UseStaminaItem", ItemUseItemRequest{"2"});
  EXPECT_EQ(Stamina(StaminaKind::Quest), 999);
  EXPECT_EQ(CodeOf("Item/UseStaminaItem", ItemUseItemRequest{"2"}), ErrorCodeKind::InvalidRequest);
  EXPECT_EQ(Owned(Player(), Things::Of(ThingKind::Tea, 2)), 1);
}

TEST_F(ItemActionsTest, ABoosterRunsOnUntilAHundredHoursAreLeft) {
  Begin("regular");
  auto use = [&] { return Send("Item/UseBoosterItem", ItemUseItemRequest{"1"}); };
  EXPECT_EQ(Listed(use().ItemGetUserItemListResponse->ItemList), "booster_item:1*9 booster_item:2*10 ");
  EXPECT_EQ(Boosted(Player(), Things::Bells(7)), Things::Bells(14));
  // The one used above and these 99 bring the booster to its limit, so the next use is refused.
  Control(R"({"Boost": {"1": 99}})");
  EXPECT_EQ(use().ErrorResponse->ErrorCode, ErrorCodeKind::BoosterItemUseLimitOver);
  Pass(engine::TimeSpan(0, 0, 1));
  // One second has made room again. The amount goes from 9 to 8, so the refused use cost nothing.
  EXPECT_EQ(use().ItemGetUserItemListResponse->ItemList.at(0)->Amount, 8);
}

}  // namespace server
