/*
 * Builds one cell from the prefab for each reward, under a common root.
 */
#include "game/arena/opponents/SabbathVictoryPointPopup.h"

#include "game/arena/opponents/SabbathVictoryPointCell.h"

REGISTER(SabbathVictoryPointPopup);

SabbathVictoryPointPopup& SabbathVictoryPointPopup::SetData(
    const std::vector<engine::Rec<CorvaneServer::SabbathVictoryRewardResponse>>& list) {
  // Existing children mean the list is built, and a second pass would double it.
  if (_cellRoot->ChildCount() > 0) return *this;
  for (const auto& reward : list) AddCorvaneBehaviour(_sabbathVictoryPointCellPrefab, _cellRoot)->SetData(reward);
  return *this;
}
