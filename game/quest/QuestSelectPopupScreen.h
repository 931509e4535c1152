#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/quest/fwd.h"

class CommonCardDetailPopup;
class QuestDifficultySelectPopup;
class QuestWeeklySchedulePopup;
class SoloRaidDropDetailPopup;
class SoloRaidScoreRankingPopup;

// The popups of a window that starts quests: Prefab/quest/popup_screen. It makes them one a frame, and at once one
// that is asked for earlier: an answer may be quicker than that.
class QuestSelectPopupScreen : public ScreenBase {
public:
  void OnInitialization() override;

  engine::Ref<::QuestDropDetailPopup> QuestDropDetailPopup();
  engine::Ref<::QuestDifficultySelectPopup> QuestDifficultySelectPopup();
  engine::Ref<::CommonCardDetailPopup> CommonCardDetailPopup();
  engine::Ref<::QuestWeeklySchedulePopup> QuestWeeklySchedulePopup();
  engine::Ref<::QuestEnemyInfoPopup> QuestEnemyInfoPopup();
  engine::Ref<::SoloRaidScoreRankingPopup> SoloRaidScoreRankingPopup();
  engine::Ref<::SoloRaidDropDetailPopup> SoloRaidDropDetailPopup();

private:
  template <class T>
  engine::Ref<T> Made(engine::Ref<T>& popUp);

  // Each names a template until its popup has been made.
  engine::Ref<::QuestDropDetailPopup> _dropDetailPopup;
  engine::Ref<::QuestDifficultySelectPopup> _difficultySelectPopup;
  engine::Ref<::CommonCardDetailPopup> _cardDetailPopup;
  engine::Ref<::QuestWeeklySchedulePopup> _weeklySchedulePopup;
  engine::Ref<::QuestEnemyInfoPopup> _enemyInfoPopup;
  engine::Ref<::SoloRaidScoreRankingPopup> _scoreRankingPopup;
  engine::Ref<::SoloRaidDropDetailPopup> _soloRaidDropDetailPopup;
  FIELDS_ON(ScreenBase, _dropDetailPopup, _difficultySelectPopup, _cardDetailPopup, _weeklySchedulePopup,
            _enemyInfoPopup, _scoreRankingPopup, _soloRaidDropDetailPopup)
};
