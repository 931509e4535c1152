/*
 * Turns a type of enemy, an element and a level into an enemy ready for battle, and describes it
 * for the client. Strength comes from the type's percentages and a growth that speeds up with the
 * level.
 */
#include "server/core/tables/Enemy.h"

#include "game/core/define/Puppet.h"
#include "game/net/records/Quests.h"
#include "server/core/Catalogue.h"
#include "server/core/Refusal.h"
#include "server/core/tables/CardRow.h"

namespace server {

namespace {

constexpr int SlowestEnemy = 80;

const Table<EnemyRow> enemyTable("*/enemies");

Define::Card::Parameter EnemyParameter(const EnemyRow& row, int level) {
  // In percent. Level 11 has 10 steps: 100 + 100 + 10 = 210, so a type with 150 percent HP gets
  // 2000 * 150 * 210 / 10000 = 6300.
  int64_t steps = level - 1, growth = 100 + 10 * steps + steps * steps / 10;
  auto grow = [&](int plain, int percent) { return static_cast<int>(growth * plain * percent / 10000); };
  return {.Mhp = grow(PlainParameter.Mhp, row.Hp),
          .Atk = grow(PlainParameter.Atk, row.Atk),
          .Def = grow(PlainParameter.Def, row.Def),
          .Agi = SlowestEnemy + level,
          .Acc = level / 2,
          .Res = level / 2};
}

}  // namespace

void EnemyRow::Check(const Catalogue& catalogue) const {
  Require(engine::ParseLabel<Define::Puppet::PuppetKind>(PuppetName).has_value(), "the client has no such puppet");
  // An enemy has no limit break skill, so that part of the set stays empty.
  CheckSkills(catalogue, {Commands, Passive});
}

// Row must stay declared before Parameter and Skills: members are initialised in the order of
// their declaration, and both read it. It points into the catalogue, which has to outlive the
// enemy.
Enemy::Enemy(const Catalogue& catalogue, int type, ElementKind element, int level)
    : Row(&catalogue.Get<EnemyRow>(type)),
      Element(element),
      Level(level),
      Parameter(EnemyParameter(*Row, level)),
      Skills(SkillsOf(catalogue, {Row->Commands, Row->Passive}, element)) {}

// The enemy's id already holds its element, so the same type gets other skill ids in each: type 12
// with element number 3 owns skills 1231, 1232 and so on.
Rec<QuestSelectorEnemyInfoResponse> DescribeEnemy(const Catalogue& catalogue, const Enemy& enemy) {
  return Rec<QuestSelectorEnemyInfoResponse>::New({.Lv = enemy.Level,
                                                   .Name = enemy.Row->Name,
                                                   .Element = enemy.Element,
                                                   .ThumbnailAssetName = enemy.IconAssetName(),
                                                   .SkillList = DescribeSkills(catalogue, enemy.Skills, enemy.Id())});
}

}  // namespace server
