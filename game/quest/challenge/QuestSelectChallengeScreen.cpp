/*
 * Adds a mission button with a badge to the stage list of the challenge quests. Each time
 * transition parameters are set, the chapter mission categories are requested; the response
 * redraws the badge, and later tells the mission window which category to open on.
 */
#include "game/quest/challenge/QuestSelectChallengeScreen.h"

#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"
#include "game/net/records/Missions.h"
#include "game/services/mission/MissionWindow.h"
#include "game/widgets/button/BadgeButton.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(QuestSelectChallengeScreen);

void QuestSelectChallengeScreen::OnInitialization() {
  QuestStageListScreenBase::OnInitialization();
  _missionBadgeButton->Initialization();
  _missionBadgeButton->Button->OnEnabledClickAsObservable().Subscribe(*this, [this] { OpenMissions(); });
  Data().GetChapterMissionCategoryListResponse.Subscribe(*this, [this] { ShowBadge(); });
}

void QuestSelectChallengeScreen::OnShow() {
  QuestStageListScreenBase::OnShow();
  _missionBadgeButton->Show();
}

void QuestSelectChallengeScreen::SetTransitionParams(const ITransitionParams& params) {
  QuestStageListScreenBase::SetTransitionParams(params);
  Controller().GetChapterMissionCategoryList();
}

void QuestSelectChallengeScreen::ShowBadge() {
  int count = 0;
  for (auto& category : Data().MissionCategoryList()) count += category->BadgeCount;
  // An empty text stands for nothing to count: categories with 2 and 3 give "5", while a sum of 0
  // gives "" and not "0".
  _missionBadgeButton->SetBadgeText(count > 0 ? std::to_string(count) : "");
}

void QuestSelectChallengeScreen::OpenMissions() {
  MissionWindow& window = *Common::MainCanvas().MissionWindow();
  for (auto& entry : Data().GetChapterMissionCategoryListResponse.Value()->ChapterMissionCategoryList) {
    // The first entry of the current chapter decides the category; with no match, the window is
    // not given one.
    if (entry->ChapterId != Data().CurrentChapterId()) continue;
    window.SetCurrentMissionCategory(entry->MissionCategory);
    break;
  }
  window.SetEventMissionData(Data().MissionCategoryList(), true);
  window.Show();
  // What was received there can change the counts, so the categories are requested again and the
  // response redraws the badge.
  _missionsClosed.Subscribe(window.OnClosedAfterReceivedAsObservable(), *this,
                            [this] { Controller().GetChapterMissionCategoryList(); });
}
