/*
 * Filters skills by element through toggles in the row itself, with no popup or OK between, so a
 * change takes effect at once.
 */
#pragma once
#include "game/card/filter/CardFilterPopup.h"
#include "game/card/filter/IFilter.h"
#include "game/card/skill/UnitSkillCellData.h"
#include "game/framework/component/ComponentUiBase.h"

// A row of element toggles above a list of skills.
class SkillElementFilter : public ComponentUiBase, public IFilter<UnitSkillCellDataList> {
public:
  // Two toggles on let through the skills of either element.
  std::vector<CardFilterPopup::ElementHolder> ToggleHolders;

  void OnInitialization() override;
  engine::Stream<> FilterChangedAsObservable() const override { return _filterChanged; }
  UnitSkillCellDataList Execute(const UnitSkillCellDataList& data) override;

private:
  engine::Subject<> _filterChanged;
  FIELDS_ON(ComponentUiBase, ToggleHolders)
};
