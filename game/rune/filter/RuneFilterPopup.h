#pragma once
#include "game/card/filter/CardFilterPopup.h"
#include "game/rune/fwd.h"

// Narrows a list of runes. A rune must pass each group, and within a group any toggle that is on; of the sub effects it
// must have all.
class RuneFilterPopup : public FilterPopupBase {
public:
  struct ParameterToggleHolder {
    engine::Ref<ToggleButton> Body;
    std::string ParameterKind;  // "atk_ratio"
    FIELDS(Body, ParameterKind)
  };

  RuneRecords Execute(RuneRecords runes) const;

private:
  void FilteringBySubElement(RuneRecords& runes) const;
  void FilteringByMainEffect(RuneRecords& runes) const;
  void FilteringBySubEffect(RuneRecords& runes) const;
  void FilteringByRarity(RuneRecords& runes) const;

  std::vector<CardFilterPopup::RarityHolder> _rarityToggleList;
  std::vector<ParameterToggleHolder> _mainEffectToggleHolders, _subEffectToggleHolders;
  std::vector<CardFilterPopup::ElementHolder> _subElementToggleHolders;
  engine::Ref<ToggleButton> _unEquippedToggle;
  FIELDS_ON(FilterPopupBase, _rarityToggleList, _mainEffectToggleHolders, _subEffectToggleHolders,
            _subElementToggleHolders, _unEquippedToggle)
};
