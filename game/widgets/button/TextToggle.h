#pragma once
#include "engine/text/TextGraphic.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/button/ToggleButton.h"

// A toggle whose text is only known when it is made, such as the tab of a list's entry.
class TextToggle : public ComponentUiBase {
public:
  void OnInitialization() override {
    _button->Initialization();
    _button->Show();
  }
  ToggleButton& Body() const { return *_button; }
  void SetText(const std::string& text) { _text->SetText(text); }

private:
  engine::Ref<ToggleButton> _button;
  engine::Ref<engine::TextGraphic> _text;
  FIELDS_ON(ComponentUiBase, _button, _text)
};
