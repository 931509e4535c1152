#pragma once
#include "game/framework/tooltip/ToolTipBase.h"
#include "game/framework/tooltip/ToolTipComponentBase.h"
#include "game/net/records/Runes.h"
#include "game/rune/fwd.h"

// What the tooltip of a rune shows. One without sub effects, as a reward that is not yet rolled, has nothing to tell.
class RuneToolTipComponent : public ToolTipComponentBase {
public:
  struct RuneToolTipData : ToolTipDataBase {
    RuneRecord RuneData;
  };

  void OnInitialization() override;
  RuneToolTipComponent& SetData(const ToolTipDataBase* toolTipData) override;

private:
  engine::Ref<RuneInfoPanel> _infoPanel;
  FIELDS_ON(ToolTipComponentBase, _infoPanel)
};
