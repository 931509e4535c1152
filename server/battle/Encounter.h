#pragma once
#include <string>
#include <vector>

#include "server/battle/Combatant.h"
#include "server/core/tables/Enemy.h"

namespace server {

// Where battles are fought.
struct PlaceRow {
  std::string Id;
  std::string Stage3d, Background;  // assets
  std::string Music, BossMusic;
  FIELDS(Id, Stage3d, Background, Music, BossMusic)
};

// Whom a stage holds and where, as columns of its row.
struct Encounter {
  std::string Place;
  std::string Lineup;                 // types of enemies, wave by wave: "1+2/5"
  std::vector<ElementKind> Elements;  // they alternate in a wave, and a boss has the first; none: those of the week
  int Level = 1;
  int HpTimes = 1;

  std::vector<std::vector<Enemy>> Enemies(const Catalogue& catalogue, int week) const;
  std::vector<Party> Waves(const Catalogue& catalogue, int week) const;
  // The last boss, or else the last enemy.
  Enemy Chief(const Catalogue& catalogue, int week) const;
  void Check(const Catalogue& catalogue) const;
  FIELDS(Place, Lineup, Elements, Level, HpTimes)
};

}  // namespace server
