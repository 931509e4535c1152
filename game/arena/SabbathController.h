#pragma once
#include "game/arena/SabbathApi.h"
#include "game/arena/fwd.h"
#include "game/card/deck/DeckWorldController.h"

// The arena's calls, whose answers go into SabbathData, and the stage of the top screen.
class SabbathController : public DeckWorldController {
public:
  ApiCall<CorvaneServer::SabbathTopResponse> GetSabbathTop();
  ApiCall<CorvaneServer::SabbathGetSabbathRankingListResponse> GetRankingList();
  ApiCall<CorvaneServer::SabbathGetOpponentListResponse> GetOpponentList();
  ApiCall<CorvaneServer::SabbathGetOpponentListResponse> UpdateOpponentList(
      CorvaneServer::SabbathOpponentUpdateKind kind);
  ApiCall<CorvaneServer::SabbathGetRankRewardListResponse> GetRankRewardList();
  ApiCall<CorvaneServer::SabbathGetSabbathHistoryResponse> GetSabbathHistory();
  // The tested defence deck becomes the chosen opponent.
  ApiCall<CorvaneServer::SabbathGetDemoBattleDataResponse> GetMyTestBattleData();
  // These two store nothing.
  ApiCall<CorvaneServer::SabbathGetUpdateOpponentListInfoResponse> GetUpdateOpponentListInfo();
  ApiCall<> InitializeSabbath(int deckNumber, int userId, CorvaneServer::SabbathUserKind userKind);

  // Ready when all of them stand, also when there are none.
  void ShowDefenseDeck(const std::vector<engine::Rec<CorvaneServer::SabbathDefenseDeckResponse>>& deck);

private:
  SabbathData& Data() const;
  template <class T>
  ApiCall<T> Store(const ApiCall<T>& call, engine::Rx<engine::Rec<T>> SabbathData::*field);

  SabbathApi _sabbathApi;

  FIELDS_ON(DeckWorldController)
};
