/*
 * Sets the toggle back to Default on deactivation, provided it exists and is initialized.
 */
#include "game/gacha/pickup/GachaThumbnailCell.h"

#include "game/widgets/button/ToggleButton.h"

REGISTER(GachaThumbnailCell);

void GachaThumbnailCell::OnDeactivate() {
  if (Toggle && Toggle->Initialized) Toggle->SetState(ToggleButton::ToggleButtonState::Default);
}
