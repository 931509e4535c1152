/*
 * A screen that passes its own set-up and showing on to one component.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"

class SampleLoadingScreen : public ScreenBase {
public:
  engine::Ref<ComponentUiBase> NowLoading;

  void OnInitialization() override { NowLoading->Initialization(); }
  void OnShow() override { NowLoading->Show(); }
  FIELDS_ON(ScreenBase, NowLoading)
};
