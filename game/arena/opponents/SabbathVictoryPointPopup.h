#pragma once
#include "game/arena/fwd.h"
#include "game/framework/popup/PopUp.h"

class SabbathVictoryPointCell;

// What a win brings, by rank.
class SabbathVictoryPointPopup : public PopUp {
public:
  // It keeps the first list that is not empty.
  SabbathVictoryPointPopup& SetData(const std::vector<engine::Rec<CorvaneServer::SabbathVictoryRewardResponse>>& list);

private:
  engine::Ref<SabbathVictoryPointCell> _sabbathVictoryPointCellPrefab;
  engine::Ref<engine::Transform> _cellRoot;

  FIELDS_ON(PopUp, _sabbathVictoryPointCellPrefab, _cellRoot)
};
