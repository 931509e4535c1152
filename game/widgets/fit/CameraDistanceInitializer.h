#pragma once
#include "engine/object/Component.h"

// Moves a camera back on screens that are relatively taller than the layouts, so that its subject stays in view.
class CameraDistanceInitializer : public engine::Component {
public:
  void OnStart() override;

private:
  float _cameraDistanceRatio = 1.1f;
  engine::Ref<engine::Transform> _target;  // without one the local z grows
  FIELDS(_cameraDistanceRatio, _target)
};
