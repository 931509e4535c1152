#pragma once
#include "game/framework/component/ComponentUiBase.h"

// A piece that floats over a unit, on a canvas of its own.
class BattleHudComponentBase : public ComponentUiBase {
public:
  float InitScaleSize = 1;

  void OnInitialization() override { SetScaleSize(InitScaleSize); }

  engine::Ref<engine::CanvasGroup> CanvasGroup() const;
  engine::Ref<engine::Canvas> Canvas() const;
  // From what it hangs on. Spread out, it is seen so many times as far away; then it is lifted by some units.
  engine::Vec2 Position() const { return _position; }
  void SetPosition(engine::Vec2 position);
  void SetSpread(float spread);
  float Lift() const { return _lift; }
  void SetLift(float units);
  float ScaleSize() const { return _currentScaleSize; }
  void SetScaleSize(float scale);

  virtual BattleHudComponentBase& SetSortingOrder(int order);
  // At the origin of the target, neither turned nor scaled.
  virtual BattleHudComponentBase& SetParentInit(const engine::Ref<engine::Transform>& target);

private:
  float _currentScaleSize = 1;
  engine::Vec2 _position;
  float _spread = 1;
  float _lift = 0;
  FIELDS_ON(ComponentUiBase, InitScaleSize)
};
