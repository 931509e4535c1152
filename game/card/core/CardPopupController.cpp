/*
 * Posts a request for one card and turns the answer into a stream of that card. An answer with
 * another card is dropped by the filter, so the stream then stays silent.
 */
#include "game/card/core/CardPopupController.h"

#include "game/core/define/Mouko.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/Cards.h"

REGISTER(CardPopupController);

// The id is compared as text: "123" matches CardId 123, but "0123" would never pass.
engine::Stream<CardRecord> CardPopupController::GetCardByMouko(const std::string& moukoId, int arousal, int lv) {
  return _cardApi
      .GetCardByMouko({.MoukoId = moukoId, .MoukoKind = Define::Mouko::Kind::Card, .ArousalCount = arousal, .Lv = lv})
      .Select([](const engine::Rec<CorvaneServer::CardGetCardByMoukoResponse>& answer) { return answer->Card; })
      .Where([moukoId](const CardRecord& card) { return std::to_string(card->CardId) == moukoId; });
}

engine::Stream<CardRecord> CardPopupController::GetCardByUserCardId(int userCardId) {
  return _cardApi.GetCardByUserCardId({userCardId})
      .Select([](const engine::Rec<CorvaneServer::CardGetCardByUserCardIdResponse>& answer) { return answer->Card; })
      .Where([userCardId](const CardRecord& card) { return card->UserCardId == userCardId; });
}
