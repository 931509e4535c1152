#pragma once
#include "game/framework/CorvaneSingletonBehaviour.h"

// Lets hair and cloth swing. Stands in until there are 3D characters.
class SwingManager : public CorvaneSingletonBehaviour<SwingManager> {
public:
  void OnCreate() override;
  FIELDS_ON(SingletonBehaviour)
};
