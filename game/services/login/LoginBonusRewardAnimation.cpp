/*
 * Plays the flash on today's reward with its sound, over a dark background that fades in and out.
 * OnShow starts Play, which sets OnItemFlashed when the flash lands, for the reward slot, and
 * IsPlayed at the end, for the panel's button. Hiding stops the routine.
 */
#include "game/services/login/LoginBonusRewardAnimation.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"
#include "game/audio/SoundManager.h"
#include "game/core/EasingUtility.h"
#include "game/core/ObservableUtility.h"
#include "game/core/define/Card.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"

REGISTER(LoginBonusRewardAnimation);

namespace {

// Seconds
constexpr float FlashLandsAt = 1.2f;
// Counted from the end of the clip, not from the landing.
constexpr float RestAfterFlash = 0.5f;

constexpr float BoardDarkness = 0.5f;

}  // namespace

void LoginBonusRewardAnimation::OnInitialization() { _blackBackground->SceneObject()->SetActive(false); }

void LoginBonusRewardAnimation::OnShow() {
  // A second showing starts over instead of running beside the first.
  _playing.Stop();
  _playing = engine::Start(*this, Play());
}

engine::Routine LoginBonusRewardAnimation::Play() {
  OnItemFlashed.Set(false);
  _animator->PlayState(AnimationName);
  Common::Sound().PlaySe(Define::Se::Animation::LoginBonus);
  StartFade(true);
  co_await engine::Seconds(FlashLandsAt);
  OnItemFlashed.Set(true);
  // Takes off the time already waited: a clip of 2 s leaves 2 + 0.5 - 1.2 = 1.3 s, which makes 2.5
  // s in all.
  co_await engine::Seconds(Define::Card::GetAnimationClipLength(*_animator) + RestAfterFlash - FlashLandsAt);
  StartFade(false);
  IsPlayed.Set(true);
}

void LoginBonusRewardAnimation::StartFade(bool isFadeIn) {
  // Fading in runs from 0 to 0.5, fading out from 0.5 to 0.
  float start = isFadeIn ? 0 : BoardDarkness, target = BoardDarkness - start;
  _blackBackground->SetAlpha(start);
  _blackBackground->SceneObject()->SetActive(true);
  _fade.Subscribe(
      ObservableUtility::StopWatch(_backgroundFadeTime), *this,
      [=, this](float elapsed) {
        _blackBackground->SetAlpha(EasingUtility::EaseInOutQuad(start, target, elapsed / _backgroundFadeTime));
      },
      {},
      [=, this] {
        // Sets the exact target, whatever the last elapsed time was.
        _blackBackground->SetAlpha(target);
        _blackBackground->SceneObject()->SetActive(isFadeIn);
      });
}
