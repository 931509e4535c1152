#pragma once
#include "game/card/deck/fwd.h"
#include "game/card/parts/ParameterTextHolder.h"
#include "game/framework/component/SimplePanel.h"

// The six totals of a unit, the share of its sub cards, and how far each has moved since the editing began.
class UnitEditParameterPanel : public SimplePanel {
public:
  void OnInitialization() override;
  // What the differences count from.
  void SetDefaultParameter(const UnitRecord& unit);
  void UpdateParameter(const UnitRecord& unit);

private:
  void UpdateDiffParameter(const Define::Card::Parameter& after);
  void SetDiffText(const engine::Ref<engine::TextGraphic>& text, int before, int after);

  ParameterTextHolder _currentParameter, _subCardParameter, _diffParameter;
  engine::Color _positiveColor, _negativeColor;
  bool _isEnableEditUpdate = false;  // it follows the unit that is being edited
  Define::Card::Parameter _defaultParameter;
  FIELDS_ON(SimplePanel, _currentParameter, _subCardParameter, _diffParameter, _positiveColor, _negativeColor,
            _isEnableEditUpdate)
};
