#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowManager.h"
#include "game/home/HomeWindow.h"

namespace {

bool HasArrived() {
  auto home = engine::As<HomeWindow>(Common::Window().CurrentWindow());
  return home && home->IsReady() && home->EnableBackKey;
}

// Guides, skits, the boards, the new banners and the arena's reward all lead on with a tap on the middle of the screen.
void Arrive(engine::Player& player) {
  constexpr float glance = 0.4f, longest = 120;  // seconds
  for (float passed = 0; !HasArrived(); passed += glance) {
    if (passed > longest) throw engine::PlayerFault("home does not come to rest\n" + engine::Player::DescribeScreen());
    player.Tap(engine::Player::LayoutSize / 2);
    player.Pass(glance);
  }
  player.Pass(1);
}

const engine::RoadWords homeWords{{"arrive", Arrive}};

}  // namespace
