/*
 * Shows a character in a 3D world of its own and lets it answer clicks with voice, message and
 * motion. CreatePuppet makes the world if there is none and asks for a puppet, which TakePuppet
 * puts in place once it has come. A click then goes through TakeClick to an action, and _action
 * holds the one that runs, so that there is no second beside it. Puppets and effects arrive late,
 * so a turn number and a subscription keep out those that are no longer wanted.
 */
#include "game/puppet/assets/OutGame3dController.h"

#include "engine/render/Camera.h"
#include "engine/render/WorldSprite.h"
#include "game/core/GenericUtility.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Event.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/episode/actors/MotionScript.h"
#include "game/framework/Common.h"
#include "game/framework/guide/CommonMessagePanel.h"
#include "game/framework/window/WindowManager.h"
#include "game/puppet/assets/OutGame3dWorld.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/puppet/model/body/CollisionController.h"
#include "game/script/Engine.h"
#include "game/stage/CameraManager.h"

REGISTER(OutGame3dController);

void OutGame3dController::OnInitialization() { _episodeEngine = engine::Clone(_episodeEngineTemplate, Transform()); }

void OutGame3dController::OnClose() {
  // Puppet and effect are placed at the world's root, so both are released before the world itself
  // is destroyed.
  DestroyPuppet();
  ReleaseOptionEffect();
  if (auto world = std::exchange(_world, nullptr)) engine::DestroyNow(world->SceneObject());  // with its camera
}

OutGame3dController& OutGame3dController::SetMessagePanel(const engine::Ref<CommonMessagePanel>& panel) {
  _messagePanel = panel;
  return *this;
}
OutGame3dController& OutGame3dController::SetHeadActions(const Actions& actions) {
  // A deep copy, so later changes to the caller's actions do not reach this controller. The same
  // holds for bust and body.
  _headActions = GenericUtility::DeepCopy(actions);
  return *this;
}
OutGame3dController& OutGame3dController::SetBustActions(const Actions& actions) {
  _bustActions = GenericUtility::DeepCopy(actions);
  return *this;
}
OutGame3dController& OutGame3dController::SetBodyActions(const Actions& actions) {
  _bodyActions = GenericUtility::DeepCopy(actions);
  return *this;
}
// Only stored here. It is used when the next puppet is taken or when an action ends and the face
// is reset.
OutGame3dController& OutGame3dController::SetIkWeight(const LookAtWeight& weight) {
  _ikLookAtWeight = weight;
  return *this;
}
OutGame3dController& OutGame3dController::SetVoiceEndWaitTime(float seconds) {
  _voiceEndWaitSeconds = seconds;
  return *this;
}
OutGame3dController& OutGame3dController::SetBackgroundSprite(const engine::Ref<engine::Sprite>& sprite) {
  CreateWorld();
  _world->SetBackground(sprite);
  return *this;
}

// The world

void OutGame3dController::CreateWorld() {
  if (!_world) _world = AddCorvaneBehaviour(_worldTemplate);  // not below the window, whose canvas is scaled
  // Done at each call, even when the world is there already, because the camera's name depends on
  // the window that is current.
  if (auto camera = Common::Camera().GetCamera(GetCameraName())) _world->TakeCamera(*camera);
}

void OutGame3dController::SetBackgroundVisible(bool isVisible) {
  if (_world) {
    _world->Background()->SceneObject()->SetActive(isVisible);
    _world->BackgroundCamera()->SetEnabled(isVisible);
  }
  if (_optionEffect) _optionEffect->SetActive(isVisible);
}

std::string OutGame3dController::GetCameraName() const {
  bool isBoxGacha = Common::Window().CurrentWindowKind() == Define::Window::WindowKind::BoxGachaEvent;
  return isBoxGacha ? Define::BoxGachaEvent::Camera::CameraName : "";
}

void OutGame3dController::CreateOptionEffect(const std::string& assetName) {
  // The old effect goes before the name is looked at, so a call with an empty name just removes
  // it. A new one needs the world, which SetBackgroundSprite and CreatePuppet make.
  ReleaseOptionEffect();
  if (assetName.empty() || !_world) return;
  auto place = [this](const engine::Ref<engine::SceneObject>& source) {
    if (!source) return;
    _optionEffect = engine::Clone(source, _world->CharacterRoot());
    _optionEffect->Transform()->SetLocalPosition({0, 0, 0});
    _optionEffect->Transform()->SetLocalRotation({});
  };
  _optionEffectLoad.Subscribe(Common::Delvo().FindAsset<engine::SceneObject>(assetName), *this, place);
}

void OutGame3dController::ReleaseOptionEffect() {
  // The subscription is dropped first, so that an effect still loading is not placed after the
  // release.
  _optionEffectLoad.Clear();
  engine::Destroy(std::exchange(_optionEffect, nullptr));
}

// The character

void OutGame3dController::CreatePuppet(CorvaneServer::CharacterKind character, const std::string& costume3DId,
                                       engine::Callback callback) {
  SetIsReady(false);
  CreateWorld();
  // Each request takes the next number. If a request holds 4 and _puppetTurn has moved on to 5,
  // its puppet is closed on arrival, and neither the ready state nor the callback follows from it.
  auto take = [=, this, turn = ++_puppetTurn](const std::shared_ptr<ClientFacialPuppet>& puppet) {
    if (turn != _puppetTurn) return puppet ? puppet->Close() : void();
    if (puppet) {
      TakePuppet(puppet);
    } else {
      // A failure is only logged: the scene becomes ready and the callback comes all the same, so
      // callers must not count on a puppet.
      LogUtility::LogError("the scene goes on without " + PuppetManager::GetPresetName(character));
    }
    SetIsReady(true);
    engine::NextFrame().Subscribe(*this, [callback] { callback(); });
  };
  std::string costume = costume3DId.empty() ? PuppetManager::GetDefaultCostume(character) : costume3DId;
  Common::Puppet()
      .CreateClientFacialPuppet({.Character = character, .CostumeId = costume, .IsWhiteIn = true})
      .Subscribe(*this, take);
}

void OutGame3dController::TakePuppet(const std::shared_ptr<ClientFacialPuppet>& puppet) {
  // The former puppet stays in view until its successor has arrived, and is closed only now.
  if (FacialPuppet) FacialPuppet->Close();
  FacialPuppet = puppet;
  puppet->Transform()->SetEuler({0, 180, 0});
  puppet->Initialization();
  puppet->PlayStandingIdle();
  puppet->StandOn(_world->CharacterRoot(), Define::Puppet::PuppetLayer);
  SubscribePuppetClickAction(puppet);
  puppet->LookAtCamera(GetCameraName(), _ikLookAtWeight);
  puppet->Fight(true);
}

void OutGame3dController::DestroyPuppet() {
  // Makes a puppet that is still on its way outdated, so it is closed on arrival and not shown.
  _puppetTurn++;
  // RunAction hides the panel at its end, which it does not reach when stopped, so it is done
  // here. The question has to come before Stop, while the action still counts as running.
  if (_action.IsRunning() && _messagePanel) _messagePanel->Hide();
  _action.Stop();
  if (auto puppet = std::exchange(FacialPuppet, nullptr)) puppet->Close();
}

void OutGame3dController::SubscribePuppetClickAction(const std::shared_ptr<ClientFacialPuppet>& puppet) {
  if (!puppet) return;
  puppet->SetRayCastCamera(Common::Camera().GetCamera(GetCameraName()));
  // Holds a bare pointer: a shared one, kept by an observer of the puppet's own stream, could keep
  // that puppet alive.
  auto take = [this, clicked = puppet.get()](const engine::Hit& hit) { TakeClick(*clicked, hit); };
  _onClickPuppetDisposable.Subscribe(puppet->OnClickPuppetAsObservable(), *this, take);
}

void OutGame3dController::TakeClick(const ClientFacialPuppet& puppet, const engine::Hit& hit) {
  using enum ColliderHolder::BodyPartsKind;
  auto part = puppet.Collision()->OrderWith(hit.Collider)->Kind;
  if (part == Head) PlayHeadAction();
  // Body and bust lead to the same actions. A hit on a part other than these and the head does
  // nothing.
  if (part == Body || part == Bust) PlayBustAction();
}

// Actions

void OutGame3dController::PlayAny(const Actions& actions) {
  if (!actions.empty()) PlayCharacterAction(GenericUtility::RandomAt(actions));
}

void OutGame3dController::PlayCharacterAction(const Action& action, engine::Callback callBack) {
  // A request during a running action is dropped, not queued, and its callBack is not called.
  if (_action.IsRunning()) return;
  _action = engine::Start(*this, RunAction(action, std::move(callBack)));
  // The motion runs beside the voice and is not kept in _action, so the action lasts as long as
  // the voice and the wait after it, however long the motion takes.
  engine::Start(*this, PlayMotion(action));
}

// Both parameters are taken by value, since the routine goes on after its caller has returned and
// references could then dangle.
engine::Routine OutGame3dController::RunAction(Action action, engine::Callback callBack) {
  if (_messagePanel) _messagePanel->SetMessage(action->Voice->Text).Show();
  co_await PlayVoice(*action->Voice);
  co_await engine::Seconds(_voiceEndWaitSeconds);
  // The puppet may have been closed or exchanged during the waits above, so the member is tested
  // again here.
  if (FacialPuppet) FacialPuppet->ResetFace(_ikLookAtWeight, GetCameraName());
  if (_messagePanel) _messagePanel->Hide();
  _action = {};  // the callback may start the next
  callBack();
}

engine::Stream<> OutGame3dController::PlayVoice(const CorvaneServer::CommonVoiceResponse& voice) {
  // Without a puppet the next frame takes the place of the voice, so RunAction still goes on and
  // the message stays for the wait time.
  if (!FacialPuppet) return engine::NextFrame();
  return FacialPuppet->SpeakThrough(voice.CueSheetAssetName, voice.CueName);
}

engine::Routine OutGame3dController::PlayMotion(Action characterAction) {
  return MotionScript::Play(*_episodeEngine, characterAction->MotionAssetName, FacialPuppet);
}

// Takes the text of a script, where PlayMotion takes the name of a motion asset. It does not look
// at _action, so it can run beside an action.
engine::Routine OutGame3dController::PlayMotionScript(std::string script) {
  return MotionScript::Run(*_episodeEngine, std::move(script), FacialPuppet);
}
