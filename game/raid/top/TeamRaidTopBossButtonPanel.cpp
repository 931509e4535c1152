/*
 * Shows one boss and turns its lists of timed effects into routines. SetData fills in the boss,
 * and SetButtonState chooses the marks for default, cleared or next. A show goes from
 * PlayListAnimationOnce through PlayEffect, which picks a routine by the effect's kind, to
 * TeamRaidEffects::Together, which runs them at once. FlashPanel must be set before a show with a
 * flush is played.
 */
#include "game/raid/top/TeamRaidTopBossButtonPanel.h"

#include <stdexcept>

#include "engine/animation/ClipPlayer.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/net/records/TeamRaid.h"
#include "game/raid/top/TeamRaidEffects.h"
#include "game/raid/top/TeamRaidTopFlashPanel.h"
#include "game/raid/world/TeamRaidWorldController.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(TeamRaidTopBossButtonPanel);

void TeamRaidTopBossButtonPanel::OnInitialization() {
  InitializationUis({_bossButton, _bossIcon, _bossOutline, _bossGrow});
}

void TeamRaidTopBossButtonPanel::SetData(const CorvaneServer::TeamRaidStageResponse& data) {
  _bossNumber = data.Boss->Number;
  _stageInfo.BossNameText->SetText(data.Boss->Name);
  _stageInfo.BossNumberText->SetText(std::to_string(_bossNumber));
  _bossIcon->SetAnimation(false).Load(data.Boss->ZoomDown2dAssetName);
  _bossOutline->SetAnimation(false).Load(data.Boss->ZoomDownOutline2dAssetName);
  _bossGrow->SetAnimation(false).Load(data.Boss->ZoomDownGlow2dAssetName);
}

// Each mark is set both on and off, so any state can follow any other without a reset between
// them.
void TeamRaidTopBossButtonPanel::SetButtonState(BossButtonState state) {
  const bool isClear = state == BossButtonState::Clear, isNext = state == BossButtonState::Next;
  _clearIcon->SetActive(isClear);
  _nextIcon->SetActive(isNext);
  _bossOutline->SetVisible(isClear);
  _bossGrow->SetVisible(isNext);
  SetInfoOutline(isNext);
  _bossIcon->Image()->SetColor(isClear ? _clearBossIconColor : _defaultBossIconColor);
}

void TeamRaidTopBossButtonPanel::SetSecret(bool isSecret) { _stageInfo.InfoContainerSceneObject->SetActive(!isSecret); }
void TeamRaidTopBossButtonPanel::SetInPeriod(bool isInPeriod) { _nextIcon->SetActive(isInPeriod); }
void TeamRaidTopBossButtonPanel::SetInfoOutline(bool isOutline) { _stageInfo.Outline->SetAlpha(isOutline ? 1 : 0); }

engine::Stream<int> TeamRaidTopBossButtonPanel::OnClickAsObservable() const {
  // The number is read at the click, so a subscriber from before SetData still gets the present
  // boss.
  return _bossButton->OnEnabledClickAsObservable().Select([this] { return _bossNumber; });
}

engine::Routine TeamRaidTopBossButtonPanel::PlayClearAnimationOnce(float delaySec) {
  co_await PlayListAnimationOnce(ClearEffectHolderList, delaySec);
  SetInfoOutline(false);
}

// The idle loops, so one that runs already is left alone.
void TeamRaidTopBossButtonPanel::PlayNextIdleAnimation() {
  // Looks again every frame until the player is silent or already plays the idle, so another clip
  // on it can finish first; First() then ends the watch.
  engine::EveryFrame()
      .Where([this] {
        return !_nextIdleAnimation->IsPlaying() || _nextIdleAnimation->IsPlaying(_nextIdleAnimationClipName);
      })
      .First()
      .Subscribe(*this, [this] { _nextIdleAnimation->Play(_nextIdleAnimationClipName); });
}

engine::Routine TeamRaidTopBossButtonPanel::PlayListAnimationOnce(const std::vector<EffectHolder>& effectHolderList,
                                                                  float delaySec) {
  std::vector<engine::Routine> effects;
  // An effect's own delay counts from the delay of the show: 0.3 in the list and 1 from the caller
  // start it after 1.3 s.
  for (const EffectHolder& effect : effectHolderList) effects.push_back(PlayEffect(effect, effect.DelaySec + delaySec));
  return TeamRaidEffects::Together(*this, std::move(effects));
}

engine::Routine TeamRaidTopBossButtonPanel::PlayEffect(const EffectHolder& effect, float delaySec) {
  switch (effect.EventKind) {
    case EventKind::AnimationEffect:
      return PlayAnimationAnimation(effect.AnimationHolder, delaySec);
    case EventKind::ParticleEffect:
      return TeamRaidEffects::PlayParticle(*this, effect.ParticleHolder.EffectName, effect.ParticleHolder.Parent,
                                           delaySec);
    case EventKind::Sound:
      return TeamRaidEffects::PlaySe(*this, effect.SoundHolder.SoundName, delaySec);
    case EventKind::Flush:
      return PlayFlashAnimation(effect.FlushHolder, delaySec);
    case EventKind::Shake:
      return Worlds().ShakeCamera(effect.ShakeHolder.AnimationTime, delaySec);
  }
  // Reached by a value without a case, such as 0, as the kinds start at 1.
  throw std::out_of_range("EventKind");
}

engine::Routine TeamRaidTopBossButtonPanel::PlayAnimationAnimation(AnimationHolder animation, float delaySec) {
  if (animation.IsAutoHide) animation.Animation->SceneObject()->SetActive(false);
  // The clip is a run of its own, so it plays on when the list does not wait for it. With a delay
  // of 0.5 s and a clip of 2 s, this routine ends after 0.5 s if the finish is ignored, else after
  // 2.5 s.
  engine::Run clip = engine::Start(
      *this, TeamRaidEffects::PlayClip(*this, animation.Animation, animation.AnimationClipName, delaySec));
  if (animation.IsIgnoreFinish) {
    co_await engine::Seconds(delaySec);
  } else {
    co_await clip;
  }
}

engine::Routine TeamRaidTopBossButtonPanel::PlayFlashAnimation(FlushHolder flush, float delaySec) {
  // Duration holds for each fade: a delay of 0.2 s and a duration of 0.3 s take 0.5 s, or 0.8 s
  // with the bounce.
  co_await FlashPanel->PlayFadeAnimation(flush.TargetColor, flush.Duration, delaySec);
  if (flush.IsBounce) co_await FlashPanel->PlayFadeAnimation(flush.BouncedColor, flush.Duration, 0);
}
