#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"

// Buys in the store. Stands in until the shop sells anything.
class MobilePurchaseManager : public CorvaneSingletonBehaviour<MobilePurchaseManager> {
public:
  void OnCreate() override;
  FIELDS_ON(SingletonBehaviour)
};
