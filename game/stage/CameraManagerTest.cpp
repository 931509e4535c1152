/*
 * Checks that a lookup by name prefers a living camera to a new copy, and that it regards only the
 * active scene and objects kept across scenes.
 */
#include "game/stage/CameraManager.h"

#include "engine/object/Scene.h"
#include "engine/render/Camera.h"
#include "game/framework/Common.h"
#include "game/framework/FrameworkTest.h"

namespace {

class CameraManagerTest : public FrameworkTest {
protected:
  static engine::Ref<engine::Camera> Place(const std::string& name) {
    return engine::SceneObject::New(name)->Add<engine::Camera>();
  }
  CameraManager& _cameras = Common::Camera();
};

TEST_F(CameraManagerTest, FindsACameraOrMakesIt) {
  auto placed = Place("battle_camera");
  EXPECT_EQ(_cameras.GetCamera("battle_camera"), placed);
  _cameras.HideCamera("battle_camera");
  EXPECT_FALSE(_cameras.ExistCamera("battle_camera"));
  _cameras.DeleteCamera("battle_camera");  // only one that can be seen
  // The registry remembers the camera from the first lookup, so it finds it even while it is
  // inactive.
  EXPECT_EQ(_cameras.GetCamera("battle_camera"), placed);

  EXPECT_FALSE(_cameras.ExistCamera("main_camera"));
  auto made = _cameras.GetCamera("main_camera");
  EXPECT_EQ(made->SceneObject()->Name(), "main_camera");
  EXPECT_EQ(_cameras.GetCamera("main_camera"), made);
  _cameras.DeleteCamera("main_camera");
  // The reference turns false once its object is destroyed, which shows that the deletion takes
  // effect at once.
  EXPECT_FALSE(made);
  EXPECT_TRUE(_cameras.GetCamera("main_camera"));
  EXPECT_FALSE(_cameras.GetCamera("nobody's camera"));
}

TEST_F(CameraManagerTest, SeesTheActiveSceneOnly) {
  engine::detail::ParseLayout("Next", R"(<Scene><Object plain="1"/></Scene>)", true);
  auto old = _cameras.GetCamera("main_camera"), kept = Place("kept_camera");
  engine::KeepAcrossScenes(kept->SceneObject());
  auto next = engine::AddScene("Next");
  Steps(1);
  engine::ActivateScene(next.Result());
  EXPECT_FALSE(_cameras.ExistCamera("main_camera"));
  // The first camera belongs to the scene that is no longer active, so the name counts as free and
  // a new copy is made.
  EXPECT_NE(_cameras.GetCamera("main_camera"), old);
  EXPECT_EQ(_cameras.GetCamera("kept_camera"), kept);
}

}  // namespace
