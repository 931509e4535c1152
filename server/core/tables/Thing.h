#pragma once
#include <string>
#include <string_view>

#include "engine/reflect/Fields.h"
#include "game/core/define/Mouko.h"
#include "game/net/records/Kinds.h"
#include "server/core/fwd.h"

namespace server {

// Anything that can be owned, won or spent. In tables and orders: "item_107:2*3", or "item_107:2" for one.
struct Thing {
  std::string Kind, Id;
  int Amount = 1;

  std::string Key() const { return Kind + ":" + Id; }
  Thing WithAmount(int amount) const { return {Kind, Id, amount}; }
  // Refuses a factor below 0, and a product that no int holds.
  Thing Times(int factor) const;
  bool FromText(std::string_view text);
  bool operator==(const Thing&) const = default;
  FIELDS(Kind, Id, Amount)
};

namespace ThingKind = Define::Mouko::Kind;

namespace Things {
inline Thing Bells(int amount) { return {ThingKind::Bell, "1", amount}; }
// Free ones. As a price it takes free ones first, then paid ones.
inline Thing Jewels(int amount) { return {ThingKind::Jewel, "2", amount}; }
inline Thing PaidJewels(int amount) { return {ThingKind::Jewel, "1", amount}; }
inline Thing Card(int cardId) { return {ThingKind::Card, std::to_string(cardId)}; }
inline Thing Rune(int runeId) { return {ThingKind::Rune, std::to_string(runeId)}; }
inline Thing Of(const char* kind, int id, int amount = 1) { return {kind, std::to_string(id), amount}; }
inline Thing Of(const char* kind, CharacterKind character, int amount = 1) {
  return Of(kind, static_cast<int>(character), amount);
}
}  // namespace Things

// Any feature's things.csv: all but cards and runes.
struct ThingRow {
  std::string Id;  // "item_107:2"
  std::string Name, Description;
  int Limit = 9999;     // what would exceed it goes to the gift box; with 1, a second one is dropped
  int Value = 0;        // stamina of a tea or cookie, experience of a sweet, hours of a booster
  std::string Icon;     // empty: by its kind and id
  std::string Reading;  // of a keyword, for sorting

  Thing ToThing(int amount = 1) const;
  void Check(const Catalogue& catalogue) const;
  FIELDS(Id, Name, Description, Limit, Value, Icon, Reading)
};

// Refuses a thing that the catalogue does not have.
void RequireKnown(const Catalogue& catalogue, const Thing& thing);
bool IsKnown(const Catalogue& catalogue, const Thing& thing);
// Of the entry for that thing; a new one begins at 0.
int& AmountIn(std::vector<Thing>& things, const Thing& thing);
// One of each that things.csv has of that kind, in its order.
std::vector<Thing> ThingsOfKind(const Catalogue& catalogue, std::string_view kind);
std::string IconOf(const Catalogue& catalogue, const Thing& thing);

}  // namespace server
