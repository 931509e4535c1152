/*
 * Writes the line into its graphic, if the data is of its own type, and sets the height.
 */
#include "game/framework/tooltip/TextToolTipComponent.h"

#include "engine/text/TextGraphic.h"

TextToolTipComponent& TextToolTipComponent::SetData(const ToolTipDataBase* toolTipData) {
  if (auto* data = dynamic_cast<const TextToolTipData*>(toolTipData)) _flavorText->SetText(data->TextString);
  // The text is not measured: the height comes from the padding alone.
  RectTransform()->SetHeight(2 * TextPadding);
  return *this;
}

REGISTER(TextToolTipComponent);
