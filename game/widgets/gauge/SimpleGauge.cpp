/*
 * Scales the bar to the share of CurrentValue in TotalValue. Initialization ties the three values
 * together: a new total or NextValue starts an animation, the animation sets CurrentValue frame by
 * frame, and each change of that draws the bar.
 */
#include "game/widgets/gauge/SimpleGauge.h"

#include "engine/math/Numbers.h"
#include "engine/ui/Image.h"
#include "game/widgets/gauge/FrameTimer.h"

namespace Corvane::Framework {

void SimpleGauge::Initialization() {
  if (Initialized) return;
  TotalValue.Changes().Subscribe(*this, [this] { SetNextValueWithAnimaiton(NextValue.Value()); });
  CurrentValue.Subscribe(*this, [this](float value) { Draw(value); });
  NextValue.Changes().Subscribe(*this, [this](float value) { SetNextValueWithAnimaiton(value); });
  ComponentUiBase::Initialization();
}

engine::Ref<engine::Image> SimpleGauge::Image() const { return _image ? _image : SceneObject()->Get<engine::Image>(); }

float SimpleGauge::ChompScale(float newValue) const {
  float total = TotalValue.Value();
  return total == 0 ? 1 : engine::Clamp(newValue / total, -1, 1);
}

void SimpleGauge::Draw(float value) {
  float share = std::abs(ChompScale(value));
  Transform()->SetLocalScale({share, Transform()->LocalScale().y, 1});
  if (auto image = Image()) image->SetMeshDirty();  // its round ends depend on the scale
}

void SimpleGauge::SetNextValue(float newValue) {
  // Drawn here too, since after a change of the total alone CurrentValue may already be newValue
  // while the length still differs.
  Draw(newValue);
  CurrentValue.Set(newValue);
}

void SimpleGauge::StopAt(float newValue) {
  // Cleared first, or the next frame of the animation would move the bar away again.
  _currentAnimation.Clear();
  SetNextValue(newValue);
}

void SimpleGauge::SetNextValueWithAnimaiton(float newValue, engine::Callback callBack) {
  auto ease = EasingUtility::GetEasingFunc(_gaugeEasingKind);
  float start = CurrentValue.Value();
  _currentAnimation.Subscribe(
      FrameTimer(_gaugeTime, [this] { return Speed; }), *this,
      [=, this](float timer) { CurrentValue.Set(ease(start, newValue, timer / _gaugeTime)); }, {},
      [=, this] {
        // The timer stays below _gaugeTime, so the eased values alone need not reach the target.
        SetNextValue(newValue);
        callBack();
      });
}

REGISTER(SimpleGauge);

}  // namespace Corvane::Framework
