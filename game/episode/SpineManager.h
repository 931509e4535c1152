#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"

// Keeps the skeletons of 2D figures. Stands in until there are such figures.
class SpineManager : public CorvaneSingletonBehaviour<SpineManager> {
public:
  void OnCreate() override;
  FIELDS_ON(SingletonBehaviour)
};
