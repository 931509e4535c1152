#pragma once
#include "game/framework/component/ControllerBase.h"

// Belongs to UpdateLoadingData. The boot loads by itself, so there is nothing to ask of it yet.
class UpdateLoadingController : public ControllerBase {
  FIELDS_ON(ControllerBase)
};
