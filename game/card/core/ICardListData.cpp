/*
 * Finds cards by a linear search of the list and swaps the list as a whole.
 */
#include "game/card/core/ICardListData.h"

CardRecord ICardListData::FindCard(int userCardId) const {
  for (const CardRecord& card : CardList.Value()->UserCardList) {
    if (card->UserCardId == userCardId) return card;
  }
  return {};
}

CardRecord ICardListData::GetSelectingCard() const {
  CardRecord card = FindCard(SelectingUserCardId.Value());
  return card.Has() ? card : CardRecord::New();
}

// Forced, because the record is edited in place and might otherwise count as unchanged.
void ICardListData::SetValueAndForceNotifyUserCardList(CardRecords list) {
  auto record = CardList.Value();
  record.Edit().UserCardList = std::move(list);
  CardList.SetForced(record);
}
