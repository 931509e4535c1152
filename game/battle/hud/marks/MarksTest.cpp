/*
 * Checks the marks over the battle against a real layout: where a follower ends up under each
 * limit, how its body is kept in the range, what a loose text does when shown and hidden, and how
 * a row shapes a trail. The follower tests use a flat camera of half height 3.2, so that 320
 * pixels up is 3.2 metres and the expected places can be worked out by hand.
 */
#include "engine/render/Camera.h"
#include "engine/render/Trail.h"
#include "engine/text/RichText.h"
#include "game/battle/hud/marks/BattleTrailComponent.h"
#include "game/battle/hud/marks/UiFollower.h"
#include "game/battle/hud/numbers/BattleHudTextComponent.h"
#include "game/widgets/WidgetTest.h"

namespace {

using MarksTest = WidgetTest;

TEST_F(MarksTest, AFollowerKeepsToItsLimits) {
  struct Case {
    std::string Limit;
    engine::Vec3 Target;  // a metre is 100 pixels
    engine::Vec2 Place;
  };
  // The range is 1138 by 640 about its middle and a follower 100 by 40, so x may reach 569 - 50 =
  // 519 and y may fall to -320 + 20 = -300. For the radius of 200, (-300, 400) is 500 long and
  // shrinks by 0.4 to (-120, 160). A hidden one goes to minus the size of the range, whether its
  // point is too far out, as at 530, or behind the camera.
  const Case cases[] = {
      {"None", {9, 1, 5}, {900, 100}},
      {"ParentRect", {9, 1, 5}, {519, 100}},
      {"ParentRect", {1, -9, 5}, {100, -300}},
      {"Radius", {1, 1, 5}, {100, 100}},
      {"Radius", {-3, 4, 5}, {-120, 160}},
      {"Radius", {0, 3, 5}, {0, 200}},
      {"HideOverParentRect", {1, 1, 5}, {100, 100}},
      {"HideOverParentRect", {5.3f, 1, 5}, {-1138, -640}},
      {"HideOverParentRect", {1, 1, -5}, {-1138, -640}},
  };
  std::string layout = R"(<Camera name="eye" plain="1" Orthographic="true" OrthographicSize="3.2"/>)";
  for (std::string limit : {"None", "ParentRect", "Radius", "HideOverParentRect"}) {
    layout += R"(<UiFollower rect="0 0 100 40" _radius="200" name=")" + limit + R"(" _limitKind=")" + limit + R"("/>)";
  }
  Show(layout);
  auto eye = Get<engine::Camera>("eye");
  // Without a parent the camera is no longer placed or scaled by the layout.
  eye->Transform()->SetParent({}, false);
  for (const Case& each : cases) {
    auto follower = Get<UiFollower>(each.Limit);
    auto target = engine::SceneObject::New("target")->Transform();
    // Set a metre too low on purpose, so that the case holds only if the offset is added.
    target->SetPosition(each.Target - engine::Vec3{0, 1, 0});
    follower->SetCurrentCamera(eye).SetTarget(target, {0, 1, 0});
    EXPECT_NEAR(follower->Transform()->LocalPosition().x, each.Place.x, 0.5f) << each.Limit;
    EXPECT_NEAR(follower->Transform()->LocalPosition().y, each.Place.y, 0.5f) << each.Limit;
  }
}

TEST_F(MarksTest, AFollowersBodyStaysInTheRangeWhileItsPointIsThere) {
  Show(R"(<Camera name="eye" plain="1" Orthographic="true" OrthographicSize="3.2"/>
          <UiFollower rect="0 0 8 8" name="part" _limitKind="HideOverParentRect" _bodyMargins="24 8 8 72">
            <Object name="body" rect="6 28 250 36"/></UiFollower>)");
  auto eye = Get<engine::Camera>("eye");
  eye->Transform()->SetParent({}, false);
  auto follower = Get<UiFollower>("part");
  follower->SetBody(Get<engine::RectTransform>("body"));
  auto target = engine::SceneObject::New("target")->Transform();
  follower->SetCurrentCamera(eye).SetTarget(target, {});
  // The body spans -119 to 131 across and 10 to 46 upwards from the point. At the upper left this
  // gives -569 + 24 + 119 = -426 and 320 - 72 - 46 = 202, at the right 569 - 8 - 131 = 430. At 580
  // the point itself is beyond 565, so all of it is hidden.
  const std::pair<engine::Vec3, engine::Vec2> cases[] = {
      {{0, 0, 5}, {0, 0}}, {{-5.5f, 3, 5}, {-426, 202}}, {{5.5f, -3, 5}, {430, -300}}, {{5.8f, 0, 5}, {-1138, -640}}};
  for (auto [place, shown] : cases) {
    target->SetPosition(place);
    follower->UpdateUiPosition();
    EXPECT_NEAR(follower->Transform()->LocalPosition().x, shown.x, 0.5f);
    EXPECT_NEAR(follower->Transform()->LocalPosition().y, shown.y, 0.5f);
  }
}

TEST_F(MarksTest, ALooseTextIsOutlinedAndGoesHomeWhenItIsHidden) {
  // The layout puts it at 30, 40, so the zero at the end cannot stem from there.
  auto text = ShowPart<BattleHudTextComponent>(
      R"(<BattleHudTextComponent name="part" rect="30 40 99 30"><RichText here="1"/></BattleHudTextComponent>)");
  text->Show();
  EXPECT_FLOAT_EQ(text->TextLabel()->OutlineWidth(), 0.4f);
  text->Hide();
  EXPECT_EQ(text->Position(), engine::Vec2());
}

TEST_F(MarksTest, ATrailKeepsItsWidthForTheFirstThird) {
  auto part = ShowPart<BattleTrailComponent>(
      R"(<BattleTrailComponent name="part" plain="1" _order="3"><Trail here="1"/></BattleTrailComponent>)");
  TrailSet::TrailData data;
  data.Orbit.FrontLifeTime.LifeTime = 0.25f;
  data.TrailWidth.Front = {0.5f, 0.1f};
  engine::Curve width = part->SetTrail(data).TrailRenderer()->WidthCurve();
  EXPECT_EQ(part->LifeTime(), 0.25f);
  // The order comes from the layout and reaches the trail during setup, not through the row.
  EXPECT_EQ(part->TrailRenderer()->Order(), 3);
  EXPECT_FLOAT_EQ(width.At(0.3f), 0.5f);
  EXPECT_FLOAT_EQ(width.At(1), 0.1f);
}

}  // namespace
