#pragma once
#include "engine/files/Resources.h"

class HomeCameraWorkSetting : public engine::DataAsset {
public:
  // Where the resting camera aims when the pointer is at each edge of the screen. It looks along x.
  struct CursorMoveCameraSetting {
    float LookAtLeftPosZ = 0, LookAtRightPosZ = 0;
    float LookAtTopPosY = 0, LookAtBottomPosY = 0;
    float MoveDamping = 0.5f;  // seconds
    FIELDS(LookAtLeftPosZ, LookAtRightPosZ, LookAtTopPosY, LookAtBottomPosY, MoveDamping)
  };

  // Seconds to the board and back.
  float CameraWorkTime() const { return _cameraWorkTime; }
  const CursorMoveCameraSetting& CursorMoveSetting() const { return _cursorMoveSetting; }

private:
  float _cameraWorkTime = 1.4f;
  CursorMoveCameraSetting _cursorMoveSetting;
  FIELDS(_cameraWorkTime, _cursorMoveSetting)
};
