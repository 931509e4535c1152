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
  auto making = [this](auto& popUp) {
    return engine::Callback(*this, [this, &popUp] { popUp = AddCorvaneBehaviour(popUp, Transform()); });
  };
  AddTaskList({making(PaymentAlertPopup), making(SabbathVictoryPointPopup), making(SabbathHistoryPopup),
               making(SabbathRankRewardPopup), making(SabbathRankingPopup), making(SabbathOpponentUpdatePopup),
               making(SabbathDailyBonusPopup)},
              {*this, [this] { Show(); }});
}
