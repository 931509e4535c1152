/*
 * Turns questions about quests into server calls and keeps no answers itself. Arguments travel as
 * one request record, and the result is an ApiCall typed by the answer, or a plain ApiCall<> where
 * no answer record is named. QuestSelectController fills in the request records and passes the
 * answers that several screens share on to QuestSelectData.
 */
#pragma once
#include "game/net/ApiBase.h"

// The choice of a quest, and what the boot asks of an unfinished battle.
class QuestSelectApi : public ApiBase {
public:
  // These two leave the screen open to touches.
  ApiCall<CorvaneServer::QuestSelectorGetQuestListResponse> GetQuestList() const;
  ApiCall<CorvaneServer::QuestSelectorGetChapterListResponse> GetChapterList(
      const CorvaneServer::QuestSelectorGetChapterListRequest& request) const;

  // The request holds the quest id before the chapter id, and both are strings: a swap would
  // compile, so fill the fields by name.
  ApiCall<CorvaneServer::QuestSelectorGetStageListResponse> GetStageList(
      const CorvaneServer::QuestSelectorGetStageListRequest& request) const;
  ApiCall<> GetDayOfWeekList() const;
  ApiCall<CorvaneServer::QuestSelectorGetRewardListResponse> GetRewardList(
      const CorvaneServer::QuestSelectorGetRewardListRequest& request) const;
  ApiCall<CorvaneServer::QuestSelectorGetWeekdayQuestInformationListResponse> GetWeekdayQuestScheduleList() const;
  // Brings no stages back; whoever shows them has to call GetStageList afterwards.
  ApiCall<> ChangeDifficultyKind(const CorvaneServer::QuestSelectorChangeDifficultyKindRequest& request) const;
  ApiCall<> InitializeStage(const CorvaneServer::QuestSelectorInitializeStageRequest& request) const;
  ApiCall<CorvaneServer::QuestSelectorGetChapterMissionCategoryListResponse> GetChapterMissionCategoryList() const;
  ApiCall<CorvaneServer::QuestSelectorGetSpecialEffectCardListResponse> GetSpecialEffectCardList(
      const CorvaneServer::QuestSelectorGetSpecialEffectCardListRequest& request) const;
  ApiCall<CorvaneServer::QuestSelectorGetRecommendDeckListResponse> GetRecommendDeckList(
      const CorvaneServer::QuestSelectorGetRecommendDeckListRequest& request) const;

  ApiCall<CorvaneServer::QuestSelectorGetNotFinishedResponse> GetNotFinished() const;
  ApiCall<> QuestBattleRetire() const;
};
