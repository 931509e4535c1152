#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"

// Gives the light of a name, as CameraManager does with cameras. Stands in until there are lights.
class LightManager : public CorvaneSingletonBehaviour<LightManager> {
public:
  void OnCreate() override;
  FIELDS_ON(SingletonBehaviour)
};
