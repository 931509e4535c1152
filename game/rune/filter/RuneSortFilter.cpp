/*
 * Offers the orders for a rune list, stores the player's choice and sorts by it. The exchange has
 * its own stored choice, and any other SortKind uses that of the rune list.
 */
#include "game/rune/filter/RuneSortFilter.h"

#include "game/card/filter/SortByKeys.h"
#include "game/core/define/Card.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/net/records/Runes.h"

REGISTER(RuneSortFilter);

std::vector<std::string> RuneSortFilter::OptionLabels() const {
  // A label's position is the number cast to RuneSortKind, so the labels must stand in the order
  // of that enum.
  return {"新しい順", "古い順", "レア度高い順", "レア度低い順", "メイン効果順"};
}

int RuneSortFilter::SortValue() const {
  PlayerPrefsManager& prefs = Common::PlayerPrefs();
  return SortKind == decltype(SortKind)::RuneExchange ? prefs.SortRuneExchange() : prefs.SortRuneList();
}

void RuneSortFilter::SetSortValue(int value) {
  PlayerPrefsManager& prefs = Common::PlayerPrefs();
  SortKind == decltype(SortKind)::RuneExchange ? prefs.SetSortRuneExchange(value) : prefs.SetSortRuneList(value);
}

RuneRecords RuneSortFilter::Sort(const RuneRecords& runes, RuneSortKind kind) {
  using enum RuneSortKind;
  if (kind == Newer) return runes;
  if (kind == Older) return {runes.rbegin(), runes.rend()};
  return SortByKeys(runes, [kind](const RuneRecord& rune) {
    int rarity = static_cast<int>(rune->Rarity), value = rune->MainEffect->Value;
    int effect = Define::Card::GetParameterSortOrder(rune->MainEffect->EffectKind);
    // Smaller keys come first, so a value that should run from high to low is negated: 300 and 120
    // become -300 and -120, and 300 leads.
    if (kind == MainEffectParameter) return SortKeys{effect, -value, -rarity};
    // Within one rarity, both directions order by the kind of main effect and then by the higher
    // value.
    return SortKeys{kind == DescendingRarity ? -rarity : rarity, effect, -value};
  });
}
