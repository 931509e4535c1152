/*
 * A controller that adds no fields or behaviour to its base.
 */
#pragma once
#include "game/framework/component/ControllerBase.h"

class TransitionLoadingController : public ControllerBase {
public:
  FIELDS_ON(ControllerBase)
};
