#pragma once
#include "game/framework/window/WindowBase.h"

// Two screens that drive a panel, and a controller whose work is spread over frames.
class SampleWindow : public WindowBase {
public:
  void OnInitialization() override;
  FIELDS_ON(WindowBase)
};

// The least that a window is.
class Sample2Window : public WindowBase {
public:
  FIELDS_ON(WindowBase)
};
