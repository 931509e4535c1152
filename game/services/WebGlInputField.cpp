/*
 * Prepares the input field with a limit and keeps its text length current as the player types.
 */
#include "game/services/WebGlInputField.h"

#include "engine/text/Label.h"
#include "engine/text/Utf16.h"
#include "game/core/define/Basics.h"

void WebGlInputField::Initialization() {
  // Zero stands for no limit set, so a limit from the layout is kept.
  if (CharacterLimit() == 0) SetCharacterLimit(Define::DefaultLimitCharacter);
  // Counted here too, for text that was there before the subscription. A character outside the
  // basic plane, such as most emoji, counts as two.
  CurrentTextLength = engine::Utf16Length(Text());
  OnChanged().Subscribe(*this, [this](const std::string& text) { CurrentTextLength = engine::Utf16Length(text); });
}

void WebGlInputField::SetDefaultValue(const std::string& defaultValue) {
  _defaultValue = defaultValue;
  SetText(defaultValue);
}

void WebGlInputField::SetPlaceHolderValue(const std::string& placeHolderValue) {
  if (auto label = engine::As<engine::Label>(Placeholder())) label->SetText(placeHolderValue);
}

REGISTER(WebGlInputField);
