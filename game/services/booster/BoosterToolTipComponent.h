/*
 * The content of the booster tooltip. Its data comes in as the base type and is cast back to
 * BoosterToolTipData before the panels are made.
 */
#pragma once
#include "game/framework/tooltip/ToolTipBase.h"
#include "game/framework/tooltip/ToolTipComponentBase.h"
#include "game/services/booster/BoosterList.h"

class BoosterElementPanel;

class BoosterToolTipComponent : public ToolTipComponentBase {
public:
  /* The leading colons reach the namespace, whose name the field itself takes over inside the
     struct. */
  struct BoosterToolTipData : ToolTipDataBase {
    ::BoosterList::Boosters BoosterList;
  };

  BoosterToolTipComponent& SetData(const ToolTipDataBase* toolTipData) override;
  BoosterToolTipComponent& SetData(const BoosterList::Boosters& boosterList);

private:
  engine::Ref<engine::SceneObject> _emptyText;
  engine::Ref<BoosterElementPanel> _elementPanelPrefab;
  /* The copies now shown, which ReplacePanels() swaps as a set. */
  std::vector<engine::Ref<BoosterElementPanel>> _elementPanels;
  FIELDS_ON(ToolTipComponentBase, _emptyText, _elementPanelPrefab)
};
