/*
 * Declares the arena's server calls, one method to an address. The type in ApiCall is the record
 * of the answer, and ApiCall<> stands where none is named. The methods are const, as they change
 * nothing in the object.
 */
#pragma once
#include "game/net/ApiBase.h"

// The arena; the boot asks it for an unfinished battle.
class SabbathApi : public ApiBase {
public:
  ApiCall<CorvaneServer::SabbathTopResponse> GetSabbathTop() const;
  ApiCall<CorvaneServer::SabbathGetSabbathRankingListResponse> GetRankingList() const;
  ApiCall<CorvaneServer::SabbathGetOpponentListResponse> GetOpponentList() const;
  // The request carries the kind of update.
  ApiCall<CorvaneServer::SabbathGetOpponentListResponse> UpdateOpponentList(
      const CorvaneServer::SabbathUpdateOpponentListRequest& request) const;
  ApiCall<> UpdatePaymentOpponentList(const CorvaneServer::PaymentExecuteRequest& request) const;
  // The request carries the deck's number, the opponent's id and kind, and whether the battle is a
  // test.
  ApiCall<> InitializeSabbath(const CorvaneServer::SabbathInitializeSabbathRequest& request) const;
  ApiCall<CorvaneServer::SabbathGetRankRewardListResponse> GetRankRewardList() const;
  ApiCall<CorvaneServer::SabbathGetSabbathHistoryResponse> GetSabbathHistory() const;
  ApiCall<CorvaneServer::SabbathGetNotFinishedResponse> GetNotFinished() const;
  ApiCall<CorvaneServer::SabbathGetUpdateOpponentListInfoResponse> GetUpdateOpponentListInfo() const;
  ApiCall<> SabbathBattleRetire() const;
  ApiCall<CorvaneServer::SabbathGetDemoBattleDataResponse> GetDemoBattleData() const;
};
