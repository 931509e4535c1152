/*
 * Sums up the player's boosters: the number that run and a countdown for the one that ends first.
 * It subscribes to the player's list once, at initialization, and SetData() then sets texts,
 * tooltip and ticking anew for each list.
 */
#include "game/services/booster/BoosterPanel.h"

#include <algorithm>

#include "engine/text/TextGraphic.h"
#include "game/core/TimeUtility.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"
#include "game/services/booster/BoosterList.h"
#include "game/services/booster/BoosterToolTip.h"
#include "game/services/item/ItemWindow.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(BoosterPanel);

void BoosterPanel::OnInitialization() {
  _toolTip->Initialization();
  _plusButton->Initialization();
  _plusButton->OnEnabledClickAsObservable().Subscribe(*this,
                                                      [] { Common::MainCanvas().ItemWindow()->ShowBoosterPopup(); });
  Common::Data().User().BoosterList.Subscribe(*this, [this](auto& list) { SetData(list); });
}

void BoosterPanel::SetVisiblePlusButton(bool visible) { _plusButton->SceneObject()->SetActive(visible); }

void BoosterPanel::SetData(const engine::Rec<CorvaneServer::CommonHeaderBoosterListResponse>& list) {
  // The old countdown would otherwise write over the placeholder when nothing runs any more.
  _timeDisposable.Clear();
  if (!list.Has()) return;
  // Gets the whole list, and before the return for an empty result, so that the tooltip also
  // learns when the last booster has ended.
  _toolTip->SetData(list);
  BoosterList::Boosters running = BoosterList::Running(list->BoosterList);
  _amountText->SetText(running.empty() ? "" : std::to_string(running.size()));
  _timeText->SetText(NoTime);
  if (running.empty()) return;
  // Compares the end times as text, which is their order in time only while all share one format
  // with the largest unit first.
  auto isEarlier = [](auto& a, auto& b) { return a->EndDateTime < b->EndDateTime; };
  auto first = *std::min_element(running.begin(), running.end(), isEarlier);
  auto draw = [this, end = first->EndDateTime] {
    _timeText->SetText(TimeUtility::ConvertToRemainingTime(BoosterList::RemainingTime(end)));
  };
  draw();
  // The tick redraws this one end time; another booster takes its place when SetData() runs again.
  _timeDisposable.Subscribe(engine::Interval(1), *this, draw);
}
