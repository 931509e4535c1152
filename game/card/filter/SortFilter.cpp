/*
 * Puts cards in one of eleven orders and keeps the chosen one in the player's preferences. Each
 * order is expressed as three numbers that SortByKeys compares from left to right, ascending, so a
 * value that should descend is negated. SortKind selects the stored setting, not the order itself.
 */
#include "game/card/filter/SortFilter.h"

#include "game/card/filter/SortByKeys.h"
#include "game/core/define/PlayerPrefs.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"

REGISTER(SortFilter);

namespace {

using StoredSort = Define::PlayerPrefs::Sort::CardSortKind;

SortKeys SortKeyOf(const CorvaneServer::CardUserCardResponse& card, SortFilter::CardSortKind kind) {
  using enum SortFilter::CardSortKind;
  int rarity = static_cast<int>(card.Rarity), level = card.Lv->Lv;
  // An attack of 500 at rarity 4 with card id 104 gives {-500, -4, 104}, which comes before {-300,
  // -5, 90}: the first key decides.
  auto highestFirst = [&](int value) { return SortKeys{-value, -rarity, card.CardId}; };
  switch (kind) {
    case Newer:
      break;  // as the server lists them
    case Card:
      // Here the card id descends, and copies of one card follow by level, the highest first.
      return {-card.CardId, -rarity, -level};
    case DescendingRarity:
      return {-rarity, -level, card.CardId};
    case DescendingLevel:
      return highestFirst(level);
    case DescendingArousal:
      return highestFirst(card.ArousalCount);
    case DescendingMhp:
      return highestFirst(card.Mhp);
    case DescendingAtk:
      return highestFirst(card.Atk);
    case DescendingDef:
      return highestFirst(card.Def);
    case DescendingAgi:
      return highestFirst(card.Agi);
    case DescendingAcc:
      return highestFirst(card.Acc);
    case DescendingRes:
      return highestFirst(card.Res);
  }
  // Equal keys for every card, which leave the order unchanged.
  return {};
}

}  // namespace

std::vector<std::string> SortFilter::OptionLabels() const {
  // A label's place must equal the value of its CardSortKind, since Execute casts the drop-down's
  // value to it: "レベル" is at 3, which is DescendingLevel.
  return {"新着", "ドレス順", "レア度", "レベル", "限界突破段階", "HP", "攻撃", "防御", "速度", "的中", "抵抗"};
}

int SortFilter::SortValue() const {
  PlayerPrefsManager& prefs = Common::PlayerPrefs();
  if (SortKind == StoredSort::DeckUnit) return prefs.SortDeckUnit();
  // Any kind other than DeckUnit and CardExchange uses the card list's setting; SetSortValue must
  // branch alike.
  return SortKind == StoredSort::CardExchange ? prefs.SortCardExchange() : prefs.SortCardList();
}

void SortFilter::SetSortValue(int value) {
  PlayerPrefsManager& prefs = Common::PlayerPrefs();
  if (SortKind == StoredSort::DeckUnit) return prefs.SetSortDeckUnit(value);
  SortKind == StoredSort::CardExchange ? prefs.SetSortCardExchange(value) : prefs.SetSortCardList(value);
}

CardRecords SortFilter::Sort(const CardRecords& cards, CardSortKind kind) {
  if (kind == CardSortKind::Newer) return cards;
  return SortByKeys(cards, [kind](const CardRecord& card) { return SortKeyOf(*card, kind); });
}
