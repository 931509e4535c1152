/*
 * Plays a close-up of one unit from a timeline and clears the field around it meanwhile.
 * SetTimeline must come before Play: it chooses the timeline, brings the camera rig to the unit
 * and finds the last shot. Step then switches that shot on and sends the unit's friends away, and
 * Release undoes both. An empty _lastShot means that the camera rests, and then nobody is sent
 * away.
 */
#include "game/battle/direction/camera/SpecialPickupTimelineController.h"

#include "engine/camera/CameraBrain.h"
#include "engine/timeline/CameraShotTrack.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/camera/SpecialPickupAsset.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/Converter.h"

REGISTER(SpecialPickupTimelineController);

namespace {

constexpr float HeroineHeight = 1.8f;  // with the room above her

// Those of the same side, without the unit itself, which drops out by its UnitId.
std::vector<engine::Ref<BattlePuppet>> FriendsOf(const BattlePuppet& puppet) {
  std::vector<engine::Ref<BattlePuppet>> friends = engine::FindAll<BattlePuppet>();
  std::erase_if(friends, [&](const auto& other) {
    return other->PlayerKind() != puppet.PlayerKind() || other->UnitId() == puppet.UnitId();
  });
  return friends;
}

}  // namespace

SpecialPickupTimelineController& SpecialPickupTimelineController::SetTimeline(
    const engine::Ref<BattlePuppet>& puppet, Define::Battle::CameraMode cameraMode,
    CorvaneServer::OrvoElementKind elementKind, bool isAvailableCameraMode) {
  CurrentPuppet = puppet;
  ElementKind = elementKind;
  _director->SetTimeline(_asset->GetTimelineAsset(puppet->PuppetKind(), puppet->PlayerKind(), puppet->ScaleKind()));
  engine::Transform& place = *puppet->Transform();
  // The rig is built for HeroineHeight and grows with the unit: a HUD point 2.7 above the feet
  // gives 2.7 / 1.8 = 1.5.
  const float size = (place.ToWorld(puppet->GetVitalHudOffset()).y - place.Position().y) / HeroineHeight;
  _vcamGroup->Transform()->SetPosition(place.Position());
  _vcamGroup->Transform()->SetLocalScale({size, size, size});
  bool movesCamera = cameraMode == Define::Battle::CameraMode::Dynamic && isAvailableCameraMode;
  DirectionUtility::BindShots(*_director,
                              movesCamera ? DirectionUtility::BattleBrain() : engine::Ref<engine::CameraBrain>());
  // Ends what an earlier close-up may still hold. It has to come before the new last shot is
  // stored, or it would switch that one off and forget it.
  Release();
  if (movesCamera) _lastShot = FindLastShot();
  SetShotAura();
  return *this;
}

void SpecialPickupTimelineController::SetShotAura() {
  namespace BindName = Define::Timeline::BindName;
  bool flares = CurrentPuppet->PuppetKind() == Define::Puppet::PuppetKind::BurstPuppet;
  engine::Callback flare;
  // The callback keeps its own copies of unit and element, so a later SetTimeline does not change
  // them. Other kinds set an empty callback and no sound, which replaces what the unit before left
  // on the tracks.
  if (flares)
    flare = {*CurrentPuppet, [puppet = CurrentPuppet, element = ElementKind] { puppet->PlayShotAura(element); }};
  DirectionUtility::SetAction(*_director, BindName::ShotAuraEventTrack, BindName::ShotAuraEventClip, flare);
  DirectionUtility::SetSound(*_director, BindName::ShotAuraCriTrack,
                             flares ? Converter::Effect::GetShotAuraSe(ElementKind) : "");
}

float SpecialPickupTimelineController::Duration() const {
  constexpr float overlap = 0.05f;
  // A timeline of 2 seconds counts as 1.95.
  return static_cast<float>(_director->Duration()) - overlap;
}

void SpecialPickupTimelineController::Play() {
  constexpr float hold = 0.3f;  // seconds
  _director->Play();
  Step(0);  // its first picture in this very frame, or after another close-up the resting camera would flash up
  auto finish = [this] {
    DirectionUtility::SetSound(*_director, Define::Timeline::BindName::ShotAuraCriTrack, "");
    // Stored before the observers are told: one that calls SetTimeline at once thereby cancels
    // this delayed release through Release(). The other way round, it would strike the new
    // close-up.
    _release = BattleUtility::UnscaledDelayAction(
        hold, [this] { Release(); }, *this, /*isGameSpeed=*/false);
    _onFinishedSubject.Next();
  };
  BattleUtility::DelayAction(Duration(), finish, *this, /*isGameSpeed=*/true);
}

// Not before the first picture of the close-up. The last shot lies under those of the timeline: the skill's begin some
// frames after them, and the whole field would flash up.
void SpecialPickupTimelineController::Step(double seconds) {
  SteppedTimelineController::Step(seconds);
  // The active state of the last shot also marks that this is done, so the friends are sent away
  // once and not at each step.
  if (!_lastShot || _lastShot->SceneObject()->IsActive()) return;
  _lastShot->SceneObject()->SetActive(true);
  _bystanders.SendAway(FriendsOf(*CurrentPuppet));
}

engine::Ref<engine::VirtualCamera> SpecialPickupTimelineController::FindLastShot() const {
  engine::Ref<engine::VirtualCamera> last;
  // Each clip overwrites the one before, so the clip visited last remains; without clips the
  // result is empty.
  DirectionUtility::ForEachClip<engine::CameraShotClip>(
      DirectionUtility::FindTrack(*_director, Define::Timeline::BindName::VirtualCameraTrack),
      [&](engine::CameraShotClip& shot, const auto&) { last = _director->Resolve(shot.Camera()); });
  return last;
}

// May be called repeatedly, and early: it drops the delayed release that is still waiting.
void SpecialPickupTimelineController::Release() {
  _bystanders.CallBack();
  _release.Dispose();
  if (_lastShot) _lastShot->SceneObject()->SetActive(false);
  _lastShot = {};
}
