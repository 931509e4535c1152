#pragma once
#include "game/battle/flow/session/BattleControllerBase.h"

// Lets the player turn the battle's camera around the field by hand, from where it rests.
class BattleFreeCameraController : public BattleControllerBase {
public:
  void OnInitialization() override;
  void OnClose() override { _update.Clear(); }

  void StartControllCamera();
  // The same from any virtual camera.
  void StartControllCamera(const engine::Ref<engine::VirtualCamera>& from);
  void EndControllCamera();
  // Gives the camera back to its brain.
  void ResetControllCamera();
  bool IsActive() const { return _isActive; }

  // Chooses the resting camera as the start of a wave does.
  void SetFixedPointCamera();
  engine::Ref<engine::VirtualCamera> CurrentVirtualCamera() const;
  void UpdateCameraPosition();
  void SetCameraRotation(float dragValueX, float dragValueY);
  void SetCameraZoom(float positionX, float positionY);
  static float ClampAngle(float angle, float minY, float maxY);

private:
  float Scroll() const;
  // The middle of the field, where the resting camera looks at nothing.
  engine::Vec3 LookAtPosition() const;

  float _limitMinDistance = 10, _limitMaxDistance = 20;
  float _dragValueMaxX = 1;
  float _rotationSpeedX = 4, _rotationSpeedY = 4;  // degrees for a unit of drag
  float _limitMaxY = 10, _limitMinY = 40;          // the lowest and the highest pitch, in this order
  bool _isZoom = false;
  float _zoomSpeed = 0.4f;
  float _zoomOffsetY = -0.8f;

  engine::SubscriptionSlot _update;
  engine::Ref<engine::CameraBrain> _brain;
  engine::Ref<engine::Transform> _lookAt;
  engine::Vec3 _targetPosition;
  float _pitch = 0, _yaw = 0, _distance = 0;
  bool _isActive = false;
  FIELDS_ON(BattleControllerBase, _limitMinDistance, _limitMaxDistance, _dragValueMaxX, _rotationSpeedX,
            _rotationSpeedY, _limitMaxY, _limitMinY, _isZoom, _zoomSpeed, _zoomOffsetY)
};
