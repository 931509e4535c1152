/*
 * Shows a stage as a battle or as an episode and leads a tap onwards. SetData stores the data,
 * connects the buttons on its first call, then sets the marks, the reward and the body that fits
 * the stage. Tap handlers read _cellData when they run, so a cell that is filled again acts on its
 * new stage. A battle is handed to the window, while an episode goes through InitializeStage and
 * is played once that has answered.
 */
#include "game/quest/lists/QuestStageCellView.h"

#include "engine/text/TextGraphic.h"
#include "game/boot/AnalyticsTrackHelper.h"
#include "game/boot/AnalyticsUtility.h"
#include "game/core/define/Analytics.h"
#include "game/core/define/Mouko.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Common.h"
#include "game/quest/QuestDeparture.h"
#include "game/quest/QuestSelectController.h"
#include "game/quest/QuestSelectData.h"
#include "game/quest/QuestSelectWindow.h"
#include "game/story/select/EpisodeTexts.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/ClientMoukoCell.h"

REGISTER(QuestStageCellView);

namespace {

void PlayStageEpisode(QuestSelectData& data, const QuestStageRecord& stage) {
  // With kind value 1, chapter "3" and episode "12" the path is "quest/1/3/read/12". Kind and
  // chapter are those current when the answer comes, the stage is the one that was tapped.
  std::string kind = std::to_string(static_cast<int>(data.CurrentQuestKind.Value()));
  QuestDeparture::LoadEpisodeScene(stage->EpisodeAssetName,
                                   "quest/" + kind + "/" + data.CurrentChapterId() + "/read/" + stage->EpisodeId);
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Quest::PlayMainQuest);
  // There may be no helper, and then only the event above is tracked.
  if (AnalyticsTrackHelper* helper = AnalyticsUtility::TrackHelper()) helper->PlayMainQuest(stage->StageId);
}

// Whether it waits to be cleared.
bool IsNextStage(const QuestStageRecord& stage) { return stage->HasReleased && !stage->HasCleared; }

}  // namespace

void QuestStageCellView::SetData(const QuestStageCellData& data) {
  _cellData = data;
  InitializeButtons();
  ShowMarks();
  ShowFirstReward();
  // The two flags are opposite, so a cell that showed the other kind before keeps nothing of it.
  BattleCell.Body->SetActive(data.Stage->IsBattle);
  EpisodeCell.Body->SetActive(!data.Stage->IsBattle);
  data.Stage->IsBattle ? ShowBattle() : ShowEpisode();
}

// Once: the taps read the stage that the cell shows then.
void QuestStageCellView::InitializeButtons() {
  // This one button's flag stands for all three, which are initialized together. Without the check
  // each SetData would subscribe again, and one tap would act several times.
  if (EpisodeCell.Button->Initialized) return;
  ComponentUiBase::InitializationUis({BattleCell.Button, BattleCell.NextButton, EpisodeCell.Button});
  for (auto& button : {BattleCell.Button, BattleCell.NextButton}) {
    button->OnEnabledClickAsObservable().Subscribe(*this, [this] { GoToUnitSelect(); });
  }
  // Not OnEnabledClick, as for battles: GoToEpisode has an answer for a closed episode too.
  EpisodeCell.Button->OnClickAsObservable().Subscribe(*this, [this] { GoToEpisode(); });
}

void QuestStageCellView::ShowMarks() {
  const QuestStageRecord& stage = _cellData.Stage;
  _clearIcon->SetActive(stage->HasCleared);
  _lockedIcon->SetActive(!stage->HasReleased && !stage->HasCleared);  // they share a place
  for (auto& object : _nextObjects) object->SetActive(IsNextStage(stage));
  // These go by release alone, unlike the icon: a stage that is cleared but not released shows the
  // clear icon and these objects together.
  for (auto& object : _lockedObjects) object->SetActive(!stage->HasReleased);
}

void QuestStageCellView::ShowFirstReward() {
  const QuestStageRecord& stage = _cellData.Stage;
  // The order matters, as front() must not be called on an empty list. A first reward without an
  // icon name counts as no reward.
  bool hasReward = !stage->FirstRewardList.empty() && !stage->FirstRewardList.front()->IconAssetName.empty();
  ClientMoukoCell->Initialization();
  ClientMoukoCell->SetVisible(hasReward);
  _rewardGetIcon->SetActive(hasReward && stage->HasCleared);
  // Past this point the list is known to have a first entry.
  if (!hasReward) return;
  SetMouko(Define::ToMouko(stage->FirstRewardList.front()));
  ClientMoukoCell->SetDisableState(!stage->HasReleased);
}

void QuestStageCellView::ShowBattle() {
  const QuestStageRecord& stage = _cellData.Stage;
  BattleCell.NextButton->SetVisible(IsNextStage(stage));
  // One of the two buttons is visible at a time: NextButton for a released stage not yet cleared,
  // this one for the rest.
  BattleCell.Button->SetVisible(!IsNextStage(stage));
  // NextButton needs no such line, since it is shown for released stages only.
  BattleCell.Button->SetInteractable(stage->HasReleased);
  for (auto& text : {BattleCell.StaminaText, BattleCell.NextStaminaText}) text->SetText(std::to_string(stage->Stamina));
  // The number wraps into a line of its own.
  BattleCell.NumberText->SetText(_cellData.Kind == CorvaneServer::QuestKind::Main
                                     ? "BATTLE <size=24>" + NumberInStory() + "</size>"
                                     : "STAGE\n<size=24>" + std::to_string(stage->StageNumber) + "</size>");
  BattleCell.NameText->SetText(stage->StageName);
  // The hint comes before the boss label, so a closed boss stage shows the hint. In BoxGacha a
  // closed stage keeps its battle label instead.
  bool waitsForAnother = !stage->HasReleased && _cellData.Kind != CorvaneServer::QuestKind::BoxGacha;
  BattleCell.KindText->SetText(waitsForAnother       ? "前のクエストをクリアすると開きます"
                               : stage->IsBossBattle ? "<color=lack>ボスバトル</color>"
                                                     : "バトル");
}

void QuestStageCellView::ShowEpisode() {
  const QuestStageRecord& stage = _cellData.Stage;
  EpisodeCell.Button->Show();
  EpisodeCell.Button->SetInteractable(stage->HasReleased);
  EpisodeCell.EpisodeTitleText->SetText(stage->EpisodeName);
  EpisodeCell.EpisodeNumberText->SetText(NumberInStory());
  EpisodeCell.NormalIconObject->SetActive(!stage->IsRScene);
  EpisodeCell.RIconObject->SetActive(stage->IsRScene);
}

std::string QuestStageCellView::NumberInStory() const {
  // The chapter is the window's current one, not a part of the stage. RootWindow has to be an
  // IQuestSelectWindow for episodes and for battles of the main story, which ask for this number
  // while they are drawn.
  std::string chapterId = engine::As<IQuestSelectWindow>(_cellData.RootWindow)->QuestSelectData()->CurrentChapterId();
  return (chapterId.empty() ? "" : chapterId + "-") + std::to_string(_cellData.Stage->StageNumber);
}

void QuestStageCellView::GoToUnitSelect() {
  // In a window of another type the tap does nothing.
  if (auto window = engine::As<IQuestSelectWindow>(_cellData.RootWindow))
    window->ChooseStage(_cellData.Kind, _cellData.Stage);
}

// Plays a released episode after InitializeStage has answered, and explains the condition for a
// closed one. The answer is tied to the window and not to the cell, and the stage is copied at the
// tap.
void QuestStageCellView::GoToEpisode() {
  // The concrete window is asked for here, where GoToUnitSelect makes do with the interface; in
  // another window nothing happens, not even the message for a closed episode.
  auto window = engine::As<QuestSelectWindow>(_cellData.RootWindow);
  if (!window) return;
  if (!_cellData.Stage->HasReleased) {
    Common::PopUp().Info(EpisodeText(Define::Episode::TextKey::TitleChapterReleaseCondition)).Show();
    return;
  }
  // The cell may show another stage when the answer comes.
  window->QuestSelectController()
      ->InitializeStage(0, _cellData.Stage->StageId, CorvaneServer::QuestKind::Main)
      .Holding(Hold::Button(EpisodeCell.Button))
      .Subscribe(*window, [window, stage = _cellData.Stage] { PlayStageEpisode(*window->QuestSelectData(), stage); });
}
