#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/shop/InspectionApi.h"

// The bridge to the portal operator's services.
class VexaApiManager : public CorvaneSingletonBehaviour<VexaApiManager> {
public:
  void OnCreate() override;
  InspectionApi& Inspection() { return _inspection; }

private:
  InspectionApi _inspection;
  FIELDS_ON(SingletonBehaviour)
};
