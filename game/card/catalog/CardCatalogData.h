#pragma once
#include "game/framework/component/DataBase.h"
#include "game/net/records/fwd.h"

// All that the grid and the details of the catalog know of each other.
class CardCatalogData : public DataBase {
public:
  engine::Rx<int> SelectingCardId;  // 0: none
  engine::Rx<int> SelectingArousalCount;
  engine::Rx<engine::Rec<CorvaneServer::CardGetCatalogResponse>> CardGetCatalogResponse;
  engine::Rx<bool> IsUnlockedSelectingCard;  // the player has it
  FIELDS_ON(DataBase)
};
