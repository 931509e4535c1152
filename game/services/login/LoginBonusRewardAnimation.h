#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// The flash that lands on today's reward while the rest of the board darkens. Showing it plays it.
class LoginBonusRewardAnimation : public CorvaneBehaviour {
public:
  static constexpr const char* AnimationName = "ui@login_flash";

  engine::Rx<bool> OnItemFlashed;
  engine::Rx<bool> IsPlayed;

  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override { _playing.Stop(); }

private:
  engine::Routine Play();
  void StartFade(bool isFadeIn);

  engine::Ref<engine::Animator> _animator;
  engine::Ref<engine::Image> _blackBackground;
  float _backgroundFadeTime = 0.5f;  // seconds
  engine::SubscriptionSlot _fade;
  engine::Run _playing;
  FIELDS_ON(CorvaneBehaviour, _animator, _blackBackground, _backgroundFadeTime)
};
