#pragma once
#include <string>

#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

// One thing that was granted, is owned or is to be spent, as item cells show it.
struct ClientMouko {
  std::string MoukoKind;  // "card_101", "item_101", …
  std::string MoukoId;    // within the kind
  int IconId = 0;
  std::string AssetName;  // of the icon
  int Amount = 0;
  std::string Name;
  std::string FlavorText;
  int CardId = 0;
  CorvaneServer::RarityKind Rarity{};
  int ArousalCount = 0;  // limit breaks of a card
  int Level = 0;
  int MaxLevel = 0;
  bool IsGifted = false;
  bool IsNew = false;
  engine::Rec<CorvaneServer::RuneUserRuneResponse> RuneDetail;
};
