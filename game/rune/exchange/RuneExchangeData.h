#pragma once
#include "game/framework/component/DataBase.h"
#include "game/rune/IRuneListData.h"

// The runes of the exchange.
class RuneExchangeData : public DataBase, public IRuneListData {
public:
  std::vector<int> SelectingExchangeUserRuneIdList;  // picked, in the order of the grid
  engine::Rx<engine::Rec<CorvaneServer::RuneGetExchangeInfoResponse>> ConversionInfo;
  engine::Rx<bool> IsExchangeLimit;
  FIELDS_ON(DataBase)
};
