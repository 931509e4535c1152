/*
 * Puts the line into the data type that TextToolTipComponent looks for and hands it to the base.
 */
#include "game/framework/tooltip/TextToolTip.h"

#include "game/framework/tooltip/TextToolTipComponent.h"

void TextToolTip::SetData(const std::string& text) {
  auto data = std::make_shared<TextToolTipComponent::TextToolTipData>();
  data->TextString = text;
  SetToolTipData(data);
}

REGISTER(TextToolTip);
