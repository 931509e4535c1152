/*
 * Brings the event's character on stage from a top answer and lets her act. An action set as
 * CurrentAction in the window's data is played at once, and a timer adds random waiting motions in
 * between. The costume id is set as soon as a puppet is asked for, and decides whether later
 * answers concern her.
 */
#include "game/event/box/BoxGachaEventCharacterController.h"

#include "engine/math/Random.h"
#include "game/core/GenericUtility.h"
#include "game/event/box/BoxGachaEventData.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Common.h"
#include "game/puppet/assets/OutGame3dController.h"

REGISTER(BoxGachaEventCharacterController);

namespace {

constexpr float WaitMotionInterval = 10, VoiceEndWaitTime = 4;  // seconds
constexpr int WaitMotionChance = 49;                            // percent

}  // namespace

void BoxGachaEventCharacterController::OnInitialization() {
  _scene = RootWindow->GetController<OutGame3dController>();
  _scene->SetIkWeight({.BodyWeight = 0.2f, .HeadWeight = 0.6f}).SetVoiceEndWaitTime(VoiceEndWaitTime);
  auto data = RootWindow->GetData<BoxGachaEventData>();
  data->CurrentAction.Subscribe(*this, [this, data](const auto& action) {
    // The emptying of CurrentAction below arrives here as well and ends here.
    if (!action.Has() || !_scene->FacialPuppet) return;
    _scene->PlayCharacterAction(action, {*this, [this, data] {
                                           // Started again at the end of an action, so that the
                                           // next waiting motion is a full interval away.
                                           StartWaitMotionTimer();
                                           data->CurrentAction.Set({});
                                         }});
  });
}

void BoxGachaEventCharacterController::SetupCharacter(const CorvaneServer::BoxGachaEventTopResponse& data) {
  // The id is stored before the puppet is created, so a second top answer that comes while she is
  // loading does not make another.
  if (_costume3dId.empty() && !_scene->FacialPuppet) {
    _costume3dId = data.Costume3dId;
    _scene->CreatePuppet(data.CharacterKind, data.Costume3dId);
  }
  if (_costume3dId == data.Costume3dId) {
    _waitActions = data.CharacterEvent->Wait;
    _scene->SetHeadActions(data.CharacterEvent->Click).SetBustActions(data.CharacterEvent->Click);
    _scene->UpdatePuppetClickedAction();
  }
  // The background's effect and the timer are renewed even if the costume is a different one.
  _scene->CreateOptionEffect(data.BgOptionPrefabAssetName);
  StartWaitMotionTimer();
}

void BoxGachaEventCharacterController::StartWaitMotionTimer() {
  _timerDisposable.Subscribe(engine::Interval(WaitMotionInterval), *this, [this] { PlayWaitMotion(); });
}

void BoxGachaEventCharacterController::PlayWaitMotion() {
  // A roll of 0 to 48 plays a motion; from 49 on she stays still until the next tick.
  if (_waitActions.empty() || engine::Random::Int(0, 100) >= WaitMotionChance) return;
  _scene->PlayCharacterAction(GenericUtility::RandomAt(_waitActions));
}

void BoxGachaEventCharacterController::UnloadPuppet() {
  _scene->DestroyPuppet();
  _scene->SetIsReady(false);
  // With the id forgotten and the puppet gone, the next SetupCharacter can make a new one.
  _costume3dId.clear();
  RootWindow->GetData<BoxGachaEventData>()->CurrentAction.Set({});
  StopTimer();
}
