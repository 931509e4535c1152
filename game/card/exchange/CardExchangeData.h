#pragma once
#include "game/card/core/ICardListData.h"
#include "game/framework/component/DataBase.h"

// The cards of the exchange. The selected one is -1 while the grid shows none.
class CardExchangeData : public DataBase, public ICardListData {
public:
  engine::Rx<int> SelectingUserCardCount;  // picked
  engine::Rx<bool> IsCurrentCardSelected;  // the shown card is picked
  engine::Rx<engine::Rec<CorvaneServer::CardGetExchangeInfoResponse>> ConversionInfo;
  engine::Rx<bool> IsExchangeLimit;
  FIELDS_ON(DataBase)
};
