/*
 * Fills a skill's timeline with the objects it acts on, and poses the acting unit by the
 * timeline's clock. SetSkillTimeline has to come first, as the other setters look up their tracks
 * and clips in the timeline it gives to the director. SetPlayable then ties motion and dash to one
 * puppet and notes the times in _sync. During play _syncBinding passes the time to SyncMotion,
 * which moves the unit through motion, fade and idle, while events go through _eventTrigger to
 * ExecuteEvent, which may stop the controller.
 */
#include "game/battle/direction/skill/SkillTimelineController.h"

#include "engine/camera/CameraBrain.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/skill/BattleTimelineAsset.h"
#include "game/battle/direction/skill/ImpactEffectMaster.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/battle/direction/tracks/PlayableCameraShakeTrack.h"
#include "game/battle/direction/tracks/PlayableEventTrack.h"
#include "game/battle/direction/tracks/PlayableHitTrack.h"
#include "game/battle/direction/tracks/PlayableSyncTrack.h"
#include "game/battle/direction/tracks/PlayableTimeScaleTrack.h"
#include "game/battle/direction/tracks/PlayableTransportTrack.h"
#include "game/battle/flow/BattleTimeScaleController.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/core/define/BattleEffect.h"

REGISTER(SkillTimelineController);

namespace BindName = Define::Timeline::BindName;
using DirectionUtility::FindTrack;
using DirectionUtility::ForEachClip;

namespace {

// A rival's single effect is placed as an ally's would be, unless it is one of these.
bool IsTurnedForRivals(const std::string& effectName) {
  using namespace Define::Battle::Effect;
  return effectName == IdolFes || effectName == IfritFire || effectName == AnvIroha019_2_02 ||
         effectName == AnvIroha019_3_02;
}

}  // namespace

void SkillTimelineController::OnInitialization() {
  _syncBinding->Initialization();
  _syncBinding->Show();
  // This is what drives the unit: each time the binding reports goes to SyncMotion, which does
  // nothing until SetMotion has named a puppet.
  _syncBinding->SyncTimeAsObserverable.Subscribe(*this, [this](float time) { SyncMotion(time); });
  _eventTrigger.Subscribe(*this, [this](EventState state) { ExecuteEvent(state); });
}

void SkillTimelineController::OnClose() {
  _battleTimelineAsset = nullptr;
  _sync = {};
  _impacts.Clear();
  ClearTimelineEvent();
}

// Events

SkillTimelineController::EventKind SkillTimelineController::GetEventKind(EventState state) const {
  auto found = _skillTimelineEvent.find(state);
  // A state without an entry counts as None, so it never ends the timeline by itself.
  return found == _skillTimelineEvent.end() ? EventKind::None : found->second;
}

void SkillTimelineController::ExecuteEvent(EventState state) {
  bool mayEnd = state == EventState::Finish || state == EventState::BeforeFinish;
  // BeforeFinish ends the timeline early only if Finish is set to Terminate as well. With
  // BeforeFinish on Terminate and Finish on anything else, the timeline runs on. For Finish itself
  // both tests ask the same.
  if (mayEnd && GetEventKind(state) == EventKind::Terminate &&
      GetEventKind(EventState::Finish) == EventKind::Terminate) {
    TimelineController->Stop();
  }
}

void SkillTimelineController::SetSkillTimeline(const engine::Ref<BattleTimelineAsset>& timelineAsset,
                                               const engine::Ref<CameraTimelineController>& cameraController) {
  // The asset is kept even if it has no skill timeline. In that case the director, the duration
  // and the events stay as they were.
  _battleTimelineAsset = timelineAsset;
  if (!timelineAsset->SkillTimeline()) return LogUtility::LogError("SkillTimelineのロードが失敗しました");
  SkillPlayableDirector->SetTimeline(timelineAsset->SkillTimeline());
  // This is only the length of the timeline itself. SetMotion may raise it later if the unit's
  // motion lasts longer.
  Duration = static_cast<float>(SkillPlayableDirector->Duration());
  SetPlayableCameraShake(cameraController, /*hasShake=*/true);
  ClearTimelineEvent();
  PlayableHitClip::Controller notify{*this, [this](EventState state) { NotifierEvent(state); }};
  // Each hit clip gets the same notifier along with its own start and end, as the clip's asset
  // does not know where it lies on the track.
  ForEachClip<PlayableHitClip>(
      FindTrack(*SkillPlayableDirector, BindName::PlayableHitTrack),
      [&](auto& hit, const auto& clip) { hit.SetController(notify, clip.Start(), clip.End()); });
}

void SkillTimelineController::SetPlayableHud(const PlayableHudClip::Controller& hud) {
  // A timeline can have several HUD tracks with similar names, so all matching outputs are served
  // and not just the first.
  for (const auto& output : DirectionUtility::OutputsLike(*SkillPlayableDirector, BindName::PlayableHudTrack)) {
    ForEachClip<PlayableHudClip>(output.Track(), [&](auto& clip, const auto&) { clip.SetController(hud); });
  }
}

// The acting unit

void SkillTimelineController::SetPlayable(const engine::Ref<BattlePuppet>& puppet, SkillKind skillKind,
                                          engine::Vec3 targetPos) {
  if (!SkillPlayableDirector->Timeline()) return;
  SetMotion(puppet, skillKind);
  // Else a timeline that another has dashed with would carry that one again.
  SkillPlayableDirector->Bind(BindName::PlayableTransportTrack, {});
  // Only these two kinds dash to the target. For the others the track stays unbound and the target
  // position is not used.
  if (skillKind == SkillKind::Arts || skillKind == SkillKind::MultiArts) SetTransport(*puppet, targetPos);
}

const std::string& SkillTimelineController::OptionalMotion() const {
  // A single motion goes before a sequential one. The result is empty if the asset has neither,
  // and it is used here only to ask the puppet for its fade times.
  const std::string& single = _battleTimelineAsset->GetOptionalSkillMotion();
  return single.empty() ? _battleTimelineAsset->GetOptionalSequentialMotion() : single;
}

void SkillTimelineController::SetMotion(const engine::Ref<BattlePuppet>& puppet, SkillKind skillKind) {
  SkillPlayableDirector->Bind(BindName::PlayableSyncTrack, _syncBinding);
  // The whole record is replaced, so the times and the IsOver mark of the last skill are gone even
  // if the new timeline has no motion track.
  _sync = {
      .Puppet = puppet, .Kind = skillKind, .FadeStart = puppet->GetMotionFadeOutStartTime(skillKind, OptionalMotion())};
  engine::Ref<engine::Track> track = FindTrack(*SkillPlayableDirector, BindName::PlayableSyncTrack);
  if (track && !track->Clips().empty()) {
    const engine::TimelineClip& clip = track->Clips().front();
    const std::string& sequence = _battleTimelineAsset->GetOptionalSequentialMotion();
    // A sequence lasts as long as its motions together and not as long as its clip, so its length
    // comes from the puppet.
    float length = sequence.empty() ? static_cast<float>(clip.Duration()) : puppet->GetSequentialMotionLength(sequence);
    _sync.Start = static_cast<float>(clip.Start());
    _sync.End = _sync.Start + length;
    // The longer of the two counts, so that the motion is not cut off. With a start of 0.2, a
    // sequence of 2.5 and a timeline of 2, the motion ends at 2.7 and so does the skill.
    Duration = std::max(_sync.End, static_cast<float>(SkillPlayableDirector->Duration()));
    // The clip is stretched to the same length, so that it covers the motion up to the end noted
    // in _sync.
    if (auto motion = engine::As<PlayableSyncClip>(clip.Asset())) motion->SetDuration(length);
  }
  puppet->HideAllStatusEffectInfluenceWithIdle();
}

void SkillTimelineController::SyncMotion(float time) {
  const engine::Ref<BattlePuppet>& puppet = _sync.Puppet;
  if (!puppet || _sync.IsOver) return;
  // The fade is counted back from the end. With an end of 2 and a fade start of 0.3 it begins at
  // 1.7, and at time 1.8 this value is 0.1. A negative value means that the motion still plays.
  float sinceFade = time - (_sync.End - _sync.FadeStart);
  // The end is tested before the fade, because past the end the fade test would hold as well.
  // IsOver then keeps later times from starting the idle and the recovery again.
  if (time >= _sync.End) {
    _sync.IsOver = true;
    puppet->PlayIdle();
    puppet->RecoverStatusEffectInfluence();
  } else if (sinceFade >= 0) {
    // During the fade the idle is posed by the time since the fade began, so the pose follows the
    // timeline and not a clock of its own.
    puppet->PlaySyncIdle(sinceFade, puppet->GetMotionFadeOutDuration(_sync.Kind, sinceFade, OptionalMotion()));
  } else if (time > _sync.Start) {
    PlaySyncMotion(time - _sync.Start, puppet, _sync.Kind);
  }
}

void SkillTimelineController::EndMotion() {
  // Passing the end time forces the last branch of SyncMotion, so a timeline that stops early
  // still leaves the unit idle with its status effects back. If the motion is over already, this
  // does nothing.
  SyncMotion(_sync.End);
  _impacts.Clear();
}

void SkillTimelineController::PlaySyncMotion(float clipTime, const engine::Ref<BattlePuppet>& puppet,
                                             SkillKind skillKind) const {
  if (!puppet) return;
  const BattleTimelineAsset& asset = *_battleTimelineAsset;
  // Attached parts move along with the body, so this has no return and the choice of the body's
  // motion still follows.
  if (const std::string& tag = asset.GetOptionalAttachmentPartsMotionTag(); !tag.empty()) {
    puppet->PlaySyncMotionGroupAnimation(tag, clipTime, true, BattlePuppet::FadeLength);
  }
  // A motion named by the asset replaces the one for the skill's kind, with a sequence before a
  // single motion. Without either the kind decides, and whatever is not magic, buff or debuff uses
  // the arts motion, MultiArts among them.
  if (!asset.GetOptionalSequentialMotion().empty()) {
    puppet->PlaySequentialSyncMotion(asset.GetOptionalSequentialMotion(), clipTime);
  } else if (!asset.GetOptionalSkillMotion().empty()) {
    puppet->PlaySyncMotion(asset.GetOptionalSkillMotion(), clipTime, true, BattlePuppet::FadeLength);
  } else if (skillKind == SkillKind::Magic) {
    puppet->PlaySyncMagic(clipTime);
  } else if (skillKind == SkillKind::Buff || skillKind == SkillKind::Debuff) {
    puppet->PlaySyncSupport(clipTime);
  } else {
    puppet->PlaySyncArts(clipTime);
  }
}

void SkillTimelineController::SetTransport(const BattlePuppet& puppet, engine::Vec3 targetPos) {
  engine::Ref<engine::Transform> body = puppet.Transform();
  SkillPlayableDirector->Bind(BindName::PlayableTransportTrack, body);
  // The starting place is read now, before the timeline moves the body, since the way back has to
  // lead to it. The target has a default rotation.
  PlayableTransportClip::Place from{body->Position(), body->LocalRotation()}, to{targetPos, {}};
  int waysLeft = 2;  // there and back
  ForEachClip<PlayableTransportClip>(FindTrack(*SkillPlayableDirector, BindName::PlayableTransportTrack),
                                     [&](PlayableTransportClip& way, const engine::TimelineClip& clip) {
                                       // The counter lets the first two clips pass, at 2 and at 1,
                                       // and leaves any further clip untouched.
                                       if (waysLeft-- <= 0) return;
                                       way.EndTime = clip.End();
                                       way.Trigger = from;
                                       way.Target = to;
                                       // After the swap the second clip runs from the target to
                                       // the starting place. This relies on the clips being
                                       // visited in the order of the track.
                                       std::swap(from, to);
                                     });
}

// Impacts, the camera and time

void SkillTimelineController::SetImpactEffect(const ImpactEffects& impactEffects,
                                              Define::Battle::PlayerKind triggerKind) {
  // Effects of the skill before are taken back first, including those that are still loading and
  // would otherwise show up during this one.
  _impacts.Clear();
  engine::Ref<engine::Track> track = FindTrack(*SkillPlayableDirector, BindName::ImpactEffectTrack);
  // All clips lose their old action before new ones are set. With two effects now and three
  // before, clip "2" would otherwise still show the third.
  ForEachClip<PlayableEventClip>(track, [](PlayableEventClip& event, const auto&) { event.SetAction({}, 0); });
  for (size_t i = 0; i < impactEffects.size(); i++) {
    const PlayableImpactEffect& effect = impactEffects[i];
    std::string clipName = std::to_string(i);
    // Effects and clips are matched by number: effect 0 goes to the clip named "0". An effect
    // without such a clip is skipped before it is loaded.
    if (!track || !TimelineUtility::GetClip(track, clipName)) continue;
    if (effect.EffectHitKind == Define::Battle::EffectHitKind::One && !IsTurnedForRivals(effect.EffectName)) {
      triggerKind = Define::Battle::PlayerKind::Ally;  // also for those that follow
    }
    // Preparing starts the loading now, well before the clip is reached, and the clip gets only
    // the callback that shows the effect.
    DirectionUtility::SetAction(*SkillPlayableDirector, BindName::ImpactEffectTrack, clipName,
                                _impacts.Prepare(effect, triggerKind, *_impactEffectMaster));
  }
}

void SkillTimelineController::SetPlayableCameraShake(const engine::Ref<CameraTimelineController>& cameraController,
                                                     bool hasShake) {
  for (const auto& output : DirectionUtility::OutputsLike(*SkillPlayableDirector, BindName::CameraShakeTrack)) {
    ForEachClip<PlayableCameraShakeClip>(output.Track(), [&](PlayableCameraShakeClip& shake, const auto&) {
      SkillPlayableDirector->SetReference(shake.Controller.Name(), cameraController);
      // Shaking is switched off by a gain of 0 while the clip stays in place. It needs both the
      // caller's wish and the player's setting.
      shake.SkillGain = hasShake && BattleUtility::CameraShake() ? 1 : 0;
    });
  }
}

void SkillTimelineController::SetCameraShakeNoiseKind(const ImpactEffects& impactEffects) {
  engine::Ref<engine::Track> track = FindTrack(*SkillPlayableDirector, BindName::CameraShakeTrack);
  const engine::TimelineClip* clip =
      track ? TimelineUtility::GetClip(track, BindName::PlayableCameraShakeClip) : nullptr;
  auto shake = clip ? engine::As<PlayableCameraShakeClip>(clip->Asset()) : engine::Ref<PlayableCameraShakeClip>();
  if (!shake) return;
  // The first effect that deals damage or a debuff sets the kind of noise. With a heal followed by
  // two damaging effects, the second entry decides.
  const PlayableImpactEffect* harmful = DirectionUtility::FirstRow(impactEffects, [this](const auto& effect) {
    Define::Battle::ImpactKind kind = _impactEffectMaster->GetImpactKind(effect.EffectName);
    return kind == Define::Battle::ImpactKind::Damage || kind == Define::Battle::ImpactKind::Debuff;
  });
  // A skill without a harmful effect does not shake the camera at all. The mute is set either way,
  // so a harmful skill undoes the one left by a harmless skill on the same track.
  track->SetMuted(!harmful);
  if (harmful) shake->NoiseKind = _impactEffectMaster->GetNoiseKind(harmful->EffectName);
}

void SkillTimelineController::SetPlayableTimeScale(const engine::Ref<CameraTimelineController>& cameraController,
                                                   const engine::Ref<BattleTimeScaleController>& timeScaleController,
                                                   bool isShake) {
  engine::Ref<engine::Track> track = FindTrack(*SkillPlayableDirector, BindName::PlayableTimeScaleTrack);
  if (!track) return;
  ForEachClip<PlayableTimeScaleClip>(track, [&](PlayableTimeScaleClip& clip, const auto&) {
    SkillPlayableDirector->SetReference(clip.Controller.Name(), timeScaleController);
  });
  // SetSkillTimeline has already set up the shaking as allowed, so only the case without it needs
  // a second pass.
  if (!isShake) SetPlayableCameraShake(cameraController, /*hasShake=*/false);
}

float SkillTimelineController::GetSkillTimelineConsecutiveLength() const {
  engine::Ref<engine::Track> track = FindTrack(*SkillPlayableDirector, BindName::ConsecutiveTrack);
  // The length is that of the first clip alone. Without a track or a clip the reason is logged and
  // 1 second is used, so the caller always gets a number to work with.
  if (track && !track->Clips().empty()) return static_cast<float>(track->Clips().front().Duration());
  LogUtility::Log(track ? "ConsecutiveClipが存在しない" : "ConsecutiveTrackが存在しない");
  return 1;
}
