/*
 * Declares the help window, which is ready from its initialization on because it waits for no
 * data.
 */
#pragma once
#include "game/framework/window/WindowBase.h"

class HelpData;

class HelpWindow : public WindowBase {
public:
  void OnInitialization() override { SetIsReady(true); }
  void OnShow() override;
  void SetTransitionCode(const std::optional<TransitionCode>& code) override;

  engine::Ref<::HelpData> HelpData();
  FIELDS_ON(WindowBase)
};
