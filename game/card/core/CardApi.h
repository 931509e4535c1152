/*
 * Declares the client's card calls, grouped by feature. A record in the ApiCall type is the data
 * that comes back, while ApiCall<> has none, so after such an order the caller must change or
 * reload its own data.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/net/ApiBase.h"
#include "game/net/ApiCall.h"

class CardApi : public ApiBase {
public:
  ApiCall<CorvaneServer::CardGetUserCardListResponse> GetList() const;
  ApiCall<CorvaneServer::CardGetCardByMoukoResponse> GetCardByMouko(
      const CorvaneServer::CardGetCardByMoukoRequest& request) const;
  /* Takes the id of the player's own copy of a card, not the CardId by which the catalog selects. */
  ApiCall<CorvaneServer::CardGetCardByUserCardIdResponse> GetCardByUserCardId(
      const CorvaneServer::CardGetCardByUserCardIdRequest& request) const;
  ApiCall<> ExecuteProtection(const CorvaneServer::CardExecuteCardProtectionRequest& request) const;

  ApiCall<CorvaneServer::CardGetExchangeInfoResponse> GetConversionInfo() const;
  ApiCall<> ExecuteExchange(const CorvaneServer::CardExchangeRequest& request) const;

  ApiCall<CorvaneServer::CardGetEnhanceInfoResponse> GetEnhancementCardInfo(
      const CorvaneServer::CardGetEnhanceInfoRequest& request) const;
  ApiCall<CorvaneServer::CardEnhanceResponse> Enhance(const CorvaneServer::CardEnhanceRequest& request) const;
  ApiCall<CorvaneServer::CardGetSkillEnhanceInfoResponse> GetEnhancementSkillInfo(
      const CorvaneServer::CardGetSkillEnhanceInfoRequest& request) const;
  ApiCall<CorvaneServer::CardSkillEnhanceResponse> SkillEnhance(
      const CorvaneServer::CardSkillEnhanceRequest& request) const;
  ApiCall<CorvaneServer::CardGetArousalInfoResponse> GetArousalInfo(
      const CorvaneServer::CardGetArousalInfoRequest& request) const;
  /* Both the card list and the rune list need a reload after it. */
  ApiCall<CorvaneServer::CardArousalResponse> Arousal(const CorvaneServer::CardArousalRequest& request) const;
  ApiCall<> GetArousalItemList() const;

  ApiCall<> EquipRune(const CorvaneServer::CardEquipRuneRequest& request) const;
  /* It must be answered before EquipRune when a rune moves from one card to another, as in
     CardController::ChangeRune. */
  ApiCall<> UnequipRune(const CorvaneServer::CardUnequipRuneRequest& request) const;

  ApiCall<CorvaneServer::CardGetMaxAmountExtendInfoResponse> GetMaxAmountExtendInfo() const;
  ApiCall<> MaxAmountExtend() const;

  ApiCall<CorvaneServer::CardGetResetCardListResponse> GetResetCardList() const;
  /* Asks about one user card, while GetResetCardList takes no request; CardController keeps the
     two answers apart. */
  ApiCall<CorvaneServer::CardConfirmResetResponse> ConfirmReset(
      const CorvaneServer::CardConfirmResetRequest& request) const;
  ApiCall<> Reset(const CorvaneServer::CardResetRequest& request) const;
};
