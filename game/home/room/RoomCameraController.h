#pragma once
#include "game/framework/component/ControllerBase.h"

class RoomData;

// A drag turns her and tilts the view; two fingers or the wheel bring it nearer.
class RoomCameraController : public ControllerBase {
public:
  void OnInitialization() override;

  // In the units of the pointer's axes.
  void CameraRotation(float dragValueX, float dragValueY);
  // The two add up; nearer is positive.
  void CameraZoom(float positionX, float positionY);
  static float ClampAngle(float angle, float minY, float maxY);

private:
  void ReadGesture();
  void Pinch();
  void PlaceCamera();

  engine::Ref<engine::Transform> _camera;
  float _defaultTargetPositionY = 0;  // of the point that it looks at, when it is nearest
  engine::Vec3 _targetPosition;
  float _rotationX = 0;            // the pitch
  float _additionalRotationY = 0;  // her turn in this frame
  float _defaultRotationX = 4.4f;
  float _dragValueMaxX = 1;
  float _rotationSpeedX = 4, _rotationSpeedY = 4;
  float _limitMaxY = 4, _limitMinY = 40;  // the lowest pitch, the highest
  float _zoomSpeed = 0.4f;
  float _defaultDistance = 4.049997f, _distance = 0;
  float _zoomMin = 2, _zoomMax = 6;
  float _zoomOffsetY = -0.8f;
  engine::Ref<RoomData> _roomData;
  float _pinchDistance = 0;
  bool _pinchStart = false;
  bool _beganOnUi = false;  // the present touch

  FIELDS_ON(ControllerBase, _defaultTargetPositionY, _targetPosition, _defaultRotationX, _dragValueMaxX,
            _rotationSpeedX, _rotationSpeedY, _limitMaxY, _limitMinY, _zoomSpeed, _defaultDistance, _zoomMin, _zoomMax,
            _zoomOffsetY)
};
