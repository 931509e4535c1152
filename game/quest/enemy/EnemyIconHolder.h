#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/quest/fwd.h"
#include "game/widgets/fwd.h"

// One enemy to choose from: Prefab/quest/enemy_icon. One without a picture cannot be chosen.
class EnemyIconHolder : public ComponentUiBase {
public:
  int IconIndex = 0;
  engine::SubscriptionSlot OnClickDisposable;

  void OnInitialization() override;
  const engine::Ref<ToggleButton>& Button() const { return _button; }
  void SetData(const QuestEnemyRecord& enemy);
  void SetToggleGroup(const engine::Ref<ToggleButtonGroup>& group);

private:
  engine::Ref<ImageLoader> _enemyIcon;
  engine::Ref<ToggleButton> _button;
  FIELDS_ON(ComponentUiBase, _enemyIcon, _button)
};
