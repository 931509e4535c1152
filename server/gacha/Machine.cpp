/*
 * Builds the machines, and the pools their draws come from, out of the catalogue's tables. A
 * Machine gathers its buttons and favoured cards for the call at hand, and Pool turns them into
 * rarity groups of weighted cards. Draw and PercentOf read the same weights, so the odds follow
 * what is drawn.
 */
#include "server/gacha/Machine.h"

#include <algorithm>

#include "server/core/Call.h"
#include "server/core/tables/CardRow.h"

namespace server {

namespace {

const Table<MachineRow> machineTable("gacha/machines");
const Table<DrawButtonRow> drawButtonTable("gacha/buttons");

constexpr int MostDraws = 10;  // the client's stage has no more places

// By their ids.
std::vector<const CardRow*> CardsOfRarity(const Catalogue& catalogue, RarityKind rarity) {
  std::vector<const CardRow*> cards;
  for (const CardRow& card : catalogue.All<CardRow>()) {
    if (card.Rarity == rarity) cards.push_back(&card);
  }
  // PickupCardOf picks by position, so the order must not depend on the table's.
  std::ranges::sort(cards, {}, &CardRow::Id);
  return cards;
}

template <class T>
double ShareAmong(const std::vector<T>& all, const T& one) {
  int sum = 0;
  for (const T& each : all) sum += each.Weight;
  return static_cast<double>(one.Weight) / sum;
}

}  // namespace

void DrawButtonRow::Check(const Catalogue& catalogue) const {
  catalogue.Get<MachineRow>(Machine);
  Require(Draws >= 1 && Draws <= MostDraws, "no such number of draws");
}

// The rarity rows must come from the lowest up: weight gathers what lies below least and passes it
// to the first group allowed. With 40, 45, 12 and 3 and SR as the least, SR gets 97 and UR keeps
// 3.
DrawPool::DrawPool(const Catalogue& catalogue, RarityKind least, const CardRow* favoured) {
  int weight = 0;
  for (const RarityRow& rarity : catalogue.All<RarityRow>()) {
    weight += rarity.DrawWeight;
    if (rarity.Id < least) continue;
    Group group{rarity.Id, std::exchange(weight, 0), {}};
    std::vector<const CardRow*> cards = CardsOfRarity(catalogue, rarity.Id);
    int others = static_cast<int>(cards.size()) - 1;
    // The favoured card weighs as much as the others together, 5 against 5 among six cards, and so
    // takes half of its rarity; alone it weighs 1, not 0.
    for (const CardRow* card : cards) group.Entries.push_back({card, card == favoured ? std::max(others, 1) : 1});
    std::ranges::stable_sort(group.Entries, std::greater(), &Entry::Weight);
    Groups.insert(Groups.begin(), std::move(group));
  }
}

const CardRow& DrawPool::Draw(Dice& dice) const {
  return *dice.OneOf(dice.OneOf(Groups, &Group::Weight).Entries, &Entry::Weight).Card;
}

double DrawPool::PercentOf(const Group& group) const { return 100 * ShareAmong(Groups, group); }

double DrawPool::PercentOf(const Group& group, const Entry& entry) const {
  return PercentOf(group) * ShareAmong(group.Entries, entry);
}

Machine::Machine(Call& call, const MachineRow& row) : Row(row), _call(call) {
  for (const DrawButtonRow& button : call.Catalogue.All<DrawButtonRow>()) {
    if (button.Machine == row.Id) Buttons.push_back(&button);
  }
  if (IsWeekly()) Pickups = {&PickupCardOf(call)};
  if (row.Pickups == PickupKind::AllOfTop) Pickups = CardsOfRarity(call.Catalogue, RarityKind::UR);
}

Machine Machine::Running(Call& call, int kindId, const std::string& machineId) {
  const MachineRow* row = call.Catalogue.Find<MachineRow>(kindId);
  Require(row && row->MachineId == machineId, ErrorCodeKind::OutOfTerm);
  return {call, *row};
}

DrawPool Machine::Pool(RarityKind least) const {
  // The constructor fills Pickups for a weekly machine, so front() is there.
  return {_call.Catalogue, least, IsWeekly() ? Pickups.front() : nullptr};
}

std::string Machine::Term() const { return IsWeekly() ? std::to_string(_call.Calendar.Week) : "1"; }

std::string Machine::PictureId() const {
  return std::to_string(Row.Id) + (IsWeekly() ? "_" + std::to_string(Pickups.front()->Id) : "");
}

const CardRow& PickupCardOf(Call& call) {
  std::vector<const CardRow*> cards = CardsOfRarity(call.Catalogue, RarityKind::UR);
  // With six cards, week 8 gives index 2, and so does week 14.
  return *cards[static_cast<size_t>(call.Calendar.Week) % cards.size()];
}

}  // namespace server
