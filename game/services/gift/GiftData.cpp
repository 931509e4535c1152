/*
 * Tells from the user's card and rune counts whether a gift's box has room; kinds other than these
 * two are never full.
 */
#include "game/services/gift/GiftData.h"

#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/net/records/CommonResponse.h"

REGISTER(GiftData);

bool GiftData::IsBoxFull(CorvaneServer::GiftCategoryKind kind) {
  auto& cards = Common::Data().User().CardCount.Value();
  auto& runes = Common::Data().User().RuneCount.Value();
  // A count equal to the limit is already full: 100 of 100 is full, 99 of 100 is not.
  if (kind == CorvaneServer::GiftCategoryKind::Card) return cards->UserCardCount >= cards->MaxUserCardCount;
  return kind == CorvaneServer::GiftCategoryKind::Rune && runes->UserRuneCount >= runes->MaxUserRuneCount;
}
