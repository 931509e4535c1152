/*
 * Makes the mission popups from their templates and shows the received rewards.
 */
#include "game/services/mission/MissionPopupScreen.h"

#include "game/battle/result/reward/ResultMoukoListPopup.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/services/mission/MissionDetailPopup.h"
#include "game/services/mission/MissionPopup.h"
#include "game/widgets/item/ClientMoukoListPanel.h"

REGISTER(MissionPopupScreen);

void MissionPopupScreen::OnInitialization() {
  // Until this has run, the fields still name the templates, so showing a popup or subscribing to
  // it must come later.
  Make(MissionPopup, MissionDetailPopup, MissionReceiveResultPopup);
  Show();
}

void MissionPopupScreen::ShowRewards(const std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>& items) {
  // The one result popup is filled anew for each receipt, before it is shown.
  Common::PopUp().Custom(MissionReceiveResultPopup).SetData(ToMoukoList(items)).Show();
}
