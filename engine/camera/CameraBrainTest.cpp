/*
 * Drives a brain and virtual cameras through whole App steps on a manual clock and compares where
 * the camera ends up. The fixture starts the app on a folder of its own, puts a brain beside a
 * camera and sets cuts, so that a test sees a blend only where it asks for one. Place puts virtual
 * cameras on the x axis, so one number tells which of them is shown or how far a blend has come.
 */
#include "engine/camera/CameraBrain.h"

#include <gtest/gtest.h>

#include "engine/camera/NoiseProfile.h"
#include "engine/camera/NoiseStage.h"
#include "engine/engine.h"
#include "engine/files/Files.h"
#include "engine/files/TestFolder.h"
#include "engine/layout/LayoutFile.h"
#include "engine/render/Camera.h"
#include "engine/testing/ExpectedErrors.h"

using namespace engine;

namespace {

// Pushes the picture 2 units forward and tilts it by 10 degrees, the same in each frame, so that
// corrections that added up from frame to frame would show. It can also be told to fail.
class PushStage : public NoiseStage {
public:
  bool IsBroken = false;
  void Mutate(CameraState& state, float seconds) override {
    if (IsBroken) throw std::runtime_error("no noise");
    Seconds += seconds;
    // Comes before the tilt below, so this push goes along the orientation without it.
    state.PositionCorrection += state.Orientation * state.OrientationCorrection * Vec3{0, 0, 2};
    state.OrientationCorrection = state.OrientationCorrection * Quat::FromEuler(10, 0, 0);
  }
  float Seconds = 0;
};
REGISTER(PushStage);

class CameraBrainTest : public testing::Test {
protected:
  void SetUp() override {
    // With the manual clock a frame lasts as long as the test says, which makes the blend shares
    // exact.
    App::Start({.ManualClock = true, .Seed = 1, .ContentPath = content.Path});
    camera = SceneObject::New("camera")->Add<Camera>();
    brain = camera->SceneObject()->Add<CameraBrain>();
    brain->SetDefaultBlend(CameraBlend::Cut());
  }
  void TearDown() override { App::Shutdown(); }

  static Ref<VirtualCamera> Place(float x, int priority = 10) {
    Ref<VirtualCamera> placed = SceneObject::New("virtual")->Add<VirtualCamera>();
    placed->Transform()->SetPosition({x, 0, 0});
    placed->SetPriority(priority);
    return placed;
  }
  float X() const { return camera->Transform()->Position().x; }
  float StepToX(float seconds) const {
    App::Step(seconds);
    return X();
  }

  TestFolder content;
  Ref<Camera> camera;
  Ref<CameraBrain> brain;
};

TEST_F(CameraBrainTest, ShowsTheActiveOneOfHighestPriorityAndTheLaterActivatedAmongEquals) {
  camera->Transform()->SetPosition({-1, 0, 0});
  EXPECT_EQ(StepToX(0.1f), -1) << "nothing to show";
  auto one = Place(1), two = Place(2), three = Place(3, 9);
  two->SetFieldOfView(30);
  // One and two share priority 10 and three has 9, so the later of the first two wins.
  EXPECT_EQ(StepToX(0.1f), 2);
  EXPECT_EQ(camera->FieldOfView(), 30);
  // Off and on again makes it the later activated of the two.
  one->SceneObject()->SetActive(false);
  one->SceneObject()->SetActive(true);
  EXPECT_EQ(brain->Live(), two) << "until the next update";
  EXPECT_EQ(StepToX(0.1f), 1);
  EXPECT_EQ(brain->Live(), one);
  three->SetPriority(11);
  EXPECT_EQ(StepToX(0.1f), 3);
  DestroyNow(three);
  one->SetEnabled(false);
  EXPECT_EQ(StepToX(0.1f), 2);
}

TEST_F(CameraBrainTest, LeavesTheCameraAloneWhenOffOrRemoved) {
  auto one = Place(1);
  App::Step(0.1f);
  brain->SetEnabled(false);
  camera->Transform()->SetPosition({7, 0, 0});
  EXPECT_EQ(StepToX(0.1f), 7);
  EXPECT_FALSE(brain->Live());
  brain->SetDefaultBlend({});
  brain->SetEnabled(true);
  // The default blend now lasts 2 seconds, but switching the brain off has emptied its choices,
  // and the first choice is always a cut.
  EXPECT_EQ(StepToX(0.1f), 1) << "back without a blend";
  Destroy(brain);
  App::Step(0.1f);
  camera->Transform()->SetPosition({7, 0, 0});
  EXPECT_EQ(StepToX(0.1f), 7);
}

TEST_F(CameraBrainTest, BlendsAsSetWhenTheUpdateFindsTheChange) {
  const CameraBlend linear{Curve::Linear(0, 0, 1, 1), 1};
  auto home = Place(0), board = Place(8, 11);
  board->SceneObject()->SetActive(false);
  App::Step(0.25f);
  board->SceneObject()->SetActive(true);
  brain->SetDefaultBlend(linear);  // after the change, yet before the update
  // The blend starts at time 0 in the update that finds the change, so nothing of the new view
  // shows yet.
  EXPECT_EQ(StepToX(0.25f), 0);
  EXPECT_EQ(brain->Live(), board);
  brain->SetDefaultBlend(CameraBlend::Cut());
  // A quarter of the way from 0 to 8.
  EXPECT_EQ(StepToX(0.25f), 2) << "the blend under way keeps its own";
  home->Transform()->SetPosition({4, 0, 0});
  // Half the way from 4 to 8, since the view of the old camera is read anew in each update.
  EXPECT_EQ(StepToX(0.25f), 6) << "the old view goes on to move";

  // From the middle of one blend into the next, while the first still runs.
  brain->SetDefaultBlend(linear);
  auto third = Place(20, 12);
  // A step of no length adds the third choice at share 0 and moves no blend on.
  EXPECT_EQ(StepToX(0), 6);
  // The first blend stands at 0.75, so 4 + 4 * 0.75 = 7, and the second lays a quarter of 20 over
  // that.
  EXPECT_EQ(StepToX(0.25f), 7 * 0.75f + 20 * 0.25f);
  DestroyNow(home->SceneObject());
  // The first blend ends in this step: board counts whole with 8, the lost home no longer matters,
  // and half of each gives 14.
  EXPECT_EQ(StepToX(0.25f), 8 * 0.5f + 20 * 0.5f);
  EXPECT_EQ(StepToX(0.5f), 20);

  brain->SetDefaultBlend(CameraBlend::Cut());
  third->SetPriority(1);
  // Third falls behind board, which still has priority 11.
  EXPECT_EQ(StepToX(0.25f), 8);
}

TEST_F(CameraBrainTest, FollowsAndLooksWithDamping) {
  Ref<Transform> target = SceneObject::New("target")->Transform();
  target->SetPosition({10, 0, 0});
  target->SetEuler({30, 90, 0});
  auto one = Place(0);
  one->SetFollow(target);
  one->SetFollowOffset({0, 2, -4});
  one->SetLookAt(target);
  one->SetDampX(1);
  App::Step(0.1f);
  Vec3 position = camera->Transform()->Position();
  // Only the turn of 90 degrees about y moves the offset: 4 behind becomes x = 10 - 4 = 6, while
  // the lean of 30 degrees leaves the height at 2.
  EXPECT_NEAR(Distance(position, {6, 2, 0}), 0, 1e-4) << "at once in the beginning, behind the target's back";
  EXPECT_NEAR(Angle(camera->Transform()->Forward(), Vec3{4, -2, 0}), 0, 0.1f);

  target->SetPosition({20, 5, 0});
  App::Step(0.5f);
  position = camera->Transform()->Position();
  // The goal is x = 16, which is 10 away. Half the damping time leaves a tenth of that, so 6 + 9 =
  // 15.
  EXPECT_NEAR(position.x, 15, 1e-3) << "nine tenths in half the time";
  EXPECT_NEAR(position.y, 7, 1e-3) << "not damped";
  for (int i = 0; i < 5; i++) App::Step(0.1f);
  // Now 1 second has gone by in all, which leaves 1 % of the 10 units: 16 - 0.1.
  EXPECT_NEAR(camera->Transform()->Position().x, 15.9f, 1e-3) << "whatever the length of the frames";

  // Turns the short way, and only as far as the damping lets it.
  one->SetFollow(nullptr);
  one->Transform()->SetPosition({});
  one->Transform()->SetEuler({0, 350, 0});
  // This lies at 10 degrees, 20 away from 350 by the short way. Nine tenths of that are 18, and
  // 368 is the same as 8.
  target->SetPosition({std::sin(10 * DegreesToRadians), 0, std::cos(10 * DegreesToRadians)});
  App::Step(0.5f);
  EXPECT_NEAR(one->Transform()->Euler().y, 8, 1e-2);

  DestroyNow(target->SceneObject());
  App::Step(0.5f);
  EXPECT_NEAR(one->Transform()->Euler().y, 8, 1e-2) << "it stays where it looked";
}

TEST_F(CameraBrainTest, NoiseShowsInThePictureOnly) {
  engine::ExpectError("no noise");
  auto one = Place(1);
  one->Transform()->SetEuler({0, 90, 0});
  Ref<PushStage> noise = one->SceneObject()->Add<PushStage>();
  for (int i = 0; i < 3; i++) App::Step(0.25f);
  EXPECT_EQ(noise->Seconds, 0.75f);
  // The heading of 90 degrees turns forward into x, so 1 + 2 = 3, after three frames as after one.
  EXPECT_NEAR(X(), 3, 1e-4);
  EXPECT_NEAR(Angle(camera->Transform()->Rotation(), Quat::FromEuler(10, 90, 0)), 0, 0.1f);
  EXPECT_EQ(one->Transform()->Position(), Vec3(1, 0, 0));
  noise->IsBroken = true;
  // The stage throws before it has changed the state, so the plain view is left.
  EXPECT_EQ(StepToX(0.25f), 1) << "a stage that fails holds nothing up";
  // Working again, so that only the switch below can keep the push away.
  noise->IsBroken = false;
  noise->SetEnabled(false);
  EXPECT_EQ(StepToX(0.25f), 1);
}

TEST_F(CameraBrainTest, LayoutsDescribeItAndItsCameras) {
  const detail::LayoutFile* layout = detail::ParseLayout("stage", R"(<Object>
  <CameraBrain name="brain"><Record id="DefaultBlend" Curve="0 0 1 1; 1 1 1 1" Seconds="1.5"/></CameraBrain>
  <VirtualCamera name="first" Priority="3" FollowOffset="0 0 -5" DampX="0.5" Follow="#target" LookAt="#target"/>
  <Object name="target" key="target" pos="0 0 9"/>
</Object>)");
  ASSERT_TRUE(layout);
  Ref<SceneObject> stage = Clone(Ref<SceneObject>(layout->Root));
  App::Step(0.1f);
  Ref<CameraBrain> read = stage->GetBelow<CameraBrain>()[0];
  EXPECT_EQ(read->DefaultBlend().Seconds, 1.5f);
  EXPECT_EQ(read->DefaultBlend().Curve.At(0.25f), 0.25f);
  EXPECT_EQ(read->Live()->LookAt(), stage->Transform()->Find("target"));
  // 9 - 5 = 4, reached in one step in spite of DampX, since the first move is not damped.
  EXPECT_EQ(read->Transform()->Position(), Vec3(0, 0, 4));
  EXPECT_TRUE(CheckLayouts().empty());
}

TEST_F(CameraBrainTest, ReadsNoiseProfilesFromFiles) {
  // Records of the same id with [] become entries of one list in their order, and each may leave
  // attributes out.
  WriteText(content.Path + "/Resources/shake.xml", R"(<NoiseProfile>
  <Record id="PositionLayers[]" Frequency="1 2 3" Amplitude="0.5 0 0"/>
  <Record id="OrientationLayers[]" Frequency="4 4 4"/>
  <Record id="OrientationLayers[]" Amplitude="0 0 9"/></NoiseProfile>)");
  auto profile = Resources::Load<NoiseProfile>("shake");
  ASSERT_TRUE(profile);
  ASSERT_EQ(profile->PositionLayers().size(), 1u);
  EXPECT_EQ(profile->PositionLayers()[0].Frequency, Vec3(1, 2, 3));
  EXPECT_EQ(profile->PositionLayers()[0].Amplitude, Vec3(0.5f, 0, 0));
  ASSERT_EQ(profile->OrientationLayers().size(), 2u);
  EXPECT_EQ(profile->OrientationLayers()[1].Amplitude.z, 9);
}

}  // namespace
