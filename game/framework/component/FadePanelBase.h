#pragma once
#include "game/core/EasingUtility.h"
#include "game/framework/component/SimplePanel.h"

namespace Corvane::Framework {

// What panels that come in and go in code have in common: they begin invisible, and a new step replaces the running
// one.
class FadePanelBase : public SimplePanel {
public:
  // A tap came while EnableClick was set; subclasses ask for it to let the player skip.
  bool Click = false;
  bool EnableClick = false;

  void Initialization() override;
  virtual void OnClick();

protected:
  explicit FadePanelBase(float animationTime) : _animationTime(animationTime) {}

  // Calls `step` with values of the curve for as long as the animation takes, then `end`.
  void Play(std::function<void(float progress)> step, engine::Action end = {});
  float Ease(float start, float end, float progress) const { return _easingFunction(start, end, progress); }
  void SetAlpha(float alpha);
  float AnimationTime() const { return _animationTime; }

private:
  float _animationTime;  // seconds
  EasingUtility::EasingKind _easingKind = EasingUtility::EasingKind::EaseInOutSine;
  EasingUtility::EasingFunction _easingFunction = nullptr;
  engine::Ref<engine::CanvasGroup> _canvasGroup;
  engine::SubscriptionSlot _tweenDisposable;
  FIELDS_ON(SimplePanel, EnableClick, _animationTime, _easingKind)
};

}  // namespace Corvane::Framework
