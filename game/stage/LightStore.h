#pragma once
#include "engine/files/Resources.h"

// The lights that can be made; each bears the name that it is asked for by.
class LightStore : public engine::DataAsset {
public:
  std::vector<engine::Ref<engine::Light>> LightStoreList;
  FIELDS(LightStoreList)
};
