/*
 * Turns stage events into SetActive calls on scene objects. The mode receiver lets each target
 * decide from its own mask, while the burst and spotlight receivers copy the event's flag to a
 * single object. All three start listening in OnCreate and skip empty references.
 */
#include "game/stage/events/SwitchReceivers.h"

namespace Corvane::BackgroundCore3d {

REGISTER(ChangeActiveReceiver);
REGISTER(ChangeBurstParticleActiveReceiver);
REGISTER(ChangeSpotlightActiveReceiver);

void ChangeActiveReceiver::Target::ChangeMode(Mode mode) {
  // Stored first, since IsActive reads it.
  _nowMode = mode;
  if (_target) _target->SetActive(IsActive());
}

void ChangeActiveReceiver::OnCreate() {
  BindReceive<ChangeBattleModeParam>([this](ChangeBattleModeParam& param) {
    for (Target& target : _targets) target.ChangeMode(param.Mode);
  });
}

void ChangeBurstParticleActiveReceiver::OnCreate() {
  BindReceive<ChangeBurstParticleActiveParam>([this](ChangeActiveParam& param) {
    if (_particleObject) _particleObject->SetActive(param.Active);
  });
}

void ChangeSpotlightActiveReceiver::OnCreate() {
  BindReceive<ChangeSpotlightActiveParam>([this](ChangeActiveParam& param) {
    if (_spotlightObject) _spotlightObject->SetActive(param.Active);
  });
}

}  // namespace Corvane::BackgroundCore3d
