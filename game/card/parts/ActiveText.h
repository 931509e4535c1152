#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/ComponentUiBase.h"

// A text that changes its colour while it differs from its default: what a preview would change.
class ActiveText : public ComponentUiBase {
public:
  engine::Color ActiveColor;
  engine::Color DefaultColor;

  const engine::Ref<engine::TextGraphic>& Text();
  void SetDefaultText(const std::string& text);
  void SetText(const std::string& text);

private:
  engine::Ref<engine::TextGraphic> _text;  // else the one beside it
  std::string _defaultValue;
  FIELDS_ON(ComponentUiBase, _text, ActiveColor, DefaultColor)
};
