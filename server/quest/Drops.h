#pragma once
#include <vector>

#include "server/core/tables/Thing.h"

namespace server {

struct QuestStageRow;

struct Drop {
  std::vector<Thing> Choices;  // one of them, evenly
  int Chance = 100;
};

// Bells, sweets, a book and a rune by the enemies' level, and what the stage's row adds.
std::vector<Drop> UsualDrops(const Catalogue& catalogue, const QuestStageRow& stage, int level);
// By the player's dice and boosters; equal things are one entry.
std::vector<Thing> RollDrops(Call& call, const std::vector<Drop>& drops);
// Each thing once, in the largest amount that drops: the sure ones first.
std::vector<Thing> PossibleDrops(std::vector<Drop> drops);

}  // namespace server
