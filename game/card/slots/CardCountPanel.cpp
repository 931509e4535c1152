/*
 * Feeds the count panel with the user's cards and their maximum, and opens the card extension
 * popup from the plus button.
 */
#include "game/card/slots/CardCountPanel.h"

#include "game/card/slots/CardExtensionPopup.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/CommonResponse.h"

REGISTER(CardCountPanel);

void CardCountPanel::FollowCount() {
  Common::Data().User().CardCount.Subscribe(*this, [this](const auto& count) {
    // An empty value leaves the last count on show.
    if (count.Has()) ShowCount(count->UserCardCount, count->MaxUserCardCount);
  });
}

void CardCountPanel::OpenExtension() { Common::PopUp().CardExtension().Show(); }
