#pragma once
#include "game/card/filter/IFilter.h"
#include "game/card/skill/UnitSkillCellData.h"
#include "game/framework/component/ComponentUiBase.h"

class PassiveSkillCategoryFilterPopup;

// Offers the categories of passive skills. The server names no category for a skill, so it lets all through.
class PassiveSkillCategoryFilter : public ComponentUiBase, public IFilter<UnitSkillCellDataList> {
public:
  void OnInitialization() override;
  engine::Stream<> FilterChangedAsObservable() const override { return _filterChanged; }
  UnitSkillCellDataList Execute(const UnitSkillCellDataList& data) override { return data; }

private:
  engine::Subject<> _filterChanged;
  engine::Ref<PassiveSkillCategoryFilterPopup> _popupPrefab;
  engine::Ref<SimpleButton> _openPopupButton;
  FIELDS_ON(ComponentUiBase, _popupPrefab, _openPopupButton)
};
