/*
 * Expands the lineup text of a stage into enemies, wave by wave. Enemies does the parsing and
 * picks elements and HP; Waves, Chief and Check all build on its result, so they agree on who
 * appears.
 */
#include "server/battle/Encounter.h"

#include "game/core/define/Battle.h"
#include "server/core/Catalogue.h"
#include "server/core/Refusal.h"

namespace server {

namespace {

const Table<PlaceRow> placeTable("*/places");

// Gives one part more than there are separators, so never an empty list: "1+2/5" cut at '/' gives
// "1+2" and "5". The views point into the text, which has to outlive them.
std::vector<std::string_view> PartsOfLineup(std::string_view text, char between) {
  std::vector<std::string_view> parts;
  for (size_t end; (end = text.find(between)) != text.npos; text.remove_prefix(end + 1)) {
    parts.push_back(text.substr(0, end));
  }
  parts.push_back(text);
  return parts;
}

std::vector<ElementKind> ElementsOfWeek(int week) {
  constexpr int Count = static_cast<int>(ElementKind::Dark);
  // The second remainder keeps negative weeks in range: week 0 gives the element numbered 1 and
  // week -1 gives Dark.
  return {static_cast<ElementKind>(1 + (week % Count + Count) % Count), ElementKind::Neutral};
}

}  // namespace

std::vector<std::vector<Enemy>> Encounter::Enemies(const Catalogue& catalogue, int week) const {
  const std::vector<ElementKind> elements = Elements.empty() ? ElementsOfWeek(week) : Elements;
  std::vector<std::vector<Enemy>> waves;
  for (std::string_view types : PartsOfLineup(Lineup, '/')) {
    std::vector<Enemy>& wave = waves.emplace_back();
    for (std::string_view type : PartsOfLineup(types, '+')) {
      const EnemyRow& row = catalogue.Get<EnemyRow>(type);
      // The size is taken before the enemy is added, so with two elements three plain enemies get
      // the first, the second and the first again.
      Enemy& enemy =
          wave.emplace_back(catalogue, row.Id, elements[row.IsBoss ? 0 : wave.size() % elements.size()], Level);
      enemy.Parameter.Mhp *= HpTimes;
    }
  }
  return waves;
}

std::vector<Party> Encounter::Waves(const Catalogue& catalogue, int week) const {
  std::vector<Party> waves;
  for (const std::vector<Enemy>& enemies : Enemies(catalogue, week)) waves.push_back(PartyOf(enemies));
  return waves;
}

Enemy Encounter::Chief(const Catalogue& catalogue, int week) const {
  const std::vector<std::vector<Enemy>> waves = Enemies(catalogue, week);
  // Each wave holds at least one enemy, as splitting never yields an empty list.
  const Enemy* chief = &waves.back().back();
  for (const std::vector<Enemy>& wave : waves) {
    for (const Enemy& enemy : wave) {
      if (enemy.Row->IsBoss) chief = &enemy;
    }
  }
  return *chief;
}

void Encounter::Check(const Catalogue& catalogue) const {
  catalogue.Get<PlaceRow>(Place);
  Require(Level > 0 && HpTimes > 0, "enemies have a level and HP");
  // The week decides only about elements, so any week will do for counting enemies.
  for (const std::vector<Enemy>& wave : Enemies(catalogue, 0)) {
    Require(wave.size() <= Define::Battle::Const::MaxTargets, "a wave has four enemies at most");
  }
}

}  // namespace server
