#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// What the player holds of the event shop's currency, in the header.
class EventScorePanel : public SimplePanel {
public:
  void OnInitialization() override;

private:
  engine::Ref<engine::TextGraphic> _text;
  engine::Ref<ImageLoader> _icon;
  FIELDS_ON(SimplePanel, _text, _icon)
};
