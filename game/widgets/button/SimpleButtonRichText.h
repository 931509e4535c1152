#pragma once
#include "engine/text/Label.h"
#include "game/widgets/button/SimpleButtonElement.h"

// A label of a simple button whose first character has a colour of its own.
class SimpleButtonRichText : public SimpleButtonElement {
public:
  void Initialization() override;
  void Refresh() override;

  const engine::Ref<engine::Label>& TextComponent();
  // Without the markup that the label shows.
  const std::string& Text() const { return _text; }
  void SetText(const std::string& text);
  // Takes the set of the state without painting.
  void SwitchPallet();

private:
  void Render() { TextComponent()->SetText(GetRichText(_text, *_currentPallet)); }

  engine::Ref<engine::Label> _textComponent;
  std::string _text;
  InitialPointerPallet _defaultPallet;
  InitialPointerPallet _disabledPallet;
  const InitialPointerPallet* _currentPallet = &_defaultPallet;
  FIELDS_ON(SimpleButtonElement, _textComponent, _defaultPallet, _disabledPallet)
};
