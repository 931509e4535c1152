#pragma once
#include "engine/object/Component.h"

// Puts a rectangle into the middle of the whole screen although the safe area lies higher.
class HalfSafeAreaHeightPosition : public engine::Component {
public:
  void OnStart() override;
  FIELDS()
};
