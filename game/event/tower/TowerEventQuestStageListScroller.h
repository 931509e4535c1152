#pragma once
#include "game/event/tower/TowerEventQuestStageCellView.h"
#include "game/widgets/list/RowScroller.h"

// The tower in rows of ten floors, the highest first. The camera of its world rises and sinks with it.
class TowerEventQuestStageListScroller : public RowScroller {
public:
  enum class ScrollJumpKind { MoveTop, MoveUp, MoveDown, MoveBottom };

  void OnInitialization() override;
  // Then it moves to the floor that is to be fought.
  void SetStageData(std::vector<TowerFloor> floors);
  // Not while it moves, nor behind a popup or the chat.
  void MoveScroller(ScrollJumpKind kind);
  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_data.size()); }

private:
  static constexpr size_t FloorsInRow = 10;
  static constexpr float MinCameraPosY = -4.5f, MaxCameraPosY = 4.5f;
  static constexpr float MouseWheelScrollThreshold = 0.05f;

  void FillCell(engine::ListCell& cell, int dataIndex) override;
  void ReadWheel();
  void PlaceCamera();

  std::vector<TowerCellData> _data;
  engine::Ref<engine::Camera> _camera;

  FIELDS_ON(RowScroller)
};
