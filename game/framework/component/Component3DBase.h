#pragma once
#include "game/framework/component/LazyBehaviour.h"

// A 3D part that a controller makes.
class Component3DBase : public LazyBehaviour {
public:
  FIELDS_ON(LazyBehaviour)
};
