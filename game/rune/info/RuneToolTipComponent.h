#pragma once
#include "game/framework/tooltip/ToolTipBase.h"
#include "game/framework/tooltip/ToolTipComponentBase.h"
#include "game/net/records/Runes.h"
#include "game/rune/fwd.h"

// What the tooltip of a rune shows: its effects. One without sub effects, as a reward that is not yet rolled, has its
// name and description like any other thing.
class RuneToolTipComponent : public ToolTipComponentBase {
public:
  struct RuneToolTipData : ToolTipDataBase {
    RuneRecord RuneData;
  };

  void OnInitialization() override;
  RuneToolTipComponent& SetData(const ToolTipDataBase* toolTipData) override;

private:
  engine::Ref<RuneInfoPanel> _infoPanel, _briefPanel;
  FIELDS_ON(ToolTipComponentBase, _infoPanel, _briefPanel)
};
