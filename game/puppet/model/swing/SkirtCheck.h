#pragma once
#include <string>

// The joint of all skirts that has turned furthest from its rest. Only for roads and tests.
struct SkirtTurn {
  float Degrees = 0;
  std::string Joint;
};
SkirtTurn FurthestSkirtTurn();
