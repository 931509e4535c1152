#pragma once
#include "game/framework/component/DataBase.h"
#include "game/rune/IRuneListData.h"

// The runes of a window that shows cards.
class RuneData : public DataBase, public IRuneListData {
public:
  FIELDS_ON(DataBase)
};
