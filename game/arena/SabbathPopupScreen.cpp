/*
 * Makes the arena's popups as tasks of the screen, and hands along the callback that shows it.
 */
#include "game/arena/SabbathPopupScreen.h"

#include "game/arena/opponents/SabbathDailyBonusPopup.h"
#include "game/arena/opponents/SabbathOpponentUpdatePopup.h"
#include "game/arena/opponents/SabbathVictoryPointPopup.h"
#include "game/arena/records/SabbathHistoryPopup.h"
#include "game/arena/records/SabbathRankRewardPopup.h"
#include "game/arena/records/SabbathRankingPopup.h"
#include "game/shop/payment/PaymentAlertPopup.h"

REGISTER(SabbathPopupScreen);

void SabbathPopupScreen::OnInitialization() {
  // A new popup needs its place here as well as its field: left out, the field would keep the
  // template it begins with.
  AddTaskList(Making(PaymentAlertPopup, SabbathVictoryPointPopup, SabbathHistoryPopup, SabbathRankRewardPopup,
                     SabbathRankingPopup, SabbathOpponentUpdatePopup, SabbathDailyBonusPopup),
              {*this, [this] { Show(); }});
}
