#pragma once
#include "game/card/fwd.h"
#include "game/net/records/Cards.h"

// The role of a data object that holds the player's cards.
class ICardListData {
public:
  engine::Rx<int> SelectingUserCardId;                                           // 0: none
  engine::Rx<engine::Rec<CorvaneServer::CardGetUserCardListResponse>> CardList;  // absent until the first answer
  engine::Rx<bool> CurrentCardProtection;  // as the server last confirmed it; speaks at each confirmation

  virtual ~ICardListData() = default;

  // Absent for a card that the list does not hold.
  CardRecord FindCard(int userCardId) const;
  // An empty record when there is none.
  CardRecord GetSelectingCard() const;
  void SetValueAndForceNotifyUserCardList(CardRecords list);
};
