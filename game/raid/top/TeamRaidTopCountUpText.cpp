/*
 * Shows a count and plays the bump, flash and sound that lead from an older value to the stored
 * one. The number itself changes only at the end of the bump, by RestoreText.
 */
#include "game/raid/top/TeamRaidTopCountUpText.h"

#include <cmath>

#include "engine/text/TextGraphic.h"
#include "game/core/define/Name.h"
#include "game/core/define/Sound.h"
#include "game/raid/top/TeamRaidEffects.h"

REGISTER(TeamRaidTopCountUpText);

TeamRaidTopCountUpText& TeamRaidTopCountUpText::SetTempText(int count) {
  _countText->SetText(std::to_string(count));
  return *this;
}

void TeamRaidTopCountUpText::PlayAnimationOnce(float delaySec) {
  // Two bumps would both write the scale, so the old one is stopped; a flash or sound under way
  // goes on.
  _bump.Stop();
  _bump = engine::Start(*this, PlayTextScaleAnimation(_delaySecTextScale + delaySec));
  engine::Start(*this, TeamRaidEffects::PlayParticle(*this, Define::Name::Animation::MiddleFlash, Transform(),
                                                     _delaySecParticle + delaySec));
  engine::Start(*this,
                TeamRaidEffects::PlaySe(*this, Define::Se::Animation::CardExchangeResult, _delaySecSe + delaySec));
}

engine::Routine TeamRaidTopCountUpText::PlayTextScaleAnimation(float delaySec) {
  co_await engine::Seconds(delaySec);
  for (float time = 0; time < _scaleTime; time += engine::Time::Delta() * Speed) {
    // One full sine turn: with _scale 0.15 the text grows to 1.15, shrinks to 0.85 and returns to
    // 1.
    float turn = EasingUtility::GetEasingFunc(_scaleEasingKind)(0, 2 * engine::Pi, time / _scaleTime);
    float size = 1 + _scale * std::sin(turn);
    Transform()->SetLocalScale({size, size, 1});
    co_await engine::NextFrame();
  }
  Transform()->SetLocalScale({1, 1, 1});
  RestoreText();
}
