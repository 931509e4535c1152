#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// Lets the canvas group beside it blink between full and weak. Switched off it ends its half cycle and is gone.
class CanvasAlphaFader : public ComponentUiBase {
public:
  void Initialization() override;

  // Seconds of half a cycle.
  float AnimationTime() const { return _animationTime; }
  void SetFadeEnabled(bool isEnabled, int startAlpha);

private:
  static constexpr float FullAlpha = 1;
  static constexpr float WeakAlpha = 0.6f;

  engine::CanvasGroup& CanvasGroup();
  void PlayHalfCycle();
  void FinishHalfCycle();

  float _animationTime = 0.8f;
  engine::Ref<engine::CanvasGroup> _canvasGroup;
  engine::SubscriptionSlot _tweenDisposable;
  bool _isFadeEnabled = false;
  int _startAlpha = 0;  // 0 or 1
  bool _isFadeIn = false;
  FIELDS_ON(ComponentUiBase, _animationTime, _canvasGroup, _startAlpha)
};
