#pragma once
#include "game/arena/fwd.h"
#include "game/framework/window/ScreenBase.h"

class PaymentAlertPopup;

// The popups of the arena. Not lazy: the first opponent list fills two of them.
class SabbathPopupScreen : public ScreenBase {
public:
  // Templates, until the initialisation has made them.
  engine::Ref<::PaymentAlertPopup> PaymentAlertPopup;
  engine::Ref<::SabbathVictoryPointPopup> SabbathVictoryPointPopup;
  engine::Ref<::SabbathHistoryPopup> SabbathHistoryPopup;
  engine::Ref<::SabbathRankRewardPopup> SabbathRankRewardPopup;
  engine::Ref<::SabbathRankingPopup> SabbathRankingPopup;
  engine::Ref<::SabbathOpponentUpdatePopup> SabbathOpponentUpdatePopup;
  engine::Ref<::SabbathDailyBonusPopup> SabbathDailyBonusPopup;

  void OnInitialization() override;

  FIELDS_ON(ScreenBase, PaymentAlertPopup, SabbathVictoryPointPopup, SabbathHistoryPopup, SabbathRankRewardPopup,
            SabbathRankingPopup, SabbathOpponentUpdatePopup, SabbathDailyBonusPopup)
};
