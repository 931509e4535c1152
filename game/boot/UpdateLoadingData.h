#pragma once
#include "game/framework/component/DataBase.h"

// How much of the downloads is there.
class UpdateLoadingData : public DataBase {
public:
  engine::Rx<int> Progress;
  int PreDownloadCount = 0;
  FIELDS_ON(DataBase)
};
