/*
 * Shows one boss with its rewards and decides which battles can start from here. SetData brings
 * the boss and the part of the standing that the stage answer fixes; ShowStarts adds what the day
 * has left and sets the buttons, so it has to run after SetData. The state of the counted battle
 * buttons and the message behind a disabled one both come from Standing::Obstacle, which keeps
 * them in agreement.
 */
#include "game/raid/detail/TeamRaidTopBossDetailPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/ElementIcon.h"
#include "game/core/define/TeamRaid.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/component/SimplePanel.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/CommonResponse.h"
#include "game/net/records/Quests.h"
#include "game/net/records/TeamRaid.h"
#include "game/raid/TeamRaidController.h"
#include "game/raid/TeamRaidData.h"
#include "game/raid/TeamRaidPopupScreen.h"
#include "game/raid/lists/TeamRaidBattleHistoryPopup.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/gauge/SimpleGauge.h"
#include "game/widgets/item/ClientMouko.h"
#include "game/widgets/item/ClientMoukoListPanel.h"

// Hit points as two numbers and a gauge, which starts at 0 of 1 until SetData brings real values.
class BossHpPanel : public SimplePanel {
public:
  void OnInitialization() override {
    _fillHpImage->Initialization();
    _fillHpImage->TotalValue.Set(1);
    _fillHpImage->SetNextValue(0);
  }

  void SetData(int currentHp, int maxHp) {
    _currentHpText->SetText(std::to_string(currentHp));
    _maxHpText->SetText(std::to_string(maxHp));
    // The total goes first, so the animated value is measured against this boss's maximum: 300 of
    // 1200 ends at a quarter.
    _fillHpImage->TotalValue.Set(static_cast<float>(maxHp));
    _fillHpImage->SetNextValueWithAnimaiton(static_cast<float>(currentHp));
  }

private:
  engine::Ref<SimpleGauge> _fillHpImage;
  engine::Ref<engine::TextGraphic> _currentHpText, _maxHpText;
  FIELDS_ON(SimplePanel, _fillHpImage, _currentHpText, _maxHpText)
};

REGISTER(BossHpPanel);
REGISTER(TeamRaidTopBossDetailPanel);

// The first obstacle found wins. IsCleared only picks the reason for a stage that is not the next
// one. Turns carried over stand in for stamina: in the period, on the next stage, with HasStamina
// false and CarryOverTurns 2, the result is null.
const char* TeamRaidTopBossDetailPanel::Standing::Obstacle() const {
  namespace Reason = Define::TeamRaid::DisableText;
  if (!IsInPeriod) return Reason::TeamRaidNotInPeriod;
  if (!IsNextStage) return IsCleared ? Reason::TeamRaidAlreadyCleared : Reason::TeamRaidCannotChallenge;
  return HasStamina || CarryOverTurns > 0 ? nullptr : Reason::TeamRaidNotEnoughStamina;
}

void TeamRaidTopBossDetailPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(
      *this,
      {_mainBattleButton, _carryOverBattleButton, _demoBattleButton, _battleHistoryButton, _victoryClientMoukoListPanel,
       _damageClientMoukoListPanel, _staminaConsumptionClientMoukoListPanel, _bossHpPanel, _elementIcon});
  SubscribeStart(*_mainBattleButton, false);
  SubscribeStart(*_carryOverBattleButton, false);
  SubscribeStart(*_demoBattleButton, true);
  _battleHistoryButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, OpenHistory()); });
}

void TeamRaidTopBossDetailPanel::SubscribeStart(SimpleButton& button, bool isDemo) {
  button.OnEnabledClickAsObservable().Subscribe(*this, [=, this] {
    // Written on every start from this panel, so a demo chosen earlier does not carry over into a
    // counted battle.
    Data().IsDemoBattle.Set(isDemo);
    Window().ChooseStage(CorvaneServer::QuestKind::TeamRaid, _data->Stage);
  });
  // Reads the standing at the tap, not at subscription, so the message fits the latest header
  // data.
  button.OnDisabledClickAsObservable().Subscribe(*this, [this] {
    if (const char* reason = _standing.Obstacle()) Common::PopUp().Info(reason).Show();
  });
}

void TeamRaidTopBossDetailPanel::SetData(const engine::Rec<CorvaneServer::TeamRaidStageResponse>& data,
                                         const Standing& standing) {
  _data = data;
  _standing = standing;
  _bossNameText->SetText(data->Boss->Name);
  _bossLevelText->SetText(std::to_string(data->Boss->Level));
  _elementIcon->SetElement(data->Boss->ZoomUpBossElement);
  _bossHpPanel->SetData(data->Boss->CurrentHp, data->Boss->MaxHp);
  _victoryClientMoukoListPanel->SetMoukoList(ToMoukoList(data->VictoryRewardList));
  _damageClientMoukoListPanel->SetMoukoList(ToMoukoList(data->DamageRewardList));
  _staminaConsumptionClientMoukoListPanel->SetMoukoList(ToMoukoList(data->StaminaConsumptionRewardList));
  ShowUis({_victoryClientMoukoListPanel, _damageClientMoukoListPanel, _staminaConsumptionClientMoukoListPanel});
}

void TeamRaidTopBossDetailPanel::ShowStarts(const CorvaneServer::CommonHeaderTeamRaidResponse& today) {
  _standing.HasStamina = today.RemainChallengeCount > 0;
  _standing.CarryOverTurns = today.CarryOverTurnCount;
  // Both counted buttons share one condition; the turns left decide which of them is seen. With 2
  // turns the main button is hidden and the count text reads 残り行動回数 2回.
  _mainBattleButton->SetInteractable(!_standing.Obstacle());
  _carryOverBattleButton->SetInteractable(!_standing.Obstacle());
  // A demo needs neither stamina nor the next stage, so the period is the one reason its button
  // can give.
  _demoBattleButton->SetInteractable(_standing.IsInPeriod);
  _mainBattleButton->SetVisible(_standing.CarryOverTurns <= 0);
  _carryOverBattleButton->SetVisible(_standing.CarryOverTurns > 0);
  _carryOverCountText->SetText("残り行動回数 " + std::to_string(_standing.CarryOverTurns) + "回");
}

engine::Routine TeamRaidTopBossDetailPanel::OpenHistory() {
  // Keeps the button held until the list has come, so a second tap does not ask for it again.
  Hold lock = Hold::Button(_battleHistoryButton);
  auto history = co_await Controller().GetBattleHistoryList();
  Common::PopUp().Custom(Popups().TeamRaidBattleHistoryPopup).SetData(*history, *_data->Boss).Show();
}
