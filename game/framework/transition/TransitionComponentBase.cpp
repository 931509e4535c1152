/*
 * Moves a part to its place and away again, one eased step a frame. FirstAnimation and
 * FinishAnimation both await Slide, and _slideCount tells them afterwards whether their slide is
 * still the newest. Initialization must come first, as it sets the easing function that Slide
 * calls.
 */
#include "game/framework/transition/TransitionComponentBase.h"

#include "engine/app/Time.h"
#include "engine/math/Numbers.h"
#include "engine/stream/Routine.h"

namespace Corvane::Framework {

REGISTER(TransitionComponentBase);

void TransitionComponentBase::Initialization() {
  if (Initialized) return;
  _easingFunction = EasingUtility::GetEasingFunc(_easingKind);
  ComponentUiBase::Initialization();
}

engine::Routine TransitionComponentBase::PlaySequence() {
  engine::Start(*this, FirstAnimation());
  co_await engine::NextFrame();
}

engine::Routine TransitionComponentBase::FinishSequence() {
  engine::Start(*this, FinishAnimation());
  co_await engine::NextFrame();
}

engine::Routine TransitionComponentBase::FirstAnimation() {
  // The number Slide is about to take. With a count of 4 this is 5; if a newer slide raises the
  // count to 6 meanwhile, the last line is skipped and the newer slide keeps control.
  int slide = _slideCount + 1;
  engine::Routine sliding = Slide(_directionPosition);
  co_await sliding;
  if (slide == _slideCount) RectTransform()->SetAnchoredPosition(_directionPosition);
}

engine::Routine TransitionComponentBase::FinishAnimation() {
  int slide = _slideCount + 1;
  engine::Routine sliding = Slide(_endPosition);
  co_await sliding;
  // A part that has been called back in the meantime must stay open.
  if (slide == _slideCount) Close();
}

engine::Routine TransitionComponentBase::Slide(engine::Vec2 target) {
  int slide = ++_slideCount;
  engine::Vec2 start = RectTransform()->AnchoredPosition();
  // With an animation time of 0 the loop is never entered, which also keeps the division below
  // from dividing by zero.
  for (float elapsed = 0; elapsed < _animationTime && slide == _slideCount;) {
    elapsed += _isUnscaledTime ? engine::Time::UnscaledDelta() : engine::Time::Delta();
    // A long frame may overshoot: 0.32 of 0.3 seconds still counts as 1.
    float progress = engine::Clamp(elapsed / _animationTime, 0.0f, 1.0f);
    RectTransform()->SetAnchoredPosition(
        {_easingFunction(start.x, target.x, progress), _easingFunction(start.y, target.y, progress)});
    co_await engine::NextFrame();
  }
}

}  // namespace Corvane::Framework
