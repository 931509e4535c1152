/*
 * Keeps position, spread and lift apart and works the anchored position out from all three
 * whenever one changes, so they can be set in any order.
 */
#include "game/battle/hud/numbers/BattleHudComponentBase.h"

#include "engine/ui/Canvas.h"

engine::Ref<engine::CanvasGroup> BattleHudComponentBase::CanvasGroup() const {
  return SceneObject()->Get<engine::CanvasGroup>();
}

engine::Ref<engine::Canvas> BattleHudComponentBase::Canvas() const { return SceneObject()->Get<engine::Canvas>(); }

void BattleHudComponentBase::SetPosition(engine::Vec2 position) {
  _position = position;
  // The lift isn't spread: position (30, -20) with spread 0.5 and lift 10 gives (15, 0).
  RectTransform()->SetAnchoredPosition(position * _spread + engine::Vec2{0, _lift});
}

void BattleHudComponentBase::SetSpread(float spread) {
  _spread = spread;
  SetPosition(_position);
}

void BattleHudComponentBase::SetLift(float units) {
  _lift = units;
  SetPosition(_position);
}

void BattleHudComponentBase::SetScaleSize(float scale) {
  _currentScaleSize = scale;
  Transform()->SetLocalScale({scale, scale, 1});
}

BattleHudComponentBase& BattleHudComponentBase::SetSortingOrder(int order) {
  Canvas()->SetOrder(order);
  return *this;
}

BattleHudComponentBase& BattleHudComponentBase::SetParentInit(const engine::Ref<engine::Transform>& target) {
  Transform()->SetParent(target, false);
  // Position and lift are reset directly, because SetSpread then writes the anchored position from
  // all three.
  _position = {};
  _lift = 0;
  SetSpread(1);
  Transform()->SetLocalRotation({});
  SetScaleSize(1);
  return *this;
}
