#pragma once
#include "game/arena/fwd.h"
#include "game/framework/component/SimplePanel.h"

class SabbathListScroller;

// Attacks and defences. One filter alone keeps its kind; both or none keep all.
class SabbathAttackHistoryPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;

  void SetData(const SabbathUserRecords& battles);
  void RefreshScroller();

private:
  engine::Ref<SabbathListScroller> _sabbathAttackHistoryListScroller;
  engine::Ref<ToggleButton> _attackButton, _defenseButton;
  SabbathUserRecords _allData;

  FIELDS_ON(SimplePanel, _sabbathAttackHistoryListScroller, _attackButton, _defenseButton)
};
