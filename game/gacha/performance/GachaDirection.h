#pragma once
#include <string>
#include <vector>

#include "game/net/records/Kinds.h"

// What the performance knows of one drawn card.
struct GachaDirection {
  int Id = 0;  // its place among the results
  CorvaneServer::RarityKind Rarity{};
  CorvaneServer::CharacterKind CharacterKind{};
  std::string CostumeId;
  std::string Name;

  bool IsRare() const { return Rarity >= CorvaneServer::RarityKind::SR; }
};

using GachaDirectionList = std::vector<GachaDirection>;
