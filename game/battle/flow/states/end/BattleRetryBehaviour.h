#pragma once
#include "game/battle/flow/states/BattleStateTurnBehaviourBase.h"

class BattleRetryPopUp;

// Stands between a lost battle and its defeat: jewels may bring the party back.
class BattleRetryBehaviour : public BattleStateTurnBehaviourBase {
private:
  enum class Decision { Retry, Retire, AskAgain };

  engine::Routine Execute() override;
  // Time stands until it is answered.
  engine::Stream<Decision> RequestRetryByJewel();
  engine::Routine RequestRetry();
  void ReviveUnits();

  engine::Ref<BattleRetryPopUp> _paymentPopupTemplate;
  engine::Ref<BattleRetryPopUp> _paymentPopup;
  float _rivivalDuration = 0;  // seconds in which the party gets up
  FIELDS_ON(BattleStateTurnBehaviourBase, _paymentPopupTemplate, _rivivalDuration)
};
