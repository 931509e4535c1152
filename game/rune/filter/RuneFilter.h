#pragma once
#include "game/card/filter/IFilter.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/rune/fwd.h"

class RuneFilterPopup;

// The button above a grid that opens the filter popup, and the filter that applies its choices.
class RuneFilter : public ComponentUiBase, public IFilter<RuneRecords> {
public:
  void OnInitialization() override;
  engine::Stream<> FilterChangedAsObservable() const override { return _filterChanged; }
  RuneRecords Execute(const RuneRecords& data) override;

private:
  engine::Subject<> _filterChanged;
  engine::Ref<RuneFilterPopup> _popupPrefab, _popup;
  engine::Ref<SimpleButton> _openPopupButton;
  FIELDS_ON(ComponentUiBase, _popupPrefab, _openPopupButton)
};
