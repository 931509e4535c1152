#pragma once
#include <optional>

#include "engine/ui/PointerEvent.h"
#include "game/core/EasingUtility.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// What a click sounds like.
enum class ButtonType { DefaultButton, CancelButton, NumericButton, None };
ENUM_NAMES(ButtonType, DefaultButton, CancelButton, NumericButton, None)

namespace Corvane::Framework {

// The root of every button. It grows and shrinks under the pointer, plays the sounds and tells what happens as streams.
// A click sounds and is told whether or not the button is interactable; all else rests meanwhile. Whatever is disabled
// or hidden under the pointer lets go.
class ScalableButton : public ComponentUiBase, public engine::PointerTarget {
public:
  enum class PointerStatus { PointerOuter, PointerHover, PointerInnerDown, PointerOuterDown };

  static constexpr int TapInterval = 100;  // milliseconds

  ::ButtonType ButtonType = ::ButtonType::DefaultButton;
  engine::Vec3 DefauleScale{1, 1, 1};
  engine::Vec3 UpScale{1, 1, 1};  // under the pointer, and after a release without animation
  engine::Vec3 DownScale{1, 1, 1};
  bool WithButtonAnimation = false;  // a release swings back
  float HoverScaleTime = 0.05f;      // seconds; the colours of its elements fade as long
  EasingUtility::EasingKind HoverEasingKind = EasingUtility::EasingKind::EaseInOutCubic;
  float ClickScaleTime = 0.05f;
  EasingUtility::EasingKind ClickEasingKind = EasingUtility::EasingKind::EaseOutElastic;
  bool Mute = false;  // of the sound that the pointer makes when it comes
  int HoldCount = 0;  // see Hold::Button

  bool Interactable() const override { return _interactable; }
  virtual void SetInteractable(bool interactable) { _interactable = interactable; }

  // The first click passes, further ones within the interval are dropped.
  engine::Stream<> OnClickAsObservable(int intervalMillisecound = TapInterval) const;
  engine::Stream<> OnPointerDownAsObservable() const { return _onPointerDownSubject; }
  // While pressed.
  engine::Stream<> OnPointerExitOuterDownAsObservable() const { return _onPointerExitOuterDownSubject; }
  engine::Stream<> OnPointerEnterAsObservable() const { return _onPointerEnterSubject; }
  engine::Stream<> OnPointerExitAsObservable() const { return _onPointerExitSubject; }

  PointerStatus MousePointer() const { return _pointerStatus.Value(); }
  void SetMousePointer(PointerStatus status) { _pointerStatus.Set(status); }
  bool IsPointerOuter() const { return MousePointer() == PointerStatus::PointerOuter; }
  bool IsPointerHover() const { return MousePointer() == PointerStatus::PointerHover; }
  bool IsPointerInnerDown() const { return MousePointer() == PointerStatus::PointerInnerDown; }
  bool IsPointerOuterDown() const { return MousePointer() == PointerStatus::PointerOuterDown; }

  virtual void SetMute(bool mute) { Mute = mute; }
  void PlayClickSe() const;
  // Swings back from the press, then enters or leaves once more.
  void FireEventAfterScale(const engine::PointerEvent* eventData);

  void OnDeactivate() override { LetGo(); }
  void OnPointerExit(const engine::PointerEvent* eventData) override;
  void OnPointerEnter(const engine::PointerEvent* eventData) override;
  void OnPointerUp(const engine::PointerEvent* eventData) override;
  void OnPointerDown(const engine::PointerEvent* eventData) override;
  void OnPointerClick(const engine::PointerEvent* eventData) override;
  void OnMouseOver() override { OnPointerEnter(nullptr); }

protected:
  // As if no pointer had met it.
  void LetGo();
  // It has become interactable or no longer is: under a resting pointer it rises or sinks.
  void FollowInteractable();
  // Where it rests under the pointer, its letters are drawn for that size.
  void ScaleTo(engine::Vec3 scale);
  // Only the primary one presses and clicks.
  static bool IsPrimary(const engine::PointerEvent* eventData) { return !eventData || eventData->Button == 0; }

private:
  void PlayHoverAnimation();
  void FinishClickAnimation(const std::optional<engine::PointerEvent>& eventData);
  void ScaleBetween(engine::Vec3 from, engine::Vec3 to, EasingUtility::EasingKind easingKind, float progress);

  bool _interactable = true;
  engine::Rx<PointerStatus> _pointerStatus;
  bool _isScaling = false;  // swings back from a press
  float _magnification = 1;
  engine::Subject<> _onClickSubject;
  engine::Subject<> _onPointerDownSubject;
  engine::Subject<> _onPointerExitOuterDownSubject;
  engine::Subject<> _onPointerEnterSubject;
  engine::Subject<> _onPointerExitSubject;
  engine::SubscriptionSlot _hoverAnimation;
  FIELDS_ON(ComponentUiBase, ButtonType, DefauleScale, UpScale, DownScale, WithButtonAnimation, HoverScaleTime,
            HoverEasingKind, ClickScaleTime, ClickEasingKind, Mute)
};

}  // namespace Corvane::Framework
