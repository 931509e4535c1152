/*
 * Renders the stages as screens use them and judges the pictures and the places they lend. Open
 * loads a stage and hands it a camera and a light; the helpers then compare two pictures taken
 * around one change. The battle stages share tests that run for each name, while the home stage
 * has its own. The steps within a test build on one another, since brightness, quality, sample
 * count and camera stay as the last step left them.
 */
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "game/stage/CameraManager.h"
#include "game/stage/LightManager.h"
#include "game/stage/SceneryTest.h"

namespace {

namespace core = BackgroundCore3d;

// The stages that players download.
class PresetStageTest : public SceneryTest {
protected:
  // As a screen does it, and with its lights afloat.
  void Open(const std::string& stage, const std::string& camera, const std::string& light) {
    _background = LoadStage("stage--" + stage);
    ASSERT_TRUE(_background->IsValid());
    _camera = Common::Camera().GetCamera(camera);
    _background->SendEvent(core::ReplaceCameraSettingsParam(_camera));
    _background->ChangeCharacterLight(Common::Light().GetLight(light));
    SetQuality({.UseMKGlow = true, .UseAdventParticle = true, .UseSpotLight = true});
    Pass(6);
  }
  engine::Ref<engine::Transform> Stand(const std::string& place) {
    auto figure = engine::Clone(engine::Resources::Load<engine::SceneObject>("mannequin/figure"))->Transform();
    _background->SendEvent(core::AttachTransformParam(place, figure));
    // A parent shows that an element of the stage knew the place and took the figure.
    EXPECT_TRUE(figure->Parent()) << place;
    return figure;
  }
  // Where the camera sees past everything.
  float Holes() {
    // What differs between the black and the green picture is background that nothing covers. The
    // camera keeps the green afterwards.
    _camera->SetBackground(engine::Color::Black());
    std::vector<uint8_t> before = Picture();
    _camera->SetBackground({0, 1, 0});
    return Difference(before, Picture());
  }
  // And back to the stage's own view.
  void LookAround(const std::string& name, engine::Vec3 target, float distance) {
    engine::Screen::SetMultiSample(1);
    // Heights above the target, one for each step of 60 degrees from 25 to 325. At i = 1 a target
    // height of 0.9 puts the camera 0.2 above zero; at i = 3 it is as high as it is far and looks
    // down at 45 degrees.
    const float heights[] = {0.2f, -0.7f, 0.3f, distance, 0.2f, 1.2f};
    for (int i = 0; i < 6; i++) {
      _camera->Transform()->SetPosition(target + engine::Quat::AxisAngle({0, 1, 0}, 60.0f * i + 25) *
                                                     engine::Vec3(0, heights[i], distance));
      _camera->Transform()->LookAt(target);
      EXPECT_EQ(Holes(), 0) << i;
      Save(name + "_around" + std::to_string(i));
    }
    _background->SendEvent(core::ReplaceCameraSettingsParam(_camera));
  }
  // Of the picture, while no time passes.
  float ChangeBy(const std::function<void()>& event) {
    std::vector<uint8_t> before = Picture();
    event();
    return Difference(before, Picture());
  }

  engine::Ref<BackgroundController> _background;
  engine::Ref<engine::Camera> _camera;
};

class BattleStageTest : public PresetStageTest, public testing::WithParamInterface<const char*> {
protected:
  void SetUp() override {
    PresetStageTest::SetUp();
    Open(GetParam(), "battle_camera", "battle_light");
  }
  std::string Name(const std::string& view = "") const { return std::string("stage_") + GetParam() + view; }
};
// The stage name is also the suffix of the test's name, where GoogleTest takes letters, digits and
// underscores alone.
INSTANTIATE_TEST_SUITE_P(PresetStage, BattleStageTest, testing::Values("forest", "town", "hill"),
                         [](const auto& info) { return info.param; });

TEST_P(BattleStageTest, HasRoomForBothPartiesAndIsWholeFromAllSides) {
  // From 50 to 1088 across, which leaves 50 on either side of a picture 1138 wide.
  const engine::Rect betweenHeaderAndFooter{50, 130, 1038, 420};
  engine::Screen::SetMultiSample(4);
  Save(Name());
  LookAround(Name(), {0.75f, 0.9f, 0}, 4);
  for (std::string number : {"1", "2", "3", "4", "5"}) {
    auto ally = Stand("ally_" + number), enemy = Stand("enemy_" + number);
    for (auto [one, other] : {std::pair(ally, enemy), {enemy, ally}}) {
      EXPECT_LT(Angle(one->Forward(), other->Position() - one->Position()), 35) << number;
      for (float height : {0.0f, 1.7f}) {
        EXPECT_TRUE(betweenHeaderAndFooter.Contains(_camera->WorldToScreen(one->ToWorld({0, height, 0})).XY()));
      }
    }
  }
  Save(Name("_parties"));
}

TEST_P(BattleStageTest, ShowsEveryEventOfABattle) {
  using Element = BackgroundController::ElementKind;
  EXPECT_GT(ChangeBy([&] { _background->ChangeDegreeOfProgress(0.4f); }), 0.005f) << "the clouds have moved on";
  // The quality gets to the stage through the subscription made in LoadEnd.
  EXPECT_GT(ChangeBy([&] { SetQuality({.UseMKGlow = true, .UseAdventParticle = true}); }), 0.005f) << "no spotlights";

  std::vector<uint8_t> plain = Picture();
  _background->ChangeBrightness(0);
  std::vector<uint8_t> dark = Picture();
  EXPECT_EQ(Difference(dark, std::vector<uint8_t>(dark.size(), 4)), 0) << "all of it dims";
  _background->ChangeBrightness(1);
  EXPECT_EQ(Difference(plain, Picture()), 0);

  // Shows first that time changes the picture; otherwise no change at speed 0 would prove nothing.
  EXPECT_GT(ChangeBy([] { Pass(1); }), 0.005f);
  _background->NotifyChangeSpeed(0);
  EXPECT_EQ(ChangeBy([] { Pass(1); }), 0) << "all that moves follows the speed";
  _background->NotifyChangeSpeed(1);

  _background->ChangeMode(core::AdventKind::Both, Element::Fire, Element::Water);
  _background->ChangeBrightness(0.45f);
  Pass(3);
  Save(Name("_advent"));
  EXPECT_GT(ChangeBy([&] {
              _background->SendEvent(core::ChangeShaderValueParam<engine::Color>("_Color", {1, 0, 1}));
            }),
            0.005f);
  EXPECT_GT(ChangeBy([&] { _background->ChangeAdventParticleActive(false); }), 0.002f);

  _background->Hide();
  // Hidden elements leave the camera nothing but its background, so nearly the whole picture
  // changes.
  EXPECT_GT(Holes(), 0.99f);
}

TEST_F(PresetStageTest, HomeLendsItsPlacesCamerasAndBoard) {
  Open("home", "main_camera", "home_light");
  EXPECT_LT(Angle(_camera->Transform()->Right(), engine::Vec3(0, 0, 1)), 1) << "left and right run along z";
  EXPECT_LT(Angle(Common::Light().GetLight("home_light")->Transform()->Forward(), _camera->Transform()->Forward()), 45);
  EXPECT_EQ(engine::Light::Live().size(), 1u) << "the stage's own does not shine";
  engine::Screen::SetMultiSample(4);
  Save("stage_home");
  LookAround("stage_home", {0, 1, 0}, 3);
  for (std::string number : {"1", "2", "3", "4"}) {
    auto figure = Stand("to_character" + number);
    EXPECT_LT(Angle(figure->Forward(), _camera->Transform()->Position() - figure->Position()), 20) << number;
  }
  std::vector<engine::Ref<engine::Transform>> sights;
  // The event carries a pointer, and the list is filled before SendEvent returns.
  _background->SendEvent(core::HomeLookAtTransformParam(&sights));
  EXPECT_EQ(sights.size(), 4u);
  // Aspects of about 4:3, 21:9 and 16:9 at a height of 640. The last brings back the width that
  // the rectangle further down counts on.
  for (int width : {853, 1493, 1138}) {
    engine::Screen::SetResolution(width, 640);
    EXPECT_EQ(Holes(), 0) << width;
  }
  Save("stage_home_places");

  _background->SendEvent(core::ReplaceInformationCameraSettingsParam(_camera));
  Save("stage_home_board");
  auto corner = [&](const std::string& name) {
    auto holder = engine::SceneObject::New(name)->Transform();
    _background->SendEvent(core::AttachTransformParam("information_" + name, holder));
    // Relative to the place it now hangs on, so it comes after the event.
    holder->SetLocalEuler({0, 180, 0});
    return holder;
  };
  auto leftTop = corner("left_top"), leftBottom = corner("left_bottom"), rightBottom = corner("right_bottom");
  // The first check ties the corners to each other, the second ties them to the viewer, so a board
  // seen from behind fails.
  EXPECT_LT(Angle(leftBottom->Right(), rightBottom->Position() - leftBottom->Position()), 1);
  EXPECT_LT(Angle(leftBottom->Right(), _camera->Transform()->Right()), 1) << "it reads rightly";
  for (const auto& point : {leftTop, rightBottom}) {
    // From 60 to 1078 across and 60 to 580 down, a margin of 60 on all four sides of 1138 by 640.
    EXPECT_TRUE(engine::Rect(60, 60, 1018, 520).Contains(_camera->WorldToScreen(point->Position()).XY()));
  }
}

}  // namespace
