/*
 * Builds one layout from the fitting components and checks matches, offsets, sizes and camera
 * places on three screens. Each case starts at its own resolution, passes through a tall and a
 * very wide window and then returns, so a fit that adds to its earlier result would show.
 */
#include "engine/render/Screen.h"
#include "engine/ui/Canvas.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/fit/CameraDistanceInitializer.h"

namespace {

struct ScreenCase {
  int Width, Height;
  float Match;  // 0 the width, 1 the height
  float Side;   // units kept free on the left and right
  engine::Vec2 Background;
  float CameraPlace;  // of one that stood 10 before its subject
};

// GoogleTest prints a parameter with this, and the suite below takes its case names from it, such
// as 1138x640. Names may hold only letters, digits and underscores, so no blanks here.
void PrintTo(const ScreenCase& screen, std::ostream* out) { *out << screen.Width << "x" << screen.Height; }

class ScreenFitTest : public WidgetTest, public testing::WithParamInterface<ScreenCase> {
protected:
  // The size must stand before the layout is shown, because the cameras read it only once, at
  // their start.
  void SetUp() override { Start({.Width = GetParam().Width, .Height = GetParam().Height}); }
};

TEST_P(ScreenFitTest, FitsLayoutsToTheScreen) {
  // The offsets 1 2 3 4 and the size of the background are there to be replaced by the fits.
  Show(R"(<CanvasScalerInitializer name="scaler"><CanvasScaler here="1" Match="0.5"/></CanvasScalerInitializer>
<SafeAreaScreenScaler name="safe" stretch="1 2 3 4">
  <SafeAreaCanceler name="whole" stretch="0 0 0 0"/><SafeAreaCanceler name="left" stretch="0 0 0 0" _isRight="false"/>
</SafeAreaScreenScaler>
<BgScaleInitializer name="background" rect="5 5 5 5"/>
<Object plain="1" pos="0 0 10" key="subject"/>
<CameraDistanceInitializer name="camera" plain="1" _target="#subject"/>
<CameraDistanceInitializer name="free" plain="1" pos="0 0 -10"/>)");
  const ScreenCase& expected = GetParam();
  // All is as before when the window has had other shapes meanwhile.
  for (auto [width, height, match] : {std::tuple{700, 1000, 0}, {1900, 640, 1}, {0, 0, -1}}) {
    // The last step, 0 by 0, brings back the case's own resolution, on which the checks after the
    // loop rely. Its match of -1 skips the check inside.
    engine::Screen::SetResolution(width, height);
    Steps(2);
    if (match >= 0) EXPECT_EQ(Get<engine::CanvasScaler>("scaler")->Match(), match);
  }
  EXPECT_EQ(Get<engine::CanvasScaler>("scaler")->Match(), expected.Match);
  auto safe = Get<engine::RectTransform>("safe");
  EXPECT_NEAR(safe->OffsetMin().x, expected.Side, 0.1f);
  EXPECT_NEAR(safe->OffsetMax().x, -expected.Side, 0.1f);
  EXPECT_EQ(safe->OffsetMax().y, 0);
  EXPECT_NEAR(Get<engine::RectTransform>("whole")->Rect().Width, expected.Width, 0.1f);
  // Without the right flag only the left margin is taken back: 2400 - 37.9 = 2362.1 on the last
  // screen.
  EXPECT_NEAR(Get<engine::RectTransform>("left")->Rect().Width, expected.Width - expected.Side, 0.1f);
  engine::Vec2 size = Get<engine::RectTransform>("background")->Rect().Size();
  EXPECT_NEAR(size.x, expected.Background.x, 1);
  EXPECT_NEAR(size.y, expected.Background.y, 1);
  // The subject stands at 10, so a camera 14.67 before it is at -4.67.
  EXPECT_NEAR(Get<engine::Transform>("camera")->Position().z, 10 + expected.CameraPlace, 0.1f);
  EXPECT_NEAR(Get<engine::Transform>("free")->LocalPosition().z, expected.CameraPlace, 0.1f);
}

// The second screen counts as portrait although it is wider than high, hence its match of 0. At
// 2400x1080 the ratio is 0.45: 640 / 0.45 is rounded up to 1423, and 1423 * 0.5624 gives the
// height of 800.3.
INSTANTIATE_TEST_SUITE_P(Screens, ScreenFitTest,
                         testing::Values(ScreenCase{1138, 640, 1, 0, {1138, 640}, -10},
                                         ScreenCase{2048, 1536, 0, 0, {1518.5f, 854}, -14.67f},
                                         ScreenCase{2400, 1080, 1, 37.9f, {1423, 800.3f}, -10}),
                         testing::PrintToStringParamName());

}  // namespace
