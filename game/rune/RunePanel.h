#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// In the header: how many runes the player owns, and may own.
class RunePanel : public SimplePanel {
public:
  void OnInitialization() override;

private:
  engine::Ref<engine::TextGraphic> _text;
  FIELDS_ON(SimplePanel, _text)
};
