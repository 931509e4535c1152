#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"

// Ready once the login has been answered: what needs the session waits for it. While the game is away it lets the
// device say when stamina is full.
class LoginManager : public CorvaneSingletonBehaviour<LoginManager> {
public:
  void OnCreate() override;
  void OnPause(bool isPaused) override;
  void LoginCompleted() { SetIsReady(true); }
  FIELDS_ON(SingletonBehaviour)
};
