#pragma once
#include "game/framework/component/ControllerBase.h"

class SampleGenerateController;

// A controller that owns another.
class SampleController : public ControllerBase {
public:
  void OnInitialization() override;
  // A new one after the last has closed.
  engine::Ref<SampleGenerateController> Generator();

private:
  engine::Ref<ControllerBase> _generatorTemplate;
  FIELDS_ON(ControllerBase, _generatorTemplate)
};
