#include "engine/app/Frame.h"
#include "engine/testing/ScreenSearch.h"
#include "game/puppet/model/swing/SkirtCheck.h"
#include "game/puppet/model/swing/SwingDynamicBone.h"
#include "game/puppet/model/swing/SwingManager.h"

SkirtTurn FurthestSkirtTurn() {
  SkirtTurn furthest;
  for (engine::SceneObject* root : engine::detail::ActiveRoots()) {
    auto manager = root->Get<SwingManager>();
    if (!manager) continue;
    for (auto& [id, group] : manager->GetGroupList()) {
      for (auto& bone : group.GetDynamicBones()) {
        if (!bone || !bone->SceneObject()->Name().starts_with("skirt_")) continue;
        const float turn = Angle(bone->Transform()->LocalRotation(), {});
        if (turn > furthest.Degrees) furthest = {turn, engine::detail::PathFor(*bone->SceneObject())};
      }
    }
  }
  return furthest;
}

namespace {

// In each frame of every road and test, whatever moves, turns, poses or shows a figure.
const engine::detail::FrameStep skirtsHang(engine::detail::Moment::Present, [] {
  constexpr float mostDegrees = 25;  // twice of what a walk needs
  const SkirtTurn turn = FurthestSkirtTurn();
  if (turn.Degrees > mostDegrees) {
    engine::Log::Error("a skirt is flung up by " + std::to_string(std::lround(turn.Degrees)) + "°: " + turn.Joint);
  }
});

}  // namespace
