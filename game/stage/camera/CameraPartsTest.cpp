/*
 * Checks the parts that sit on a camera in the running game: following a field of view, looking at
 * a target, glowing as the quality allows, and animating post effects without touching the
 * authored profile.
 */
#include "engine/render/Camera.h"
#include "engine/render/Glow.h"
#include "engine/render/PostVolume.h"
#include "game/stage/CameraManager.h"
#include "game/stage/SceneryTest.h"
#include "game/stage/camera/CameraLookAt.h"
#include "game/stage/camera/PostProcessController.h"

using CameraPartsTest = SceneryTest;

TEST_F(CameraPartsTest, ACameraFollowsLooksAndGlowsAsItIsTold) {
  auto camera = Make<engine::Camera>(R"(<Camera>
    <CameraFovFollower here="1" ShowOnStart="true" _followCamera="#other"/> <CameraLookAt here="1" ShowOnStart="true"/>
    <Camera name="other" key="other" FieldOfView="40"/> </Camera>)");
  auto target = engine::SceneObject::New("target")->Transform();
  target->SetPosition({5, 0, 0});
  camera->SceneObject()->Get<CameraLookAt>()->SetLookAt(target);
  Steps(2);
  EXPECT_EQ(camera->FieldOfView(), 40);
  camera->Transform()->Find("other")->SceneObject()->Get<engine::Camera>()->SetFieldOfView(50);
  // Destroyed after the camera has turned, to show that it keeps its direction without a target. A
  // target at x = 5 lies at 90 degrees about the y axis.
  engine::DestroyNow(target->SceneObject());
  Steps(1);
  EXPECT_EQ(camera->FieldOfView(), 50);
  EXPECT_NEAR(camera->Transform()->Euler().y, 90, 0.01f);

  auto glow = Common::Camera().GetCamera("battle_camera")->SceneObject()->Get<engine::Glow>();
  Steps(1);
  for (bool isAllowed : {false, true}) {
    SetQuality({.UseMKGlow = isAllowed});
    EXPECT_EQ(glow->IsLive(), isAllowed);
  }
}

TEST_F(CameraPartsTest, PostEffectsFlickerOnACopyOfTheirProfile) {
  auto post = Make<PostProcessController>(
      R"(<PostProcessController><PostVolume here="1" Profile="camera/night"/></PostProcessController>)");
  auto volume = post->SceneObject()->Get<engine::PostVolume>();
  auto authored = volume->Profile();
  ASSERT_TRUE(authored) << "switching off at its creation has left it alone";
  EXPECT_FALSE(volume->Enabled());

  post->PlayBrightnessAnimation(-10, 10, 0.2f, true);
  // Gathers the brightness of 120 frames, in which a repeating flicker must come back to its
  // lowest value at least four times.
  std::vector<float> seen;
  for (int frame = 0; frame < 120; frame++) {
    Steps(1);
    seen.push_back(post->ColorGrading()->Brightness());
  }
  EXPECT_TRUE(volume->Enabled());
  EXPECT_EQ(std::ranges::min(seen), -10);
  EXPECT_GT(std::ranges::max(seen), 0);
  EXPECT_LE(std::ranges::max(seen), 10);
  EXPECT_GE(std::ranges::count(seen, -10), 4) << "it goes on";

  auto copy = volume->Profile();
  post->SetProfile(authored);
  Steps(5);
  // Setting another profile has to destroy the copy made for the animation and end the flicker, or
  // the brightness would not rest at the authored -3.
  EXPECT_FALSE(copy);
  EXPECT_EQ(post->ColorGrading()->Brightness(), -3) << "as it was authored, and at rest";
  post->SetActive(false);
  Steps(1);
  EXPECT_FALSE(post->Vignette());
  // Only copies may be destroyed; the authored profile must outlive the switching off.
  EXPECT_TRUE(authored);
}
