#pragma once
#include "game/framework/component/DataBase.h"

class LoginBonusData : public DataBase {
public:
  int StartSortingLayer = -100;  // the boards lie above this order
  bool HasLoginBonusData = false;
  engine::Rx<bool> IsFinishedLoginBonus;  // also when there was none
  FIELDS_ON(DataBase, StartSortingLayer)
};
