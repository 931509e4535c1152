/*
 * Prepares one hidden character per result and later shows them singly in part C. Build runs a
 * CreatePuppets routine for each direction, which fetches motions, dresses the puppet, adds its
 * clips and files it in _puppetList under the result's Id. SetDirection then picks the entry by
 * that Id, binds it to the director and the cameras, and schedules its motions from the clip times
 * of the timeline. All that is scheduled lives in _timers and acts on _current, so the two have to
 * change together.
 */
#include "game/gacha/performance/GachaDirectionPuppetController.h"

#include "engine/animation/Animator.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/camera/VirtualCamera.h"
#include "engine/stream/Sources.h"
#include "engine/timeline/Director.h"
#include "game/audio/SoundManager.h"
#include "game/battle/direction/tracks/TimelineUtility.h"
#include "game/core/define/Gacha.h"
#include "game/debug/DebugNullUtility.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/MotionRack.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/puppet/model/expression/FacialExpressionsController.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"

REGISTER(GachaDirectionPuppetController);

namespace {

constexpr const char* PreFallClip = "pre_fall";  // the same motion, until the timeline's own fall begins

struct StageMotion {
  const char* Tag;
  const char* AssetName;
};

// Download and clip lookup both read this table, so the names asked for are the names picked up.
// The tag is what the clip player knows a motion by; that is how the one Fall asset can be added
// twice, under two tags.
std::array<StageMotion, 4> StageMotionsOf(CorvaneServer::CharacterKind character) {
  namespace Gacha = Define::Gacha;
  return {{{PreFallClip, Gacha::Fall},
           {Gacha::FallAnimationClip, Gacha::Fall},
           {Gacha::PoseAnimationClip, Gacha::GetPoseName(character)},
           {Gacha::IdleAnimationClip, Gacha::GetIdleName(character)}}};
}

}  // namespace

void GachaDirectionPuppetController::OnInitialization() {
  _puppetAnimationTrack = TimelineUtility::GetTrack(*_directorC, Define::Gacha::PuppetAnimationTrack);
}

void GachaDirectionPuppetController::OnClose() {
  _timers.Clear();
  // The list is emptied before the puppets are closed, so none of them can be reached through it
  // any more.
  for (PuppetEntity& entity : std::exchange(_puppetList, {})) entity.Puppet->Close();
}

// One begins in each frame, so that the indicator keeps turning; their downloads run side by side.
engine::Routine GachaDirectionPuppetController::Build(GachaDirectionList directionList) {
  std::vector<engine::Run> creations;
  for (const GachaDirection& direction : directionList) {
    creations.push_back(engine::Start(*this, CreatePuppets(direction)));
    co_await engine::NextFrame();
  }
  // A routine that gives up on its character also counts as no longer running, so one failure does
  // not hold back the rest. With an empty list the wait is over at once.
  co_await engine::While([&] { return std::ranges::any_of(creations, &engine::Run::IsRunning); });
}

engine::Routine GachaDirectionPuppetController::CreatePuppets(GachaDirection direction) {
  PuppetManager::Names motions;
  for (const StageMotion& motion : StageMotionsOf(direction.CharacterKind)) motions.push_back(motion.AssetName);
  // A behaviour subject hands its latest value to a new subscriber, so a download that calls back
  // before the wait below begins is not missed.
  engine::BehaviourSubject<bool> isDownloaded(false);
  Common::Puppet().DownloadMotion(motions,
                                  {*this, [isDownloaded](const std::string&) mutable { isDownloaded.Next(true); }});
  co_await isDownloaded.Where([](bool isDone) { return isDone; });

  ClientFacialPuppetOptions options{
      .Character = direction.CharacterKind, .CostumeId = direction.CostumeId, .IsFight = true};
  Puppet puppet = (co_await Common::Puppet().CreateClientFacialPuppet(options)).value_or(nullptr);
  if (DebugNullUtility::IsNull(puppet, "CreatePuppets")) co_return;
  // A puppet that fails here never enters _puppetList, which is all that OnClose goes through, so
  // it has to be closed on the spot.
  if (!puppet->IsDressed() || !SetPuppetAnimation(*puppet)) {
    puppet->Close();
    co_return;
  }
  puppet->Initialization();
  SetPuppetComponent(*puppet);
  // Entries arrive in the order in which loading ends, not in that of the results; the Id keeps
  // them apart. If result 2 is ready before result 0, it simply stands first.
  _puppetList.push_back({direction.Id, puppet});
}

void GachaDirectionPuppetController::SetPuppetComponent(ClientFacialPuppet& puppet) {
  puppet.StandOn(_puppetContainer, Define::Gacha::PuppetLayer);
  // SetPuppetTrack later looks for this Animator to bind the animation track to.
  puppet.SceneObject()->Add<engine::Animator>();
  puppet.InitializationForFootShadow();
  puppet.SetFootShadow(/*show=*/true, /*boundsOffsetMode=*/true);
  // She stays hidden until SetDirection calls her up.
  puppet.SceneObject()->SetActive(false);
}

// Stops at the first missing clip and may leave some already added; the caller discards the puppet
// in that case.
bool GachaDirectionPuppetController::SetPuppetAnimation(ClientFacialPuppet& puppet) {
  for (const StageMotion& motion : StageMotionsOf(puppet.CharacterKind)) {
    engine::Ref<engine::Clip> clip = PuppetManager::Dresser().Motion().PickUp(motion.AssetName);
    if (!clip) return false;
    puppet.Puppet->Animation().AddClip(clip, motion.Tag);
  }
  return true;
}

void GachaDirectionPuppetController::SetDirection(const GachaDirection& direction) {
  // The timers of the previous play act on _current. If they outlived the change below, a skipped
  // character's pose or idle would start on the next one.
  _timers.Clear();
  if (_current) _current->SceneObject()->SetActive(false);
  auto entity = std::ranges::find(_puppetList, direction.Id, &PuppetEntity::Id);
  _current = entity == _puppetList.end() ? nullptr : entity->Puppet;
  // Track and cameras are set even when no character was found, because they would otherwise keep
  // pointing at the previous one.
  SetPuppetTrack();
  BindPuppetCamera();
  _characterThunder->SetActive(direction.IsRare());
  // Tested only after the bindings and the thunder are set, so that part C can run on without a
  // character.
  if (DebugNullUtility::IsNull(_current, "SetDirection")) return;
  _current->SceneObject()->SetActive(true);
  _current->Show();
  ApplyPuppetMotion();
  MoveMouth();
}

void GachaDirectionPuppetController::SetLookAt(ClientFacialPuppet& puppet) { puppet.LookAtTarget(_lookAt); }

void GachaDirectionPuppetController::SetPuppetTrack() {
  engine::Ref<engine::SceneObject> object = _current ? _current->SceneObject() : nullptr;
  _directorC->Bind(Define::Gacha::PuppetActiveTrack, object);
  // Without a character both tracks are bound to null, which replaces the former binding.
  _directorC->Bind(Define::Gacha::PuppetAnimationTrack, object ? object->Get<engine::Animator>() : nullptr);
}

void GachaDirectionPuppetController::BindPuppetCamera() {
  engine::Ref<engine::Transform> target = _current ? _current->Hip() : _emptyPlace;
  for (auto& camera : {_vcam2, _shakeVcam2, _vcam3}) {
    camera->SetFollow(target);
    camera->SetLookAt(target);
  }
}

// The three motions wait for their place in the timeline, while the pre-fall clip plays at once
// and fills the time until the first of them. The follow-up actions read _current when they fire,
// which is sound only because SetDirection clears the timers before changing it.
void GachaDirectionPuppetController::ApplyPuppetMotion() {
  ApplyMotion(Define::Gacha::FallAnimationClip);
  ApplyMotion(Define::Gacha::PoseAnimationClip,
              [this] { _current->SetExpressionBasedOnMotion(Define::Gacha::GetPoseName(_current->CharacterKind)); });
  ApplyMotion(Define::Gacha::IdleAnimationClip,
              [this] { _current->SetFootShadow(/*show=*/false, /*boundsOffsetMode=*/false); });
  _current->Puppet->Animation().Play(PreFallClip);
}

// The timer keeps the bare clipName pointer, so the name must outlive it.
void GachaDirectionPuppetController::ApplyMotion(const char* clipName, engine::Action then) {
  const engine::TimelineClip* clip = TimelineUtility::GetClip(_puppetAnimationTrack, clipName);
  // A clip the timeline lacks is passed over, and the motion before it goes on.
  if (DebugNullUtility::IsNull(clip, clipName)) return;
  // Start and blend-in come from the timeline, so retiming a clip there moves the motion too. A
  // clip at 2.0 with a blend-in of 0.25 begins two seconds after SetDirection and cross-fades over
  // 0.25 seconds; with a blend-in of 0 it cuts over.
  At(clip->Start(), [=, this, fade = static_cast<float>(clip->BlendIn())] {
    engine::ClipPlayer& player = _current->Puppet->Animation();
    fade > 0 ? player.CrossFade(clipName, fade) : player.Play(clipName);
    if (then) then();
  });
}

void GachaDirectionPuppetController::MoveMouth() {
  auto isSpeaking = engine::WhenChanged([] { return Common::Sound().Voice().IsPlaying(); });
  // Kept among the timers, so the watch on the voice ends with this character's turn and cannot
  // move the mouth of the next.
  _timers.Add(isSpeaking.Subscribe(*this, [this](bool isHeard) {
    if (isHeard) return _current->SpeakFacial(Define::Puppet::DefaultFacialEntityName);
    _current->Puppet->GetFacialExpressionsController()->StopSpeak();
  }));
}

void GachaDirectionPuppetController::At(double time, engine::Action action) {
  _timers.Add(engine::Timer(static_cast<float>(time)).Subscribe(*this, std::move(action)));
}
