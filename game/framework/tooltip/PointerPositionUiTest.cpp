/*
 * Drives tooltips and the long-press gauge with simulated mouse input on a main canvas of its own.
 * The tests show a layout, move or press the mouse, let time pass and then look for a body that
 * can be seen. They cover the place beside the mouse, the loss of focus, a mouse at rest, and a
 * press that is cut short or held.
 */
#include "engine/render/Camera.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/tooltip/CommonToolTip.h"
#include "game/framework/tooltip/CommonToolTipComponent.h"
#include "game/framework/tooltip/LongTapGauge.h"
#include "game/framework/window/MainCanvas.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/button/SimpleButton.h"

namespace {

using engine::Ref;

class PointerPositionUiTest : public WidgetTest {
protected:
  void SetUp() override {
    WidgetTest::SetUp();
    // The bodies are made below the tooltip window of the main canvas; without a canvas PreLoad
    // would make none.
    engine::detail::ParseLayout("pointer_canvas",
                                "<WidgetGalleryCanvas ShowOnStart='true'><Canvas here='1'/>"
                                "<CanvasScaler here='1'/></WidgetGalleryCanvas>");
    engine::Clone(engine::Resources::Load<engine::SceneObject>("pointer_canvas"));
    Steps(2);
  }
  // The one that can be seen, if any.
  template <class T>
  static Ref<T> Body() {
    return engine::FindFirst<T>();
  }
  static void MoveMouse(float x, float y) {
    engine::Input::Test::Move({x, y});
    Steps(2);
  }
};

TEST_F(PointerPositionUiTest, ATooltipComesBesideTheMouse) {
  Show(
      R"(<Image name="area" rect="0 0 1138 640"><CommonToolTip here="1" Template="Prefab/widgets/tooltip" WaitTime="0.4"/>
</Image>)");
  auto area = Get<CommonToolTip>("area");
  area->SceneObject()->SetActive(true);
  area->Initialization();
  area->SetData("星あかりの地図", "夜の森で道をてらしてくれる。");
  MoveMouse(200, 100);
  // The wait of 0.4 seconds has only just begun.
  EXPECT_FALSE(Body<CommonToolTipComponent>());
  // Covers the wait of 0.4 and the pop-in of 0.2 seconds, so the body has its final size when its
  // corners are measured.
  Pass(0.7f);
  auto body = Body<CommonToolTipComponent>();
  ASSERT_TRUE(body);
  struct Case {
    engine::Vec2 Mouse, Low, High;  // where its corners lie to the mouse
  };
  engine::Vec2 size = body->RectTransform()->Rect().Size();
  // To the right of the mouse, to its left, and below it near the top edge, each time 50 to the
  // side. In the second case a body of 200 by 80 reaches from (-250, 0) to (-50, 80).
  for (const Case& c : std::vector<Case>{{{200, 100}, {50, 0}, size + engine::Vec2{50, 0}},
                                         {{900, 100}, engine::Vec2{-50, 0} - engine::Vec2{size.x, 0}, {-50, size.y}},
                                         {{200, 620}, {50, -size.y}, {size.x + 50, 0}}}) {
    MoveMouse(c.Mouse.x, c.Mouse.y);
    engine::Rect rect = body->RectTransform()->Rect();
    engine::Camera& camera = *Common::MainCanvas().UiCamera();
    engine::Vec3 low = camera.WorldToScreen(body->Transform()->ToWorld({rect.X, rect.Y, 0}));
    engine::Vec3 high = camera.WorldToScreen(body->Transform()->ToWorld({rect.Right(), rect.Top(), 0}));
    EXPECT_NEAR(low.x - c.Mouse.x, c.Low.x, 1);
    EXPECT_NEAR(low.y - c.Mouse.y, c.Low.y, 1);
    EXPECT_NEAR(high.x - c.Mouse.x, c.High.x, 1);
    EXPECT_NEAR(high.y - c.Mouse.y, c.High.y, 1);
  }
  // Set to true first, so that the false after it is a change whatever the value was.
  Common::Data().IsFocusOnApplication.Set(true);
  Common::Data().IsFocusOnApplication.Set(false);
  Steps(1);
  EXPECT_FALSE(Body<CommonToolTipComponent>());
}

TEST_F(PointerPositionUiTest, WhatAppearsBelowARestingMouseExplainsItselfOnceThatMoves) {
  MoveMouse(200, 100);
  Show(R"(<Image name="area" rect="0 0 1138 640"><CommonToolTip here="1" Template="Prefab/widgets/tooltip"/></Image>)");
  auto area = Get<CommonToolTip>("area");
  area->Initialization();
  area->SceneObject()->SetActive(false);
  Steps(1);
  // The same place as before, so this does not count as a movement.
  engine::Input::Test::Move({200, 100});  // a mouse tells its place with each click
  area->SceneObject()->SetActive(true);
  Pass(0.5f);
  // WaitTime is left at 0 here, so half a second would be more than enough for a tooltip that had
  // been started.
  EXPECT_FALSE(Body<CommonToolTipComponent>());
  // One pixel is enough to count as a movement.
  MoveMouse(201, 100);
  Pass(0.5f);
  EXPECT_TRUE(Body<CommonToolTipComponent>());
}

TEST_F(PointerPositionUiTest, ALongPressRunsItsActionOnce) {
  Show(R"(<Use template="Prefab/widgets/button_main" name="button">
<LongTapGaugeUiRect here="1" Template="Prefab/widgets/long_tap_gauge"/></Use>)");
  auto button = Get<SimpleButton>("button");
  button->Initialization();
  button->Show();
  int runs = 0;
  button->SetLongTapAction({engine::App::Owner(), [&] { runs++; }});
  engine::Input::Test::Press(At(0, 0));
  // Less than the 0.6 seconds a gauge takes by default, so it is seen while it still fills.
  Pass(0.3f);
  EXPECT_TRUE(Body<LongTapGauge>());
  engine::Input::Test::Release();
  // Together with the press this makes 0.8 seconds: a count that went on after the release would
  // have run the action by now.
  Pass(0.5f);
  EXPECT_FALSE(Body<LongTapGauge>());
  EXPECT_EQ(runs, 0);
  engine::Input::Test::Press(At(0, 0));
  // Held far beyond the time of the gauge, to show that the action does not run again.
  Pass(1.5f);
  EXPECT_FALSE(Body<LongTapGauge>());
  EXPECT_EQ(runs, 1);
}

}  // namespace
