/*
 * Shows one row per depth from a pool that grows to the longest list so far and is reused for
 * shorter ones.
 */
#include "game/quest/weekday/DayOfWeekDropInfoPanel.h"

#include "game/quest/weekday/QuestStageDropInfoCell.h"

REGISTER(DayOfWeekDropInfoPanel);

void DayOfWeekDropInfoPanel::SetRewardList(
    const std::vector<engine::Rec<CorvaneServer::QuestSelectorWeekdayStageRewardResponse>>& depths) {
  while (_infoCellList.size() < depths.size()) {
    // The stripe is fixed when a row is made, since its place never changes: rows 1, 3 and 5 get
    // it.
    bool isOdd = _infoCellList.size() % 2 == 1;
    _infoCellList.push_back(AddCorvaneBehaviour(_rowTemplate, _contentRoot)->SetAlternateBg(isOdd));
  }
  // With 5 rows in the pool and 3 depths, rows 0 to 2 are filled and rows 3 and 4 hidden.
  for (size_t i = 0; i < _infoCellList.size(); i++) {
    if (i < depths.size()) _infoCellList[i]->SetData(depths[i]);
    _infoCellList[i]->SetVisible(i < depths.size());
  }
}
