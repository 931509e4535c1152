/*
 * Keeps the categories and fills a tab for each cell the list asks for. A tapped tab is only
 * announced through _onChosen; the listener is the one to change the current category in
 * MissionData.
 */
#include "game/services/mission/MissionCategoryScroller.h"

#include "game/framework/window/WindowBase.h"
#include "game/services/mission/MissionCategoryCellView.h"
#include "game/services/mission/MissionData.h"
#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(MissionCategoryScroller);

void MissionCategoryScroller::OnInitialization() {
  _missionData = RootWindow->GetData<MissionData>();
  _toggleButtonGroup->Initialization();
}

void MissionCategoryScroller::SetCategoryData(
    const CorvaneServer::MissionGetMissionCategoryListResponse& missionCategoryList) {
  _categories = missionCategoryList.MissionCategoryList;
  Scroller->ReloadDataWithNoResize();
}

engine::Ref<engine::ListCell> MissionCategoryScroller::CellTemplate() const {
  // FillCell casts either template's cell to MissionCategoryCellView, so the challenge template
  // must be one too.
  return _missionData->IsChallenge ? _challengeCellTemplate : RowScroller::CellTemplate();
}

void MissionCategoryScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  auto& tab = dynamic_cast<MissionCategoryCellView&>(cell);
  const Category& category = _categories[dataIndex];
  tab.SetData(*category);
  tab.SetChoice(_toggleButtonGroup, _missionData->IsCurrent(*category),
                {*this, [this, category] { _onChosen.Next(category); }});
}
