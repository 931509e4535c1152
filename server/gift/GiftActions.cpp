/*
 * Lists the gifts waiting in a player's box, hands them out and keeps a history of those received.
 * Both receiving actions end in TakeGifts, which grants what fits, writes it to the history and
 * only then removes it from the box. The lists and the batch share WaitingGifts, so a batch goes
 * through the gifts in the order the client asked for. The file also sets the badge on the home
 * button and adds two control orders that prepare a player's state.
 */
#include <algorithm>
#include <set>

#include "game/core/define/Api.h"
#include "game/net/records/Home.h"
#include "game/net/records/Items.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/ControlOrder.h"
#include "server/core/player/Cards.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/SumUp.h"
#include "server/core/tables/CardRow.h"
#include "server/core/tables/RuneEffectRow.h"

namespace server {

namespace {

constexpr int GiftsOnPage = 20;
// The oldest entry drops out when one more comes in. The gifts themselves are not affected.
constexpr size_t LongestGiftHistory = 100;  // of each category

// Holds a copy of the gift, as the original leaves the box on receipt.
struct ReceivedGift {
  server::Gift Gift;
  engine::DateTime Time;
  FIELDS(Gift, Time)
};

// Keyed by the name of the category, so renaming a value of GiftCategoryKind would cut players off
// from the history saved under the old name.
struct GiftHistory {
  std::map<std::string, std::vector<ReceivedGift>> ByCategory;  // the latest first
  FIELDS(ByCategory)
};

// Whatever is neither a card nor a rune counts as an item, new kinds of things included.
GiftCategoryKind CategoryOf(const Gift& gift) {
  if (gift.Thing.Kind == ThingKind::Card) return GiftCategoryKind::Card;
  return gift.Thing.Kind == ThingKind::Rune ? GiftCategoryKind::Rune : GiftCategoryKind::Item;
}

// Items have no rarity: the earlier one stands in the catalogue, the rarer it counts.
int RarityOf(const Catalogue& catalogue, const Thing& thing) {
  if (thing.Kind == ThingKind::Card) return static_cast<int>(catalogue.Get<CardRow>(thing.Id).Rarity);
  if (thing.Kind == ThingKind::Rune) return static_cast<int>(RarityOfRune(std::stoi(thing.Id)));
  // The negated place in the table: the first row gives 0, the third gives -2. This needs Get to
  // return a reference into the same array that All returns.
  return static_cast<int>(catalogue.All<ThingRow>().data() - &catalogue.Get<ThingRow>(thing.Key()));
}

// One whose thing the catalogue has no longer waits until it has it again.
bool IsWaiting(Call& call, const Gift& gift) {
  return !gift.HasExpired(call.Now) && IsKnown(call.Catalogue, gift.Thing);
}

// Those that can still be received. Of equal rarity the newest comes first.
std::vector<const Gift*> WaitingGifts(Call& call, GiftCategoryKind category, GiftSortKind sort) {
  // The kinds come from the request as numbers, and a number outside the enum has no name.
  Require(!engine::NameOf(category).empty() && !engine::NameOf(sort).empty(), "no such category or order");
  // The pointers lead into the gift box, so they hold only until the box is changed.
  std::vector<std::pair<std::pair<int, int>, const Gift*>> ranked;
  for (const Gift& gift : call.Mine<GiftBox>().Gifts) {
    if (CategoryOf(gift) != category || !IsWaiting(call, gift)) continue;
    int rank = 0;
    if (sort == GiftSortKind::RarityAsc) rank = RarityOf(call.Catalogue, gift.Thing);
    if (sort == GiftSortKind::RarityDesc) rank = -RarityOf(call.Catalogue, gift.Thing);
    // Pairs compare by rank first and by id second. In the orders by time the rank stays 0 and the
    // id decides alone. Ids grow with time, so the negated one puts the newest first.
    ranked.push_back({{rank, sort == GiftSortKind::TimeAsc ? gift.Id : -gift.Id}, &gift});
  }
  std::ranges::sort(ranked);
  std::vector<const Gift*> gifts;
  for (auto& [rank, gift] : ranked) gifts.push_back(gift);
  return gifts;
}

Rec<GiftUserGiftResponse> DescribeGift(Call& call, const Gift& gift,
                                       engine::DateTime received = engine::DateTime::Min) {
  return Rec<GiftUserGiftResponse>::New({.UserGiftId = std::to_string(gift.Id),
                                         .GiftMessage = gift.Message,
                                         .ReceiveLimitTime = TimeText(gift.EndTime),
                                         .GiftTime = TimeText(gift.SentTime),
                                         .ReceiveTime = TimeText(received),
                                         .Item = Describe(call.Catalogue, gift.Thing)});
}

// A page beyond the last is empty: gifts may have expired since the client heard of it.
template <class Answer, class Entry, class Describer>
Answer GiftPage(const std::vector<Entry>& entries, int page, Describer describe) {
  // Pages count from 1. A lower number would give a negative index below.
  Require(page >= 1, "no such page");
  // Rounds up: 41 gifts make (41 + 19) / 20 = 3 pages and 40 make 2. An empty list still counts as
  // one page.
  int count = static_cast<int>(entries.size()), pages = std::max((count + GiftsOnPage - 1) / GiftsOnPage, 1);
  Answer answer;
  // The pager names the last page there is, even if a later one was asked for.
  answer.Pager.Edit() = {std::min(page, pages), pages, count};
  if (page > pages) return answer;
  // Page 3 of 41 entries runs from 40 up to the smaller of 60 and 41, so it holds one.
  for (int i = (page - 1) * GiftsOnPage; i < std::min(page * GiftsOnPage, count); i++) {
    answer.List.push_back(describe(entries[i]));
  }
  return answer;
}

GiftGetListResponse ListGifts(Call& call, const GiftGetListRequest& request) {
  return GiftPage<GiftGetListResponse>(WaitingGifts(call, request.CategoryKind, request.SortKind), request.Page,
                                       [&](const Gift* gift) { return DescribeGift(call, *gift); });
}

GiftGetHistoryListResponse ListReceivedGifts(Call& call, const GiftGetHistoryListRequest& request) {
  auto& history = call.Mine<GiftHistory>().ByCategory;
  auto found = history.find(engine::NameOf(request.CategoryKind));
  // A copy, so that leaving out things the catalogue lacks does not delete them from the saved
  // history. They show again once the catalogue has them.
  auto gifts = found == history.end() ? std::vector<ReceivedGift>() : found->second;
  std::erase_if(gifts, [&](auto& received) { return !IsKnown(call.Catalogue, received.Gift.Thing); });
  return GiftPage<GiftGetHistoryListResponse>(gifts, request.Page, [&](const ReceivedGift& received) {
    return DescribeGift(call, received.Gift, received.Time);
  });
}

// Those that fit, in that order. They move to the history.
std::vector<Rec<CommonItemResponse>> TakeGifts(Call& call, const std::vector<Gift>& gifts) {
  std::vector<Rec<CommonItemResponse>> granted;
  std::set<int> taken;
  for (const Gift& gift : gifts) {
    // Asked anew for each gift, after the earlier ones have been granted, so that each grant
    // counts against the room left. One that does not fit is passed over, and a later one may
    // still go in.
    if (!Fits(call, gift.Thing)) continue;
    granted.push_back(Grant(call, gift.Thing));
    taken.insert(gift.Id);
    auto& history = call.Edit<GiftHistory>().ByCategory[engine::NameOf(CategoryOf(gift))];
    // Later gifts of a batch end up before earlier ones, so the history shows a batch in reverse.
    history.insert(history.begin(), {gift, call.Now});
    if (history.size() > LongestGiftHistory) history.pop_back();
  }
  // Removed by id after the loop. What did not fit stays in the box.
  std::erase_if(call.Edit<GiftBox>().Gifts, [&](const Gift& gift) { return taken.contains(gift.Id); });
  return granted;
}

GiftReceiveResponse ReceiveGift(Call& call, const GiftReceiveRequest& request) {
  auto& gifts = call.Mine<GiftBox>().Gifts;
  // Compares ids as text, so a malformed one from the client finds nothing and is refused like an
  // unknown one.
  auto gift = std::ranges::find(gifts, request.UserGiftId, [](const Gift& each) { return std::to_string(each.Id); });
  Require(gift != gifts.end(), ErrorCodeKind::GiftNoGift);
  if (gift->HasExpired(call.Now)) throw Refusal(ErrorCodeKind::GiftNoGift, call.Catalogue.Text("gift.expired"));
  // The braces copy the gift. TakeGifts erases from the box, so the iterator must not be used
  // after this call.
  auto granted = TakeGifts(call, {*gift});
  // Nothing granted means that there was no room. The gift is still in the box and can be received
  // later.
  Require(!granted.empty(), ErrorCodeKind::GiftLimitOver);
  return {granted.front()};
}

GiftReceiveBatchResponse ReceiveAllGifts(Call& call, const GiftReceiveBatchRequest& request) {
  std::vector<Gift> gifts;
  // Copies, because TakeGifts changes the box that these pointers lead into.
  for (const Gift* gift : WaitingGifts(call, request.CategoryKind, request.SortKind)) gifts.push_back(*gift);
  auto granted = TakeGifts(call, gifts);
  // The flag compares counts, so a batch with nothing waiting is a full success too.
  return {SumUp(granted), granted.size() == gifts.size()};
}

const ActionTable giftActions{
    {Define::Api::Gift::GetList, ListGifts},
    {Define::Api::Gift::GetHistoryList, ListReceivedGifts},
    {Define::Api::Gift::Receive, ReceiveGift},
    {Define::Api::Gift::ReceiveBatch, ReceiveAllGifts},
};

// Counts the waiting gifts of all categories together, by the same test as the lists.
void SetGiftBadge(Call& call, HomeButtonsResponse& buttons) {
  auto waiting = std::ranges::count_if(call.Mine<GiftBox>().Gifts, [&](auto& gift) { return IsWaiting(call, gift); });
  buttons.Gift.Edit().BadgeText = BadgeText(static_cast<int>(waiting));
}
const OnHomeButtons giftBadge(SetGiftBadge);

// {"Gifts": {"item_102:1*500": 30}}: that many gifts of each.
void SendOrderedGifts(Call& call, const std::map<std::string, int>& counts) {
  for (auto& [text, count] : counts) {
    Thing thing;
    Require(thing.FromText(text), text + " is no thing");
    // Sends separate gifts instead of one with a larger amount: a count of 30 for "item_102:1*500"
    // gives 30 gifts of 500.
    for (int i = 0; i < count; i++) SendGift(call, thing, call.Catalogue.Text("gift.sample"));
  }
}

// {"CardPlaces": 1}: room for that many more.
void AddCardPlaces(Call& call, const int& places) { call.Edit<CardBox>().Places += places; }

// The names are the keys of the control JSON, and the value under a key becomes the second
// argument of its function.
const ControlOrder giftOrders[] = {{"Gifts", SendOrderedGifts}, {"CardPlaces", AddCardPlaces}};

}  // namespace

}  // namespace server
