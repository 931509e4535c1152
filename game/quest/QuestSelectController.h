#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/quest/QuestSelectApi.h"
#include "game/quest/SoloRaidApi.h"
#include "game/quest/fwd.h"

// Asks the server about quests and stores each answer in its window's QuestSelectData before the caller hears of it.
// InitializeStage and GetRecommendDeckList store nothing and work in any window.
class QuestSelectController : public ControllerBase {
public:
  using QuestKind = CorvaneServer::QuestKind;

  ApiCall<CorvaneServer::QuestSelectorGetQuestListResponse> GetQuestList();
  ApiCall<CorvaneServer::QuestSelectorGetChapterListResponse> GetChapterList(QuestKind questKind);
  // The current difficulty follows the answer, after the list.
  ApiCall<CorvaneServer::QuestSelectorGetStageListResponse> GetStageList(QuestKind questKind,
                                                                         const std::string& chapterId,
                                                                         const std::string& questId = "");
  // At the current difficulty.
  ApiCall<CorvaneServer::QuestSelectorGetRewardListResponse> GetRewardList(QuestKind questKind,
                                                                           const std::string& chapterId);
  ApiCall<CorvaneServer::QuestSelectorGetWeekdayQuestInformationListResponse> GetWeekdayQuestInformation();
  // Then asks for the current chapter's stages again.
  ApiCall<> ChangeDifficultyKind(CorvaneServer::QuestDifficultyKind difficulty, const std::string& chapterId,
                                 QuestKind questKind);
  // An episode stage takes deck 0.
  ApiCall<> InitializeStage(int deckNumber, const std::string& stageId, QuestKind questKind, bool isDemo = false);
  ApiCall<CorvaneServer::SoloRaidGetStageInfoResponse> GetSoloRaidStageInfo(QuestKind questKind,
                                                                            const std::string& chapterId,
                                                                            const std::string& questId = "");
  ApiCall<CorvaneServer::SoloRaidGetScoreRankingResponse> GetSoloRaidScoreRanking(QuestKind questKind,
                                                                                  const std::string& stageId);
  ApiCall<CorvaneServer::QuestSelectorGetChapterMissionCategoryListResponse> GetChapterMissionCategoryList();
  ApiCall<CorvaneServer::QuestSelectorGetSpecialEffectCardListResponse> GetSpecialEffectCardList(
      QuestKind kind, const std::string& questId);
  ApiCall<CorvaneServer::QuestSelectorGetRecommendDeckListResponse> GetRecommendDeckList(QuestKind kind,
                                                                                         const std::string& stageId);

private:
  QuestSelectData& Data();
  template <class T>
  ApiCall<T> Store(const ApiCall<T>& call, engine::Rx<engine::Rec<T>> QuestSelectData::*place);

  QuestSelectApi _questSelectApi;
  SoloRaidApi _soloRaidApi;
  FIELDS_ON(ControllerBase)
};
