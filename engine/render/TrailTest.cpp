/*
 * Draws a trail behind a moving object and looks at single pixels for its color, width and fading,
 * then checks how the widths and their curve work together.
 */
#include "engine/render/Trail.h"

#include "engine/render/Camera.h"
#include "engine/render/PictureTest.h"

namespace engine {

namespace {

using TrailTest = PictureTest;

TEST_F(TrailTest, FollowsItsObjectAndFades) {
  auto& camera = SceneObject::New("camera")->Add<Camera>();
  camera.SetOrthographic(true);
  camera.Transform()->SetPosition({0, 0, -10});
  detail::ParseLayout("trail", R"(<Trail Time="1" StartWidth="2" EndWidth="0.5" Gradient="0 #ff0000; 1 #0000ff"/>)");
  Ref<Trail> trail = Clone(Resources::Load<Trail>("trail"));
  auto moveTo = [&](float x) {
    trail->Transform()->SetPosition({x, 0, 0});
    App::Step();
  };
  // 41 places from x = -4 to 4, so the red start ends up on the right and the blue end on the
  // left.
  for (int i = 0; i <= 40; i++) moveTo(static_cast<float>(i) * 0.2f - 4);
  Draw();
  Save("trail");
  EXPECT_GT(Pixel(250, 0)[0], 240);
  EXPECT_GT(Pixel(-250, 0)[2], 240);
  // Four units are about 256 pixels, so half the width is near 64 pixels here and near 16 at the
  // far end; 30 lies between them.
  EXPECT_GT(Pixel(240, 30)[0], 60) << "wide at the object";
  EXPECT_EQ(Pixel(-240, 30), Black) << "narrow at the end";
  EXPECT_EQ(Pixel(262, 0), Black);

  Steps(30);
  Draw();
  EXPECT_EQ(Pixel(-250, 0), Black) << "the oldest places go first";
  EXPECT_NE(Pixel(250, 0), Black);
  Steps(40);
  Draw();
  EXPECT_EQ(Pixel(250, 0), Black);
  moveTo(0);
  Draw();
  // Halfway between the resting place at 4 and the new one at 0, so it is lit only if the newest
  // point outlived the rest.
  EXPECT_NE(Pixel(128, 0), Black) << "leaves from where it rested";
}

TEST_F(TrailTest, WidthsAreTheEndsOfTheirCurve) {
  auto& trail = SceneObject::New("trail")->Add<Trail>();
  trail.SetStartWidth(3);
  trail.SetEndWidth(1);
  EXPECT_FLOAT_EQ(trail.WidthCurve().At(0.5f), 2);
  // This is a copy, so the added key counts only once the curve is set again.
  Curve curve = trail.WidthCurve();
  curve.AddKey(0.3f, 3);
  trail.SetWidthCurve(curve);
  EXPECT_FLOAT_EQ(trail.WidthCurve().At(0.3f), 3);
  trail.SetEndWidth(0);
  EXPECT_FLOAT_EQ(trail.WidthCurve().At(1), 0);
  EXPECT_FLOAT_EQ(trail.WidthCurve().At(0.3f), 3);
}

}  // namespace
}  // namespace engine
