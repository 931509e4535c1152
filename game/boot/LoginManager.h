#pragma once
#include "game/framework/CorvaneSingletonBehaviour.h"

// Ready once the login has been answered: what needs the session waits for it.
class LoginManager : public CorvaneSingletonBehaviour<LoginManager> {
public:
  void OnCreate() override;
  void LoginCompleted() { SetIsReady(true); }
  FIELDS_ON(SingletonBehaviour)
};
