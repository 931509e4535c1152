/*
 * A screen with one panel, left public so that another screen can reach it and play its animation.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"

class SampleBottomPanel;

class SampleBottomScreen : public ScreenBase {
public:
  /* The leading colons name the class, since the field has the same name. */
  engine::Ref<::SampleBottomPanel> SampleBottomPanel;

  void OnInitialization() override;
  FIELDS_ON(ScreenBase, SampleBottomPanel)
};
