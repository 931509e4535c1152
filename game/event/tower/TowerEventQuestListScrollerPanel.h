/*
 * Declares the panel of floors and its four move buttons. SetStageList passes the floors straight
 * to the scroller, which sorts them and splits them into rows.
 */
#pragma once
#include "game/event/tower/TowerEventQuestStageListScroller.h"
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// The floors, with the four buttons that move them.
class TowerEventQuestListScrollerPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;
  void SetStageList(const std::vector<TowerFloor>& floors) { _stageListScroller->SetStageData(floors); }
  // Each flag switches two buttons, the single step and the jump to the end.
  void SetEnabledButtons(bool up, bool down);

private:
  engine::Ref<TowerEventQuestStageListScroller> _stageListScroller;
  engine::Ref<SimpleButton> _topButton, _upButton, _downButton, _bottomButton;

  FIELDS_ON(SimplePanel, _stageListScroller, _topButton, _upButton, _downButton, _bottomButton)
};
