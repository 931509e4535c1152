#pragma once
#include "engine/files/Resources.h"

// The cameras that can be made; each bears the name that it is asked for by.
class CameraStore : public engine::DataAsset {
public:
  std::vector<engine::Ref<engine::Camera>> CameraStoreList;
  FIELDS(CameraStoreList)
};
