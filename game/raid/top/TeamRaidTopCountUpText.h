#pragma once
#include "game/core/EasingUtility.h"
#include "game/framework/component/ComponentUiBase.h"

// A number that can show an older value until it is counted up with a bump, a flash and a sound.
class TeamRaidTopCountUpText : public ComponentUiBase {
public:
  TeamRaidTopCountUpText& SetText(int count) { return SetTempText(_count = count); }
  TeamRaidTopCountUpText& SetTempText(int count);
  TeamRaidTopCountUpText& RestoreText() { return SetTempText(_count); }
  void PlayAnimationOnce(float delaySec);

private:
  engine::Routine PlayTextScaleAnimation(float delaySec);

  float _scaleTime = 0.8f;  // seconds, as the delays
  float _scale = 0.15f;
  engine::Ref<engine::TextGraphic> _countText;
  EasingUtility::EasingKind _scaleEasingKind = EasingUtility::EasingKind::EaseOutQuad;
  float _delaySecTextScale = 0, _delaySecParticle = 0, _delaySecSe = 0;
  int _count = 0;
  engine::Run _bump;
  FIELDS_ON(ComponentUiBase, _scaleTime, _scale, _countText, _scaleEasingKind, _delaySecTextScale, _delaySecParticle,
            _delaySecSe)
};
