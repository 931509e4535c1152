/*
 * Feeds the count panel with the user's card containers and their maximum, and opens the matching
 * extension popup from the plus button.
 */
#include "game/card/slots/CardContainerCountPanel.h"

#include "game/card/slots/CardContainerExtensionPopup.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/CommonResponse.h"

REGISTER(CardContainerCountPanel);

void CardContainerCountPanel::FollowCount() {
  Common::Data().User().CardContainerCount.Subscribe(*this, [this](const auto& count) {
    // An empty value leaves the last count on show.
    if (count.Has()) ShowCount(count->UserCardContainerCount, count->MaxUserCardContainerCount);
  });
}

void CardContainerCountPanel::OpenExtension() { Common::PopUp().CardContainerExtention().Show(); }
