/*
 * Fills a panel from a solo raid stage response and wires its three buttons. SetData keeps the
 * stage in _stage and publishes it as CurrentStageData; the battle button and the ranking request
 * read _stage later, so SetData has to come before either is used. The start button follows the
 * number of challenges left, and a tap on it while it is disabled explains why.
 */
#include "game/quest/solo_raid/SoloRaidStagePanel.h"

#include "engine/text/TextGraphic.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/quest/solo_raid/SoloRaidDropDetailPopup.h"
#include "game/quest/solo_raid/SoloRaidScoreRankingPopup.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(SoloRaidStagePanel);

void SoloRaidStagePanel::OnInitialization() {
  InitializationUis({_battleStartButton, _scoreRankingButton, _dropDetailButton});
  _battleStartButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Window().ChooseStage(Data().CurrentQuestKind.Value(), _stage); });
  _battleStartButton->OnDisabledClickAsObservable().Subscribe(
      *this, [] { Common::PopUp().Info("本日の残り回数がありません。\nまた明日挑戦しよう！").Show(); });
  _scoreRankingButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, OpenRanking()); });
  _dropDetailButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Custom(Popups().SoloRaidDropDetailPopup()).Show(); });
}

void SoloRaidStagePanel::OnShow() { ShowUis({_battleStartButton, _scoreRankingButton, _dropDetailButton}); }

void SoloRaidStagePanel::SetData(const engine::Rec<CorvaneServer::SoloRaidGetStageInfoResponse>& info) {
  _stage = info->Stage;
  _bossNameText->SetText(info->BossName);
  _bossLevelText->SetText("LV " + std::to_string(info->BossLevel));
  _maxScoreText->SetText(std::to_string(info->MaxScore));
  _rewardSlotCountText->SetText(std::to_string(info->BonusRewardSlotNumber));
  _rewardNextLevelText->SetText("(次回 LV" + std::to_string(info->NextBonusRewardLevel) + " で解放)");
  // A next level of 0 hides the line, so the "LV0" that was just written into it is not seen.
  _rewardNextLevelText->SceneObject()->SetActive(info->NextBonusRewardLevel != 0);
  _leftChallengeCountText->SetText("本日あと  " + std::to_string(info->LeftChallengeCount) + "回");
  _limitTurnCountText->SetText(std::to_string(info->LimitTurn));
  _staminaText->SetText(std::to_string(_stage->Stamina));
  // With 1 challenge left the button is live; with 0 its taps go to the disabled stream and bring
  // up the notice wired in OnInitialization.
  _battleStartButton->SetInteractable(info->LeftChallengeCount >= 1);
  Data().CurrentStageData.Set(_stage);
}

engine::Routine SoloRaidStagePanel::OpenRanking() {
  // A local of the routine, so the hold on the button lasts over the await and ends when the
  // routine does.
  Hold lock = Hold::Button(_scoreRankingButton);
  co_await Controller().GetSoloRaidScoreRanking(CorvaneServer::QuestKind::SoloRaid, _stage->StageId);
  Common::PopUp().Custom(Popups().SoloRaidScoreRankingPopup()).Show();
}
