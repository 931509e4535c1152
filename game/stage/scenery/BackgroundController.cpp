/*
 * Turns the states of a battle into events for the stage and tells listeners when a load has
 * ended. The Change methods wrap their value in a parameter and send it, so they have no effect
 * before the stage is valid. LoadEnd therefore puts a new stage into its plain state and then
 * follows the effect quality. SetPlayableFader works the other way round: it makes this controller
 * known to the fader clips of a timeline.
 */
#include "game/stage/scenery/BackgroundController.h"

#include "engine/timeline/Director.h"
#include "game/battle/direction/tracks/BrightnessFaderTrack.h"
#include "game/battle/direction/tracks/TimelineUtility.h"
#include "game/core/define/Timeline.h"
#include "game/stage/EffectQuality.h"

REGISTER(BackgroundController);

engine::Stream<bool> BackgroundController::LoadEndObservable() const {
  // The subject repeats its last value to a new listener. Without the filter, one that comes
  // during a load would hear false.
  return _loadEnd.Where([](bool isLoaded) { return isLoaded; });
}

void BackgroundController::LoadStart() { _loadEnd.Next(false); }

void BackgroundController::LoadEnd() {
  if (IsValid()) {
    ChangeMode(BackgroundCore3d::AdventKind::None, ElementKind::Neutral, ElementKind::Neutral);
    ChangeBrightness(1);
    ChangeSpeed(1);
    ChangeDegreeOfProgress(0);
    _quality.Subscribe(EffectQuality(), *this, [this](const GameQualityTable::EffectQualitySetting& quality) {
      ChangeAdventParticleActive(quality.UseAdventParticle);
      ChangeSpotLightActive(quality.UseSpotLight);
    });
  }
  // Last, so that listeners find the stage already set up. A failed load skips the setup but still
  // gets here.
  _loadEnd.Next(true);
}

void BackgroundController::ChangeMode(BackgroundCore3d::AdventKind kind, ElementKind allyElement,
                                      ElementKind rivalElement) {
  using BackgroundCore3d::AdventKind, BackgroundCore3d::Mode;
  // A side without an advent gets None whatever its element: Ally with Fire and Water gives Fire's
  // attribute and None.
  auto attribute = [kind](AdventKind side, ElementKind element) {
    return kind == side || kind == AdventKind::Both ? ElementKindToAttribute(element)
                                                    : BackgroundCore3d::Attribute::None;
  };
  SendEvent(BackgroundCore3d::ChangeBattleModeParam(kind == AdventKind::None ? Mode::Default : Mode::Advent,
                                                    attribute(AdventKind::Ally, allyElement),
                                                    attribute(AdventKind::Rival, rivalElement)));
}

BackgroundCore3d::Attribute BackgroundController::ElementKindToAttribute(ElementKind kind) {
  bool isKnown = kind >= ElementKind::Neutral && kind <= ElementKind::Dark;
  // The cast keeps the number, so both enums must agree from Neutral to Dark.
  return isKnown ? static_cast<BackgroundCore3d::Attribute>(kind) : BackgroundCore3d::Attribute::None;
}

void BackgroundController::ChangeBrightness(float brightness) {
  SendEvent(BackgroundCore3d::BrightnessParam(brightness));
}

void BackgroundController::ChangeDegreeOfProgress(float progress) {
  BackgroundCore3d::ChangeDegreeOfProgressParam param;
  param.Progress = progress;  // as it is, also beyond 1
  SendEvent(param);
}

void BackgroundController::ChangeAdventParticleActive(bool active) {
  SendEvent(BackgroundCore3d::ChangeBurstParticleActiveParam(active));
}

void BackgroundController::ChangeSpotLightActive(bool active) {
  SendEvent(BackgroundCore3d::ChangeSpotlightActiveParam(active));
}

void BackgroundController::ChangeCharacterLight(const engine::Ref<engine::Light>& targetLight) {
  SendEvent(BackgroundCore3d::ReplaceCharacterLightParam(targetLight));
}

BackgroundController& BackgroundController::SetPlayableFader(engine::Director& skillDirector) {
  // Without a valid stage, a timeline or the track, the director is left as it is.
  if (!IsValid() || !skillDirector.Timeline()) return *this;
  auto track = TimelineUtility::GetTrack(skillDirector, Define::Timeline::BindName::BrightnessFaderTrack);
  if (!track) return *this;
  for (const engine::TimelineClip& clip : track->Clips()) {
    auto fader = engine::As<BrightnessFaderClip>(clip.Asset());
    if (fader) skillDirector.SetReference(fader->Controller.Name(), engine::Ref(this));
  }
  return *this;
}
