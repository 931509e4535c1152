/*
 * Fills one floor's button from its server record and sends a click on to the window.
 * OnInitialization prepares the button and the reward cell, and SetData can then be called again
 * whenever the floor changes.
 */
#include "game/event/tower/TowerStageButton.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Mouko.h"
#include "game/event/tower/TowerEventWindow.h"
#include "game/net/records/Common.h"
#include "game/net/records/Events.h"
#include "game/net/records/Quests.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/ClientMoukoCell.h"

REGISTER(TowerStageButton);

void TowerStageButton::OnInitialization() {
  Button->Initialization();
  _firstReward->Initialization();
}

void TowerStageButton::SetData(const CorvaneServer::TowerStageResponse& floor,
                               const engine::Ref<TowerEventWindow>& window) {
  const QuestStageRecord& stage = floor.Stage;
  Button->SetInteractable(stage->HasReleased);
  StaminaText->SetText(std::to_string(stage->Stamina));
  NameText->SetText(std::to_string(stage->StageNumber));
  _clearIcon->SetActive(stage->HasCleared);
  _readyIcon->SetActive(floor.IsReady);
  _lockIcon->SetActive(!stage->HasReleased);
  // The order of the tests matters: front() may only be asked of a list that is not empty. A first
  // reward whose icon name is "" counts as none.
  bool hasReward = floor.IsDisplayFirstReward && !stage->FirstRewardList.empty() &&
                   !stage->FirstRewardList.front()->IconAssetName.empty();
  _firstReward->SetVisible(hasReward);
  // Without a reward the cell is only hidden and keeps its former content.
  if (hasReward) _firstReward->SetMouko(Define::ToMouko(stage->FirstRewardList.front()));
  // The lambda copies the window's reference and the stage record, because the parameters are gone
  // by the time of a click.
  _nextButtonDisposable.Subscribe(Button->OnEnabledClickAsObservable(), *this,
                                  [window, stage] { window->ChooseStage(CorvaneServer::QuestKind::Tower, stage); });
}
