/*
 * Gives scripted test players the word "profile", which opens the profile popup of the user whose
 * id follows.
 */
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"

namespace {

void OpenUserProfile(engine::Player& player, const std::string& userId) {
  Common::PopUp().UserProfile(userId);
  // UserProfile only starts a routine, and the popup opens once its replies are in.
  player.Pass(1);
}

const engine::RoadWords profileWords{{"profile", OpenUserProfile}};

}  // namespace
