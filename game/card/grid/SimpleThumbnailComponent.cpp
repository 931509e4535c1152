/*
 * Opens a popup for the thumbnail's card on a tap, provided there is a toggle and a card, and
 * clears the selection on deactivation.
 */
#include "game/card/grid/SimpleThumbnailComponent.h"

#include "game/card/detail/CommonCardDetailPopup.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(SimpleThumbnailComponent);

void SimpleThumbnailComponent::OnInitialization() {
  CardThumbnailColumnCellBase::OnInitialization();
  if (!Toggle) return;
  Toggle->FreezeInteraction = true;
  ButtonDisposable.Subscribe(Toggle->OnClickAsObservable(), *this, [this] {
    if (UserCardData.Has()) Common::PopUp().Card(UserCardData, true).Show();
  });
}

void SimpleThumbnailComponent::OnDeactivate() {
  // Deactivation can come before the toggle is initialized.
  if (Toggle && Toggle->Initialized) SetSelectedState(false);
}
