/*
 * Ties four buttons to the tower list and disables them at its ends. Clicks go to MoveScroller,
 * which moves the list; a check in each frame reads the list's position back and decides which
 * buttons can be used.
 */
#include "game/event/tower/TowerEventQuestListScrollerPanel.h"

#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(TowerEventQuestListScrollerPanel);

void TowerEventQuestListScrollerPanel::OnInitialization() {
  using enum TowerEventQuestStageListScroller::ScrollJumpKind;
  SetParentAndRootAndInitializationUis(*this, {_stageListScroller, _topButton, _upButton, _downButton, _bottomButton});
  for (auto [button, kind] :
       {std::pair{_topButton, MoveTop}, {_upButton, MoveUp}, {_downButton, MoveDown}, {_bottomButton, MoveBottom}}) {
    button->OnEnabledClickAsObservable().Subscribe(*this, [this, kind] { _stageListScroller->MoveScroller(kind); });
  }
  engine::EveryFrame()
      .Select([this] {
        // The margins count a list close to its end as being there: at 0.05 only down works, at
        // 0.5 both ways, at 0.95 only up.
        float position = _stageListScroller->Scroller->NormalizedScrollPosition();
        return std::pair(position >= 0.1f, position <= 0.9f);
      })
      .Distinct()
      .Subscribe(*this, [this](std::pair<bool, bool> ways) { SetEnabledButtons(ways.first, ways.second); });
}

void TowerEventQuestListScrollerPanel::OnShow() {
  ShowUis({_stageListScroller, _topButton, _upButton, _downButton, _bottomButton});
}

void TowerEventQuestListScrollerPanel::SetEnabledButtons(bool up, bool down) {
  for (auto& button : {_topButton, _upButton}) button->SetInteractable(up);
  for (auto& button : {_downButton, _bottomButton}) button->SetInteractable(down);
}
