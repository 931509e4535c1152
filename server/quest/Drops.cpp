/*
 * Puts together what a stage may drop and rolls it. UsualDrops makes a list in which each entry
 * has its own chance and one or more choices. That list goes either to RollDrops, which uses the
 * player's dice and boosters, or to PossibleDrops, which shows the prospects without rolling. Both
 * merge equal things through AmountIn, but the first adds amounts and the second keeps the
 * largest.
 */
#include "server/quest/Drops.h"

#include <algorithm>

#include "server/core/Call.h"
#include "server/core/player/Boosters.h"
#include "server/core/tables/RuneEffectRow.h"
#include "server/quest/QuestRows.h"

namespace server {

namespace {

// Out of the 100 that a sure drop has.
constexpr int LuckyChance = 20;

// The fewest pieces that are worth that much experience.
void AddSweets(const Catalogue& catalogue, int worth, std::vector<Drop>& drops) {
  std::vector<Thing> sweets = ThingsOfKind(catalogue, ThingKind::Sweet);
  auto valueOf = [&](const Thing& sweet) { return catalogue.Get<ThingRow>(sweet.Key()).Value; };
  std::ranges::sort(sweets, std::greater(), valueOf);
  // From the dearest down: with sweets worth 1000 and 100, a worth of 1500 gives one and five. A
  // rest below the cheapest is lost, and a value must not be zero, as it divides.
  for (const Thing& sweet : sweets) {
    if (worth >= valueOf(sweet)) drops.push_back({{sweet.WithAmount(worth / valueOf(sweet))}});
    worth %= valueOf(sweet);
  }
}

Drop RuneDrop(const Catalogue& catalogue, int level) {
  // One step up for each 30 levels: level 29 gives 1, level 30 gives 2, and UR is the ceiling.
  RarityKind rarity = std::min(static_cast<RarityKind>(1 + level / 30), RarityKind::UR);
  Drop drop{.Chance = LuckyChance};
  for (const RuneEffectRow& effect : catalogue.All<RuneEffectRow>()) {
    drop.Choices.push_back(Things::Rune(RuneIdOf(effect.Id, rarity)));
  }
  return drop;
}

}  // namespace

std::vector<Drop> UsualDrops(const Catalogue& catalogue, const QuestStageRow& stage, int level) {
  // A stage triples one kind at most. At level 10 bells are 200 + 300 = 500, or 1500 if tripled.
  auto times = [&](const char* kind) { return stage.Triples == kind ? 3 : 1; };
  std::vector<Drop> drops;
  for (const Thing& extra : stage.ExtraDrops) drops.push_back({{extra}});
  drops.push_back({{Things::Bells((200 + 30 * level) * times(ThingKind::Bell))}});
  AddSweets(catalogue, 500 * (1 + level / 4) * times(ThingKind::Sweet), drops);
  drops.push_back({{Things::Of(ThingKind::Book, 1)}, LuckyChance});
  drops.push_back(RuneDrop(catalogue, level));
  return drops;
}

std::vector<Thing> RollDrops(Call& call, const std::vector<Drop>& drops) {
  std::vector<Thing> things;
  for (const Drop& drop : drops) {
    // A failed chance takes no second roll for the choice.
    if (!call.Dice().Chance(drop.Chance)) continue;
    const Thing thing = Boosted(call, call.Dice().OneOf(drop.Choices));
    AmountIn(things, thing) += thing.Amount;
  }
  return things;
}

std::vector<Thing> PossibleDrops(std::vector<Drop> drops) {
  // Stable, so drops of equal chance stay in the order in which they were listed.
  std::ranges::stable_sort(drops, std::greater(), &Drop::Chance);
  std::vector<Thing> things;
  for (const Drop& drop : drops) {
    for (const Thing& thing : drop.Choices) {
      int& amount = AmountIn(things, thing);
      // Entries of 3 and 5 show as 5, not as 8.
      amount = std::max(amount, thing.Amount);
    }
  }
  return things;
}

}  // namespace server
