#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// On the battle's camera: the lines that rush in at a critical hit. Their own clip ends them.
class CameraEffectPlayer : public CorvaneBehaviour {
public:
  void OnInitialization() override;
  void PlayCriticalLine();

private:
  engine::Ref<engine::SceneObject> _criticalLine;
  FIELDS_ON(CorvaneBehaviour, _criticalLine)
};
