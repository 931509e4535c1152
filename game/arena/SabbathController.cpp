/*
 * Sends the arena's requests and puts answers into the window's SabbathData, where the Rx fields
 * can be subscribed to. Calls that fill a single field go through Store, and the call is returned
 * so that the caller can add handlers of its own. The same object puts the puppets of a defence
 * deck on the stage that it inherits.
 */
#include "game/arena/SabbathController.h"

#include "game/arena/SabbathData.h"
#include "game/boot/AnalyticsUtility.h"
#include "game/card/deck/DeckWorld.h"
#include "game/core/define/Analytics.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"

REGISTER(SabbathController);

// Needs a RootWindow that carries a SabbathData, as the result is dereferenced at once.
SabbathData& SabbathController::Data() const { return *RootWindow->GetData<SabbathData>(); }

// `field` is a pointer to a member, which lets one template serve all answer types: with
// &SabbathData::TopResponse, T is SabbathTopResponse. A call and a field of different records do
// not compile together.
template <class T>
ApiCall<T> SabbathController::Store(const ApiCall<T>& call, engine::Rx<engine::Rec<T>> SabbathData::*field) {
  // Data() is looked up when the answer arrives, not when the call is made.
  return call.OnAnswer(*this, [=, this](const engine::Rec<T>& answer) { (Data().*field).SetForced(answer); });
}

ApiCall<CorvaneServer::SabbathTopResponse> SabbathController::GetSabbathTop() {
  return Store(_sabbathApi.GetSabbathTop(), &SabbathData::TopResponse);
}

ApiCall<CorvaneServer::SabbathGetSabbathRankingListResponse> SabbathController::GetRankingList() {
  return Store(_sabbathApi.GetRankingList(), &SabbathData::RankingListResponse);
}

ApiCall<CorvaneServer::SabbathGetOpponentListResponse> SabbathController::GetOpponentList() {
  // The list's background is kept beside it under its own name, which Store, with its single
  // field, could not do.
  auto takeBackground = [this](const OpponentListRecord& list) { Data().UnitScreenBgAssetName = list->Bg2dAssetName; };
  return Store(_sabbathApi.GetOpponentList().OnAnswer(*this, takeBackground), &SabbathData::OpponentListResponse);
}

ApiCall<CorvaneServer::SabbathGetOpponentListResponse> SabbathController::UpdateOpponentList(
    CorvaneServer::SabbathOpponentUpdateKind kind) {
  // Replaces the list that GetOpponentList stored, and leaves UnitScreenBgAssetName as it was.
  return Store(_sabbathApi.UpdateOpponentList({kind}), &SabbathData::OpponentListResponse);
}

ApiCall<CorvaneServer::SabbathGetRankRewardListResponse> SabbathController::GetRankRewardList() {
  return Store(_sabbathApi.GetRankRewardList(), &SabbathData::RankRewardListResponse);
}

ApiCall<CorvaneServer::SabbathGetSabbathHistoryResponse> SabbathController::GetSabbathHistory() {
  return Store(_sabbathApi.GetSabbathHistory(), &SabbathData::SabbathHistoryResponse);
}

ApiCall<CorvaneServer::SabbathGetDemoBattleDataResponse> SabbathController::GetMyTestBattleData() {
  return _sabbathApi.GetDemoBattleData().OnAnswer(*this, [this](const auto& test) {
    // Goes first, so that whoever is woken by the new opponent below finds the background that
    // belongs to it.
    Data().UnitScreenBgAssetName = test->Bg2dAssetName;
    Data().SelectedOpponentResponse.Set(test->TestBattleData);
  });
}

ApiCall<CorvaneServer::SabbathGetUpdateOpponentListInfoResponse> SabbathController::GetUpdateOpponentListInfo() {
  return _sabbathApi.GetUpdateOpponentListInfo();
}

ApiCall<> SabbathController::InitializeSabbath(int deckNumber, int userId, CorvaneServer::SabbathUserKind userKind) {
  // Read once, so that the request and the tracking below agree.
  bool isTest = Data().IsInDefenseDeckTest;
  ApiCall<> call = _sabbathApi.InitializeSabbath({deckNumber, userId, userKind, isTest});
  // Counted when the request is made, without waiting for the answer; a test of the own deck is no
  // battle to count.
  if (!isTest) AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Sabbath::BattleStart);
  return call;
}

void SabbathController::ShowDefenseDeck(
    const std::vector<engine::Rec<CorvaneServer::SabbathDefenseDeckResponse>>& deck) {
  DeckWorld()->Show();
  for (const auto& unit : deck) {
    const CardRecord& card = unit->Card;
    // A CardId of 0 marks an empty place, which gets no puppet.
    if (card->CardId != 0) UpdatePuppet(unit->UnitNumber, card->CharacterKind, card->Costume3dId, card->ArousalCount);
  }
  // Stands outside the loop, since a deck without cards updates no puppet there.
  UpdateReadiness();
}
