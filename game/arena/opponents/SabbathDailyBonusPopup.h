#pragma once
#include "game/arena/fwd.h"
#include "game/framework/popup/PopUp.h"

class SabbathDailyBonusCell;

// What the first wins of a day bring on top.
class SabbathDailyBonusPopup : public PopUp {
public:
  void OnInitialization() override;

  // It keeps the first list that has rewards.
  SabbathDailyBonusPopup& SetData(const OpponentListRecord& data);

private:
  engine::Ref<SabbathDailyBonusCell> _sabbathDailyBonusCellPrefab, _sabbathDailyBonusScoreCell;
  engine::Ref<engine::Transform> _cellRoot;
  bool _isFilled = false;

  FIELDS_ON(PopUp, _sabbathDailyBonusCellPrefab, _sabbathDailyBonusScoreCell, _cellRoot)
};
