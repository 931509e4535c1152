#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/CorvaneBehaviour.h"

class SabbathWeeklyItemCommon;

// The things of the reward, which come one after another.
class SabbathWeeklyItemList : public CorvaneBehaviour {
public:
  void SetItemData(const ItemRecords& items);
  // Calls back at the flash of the last one; never without any.
  void ShowItems(engine::Callback finished);
  void OnShrinkItem();

private:
  engine::Ref<SabbathWeeklyItemCommon> _moukoCellPrefab;
  engine::Ref<engine::Transform> _itemParent;
  int _delayFrameNextItem = 1;
  std::vector<engine::Ref<SabbathWeeklyItemCommon>> _sabbathWeeklyItemCommon;

  FIELDS_ON(CorvaneBehaviour, _moukoCellPrefab, _itemParent, _delayFrameNextItem)
};
