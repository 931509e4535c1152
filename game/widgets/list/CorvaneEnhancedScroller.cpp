/*
 * Adds to the engine's list reloads that keep the place, tests for being near either end, and a
 * jump to the bottom. All of them measure the content's anchored y, which is 0 at the top and
 * grows as the list scrolls down.
 */
#include "game/widgets/list/CorvaneEnhancedScroller.h"

#include "engine/object/Transform.h"

void CorvaneEnhancedScroller::SetDelegate(const engine::Ref<engine::ListSource>& source) {
  _delegate = source;
  SetSource(source);
  SetCellVisibilityChanged({*this, [](engine::ListCell& cell) { cell.RefreshCellView(); }});
}

void CorvaneEnhancedScroller::ReloadDataWithNoResize() { Rebuild(); }

void CorvaneEnhancedScroller::ReloadPrevDataWithNoResize() {
  // Height and place must be read before Rebuild changes the content. If 5 rows of 100 come before
  // the first, place 2000 becomes 2500 and the same rows stay in view.
  float height = Content().Rect().Height;
  float place = Content().AnchoredPosition().y;
  Rebuild();
  engine::Vec2 velocity = ScrollView()->Velocity();
  // Nothing can scroll when all rows fit, and the division below would have no valid divisor.
  if (ScrollSize() <= 0) return;
  // The vertical position runs from 1 at the top to 0 at the bottom, hence the subtraction.
  ScrollView()->SetVerticalPosition(1 - (place + Content().Rect().Height - height) / ScrollSize());
  // The velocity is put back after the move, so that a fling goes on.
  ScrollView()->SetVelocity(velocity);
}

bool CorvaneEnhancedScroller::IsContentSmallerThanScrollView() const {
  return Rect()->Rect().Height > Content().Rect().Height;
}

bool CorvaneEnhancedScroller::IsContentInBottlmArea(float range) const {
  // The y at which the last row ends at the view's lower edge: 2000 of content in a view of 400
  // gives 1600.
  float bottom = Content().Rect().Height - Rect()->Rect().Height;
  return std::abs(Content().AnchoredPosition().y - bottom) < range;
}

bool CorvaneEnhancedScroller::IsBottom(float bottomRange) const {
  return IsContentSmallerThanScrollView() || IsContentInBottlmArea(bottomRange);
}

bool CorvaneEnhancedScroller::IsPullBack(float pullBackRange) const {
  // Pulling beyond the top makes y negative, which passes as well.
  return Content().AnchoredPosition().y < pullBackRange && !IsContentSmallerThanScrollView();
}

void CorvaneEnhancedScroller::JumpToBottom(engine::ListTween tweenType, float tweenTime,
                                           engine::Callback jumpComplete) {
  // The former jump is stopped first, so two tweens never pull at the list together.
  _jump.Stop();
  _jump = engine::Start(*this, Jump(tweenType, tweenTime, std::move(jumpComplete)));
}

engine::Routine CorvaneEnhancedScroller::Jump(engine::ListTween tweenType, float tweenTime,
                                              engine::Callback jumpComplete) {
  // The goal is measured when the jump starts; rows added during the tween don't move it.
  engine::Routine way = TweenTo(Content().Rect().Height - Rect()->Rect().Height, tweenType, tweenTime);
  co_await way;
  jumpComplete();
}

REGISTER(CorvaneEnhancedScroller);
