/*
 * Brings a stored world up to the latest registered version when it is opened. Static Conversion
 * objects fill a map by version; RunAll finds out the world's version, runs the later ones for
 * each player and notes the new number, all in one transaction.
 */
#include "server/core/Conversion.h"

#include <algorithm>
#include <map>

#include "engine/files/Log.h"
#include "server/core/Call.h"
#include "server/core/World.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Players.h"
#include "server/core/player/StrayCards.h"
#include "server/core/tables/CardRow.h"

namespace server {

namespace {

struct WorldVersion {
  int Number = 0;
  FIELDS(Number)
};

// Several conversions may share a version, hence the multimap. It is made on first use, as static
// objects in other files fill it.
std::multimap<int, Conversion::Function>& KnownConversions() {
  static std::multimap<int, Conversion::Function> conversions;
  return conversions;
}

// Needs at least one registered conversion, as an empty map has no last entry.
int LatestVersion() { return KnownConversions().rbegin()->first; }

// Versions 0 and 1 left no number. Version 1 made a dress's levels dearer, and nobody takes experience from the dresses
// of sample players: only in a world that was begun before do these stand below their best level.
int VersionOf(Call& call) {
  constexpr LevelCurve levels{400};
  for (int number = 1; number <= SamplePlayerCount; number++) {
    const CardBox& box = call.Store.Get<CardBox>(SampleUserId(number));
    auto hasSunk = [&](const OwnedCard& card) { return levels.LevelAt(card.Experience) < box.BestLevel(card.CardId); };
    if (std::ranges::any_of(box.Cards, hasSunk)) return 0;
  }
  return 1;
}

void NoteLatestVersion(Call& call) { call.Store.Edit<WorldVersion>().Number = LatestVersion(); }
const OnNewWorld newWorldVersion(NoteLatestVersion);

}  // namespace

NewerWorld::NewerWorld(const std::string& file)
    : KeptFileError(file, "is of a newer version of the game and stays as it is") {}

Conversion::Conversion(int version, Function convert) { KnownConversions().emplace(version, convert); }

void Conversion::RunAll(World& world) {
  const WorldVersion* noted = world.Store.Find<WorldVersion>("");
  // Checked before the transaction, so a newer world is refused before anything in it is changed.
  if (noted && noted->Number > LatestVersion()) throw NewerWorld(world.Store.File());
  world.Transact([&] {
    Call call(world, "", world.Now());
    const auto players = call.Store.All<Account>();
    for (auto [userId, account] : players) TakeCardsBack(call.For(userId));
    // A world without players has nothing to convert and counts as the latest.
    const int version = players.empty() ? LatestVersion() : noted ? noted->Number : VersionOf(call);
    if (version < LatestVersion()) {
      // upper_bound leaves out the world's own version: at version 1, those of 2 and later run, in
      // ascending order.
      for (auto due = KnownConversions().upper_bound(version); due != KnownConversions().end(); ++due) {
        for (auto [userId, account] : players) due->second(call.For(userId));
      }
      // Noted together with the converted records; otherwise the next opening would convert them
      // again.
      NoteLatestVersion(call);
      engine::Log::Info("the world of version " + std::to_string(version) + " is converted");
    }
    // Gathered over the players, so a missing row is logged once and not for each owner.
    std::set<int> missingRows;
    for (auto [userId, account] : players) SetCardsAside(call.For(userId), missingRows);
    for (int cardId : missingRows) {
      engine::Log::Warning("core/cards has no " + std::to_string(cardId) +
                           ": players don't see theirs until it is back");
    }
  });
}

}  // namespace server
