/*
 * Slides a panel and fades it at the same time. The routines hand a target and two alpha values to
 * Slide, which passes a step for each progress value to the base's Play. SetPosition should come
 * before the first animation, since it gives the start and both targets.
 */
#include "game/framework/transition/TransitionFadePanelBase.h"

#include "engine/stream/Routine.h"
#include "game/core/define/Ui.h"
#include "game/widgets/item/CommonFlash.h"

namespace Corvane::Framework {

REGISTER(TransitionFadePanelBase);

engine::Routine TransitionFadePanelBase::PlaySequence() {
  engine::Start(*this, FirstAnimation());
  co_await engine::NextFrame();
}

engine::Routine TransitionFadePanelBase::FirstAnimation() {
  Slide(_directionPosition, 0, 1, [this] {
    // Sets the exact final values, whatever the last eased step gave.
    RectTransform()->SetAnchoredPosition(_directionPosition);
    SetAlpha(1);
  });
  // Slide does not wait for the animation, so this wait makes the routine last as long.
  co_await engine::Seconds(AnimationTime());
}

engine::Routine TransitionFadePanelBase::FinishAnimation() {
  Slide(_endPosition, 1, 0, [this] { Close(); });
  co_await engine::Seconds(AnimationTime());
}

engine::Routine TransitionFadePanelBase::HideAnimation() {
  // No end action is given, so nothing closes the panel here.
  Slide(_endPosition, 1, 0);
  co_await engine::Seconds(AnimationTime());
}

void TransitionFadePanelBase::ForceHide() {
  RectTransform()->SetAnchoredPosition(_endPosition);
  SetAlpha(0);
}

void TransitionFadePanelBase::Slide(engine::Vec2 target, float fromAlpha, float toAlpha, engine::Action end) {
  // The slide begins wherever the panel is now, but the alpha begins at the given value.
  engine::Vec2 start = RectTransform()->AnchoredPosition();
  // The values are captured by copy because the step is called after this method has returned.
  auto step = [=, this](float progress) {
    RectTransform()->SetAnchoredPosition({Ease(start.x, target.x, progress), Ease(start.y, target.y, progress)});
    SetAlpha(Ease(fromAlpha, toAlpha, progress));
  };
  Play(step, std::move(end));
}

TransitionFadePanelBase& TransitionFadePanelBase::SetPosition(engine::Vec2 startPosition,
                                                              engine::Vec2 directionPosition,
                                                              engine::Vec2 endPosition) {
  RectTransform()->SetAnchoredPosition(startPosition);
  _directionPosition = directionPosition;
  _endPosition = endPosition;
  return *this;
}

void TransitionFadePanelBase::PlayFlashAnimation(const engine::Ref<engine::Transform>& target, float scale,
                                                 float delaySound) {
  // The scale is a factor: 1 leaves the common middle size.
  CommonFlash::PlayMiddle(*target, target, ::Define::Animation::CommonUi::MiddleScale * scale, delaySound);
}

}  // namespace Corvane::Framework
