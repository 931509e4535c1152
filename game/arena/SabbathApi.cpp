/*
 * Posts the arena's requests to their addresses and hands back the call, typed by the answer that
 * is expected. Nothing is kept here: what becomes of an answer is up to the caller, as
 * SabbathController shows by adding its handlers to the returned calls.
 */
#include "game/arena/SabbathApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Shops.h"

ApiCall<CorvaneServer::SabbathTopResponse> SabbathApi::GetSabbathTop() const {
  return Server().Post(Define::Api::SabbathAction::Root);
}

ApiCall<CorvaneServer::SabbathGetSabbathRankingListResponse> SabbathApi::GetRankingList() const {
  return Server().Post(Define::Api::SabbathAction::GetRankingList);
}

ApiCall<CorvaneServer::SabbathGetOpponentListResponse> SabbathApi::GetOpponentList() const {
  return Server().Post(Define::Api::SabbathAction::GetOpponentList);
}

// Answers with the same record as GetOpponentList, so a caller can put both into one field.
ApiCall<CorvaneServer::SabbathGetOpponentListResponse> SabbathApi::UpdateOpponentList(
    const CorvaneServer::SabbathUpdateOpponentListRequest& request) const {
  return Server().Post(Define::Api::SabbathAction::UpdateOpponentList, request);
}

// Names no answer record, unlike UpdateOpponentList: a caller who needs the opponents has to ask
// for them with another call.
ApiCall<> SabbathApi::UpdatePaymentOpponentList(const CorvaneServer::PaymentExecuteRequest& request) const {
  return Server().Post(Define::Api::SabbathAction::UpdatePaymentOpponentList, request);
}

ApiCall<> SabbathApi::InitializeSabbath(const CorvaneServer::SabbathInitializeSabbathRequest& request) const {
  return Server().Post(Define::Api::SabbathAction::InitializeSabbath, request);
}

ApiCall<CorvaneServer::SabbathGetRankRewardListResponse> SabbathApi::GetRankRewardList() const {
  return Server().Post(Define::Api::SabbathAction::GetRankRewardList);
}

ApiCall<CorvaneServer::SabbathGetSabbathHistoryResponse> SabbathApi::GetSabbathHistory() const {
  return Server().Post(Define::Api::SabbathAction::GetSabbathHistory);
}

ApiCall<CorvaneServer::SabbathGetNotFinishedResponse> SabbathApi::GetNotFinished() const {
  return Server().Post(Define::Api::SabbathAction::GetNotFinished);
}

ApiCall<CorvaneServer::SabbathGetUpdateOpponentListInfoResponse> SabbathApi::GetUpdateOpponentListInfo() const {
  return Server().Post(Define::Api::SabbathAction::GetUpdateOpponentListInfo);
}

// The address comes from the constants of the battle, not from SabbathAction like the others.
ApiCall<> SabbathApi::SabbathBattleRetire() const {
  return Server().Post(Define::Battle::Const::Uri::SabbathBattle::ApiRetire);
}

// The answer brings both the battle data of the test and the name of a background;
// SabbathController takes the two apart.
ApiCall<CorvaneServer::SabbathGetDemoBattleDataResponse> SabbathApi::GetDemoBattleData() const {
  return Server().Post(Define::Api::SabbathAction::GetDemoBattleData);
}
