// The player's runes: looking at them, wearing them, dismantling them.
#include "engine/math/Numbers.h"
#include "game/core/define/Api.h"
#include "game/core/define/Card.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Runes.h"
#include "server/chat/Chat.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/ControlOrder.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Runes.h"
#include "server/core/tables/CardRow.h"

namespace server {

namespace {

// What dismantling one rune of a rarity gives; the rarity is the row's key.
struct RuneExchangeRow {
  RarityKind Id{};
  std::vector<Thing> Items;
  FIELDS(Id, Items)
};
const Table<RuneExchangeRow> runeExchangeTable("rune/exchange");

RuneGetUserRuneListResponse ListOwnedRunes(Call& call) {
  RuneGetUserRuneListResponse answer;
  const std::vector<OwnedRune>& runes = call.Mine<RuneBox>().Runes;
  // Walked from the back, so the list comes in the reverse of the box's order.
  for (auto rune = runes.rbegin(); rune != runes.rend(); ++rune)
    answer.UserRuneList.push_back(DescribeRune(call, *rune));
  return answer;
}

// Whoever owns it: the chat links runes.
RuneGetRuneByUserRuneIdResponse ShowOwnedRune(Call& call, const RuneGetRuneByUserRuneIdRequest& request) {
  // This goes through the boxes of all players, and describes the rune through its owner's call,
  // not that of the player who asks.
  for (auto [userId, box] : call.Store.All<RuneBox>()) {
    if (const OwnedRune* rune = box.Find(request.UserRuneId)) return {DescribeRune(call.For(userId), *rune)};
  }
  // One that has been dismantled is shown as the post has it.
  if (const OwnedRune* linked = FindRuneInChat(call, request.UserRuneId))
    return {DescribeRune(call.Catalogue, *linked)};
  // An id that is found nowhere gives an empty answer, not an error.
  return {};
}

// As a reward shows it, before its sub effects are rolled.
RuneGetRuneByMoukoResponse ShowAnyRune(Call& call, const RuneGetRuneByMoukoRequest& request) {
  // Text that is no number counts as rune 0, which has to pass the same lookups as any other.
  int runeId = engine::ParseInt(request.MoukoId).value_or(0);
  // A rune's id holds both its effect and its rarity, and each needs a row before the rune can be
  // described.
  bool isKnown = request.MoukoKind == ThingKind::Rune && call.Catalogue.Find<RuneEffectRow>(EffectOfRune(runeId)) &&
                 call.Catalogue.Find<RarityRow>(RarityOfRune(runeId));
  if (!isKnown) return {};
  return {DescribeRune(call.Catalogue, {.RuneId = runeId})};
}

// The rune that the card wore before is lost.
void EquipRune(Call& call, const CardEquipRuneRequest& request) {
  // Called for its check alone: a rune that is not in the player's box ends the request before the
  // old one is removed.
  call.Mine<RuneBox>().Get(request.UserRuneId);
  // This also refuses the rune that the same card wears already; without it the next line would
  // remove the very rune that is to be put on.
  Require(!WearerOf(call, request.UserRuneId), "the rune is worn");
  if (int old = call.Mine<CardBox>().Get(request.UserCardId).UserRuneId) RemoveRune(call, old);
  call.Edit<CardBox>().Get(request.UserCardId).UserRuneId = request.UserRuneId;
}

void UnequipRune(Call& call, const CardUnequipRuneRequest& request) {
  int worn = std::exchange(call.Edit<CardBox>().Get(request.UserCardId).UserRuneId, 0);
  Require(worn != 0, "the card wears no rune");
  // The rune stays in the box, so it can still be looked up here for its price.
  Spend(call, Things::Bells(UnequipCost(call.Mine<RuneBox>().Get(worn))));
}

RuneGetExchangeInfoResponse ListRuneValues(Call& call) {
  RuneGetExchangeInfoResponse answer;
  for (const RuneExchangeRow& row : call.Catalogue.All<RuneExchangeRow>())
    answer.ExchangeItemList.emplace_back().Edit() = {row.Id, Describe(call.Catalogue, row.Items)};
  return answer;
}

// A rune that is named twice is unknown the second time.
void ExchangeRunes(Call& call, const RuneExchangeRequest& request) {
  Require(std::ssize(request.UserRuneIds) <= Define::Card::ExchangeLimitCount, "too many runes at once");
  for (int id : request.UserRuneIds) {
    // Read before the rune is removed, since the reward below depends on it.
    RarityKind rarity = RarityOfRune(call.Mine<RuneBox>().Get(id).RuneId);
    Require(!WearerOf(call, id), "the rune is worn");
    RemoveRune(call, id);
    Grant(call, call.Catalogue.Get<RuneExchangeRow>(rarity).Items);
  }
}

// {"RuneCount": 1000}: that many runes of any kind in place of all others, with room for them.
void ReplaceRunes(Call& call, const int& count) {
  // The cards let go first, because the ids they hold belong to the box that is about to be
  // replaced.
  for (OwnedCard& card : call.Edit<CardBox>().Cards) card.UserRuneId = 0;
  // A fresh box drops all runes and puts its other fields back to their defaults. A count below
  // the default number of places leaves that default.
  call.Edit<RuneBox>() = {.Places = std::max(RuneBox().Places, count)};
  for (int i = 0; i < count; i++) {
    // Effect and rarity are drawn independently, then joined into one id.
    int effect = call.Dice().OneOf(call.Catalogue.All<RuneEffectRow>()).Id;
    AddRune(call, RollRune(call, RuneIdOf(effect, call.Dice().OneOf(call.Catalogue.All<RarityRow>()).Id)));
  }
}

const ControlOrder runeCountOrder{"RuneCount", ReplaceRunes};

const ActionTable runeActions{
    {Define::Api::RuneAction::GetUserRuneList, ListOwnedRunes},
    {Define::Api::RuneAction::GetRuneByUserRuneId, ShowOwnedRune},
    {Define::Api::RuneAction::GetRuneByMouko, ShowAnyRune},
    {Define::Api::RuneAction::GetExchangeInfo, ListRuneValues},
    {Define::Api::RuneAction::Exchange, ExchangeRunes},
    {Define::Api::CardAction::EquipRune, EquipRune},
    {Define::Api::CardAction::UnequipRune, UnequipRune},
};

}  // namespace

}  // namespace server
