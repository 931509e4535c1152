#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"

// Signs the player in to the store's game account. Stands in until an account can be taken over.
class MobilePlatformSignInManager : public CorvaneSingletonBehaviour<MobilePlatformSignInManager> {
public:
  void OnCreate() override;
  FIELDS_ON(SingletonBehaviour)
};
