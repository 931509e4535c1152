/*
 * Lists the player's cards for the exchange and keeps the shared data in step with the picks. A
 * tap, a filter and a change of protection each end in CountPicks, which derives the count, the
 * limit flag and the state of the shown card from the entries themselves. The exchange button and
 * the state panel listen to those values, so a new way of changing a pick has to call CountPicks
 * as well.
 */
#include "game/card/exchange/CardExchangeThumbnailGridScroller.h"

#include "game/card/exchange/CardExchangeData.h"
#include "game/card/exchange/CardExchangeWindow.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/card/grid/CardThumbnailColumnCellBase.h"
#include "game/core/define/Card.h"
#include "game/net/records/Cards.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(CardExchangeThumbnailGridScroller);

void CardExchangeThumbnailGridScroller::OnInitialization() {
  UseGrayMaskOnDisabled = true;
  _cardExchangeData = engine::As<CardExchangeWindow>(RootWindow)->CardExchangeData();
  _cardExchangeData->CardList.Subscribe(*this, [this] {
    LoadData();
    ApplyAllFilter();
  });
  _cardExchangeData->CurrentCardProtection.Changes().Subscribe(*this, [this] { FollowProtection(); });
}

void CardExchangeThumbnailGridScroller::LoadData() {
  SetCards(_cardExchangeData->CardList.Value()->UserCardList);
  // Looked up after SetCards, so that the mark lands on an entry of the new list.
  MarkOnly(SelectingEntry());
}

bool CardExchangeThumbnailGridScroller::IsEnableCell(const CardRecord& card) {
  return !card->InUnit && !card->InFavorite && !card->IsProtected;
}

CardCellData CardExchangeThumbnailGridScroller::SelectingEntry() const {
  return FindEntry(_cardExchangeData->SelectingUserCardId.Value());
}

void CardExchangeThumbnailGridScroller::AfterFilter() {
  // A filter that hides the shown card also ends its selection, and the detail panel goes back to
  // its hint.
  if (!SelectingEntry()) _cardExchangeData->SelectingUserCardId.Set(-1);
  CountPicks();
}

void CardExchangeThumbnailGridScroller::CellViewSelected(const engine::Ref<CardThumbnailColumnCellBase>& cell) {
  if (!cell || !cell->CellData) return;
  CardThumbnailCellData& tapped = *cell->CellData;
  MarkOnly(cell->CellData);
  // At the limit a picked card can still be let go, while an unpicked one is shown but not picked.
  tapped.MultipleSelected =
      !tapped.MultipleSelected && IsEnableCell(tapped.UserCard) && !_cardExchangeData->IsExchangeLimit.Value();
  cell->SetMultiSelectedState(tapped.MultipleSelected);
  // Has to come before CountPicks, which finds the current card by this id.
  _cardExchangeData->SelectingUserCardId.SetForced(tapped.UserCard->UserCardId);
  CountPicks();
}

// The lock toggle has changed the card's record already.
void CardExchangeThumbnailGridScroller::FollowProtection() {
  // This can only take picks away: locking a picked card drops it, and unlocking does not bring it
  // back.
  for (const CardCellData& entry : CardThumbnailDataList) entry->MultipleSelected &= IsEnableCell(entry->UserCard);
  CountPicks();
  Scroller->ReloadDataWithNoResize();
}

void CardExchangeThumbnailGridScroller::CountPicks() {
  CardCellData current = SelectingEntry();
  int count = static_cast<int>(GetSelectedThumbnailList().size());
  _cardExchangeData->IsCurrentCardSelected.Set(current && current->MultipleSelected);
  _cardExchangeData->SelectingUserCardCount.Set(count);
  _cardExchangeData->IsExchangeLimit.Set(count >= Define::Card::ExchangeLimitCount);
}

CardRecords CardExchangeThumbnailGridScroller::GetMultipleSelectedCardList() const {
  CardRecords cards;
  for (const CardCellData& entry : GetSelectedThumbnailList()) cards.push_back(entry->UserCard);
  return cards;
}
