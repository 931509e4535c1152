/*
 * Sends the requests of the quest selection to the server, one method for each route. A method
 * only picks the route, passes on the request if there is one, and returns the ApiCall, whose
 * template argument is the type of the answer. Nothing is stored here, so keeping a response is up
 * to the caller.
 */
#include "game/quest/QuestSelectApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Quests.h"

ApiCall<CorvaneServer::QuestSelectorGetQuestListResponse> QuestSelectApi::GetQuestList() const {
  // Only this call and GetChapterList set the force interaction flag; the others post with what
  // Server() gives them.
  return Server().SetForceInteraction(true).Post(Define::Api::QuestSelectAction::GetQuestList);
}

ApiCall<CorvaneServer::QuestSelectorGetChapterListResponse> QuestSelectApi::GetChapterList(
    const CorvaneServer::QuestSelectorGetChapterListRequest& request) const {
  return Server().SetForceInteraction(true).Post(Define::Api::QuestSelectAction::GetChapterList, request);
}

ApiCall<CorvaneServer::QuestSelectorGetStageListResponse> QuestSelectApi::GetStageList(
    const CorvaneServer::QuestSelectorGetStageListRequest& request) const {
  return Server().Post(Define::Api::QuestSelectAction::GetStageList, request);
}

// Unlike the other getters, this one declares no response type.
ApiCall<> QuestSelectApi::GetDayOfWeekList() const {
  return Server().Post(Define::Api::QuestSelectAction::GetDayOfWeekList);
}

ApiCall<CorvaneServer::QuestSelectorGetRewardListResponse> QuestSelectApi::GetRewardList(
    const CorvaneServer::QuestSelectorGetRewardListRequest& request) const {
  return Server().Post(Define::Api::QuestSelectAction::GetRewardList, request);
}

// What is called a schedule here is an information list in the route and in the response, so a
// search needs both names.
ApiCall<CorvaneServer::QuestSelectorGetWeekdayQuestInformationListResponse>
QuestSelectApi::GetWeekdayQuestScheduleList() const {
  return Server().Post(Define::Api::QuestSelectAction::GetWeekdayQuestInformationList);
}

ApiCall<> QuestSelectApi::ChangeDifficultyKind(
    const CorvaneServer::QuestSelectorChangeDifficultyKindRequest& request) const {
  return Server().Post(Define::Api::QuestSelectAction::ChangeDifficultyKind, request);
}

// Has to succeed before QuestDeparture loads a scene. The call declares no response type, so the
// caller itself must know the quest kind or the episode's asset name to pass on.
ApiCall<> QuestSelectApi::InitializeStage(const CorvaneServer::QuestSelectorInitializeStageRequest& request) const {
  return Server().Post(Define::Api::QuestSelectAction::InitializeStage, request);
}

ApiCall<CorvaneServer::QuestSelectorGetChapterMissionCategoryListResponse>
QuestSelectApi::GetChapterMissionCategoryList() const {
  return Server().Post(Define::Api::QuestSelectAction::GetChapterMissionCategoryList);
}

ApiCall<CorvaneServer::QuestSelectorGetSpecialEffectCardListResponse> QuestSelectApi::GetSpecialEffectCardList(
    const CorvaneServer::QuestSelectorGetSpecialEffectCardListRequest& request) const {
  return Server().Post(Define::Api::QuestSelectAction::GetSpecialEffectCardList, request);
}

ApiCall<CorvaneServer::QuestSelectorGetRecommendDeckListResponse> QuestSelectApi::GetRecommendDeckList(
    const CorvaneServer::QuestSelectorGetRecommendDeckListRequest& request) const {
  return Server().Post(Define::Api::QuestSelectAction::GetRecommendDeckList, request);
}

ApiCall<CorvaneServer::QuestSelectorGetNotFinishedResponse> QuestSelectApi::GetNotFinished() const {
  return Server().Post(Define::Api::QuestSelectAction::GetNotFinished);
}

// The route comes from the constants of the battle, not from QuestSelectAction. No request is
// passed, so the call does not say which battle is given up.
ApiCall<> QuestSelectApi::QuestBattleRetire() const {
  return Server().Post(Define::Battle::Const::Uri::QuestBattle::ApiRetire);
}
