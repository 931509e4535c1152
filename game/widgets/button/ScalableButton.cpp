/*
 * Turns pointer events into a status, a scale, sounds and streams. Enter raises the button, a
 * press shrinks it, and a release either scales it directly or starts a swing back that ends by
 * entering or leaving anew. The status says whether the pointer is over the button and whether it
 * is pressed, and the handlers choose their path by it. While _isScaling is set, new presses are
 * refused and FollowInteractable leaves the scale alone.
 */
#include "game/widgets/button/ScalableButton.h"

#include "game/audio/SoundManager.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/widgets/fit/FollowScreen.h"
#include "game/widgets/gauge/FrameTimer.h"

namespace Corvane::Framework {

namespace Se = ::Define::Se;

engine::Stream<> ScalableButton::OnClickAsObservable(int intervalMillisecound) const {
  return _onClickSubject.AsStream().ThrottleFirst(intervalMillisecound);
}

void ScalableButton::PlayClickSe() const {
  switch (ButtonType) {
    case ::ButtonType::DefaultButton:
      return Common::Sound().PlaySe(Se::UI::ButtonClick);
    case ::ButtonType::CancelButton:
      return Common::Sound().PlaySe(Se::UI::ButtonCancelClick);
    case ::ButtonType::NumericButton:
      return Common::Sound().PlaySe(Se::UI::ButtonNumberClick);
    case ::ButtonType::None:
      return;
  }
}

void ScalableButton::OnPointerEnter(const engine::PointerEvent*) {
  if (!Interactable()) return;
  // A pressed pointer that comes back resumes the press, with no hover sound, enter event or
  // growth.
  if (IsPointerInnerDown() || IsPointerOuterDown()) return SetMousePointer(PointerStatus::PointerInnerDown);
  if (!Mute) Common::Sound().PlaySe(Se::UI::MouseHover);
  _onPointerEnterSubject.Next();
  SetMousePointer(PointerStatus::PointerHover);
  PlayHoverAnimation();
}

// Resets scale and status without telling the exit streams. A button already at PointerOuter is
// left untouched.
void ScalableButton::LetGo() {
  if (IsPointerOuter()) return;
  ScaleTo(DefauleScale);
  SetMousePointer(PointerStatus::PointerOuter);
}

void ScalableButton::OnPointerExit(const engine::PointerEvent*) {
  if (!Interactable()) return LetGo();
  // Leaving while pressed keeps the pressed scale; OnPointerUp restores it.
  if (IsPointerInnerDown()) {
    _onPointerExitOuterDownSubject.Next();
    return SetMousePointer(PointerStatus::PointerOuterDown);
  }
  _onPointerExitSubject.Next();
  ScaleTo(DefauleScale);
  SetMousePointer(PointerStatus::PointerOuter);
}

void ScalableButton::OnPointerDown(const engine::PointerEvent* eventData) {
  if (!Interactable() || !IsPrimary(eventData) || _isScaling) return;
  SetMousePointer(PointerStatus::PointerInnerDown);
  ScaleTo(DownScale);
  _onPointerDownSubject.Next();
}

void ScalableButton::OnPointerUp(const engine::PointerEvent* eventData) {
  if (!IsPrimary(eventData)) return;
  if (!Interactable()) return LetGo();
  if (IsPointerInnerDown()) {
    SetMousePointer(PointerStatus::PointerHover);
    if (WithButtonAnimation) return FireEventAfterScale(eventData);
    ScaleTo(UpScale);
  } else if (IsPointerOuterDown()) {
    ScaleTo(DefauleScale);
    SetMousePointer(PointerStatus::PointerOuter);
  }
}

void ScalableButton::OnPointerClick(const engine::PointerEvent* eventData) {
  // Interactable is deliberately not asked here, since SimpleButton sorts clicks by state later.
  // Any hold above 0 silences both sound and click.
  if (!IsPrimary(eventData) || HoldCount > 0) return;
  PlayClickSe();
  _onClickSubject.Next();
}

void ScalableButton::FollowInteractable() {
  if (IsPointerHover() && !_isScaling) ScaleTo(Interactable() ? UpScale : DefauleScale);
}

void ScalableButton::PlayHoverAnimation() {
  // Leaving, pressing or disabling ends the growth at the next frame, so it doesn't fight the
  // scale set by those events.
  auto whileHovered =
      FrameTimer(HoverScaleTime).TakeWhile([this](float) { return IsPointerHover() && Interactable(); });
  auto grow = [this](float timer) { ScaleBetween(DefauleScale, UpScale, HoverEasingKind, timer / HoverScaleTime); };
  // At the end FollowInteractable sets the exact UpScale if the pointer still rests here, or
  // DefauleScale if the button was disabled meanwhile.
  _hoverAnimation.Subscribe(whileHovered, *this, grow, {}, [this] { FollowInteractable(); });
}

void ScalableButton::FireEventAfterScale(const engine::PointerEvent* eventData) {
  _isScaling = true;
  auto frames = engine::EveryFrame().Where([this] { return WithButtonAnimation; });
  // The event is copied because the swing ends frames later, when the pointer passed in may no
  // longer be valid.
  auto released = eventData ? std::optional(*eventData) : std::nullopt;
  FrameTimer(ClickScaleTime, {}, frames)
      .Subscribe(
          *this,
          [this](float timer) { ScaleBetween(DownScale, DefauleScale, ClickEasingKind, timer / ClickScaleTime); }, {},
          [this, released] { FinishClickAnimation(released); });
}

void ScalableButton::FinishClickAnimation(const std::optional<engine::PointerEvent>& eventData) {
  const engine::PointerEvent* event = eventData ? &*eventData : nullptr;
  // Settles the scale first, since OnPointerEnter returns early on a button that is not
  // interactable.
  ScaleTo(DefauleScale);
  if (IsPointerHover() && IsLive()) {
    OnPointerEnter(event);
  } else {
    OnPointerExit(event);
  }
  // Cleared last, so that a listener called by the enter or exit above can't start a press in
  // between.
  _isScaling = false;
}

void ScalableButton::ScaleTo(engine::Vec3 scale) {
  Transform()->SetLocalScale(scale);
  // Only an exact match with UpScale counts as resting. With an UpScale of 1.2, a step at 1.1
  // still gives 1, and the last one gives 1.2.
  float magnification = scale == UpScale ? scale.x : 1;
  // Animations call this every frame, so the magnification is passed on only when it changes.
  if (std::exchange(_magnification, magnification) != magnification) SetMagnification(*SceneObject(), magnification);
}

void ScalableButton::ScaleBetween(engine::Vec3 from, engine::Vec3 to, EasingUtility::EasingKind easingKind,
                                  float progress) {
  auto ease = EasingUtility::GetEasingFunc(easingKind);
  ScaleTo({ease(from.x, to.x, progress), ease(from.y, to.y, progress), 1});
}

REGISTER(ScalableButton);

}  // namespace Corvane::Framework
