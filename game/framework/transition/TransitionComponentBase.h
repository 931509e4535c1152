#pragma once
#include "game/core/EasingUtility.h"
#include "game/framework/component/ComponentUiBase.h"

namespace Corvane::Framework {

// A part that slides in and out. A new slide replaces the running one.
class TransitionComponentBase : public ComponentUiBase {
public:
  float AnimationTime() const { return _animationTime; }
  void SetAnimationTime(float seconds) { _animationTime = seconds; }
  engine::Vec2 DirectionPosition() const { return _directionPosition; }
  void SetDirectionPosition(engine::Vec2 position) { _directionPosition = position; }

  void Initialization() override;

  // These two only start the slide and end one frame later.
  virtual engine::Routine PlaySequence();
  virtual engine::Routine FinishSequence();
  engine::Routine FirstAnimation();
  // Closes the part at its end.
  engine::Routine FinishAnimation();

private:
  engine::Routine Slide(engine::Vec2 target);

  engine::Vec2 _directionPosition;     // where it comes to
  engine::Vec2 _endPosition{-500, 0};  // where it leaves to
  float _animationTime = 0.3f;         // seconds
  EasingUtility::EasingKind _easingKind = EasingUtility::EasingKind::EaseInOutSine;
  bool _isUnscaledTime = false;
  EasingUtility::EasingFunction _easingFunction = nullptr;
  int _slideCount = 0;  // tells a slide that a newer one has begun
  FIELDS_ON(ComponentUiBase, _directionPosition, _endPosition, _animationTime, _easingKind, _isUnscaledTime)
};

}  // namespace Corvane::Framework
