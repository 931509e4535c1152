/*
 * Keeps the plain text and writes the label anew from it, with markup from the pallet of the
 * current state, when the text, the state or the pointer changes.
 */
#include "game/widgets/button/SimpleButtonRichText.h"

void SimpleButtonRichText::Initialization() {
  if (Initialized) return;
  SimpleButtonElement::Initialization();
  SetText(TextComponent()->Text());
  StateProperty.Subscribe(*this, [this] {
    SwitchPallet();
    Render();
  });
  PointerProperty.Subscribe(*this, [this] { Render(); });
}

void SimpleButtonRichText::Refresh() {
  SimpleButtonElement::Refresh();
  // An empty text leaves the label alone, so a Refresh before Initialization does not wipe what
  // Initialization reads from it.
  if (!_text.empty()) TextComponent()->SetText(GetRichText(_text, _defaultPallet));
}

const engine::Ref<engine::Label>& SimpleButtonRichText::TextComponent() {
  if (!_textComponent) _textComponent = SceneObject()->Get<engine::Label>();
  return _textComponent;
}

void SimpleButtonRichText::SetText(const std::string& text) {
  _text = text;
  SwitchPallet();
  Render();
}

void SimpleButtonRichText::SwitchPallet() {
  _currentPallet = State() == SimpleButtonState::Disabled ? &_disabledPallet : &_defaultPallet;
}

REGISTER(SimpleButtonRichText);
