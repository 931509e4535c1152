/*
 * Declares the exchange's main screen, with a rune grid and a detail panel that meet through the
 * window's shared data.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/rune/fwd.h"

class RuneExchangeDetailPanel;

class RuneExchangeScreen : public ScreenBase {
public:
  void OnInitialization() override;

private:
  engine::Ref<RuneThumbnailPanel> _runeThumbnailPanel;
  engine::Ref<RuneExchangeDetailPanel> _runeDetailPanel;
  FIELDS_ON(ScreenBase, _runeThumbnailPanel, _runeDetailPanel)
};
