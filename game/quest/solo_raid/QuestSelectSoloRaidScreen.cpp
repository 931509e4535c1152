#include "game/quest/solo_raid/QuestSelectSoloRaidScreen.h"

#include "game/quest/solo_raid/SoloRaidDropDetailPopup.h"
#include "game/quest/solo_raid/SoloRaidQuestPanel.h"
#include "game/quest/solo_raid/SoloRaidScoreRankingPopup.h"
#include "game/widgets/fit/FollowScreen.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(QuestSelectSoloRaidScreen);

void QuestSelectSoloRaidScreen::OnInitialization() {
  QuestChapterScreenBase::OnInitialization();
  SetParentAndRootAndInitializationUis(*this, {_soloRaidQuestPanel, _backgroundImage});
  // Of a picture that is wider than the window, the share that goes at the left: the boss stays clear of the panel.
  FollowScreen(*this, [this] { _backgroundImage->RectTransform()->SetPivot({IsTallWindow() ? 0 : 0.3f, 0.5f}); });
  // Not the stored one: its stage must not be started before the current chapter is known.
  Data().GetSoloRaidStageInfoResponse.Changes().Subscribe(*this, [this](const auto& info) { ShowStage(info); });
  Data().GetSoloRaidScoreRankingResponse.Changes().Subscribe(
      *this, [this](const auto& ranking) { Popups().SoloRaidScoreRankingPopup()->SetData(ranking); });
}

void QuestSelectSoloRaidScreen::OnShow() {
  QuestChapterScreenBase::OnShow();
  ShowUis({_soloRaidQuestPanel, _backgroundImage});
}

void QuestSelectSoloRaidScreen::OnHide() { HideUis({_soloRaidQuestPanel, _backgroundImage}); }

void QuestSelectSoloRaidScreen::LoadChapter(const QuestChapterRecord& chapter) {
  Controller().GetSoloRaidStageInfo(_questKind, chapter->ChapterId).OnFailed(*this, [this] { Uncover(); });
}

void QuestSelectSoloRaidScreen::ShowStage(const engine::Rec<CorvaneServer::SoloRaidGetStageInfoResponse>& info) {
  _soloRaidQuestPanel->SetStageData(info);
  _backgroundImage->Load(info->ChapterTopAssetName, {*this, [this] { SetIsReady(true); }});
  if (info->RewardInfo.Has()) Popups().SoloRaidDropDetailPopup()->SetData(info->RewardInfo, info->BossName);
}
