/*
 * Declares the list of mission rows, which MissionPopup refills whenever MissionList changes.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/widgets/list/RowScroller.h"

class MissionWindow;

// The missions of the current category.
class MissionItemScroller : public RowScroller {
public:
  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_missions.size()); }
  // Replaces the missions and reloads the rows; an empty list leaves no cells.
  void SetItemData(const CorvaneServer::MissionGetMissionListResponse& missionList);

private:
  MissionWindow& Window() const;
  void FillCell(engine::ListCell& cell, int dataIndex) override;
  void Receive(const std::string& missionId);
  void ShowDetail(const std::string& detailDescription);

  // The cell index is the index into this vector.
  std::vector<engine::Rec<CorvaneServer::MissionResponse>> _missions;
  FIELDS_ON(RowScroller)
};
