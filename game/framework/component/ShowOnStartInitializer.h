#pragma once
#include "engine/object/Component.h"

// Initialises and shows the widgets below it as soon as it exists, for layouts without code of their own.
class ShowOnStartInitializer : public engine::Component {
public:
  void OnCreate() override;
  FIELDS()
};
