/*
 * Makes each popup from its template on first need and keeps the instance in the field that held
 * the template. The getters and the task list both go through Made, so it does not matter which
 * comes first: the later one gets the existing popup back.
 */
#include "game/quest/QuestSelectPopupScreen.h"

#include "game/card/detail/CommonCardDetailPopup.h"
#include "game/quest/drops/QuestDropDetailPopup.h"
#include "game/quest/enemy/QuestEnemyInfoPopup.h"
#include "game/quest/main/QuestDifficultySelectPopup.h"
#include "game/quest/solo_raid/SoloRaidDropDetailPopup.h"
#include "game/quest/solo_raid/SoloRaidScoreRankingPopup.h"
#include "game/quest/weekday/QuestWeeklySchedulePopup.h"

REGISTER(QuestSelectPopupScreen);

void QuestSelectPopupScreen::OnInitialization() {
  // Wraps a getter as a task. The Ref it returns can be dropped, since the field keeps the popup.
  auto making = [this](auto getter) { return engine::Callback(*this, [this, getter] { (this->*getter)(); }); };
  using Self = QuestSelectPopupScreen;
  AddTaskList({making(&Self::QuestDropDetailPopup), making(&Self::QuestDifficultySelectPopup),
               making(&Self::CommonCardDetailPopup), making(&Self::QuestWeeklySchedulePopup),
               making(&Self::QuestEnemyInfoPopup), making(&Self::SoloRaidScoreRankingPopup),
               making(&Self::SoloRaidDropDetailPopup)},
              {*this, [this] { Show(); }});
}

template <class T>
engine::Ref<T> QuestSelectPopupScreen::Made(engine::Ref<T>& popUp) {
  // popUp refers to the field itself, so this assignment replaces the template there. With a copy,
  // each request would make another popup.
  if (engine::IsTemplate(popUp)) popUp = AddCorvaneBehaviour(popUp, Transform());
  return popUp;
}

// The return type is read before the class scope begins and so means the popup's class. Inside the
// class the same name is the method, hence the :: in the header.
engine::Ref<QuestDropDetailPopup> QuestSelectPopupScreen::QuestDropDetailPopup() { return Made(_dropDetailPopup); }

engine::Ref<QuestDifficultySelectPopup> QuestSelectPopupScreen::QuestDifficultySelectPopup() {
  return Made(_difficultySelectPopup);
}

engine::Ref<CommonCardDetailPopup> QuestSelectPopupScreen::CommonCardDetailPopup() { return Made(_cardDetailPopup); }

engine::Ref<QuestWeeklySchedulePopup> QuestSelectPopupScreen::QuestWeeklySchedulePopup() {
  return Made(_weeklySchedulePopup);
}

engine::Ref<QuestEnemyInfoPopup> QuestSelectPopupScreen::QuestEnemyInfoPopup() { return Made(_enemyInfoPopup); }

engine::Ref<SoloRaidScoreRankingPopup> QuestSelectPopupScreen::SoloRaidScoreRankingPopup() {
  return Made(_scoreRankingPopup);
}

engine::Ref<SoloRaidDropDetailPopup> QuestSelectPopupScreen::SoloRaidDropDetailPopup() {
  return Made(_soloRaidDropDetailPopup);
}
