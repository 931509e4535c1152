#pragma once
#include "engine/object/Component.h"

// Lets a canvas fit its width on screens that are relatively taller than the layouts, and its height on all others.
class CanvasScalerInitializer : public engine::Component {
public:
  void OnStart() override;
  FIELDS()
};
