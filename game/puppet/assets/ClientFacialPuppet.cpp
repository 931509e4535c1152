/*
 * Drives one FacialPuppet for the screens: names of clips, expressions, voice cues, props and
 * cameras come in, are looked up in the dresser's racks or the shared managers, and go on to the
 * puppet. Work that has to wait, such as a loading voice, the end of speech or an effect's
 * preload, sits in a disposable slot that can be cleared. Initialization comes after construction
 * and starts blinking, the click check and the removal watch. Close gives back the effect and
 * destroys the object.
 */
#include "game/puppet/assets/ClientFacialPuppet.h"

#include "engine/input/Input.h"
#include "engine/physics/LookAtSolver.h"
#include "engine/render/Camera.h"
#include "engine/stream/Sources.h"
#include "game/audio/EffectManager.h"
#include "game/audio/ISoundPlayer.h"
#include "game/audio/SoundLoader.h"
#include "game/audio/SoundManager.h"
#include "game/battle/flow/Converter.h"
#include "game/core/LogUtility.h"
#include "game/core/SceneObjectExtension.h"
#include "game/core/TapUtility.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/puppet/assets/FacialExpressionsRack.h"
#include "game/puppet/assets/FacialPuppetLocator.h"
#include "game/puppet/assets/LookAtRack.h"
#include "game/puppet/assets/MotionFactory.h"
#include "game/puppet/assets/MotionRack.h"
#include "game/puppet/assets/PropRack.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/puppet/model/body/FootShadowBase.h"
#include "game/puppet/model/body/LookAtController.h"
#include "game/puppet/model/expression/FacialExpressionsController.h"
#include "game/puppet/model/face/FacialSet.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/puppet/model/parts/PropSet.h"
#include "game/stage/CameraManager.h"

namespace {

// Seconds
constexpr float MotionFadeLength = 0.3f;
constexpr float ExpressionTime = 0.1f;
constexpr float GlanceTime = 0.01f;

constexpr const char* EyeOnlyPresetName = "EyeOnly";
constexpr const char* GachaMotionGroupTag = "option1";

// Makes a separate group, so that a change to this puppet's motions does not reach the group held
// by the master. An absent group is passed on as absent.
template <class T>
engine::Rec<T> CopyOf(const engine::Rec<T>& group) {
  return group.Has() ? engine::Rec<T>::New(*group) : group;
}

engine::Ref<engine::Clip> ClipOf(const std::string& key) { return Reference::Dresser().Motion().PickUp(key); }

}  // namespace

ClientFacialPuppet::ClientFacialPuppet(CorvaneServer::CharacterKind kind, const engine::Ref<FacialPuppet>& puppet,
                                       int arousal, const std::string& cardId)
    : CharacterKind(kind),
      ArousalCount(arousal),
      Puppet(puppet),
      OutGameMotion(CopyOf(Common::Master().Motion->GetOutgameMotion(PuppetManager::GetPresetName(kind)))),
      CardGachaIdleMotion(CopyOf(Common::Master().Motion->GetGachaMotion(cardId))) {}

// The callbacks behind these slots capture this, so they must not outlive it. The puppet's object
// is not destroyed here; that takes a call of Close.
ClientFacialPuppet::~ClientFacialPuppet() {
  for (auto* slot :
       {&_clickDisposable, &_removalDisposable, &_speakDisposable, &_voiceLoadingDisposable, &_arousalDisposable}) {
    slot->Clear();
  }
}

void ClientFacialPuppet::Initialization() {
  if (!Puppet) return;
  Puppet->InitializationForCollision();
  SetBlinkSettings();
  StartBlink();
  _clickDisposable.Subscribe(engine::UpdateOf(*Puppet), *Puppet, [this] { CheckClick(); });
  // Owned by the application and not by the puppet, since what it waits for is the puppet's own
  // removal.
  _removalDisposable.Subscribe(engine::WhenRemoved(SceneObject()), engine::App::Owner(), [this] { StopVoice(); });
}

void ClientFacialPuppet::Show() {
  if (!Puppet) return;
  Puppet->Show();
  SetBlinkSettings();
  StartBlink();
  for (auto& prop : _propSets) {
    if (prop) prop->Show();
  }
}

void ClientFacialPuppet::Hide() {
  // Outside the test for the puppet, so a voice ends even when the puppet has already gone.
  StopVoice();
  if (Puppet) Puppet->Hide();
  for (auto& prop : _propSets) {
    if (prop) prop->Hide();
  }
}

// The effect hangs below the chest bone, so it is returned before the object is destroyed and
// takes its children along. Clearing the two voice slots drops a pending load and the watch for
// the end of speech, and the callbacks given to Speak are then not called.
void ClientFacialPuppet::Close() {
  ReturnArousalEffect();
  StopVoice();
  _speakDisposable.Clear();
  _voiceLoadingDisposable.Clear();
  RemoveProps();
  engine::Destroy(SceneObject());
}

engine::Ref<engine::SceneObject> ClientFacialPuppet::SceneObject() const {
  return Puppet ? Puppet->SceneObject() : nullptr;
}
engine::Ref<engine::Transform> ClientFacialPuppet::Transform() const { return Puppet ? Puppet->Transform() : nullptr; }
std::string ClientFacialPuppet::PresetName() const { return Puppet ? Puppet->Tools.Preset->Name : ""; }
std::string ClientFacialPuppet::CostumeName() const { return Puppet ? Puppet->Tools.Costume->Name : ""; }
CollisionController* ClientFacialPuppet::Collision() const { return Puppet ? &Puppet->Collision : nullptr; }
engine::Ref<engine::LookAtSolver> ClientFacialPuppet::LookAt() const {
  return Puppet ? SceneObject()->Get<engine::LookAtSolver>() : nullptr;
}
engine::Ref<engine::Transform> ClientFacialPuppet::JointRoot() const {
  return Puppet ? Puppet->Bones.JointRoot->Transform() : nullptr;
}
engine::Ref<engine::Transform> ClientFacialPuppet::Hip() const {
  return Puppet ? Puppet->Bones.Hips->Transform() : nullptr;
}
engine::Ref<FacialExpressionsController> ClientFacialPuppet::Facial() const {
  return Puppet ? Puppet->GetFacialExpressionsController() : nullptr;
}

// Dressed means here that the puppet has its facial controller.
bool ClientFacialPuppet::IsDressed() const { return Facial() != nullptr; }

void ClientFacialPuppet::StandOn(const engine::Ref<engine::Transform>& parent, int layer) {
  if (!Puppet) return;
  SceneObjectExtension::SetLayer(SceneObject(), layer);
  // The effect is a child of the puppet and has a layer of its own, which is set again after the
  // puppet's layer has changed.
  if (_arousalParticle) {
    SceneObjectExtension::SetLayer(_arousalParticle->SceneObject(), Define::Puppet::CustomPostEffectIgnoreLayer);
  }
  // With false the puppet keeps its local position and so moves to the new parent, unlike
  // ClientBattlePuppet, which passes true to stay in place.
  Transform()->SetParent(parent, false);
}

// Runs on each update of the puppet. A tap counts only with a ray cast camera set and no popup
// open, and only if the collider the ray reports is one of the puppet's own.
void ClientFacialPuppet::CheckClick() {
  if (!TapUtility::HasTappedWorld() || !_rayCastCamera || Common::PopUp().IsOpen()) return;
  std::optional<engine::Hit> hit = engine::Raycast(_rayCastCamera->ScreenRay(engine::Input::PointerPosition()));
  if (hit && Puppet->Collision.Contains(hit->Collider)) _onClickPuppetSubject.Next(*hit);
}

// Motions

bool ClientFacialPuppet::CanPlayMotion(const std::string& key) const { return Puppet && ClipOf(key); }

// A missing clip is ignored and the current motion goes on, so the overload by name can pass on
// whatever the rack gives it.
void ClientFacialPuppet::PlayIdle(const engine::Ref<engine::Clip>& clip) {
  if (Puppet && clip) Puppet->PlayIdle(clip, {}, false, 0);
}

void ClientFacialPuppet::PlayIdle(const std::string& key) { PlayIdle(ClipOf(key)); }

void ClientFacialPuppet::PlayOneShotMotion(const std::string& key, engine::Callback callback, bool isCrossFade) {
  // When the motion cannot be played, the callback is not called; a caller who waits for it should
  // ask CanPlayMotion first.
  if (!CanPlayMotion(key)) return;
  Puppet->PlayOneShotMotion(ClipOf(key), std::move(callback), isCrossFade, MotionController::AnimationWrapMode::Default,
                            0, MotionFadeLength);
}

void ClientFacialPuppet::PlaySequentialMotion(const std::string& key) {
  MotionRack::Steps steps = Reference::Dresser().Motion().GetSequentialMotion(key);
  if (Puppet && !steps.empty()) Puppet->PlaySequentialMotion(steps, {});
}

void ClientFacialPuppet::SequentialLoopNext() {
  if (Puppet) Puppet->SequentialLoopNext();
}

void ClientFacialPuppet::PlayCardGachaIdle() {
  if (!Puppet) return;
  const CardGachaIdleMotionGroup& card = *CardGachaIdleMotion;
  // The card's own idle wins; an empty name falls back to the idle of the character's out-of-game
  // group. An empty expression, below, leaves the face as it is.
  PlayIdle(card.StandingIdle.empty() ? OutGameMotion->StandingIdle : card.StandingIdle);
  if (!card.FacialExpressions.empty()) ChangeFacialExpression(card.FacialExpressions);
  Puppet->PlayMotionGroupAnimation(GachaMotionGroupTag, false, MotionFadeLength);
}

// Face and voice

void ClientFacialPuppet::SetBlinkSettings() {
  auto blink = Reference::Dresser().FacialExpressions().PickUpBlinkEntity(Define::Puppet::DefaultFacialEntityName);
  if (auto facial = Facial(); facial && blink.Has()) {
    facial->SetBlinkSetting(blink->CloseIntervalMin, blink->CloseIntervalMax, blink->Time);
  }
}

void ClientFacialPuppet::StartBlink() {
  // Ends a blink that is already running, since Initialization, Show and ResetFace all come
  // through here and may follow one another.
  StopBlink();
  if (auto facial = Facial()) facial->Blink();
}

void ClientFacialPuppet::StopBlink() {
  if (auto facial = Facial()) facial->StopBlink();
}

void ClientFacialPuppet::ChangeFacialExpression(const std::string& facialAssetName) {
  auto facial = Facial();
  if (!facial) return;
  facial->ChangeFacialExpression(Reference::Dresser().FacialExpressions().PickUpFaceEntity(facialAssetName),
                                 ExpressionTime, BlendShapeChangerBase::ChangeKind::Linear, {});
}

void ClientFacialPuppet::PlayFacialMotion(const std::string& facialMotionAssetName) {
  if (auto facial = Facial()) facial->PlayAnimation(ClipOf(facialMotionAssetName), false, {});
}

void ClientFacialPuppet::SpeakFacial(const std::string& dataEntity) {
  auto facial = Facial();
  if (!facial || !facial->IsLive()) return;
  auto speak = Reference::Dresser().FacialExpressions().PickUpSpeakEntity(dataEntity);
  // The timing is optional: without an entity the mouth still moves, at the speed set before.
  if (speak.Has()) facial->SetSpeakSetting(speak->Time);
  facial->Speak();
}

void ClientFacialPuppet::Speak(const std::string& cueSheetName, const std::string& cueName, engine::Callback callback) {
  if (!Puppet) return;
  Common::Sound().LoadVoice(cueSheetName);
  // Decided means loaded, or no longer under way. The second case covers a load that has failed,
  // which would otherwise be waited for on every frame without end.
  auto isDecided = [cueSheetName] {
    return Common::Sound().Loader().IsComplete(cueSheetName) || !Common::Sound().IsUnderWay(cueSheetName);
  };
  _voiceLoadingDisposable.Subscribe(engine::EveryFrame().Where(isDecided).First(), *Puppet, [=, this] {
    if (Common::Sound().Loader().IsComplete(cueSheetName)) return StartVoice(cueSheetName, cueName, callback);
    LogUtility::LogError("timeout load voice. cueSheetName : " + cueSheetName);
    // A failed load still answers, so the caller's sequence can go on without the voice.
    callback();
  });
}

void ClientFacialPuppet::StartVoice(const std::string& cueSheetName, const std::string& cueName,
                                    engine::Callback callback) {
  // Must come before the new player is stored, or the old one would be lost from sight and play
  // on.
  StopVoice();
  _voicePlayer = Common::Sound().Voice().Play(cueSheetName, cueName, false);
  SpeakFacial(Define::Puppet::DefaultFacialEntityName);
  // No player counts as ended. So a cue that yields none, or a StopVoice in the middle of a line,
  // leads on a following frame to the same end: the mouth stops and the callback is called.
  auto hasEnded = engine::EveryFrame().Where([this] { return !_voicePlayer || !_voicePlayer->IsPlaying(); }).First();
  _speakDisposable.Subscribe(hasEnded, *Puppet, [this, callback] {
    // Let go of before the callback, which may start another line; StartVoice would then stop a
    // player that has ended and may already serve someone else.
    _voicePlayer = nullptr;
    if (auto facial = Facial()) facial->StopSpeak();
    callback();
  });
}

// The group gives a player that has ended to the next who asks, whose voice is not hers to stop.
void ClientFacialPuppet::StopVoice() {
  if (auto player = std::exchange(_voicePlayer, nullptr)) player->Stop();
}

void ClientFacialPuppet::ResetFace(const LookAtWeight& weight, const std::string& cameraName) {
  // Facial is null whenever the puppet is, so this one test also covers the calls on Puppet below.
  if (!Facial()) return;
  StartBlink();
  Puppet->Realistic();
  Puppet->GetFacialSet()->Blush(false);
  Puppet->ChangeDefaultFacialExpressions(ExpressionTime, BlendShapeChangerBase::ChangeKind::Linear, {});
  LookAtCamera(cameraName, weight);
  Puppet->RemoveWeapon();
}

// Gives a stream that fires once, when the line is over. Without a puppet it fires on the next
// frame, so whoever waits is not held up.
engine::Stream<> ClientFacialPuppet::SpeakThrough(const std::string& cueSheetName, const std::string& cueName) {
  if (!Puppet) return engine::NextFrame();
  engine::Subject<> ended;
  auto finish = [this, ended]() mutable {
    // The motion leaves its loop before the end is announced, so listeners find it already moving
    // on.
    SequentialLoopNext();
    ended.Next();
  };
  Speak(cueSheetName, cueName, {*Puppet, finish});
  // Close clears the slots of Speak, and finish would then not run; the removal of the object ends
  // the wait instead.
  return engine::Merge(ended.AsStream(), engine::WhenRemoved(SceneObject())).First();
}

void ClientFacialPuppet::Fight(bool isFight) {
  if (Puppet) Puppet->Fight(isFight);
}

void ClientFacialPuppet::PlayArousalEffect(int awakeLevel) {
  // Comes before the test of the name, so a level without an effect still takes away the one
  // shown.
  ReturnArousalEffect();
  std::string effectName = Converter::Effect::GetArousalEffectName(awakeLevel);
  if (!Puppet || effectName.empty()) return;
  _arousalDisposable.Subscribe(Common::Effect().Preload(effectName, 1, /*isForceLocal=*/false, /*usePool=*/false),
                               *Puppet, [=, this] { ShowArousalEffect(effectName); });
}

void ClientFacialPuppet::ShowArousalEffect(const std::string& effectName) {
  _arousalParticle = Common::Effect()
                         .SetParent(Puppet->GetEffectAttachObject(Puppet->Bones.Chest)->Transform())
                         .SetLocalPosition({0, 0, 0})
                         .SetLocalScale({1, 1, 1})
                         .SetLocalRotation({})
                         .SetLoop(true)
                         .Play(effectName, true);
  if (!_arousalParticle) return;
  SceneObjectExtension::SetLayer(_arousalParticle->SceneObject(), Define::Puppet::CustomPostEffectIgnoreLayer);
}

void ClientFacialPuppet::ReturnArousalEffect() {
  // First the slot, so that a preload still under way cannot show its effect after this one has
  // been returned.
  _arousalDisposable.Clear();
  if (auto effect = std::exchange(_arousalParticle, nullptr)) Common::Effect().Return(effect);
}

// Eyes

void ClientFacialPuppet::LookAtCamera(const std::string& cameraName, const LookAtWeight& weight) {
  engine::Ref<engine::Camera> camera = Common::Camera().GetCamera(cameraName);
  // An unknown camera gives a null target: the weights change, but the solver goes on looking at
  // its earlier target.
  LookAtTarget(camera ? camera->Transform() : nullptr, weight);
}

void ClientFacialPuppet::LookAtTarget(const engine::Ref<engine::Transform>& target, const LookAtWeight& weight) {
  engine::Ref<engine::LookAtSolver> solver = LookAt();
  if (!solver) return;
  solver->SetWeights(weight.Weight, weight.BodyWeight, weight.HeadWeight, weight.EyesWeight);
  solver->SetClamp(weight.ClampWeight);
  solver->SetHeadClamp(weight.ClampWeightHead);
  solver->SetEyeClamp(weight.ClampWeightEyes);
  solver->SetClampSmoothing(weight.ClampSmoothing);
  if (target) solver->SetTarget(target);
  // Enabled last, once weights, clamps and target are in place.
  solver->SetEnabled(true);
}

void ClientFacialPuppet::SetDefaultEyeLookAt() {
  if (!Puppet) return;
  if (auto target = Transform()->Find(Define::Puppet::DefaultLookTarget)) LookAtEyeOnly(target);
}

void ClientFacialPuppet::LookAtEyeOnly(const engine::Ref<engine::Transform>& target) {
  if (!Puppet || !Puppet->GetLookAt()) return;
  // The preset is applied before the target changes, which then takes 0.01 seconds and so looks
  // immediate.
  Puppet->InitializationForLookAt(Define::Puppet::LookTargetPuppetPresetName);
  Puppet->GetLookAt()->ChangeTarget(target, GlanceTime, {});
}

// The result tells whether the rack knows the direction, not whether the eyes moved: a known
// direction gives true even without a puppet. An unknown one still switches to the eye-only preset
// but sets no new position.
bool ClientFacialPuppet::LookInDirection(const std::string& direction) {
  LookAtRack::Target target = Reference::Dresser().LookAt().PickUpTarget(direction);
  if (Puppet && Puppet->GetLookAt()) {
    Puppet->InitializationForLookAt(EyeOnlyPresetName);
    if (target.Has()) Puppet->GetLookAt()->ChangeLookAtTargetPosition(target->Offset, 0, {});
  }
  return target.Has();
}

// By motion

void ClientFacialPuppet::SetFacialPuppetBasedOnMotion(const std::string& motion) {
  SetLocationBasedOnMotion(motion);
  SetExpressionBasedOnMotion(motion);
  SetDefaultLookAtBasedOnMotion(motion);
}

// The position is set for whatever motion is named, while expression and look direction change
// only if the locator gives a name for them.
void ClientFacialPuppet::SetLocationBasedOnMotion(const std::string& motion) {
  if (Puppet) Transform()->SetLocalPosition(Common::Master().FacialPuppetLocator()->GetLocalPuppetPosition(motion));
}

void ClientFacialPuppet::SetExpressionBasedOnMotion(const std::string& motion) {
  std::string expression = Common::Master().FacialPuppetLocator()->GetFacialExpression(motion);
  if (!expression.empty()) ChangeFacialExpression(expression);
}

void ClientFacialPuppet::SetDefaultLookAtBasedOnMotion(const std::string& motion) {
  std::string direction = Common::Master().FacialPuppetLocator()->GetLookAtDirection(motion);
  // An empty direction means there is nothing to set for this motion; only a name the rack does
  // not know is logged.
  if (direction.empty() || LookInDirection(direction)) return;
  LogUtility::LogError("LookAtDirectionが正しく設定されてない：　" + direction);
}

// Props and shadow

void ClientFacialPuppet::EquipProp(const std::string& propName, IPuppet::AttachJoint joint) {
  if (!Puppet) return;
  // The prop may arrive after this wrapper has gone, so only a weak pointer is kept, and a prop
  // that finds no taker is destroyed. The wrapper has to be held by a shared pointer, or the weak
  // one is empty from the start.
  auto take = [weak = weak_from_this(), joint](const engine::Ref<PropSet>& prop) {
    if (!prop) return;
    if (auto self = weak.lock()) return self->TakeProp(prop, joint);
    engine::Destroy(prop->SceneObject());
  };
  Reference::Dresser().Prop().CreateProp(*Puppet, propName, {*Puppet, take});
}

void ClientFacialPuppet::TakeProp(const engine::Ref<PropSet>& prop, IPuppet::AttachJoint joint) {
  engine::Ref<engine::SceneObject> holder = Puppet->GetAttachObject(joint);
  // From here on the prop belongs to this wrapper; with no joint to hold it, nobody else would
  // remove it.
  if (!holder) return engine::Destroy(prop->SceneObject());
  // In its place before it is built: what swings takes its rest from there.
  prop->Transform()->SetParent(holder->Transform(), false);
  SceneObjectExtension::SetLayer(prop->SceneObject(), holder->Layer());
  prop->Build();
  _propSets.push_back(prop);
  // Show and Hide reach only props already in the list, so one that arrives later takes its
  // visibility from whether EffectAttach is active.
  Puppet->Bones.EffectAttach->IsActiveSelf() ? prop->Show() : prop->Hide();
}

void ClientFacialPuppet::RemoveProps() {
  // The list is emptied first, so no entry in it refers to a prop that is being destroyed.
  for (auto& prop : std::exchange(_propSets, {})) {
    if (prop) engine::Destroy(prop->SceneObject());
  }
}

void ClientFacialPuppet::InitializationForFootShadow() {
  if (Puppet) Puppet->InitializationForFootShadow();
}

void ClientFacialPuppet::SetFootShadow(bool show, bool boundsOffsetMode) {
  if (!Puppet || !Puppet->FootShadow) return;
  show ? Puppet->FootShadow->Show() : Puppet->FootShadow->Hide();
  // Set when hiding too, so the mode is already right at the next Show.
  Puppet->FootShadow->BoundsOffsetMode(boundsOffsetMode);
}
