/*
 * Takes the battle camera over from its brain and lets drags turn it around a target. Starting
 * copies the angles and distance of a virtual camera and switches the brain off; from then on late
 * frames with a drag or scroll place the camera anew. Ending drops that subscription and switches
 * the brain on again. Initialization has to come first, since it finds the brain.
 */
#include "game/battle/direction/camera/BattleFreeCameraController.h"

#include "engine/camera/CameraBrain.h"
#include "engine/input/Input.h"
#include "engine/math/Numbers.h"
#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/battle/flow/Converter.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/core/TapUtility.h"

REGISTER(BattleFreeCameraController);

namespace {

bool IsDragging() { return TapUtility::GetTouch() == TapUtility::TouchInfo::Moved; }

}  // namespace

void BattleFreeCameraController::OnInitialization() { _brain = DirectionUtility::BattleBrain(); }

void BattleFreeCameraController::SetFixedPointCamera() {
  auto kind = Converter::CameraWork::GetFixedPointKind(Query()->GetStartCamera(), Query()->GetAllPuppets());
  BattleController()->BattlePlayer()->TimelineController()->SetFixedPointCameraGroup(kind);
}

engine::Ref<engine::VirtualCamera> BattleFreeCameraController::CurrentVirtualCamera() const {
  return BattleController()->BattlePlayer()->TimelineController()->CurrentFixedPointCamera();
}

void BattleFreeCameraController::StartControllCamera() {
  SetFixedPointCamera();
  StartControllCamera(CurrentVirtualCamera());
}

void BattleFreeCameraController::StartControllCamera(const engine::Ref<engine::VirtualCamera>& from) {
  // Without a brain or a camera nothing starts, and IsActive keeps its former value.
  if (!_brain || !from) return;
  _lookAt = from->LookAt();
  _pitch = from->Transform()->Euler().x;
  _yaw = from->Transform()->Euler().y;
  _targetPosition = LookAtPosition();
  // A camera that rests outside the limits is taken as if it stood at the nearer one, so from 25
  // away the first drag brings it to 20.
  _distance = engine::Clamp(engine::Distance(_targetPosition, from->Transform()->Position()), _limitMinDistance,
                            _limitMaxDistance);
  // An enabled brain would go on placing the camera itself and override the drag.
  _brain->SetEnabled(false);
  _isActive = true;
  _update.Subscribe(engine::EveryLateFrame(), *this, [this] {
    if (_brain && (IsDragging() || Scroll() != 0)) UpdateCameraPosition();
  });
}

void BattleFreeCameraController::EndControllCamera() {
  // The subscription goes first, so no late frame moves the camera once the brain has it back.
  _update.Clear();
  ResetControllCamera();
  _isActive = false;
}

void BattleFreeCameraController::ResetControllCamera() {
  if (_brain) _brain->SetEnabled(true);
}

engine::Vec3 BattleFreeCameraController::LookAtPosition() const {
  return _lookAt ? _lookAt->Position() : engine::Vec3{};
}

float BattleFreeCameraController::Scroll() const { return _isZoom ? engine::Input::Axis("Mouse ScrollWheel") : 0; }

void BattleFreeCameraController::UpdateCameraPosition() {
  if (!_isActive) return;
  if (IsDragging()) SetCameraRotation(engine::Input::Axis("Mouse X"), engine::Input::Axis("Mouse Y"));
  // Runs even with no scroll, because it also sets the height of the target used below.
  SetCameraZoom(Scroll(), 0);
  engine::Transform& camera = *_brain->Transform();
  // Turns a vector that points straight back by pitch and yaw, which puts the camera on a sphere
  // around the target. It then looks at the look-at point itself, not at the shifted target.
  camera.SetPosition(_targetPosition + engine::Quat::FromEuler({_pitch, _yaw, 0}) * engine::Vec3{0, 0, -_distance});
  camera.LookAt(LookAtPosition());
}

void BattleFreeCameraController::SetCameraRotation(float dragValueX, float dragValueY) {
  // Only the sideways drag is capped: a value of 3 counts as 1 and turns by 4 degrees. The pitch
  // needs no cap, since its angle is clamped.
  _yaw += engine::Clamp(dragValueX, -_dragValueMaxX, _dragValueMaxX) * _rotationSpeedX;
  _pitch = ClampAngle(_pitch - _rotationSpeedY * dragValueY, _limitMaxY, _limitMinY);
}

void BattleFreeCameraController::SetCameraZoom(float positionX, float positionY) {
  _distance = engine::Clamp(_distance - _zoomSpeed * (positionX + positionY), _limitMinDistance, _limitMaxDistance);
  // The target sinks as the camera moves away: 0 at distance 10, -0.8 * 5 / 20 = -0.2 at 15.
  _targetPosition.y = _zoomOffsetY * (_distance - _limitMinDistance) / _limitMaxDistance;
}

float BattleFreeCameraController::ClampAngle(float angle, float minY, float maxY) {
  constexpr float turn = Define::Battle::Const::Radial;
  // Takes off or adds one turn at most before clamping.
  return engine::Clamp(angle < -turn ? angle + turn : angle > turn ? angle - turn : angle, minY, maxY);
}
