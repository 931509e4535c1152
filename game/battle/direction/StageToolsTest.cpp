// What the directions offer and no battle asks for yet.
#include "engine/camera/CameraBrain.h"
#include "engine/testing/Player.h"
#include "engine/timeline/Director.h"
#include "game/battle/direction/DirectionTest.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/camera/BattleFreeCameraController.h"
#include "game/battle/direction/setup/FormationMaster.h"
#include "game/battle/direction/skill/SkillTimelineController.h"
#include "game/battle/direction/trail/PlayableTrailComponent.h"
#include "game/battle/direction/trail/PlayableTrailController.h"
#include "game/battle/flow/BattleTimeScaleController.h"

namespace {

// Builds small stages for tools that can run without a whole battle. The helpers make a lone
// component, a bare place in the scene, or a director that the test itself moves through a
// timeline written as text.
class StageToolsTest : public DirectionTest {
protected:
  template <class T>
  static engine::Ref<T> Make() {
    return engine::SceneObject::New("tool")->Add<T>();
  }
  static engine::Ref<engine::Transform> PlaceAt(engine::Vec3 position) {
    auto place = engine::SceneObject::New("place")->Transform();
    place->SetPosition(position);
    return place;
  }
  static engine::Ref<engine::Director> DirectorOf(const std::string& tracks) {
    auto director = Make<engine::Director>();
    // In manual mode the tests choose each moment by calling Step, so the expected values belong
    // to exact times on the timeline.
    director->SetMode(engine::DirectorMode::Manual);
    director->SetTimeline(engine::detail::ReadTimeline("test", "<Timeline>" + tracks + "</Timeline>"));
    return director;
  }
};

// Drags sideways, pushes the pitch to both of its limits, then ends the control and checks that a
// further drag has no effect.
TEST_F(StageToolsTest, TheFreeCameraFollowsADragWithinItsLimits) {
  StageDuel();
  Step(2);
  engine::Transform& camera = *DirectionUtility::BattleBrain()->Transform();
  engine::Vec3 rest = camera.Position();
  auto free = Make<BattleFreeCameraController>();
  free->Initialization();
  // This overload takes the camera directly, so the test needs no SetFixedPointCamera and no wave
  // to choose one.
  free->StartControllCamera(Hub().CurrentFixedPointCamera());

  engine::Player hand;
  hand.Drag({500, 300}, {800, 300});
  EXPECT_GT(std::abs(camera.Position().x - rest.x), 1);
  // The camera circles the field at about the same distance. The tolerance leaves room for the
  // slight drop of the target that SetCameraZoom applies even without a scroll.
  EXPECT_NEAR(engine::Distance(camera.Position(), {}), engine::Distance(rest, {}), 0.2f);
  // At 4 degrees a unit, a drag of -100 asks for 400 degrees more and ends at the limit of 40; a
  // drag of 100 asks for 400 less and ends at 10.
  for (auto [drag, pitch] : {std::pair{-100.0f, 40}, {100.0f, 10}}) {
    free->SetCameraRotation(0, drag);
    free->UpdateCameraPosition();
    EXPECT_NEAR(camera.Euler().x, pitch, 1);
  }

  free->EndControllCamera();
  hand.Drag({500, 300}, {800, 300});
  // Being back at rest shows two things: the brain places the camera again, and the second drag no
  // longer reaches it.
  EXPECT_LT(engine::Distance(camera.Position(), rest), 0.01f);
}

TEST_F(StageToolsTest, ATrailFliesItsCurveAndGoesBackToItsPoolWhenItHasFaded) {
  auto trails = Add<PlayableTrailController>("Prefab/battle/trail_controller");
  Step(2);
  engine::Ref<PlayableTrailComponent> trail = trails->TrailPool->Rent();
  engine::Ref<engine::Transform> via = trails->ViaPool->Rent();
  via->SetPosition({2, 4, 0});
  // The trail flies from the origin to (4, 0, 0), drawn towards (2, 4, 0) on the way without
  // touching it.
  trail->LocatorList = {{trail, trail->Transform(), PlaceAt({}), via, PlaceAt({4, 0, 0})}};
  trail->SetTrail({.Orbit = {.FrontLifeTime = {0.5f}}}, trails);
  auto director = DirectorOf(R"(<PlayableTrailTrack stream="Playable Trail Track">
    <PlayableTrailClip start="0" end="1" TrailKind="Main"/></PlayableTrailTrack>)");
  trails->ApplyTrail(*director, trail, TrailSet::TrailKind::Main);

  director->Play();
  director->Step(0.5);
  // Halfway along a quadratic curve the ends weigh a quarter each and the middle point a half: x =
  // 0.5 * 2 + 0.25 * 4 = 2, y = 0.5 * 4 = 2.
  EXPECT_EQ(trail->Transform()->Position(), (engine::Vec3{2, 2, 0}));
  // This brings the time to 1.1, past the clip's end at 1, so the trail rests at the end of its
  // curve.
  director->Step(0.6);
  EXPECT_EQ(trail->Transform()->Position(), (engine::Vec3{4, 0, 0}));
  // The via point is back at once, while the trail itself stays out for its FrontLifeTime of 0.5
  // seconds.
  EXPECT_EQ(trails->ViaPool->Count(), 1);
  EXPECT_NEAR(SecondsUntil([&] { return trails->TrailPool->Count() == 1; }), 0.5f, 0.1f);
}

TEST_F(StageToolsTest, ATimeScaleClipSlowsTheGameOnlyWhileItIsBoundAndPlays) {
  auto binder = Make<SkillTimelineController>();
  auto director = binder->SkillPlayableDirector =
      DirectorOf(R"(<PlayableTimeScaleTrack stream="Playable Time Scale Track">
    <PlayableTimeScaleClip start="0" end="1" TimeScaleCurve="0 0"/></PlayableTimeScaleTrack>)");
  // Reads the scale in the middle of the clip, after a frame in which it can take effect, then
  // stops the director so that the next check sees the scale after the clip.
  auto scaleInTheClip = [&] {
    director->Play();
    director->Step(0.5);
    Step(1);
    float scale = engine::Time::Scale();
    director->Stop();
    Step(1);
    return scale;
  };
  // Before SetPlayableTimeScale the clip has no controller to act on, so the game keeps its full
  // speed.
  EXPECT_EQ(scaleInTheClip(), 1);

  auto time = Make<BattleTimeScaleController>();
  time->Initialization();
  binder->SetPlayableTimeScale({}, time, /*isShake=*/true);
  // The curve doesn't bring the game to a halt: the scale stops at the lower limit for timelines.
  EXPECT_FLOAT_EQ(scaleInTheClip(), BattleTimeScaleController::LowerLimitOnTimeline);
  EXPECT_EQ(engine::Time::Scale(), 1);
}

TEST_F(StageToolsTest, AFormationKeepsOnePlaceForEachKey) {
  FormationMaster master;
  master.SetFormationTransform("wedge", "b", *PlaceAt({1, 0, 0}));
  master.SetFormationTransform("wedge", "a", *PlaceAt({2, 0, 0}));
  // Setting "b" again overwrites its place, so the count stays 2 and x becomes 3.
  master.SetFormationTransform("wedge", "b", *PlaceAt({3, 0, 0}));
  EXPECT_EQ(master.GetTransformCount("wedge"), 2);
  EXPECT_EQ(master.GetTransformInfo("wedge", "b")->LocalPosition.x, 3);
  EXPECT_EQ(master.GetFormationTransform("wedge", /*isGvg=*/true).TransformList.front().Key, "a");
  // "b" was set first and keeps that rank when overwritten, so it leads here, while the list for
  // isGvg starts with "a".
  EXPECT_EQ(master.GetFormationTransform("wedge", /*isGvg=*/false).TransformList.front().Key, "b");
  EXPECT_FALSE(master.GetTransformInfo("ring", "a"));
}

}  // namespace
