#pragma once
#include "game/framework/component/CorvaneBehaviour.h"
#include "game/rune/fwd.h"

struct RuneListCellData;

// One rune of a grid. The grid decides its marks: a tap alone changes none.
class RuneColumnCell : public CorvaneBehaviour {
public:
  engine::Ref<ToggleButton> Toggle;
  int DataIndex = 0;  // in the grid's list

  void OnInitialization() override;

  void SetData(int dataIndex, const RuneListCellData& cellData);
  // In the exchange: greys a rune that is worn, and at the limit all that are not picked.
  void SetDisabled(const RuneListCellData& cellData, bool isLimit);

private:
  engine::Ref<engine::SceneObject> _multiSelectIcon, _grayMask;
  engine::Ref<RuneInfoPanel> _runeInfoPanel;
  engine::Ref<engine::TextGraphic> _disabledText;
  FIELDS_ON(CorvaneBehaviour, Toggle, _multiSelectIcon, _grayMask, _runeInfoPanel, _disabledText)
};
