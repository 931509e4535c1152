#pragma once
#include <string>
#include <vector>

#include "game/core/define/Card.h"
#include "server/core/tables/Skill.h"

namespace server {

// A type of enemy; each comes in all six elements. Any feature's enemies.csv.
struct EnemyRow {
  int Id = 0;
  std::string Name;
  std::string UnifiedName, CostumeId;  // of its figure
  std::string PuppetName;
  float Scale = 1;
  bool IsBoss = false;
  int Hp = 0, Atk = 0, Def = 0;  // percent
  std::vector<std::string> Commands;
  std::string Passive;

  void Check(const Catalogue& catalogue) const;
  FIELDS(Id, Name, UnifiedName, CostumeId, PuppetName, Scale, IsBoss, Hp, Atk, Def, Commands, Passive)
};

struct Enemy {
  // Refuses an unknown type.
  Enemy(const Catalogue& catalogue, int type, ElementKind element, int level);

  int Id() const { return 10 * Row->Id + static_cast<int>(Element); }
  std::string IconAssetName() const { return "ui--enemy--" + std::to_string(Id()); }

  const EnemyRow* Row;
  ElementKind Element;
  int Level;
  Define::Card::Parameter Parameter;
  std::vector<Skill> Skills;
};

Rec<QuestSelectorEnemyInfoResponse> DescribeEnemy(const Catalogue& catalogue, const Enemy& enemy);

}  // namespace server
