#include "engine/render/Camera.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/hud/BattleHudTest.h"
#include "game/core/define/Name.h"
#include "game/framework/Common.h"
#include "game/stage/CameraManager.h"

namespace {

using ClearLensTest = BattleHudTest;

TEST_F(ClearLensTest, NobodyFillsThePictureWhenTheCameraCutsToWhoActs) {
  Enter(R"(dragon {"Seed": 1, "HpTimes": 20})");
  Play("choose");
  Play("until SkillPlay");
  const engine::Transform& camera = *Common::Camera().GetCamera(Define::Name::Camera::Battle)->Transform();
  for (int frame = 0; frame < 40; frame++) {
    engine::App::Step();
    for (const auto& ally : query->GetActiveAllyPuppets()) {
      engine::Vec3 head = ally->Transform()->Position() + engine::Vec3{0, 1, 0};
      if (ally->IsShown()) EXPECT_GT(engine::Distance(camera.Position(), head), 1.5f) << frame;
    }
  }
}

}  // namespace
