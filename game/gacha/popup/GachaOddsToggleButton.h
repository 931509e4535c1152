/*
 * Wraps a toggle button and its label as one tab, and lends out the button for grouping and click
 * handling.
 */
#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/gacha/fwd.h"

// The tab of one table of odds.
class GachaOddsToggleButton : public ComponentUiBase {
public:
  void OnInitialization() override;

  void SetData(const CorvaneServer::GachaOddsResponse& data);
  // A reference to the tab's own handle, so it must not outlive the tab.
  const engine::Ref<ToggleButton>& Body() const { return _button; }

private:
  engine::Ref<ToggleButton> _button;
  engine::Ref<engine::TextGraphic> _text;
  FIELDS_ON(ComponentUiBase, _button, _text)
};
