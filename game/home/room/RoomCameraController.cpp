/*
 * Reads drags, pinches and the wheel late in each frame and places the camera accordingly.
 * Sideways movement turns the character herself, up and down changes the pitch, and zooming
 * changes the distance and the height of the point looked at. The gestures only change these
 * values; PlaceCamera then computes the position from them, so it has to come last.
 */
#include "game/home/room/RoomCameraController.h"

#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/ui/EventSystem.h"
#include "game/core/TapUtility.h"
#include "game/framework/Common.h"
#include "game/home/room/RoomController.h"
#include "game/home/room/RoomData.h"
#include "game/home/room/RoomWindow.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/stage/CameraManager.h"

REGISTER(RoomCameraController);

void RoomCameraController::OnInitialization() {
  _roomData = RootWindow->GetData<RoomData>();
  _rotationX = _defaultRotationX;
  _distance = _defaultDistance;
  engine::Ref<engine::Camera> camera = Common::Camera().GetCamera(RoomDefine::RoomCameraName);
  if (!camera) return;
  _camera = camera->Transform();
  // No movement, but it clamps the default distance and derives the height of the target from it.
  CameraZoom(0, 0);
  PlaceCamera();
  engine::EveryLateFrame().Subscribe(*this, [this] { ReadGesture(); });
}

void RoomCameraController::ReadGesture() {
  using TapUtility::TouchInfo;
  engine::Ref<engine::EventSystem> events = engine::EventSystem::Current();
  if (!_camera || !events) return;
  TouchInfo phase = TapUtility::GetTouch();
  // Remembered for the whole touch, so a drag that began on a button does not turn her after
  // leaving it.
  if (phase == TouchInfo::Begin) _beganOnUi = events->IsPointerOver();
  // Lifting a finger ends the pinch; the next one measures afresh.
  if (engine::Input::TouchCount() < 2) _pinchStart = false;
  float notches = engine::Input::Axis("Mouse ScrollWheel");
  engine::Vec2 drag = TapUtility::GetDrag();
  bool isDragged = drag != engine::Vec2{} && !_beganOnUi;
  if ((!isDragged && notches == 0) || events->IsPointerOver()) return;

  // Reset here, or a frame with only the wheel would repeat the last turn.
  _additionalRotationY = 0;
  // An open tab stops zooming, while turning still works.
  if (!_roomData->IsOpenedTab) CameraZoom(notches, 0);
  if (isDragged && engine::Input::TouchCount() > 1) {
    Pinch();
  } else if (isDragged) {
    CameraRotation(drag.x, drag.y);
  }
  auto& puppet = _roomData->RoomWindow()->RoomController()->FacialPuppet();
  if (engine::Ref<engine::Transform> her = puppet ? puppet->Transform() : nullptr) {
    her->SetEuler({0, her->Euler().y + _additionalRotationY, 0});
  }
  PlaceCamera();
}

void RoomCameraController::Pinch() {
  constexpr float pixelsPerStep = 250;
  float distance = engine::Length(TapUtility::GetTouchPosition(0) - TapUtility::GetTouchPosition(1));
  if (std::exchange(_pinchStart, true)) {
    // Returns without noting the distance, so the change is counted once the second finger is
    // reported as moved.
    if (TapUtility::GetTouch(1) != TapUtility::TouchInfo::Moved) return;
    if (!_roomData->IsOpenedTab) CameraZoom((distance - _pinchDistance) / pixelsPerStep, 0);
  }
  // Also noted while a tab blocks zooming, so the view does not jump when it closes.
  _pinchDistance = distance;
}

void RoomCameraController::CameraRotation(float dragValueX, float dragValueY) {
  // At the default values a turn is at most 4 degrees per frame, however fast the drag.
  _additionalRotationY = -std::clamp(dragValueX, -_dragValueMaxX, _dragValueMaxX) * _rotationSpeedX;
  _rotationX = ClampAngle(_rotationX - _rotationSpeedY * dragValueY, _limitMaxY, _limitMinY);
}

void RoomCameraController::CameraZoom(float positionX, float positionY) {
  _distance = std::clamp(_distance - _zoomSpeed * (positionX + positionY), _zoomMin, _zoomMax);
  // With the defaults, the target sinks from 0 at distance 2 to -0.8 * 4 / 6 = -0.53 at distance
  // 6.
  _targetPosition.y = _zoomOffsetY * (_distance - _zoomMin) / _zoomMax + _defaultTargetPositionY;
}

float RoomCameraController::ClampAngle(float angle, float minY, float maxY) {
  // Takes off one full turn before clamping: 370 becomes 10.
  if (std::abs(angle) > 360) angle -= std::copysign(360.0f, angle);
  return std::clamp(angle, minY, maxY);
}

// Within the room's world, which lies far from the origin.
void RoomCameraController::PlaceCamera() {
  engine::Quat pitch = engine::Quat::FromEuler({_rotationX, 0, 0});
  // Steps back from the target along the pitched view, so the camera keeps looking at it.
  _camera->SetLocalPosition(_targetPosition + pitch * engine::Vec3{0, 0, -_distance});
  _camera->SetLocalRotation(pitch);
}
