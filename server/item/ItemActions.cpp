/*
 * Answers the requests about a player's items: it lists what is owned, and spends an item to
 * recover stamina or to start a booster. The table near the end ties each request to its handler,
 * and the handlers keep no state of their own but reach the player's things through the call. Both
 * stamina requests share one routine and differ only in the kind of stamina and of item. Two
 * control orders change boosters and quest stamina without spending an item.
 */
#include "game/core/define/Api.h"
#include "game/net/records/Common.h"
#include "game/net/records/Items.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/ControlOrder.h"
#include "server/core/player/Boosters.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Stamina.h"

namespace server {

namespace {

// What recovers stamina is listed at 0 too, so that the player sees what would help.
bool IsListed(const CommonItemResponse& item) {
  return item.Amount > 0 || item.MoukoKind == ThingKind::Tea || item.MoukoKind == ThingKind::Cookie;
}

ItemGetUserItemListResponse ListItems(Call& call, const ItemGetUserItemListRequest& request) {
  auto items = DescribeOwned(call, request.MoukoKind);
  std::erase_if(items, [](auto& item) { return !IsListed(*item); });
  return {std::move(items)};
}

// All that is counted. Free and paid jewels stand apart.
ItemGetUserItemInventoryResponse ListInventory(Call& call) {
  ItemGetUserItemInventoryResponse inventory;
  for (const ThingRow& row : call.Catalogue.All<ThingRow>()) {
    Thing thing = row.ToThing();
    // A thing that can be held just once has no count worth showing.
    if (row.Limit == 1 || thing.Kind == ThingKind::Money) continue;
    Rec<CommonItemResponse> item = DescribeOwned(call, thing);
    // The amount owned includes paid jewels: 120 paid and 30 free give 150, less 120 is 30. This
    // comes before the listing test, so that a player with paid jewels alone gets no free entry at
    // 0.
    if (thing == Things::Jewels(1)) item.Edit().Amount -= Owned(call, Things::PaidJewels(1));
    if (IsListed(*item)) inventory.ItemList.push_back(item);
  }
  return inventory;
}

void Recover(Call& call, StaminaKind kind, const Thing& item) {
  CommonHeaderStaminaResponse stamina = StaminaOf(call, kind);
  // Checked before the item is spent. One point below the cap is still enough to use it.
  Require(stamina.Stamina < stamina.RecoverMax, "the stamina is at its cap");
  Spend(call, item);
  AddStamina(call, kind, call.Catalogue.Get<ThingRow>(item.Key()).Value);
}

void UseStaminaItem(Call& call, const ItemUseItemRequest& request) {
  // The kind is fixed here and the client sends just the id, so a cookie cannot be used for quest
  // stamina.
  Recover(call, StaminaKind::Quest, {ThingKind::Tea, request.MoukoId});
}

void UseArenaStaminaItem(Call& call, const ItemUseItemRequest& request) {
  Recover(call, StaminaKind::Arena, {ThingKind::Cookie, request.MoukoId});
}

ItemGetUserItemListResponse UseBoosterItem(Call& call, const ItemUseItemRequest& request) {
  Spend(call, {ThingKind::Booster, request.MoukoId});
  // It may refuse because too much time is left. The refusal also undoes the spending above, so
  // the player keeps the item.
  RunBooster(call, request.MoukoId);
  return ListItems(call, {ThingKind::Booster});
}

ItemGetJewelDetailResponse ListPaidJewels(Call& call) {
  ItemGetJewelDetailResponse detail{Owned(call, Things::PaidJewels(1))};
  for (const JewelLot& lot : PaidJewelLots(call)) {
    detail.List.emplace_back().Edit() = {lot.Rest, lot.Bought, lot.Time.Format("yyyy/MM/dd HH:mm")};
  }
  return detail;
}

const ActionTable itemActions{
    {Define::Api::ItemAction::GetUserItemList, ListItems},
    {Define::Api::ItemAction::GetUserItemInventory, ListInventory},
    {Define::Api::ItemAction::UseStaminaItem, UseStaminaItem},
    {Define::Api::ItemAction::UseSabbathStaminaItem, UseArenaStaminaItem},
    {Define::Api::ItemAction::UseBoosterItem, UseBoosterItem},
    {Define::Api::ItemAction::GetJewelDetail, ListPaidJewels},
};

// {"Boost": {"1": 98}}: as if that many of each booster had been used.
void RunBoosters(Call& call, const std::map<std::string, int>& counts) {
  for (auto& [id, count] : counts) {
    for (int i = 0; i < count; i++) RunBooster(call, id);
  }
}

// {"QuestStamina": 900}
void SetQuestStamina(Call& call, const int& points) {
  // Emptied first because the points are added to what is there: with 40 left, 900 would give 940.
  SpendStamina(call, StaminaKind::Quest, StaminaOf(call, StaminaKind::Quest).Stamina);
  AddStamina(call, StaminaKind::Quest, points);
}

const ControlOrder itemOrders[] = {{"Boost", RunBoosters}, {"QuestStamina", SetQuestStamina}};

}  // namespace

}  // namespace server
