/*
 * Carries out the player's orders on cards and keeps the window's shared lists in step with the
 * server. Calls go out through the card and rune APIs, and their answers land in the list data,
 * CardData or the exchange window. Some orders change the local records first, as the next
 * question depends on them, and then load the lists again. RootWindow must have the interface that
 * a method casts to, such as ICardWindow for runes.
 */
#include "game/card/core/CardController.h"

#include "game/audio/SoundManager.h"
#include "game/boot/AnalyticsUtility.h"
#include "game/card/core/CardData.h"
#include "game/card/core/CardHost.h"
#include "game/card/core/ICardExchangeWindow.h"
#include "game/card/core/ICardGrowthWindow.h"
#include "game/card/core/ICardListData.h"
#include "game/card/core/ICardWindow.h"
#include "game/core/define/Analytics.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Runes.h"
#include "game/rune/IRuneListData.h"

REGISTER(CardController);

namespace {

// Only the id and the amount travel. No items give an empty list.
std::vector<engine::Rec<CorvaneServer::CardConsumeItemRequest>> ToConsumeList(const ItemRecords& items) {
  std::vector<engine::Rec<CorvaneServer::CardConsumeItemRequest>> list;
  for (const ItemRecord& item : items)
    list.push_back(engine::Rec<CorvaneServer::CardConsumeItemRequest>::New({item->MoukoId, item->Amount}));
  return list;
}

void SetWearer(const RuneRecord& rune, int userCardId) {
  // The copy serves as a handle, because rune is const; NoteWornRune relies on the edit reaching
  // the record in the list. An empty record is skipped.
  if (rune.Has()) RuneRecord(rune).Edit().EquippedCard.Edit().UserCardId = userCardId;
}

// The new lists come later, if at all. Until then the next question must know what the card wears: a rune that is
// replaced is lost. Without an id it wears none.
void NoteWornRune(const engine::Ref<WindowBase>& window, int userCardId, int userRuneId = 0) {
  CardRecord card = CardHost::ListData(window)->FindCard(userCardId);
  if (!card.Has()) return;
  // Stands for no rune, and stays so unless the loop finds the new one.
  RuneRecord worn = RuneRecord::New();
  auto& runes = engine::As<ICardWindow>(window)->RuneListData()->RuneList;
  for (const RuneRecord& rune : runes.Value()->UserRuneList) {
    // If the card wears rune 5 and gets rune 8, rune 5 ends with wearer 0 and worn becomes rune 8.
    if (rune->UserRuneId == card->Rune->UserRuneId) SetWearer(rune, 0);
    if (rune->UserRuneId == userRuneId) worn = rune;
  }
  // It comes after the loop, so that putting the same rune on again does not leave it with wearer
  // 0.
  if (userRuneId != 0) SetWearer(worn, userCardId);
  card.Edit().Rune = worn;
  // The records were edited in place and the list is the same object, so only a forced set tells
  // its listeners.
  runes.SetForced(runes.Value());
}

}  // namespace

void CardController::OnInitialization() {
  // Finally also covers a failed call, so the window does not wait for a list that will not come.
  GetCardList().Finally(*this, [this] { SetIsReady(true); });
}

ICardListData& CardController::ListData() const { return *CardHost::ListData(RootWindow); }

// Only for windows whose list data is a CardData; ListData() does for the others.
CardData& CardController::Data() const { return *engine::As<CardData>(CardHost::ListData(RootWindow)); }

ApiCall<CorvaneServer::CardGetUserCardListResponse> CardController::GetCardList() {
  // Copied, because cards in the list are edited in place and the answer also goes to the caller's
  // handlers.
  return _cardApi.GetList().OnAnswer(*this,
                                     [this](const auto& answer) { ListData().CardList.Set(engine::DeepCopy(answer)); });
}

ApiCall<CorvaneServer::RuneGetUserRuneListResponse> CardController::GetRuneList() {
  return _runeApi.GetUserRuneList().OnAnswer(*this, [this](const auto& answer) {
    // Replaces the wearers that NoteWornRune set by hand with those of the server.
    engine::As<ICardWindow>(RootWindow)->RuneListData()->RuneList.SetForced(engine::DeepCopy(answer));
  });
}

ApiCall<> CardController::ExecuteProtection(int userCardId, bool isProtected) {
  return _cardApi.ExecuteProtection({userCardId, isProtected}).OnAnswer(*this, [=, this] {
    // Only the flag is published; the card's record in the list is not edited here.
    ListData().CurrentCardProtection.SetForced(isProtected);
  });
}

ApiCall<CorvaneServer::CardGetEnhanceInfoResponse> CardController::GetEnhancementCardInfo(int userCardId) {
  return _cardApi.GetEnhancementCardInfo({userCardId}).OnAnswer(*this, [this](const auto& answer) {
    Data().EnhancementCardInfo.Set(engine::DeepCopy(answer));
  });
}

ApiCall<CorvaneServer::CardGetSkillEnhanceInfoResponse> CardController::GetEnhancementSkillInfo(int userCardId) {
  return _cardApi.GetEnhancementSkillInfo({userCardId}).OnAnswer(*this, [this](const auto& answer) {
    Data().EnhancementSkillInfo.Set(engine::DeepCopy(answer));
  });
}

ApiCall<CorvaneServer::CardGetArousalInfoResponse> CardController::GetArousalInfo(int userCardId) {
  return _cardApi.GetArousalInfo({userCardId}).OnAnswer(*this, [this](const auto& answer) {
    Data().ArousalInfo.Set(engine::DeepCopy(answer));
  });
}

// The sequence that follows reloads the lists at its end.
ApiCall<CorvaneServer::CardEnhanceResponse> CardController::ExecuteEnhancementToCard(int userCardId,
                                                                                     const ItemRecords& items) {
  return _cardApi.Enhance({userCardId, ToConsumeList(items)});
}

ApiCall<CorvaneServer::CardSkillEnhanceResponse> CardController::ExecuteEnhancementToSkill(int userCardId) {
  return _cardApi.SkillEnhance({userCardId}).OnAnswer(*this, [=, this](const auto& answer) {
    TakeRaisedSkill(userCardId, engine::DeepCopy(answer->Card->SkillList));
  });
}

// Puts the raised skills into the listed card without a reload. A card that is no longer listed is
// skipped, and then nothing is tracked either.
void CardController::TakeRaisedSkill(int userCardId, const SkillRecords& skills) {
  CardRecord listed = ListData().FindCard(userCardId);
  if (!listed.Has()) return;
  listed.Edit().SkillList = skills;
  ListData().CardList.SetForced(ListData().CardList.Value());
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Dress::EnhancementToSkill);
}

ApiCall<CorvaneServer::CardArousalResponse> CardController::ArousalByCard(const CardRecord& baseCard,
                                                                          int materialUserCardId) {
  return Arousal({.BaseUserCardId = baseCard->UserCardId, .ConsumeUserCardIdList = {materialUserCardId}});
}

ApiCall<CorvaneServer::CardArousalResponse> CardController::ExecuteArousalByItem(const CardRecord& baseCard,
                                                                                 const ItemRecords& items) {
  // Leaves the list of cards to consume empty, the reverse of ArousalByCard.
  return Arousal({.BaseUserCardId = baseCard->UserCardId, .ConsumeItemList = ToConsumeList(items)});
}

ApiCall<CorvaneServer::CardArousalResponse> CardController::Arousal(const CorvaneServer::CardArousalRequest& request) {
  return _cardApi.Arousal(request).OnAnswer(*this, [this](const auto& answer) {
    // Both lists are renewed: a material card is gone, and the wearers of runes may have changed
    // with it.
    GetCardList();
    GetRuneList();
    AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Dress::Arousal);
    // The card comes from the answer, so the effect need not wait for the reloads. The frame in
    // between lets the other handlers of this answer run first.
    engine::NextFrame().Subscribe(
        *this, [this, card = answer->Card] { engine::As<ICardGrowthWindow>(RootWindow)->PlayArousal(card); });
  });
}

ApiCall<CorvaneServer::CardGetResetCardListResponse> CardController::GetResetCardList() {
  // Stored without a copy, unlike the card list, so treat it as read-only.
  return _cardApi.GetResetCardList().OnAnswer(*this,
                                              [this](const auto& answer) { Data().ResetCardListResponse.Set(answer); });
}

ApiCall<CorvaneServer::CardConfirmResetResponse> CardController::ConfirmReset(int userCardId) {
  return _cardApi.ConfirmReset({userCardId}).OnAnswer(*this, [this](const auto& answer) {
    Data().CardConfirmResetResponse.Set(answer);
  });
}

ApiCall<> CardController::Reset(int userCardId) {
  auto tell = [this] {
    Common::PopUp()
        .Info("リセットしました。\n返還されるアイテム、ドレスはギフトに送られました。",
              {*this, [this] { ReloadAfterReset(); }})
        .Show();
  };
  // After a success the reload hangs on the message's callback. After a failure it starts at once,
  // as the lists may no longer match the server.
  return _cardApi.Reset({userCardId}).OnAnswer(*this, tell).OnFailed(*this, [this] { ReloadAfterReset(); });
}

void CardController::ReloadAfterReset() {
  GetCardList();
  GetResetCardList();
  GetRuneList();
}

ApiCall<CorvaneServer::CardGetExchangeInfoResponse> CardController::GetConversionInfo() {
  return _cardApi.GetConversionInfo().OnAnswer(*this, [this](const auto& answer) {
    engine::As<ICardExchangeWindow>(RootWindow)->ConversionInfo().Set(engine::DeepCopy(answer));
  });
}

ApiCall<> CardController::ExecuteExchange(const CorvaneServer::CardExchangeRequest& request) {
  // The ids are copied into the lambda, because request is a reference and may be gone when the
  // answer comes.
  return _cardApi.ExecuteExchange(request).OnAnswer(*this, [this, ids = request.UserCardIds] {
    Common::Sound().PlaySe(Define::Se::Animation::CardExchangeStart);
    // The cards leave the list before CompleteExchange runs in the next frame, so the window finds
    // them gone.
    RemoveExchanged(ids);
    engine::NextFrame().Subscribe(*this, [this] { engine::As<ICardExchangeWindow>(RootWindow)->CompleteExchange(); });
    AnalyticsUtility::Track(Define::AnalyticsTrackEvent::DressExchange::Execute);
  });
}

void CardController::RemoveExchanged(const std::vector<int>& userCardIds) {
  CardRecords rest = ListData().CardList.Value()->UserCardList;
  // Of cards 4, 7 and 9 with 7 and 9 exchanged, only 4 stays. The work is done on a copy, so
  // listeners see one change.
  std::erase_if(rest, [&](const CardRecord& card) { return std::ranges::count(userCardIds, card->UserCardId) > 0; });
  ListData().SetValueAndForceNotifyUserCardList(std::move(rest));
}

// For a rune that no card wears; one that is worn goes through ChangeRune, which takes it off
// first.
ApiCall<> CardController::EquipRune(const RuneRecord& rune) {
  return PutOnRune(ListData().SelectingUserCardId.Value(), rune->UserRuneId);
}

// The argument is not used: the selected card decides which rune comes off.
ApiCall<> CardController::UnEquipRune(const RuneRecord&) {
  int userCardId = ListData().SelectingUserCardId.Value();
  return _cardApi.UnequipRune({userCardId}).OnAnswer(*this, [=, this] {
    NoteWornRune(RootWindow, userCardId);
    ReloadAfterRuneChange();
  });
}

// Moves a rune in two calls. With rune 8 on card 3 and card 5 selected, card 3 is unequipped, then
// card 5 gets rune 8. The returned call is only the first of them.
ApiCall<> CardController::ChangeRune(const RuneRecord& targetRune) {
  // Read now, as the selection may move before the answer comes.
  int userCardId = ListData().SelectingUserCardId.Value();
  return _cardApi.UnequipRune({targetRune->EquippedCard->UserCardId}).OnAnswer(*this, [=, this] {
    // It is off its old card even when it does not get on the new one.
    NoteWornRune(RootWindow, targetRune->EquippedCard->UserCardId);
    // The old wearer is cleared by now, so only the rune's own id is used. PutOnRune reloads after
    // a success, hence the handler for a failure.
    PutOnRune(userCardId, targetRune->UserRuneId).OnFailed(*this, [this] { ReloadAfterRuneChange(); });
  });
}

ApiCall<> CardController::PutOnRune(int userCardId, int userRuneId) {
  return _cardApi.EquipRune({userCardId, userRuneId}).OnAnswer(*this, [=, this] {
    // Noted before the reload, so that the window knows the worn rune while the lists are under
    // way.
    NoteWornRune(RootWindow, userCardId, userRuneId);
    ReloadAfterRuneChange();
    AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Deck::EquipRune);
  });
}

void CardController::ReloadAfterRuneChange() {
  // The runes are asked for after the card list, and _onEquipRune comes last, so its listeners can
  // read both new lists.
  GetCardList().IsAccepted().Subscribe(
      *this, [this] { GetRuneList().IsAccepted().Subscribe(*this, [this] { _onEquipRune.Next(); }); });
}
