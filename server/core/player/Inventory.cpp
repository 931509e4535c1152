/*
 * Gives, takes, counts and describes things of every kind. Cards and runes live in their own
 * boxes, and all else in a Wallet that only this code can reach. Grant asks RoomFor how much fits,
 * lets PutAway store that much and sends the rest as a gift. Spend takes from the Wallet alone,
 * and for a price in jewels uses up the free ones before the paid. Paid jewels are kept purchase
 * by purchase, so that each one's rest stays known.
 */
#include "server/core/player/Inventory.h"

#include <algorithm>

#include "game/net/records/Common.h"
#include "game/net/records/Items.h"
#include "game/net/records/Runes.h"
#include "server/core/Call.h"
#include "server/core/player/Boosters.h"
#include "server/core/player/Cards.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/OnSpent.h"
#include "server/core/player/Runes.h"
#include "server/core/tables/CardRow.h"

namespace server {

namespace {

struct Wallet {
  std::map<std::string, int> Amounts;  // by Thing::Key, all above 0
  std::vector<JewelLot> PaidJewels;

  // Leaves out the paid jewels, which have no entry in Amounts; Owned adds them.
  int AmountOf(const Thing& thing) const {
    auto found = Amounts.find(thing.Key());
    return found == Amounts.end() ? 0 : found->second;
  }
  FIELDS(Amounts, PaidJewels)
};

// Both sides have the amount 1, so only the sort of thing is compared.
bool IsPaidJewel(const Thing& thing) { return thing.WithAmount(1) == Things::PaidJewels(1); }
bool IsCardOrRune(const Thing& thing) { return thing.Kind == ThingKind::Card || thing.Kind == ThingKind::Rune; }
// Only for cards and runes, whose ids are numbers as text; stoi throws on an id that does not
// begin with one.
int NumberOf(const Thing& thing) { return std::stoi(thing.Id); }

// Owning it twice would mean nothing: an icon, a stamp.
bool IsSingle(const Catalogue& catalogue, const Thing& thing) {
  return !IsCardOrRune(thing) && catalogue.Get<ThingRow>(thing.Key()).Limit == 1;
}

int RoomFor(Call& call, const Thing& thing) {
  RequireKnown(call.Catalogue, thing);
  Require(thing.Amount >= 0 && thing.Kind != ThingKind::Money, "that cannot be given");
  // The floor of 0 keeps a box that is over its limit from giving Grant a negative amount to
  // store.
  if (thing.Kind == ThingKind::Card) return std::max(call.Mine<CardBox>().FreePlaces(), 0);
  if (thing.Kind == ThingKind::Rune) return std::max(call.Mine<RuneBox>().FreePlaces(), 0);
  // Both sorts of jewels share their limit.
  int owned = Owned(call, thing.Kind == ThingKind::Jewel ? Things::Jewels(1) : thing);
  // With a limit of 100 and 97 owned, 3 more fit.
  return std::max(call.Catalogue.Get<ThingRow>(thing.Key()).Limit - owned, 0);
}

// It fits. The record gets the last card or rune.
void PutAway(Call& call, const Thing& thing, CommonItemResponse& record) {
  if (thing.Kind == ThingKind::Card) {
    // Starts at 1 because the line below adds the last card, the one that is described. The amount
    // must therefore be at least 1.
    for (int i = 1; i < thing.Amount; i++) AddCard(call, NewCard(call.Catalogue, NumberOf(thing)));
    record.CardDetail = DescribeCard(call, AddCard(call, NewCard(call.Catalogue, NumberOf(thing))));
  } else if (thing.Kind == ThingKind::Rune) {
    for (int i = 0; i < thing.Amount; i++) {
      // Each rune is rolled on its own, and each overwrites the record of the one before.
      record.RuneDetail = DescribeRune(call, AddRune(call, RollRune(call, NumberOf(thing))));
    }
  } else if (IsPaidJewel(thing)) {
    // Rest and Bought start out equal. New lots go to the back, which keeps the oldest in front
    // for TakePaidJewels.
    call.Edit<Wallet>().PaidJewels.push_back({thing.Amount, thing.Amount, call.Now});
  } else {
    call.Edit<Wallet>().Amounts[thing.Key()] += thing.Amount;
  }
}

// Takes from the front: 40 out of lots with 30 and 50 left empties the first, which is removed,
// and leaves 40 in the second. The caller has made sure that the lots hold enough.
void TakePaidJewels(std::vector<JewelLot>& lots, int amount) {
  for (JewelLot& lot : lots) {
    int taken = std::min(lot.Rest, amount);
    lot.Rest -= taken;
    amount -= taken;
  }
  std::erase_if(lots, [](const JewelLot& lot) { return lot.Rest == 0; });
}

}  // namespace

Rec<CommonItemResponse> Grant(Call& call, const Thing& thing) {
  // With room for 3 and an amount of 5, 3 are stored and 2 become a gift.
  int fitting = std::min(RoomFor(call, thing), thing.Amount);
  Rec<CommonItemResponse> record = Describe(call.Catalogue, thing);
  bool isCard = thing.Kind == ThingKind::Card && thing.Amount > 0;
  // Asked before anything is stored, since storing the card could change the answer.
  bool isNewCard = isCard && !call.Mine<CardBox>().HasEverOwned(NumberOf(thing));
  if (fitting > 0) PutAway(call, thing.WithAmount(fitting), record.Edit());
  // A second copy of a single thing is dropped without a gift: it could never fit later.
  if (fitting < thing.Amount && !IsSingle(call.Catalogue, thing)) {
    SendGift(call, thing.WithAmount(thing.Amount - fitting), call.Catalogue.Text("gift.overflow"));
    record.Edit().IsGifted = true;
    if (isCard) CollectCard(call, NumberOf(thing));
  }
  // Must follow PutAway, which replaces CardDetail and would lose the mark.
  if (isNewCard) record.Edit().CardDetail.Edit().IsNew = true;
  return record;
}

std::vector<Rec<CommonItemResponse>> Grant(Call& call, const std::vector<Thing>& things) {
  std::vector<Rec<CommonItemResponse>> records;
  for (const Thing& thing : things) records.push_back(Grant(call, thing));
  return records;
}

bool Fits(Call& call, const Thing& thing) {
  // RoomFor comes first, so its refusals hold for single things as well. Those always fit, because
  // Grant drops a surplus instead of sending it.
  return thing.Amount <= RoomFor(call, thing) || IsSingle(call.Catalogue, thing);
}

void Spend(Call& call, const Thing& thing) {
  Require(thing.Amount >= 1 && !IsCardOrRune(thing), "that cannot be spent");
  // Checked before the Wallet is touched, so a refusal takes nothing and the steps below can count
  // on enough.
  if (Owned(call, thing) < thing.Amount) throw Refusal::Invalid("too few of " + thing.Key());
  Wallet& wallet = call.Edit<Wallet>();
  int& amount = wallet.Amounts[thing.Key()];
  // A price of 100 jewels with 60 free and 80 paid takes the 60 here and leaves 40 for the lots.
  int taken = std::min(amount, thing.Amount);
  // Looking up the amount creates an entry at 0 when there was none, as with a price in paid
  // jewels. Erasing it keeps all stored amounts above 0.
  if ((amount -= taken) == 0) wallet.Amounts.erase(thing.Key());
  TakePaidJewels(wallet.PaidJewels, thing.Amount - taken);  // only a price in jewels has a rest
  OnSpent::Run(call, thing);
}

int Owned(Call& call, const Thing& thing) {
  RequireKnown(call.Catalogue, thing);
  if (thing.Kind == ThingKind::Card) {
    return static_cast<int>(std::ranges::count(call.Mine<CardBox>().Cards, NumberOf(thing), &OwnedCard::CardId));
  }
  if (thing.Kind == ThingKind::Rune) {
    return static_cast<int>(std::ranges::count(call.Mine<RuneBox>().Runes, NumberOf(thing), &OwnedRune::RuneId));
  }
  const Wallet& wallet = call.Mine<Wallet>();
  int amount = wallet.AmountOf(thing);
  // For paid jewels the amount so far is 0, as PutAway never books them in Amounts, so the lots
  // alone make the sum.
  if (thing.Kind == ThingKind::Jewel) {
    for (const JewelLot& lot : wallet.PaidJewels) amount += lot.Rest;
  }
  return amount;
}

Rec<CommonItemResponse> Describe(const Catalogue& catalogue, const Thing& thing) {
  RequireKnown(catalogue, thing);
  CommonItemResponse record{thing.Kind, thing.Id, thing.Amount, IconOf(catalogue, thing)};
  if (thing.Kind == ThingKind::Card) {
    // Shows a newly made card, not one of the player's.
    record.CardDetail = DescribeCard(catalogue, NewCard(catalogue, NumberOf(thing)));
    record.Name = record.CardDetail->Name;
    record.Description = record.CardDetail->Voice->Text;
  } else if (thing.Kind == ThingKind::Rune) {
    record.RuneDetail = DescribeRune(catalogue, {.RuneId = NumberOf(thing)});
    record.Name = record.RuneDetail->Name;
    record.Description = record.RuneDetail->Description;
  } else {
    const ThingRow& row = catalogue.Get<ThingRow>(thing.Key());
    record.Name = row.Name;
    record.Description = row.Description;
    if (thing.Kind == ThingKind::Booster)
      record.BoosterDetail.Edit() = {catalogue.Get<BoosterRow>(thing.Id).Kind, row.Value};
  }
  return Rec<CommonItemResponse>::New(std::move(record));
}

std::vector<Rec<CommonItemResponse>> Describe(const Catalogue& catalogue, const std::vector<Thing>& things) {
  std::vector<Rec<CommonItemResponse>> records;
  for (const Thing& thing : things) records.push_back(Describe(catalogue, thing));
  return records;
}

Rec<CommonItemResponse> DescribeOwned(Call& call, const Thing& thing) {
  return Describe(call.Catalogue, thing.WithAmount(Owned(call, thing)));
}

std::vector<Rec<CommonItemResponse>> DescribeOwned(Call& call, std::string_view kind) {
  std::vector<Rec<CommonItemResponse>> records;
  // Goes through the catalogue, since the Wallet has no entry for what the player lacks.
  for (const Thing& thing : ThingsOfKind(call.Catalogue, kind)) records.push_back(DescribeOwned(call, thing));
  return records;
}

const std::vector<JewelLot>& PaidJewelLots(Call& call) { return call.Mine<Wallet>().PaidJewels; }

}  // namespace server
