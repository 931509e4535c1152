/*
 * Declares the list of category tabs. Its owner passes the categories in and hears of taps through
 * OnChosenAsObservable.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/widgets/list/RowScroller.h"

class MissionData;

// The categories as tabs, of which the current one is on.
class MissionCategoryScroller : public RowScroller {
public:
  using Category = engine::Rec<CorvaneServer::MissionCategoryResponse>;

  void OnInitialization() override;
  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_categories.size()); }

  // Set the current category in MissionData first: the tabs read it from there as they are filled,
  // and would otherwise mark the wrong one.
  void SetCategoryData(const CorvaneServer::MissionGetMissionCategoryListResponse& missionCategoryList);
  // Also the current one again.
  engine::Stream<Category> OnChosenAsObservable() const { return _onChosen; }

private:
  engine::Ref<engine::ListCell> CellTemplate() const override;
  void FillCell(engine::ListCell& cell, int dataIndex) override;

  // Takes the place of the base class's template while MissionData says IsChallenge.
  engine::Ref<engine::ListCell> _challengeCellTemplate;
  // Handed to the tabs as they are filled, so that they belong to one choice.
  engine::Ref<ToggleButtonGroup> _toggleButtonGroup;
  engine::Ref<MissionData> _missionData;
  // The cell index is the index into this vector.
  std::vector<Category> _categories;
  engine::Subject<Category> _onChosen;
  FIELDS_ON(RowScroller, _challengeCellTemplate, _toggleButtonGroup)
};
