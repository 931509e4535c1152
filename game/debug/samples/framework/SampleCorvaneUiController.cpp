#include "game/framework/component/ComponentUiBase.h"

// Initialises and shows the parts that its layout lists.
class SampleCorvaneUiController : public CorvaneBehaviour {
public:
  ComponentUiBase::Parts CorvaneUi;

  void OnInitialization() override { ComponentUiBase::InitializationUis(CorvaneUi); }
  void OnShow() override { ComponentUiBase::ShowUis(CorvaneUi); }
  FIELDS_ON(CorvaneBehaviour, CorvaneUi)
};
REGISTER(SampleCorvaneUiController);
