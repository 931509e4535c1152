/*
 * Reads things from their text form, writes them back as keys, and looks them up in the catalogue.
 * Cards and runes are checked against tables of their own, everything else by its key among the
 * rows of things.csv. RequireKnown refuses by throwing a Refusal, and IsKnown turns that into
 * false.
 */
#include "server/core/tables/Thing.h"

#include <algorithm>

#include "engine/math/Numbers.h"
#include "server/core/Catalogue.h"
#include "server/core/Refusal.h"
#include "server/core/tables/CardRow.h"
#include "server/core/tables/RuneEffectRow.h"

namespace server {

namespace {

const Table<ThingRow> thingTable("*/things");

}  // namespace

Thing Thing::Times(int factor) const {
  int product = 0;
  Require(factor >= 0 && !__builtin_mul_overflow(Amount, factor, &product), "no such amount");
  return WithAmount(product);
}

bool Thing::FromText(std::string_view text) {
  // Without a star, find gives npos, the greatest size_t, and min turns it into the end of the
  // text. In "item_107:2*3" the colon is at 8 and the star at 10, which leaves "2" as the id;
  // "item_107:*3" has no room for an id and fails.
  size_t colon = text.find(':'), star = std::min(text.find('*'), text.size());
  if (colon == 0 || colon == text.npos || colon + 1 >= star) return false;
  Kind = text.substr(0, colon);
  Id = text.substr(colon + 1, star - colon - 1);
  // An amount that is no number becomes 0 and so fails below. Kind and Id are overwritten by then,
  // even when the answer is false.
  Amount = star == text.size() ? 1 : engine::ParseInt(text.substr(star + 1)).value_or(0);
  return Amount > 0;
}

Thing ThingRow::ToThing(int amount) const {
  Thing thing;
  Require(thing.FromText(Id), "an id is a kind, a colon and a number");
  return thing.WithAmount(amount);
}

void ThingRow::Check(const Catalogue&) const {
  // "item_107:2*3" as an id would parse, but its key is "item_107:2", so the comparison turns it
  // down.
  Require(ToThing().Key() == Id, "an id has no amount");
  Require(!Name.empty() && Limit > 0, "a thing has a name and a limit");
}

void RequireKnown(const Catalogue& catalogue, const Thing& thing) {
  if (thing.Kind == ThingKind::Card) {
    catalogue.Get<CardRow>(thing.Id);
  } else if (thing.Kind == ThingKind::Rune) {
    int runeId = engine::ParseInt(thing.Id).value_or(0);
    // The id must come back unchanged from its number. "007" does not, so one rune cannot have two
    // keys.
    Require(std::to_string(runeId) == thing.Id, "a rune's id is a number");
    catalogue.Get<RuneEffectRow>(EffectOfRune(runeId));
    catalogue.Get<RarityRow>(RarityOfRune(runeId));
  } else {
    catalogue.Get<ThingRow>(thing.Key());
  }
}

bool IsKnown(const Catalogue& catalogue, const Thing& thing) {
  try {
    RequireKnown(catalogue, thing);
    return true;
  } catch (const Refusal&) {
    return false;
  }
}

int& AmountIn(std::vector<Thing>& things, const Thing& thing) {
  auto found = std::ranges::find(things, thing.Key(), &Thing::Key);
  // The reference points into the vector and is valid until the vector next grows, so add to it at
  // once.
  return found != things.end() ? found->Amount : things.emplace_back(thing.WithAmount(0)).Amount;
}

std::vector<Thing> ThingsOfKind(const Catalogue& catalogue, std::string_view kind) {
  std::vector<Thing> things;
  for (const ThingRow& row : catalogue.All<ThingRow>()) {
    // The colon keeps the kind "item_1" from matching "item_107:2".
    if (row.Id.starts_with(kind) && row.Id[kind.size()] == ':') things.push_back(row.ToThing());
  }
  return things;
}

std::string IconOf(const Catalogue& catalogue, const Thing& thing) {
  const ThingRow* row = catalogue.Find<ThingRow>(thing.Key());
  return row && !row->Icon.empty() ? row->Icon : "ui--mouko--" + thing.Kind + "--" + thing.Id;
}

}  // namespace server
