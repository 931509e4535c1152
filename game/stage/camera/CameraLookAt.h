#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// Keeps the camera on its object turned to a target. Without one it stays as it is.
class CameraLookAt : public CorvaneBehaviour {
public:
  void OnInitialization() override;
  engine::Ref<engine::Camera> Camera() const;
  const engine::Ref<engine::Transform>& LookAt() const { return _lookAt; }
  void SetLookAt(const engine::Ref<engine::Transform>& target) { _lookAt = target; }

private:
  engine::Ref<engine::Transform> _lookAt;
  FIELDS_ON(CorvaneBehaviour, _lookAt)
};
