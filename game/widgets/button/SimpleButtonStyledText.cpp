/*
 * Hides the text's outline while the button is disabled by setting its alpha to 0, and to 1
 * otherwise, where the field asks for it.
 */
#include "game/widgets/button/SimpleButtonStyledText.h"

void SimpleButtonStyledText::Initialization() {
  if (Initialized) return;
  ButtonElementGraphic::Initialization();
  if (!_dropsOutlineWhenDisabled) return;
  StateProperty.Subscribe(*this, [this](ButtonState state) {
    Text()->SetOutlineColor(Text()->OutlineColor().WithAlpha(state == ButtonState::Disabled ? 0 : 1));
  });
}

REGISTER(SimpleButtonStyledText);
