#pragma once
#include "engine/files/Resources.h"

// Shots of these names show the battle's first or second resting camera, whichever stands there in this wave.
class CameraFixedPoint : public engine::DataAsset {
public:
  std::vector<std::string> FixedPointCameraNameList;
  std::vector<std::string> FixedPointCamera2NameList;
  FIELDS(FixedPointCameraNameList, FixedPointCamera2NameList)
};
