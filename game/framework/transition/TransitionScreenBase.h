#pragma once
#include "game/framework/window/ScreenBase.h"

// What a window hands to the screen that it changes to.
class ITransitionParams {
public:
  virtual ~ITransitionParams() = default;
};

// A screen that its window changes to behind a transition.
class TransitionScreenBase : public ScreenBase {
public:
  virtual void SetTransitionParams(const ITransitionParams&) {}
  FIELDS_ON(ScreenBase)
};
