/*
 * Runs one skill's direction by passing calls on to separate parts for the skill timeline, sounds,
 * motion effects and camera. The Set methods prepare a skill, Play starts it, and Step moves the
 * skill's director and the sound director together. Stop ends the skill's half, the camera work
 * ends its own, and the finish is told once both have reported. The skip methods put a next-frame
 * notice into the same slot instead. The camera part is loaded at run time and may be absent, so
 * calls to it are guarded.
 */
#include "game/battle/direction/skill/TimelineController.h"

#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/skill/BattleSoundTimelineController.h"
#include "game/battle/direction/skill/BattleTimelineAsset.h"
#include "game/battle/direction/skill/MotionEffectController.h"
#include "game/battle/direction/skill/SkillTimelineController.h"
#include "game/stage/scenery/BackgroundController.h"

REGISTER(TimelineController);

// Built afresh on each call, so the camera part joins the list once it has loaded and is left out
// until then.
std::vector<engine::Ref<ControllerBase>> TimelineController::Parts() const {
  std::vector<engine::Ref<ControllerBase>> parts{_skillTimelineController, _cameraTimelineController,
                                                 _motionEffectController, _soundTimelineController};
  std::erase(parts, nullptr);
  return parts;
}

void TimelineController::OnInitialization() {
  for (const auto& part : Parts()) part->Initialization();
  // Set only after the parts have initialised, so their own initialisation cannot rely on this
  // back reference.
  _skillTimelineController->TimelineController = *this;
  SteppedTimelineController::OnInitialization();
  engine::Start(*this, LoadCameraTimeline());
}

engine::Routine TimelineController::LoadCameraTimeline() {
  auto load = engine::Resources::LoadAsync<CameraTimelineController>(Define::Timeline::CameraTimeline);
  co_await load;
  if (load.Result()) {
    _cameraTimelineController = AddCorvaneBehaviour(load.Result(), Transform());
  } else {
    LogUtility::LogError("CameraTimelineが存在しない");
  }
  // Reached with or without the template, so a failed load costs the camera work but does not hold
  // up readiness.
  SetIsReady(true);
}

void TimelineController::OnShow() {
  for (const auto& part : Parts()) part->Show();
}

void TimelineController::OnClose() {
  SteppedTimelineController::OnClose();
  // Dropped before the parts close, so that nothing they do while closing is told as the end of a
  // skill.
  _finish.Clear();
  for (const auto& part : Parts()) part->Close();
}

// Playing

void TimelineController::Play() {
  _director->Play();
  _soundTimelineController->Director()->Play();
  // Paired anew for each skill, since camera work may tell of one stop many times.
  std::vector<engine::Stream<>> ends{_skillTimelineFinished};
  if (_cameraTimelineController) ends.push_back(_cameraTimelineController->FinishedSubject());
  // Subscribed before the camera starts, so camera work that ends at once is still counted.
  // Without a camera the list holds only the skill's own end, and Stop alone completes it.
  _finish.Subscribe(engine::WhenAll(ends), *this, [this] { _onFinishedSubject.Next(); });
  if (_cameraTimelineController) _cameraTimelineController->Play();
}

// A slow frame counts as several: the HUD's track, which lands the blow, tells nothing of what one step leaps over.
void TimelineController::Step(double seconds) {
  constexpr double longest = 0.25;  // half of the shortest clip
  // A frame of 0.6 seconds gives ceil(2.4) = 3 steps of 0.2 each. A frame of zero length still
  // makes one step, since the count never falls below 1.
  int count = std::max(1, static_cast<int>(std::ceil(seconds / longest)));
  // The state is asked again before each step, so if one step ends the play the rest of the frame
  // is dropped. Both directors move by the same amount, which keeps the sounds in time.
  for (int i = 0; i < count && _director->State() == engine::DirectorState::Playing; i++) {
    _soundTimelineController->Director()->Step(seconds / count);
    SteppedTimelineController::Step(seconds / count);
  }
}

void TimelineController::Stop() {
  SteppedTimelineController::Stop();
  _soundTimelineController->Director()->Stop();
  _skillTimelineController->ClearTimelineEvent();
  // Told last: if the camera work is already over, this completes the pair and the finish goes out
  // from within this call. A listener may then set up the next skill, whose events a later
  // ClearTimelineEvent would wipe.
  _skillTimelineFinished.Next();
}

void TimelineController::BreakOff() {
  // Skipped once the skill's own time is over, so its end is not told twice. The camera work may
  // still be running then, so it is stopped in either case.
  if (_director->State() == engine::DirectorState::Playing) Stop();
  _skillTimelineController->EndMotion();
  if (_cameraTimelineController) _cameraTimelineController->Stop();
}

void TimelineController::ForceSkipNotifier() {
  _onStateChange.Next(engine::DirectorState::Paused);
  // Takes the slot that Play would have used. Waiting a frame lets the caller return before the
  // finish is told.
  _finish.Subscribe(engine::NextFrame(), *this, [this] { _onFinishedSubject.Next(); });
}

void TimelineController::SkipToHit() {
  // The hit and its aftermath go out before the finish, in the same frame, so listeners to the
  // events come first.
  _finish.Subscribe(engine::NextFrame(), *this, [this] {
    NotifierSkillTimelineEvent(EventState::Hit);
    NotifierSkillTimelineEvent(EventState::AfterHit);
    _onFinishedSubject.Next();
  });
}

engine::Stream<TimelineController::EventState> TimelineController::SkillTimelineEventTrigger() const {
  return _skillTimelineController->EventTrigger();
}

void TimelineController::NotifierSkillTimelineEvent(EventState state) {
  _skillTimelineController->NotifierEvent(state);
}

float TimelineController::SkillTimelineDuration() const { return _skillTimelineController->Duration; }

// The camera

engine::Ref<engine::VirtualCamera> TimelineController::CurrentFixedPointCamera() const {
  if (!_cameraTimelineController) return {};
  return _cameraTimelineController->CurrentFixedPointCamera();
}

engine::Ref<CameraEffectPlayer> TimelineController::CameraEffectPlayer() const {
  if (!_cameraTimelineController) return {};
  return _cameraTimelineController->CameraEffectPlayer();
}

engine::Ref<CameraTimelineMaster> TimelineController::CameraTimelineMaster() const {
  if (!_cameraTimelineController) return {};
  return _cameraTimelineController->CameraTimelineMaster();
}

PuppetFadeParam TimelineController::PuppetFadeParam() const {
  if (!_cameraTimelineController) return {};
  return _cameraTimelineController->PuppetFadeParam();
}

CameraSetting TimelineController::GetCameraTimelineSetting(const BattlePuppet& triggerPuppet,
                                                           Define::Puppet::PuppetKind targetKind,
                                                           SkillKind skillKind) const {
  if (!_cameraTimelineController) return {};
  return _cameraTimelineController->GetCameraTimelineSetting({triggerPuppet.PlayerKind(), triggerPuppet.PuppetKind()},
                                                             targetKind, skillKind);
}

void TimelineController::SetFixedPointCameraGroup(Define::Timeline::BattleStartCameraKind fixedPointKind) {
  if (_cameraTimelineController) _cameraTimelineController->SetFixedPointCameraGroup(fixedPointKind);
}

void TimelineController::LeaveRoomForSkills() {
  if (_cameraTimelineController) _cameraTimelineController->LeaveRoomForSkills();
}

void TimelineController::SwitchCameraWorkController(bool active) {
  if (_cameraTimelineController) _cameraTimelineController->SwitchCameraWorkController(active);
}

void TimelineController::SetCameraTimeline(const CameraSetting& setting, bool isAvailableCameraMode) {
  if (_cameraTimelineController) _cameraTimelineController->SetCameraTimeline(setting, isAvailableCameraMode);
}

void TimelineController::SetLookAtAndFollow(const engine::Ref<engine::Transform>& target,
                                            VirtualCameraGroupController::LookAtKind kind) {
  if (_cameraTimelineController) _cameraTimelineController->SetLookAtAndFollow(target, kind);
}

void TimelineController::SetPuppetFadeAction(engine::Callback fadeOutAction, engine::Callback fadeInAction,
                                             engine::Callback closeUpEndAction) {
  if (!_cameraTimelineController) return;
  _cameraTimelineController->SetFadeAction(std::move(fadeOutAction), std::move(fadeInAction),
                                           std::move(closeUpEndAction));
}

// The skill

void TimelineController::SetSkillTimeline(const Asset& timelineAsset) {
  _skillTimelineController->SetSkillTimeline(timelineAsset, _cameraTimelineController);
}

void TimelineController::SetSkillPlayable(const Puppet& puppet, SkillKind skillKind, engine::Vec3 targetPos) {
  _skillTimelineController->SetPlayable(puppet, skillKind, targetPos);
}

void TimelineController::SetMotionEffectPlayable(const Asset& timelineAsset, const Puppet& puppet) {
  // These effects are bound to the skill's director, not to the sound one. Asset and puppet must
  // not be null, as both are dereferenced here.
  _motionEffectController->SetPlayable(*_director, *timelineAsset, puppet->Transform());
}

void TimelineController::SetSoundTimeline(const Asset& timelineAsset, const Puppet& puppet, SkillKind skillKind,
                                          int skillNumber, bool isCounter) {
  _soundTimelineController->SetPlayable(*timelineAsset, puppet, skillKind, skillNumber, isCounter);
}

void TimelineController::SetImpactEffect(const std::vector<PlayableImpactEffect>& settings,
                                         Define::Battle::PlayerKind triggerKind) {
  _skillTimelineController->SetImpactEffect(settings, triggerKind);
  _skillTimelineController->SetCameraShakeNoiseKind(settings);
  if (!_cameraTimelineController) return;
  // The length comes from the skill's controller, so the timeline of this skill must have been set
  // before.
  _cameraTimelineController->SetCameraSlow(settings, _skillTimelineController->GetSkillTimelineConsecutiveLength());
}

void TimelineController::SetPraiseVoice(const std::vector<Puppet>& allyPuppetList, bool hasBreak) {
  _soundTimelineController->SetPraiseVoice(allyPuppetList, hasBreak);
}

void TimelineController::SetPlayableHud(const PlayableHudClip::Controller& hud) {
  _skillTimelineController->SetPlayableHud(hud);
}

void TimelineController::SetBackgroundFader(const engine::Ref<BackgroundController>& controller) {
  // Without a background the director is left as it is.
  if (controller) controller->SetPlayableFader(*_director);
}
