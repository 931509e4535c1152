/*
 * Counts one side's cards from the list it holds, ticked or not.
 */
#include "game/card/storage/CardContainerGroupData.h"

#include "game/net/records/Cards.h"

REGISTER(CardContainerGroupData);

int CardContainerGroupData::CardContainerData::Count() const {
  return static_cast<int>(CardList.Value()->UserCardList.size());
}
