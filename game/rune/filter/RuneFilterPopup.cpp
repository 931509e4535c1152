/*
 * Narrows its own copy of the rune list, group by group. Each step erases from what the step
 * before left, so a rune stays only if it passes them all, and the order of the rest is kept.
 */
#include "game/rune/filter/RuneFilterPopup.h"

#include "game/card/filter/FilterChoice.h"
#include "game/net/records/Runes.h"
#include "game/rune/RuneUtility.h"

REGISTER(RuneFilterPopup);

RuneRecords RuneFilterPopup::Execute(RuneRecords runes) const {
  FilteringBySubElement(runes);
  FilteringByMainEffect(runes);
  FilteringBySubEffect(runes);
  FilteringByRarity(runes);
  if (_unEquippedToggle->IsSelected()) std::erase_if(runes, RuneUtility::IsWorn);
  return runes;
}

void RuneFilterPopup::FilteringBySubElement(RuneRecords& runes) const {
  FilterChoice<CorvaneServer::ElementKind> elements;
  for (auto& holder : _subElementToggleHolders) elements.Add(holder.Body, holder.Element);
  // No element chosen means no limit. Without this return, a rune whose sub effects list no
  // element would be erased, as the search below finds nothing in it.
  if (elements.Count() == 0) return;
  auto givesOne = [&](const auto& effect) {
    return std::ranges::any_of(effect->SubElementList, [&](auto element) { return elements.Allows(element); });
  };
  // One matching element in one sub effect is enough to keep the rune.
  std::erase_if(runes, [&](const RuneRecord& rune) { return std::ranges::none_of(rune->SubEffectList, givesOne); });
}

void RuneFilterPopup::FilteringByMainEffect(RuneRecords& runes) const {
  // The views point into the holders' strings, which outlive this local choice.
  FilterChoice<std::string_view> kinds;
  for (auto& holder : _mainEffectToggleHolders) kinds.Add(holder.Body, holder.ParameterKind);
  std::erase_if(runes, [&](const RuneRecord& rune) { return !kinds.Allows(rune->MainEffect->EffectKind); });
}

// Each toggle that is on makes its own pass, which is why all are required. With two on, a rune
// that has only the first kind survives the first pass and falls in the second.
void RuneFilterPopup::FilteringBySubEffect(RuneRecords& runes) const {
  for (auto& holder : _subEffectToggleHolders) {
    if (!holder.Body->IsSelected()) continue;
    auto isIt = [&](const auto& effect) { return effect->EffectKind == holder.ParameterKind; };
    std::erase_if(runes, [&](const RuneRecord& rune) { return std::ranges::none_of(rune->SubEffectList, isIt); });
  }
}

void RuneFilterPopup::FilteringByRarity(RuneRecords& runes) const {
  FilterChoice<CorvaneServer::RarityKind> rarities;
  for (auto& holder : _rarityToggleList) rarities.Add(holder.Button, holder.Rarity);
  std::erase_if(runes, [&](const RuneRecord& rune) { return !rarities.Allows(rune->Rarity); });
}
