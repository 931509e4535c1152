#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"

// The bridge to the portal operator's services. Stands in until the shop needs them.
class VexaApiManager : public CorvaneSingletonBehaviour<VexaApiManager> {
public:
  void OnCreate() override;
  FIELDS_ON(SingletonBehaviour)
};
