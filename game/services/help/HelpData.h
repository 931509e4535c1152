#pragma once
#include "game/framework/component/DataBase.h"
#include "game/net/records/Information.h"

class HelpData : public DataBase {
public:
  engine::Rx<std::string> SelectedCategoryId;
  engine::Rx<std::string> SelectedItemId;
  engine::Rx<engine::Rec<CorvaneServer::HelpGetCategoryListResponse>> CategoryList;
  engine::Rx<engine::Rec<CorvaneServer::HelpGetItemListResponse>> ItemList;
  // What the code has named; the first choice in each list uses it up.
  std::string TransitionCategoryId;
  std::string TransitionItemId;
  FIELDS_ON(DataBase)
};
