#include "game/boot/LoginManager.h"

REGISTER(LoginManager);

void LoginManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
}
