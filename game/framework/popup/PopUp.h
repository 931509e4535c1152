#pragma once
#include "game/core/EasingUtility.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// The base of every popup: a canvas of its own, a short animation in and out, buttons that cancel it. Open one through
// the popup manager. The callbacks of Show, Hide and Close come one frame after the animation.
class PopUp : public ComponentUiBase {
public:
  enum class CancelKind { Hide, Close, None };

  // The popup manager sets its order.
  engine::Ref<engine::Canvas> PopUpCanvas;
  // For a subclass to say that its data are shown.
  engine::Subject<> FinishedSetDataSubject;
  // Animates also while the game time stands still.
  bool IsUnscaledTime = false;

  engine::Ref<SimpleButton> CloseButton() const { return _defaultCloseButton; }
  // Whether it can be seen. Otherwise the back key does not cancel the popup.
  bool EnableCloseButton() const;

  engine::Stream<> FinishedShowAnimationObservable() const { return _subjectFinishedShowAnimation; }
  engine::Stream<> FinishedSetDataObservable() const { return FinishedSetDataSubject; }
  engine::Stream<> OnCancelAsObservable() const { return _onCancelSubject; }
  // Speaks once: hidden, closed, or removed along with its window.
  engine::Stream<> GoneAsObservable() const;

  void Initialization() override;
  void Show() override;
  void Show(engine::Callback callback) override;
  // For a routine, which goes on when the popup has gone: co_await Common::PopUp().Info(text).ShowAndWait().
  [[nodiscard]] engine::Stream<> ShowAndWait();
  void Hide() override;
  void Hide(engine::Callback callback) override;
  void Close() override;
  void Close(engine::Callback callback) override;
  // Without the animation.
  void ForceHide();
  void ForceHide(engine::Callback callback);
  // What its buttons, the back key and a tap beside the popup do, unless it is on its way out.
  virtual void Cancel();

private:
  void PlayOpening(engine::Action end);
  void PlayClosing(engine::Action end);
  void Play(float beginScale, float finalScale, float beginAlpha, float finalAlpha,
            EasingUtility::EasingKind easingKind, engine::Action end);
  void TakeShape();
  void SetSize(float scale, float alpha);
  float Growth() const;

  float _popUpTime = 0.1f;  // seconds
  float _reductionScale = 0.5f;
  float _defaultScale = 1;
  float _reductionAlpha = 0;
  float _defaultAlpha = 1;
  float _overhang = 15;    // how far buttons stand out at its sides
  engine::Vec2 _tallSize;  // in a tall window; where it is 0, as everywhere
  EasingUtility::EasingKind _showEasingKind = EasingUtility::EasingKind::EaseOutSine;
  EasingUtility::EasingKind _hideEasingKind = EasingUtility::EasingKind::EaseInSine;
  engine::Ref<SimpleButton> _defaultCloseButton;
  engine::Ref<SimpleButton> _defaultCancelButton;
  CancelKind _cancelKind = CancelKind::Hide;
  engine::Subject<> _subjectFinishedShowAnimation;
  engine::Subject<> _onCancelSubject;
  engine::Ref<engine::CanvasGroup> _canvasGroup;
  engine::SubscriptionSlot _disposable;  // the running animation, then its wait for the next frame
  bool _isLeaving = false;
  float _scale = 1;  // of the animation
  engine::Vec2 _usualSize;
  FIELDS_ON(ComponentUiBase, IsUnscaledTime, _popUpTime, _reductionScale, _defaultScale, _reductionAlpha, _defaultAlpha,
            _showEasingKind, _hideEasingKind, _defaultCloseButton, _defaultCancelButton, _cancelKind, _overhang,
            _tallSize)
};
ENUM_NAMES(PopUp::CancelKind, Hide, Close, None)
