#include "engine/files/Config.h"
#include "engine/services/GameSignIn.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"

namespace {

// platform account NAME: whom the next sign-in finds.
void UsePlatformAccount(engine::Player&, const std::string& name) {
  engine::Config::Set(engine::GameSignIn::AccountSetting, name);
}

const engine::RoadWords dataLinkageWords{{"platform account", UsePlatformAccount}};

}  // namespace
