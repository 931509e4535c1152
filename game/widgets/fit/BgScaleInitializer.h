#pragma once
#include "engine/object/Component.h"

// Makes a background of the layouts' proportions so large that it covers the screen.
class BgScaleInitializer : public engine::Component {
public:
  void OnStart() override;
  FIELDS()
};
