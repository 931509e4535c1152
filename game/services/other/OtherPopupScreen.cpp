#include "game/services/other/OtherPopupScreen.h"

#include "game/boot/TitleContactPopup.h"
#include "game/services/other/invite/InviteCampaignPopup.h"
#include "game/services/other/invite/InviteFriendListPopup.h"
#include "game/services/other/serial/SerialCodePopup.h"
#include "game/shop/jewel/PaymentJewelHistoryPopup.h"

REGISTER(OtherPopupScreen);

// One a frame: all are there before the change of windows has uncovered the menu.
void OtherPopupScreen::OnInitialization() {
  SetIsReady(true);
  Show();
  AddTaskList(
      Making(SerialCodePopup, TitleContactPopup, InviteCampaignPopup, InviteFriendListPopup, PaymentJewelHistoryPopup));
}
