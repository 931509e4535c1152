#pragma once
#include "engine/object/Component.h"

// Keeps a rectangle off the edges of the screen that the device covers.
class SafeAreaScreenScaler : public engine::Component {
public:
  void OnStart() override;
  FIELDS()
};
