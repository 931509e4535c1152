#pragma once
#include "game/framework/component/ControllerBase.h"

// Belongs to UpdateLoadingData.
class UpdateLoadingController : public ControllerBase {
public:
  // What a window wants to have before it goes on. The boot window has loaded its files by then: nothing is left.
  void PreDownload() {}
  FIELDS_ON(ControllerBase)
};
