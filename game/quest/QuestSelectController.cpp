/*
 * Builds each request, sends it through one of two APIs and, for shared answers, lets Store put
 * the record into the window's QuestSelectData, where subscribers pick it up. The same call goes
 * back to the caller, who can attach a further OnAnswer to it. The current difficulty ties the
 * methods together: GetStageList writes it from the answer and GetRewardList reads it for its
 * request. ChangeDifficultyKind therefore does not set it, but asks for the stages again and lets
 * that answer bring it.
 */
#include "game/quest/QuestSelectController.h"

#include "game/framework/window/WindowBase.h"
#include "game/quest/QuestSelectData.h"

REGISTER(QuestSelectController);

// The result is dereferenced without a test, so a method that comes here needs a root window that
// carries QuestSelectData.
QuestSelectData& QuestSelectController::Data() { return *RootWindow->GetData<QuestSelectData>(); }

// T is deduced from the call and from the member pointer alike, so an answer paired with the field
// of another type does not compile. Data() runs inside the callback, when the answer arrives, not
// when the call is made.
template <class T>
ApiCall<T> QuestSelectController::Store(const ApiCall<T>& call, engine::Rx<engine::Rec<T>> QuestSelectData::*place) {
  // No copy: each answer is a record of its own, and the screens only read it.
  return call.OnAnswer(*this, [this, place](const engine::Rec<T>& answer) { (Data().*place).Set(answer); });
}

ApiCall<CorvaneServer::QuestSelectorGetQuestListResponse> QuestSelectController::GetQuestList() {
  return Store(_questSelectApi.GetQuestList(), &QuestSelectData::QuestSelectorGetQuestListResponse);
}

ApiCall<CorvaneServer::QuestSelectorGetChapterListResponse> QuestSelectController::GetChapterList(QuestKind questKind) {
  return Store(_questSelectApi.GetChapterList({questKind}), &QuestSelectData::QuestSelectorGetChapterListResponse);
}

ApiCall<CorvaneServer::QuestSelectorGetStageListResponse> QuestSelectController::GetStageList(
    QuestKind questKind, const std::string& chapterId, const std::string& questId) {
  // Filled by name because the record's order, quest before chapter, is the reverse of this
  // method's parameters.
  auto call = _questSelectApi.GetStageList({.QuestKind = questKind, .QuestId = questId, .ChapterId = chapterId});
  // The second OnAnswer is attached to the call that Store has already hooked. Whoever reacts to
  // the difficulty thus finds the new stage list in place.
  return Store(call, &QuestSelectData::QuestSelectorGetStageListResponse).OnAnswer(*this, [this](const auto& answer) {
    Data().CurrentDifficulty.Set(answer->CurrentDifficultyKind);
  });
}

ApiCall<CorvaneServer::QuestSelectorGetRewardListResponse> QuestSelectController::GetRewardList(
    QuestKind questKind, const std::string& chapterId) {
  // The difficulty is read as the request is built. A stage list still under way can change it
  // later without affecting this request; until something sets it, it is Normal.
  return Store(_questSelectApi.GetRewardList({questKind, chapterId, Data().CurrentDifficulty.Value()}),
               &QuestSelectData::QuestSelectorGetRewardListResponse);
}

ApiCall<CorvaneServer::QuestSelectorGetWeekdayQuestInformationListResponse>
QuestSelectController::GetWeekdayQuestInformation() {
  return Store(_questSelectApi.GetWeekdayQuestScheduleList(), &QuestSelectData::GetWeekdayQuestInformationListResponse);
}

ApiCall<> QuestSelectController::ChangeDifficultyKind(CorvaneServer::QuestDifficultyKind difficulty,
                                                      const std::string& chapterId, QuestKind questKind) {
  // The arguments serve only the change itself. The stages are requested for the kind and chapter
  // that are current when the answer comes, which may differ if the player has moved on, and with
  // an empty quest id. The returned call covers the change alone, so its answer does not mean that
  // the new stages are there.
  return _questSelectApi.ChangeDifficultyKind({questKind, difficulty, chapterId}).OnAnswer(*this, [this] {
    GetStageList(Data().CurrentQuestKind.Value(), Data().CurrentChapterId());
  });
}

ApiCall<> QuestSelectController::InitializeStage(int deckNumber, const std::string& stageId, QuestKind questKind,
                                                 bool isDemo) {
  return _questSelectApi.InitializeStage(
      {.DeckNumber = deckNumber, .QuestKind = questKind, .StageId = stageId, .IsDemo = isDemo});
}

ApiCall<CorvaneServer::SoloRaidGetStageInfoResponse> QuestSelectController::GetSoloRaidStageInfo(
    QuestKind questKind, const std::string& chapterId, const std::string& questId) {
  // Unlike GetStageList, this leaves the current difficulty as it was.
  return Store(_soloRaidApi.GetStageInfo({.QuestKind = questKind, .QuestId = questId, .ChapterId = chapterId}),
               &QuestSelectData::GetSoloRaidStageInfoResponse);
}

ApiCall<CorvaneServer::SoloRaidGetScoreRankingResponse> QuestSelectController::GetSoloRaidScoreRanking(
    QuestKind questKind, const std::string& stageId) {
  return Store(_soloRaidApi.GetScoreRankingRequest({questKind, stageId}),
               &QuestSelectData::GetSoloRaidScoreRankingResponse);
}

ApiCall<CorvaneServer::QuestSelectorGetChapterMissionCategoryListResponse>
QuestSelectController::GetChapterMissionCategoryList() {
  return Store(_questSelectApi.GetChapterMissionCategoryList(),
               &QuestSelectData::GetChapterMissionCategoryListResponse);
}

ApiCall<CorvaneServer::QuestSelectorGetSpecialEffectCardListResponse> QuestSelectController::GetSpecialEffectCardList(
    QuestKind kind, const std::string& questId) {
  return Store(_questSelectApi.GetSpecialEffectCardList({kind, questId}),
               &QuestSelectData::GetSpecialEffectCardListResponse);
}

ApiCall<CorvaneServer::QuestSelectorGetRecommendDeckListResponse> QuestSelectController::GetRecommendDeckList(
    QuestKind kind, const std::string& stageId) {
  // QuestSelectData has no field for this answer: the caller has to take it from the returned
  // call.
  return _questSelectApi.GetRecommendDeckList({kind, stageId});
}
