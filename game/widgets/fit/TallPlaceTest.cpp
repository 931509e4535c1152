/*
 * Compares where panels are shown in a tall, a square and a wide window. The round is made twice,
 * so the second turn shows whether the usual places outlast the tall ones.
 */
#include "game/widgets/fit/TallPlace.h"

#include "engine/render/Screen.h"
#include "game/widgets/WidgetTest.h"

namespace {

class TallPlaceTest : public WidgetTest {
protected:
  // Where it is shown: from the bottom left of the window, in pixels.
  engine::Rect Shown(const std::string& name) {
    // World corners include the scales of the panel and its parents. Rounding them allows exact
    // comparison.
    const engine::RectTransform& place = *Get<engine::RectTransform>(name);
    engine::Vec2 min = place.ToWorld(engine::Vec3(place.Rect().Min())).XY();
    engine::Vec2 size = place.ToWorld(engine::Vec3(place.Rect().Max())).XY() - min;
    return {std::round(min.x), std::round(min.y), std::round(size.x), std::round(size.y)};
  }
};

TEST_F(TallPlaceTest, LaysPanelsOneAboveTheOtherInSquareAndTallWindows) {
  // The list comes before the panel it reaches up to, so its result depends on that one being
  // fitted on demand.
  Show(
      R"(<Object name="list" left="0" width="300" height="400"><TallPlace here="1" _size="350 0" _above="#details"/></Object>
    <Object name="details" right="0" width="200" height="100">
      <TallPlace here="1" key="details" _share="0 0.4 1 0.6" _hangs="true"/>
      <Object name="button" left="0" bottom="0" width="20" height="10"/>
    </Object>
    <Object name="menu" rect="0 0 100 100"><TallPlace here="1" _share="0.5 0 0.5 0.5" _size="100 200"/></Object>)");
  for (int turn = 0; turn < 2; turn++) {
    engine::Screen::SetResolution(700, 1000);
    Steps(2);
    // The room is 700 by 594, so the width decides: 700 / 200 = 3.5. The height of 350 hangs from
    // 1000 down to 650.
    EXPECT_EQ(Shown("details"), engine::Rect(0, 650, 700, 350)) << "as wide as the window";
    EXPECT_EQ(Shown("button"), engine::Rect(0, 650, 70, 35));
    // 650 less the gap of 12 is 638. The layout's width of 350 is shown at twice its size.
    EXPECT_EQ(Shown("list"), engine::Rect(0, 0, 700, 638)) << "all that is left below, with a gap";
    EXPECT_EQ(Get<engine::RectTransform>("list")->Rect().Width, 350);
    // The quarter loses 6 units on the left and at the top, which leaves 344 by 494. The height
    // decides with 494 / 200 = 2.47, and the width of 247 is centred from 404.5 on.
    EXPECT_EQ(Shown("menu"), engine::Rect(405, 0, 247, 494)) << "in its quarter, with its proportions";
    engine::Screen::SetResolution(800, 800);
    Steps(2);
    // The details are 4 times as large here and reach down to 400, and 400 - 12 = 388.
    EXPECT_EQ(Shown("list"), engine::Rect(0, 0, 800, 388));
    EXPECT_NEAR(Get<engine::RectTransform>("list")->Rect().Width, 490, 0.1f) << "wider, so that it keeps its height";
    engine::Screen::SetResolution(1138, 640);
    Steps(2);
    // Back in the usual place: 1138 - 200 = 938 from the left and (640 - 100) / 2 = 270 from
    // below.
    EXPECT_EQ(Shown("details"), engine::Rect(938, 270, 200, 100));
    EXPECT_EQ(Shown("list"), engine::Rect(0, 120, 300, 400));
    EXPECT_EQ(Shown("menu"), engine::Rect(519, 270, 100, 100));
  }
}

}  // namespace
