#pragma once
#include "game/card/core/ICardListData.h"
#include "game/framework/component/DataBase.h"

// The two sides of the storage: the stored cards and those of the player's list.
class CardContainerGroupData : public DataBase {
public:
  struct CardContainerData : ICardListData {
    engine::Rx<std::vector<int>> MultiSelectingUserCardIdList;  // ticked for the next move
    engine::Rx<bool> IsLimit;                                   // no more can be ticked
    int Count() const;
    int TickedCount() const { return static_cast<int>(MultiSelectingUserCardIdList.Value().size()); }
  };

  CardContainerData CardInContainerData, CardOutContainerData;

  CardContainerData& Side(bool isInContainer) { return isInContainer ? CardInContainerData : CardOutContainerData; }
  FIELDS_ON(DataBase)
};
