#pragma once
#include "game/battle/hud/numbers/BattleHudComponent.h"

// The event points of a drop, where it has landed.
class BattleDropHudComponent : public BattleHudComponent {
public:
  void OnInitialization() override;
  // Goes to where the battle's camera shows it now.
  BattleDropHudComponent& SetTarget(const engine::Ref<engine::Transform>& target);

private:
  engine::Ref<engine::Camera> _currentCamera;
  FIELDS_ON(BattleHudComponent)
};
