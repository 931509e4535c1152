/*
 * Writes header and text into their graphics and fits the height of the body to them.
 */
#include "game/framework/tooltip/CommonToolTipComponent.h"

#include "engine/text/TextGraphic.h"

CommonToolTipComponent& CommonToolTipComponent::SetData(const ToolTipDataBase* toolTipData) {
  // Null or data of another type leaves the texts as they are.
  if (auto* data = dynamic_cast<const CommonToolTipData*>(toolTipData)) {
    _headerText->SetText(data->HeaderString);
    _flavorText->SetText(data->FlavorString);
  }
  if (!_headerRect) return *this;
  float flavorHeight = _flavorText->Text().empty() ? 0 : _flavorText->PreferredHeight();
  // A header of 30 and a text of 40 give 30 + 40 + 2 * 10 = 90; without a text it is 50.
  RectTransform()->SetHeight(_headerText->RectTransform()->Rect().Height + flavorHeight + 2 * TextPadding);
  return *this;
}

REGISTER(CommonToolTipComponent);
