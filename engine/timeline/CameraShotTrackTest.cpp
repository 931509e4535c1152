/*
 * Plays a timeline of camera shots by hand and reads from the brain's position which camera it
 * shows. The cameras stand at x = 1, 10 and 20, so a blend shows as a value between them. The
 * director is in manual mode, and XAt alone moves it through time.
 */
#include "engine/timeline/CameraShotTrack.h"

#include <gtest/gtest.h>

#include "engine/camera/CameraBrain.h"
#include "engine/engine.h"
#include "engine/files/TestFolder.h"
#include "engine/timeline/Director.h"

using namespace engine;

namespace {

class CameraShotTrackTest : public testing::Test {
protected:
  void SetUp() override {
    App::Start({.ManualClock = true, .Seed = 1, .ContentPath = content.Path});
    brain = SceneObject::New("camera")->Add<CameraBrain>();
    live = Place(1);
    near = Place(10);
    far = Place(20);
    // Shots show hidden cameras too.
    near->SceneObject()->SetActive(false);
    far->SceneObject()->SetActive(false);
    director = SceneObject::New("director")->Add<Director>();
    director->SetMode(DirectorMode::Manual);
    director->SetTimeline(detail::ReadTimeline("shots.xml", R"(<Timeline><CameraShotTrack stream="Cameras">
      <CameraShotClip name="near" start="1" end="3" Camera="near"/>
      <CameraShotClip name="far" start="2" end="4" blendIn="1" Camera="far"/>
      <CameraShotClip name="lost" start="5" end="6" Camera="nobody"/>
      <CameraShotClip name="above" start="7" end="8" Camera="far"/>
      <CameraShotClip name="below" start="6" end="9" Camera="near"/>
    </CameraShotTrack></Timeline>)"));
    // References go by the name in the timeline's Camera attribute. Nothing is set for "nobody",
    // so that shot has no camera.
    director->SetReference("near", near);
    director->SetReference("far", far);
  }
  void TearDown() override { App::Shutdown(); }

  static Ref<VirtualCamera> Place(float x) {
    Ref<VirtualCamera> placed = SceneObject::New("virtual")->Add<VirtualCamera>();
    placed->Transform()->SetPosition({x, 0, 0});
    return placed;
  }
  float XAt(double time) {
    director->SetTime(time);
    // A step of 0 evaluates exactly the time just set; the frame after it lets the brain move.
    director->Step(0);
    App::Step(0.1f);
    return brain->Transform()->Position().x;
  }

  TestFolder content;
  Ref<CameraBrain> brain;
  Ref<VirtualCamera> live, near, far;
  Ref<Director> director;
};

TEST_F(CameraShotTrackTest, ShotsTakeThePlaceOfTheLiveCameraForTheirTime) {
  director->Bind("Cameras", brain);
  director->Play();
  EXPECT_EQ(XAt(0), 1);
  EXPECT_EQ(XAt(1), 10);
  EXPECT_EQ(brain->Live(), near);
  // The far shot began at 2 and blends in over 1 second, so its share is 0.5: 10 + 0.5 * 10 = 15.
  EXPECT_EQ(XAt(2.5), 15) << "half way from one shot to the next";
  EXPECT_EQ(brain->Live(), far);
  EXPECT_EQ(XAt(3), 20);
  // A clip's end is not part of it, so at 4 the far shot is over.
  EXPECT_EQ(XAt(4), 1);
  EXPECT_EQ(brain->Live(), live);
  EXPECT_EQ(XAt(5), 1) << "a shot without its camera shows the live one";
  // "above" begins at 7 and "below" at 6. The start decides, not the order in the timeline, where
  // "above" stands first.
  EXPECT_EQ(XAt(7), 20) << "the later one covers the earlier";
  EXPECT_EQ(XAt(8), 10);
  director->Stop();
  App::Step(0.1f);
  EXPECT_EQ(brain->Transform()->Position().x, 1);
}

TEST_F(CameraShotTrackTest, MovesOnlyTheBrainThatItIsBoundTo) {
  director->Play();
  EXPECT_EQ(XAt(1), 1);
  director->Bind("Cameras", brain->SceneObject());
  EXPECT_EQ(XAt(1), 10) << "the object stands for its brain";
  director->Bind("Cameras", nullptr);
  EXPECT_EQ(XAt(1), 1);
}

}  // namespace
