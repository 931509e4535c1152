// Banners, the detail of a machine and the draw.
#include <algorithm>

#include "game/core/define/Api.h"
#include "game/net/records/Common.h"
#include "game/net/records/Gacha.h"
#include "game/net/records/Home.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/ControlOrder.h"
#include "server/core/Situation.h"
#include "server/core/player/Cards.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Inventory.h"
#include "server/core/tables/CardRow.h"
#include "server/gacha/Machine.h"
#include "server/quest/QuestRules.h"
#include "server/story/EpisodeNotices.h"

namespace server {

namespace {

// A queue of card ids that come before the dice: ChooseDraws fills it and NextCard takes from the
// front, one for each draw, so it can last over several requests.
struct ChosenDraws {  // stored for each player
  std::vector<int> CardIds;
  FIELDS(CardIds)
};

Rec<GachaButtonResponse> DescribeButton(Call& call, const Machine& machine, const DrawButtonRow& button) {
  bool isOpen = !button.IsUsedUp(call);
  return Rec<GachaButtonResponse>::New({.GachaKindId = machine.Row.Id,
                                        .GachaMachineId = machine.Row.MachineId,
                                        .GachaButtonGroupId = machine.Term(),
                                        .GachaButtonId = button.ButtonId,
                                        .DrawCount = button.Draws,
                                        .ConsumeMoukoKind = button.Price.Kind,
                                        .ConsumeMoukoId = button.Price.Id,
                                        .ConsumeAmount = button.Price.Amount,
                                        .ConsumeMoukoAssetName = IconOf(call.Catalogue, button.Price),
                                        .OwnAmount = Owned(call, button.Price),
                                        .BadgeText = isOpen ? button.Badge : "",
                                        .CatchphraseText = button.Catchphrase,
                                        .IsEnabled = isOpen,
                                        .IsAppeal = &button == machine.Buttons.back()});
}

// Both amounts are the present one, which suits a machine that is only looked at; ExecuteDraw
// replaces OwnAmount after it has granted the items.
Rec<GachaOwnItemExtResponse> DescribeExchangeItem(Call& call, const Thing& item) {
  Rec<CommonItemResponse> about = Describe(call.Catalogue, item);
  int owned = Owned(call, item);
  return Rec<GachaOwnItemExtResponse>::New({.Name = about->Name,
                                            .Description = about->Description,
                                            .MoukoKind = item.Kind,
                                            .MoukoId = item.Id,
                                            .BeforeOwnAmount = owned,
                                            .OwnAmount = owned,
                                            .MoukoAssetName = IconOf(call.Catalogue, item)});
}

Rec<GachaShopResponse> DescribeExchange(Call& call, const MachineRow& row) {
  // Without an exchange item there is no shop and the record stays empty. Otherwise the shop id is
  // made from the kind: kind 3 gives "3_1".
  if (!row.ExchangeItem) return {};
  int kind = row.ExchangeShop;
  return Rec<GachaShopResponse>::New(
      {{DescribeExchangeItem(call, *row.ExchangeItem)},
       Rec<GachaShopButtonResponse>::New(
           {.IsEnabled = true, .ShopKind = kind, .ShopId = std::to_string(kind) + "_1"})});
}

GachaGetGachaBannerListResponse ListBanners(Call& call) {
  GachaGetGachaBannerListResponse list;
  for (const MachineRow& row : call.Catalogue.All<MachineRow>()) {
    Machine machine(call, row);
    // all_of is true for an empty list, so a machine without buttons counts as sold out too.
    bool isSoldOut = std::ranges::all_of(machine.Buttons, [&](auto* button) { return button->IsUsedUp(call); });
    list.BannerList.push_back(
        Rec<GachaBannerResponse>::New({row.Id, row.MachineId, isSoldOut ? "" : row.Badge, row.Ribbon,
                                       "ui--banner--gacha--" + machine.PictureId(), isSoldOut}));
  }
  return list;
}

GachaGetGachaDetailResponse DescribeMachine(Call& call, const GachaGetGachaDetailRequest& request) {
  Machine machine = Machine::Running(call, request.GachaKindId, request.GachaMachineId);
  const MachineRow& row = machine.Row;
  GachaGetGachaDetailResponse detail{.GachaKindId = row.Id,
                                     .GachaMachineId = row.MachineId,
                                     .GachaTitle = row.Title,
                                     .GachaDetailAssetName = "ui--gacha--title--" + machine.PictureId(),
                                     .GachaBgAssetName = "ui--gacha--bg--" + machine.PictureId(),
                                     .GachaBgOptionPrefabAssetName = row.Effect,
                                     .SpecialEffectCardList = QuestRules::AllSpecialEffectCards(call),
                                     .GachaEndTime = machine.IsWeekly() ? TimeText(call.Calendar.WeekEnd) : "",
                                     .GahcaShopResponse = DescribeExchange(call, row)};
  for (const CardRow* card : machine.Pickups) {
    // NewCard only makes a copy to describe; nothing here puts it among the player's cards.
    detail.PickUpCharacterList.push_back(Rec<GachaPickUpCharacterResponse>::New(
        {.Card = DescribeCard(call.Catalogue, NewCard(call.Catalogue, card->Id))}));
  }
  for (const DrawButtonRow* button : machine.Buttons) {
    detail.GachaButtonList.push_back(DescribeButton(call, machine, *button));
  }
  // The last button decides which price item is shown as owned, the same button that
  // DescribeButton marks with IsAppeal. back() needs a list that isn't empty.
  if (!machine.Buttons.empty()) {
    const Thing& price = machine.Buttons.back()->Price;
    detail.OwnConsumeItem.Edit() = {price.Kind, price.Id, Owned(call, price), IconOf(call.Catalogue, price)};
  }
  return detail;
}

// Takes a chosen card if there is one, otherwise draws from the pool. A chosen card passes over
// the pool, and with it the least rarity of a last draw, and leaves the dice unused. Id 0 finds no
// row and gives null, which the caller must skip.
const CardRow* NextCard(Call& call, const DrawPool& pool) {
  if (call.Mine<ChosenDraws>().CardIds.empty()) return &pool.Draw(call.Dice());
  std::vector<int>& chosen = call.Edit<ChosenDraws>().CardIds;
  const CardRow* card = call.Catalogue.Find<CardRow>(chosen.front());
  chosen.erase(chosen.begin());
  return card;
}

Rec<GachaResultItemResponse> GrantDrawn(Call& call, const CardRow& card) {
  // The grant comes first because its answer tells whether the card was new and whether it became
  // a gift.
  Rec<CommonItemResponse> item = GrantDrawnCard(call, card.Id);
  return Rec<GachaResultItemResponse>::New(
      {item, item->IsGifted, item->CardDetail->IsNew, card.Character, card.CostumeId(call.Catalogue)});
}

// Checks come before changes: the term, the button and its limit are tested before the price is
// taken. The cards follow, then the exchange items, and the button is described last so that the
// answer shows what is left.
GachaExecuteGachaResponse ExecuteDraw(Call& call, const GachaExecuteGachaRequest& request) {
  Machine machine = Machine::Running(call, request.GachaKindId, request.GachaMachineId);
  // The term of a weekly machine is the number of its week, so a button kept from last week is
  // refused even though its id still exists.
  Require(request.GachaButtonGroupId == machine.Term(), ErrorCodeKind::OutOfTerm);
  auto found = std::ranges::find(machine.Buttons, request.GachaButtonId, &DrawButtonRow::ButtonId);
  Require(found != machine.Buttons.end(), "there is no such button");
  const DrawButtonRow& button = **found;
  Require(!button.IsUsedUp(call), "the button is used up");
  Spend(call, button.Price);
  // A limit of 0 means no limit, and such a button keeps no count of its own.
  if (button.Limit > 0) Count(call, button.CounterName());

  GachaExecuteGachaResponse drawn;
  // Only the last draw has the button's least rarity; a button with a single draw takes that one
  // from it. Both pools are built once, since each build walks and sorts the cards.
  const DrawPool usual = machine.Pool(), last = machine.Pool(button.LastAtLeast);
  for (int number = 1; number <= button.Draws; number++) {
    const CardRow* card = NextCard(call, number == button.Draws ? last : usual);
    // A chosen 0 brings no entry, so the list can be shorter than Draws, while the price, the
    // exchange items and the draw counter go by the full number.
    if (card) drawn.ResultList.push_back(GrantDrawn(call, *card));
  }
  // The record is made before the grant to keep the old amount in BeforeOwnAmount. With none
  // owned, one item a draw and ten draws, it ends as 0 and 10.
  if (const auto& item = machine.Row.ExchangeItem) {
    drawn.GachaOwnItemExtResponse = DescribeExchangeItem(call, *item);
    Grant(call, item->Times(button.Draws));
    drawn.GachaOwnItemExtResponse.Edit().OwnAmount = Owned(call, *item);
  }
  Count(call, Counter::Draw, button.Draws);
  drawn.GachaButtonResponse = DescribeButton(call, machine, button);
  return drawn;
}

const ActionTable gachaActions{{Define::Api::GachaAction::GetGachaBannerList, ListBanners},
                               {Define::Api::GachaAction::GetGachaDetail, DescribeMachine},
                               {Define::Api::GachaAction::ExecuteGacha, ExecuteDraw}};

// Home tells of a draw that costs no jewels.
void MarkGachaButton(Call& call, HomeButtonsResponse& buttons) {
  // Looks at the buttons of all machines. A button counts if its price is something other than
  // jewels, the player owns enough of it and the limit isn't reached.
  auto isFree = [&](const DrawButtonRow& button) {
    const Thing& price = button.Price;
    return price.Kind != ThingKind::Jewel && Owned(call, price) >= price.Amount && !button.IsUsedUp(call);
  };
  if (std::ranges::any_of(call.Catalogue.All<DrawButtonRow>(), isFree))
    buttons.Gacha.Edit().BannerText = call.Catalogue.Text("gacha.free_draw");
}
// Building this object hands MarkGachaButton over to the home buttons; nothing else here calls it.
const OnHomeButtons gachaButton(MarkGachaButton);

// {"NextDraws": [104, 1004]}; 0 is a draw that brings nothing.
void ChooseDraws(Call& call, const std::vector<int>& cardIds) {
  // The ids are checked before the list is replaced, so a wrong one leaves the old queue in place.
  // The new list isn't appended: an empty one brings the dice back.
  for (int id : cardIds) Require(id == 0 || call.Catalogue.Find<CardRow>(id), "there is no such card");
  call.Edit<ChosenDraws>().CardIds = cardIds;
}

const ControlOrder nextDraws("NextDraws", ChooseDraws);

void UseUpLimitedButtons(Call& call) {
  for (const DrawButtonRow& button : call.Catalogue.All<DrawButtonRow>()) {
    // Adds the whole limit at once, under the name that ExecuteDraw counts one by one: a button
    // limited to 3 gets 3. Buttons without a limit have nothing to use up.
    if (button.Limit > 0) Count(call, button.CounterName(), button.Limit);
  }
}

const SituationShare veteranDraws({.Of = "veteran", .Build = UseUpLimitedButtons});

}  // namespace

}  // namespace server
