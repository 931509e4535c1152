#pragma once
#include <string>

#include "game/core/define/Battle.h"
#include "game/core/define/Puppet.h"
#include "game/net/records/Kinds.h"

// One unit that is to be put on the stage.
struct CharacterSet {
  int UnitId = 0;
  int PositionNumber = 1;  // its slot in the formation of its side, from 1
  Define::Battle::PlayerKind PlayerKind{};
  Define::Puppet::PuppetKind PuppetKind{};
  Define::Puppet::CharacterKind CharacterKind{};
  bool IsEnemy = false;  // all but burst puppets
  bool IsZombie = false;
  std::string UnifiedName;  // also the preset of its model
  std::string CostumeId;
  CorvaneServer::OrvoElementKind Element = CorvaneServer::OrvoElementKind::Neutral;
  float Scale = 1;
  std::string ChangeColorKind;  // a colour set; "" and "not_change" keep the usual one
  std::string NotChangeColorKind;
};
