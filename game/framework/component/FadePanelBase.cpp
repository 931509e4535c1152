/*
 * Begins a panel invisible with its curve chosen, then plays any step a subclass hands to Play
 * through one subscription slot.
 */
#include "game/framework/component/FadePanelBase.h"

#include "engine/ui/Canvas.h"
#include "game/core/ObservableUtility.h"

namespace Corvane::Framework {

void FadePanelBase::Initialization() {
  if (Initialized) return;
  // Ease calls through this pointer, which is null until here, so Initialization must come before
  // any animation.
  _easingFunction = EasingUtility::GetEasingFunc(_easingKind);
  SimplePanel::Initialization();
  SetAlpha(0);
}

void FadePanelBase::OnClick() {
  if (EnableClick) Click = true;
}

void FadePanelBase::Play(std::function<void(float progress)> step, engine::Action end) {
  // Turns seconds into a share of the whole: 0.25 s of a 0.5 s animation gives 0.5.
  auto onFrame = [step = std::move(step), time = _animationTime](float elapsed) { step(elapsed / time); };
  _tweenDisposable.Subscribe(ObservableUtility::StopWatch(_animationTime), *this, std::move(onFrame), {},
                             std::move(end));
}

void FadePanelBase::SetAlpha(float alpha) {
  if (!_canvasGroup) _canvasGroup = SceneObject()->Get<engine::CanvasGroup>();
  if (_canvasGroup) _canvasGroup->SetAlpha(alpha);
}

}  // namespace Corvane::Framework
