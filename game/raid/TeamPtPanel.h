#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// The player's team points in the header.
class TeamPtPanel : public SimplePanel {
public:
  void OnInitialization() override;

private:
  engine::Ref<engine::TextGraphic> _text;
  engine::Ref<ImageLoader> _icon;
  FIELDS_ON(SimplePanel, _text, _icon)
};
