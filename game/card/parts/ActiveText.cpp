/*
 * Compares each new text with the remembered default to choose between two colours, so set the
 * default before the texts that may differ from it.
 */
#include "game/card/parts/ActiveText.h"

#include "engine/text/TextGraphic.h"

REGISTER(ActiveText);

const engine::Ref<engine::TextGraphic>& ActiveText::Text() {
  if (!_text) _text = SceneObject()->Get<engine::TextGraphic>();
  return _text;
}

void ActiveText::SetDefaultText(const std::string& text) {
  _defaultValue = text;
  SetText(text);
}

void ActiveText::SetText(const std::string& text) {
  Text()->SetText(text);
  Text()->SetColor(text == _defaultValue ? DefaultColor : ActiveColor);
}
