/*
 * Moves decks between the server, two local lists and the stage. DeckGetDeckListResponse holds the
 * working copy, which edits change in place; DefaultDeckList is a separate deep copy of the loaded
 * or saved state. A load runs through GetDeckListWithUpdate into TakeDeckList, which fills both.
 * Edits to the cards set EditData.HasEdited and are followed by NotifyDeckList, since a change
 * inside a record does not set the Rx that holds it. SaveDeck sends the current deck and, on the
 * answer, brings DefaultDeckList up to date. Records are shared handles, so units go from one deck
 * to another as deep copies.
 */
#include "game/card/deck/DeckController.h"

#include <unordered_map>
#include "game/boot/AnalyticsUtility.h"
#include "game/card/core/ICardListData.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckPopupScreen.h"
#include "game/card/deck/DeckQuery.h"
#include "game/card/deck/DeckWorld.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/card/deck/unit/DeckUnitEditPopup.h"
#include "game/core/define/Analytics.h"
#include "game/core/define/Deck.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/net/records/TeamRaid.h"
#include "game/shop/VexaApiManager.h"

REGISTER(DeckController);

namespace {

// Empty slots are not skipped: each goes out with the id of its blank card, so the request covers
// the whole layout of the deck.
std::vector<engine::Rec<CorvaneServer::DeckUnitItemRequest>> ToUnitItems(const DeckRecord& deck) {
  std::vector<engine::Rec<CorvaneServer::DeckUnitItemRequest>> items;
  for (const UnitRecord& unit : deck->UnitList) {
    auto& item = items.emplace_back().Edit();
    item.UnitNumber = unit->UnitNumber;
    for (const auto& slot : unit->CardList)
      item.DeckUnitSlotList.emplace_back().Edit() = {slot->UnitSlotNumber, slot->Card->UserCardId};
  }
  return items;
}

// Each slot gets a blank record, not an absent one, so that readers can go on using slot->Card.
// The loop copies only the handle; Edit reaches the slot in the deck itself.
void EmptyAllSlots(const DeckRecord& deck) {
  for (const UnitRecord& unit : deck->UnitList) {
    for (auto slot : unit->CardList) slot.Edit().Card = CardRecord::New();
  }
}

// Copies the rune, the sub elements and the twelve base and total values, and leaves the card's
// other fields as the deck has them.
void TakeRuneValues(CorvaneServer::CardUserCardResponse& card, const CorvaneServer::CardUserCardResponse& fresh) {
  using Card = CorvaneServer::CardUserCardResponse;
  card.Rune = fresh.Rune;
  card.SubElementList = fresh.SubElementList;
  for (auto value : {&Card::BaseMhp, &Card::BaseAtk, &Card::BaseDef, &Card::BaseAcc, &Card::BaseRes, &Card::BaseAgi,
                     &Card::Mhp, &Card::Atk, &Card::Def, &Card::Acc, &Card::Res, &Card::Agi})
    card.*value = fresh.*value;
}

bool IsOfStartScreen(const DeckData& data) {
  return data.CurrentDeckScreenKind == DeckData::DeckScreenKind::BeforeBattle;
}

// Start screens save unasked, and an emptied deck never takes the place of one that can fight.
bool MayReplaceStored(const DeckData& data) { return !IsOfStartScreen(data) || data.HasAnyMainCardInCurrentDeck(); }

}  // namespace

// RootWindow has to have the IDeckWindow role, as the result of the cast is dereferenced directly.
IDeckWindow& DeckController::Window() const { return *engine::As<IDeckWindow>(RootWindow); }

DeckData& DeckController::Data() const { return *Window().DeckData(); }

ApiCall<CorvaneServer::DeckGetDeckListResponse> DeckController::GetDeckList(const DeckKindList& kinds,
                                                                            std::optional<int> deckNumber) {
  // Kept so that SaveDeckWithGetList can later reload the same selection of decks.
  _currentDeckKindList = kinds;
  return _deckApi.GetDeckList({kinds}).OnAnswer(*this, [=, this] {
    if (deckNumber) Data().CurrentDeckNumber.Set(*deckNumber);
    DeckWorld()->Show();
  });
}

ApiCall<CorvaneServer::DeckGetDeckListResponse> DeckController::GetDeckListWithUpdate(const DeckKindList& kinds,
                                                                                      std::optional<int> deckNumber,
                                                                                      engine::Callback callback) {
  DeckWorld()->Show();
  auto take = [=, this](const DeckListRecord& list) {
    TakeDeckList(list);
    callback();
  };
  // GetDeckList has already attached the handler that sets the deck number, ahead of take, which
  // falls back to the first deck if that number is not in the list.
  return GetDeckList(kinds, deckNumber).OnAnswer(*this, take).Finally(*this, [this] { UpdateReadiness(); });
}

// The deep copy keeps later edits of the working list out of DefaultDeckList. If the current
// number is not in the new list, the first deck becomes current: with number 4 and decks 1 and 2,
// it turns to 1. With an empty list the number stays and there is no current deck.
// IsFinishedLoadDeck comes last, so its listeners find the list and the number in place.
void DeckController::TakeDeckList(const DeckListRecord& list) {
  DeckData& data = Data();
  data.DefaultDeckList = engine::DeepCopy(list);
  data.DeckGetDeckListResponse.SetForced(list);
  if (!data.CurrentDeck().Has() && !list->DeckList.empty())
    data.CurrentDeckNumber.Set(list->DeckList.front()->DeckNumber);
  data.IsFinishedLoadDeck.Set(true);
}

// Fails only for a defence deck without a main card. It then opens the message and sends the deck
// list round again, so that views return to what the data holds.
bool DeckController::CheckSavable(engine::Callback onFailure) {
  if (!Data().IsSabbathDefenseDeck || Data().HasAnyMainCardInCurrentDeck()) return true;
  Common::PopUp().Info("防衛デッキのユニットは必ず1つ以上設定してください。", std::move(onFailure)).Show();
  Data().NotifyDeckList();
  return false;
}

// Sends nothing itself: onSuccess runs at once, within this call, and does the saving.
void DeckController::TrySaveDeck(engine::Callback onSuccess, engine::Callback onFailure) {
  if (CheckSavable(std::move(onFailure))) onSuccess();
}

std::optional<ApiCall<>> DeckController::SaveDeck(engine::Callback callback, std::optional<int> deckNumber) {
  DeckRecord deck = Data().CurrentDeck();
  if (!CheckSavable({}) || !deck.Has()) return {};
  if (!MayReplaceStored(Data())) {
    callback();
    return {};
  }
  int number = deckNumber.value_or(deck->DeckNumber);
  // The units are copied when the request leaves, so edits made while it is under way do not slip
  // into DefaultDeckList as saved.
  return _deckApi.Save({number, ToUnitItems(deck)})
      .OnAnswer(*this, [=, this, units = engine::DeepCopy(deck->UnitList)] {
        // Looked up by the number saved under: saving current deck 1 as number 3 updates the
        // stored state of deck 3, not of deck 1.
        DeckRecord saved = DeckQuery::FindDeck(Data().DefaultDeckList->DeckList, number);
        if (saved.Has()) saved.Edit().UnitList = units;
        Data().EditData.HasEdited.Set(false);
        callback();
      });
}

// The reload also runs when SaveDeck had nothing to send, since its callback comes then too; an
// emptied deck on a start screen thus gets its stored cards back. The caller's callback runs once
// the reload has been started, without waiting for its answer.
std::optional<ApiCall<>> DeckController::SaveDeckWithGetList(engine::Callback callback) {
  return SaveDeck({*this, [=, this] {
                     GetDeckListWithUpdate(_currentDeckKindList, Data().CurrentDeckNumber.Value());
                     callback();
                   }});
}

// Works on the data passed in instead of asking the window for it, and attaches no handler, so
// nothing here depends on the screen outliving the request.
void DeckController::SaveEdits(const DeckData& data) const {
  if (IsOfStartScreen(data) && data.EditData.HasEdited.Value() && MayReplaceStored(data))
    _deckApi.Save({data.CurrentDeck()->DeckNumber, ToUnitItems(data.CurrentDeck())});
}

void DeckController::ConfirmLoss(engine::Callback goOn) const {
  if (!Data().EditData.HasEdited.Value()) return goOn();
  Common::PopUp().Select(Define::Deck::UnsavedText, std::move(goOn)).Show();
}

void DeckController::ExecuteRemoveAllCard() {
  Data().EditData.HasEdited.Set(true);
  ClearAllPuppet();
  EmptyAllSlots(Data().CurrentDeck());
  Data().NotifyDeckList();
}

// Only the units are taken over; the current deck keeps its number and name. The source is the
// working list, so unsaved edits of the original are copied as well. Without the deep copy both
// decks would share their units, and an edit of one would show in the other.
void DeckController::ExecuteDeckCopy(int originalDeckNumber) {
  Data().EditData.HasEdited.Set(true);
  ClearAllPuppet();
  DeckRecord original = DeckQuery::FindDeck(Data().DeckGetDeckListResponse.Value()->DeckList, originalDeckNumber);
  DeckRecord deck = Data().CurrentDeck();
  if (original.Has() && deck.Has()) deck.Edit().UnitList = engine::DeepCopy(original->UnitList);
  Data().NotifyDeckList();
}

void DeckController::GetRecommendedDeck() {
  DeckRecord deck = Data().CurrentDeck();
  if (!deck.Has()) return;
  // A deck with free slots is sent as it stands, and no question is asked.
  if (DeckQuery::CardCount(deck) != Define::Deck::DeckFullCardCount) return RequestRecommendedDeck(deck);

  // The slots are emptied in a copy, so the player's deck is untouched if the answer is no.
  DeckRecord emptied = engine::DeepCopy(deck);
  EmptyAllSlots(emptied);
  // The question that has led here is still on the stack.
  engine::NextFrame().Subscribe(*this, [=, this] {
    Common::PopUp()
        .Select("全てのドレスがセットされています。\nオススメ編成で上書きしますか？",
                {*this, [=, this] { RequestRecommendedDeck(emptied); }})
        .Show();
  });
}

void DeckController::RequestRecommendedDeck(const DeckRecord& deck) {
  ClearAllPuppet();
  _deckApi.GetRecommendedDeck({deck->DeckNumber, ToUnitItems(deck)})
      .OnAnswer(*this, [=, this](const auto& answer) { TakeRecommendedDeck(deck->DeckNumber, answer->Deck); })
      .Finally(*this, [this] { Data().NotifyDeckList(); });  // after a failure too: the characters come back
}

// The deck is found by the number it was requested for, as the player may have turned to another
// deck meanwhile. Its contents are replaced inside the listed record, so whoever holds that record
// sees the new deck.
void DeckController::TakeRecommendedDeck(int deckNumber, const DeckRecord& deck) {
  DeckRecord listed = DeckQuery::FindDeck(Data().DeckGetDeckListResponse.Value()->DeckList, deckNumber);
  if (!listed.Has() || !deck.Has()) return;
  listed.Edit() = *engine::DeepCopy(deck);
  Data().EditData.HasEdited.Set(true);
  if (Data().IsTeamRaidDeck) GetLimitedCardIdList();
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Deck::GetRecommendedDeck);
}

void DeckController::ExecuteChangeDeckName(const std::string& name) {
  // Read before the two requests, so that turning to another deck while they run does not rename
  // the wrong one.
  int deckNumber = Data().CurrentDeckNumber.Value();
  Common::VexaApi().Inspection().Create(name).Subscribe(
      *this, [=, this](const InspectionApi::InspectionApiResponse& inspected) {
        _deckApi.ExecuteChangeDeckName({deckNumber, inspected.TextId, inspected.Text}).OnAnswer(*this, [=, this] {
          TakeDeckName(deckNumber, name);
        });
      });
}

void DeckController::TakeDeckName(int deckNumber, const std::string& name) {
  // Both lists need the name, because DefaultDeckList is a copy with records of its own.
  for (const DeckListRecord& list : {Data().DeckGetDeckListResponse.Value(), Data().DefaultDeckList}) {
    DeckRecord deck = DeckQuery::FindDeck(list->DeckList, deckNumber);
    if (deck.Has()) deck.Edit().DeckName = name;
  }
  Data().NotifyDeckList();
}

// The decks hold their own copies of the cards, so a new card list does not reach them by itself.
// Both deck lists and the unit being edited are gone through, and each slot takes its values from
// the card with the same UserCardId.
void DeckController::UpdateTempDataAndLocalDeckDataWithGetCardList() {
  std::unordered_map<int, CardRecord> freshCards;
  for (const CardRecord& card : Window().CardListData()->CardList.Value()->UserCardList)
    freshCards.emplace(card->UserCardId, card);
  auto refresh = [&](const UnitRecord& unit) {
    for (auto slot : unit->CardList) {
      auto fresh = freshCards.find(slot->Card->UserCardId);
      // Blank slots and cards that the player's list does not hold stay as they are.
      if (fresh != freshCards.end()) TakeRuneValues(slot.Edit().Card.Edit(), *fresh->second);
    }
  };
  for (const DeckListRecord& list : {Data().DefaultDeckList, Data().DeckGetDeckListResponse.Value()}) {
    for (const DeckRecord& deck : list->DeckList) std::ranges::for_each(deck->UnitList, refresh);
  }
  refresh(Data().EditData.TempUnit.Value());

  engine::Ref<DeckUnitEditPopup> popup = Window().DeckPopupScreen()->DeckUnitEditPopup;
  if (popup && popup->IsLive()) popup->UpdateUi();
  engine::NextFrame().Subscribe(*this, [this] { Data().NotifyDeckList(); });
}

void DeckController::GetLimitedCardIdList() {
  _teamRaidApi.GetLimitedCardIdList().OnAnswer(*this, [this](const auto& answer) {
    // Stored before the notice, so that views redrawn by it already see the new limits.
    Data().TeamRaidLimitedCardIdList = answer->CardIdList;
    Data().NotifyDeckList();
  });
}
