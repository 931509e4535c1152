/*
 * Loads the tables of rarities, roles and cards and works out what a card is from them. A card's
 * row names only its character and rarity: the character leads to the role with its percentages,
 * the rarity to strength, top level and costume. The experience curve and the draw by weight stand
 * here too.
 */
#include "server/core/tables/CardRow.h"

#include "server/core/Catalogue.h"
#include "server/core/Dice.h"
#include "server/core/NamedFigures.h"
#include "server/core/Refusal.h"
#include "server/core/tables/CharacterRow.h"
#include "server/core/tables/Skill.h"

namespace server {

namespace {

constexpr int GrowthPercent = 5;  // a level
constexpr int AccuracyByRarity = 5;

const Table<RarityRow> rarityTable("core/rarities");
const Table<RoleRow> roleTable("core/roles");
const Table<CardRow> cardTable("core/cards");

// {odds.UR}: in percent, of a single draw.
std::string ShareOfDraws(const Catalogue& catalogue, const std::string& rarity) {
  int total = 0, weight = 0;
  for (const RarityRow& row : catalogue.All<RarityRow>()) {
    total += row.DrawWeight;
    if (engine::NameOf(row.Id) == rarity) weight = row.DrawWeight;
  }
  // A misspelt rarity leaves the weight at 0 and is refused here as well.
  Require(weight > 0, "no such rarity is drawn");
  // A weight of 10 in a total of 200 gives "5"; fractions are cut off.
  return std::to_string(100 * weight / total);
}
const NamedFigures drawShares("odds", ShareOfDraws);

}  // namespace

const CardRow& DressLike(const Catalogue& catalogue, int cardId) {
  if (const CardRow* row = catalogue.Find<CardRow>(cardId)) return *row;
  // Dividing by 100 drops the rarity: 101 and 103 both belong to character 1.
  auto isHers = [&](const CardRow& row) { return row.Id / 100 == cardId / 100; };
  auto another = std::ranges::find_if(catalogue.All<CardRow>(), isHers);
  Require(another != catalogue.All<CardRow>().end(), "core/cards has no " + std::to_string(cardId));
  return *another;
}

int CardRow::TopLevel(const Catalogue& catalogue, int limitBreaks) const {
  return catalogue.Get<RarityRow>(Rarity).TopLevel + limitBreaks * Define::Card::LevelByArousal;
}

Define::Card::Parameter CardRow::ParameterAt(const Catalogue& catalogue, int level) const {
  const RoleRow& role = catalogue.Get<RoleRow>(catalogue.Get<CharacterRow>(Character).Role);
  // Strength and growth are both percentages, as is the role's share in grow, hence the division
  // by 100 three times over. Strength 120 at level 11 gives 120 * 150 = 18000; with 2000 HP and a
  // role of 110 that makes 3960. The product before the division is 3960000000, too much for an
  // int.
  int64_t factor = catalogue.Get<RarityRow>(Rarity).Strength * (100 + GrowthPercent * (level - 1));
  auto grow = [&](int plain, int percent) { return static_cast<int>(factor * plain * percent / 1000000); };
  // Does not grow with the level: rarity number 3 gives 15 at any.
  int accuracy = AccuracyByRarity * static_cast<int>(Rarity);
  return {.Mhp = grow(PlainParameter.Mhp, role.Hp),
          .Atk = grow(PlainParameter.Atk, role.Atk),
          .Def = grow(PlainParameter.Def, role.Def),
          .Agi = role.Agi,
          .Acc = accuracy,
          .Res = accuracy};
}

std::string CardRow::CostumeId(const Catalogue& catalogue) const {
  return catalogue.Get<CharacterRow>(Character).CostumeId(catalogue.Get<RarityRow>(Rarity).CostumePrefix);
}

void CardRow::Check(const Catalogue& catalogue) const {
  Require(Id == 100 * static_cast<int>(Character) + static_cast<int>(Rarity), "an id is 100 × character + rarity");
  // The result is dropped; the call is there to look up the rows of character, role and rarity.
  ParameterAt(catalogue, 1);
  CheckSkills(catalogue, {Commands, Passive, LimitBreakSkill});
}

// With a Step of 400, level 2 starts at 400 and level 3 at 1200, so 1000 experience is level 2.
// Step must be above 0, or the loop would not end. No top level is applied here.
int LevelCurve::LevelAt(int experience) const {
  int level = 1;
  while (StartOf(level + 1) <= experience) level++;
  return level;
}

float LevelCurve::ShareAt(int experience) const {
  int level = LevelAt(experience);
  // 1000 experience at Step 400 is 600 of the 800 that level 2 takes: 0.75.
  return static_cast<float>(experience - StartOf(level)) / static_cast<float>(level * Step);
}

const CardRow& DrawCard(const Catalogue& catalogue, Dice& dice, size_t firstRows) {
  RarityKind rarity = dice.OneOf(catalogue.All<RarityRow>(), &RarityRow::DrawWeight).Id;
  std::vector<const CardRow*> cards;
  for (const CardRow& card : catalogue.All<CardRow>()) {
    // Counts rows of every rarity, not only those that match. Each rarity with a weight needs a
    // card among them, or there is nothing to choose from.
    if (firstRows-- == 0) break;
    if (card.Rarity == rarity) cards.push_back(&card);
  }
  return *dice.OneOf(cards);
}

}  // namespace server
