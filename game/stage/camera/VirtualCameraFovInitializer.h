#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// On a screen that is taller than the layouts it opens the virtual camera on its object, so that no side is cut off.
// For a tall window it may have another place, from which a wide field fills it.
class VirtualCameraFovInitializer : public CorvaneBehaviour {
public:
  void OnInitialization() override;

  engine::Ref<engine::VirtualCamera> VirtualCamera() const;
  // Where its target is, or was last.
  engine::Vec3 LookAtPosition();
  void SetPortraitFov();
  void SetMobileCamera() { SetPortraitFov(); }
  // What it sees of a tall window's lower part is free for something else; otherwise the field is lower in the picture.
  void LeaveRoomBelow(bool isLeft);
  // Back to its own field of view.
  void SetWebGlCamera();

private:
  void Fit();

  float _cameraFovRatio = 1;
  float _initFov = 0;
  engine::Vec3 _initPosition, _initEuler;
  engine::Vec3 _tallPosition, _tallEuler;
  float _tallFieldOfView = 0;  // none = it keeps its place
  float _tallDrop = 0;         // how much lower, as a share of half the window
  bool _hasRoomBelow = false;
  engine::Vec3 _lookAtPosition;
  FIELDS_ON(CorvaneBehaviour, _cameraFovRatio, _tallPosition, _tallEuler, _tallFieldOfView, _tallDrop)
};
