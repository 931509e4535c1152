#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// The player's bells in the header.
class BellPanel : public SimplePanel {
public:
  void OnInitialization() override;

private:
  engine::Ref<engine::TextGraphic> _text;  // may be missing
  engine::Ref<ImageLoader> _icon;
  FIELDS_ON(SimplePanel, _text, _icon)
};
