/*
 * Turns its object towards the target's current position each frame from Play until Stop, leaving
 * it as it is while the target is null.
 */
#include "game/battle/direction/puppet/BattleBillBoardComponent.h"

REGISTER(BattleBillBoardComponent);

BattleBillBoardComponent& BattleBillBoardComponent::Play(const engine::Ref<engine::Transform>& target) {
  _turning.Subscribe(engine::EveryFrame(), *this, [this, target] {
    if (target) Transform()->LookAt(target->Position());
  });
  return *this;
}

BattleBillBoardComponent& BattleBillBoardComponent::Stop() {
  _turning.Clear();
  return *this;
}
