#pragma once
#include "game/card/core/CardApi.h"
#include "game/framework/component/ControllerBase.h"
#include "game/net/ApiCall.h"
#include "game/rune/RuneApi.h"

// A window's one way to the card actions and the rune list. It writes the answers into the window's data, and reloads
// what an action has changed. It is ready when its first request for the cards is over, in whatever way.
class CardController : public ControllerBase {
public:
  void OnInitialization() override;

  ApiCall<CorvaneServer::CardGetUserCardListResponse> GetCardList();
  ApiCall<CorvaneServer::RuneGetUserRuneListResponse> GetRuneList();
  ApiCall<> ExecuteProtection(int userCardId, bool isProtected);

  // In the card list's window only.
  ApiCall<CorvaneServer::CardGetEnhanceInfoResponse> GetEnhancementCardInfo(int userCardId);
  ApiCall<CorvaneServer::CardGetSkillEnhanceInfoResponse> GetEnhancementSkillInfo(int userCardId);
  ApiCall<CorvaneServer::CardGetArousalInfoResponse> GetArousalInfo(int userCardId);
  ApiCall<CorvaneServer::CardEnhanceResponse> ExecuteEnhancementToCard(int userCardId, const ItemRecords& items);
  ApiCall<CorvaneServer::CardSkillEnhanceResponse> ExecuteEnhancementToSkill(int userCardId);
  ApiCall<CorvaneServer::CardArousalResponse> ArousalByCard(const CardRecord& baseCard, int materialUserCardId);
  ApiCall<CorvaneServer::CardArousalResponse> ExecuteArousalByItem(const CardRecord& baseCard,
                                                                   const ItemRecords& items);
  ApiCall<CorvaneServer::CardGetResetCardListResponse> GetResetCardList();
  ApiCall<CorvaneServer::CardConfirmResetResponse> ConfirmReset(int userCardId);
  ApiCall<> Reset(int userCardId);

  // In the exchange's window only.
  ApiCall<CorvaneServer::CardGetExchangeInfoResponse> GetConversionInfo();
  ApiCall<> ExecuteExchange(const CorvaneServer::CardExchangeRequest& request);

  // On the selected card. Each returns its first call.
  ApiCall<> EquipRune(const RuneRecord& rune);
  ApiCall<> UnEquipRune(const RuneRecord& rune);
  // Takes it off the card that wears it first.
  ApiCall<> ChangeRune(const RuneRecord& targetRune);
  // After each of these three, when both lists are new.
  engine::Stream<> OnEquipRuneObservable() const { return _onEquipRune; }

private:
  ICardListData& ListData() const;
  CardData& Data() const;
  ApiCall<CorvaneServer::CardArousalResponse> Arousal(const CorvaneServer::CardArousalRequest& request);
  void TakeRaisedSkill(int userCardId, const SkillRecords& skills);
  void RemoveExchanged(const std::vector<int>& userCardIds);
  ApiCall<> PutOnRune(int userCardId, int userRuneId);
  void ReloadAfterRuneChange();
  void ReloadAfterReset();

  CardApi _cardApi;
  RuneApi _runeApi;
  engine::Subject<> _onEquipRune;
  FIELDS_ON(ControllerBase)
};
