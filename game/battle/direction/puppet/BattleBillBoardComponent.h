#pragma once
#include "game/framework/component/Component3DBase.h"

// A flat picture in the world that keeps facing something.
class BattleBillBoardComponent : public Component3DBase {
public:
  BattleBillBoardComponent& Play(const engine::Ref<engine::Transform>& target);
  BattleBillBoardComponent& Stop();

private:
  engine::SubscriptionSlot _turning;
  FIELDS_ON(Component3DBase)
};
