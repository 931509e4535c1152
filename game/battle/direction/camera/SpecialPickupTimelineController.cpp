#include "game/battle/direction/camera/SpecialPickupTimelineController.h"

#include "engine/camera/CameraBrain.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/camera/SpecialPickupAsset.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/Converter.h"

REGISTER(SpecialPickupTimelineController);

SpecialPickupTimelineController& SpecialPickupTimelineController::SetTimeline(
    const engine::Ref<BattlePuppet>& puppet, Define::Battle::CameraMode cameraMode,
    CorvaneServer::OrvoElementKind elementKind, bool isAvailableCameraMode) {
  CurrentPuppet = puppet;
  ElementKind = elementKind;
  _director->SetTimeline(_asset->GetTimelineAsset(puppet->PuppetKind(), puppet->PlayerKind(), puppet->ScaleKind()));
  _vcamGroup->Transform()->SetPosition(puppet->Transform()->Position());
  bool movesCamera = cameraMode == Define::Battle::CameraMode::Dynamic && isAvailableCameraMode;
  DirectionUtility::BindShots(*_director,
                              movesCamera ? DirectionUtility::BattleBrain() : engine::Ref<engine::CameraBrain>());
  SetShotAura();
  return *this;
}

void SpecialPickupTimelineController::SetShotAura() {
  namespace BindName = Define::Timeline::BindName;
  bool flares = CurrentPuppet->PuppetKind() == Define::Puppet::PuppetKind::BurstPuppet;
  engine::Callback flare;
  if (flares)
    flare = {*CurrentPuppet, [puppet = CurrentPuppet, element = ElementKind] { puppet->PlayShotAura(element); }};
  DirectionUtility::SetAction(*_director, BindName::ShotAuraEventTrack, BindName::ShotAuraEventClip, flare);
  DirectionUtility::SetSound(*_director, BindName::ShotAuraCriTrack,
                             flares ? Converter::Effect::GetShotAuraSe(ElementKind) : "");
}

float SpecialPickupTimelineController::Duration() const {
  constexpr float overlap = 0.05f;
  return static_cast<float>(_director->Duration()) - overlap;
}

void SpecialPickupTimelineController::Play() {
  _director->Play();
  auto finish = [this] {
    DirectionUtility::SetSound(*_director, Define::Timeline::BindName::ShotAuraCriTrack, "");
    HoldLastShot();
    _onFinishedSubject.Next();
  };
  BattleUtility::DelayAction(Duration(), finish, *this, /*isGameSpeed=*/true);
}

// At a low frame rate the skill's own camera work begins too late: the whole field would flash up before it.
void SpecialPickupTimelineController::HoldLastShot() {
  constexpr float hold = 0.3f;  // seconds
  engine::Ref<engine::VirtualCamera> shot = DirectionUtility::BattleBrain()->Live();
  if (!shot || !shot->Transform()->IsBelow(*_vcamGroup->Transform())) return;
  shot->SceneObject()->SetActive(true);
  BattleUtility::UnscaledDelayAction(
      hold, [shot] { shot->SceneObject()->SetActive(false); }, *this, /*isGameSpeed=*/false);
}
