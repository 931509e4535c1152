/*
 * Sends the card questions and orders to the server, one post for each method. The methods keep no
 * state and change nothing on the client; what comes back goes to the caller. CardController
 * stores the answers and renews the lists that an order has made stale.
 */
#include "game/card/core/CardApi.h"

#include "game/core/define/Api.h"
#include "game/net/Server.h"
#include "game/net/records/Cards.h"

// The answer becomes the shared card list. CardController copies it first, since it later edits
// cards in place.
ApiCall<CorvaneServer::CardGetUserCardListResponse> CardApi::GetList() const {
  return Server().Post(Define::Api::CardAction::GetUserCardList);
}

ApiCall<CorvaneServer::CardGetCardByMoukoResponse> CardApi::GetCardByMouko(
    const CorvaneServer::CardGetCardByMoukoRequest& request) const {
  return Server().Post(Define::Api::CardAction::GetCardByMouko, request);
}

ApiCall<CorvaneServer::CardGetCardByUserCardIdResponse> CardApi::GetCardByUserCardId(
    const CorvaneServer::CardGetCardByUserCardIdRequest& request) const {
  return Server().Post(Define::Api::CardAction::GetCardByUserCardId, request);
}

// The request names the state that the card shall have, so this one call both protects and
// releases.
ApiCall<> CardApi::ExecuteProtection(const CorvaneServer::CardExecuteCardProtectionRequest& request) const {
  return Server().Post(Define::Api::CardAction::ExecuteCardProtection, request);
}

// Conversion here and exchange on the server are the same feature; ExecuteExchange is its order.
ApiCall<CorvaneServer::CardGetExchangeInfoResponse> CardApi::GetConversionInfo() const {
  return Server().Post(Define::Api::CardAction::GetExchangeInfo);
}

// No record comes back, so the caller must take the cards named in the request off its own list.
ApiCall<> CardApi::ExecuteExchange(const CorvaneServer::CardExchangeRequest& request) const {
  return Server().Post(Define::Api::CardAction::Exchange, request);
}

ApiCall<CorvaneServer::CardGetEnhanceInfoResponse> CardApi::GetEnhancementCardInfo(
    const CorvaneServer::CardGetEnhanceInfoRequest& request) const {
  return Server().Post(Define::Api::CardAction::GetEnhanceInfo, request);
}

// The request pairs one user card with the items to spend, each as an id and an amount.
ApiCall<CorvaneServer::CardEnhanceResponse> CardApi::Enhance(const CorvaneServer::CardEnhanceRequest& request) const {
  return Server().Post(Define::Api::CardAction::Enhance, request);
}

ApiCall<CorvaneServer::CardGetSkillEnhanceInfoResponse> CardApi::GetEnhancementSkillInfo(
    const CorvaneServer::CardGetSkillEnhanceInfoRequest& request) const {
  return Server().Post(Define::Api::CardAction::GetSkillEnhanceInfo, request);
}

// Unlike Enhance it is sent without an item list. The answer holds the card with its new skills.
ApiCall<CorvaneServer::CardSkillEnhanceResponse> CardApi::SkillEnhance(
    const CorvaneServer::CardSkillEnhanceRequest& request) const {
  return Server().Post(Define::Api::CardAction::SkillEnhance, request);
}

ApiCall<CorvaneServer::CardGetArousalInfoResponse> CardApi::GetArousalInfo(
    const CorvaneServer::CardGetArousalInfoRequest& request) const {
  return Server().Post(Define::Api::CardAction::GetArousalInfo, request);
}

// One action serves both ways to pay: CardController fills either the list of cards to consume or
// the list of items.
ApiCall<CorvaneServer::CardArousalResponse> CardApi::Arousal(const CorvaneServer::CardArousalRequest& request) const {
  return Server().Post(Define::Api::CardAction::Arousal, request);
}

ApiCall<> CardApi::GetArousalItemList() const { return Server().Post(Define::Api::CardAction::GetArousalItemList); }

ApiCall<> CardApi::EquipRune(const CorvaneServer::CardEquipRuneRequest& request) const {
  return Server().Post(Define::Api::CardAction::EquipRune, request);
}

// The card alone is enough, since a card wears one rune at a time.
ApiCall<> CardApi::UnequipRune(const CorvaneServer::CardUnequipRuneRequest& request) const {
  return Server().Post(Define::Api::CardAction::UnequipRune, request);
}

ApiCall<CorvaneServer::CardGetMaxAmountExtendInfoResponse> CardApi::GetMaxAmountExtendInfo() const {
  return Server().Post(Define::Api::CardAction::GetMaxAmountExtendInfo);
}

// It takes no request, so the caller cannot ask for a certain amount.
ApiCall<> CardApi::MaxAmountExtend() const { return Server().Post(Define::Api::CardAction::MaxAmountExtend); }

ApiCall<CorvaneServer::CardGetResetCardListResponse> CardApi::GetResetCardList() const {
  return Server().Post(Define::Api::CardAction::GetResetCardList);
}

ApiCall<CorvaneServer::CardConfirmResetResponse> CardApi::ConfirmReset(
    const CorvaneServer::CardConfirmResetRequest& request) const {
  return Server().Post(Define::Api::CardAction::ConfirmReset, request);
}

// No record comes back, so CardController loads the cards, the resettable cards and the runes
// again afterwards.
ApiCall<> CardApi::Reset(const CorvaneServer::CardResetRequest& request) const {
  return Server().Post(Define::Api::CardAction::Reset, request);
}
