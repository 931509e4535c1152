/*
 * Wraps a plain string in a new shared data object and hands that to SetToolTipData.
 */
#include "game/framework/TextToolTip.h"

#include "game/framework/TextToolTipComponent.h"

void TextToolTip::SetData(const std::string& text) {
  auto data = std::make_shared<TextToolTipComponent::TextToolTipData>();
  data->TextString = text;
  SetToolTipData(data);
}

REGISTER(TextToolTip);
