/*
 * Lists past battles, filtered by two toggles. SetData keeps the full list, and RefreshScroller
 * derives the rows from it again after each toggle change.
 */
#include "game/arena/records/SabbathAttackHistoryPanel.h"

#include "game/arena/parts/SabbathListScroller.h"
#include "game/arena/records/SabbathAttackHistoryCellView.h"
#include "game/net/records/Arena.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(SabbathAttackHistoryPanel);

void SabbathAttackHistoryPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_sabbathAttackHistoryListScroller, _attackButton, _defenseButton});
  for (auto& filter : {_attackButton, _defenseButton}) {
    filter->OnStateChangedAsObservable().Subscribe(*this, [this] { RefreshScroller(); });
  }
}

void SabbathAttackHistoryPanel::OnShow() {
  ShowUis({_sabbathAttackHistoryListScroller, _attackButton, _defenseButton});
}

void SabbathAttackHistoryPanel::SetData(const SabbathUserRecords& battles) {
  _allData = battles;
  RefreshScroller();
}

void SabbathAttackHistoryPanel::RefreshScroller() {
  // Works on a copy, so that battles filtered out now can return later.
  SabbathUserRecords battles = _allData;
  // Filters only when the toggles differ. With attack alone selected, attacks is true and the
  // defences go; with defence alone it is false and the attacks go.
  if (bool attacks = _attackButton->IsSelected(); attacks != _defenseButton->IsSelected()) {
    std::erase_if(battles, [=](const SabbathUserRecord& battle) { return battle->IsAttack != attacks; });
  }
  _sabbathAttackHistoryListScroller->SetRows<SabbathAttackHistoryCellView>(std::move(battles));
}
