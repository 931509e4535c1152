/*
 * Adds the word "story" to the road scripts, so that a script can go straight to a place in the
 * story window.
 */
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowManager.h"

namespace {

// story 20/3: follows the code "episode/20/3".
void FollowStoryCode(engine::Player&, const std::string& parts) {
  Common::Window().Transit(TransitionCode("episode/" + parts));
}

const engine::RoadWords storyWords{{"story", FollowStoryCode}};

}  // namespace
