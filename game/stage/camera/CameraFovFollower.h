#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// Gives the camera on its object the field of view of another one, whenever that changes.
class CameraFovFollower : public CorvaneBehaviour {
public:
  void OnInitialization() override;
  engine::Ref<engine::Camera> Camera() const;

private:
  engine::Ref<engine::Camera> _followCamera;
  FIELDS_ON(CorvaneBehaviour, _followCamera)
};
