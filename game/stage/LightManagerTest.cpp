/*
 * Checks that a name yields the same light until it is deleted, and that a placed light goes
 * before a template.
 */
#include "game/stage/LightManager.h"

#include "engine/render/Light.h"
#include "game/framework/Common.h"
#include "game/framework/FrameworkTest.h"

using LightManagerTest = FrameworkTest;

TEST_F(LightManagerTest, GivesOneLightForANameUntilItIsDeleted) {
  LightManager& lights = Common::Light();
  for (std::string name : {"battle_light", "home_light", "puppet_view_light", "pvp_start_light"}) {
    auto light = lights.GetLight(name);
    ASSERT_TRUE(light) << name;
    // Bit 8 of the mask must be 1 for the two names that begin with "p" and 0 for the others.
    EXPECT_EQ(light->CullingMask() >> 8 & 1, name.starts_with('p')) << "viewers have their own";
    lights.HideLight(name);
    EXPECT_FALSE(light->IsLive());
    EXPECT_EQ(lights.GetLight(name), light);
    lights.DeleteLight(name);
    EXPECT_FALSE(light);
  }
  lights.DeleteLight("home_light");
  lights.ShowLight("nobody's light");
  // Neither call may leave a light behind.
  EXPECT_TRUE(lights.LightList().empty());
  engine::Ref<engine::Light> placed = engine::SceneObject::New("home_light")->Add<engine::Light>();
  EXPECT_EQ(lights.GetLight("home_light"), placed);
}
