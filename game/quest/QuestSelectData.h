#pragma once
#include "game/framework/component/DataBase.h"
#include "game/net/records/Quests.h"
#include "game/quest/fwd.h"

// What the player has chosen so far, and the last answer of each kind. Nothing clears an answer when the screens
// change: a new subscriber first gets that of the last visit.
class QuestSelectData : public DataBase {
public:
  template <class T>
  using Answer = engine::Rx<engine::Rec<T>>;

  engine::Rx<CorvaneServer::QuestKind> CurrentQuestKind;
  engine::Rx<QuestChapterRecord> CurrentChapterData;
  engine::Rx<QuestStageRecord> CurrentStageData;
  engine::Rx<CorvaneServer::QuestDifficultyKind> CurrentDifficulty{CorvaneServer::QuestDifficultyKind::Normal};
  engine::Rx<std::vector<CorvaneServer::QuestDifficultyKind>> CurrentSelectableDifficulty;

  Answer<CorvaneServer::QuestSelectorGetQuestListResponse> QuestSelectorGetQuestListResponse;
  Answer<CorvaneServer::QuestSelectorGetChapterListResponse> QuestSelectorGetChapterListResponse;
  Answer<CorvaneServer::QuestSelectorGetStageListResponse> QuestSelectorGetStageListResponse;
  Answer<CorvaneServer::QuestSelectorGetRewardListResponse> QuestSelectorGetRewardListResponse;
  Answer<CorvaneServer::QuestSelectorGetWeekdayQuestInformationListResponse> GetWeekdayQuestInformationListResponse;
  Answer<CorvaneServer::SoloRaidGetStageInfoResponse> GetSoloRaidStageInfoResponse;
  Answer<CorvaneServer::SoloRaidGetScoreRankingResponse> GetSoloRaidScoreRankingResponse;
  Answer<CorvaneServer::QuestSelectorGetChapterMissionCategoryListResponse> GetChapterMissionCategoryListResponse;
  Answer<CorvaneServer::QuestSelectorGetSpecialEffectCardListResponse> GetSpecialEffectCardListResponse;

  // Of the challenge dungeons, in their order.
  std::vector<engine::Rec<CorvaneServer::MissionCategoryResponse>> MissionCategoryList() const;
  // "" without a current chapter.
  const std::string& CurrentChapterId() const { return CurrentChapterData.Value()->ChapterId; }

  // The values of one of the members, without those in which it is empty.
  template <class T>
  static engine::Stream<engine::Rec<T>> Filled(const Answer<T>& value) {
    return value.Where([](const engine::Rec<T>& record) { return record.Has(); });
  }

  FIELDS_ON(DataBase)
};
