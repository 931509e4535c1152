/*
 * Follows two world points through a resize to check that FillTallWindow brings the chosen part of
 * a wide picture into the chosen place of a tall window. Going back to the wide size must then
 * restore the camera.
 */
#include "game/widgets/fit/FollowScreen.h"

#include "engine/camera/VirtualCamera.h"
#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "game/widgets/WidgetTest.h"

namespace {

using FollowScreenTest = WidgetTest;

TEST_F(FollowScreenTest, ATallWindowIsFilledWithThePartThatMatters) {
  engine::Ref<engine::Camera> lens = engine::SceneObject::New("lens")->Add<engine::Camera>();
  engine::Ref<engine::VirtualCamera> shot = engine::SceneObject::New("shot")->Add<engine::VirtualCamera>();
  lens->SetFieldOfView(24);
  shot->SetFieldOfView(24);
  const engine::Rect shown{0.5f, 0.25f, 0.3f, 0.5f}, place{0.3f, 0.1f, 0.6f, 0.8f};
  const engine::Vec2 usual{1138, 640}, tall{800, 1200};
  // Taken before the resize: the part's corners in the usual picture, at a depth of 7.
  const engine::Vec3 low = lens->ScreenToWorld(Scale(shown.Min(), usual), 7);
  const engine::Vec3 high = lens->ScreenToWorld(Scale(shown.Max(), usual), 7);
  FillTallWindow(*shot, shot, shown, place);
  engine::Screen::SetResolution(800, 1200);
  Steps(2);
  // The lens does the projecting, so it takes over by hand what the fit gave the shot.
  lens->SetFieldOfView(shot->FieldOfView());
  lens->SetShift(shot->Shift());
  const engine::Vec2 least = lens->WorldToScreen(low).XY(), most = lens->WorldToScreen(high).XY();
  EXPECT_NEAR(least.x, place.X * tall.x, 0.5f);
  EXPECT_NEAR(most.x, place.Right() * tall.x, 0.5f);
  // Only the middle is compared upright, because the width decides the scale: 0.6 / 0.3 is 2,
  // while the height would allow 0.8 / 0.1875, more than 4.
  EXPECT_NEAR((least.y + most.y) / 2, place.Center().y * tall.y, 0.5f);
  engine::Screen::SetResolution(1138, 640);
  Steps(2);
  EXPECT_NEAR(shot->FieldOfView(), 24, 0.01f);
  EXPECT_EQ(shot->Shift(), engine::Vec2());
}

}  // namespace
