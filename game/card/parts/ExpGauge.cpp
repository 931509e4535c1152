/*
 * Adds a level mark, a glow and a rising sign to a bar, each optional in the layout. The glow and
 * the sign run on separate timers, so they can play together. Initialization must come first,
 * because it records the height at which the sign rests.
 */
#include "game/card/parts/ExpGauge.h"

#include "engine/ui/Image.h"
#include "game/audio/SoundManager.h"
#include "game/card/parts/OptionalParts.h"
#include "game/core/EasingUtility.h"
#include "game/core/ObservableUtility.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/widgets/gauge/SimpleGauge.h"
#include "game/widgets/picture/GraphicAlphaFader.h"

REGISTER(ExpGauge);

void ExpGauge::OnInitialization() {
  Body->TotalValue.Set(1);  // before the bar listens: it would start to move
  Body->Initialization();
  Body->SetNextValue(0);
  OptionalParts::SetActive(_gaugeFlash, false);
  OptionalParts::SetActive(_levelUpIcon, false);
  // Read before any rise moves the sign, as this is the height it returns to.
  if (_levelUpIcon) _levelUpIconDefaultPosY = _levelUpIcon->RectTransform()->AnchoredPosition().y;
  if (_levelUpAlpha) _levelUpAlpha->Initialization();
  OptionalParts::SetActive(_max, false);
}

void ExpGauge::Show() { Body->Show(); }

void ExpGauge::Hide() {
  Body->Hide();
  OptionalParts::SetActive(_max, false);
}

ExpGauge& ExpGauge::SetLevelMax(bool isMax) {
  // The mark appears only while the gauge's own object is active. Hide switches it off and Show
  // does not bring it back, so set it again after Show.
  OptionalParts::SetActive(_max, isMax && SceneObject()->IsActiveSelf());
  return *this;
}

ExpGauge& ExpGauge::SetLevelUpAnimationPosY(float posY) {
  _levelUpIconPosY = posY;
  return *this;
}

void ExpGauge::FadeFlash(bool isFadeIn, engine::Callback callback) {
  if (!_gaugeFlash) return;
  float target = isFadeIn ? 1 : 0;
  _gaugeFlash->SceneObject()->SetActive(true);
  // Starts at the opposite end: a fade in goes from 0 to 1, a fade out from 1 to 0.
  _gaugeFlash->SetColor({1, 1, 1, 1 - target});
  auto fade = [=, this](float elapsed) {
    _gaugeFlash->SetAlpha(EasingUtility::EaseInOutSine(1 - target, target, elapsed / _fadeTime));
  };
  _flashDisposable.Subscribe(ObservableUtility::StopWatch(_fadeTime), *this, fade, {}, [=, this] {
    callback();
    _gaugeFlash->SetAlpha(target);
  });
}

void ExpGauge::PlayLevelUpAnimation() {
  Common::Sound().PlaySe(Define::Se::Animation::EnhanceLevelUp);
  // The sound plays even in a layout without the sign.
  if (!_levelUpIcon) return;
  auto rise = [this](float elapsed) {
    // With the default offset this runs from -0.15 to 0.85, so halfway through it is 0.35 and the
    // sign ends just below its full height.
    float progress = elapsed / _levelUpTime - _levelUpAnimationEndTimeOffset;
    PlaceLevelUpIcon(EasingUtility::EaseOutQuad(0.5f, 1, progress),
                     EasingUtility::EaseOutQuad(_levelUpIconDefaultPosY, _levelUpIconPosY, progress));
  };
  // Places the sign before it becomes active, so that it does not appear at its old height.
  rise(0);
  _levelUpIcon->SceneObject()->SetActive(true);
  _levelUpDisposable.Subscribe(ObservableUtility::StopWatch(_levelUpTime), *this, rise, {},
                               [this] { FinishLevelUpAnimation(); });
}

void ExpGauge::PlaceLevelUpIcon(float alpha, float height) {
  _levelUpIcon->SetColor({1, 1, 1, alpha});
  _levelUpIcon->RectTransform()->SetAnchoredPosition({0, height});
}

void ExpGauge::FinishLevelUpAnimation() {
  if (_isKeepLevelUp) {
    // The rise ends slightly short of full alpha, so a sign that stays is set to it here.
    _levelUpIcon->SetAlpha(1);
    if (_levelUpAlpha) _levelUpAlpha->SetFadeBounce(true, 1, 0.6f, 1);
  } else {
    PlaceLevelUpIcon(0, _levelUpIconDefaultPosY);
    _levelUpIcon->SceneObject()->SetActive(false);
  }
}
