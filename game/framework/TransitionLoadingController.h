/*
 * Declares a controller that takes its behaviour from ControllerBase and adds nothing.
 */
#pragma once
#include "game/framework/ControllerBase.h"

class TransitionLoadingController : public ControllerBase {
public:
  FIELDS_ON(ControllerBase)
};
