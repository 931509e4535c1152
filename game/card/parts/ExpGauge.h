#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/ComponentUiBase.h"

// A bar of experience with a mark for the highest level, a glow while it fills and a sign that rises at each new level.
class ExpGauge : public ComponentUiBase {
public:
  engine::Ref<SimpleGauge> Body;  // its total is 1

  using ComponentUiBase::Hide;
  using ComponentUiBase::Show;
  void OnInitialization() override;
  // These two concern the bar; the gauge itself stays.
  void Show() override;
  void Hide() override;

  ExpGauge& SetLevelMax(bool isMax);
  // Nothing, not even the callback, in a layout without the glow.
  void FadeInFlash(engine::Callback callback = {}) { FadeFlash(true, std::move(callback)); }
  void FadeOutFlash(engine::Callback callback = {}) { FadeFlash(false, std::move(callback)); }
  void PlayLevelUpAnimation();
  // The height that the sign rises to.
  ExpGauge& SetLevelUpAnimationPosY(float posY);

private:
  void FadeFlash(bool isFadeIn, engine::Callback callback);
  void PlaceLevelUpIcon(float alpha, float height);
  void FinishLevelUpAnimation();

  engine::Ref<engine::SceneObject> _max;
  engine::Ref<engine::Image> _gaugeFlash;
  engine::Ref<engine::Image> _levelUpIcon;
  bool _isKeepLevelUp = false;  // the sign stays and pulses
  engine::Ref<GraphicAlphaFader> _levelUpAlpha;
  float _fadeTime = 0.3f;  // seconds
  engine::SubscriptionSlot _flashDisposable;
  float _levelUpTime = 0.2f;  // seconds
  float _levelUpIconPosY = 15;
  float _levelUpIconDefaultPosY = 0;
  float _levelUpAnimationEndTimeOffset = 0.15f;  // the share of its curve that the sign falls short by
  engine::SubscriptionSlot _levelUpDisposable;
  FIELDS_ON(ComponentUiBase, Body, _max, _gaugeFlash, _levelUpIcon, _isKeepLevelUp, _levelUpAlpha, _fadeTime,
            _levelUpTime, _levelUpIconPosY, _levelUpAnimationEndTimeOffset)
};
