#pragma once
#include "game/framework/component/DataBase.h"
#include "game/rune/IRuneListData.h"

// The runes of the workshop, and its answers. Each is absent until the first has come.
class RuneCraftData : public DataBase, public IRuneListData {
public:
  engine::Rx<engine::Rec<CorvaneServer::RuneCraftGetUserItemListResponse>> ItemList;  // each one opens the item list
  engine::Rx<engine::Rec<CorvaneServer::RuneCraftGetEnhanceMainInfoResponse>> EnhanceMainInfo;
  engine::Rx<engine::Rec<CorvaneServer::RuneCraftEnhanceMainResponse>> EnhanceMainResult;
  FIELDS_ON(DataBase)
};
