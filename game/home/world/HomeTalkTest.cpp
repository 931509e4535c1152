/*
 * Plays the home scene with a simulated player and checks when the characters talk, which camera
 * flights go with the lines and what stays in view meanwhile. Each test visits the settled home,
 * then waits for talks or puts lines straight into HomeData; the flight tests take the focus away
 * first. Waits are measured on the engine clock against the two constants of HomePuppetController,
 * 3 seconds before the first talk and 9 after each.
 */
#include <set>

#include "engine/camera/CameraBrain.h"
#include "engine/math/Random.h"
#include "engine/render/Camera.h"
#include "engine/timeline/Director.h"
#include "game/core/define/Timeline.h"
#include "game/home/HomeData.h"
#include "game/home/HomeTest.h"
#include "game/home/world/camera/HomeFlyThroughCameraController.h"
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"

namespace {

class HomeTalkTest : public HomeTest {
protected:
  static bool IsTalking() { return engine::Find("speech") != nullptr; }
  // Steps until the condition holds and returns the engine seconds it took. Past the limit of 40
  // the test fails but goes on; the longest wait expected here is 18.
  static float SecondsUntil(const std::function<bool()>& isMet) {
    double start = engine::Time::Now();
    EXPECT_TRUE(StepUntil(isMet, 40));
    return static_cast<float>(engine::Time::Now() - start);
  }
  // The voice and text are the same for every speaker, so only position and speaker tell two lines
  // apart.
  static HomeData::Line LineAt(int position, CorvaneServer::CharacterKind speaker) {
    HomeData::Line line;
    line.Edit().Character.Edit() = {position, speaker};
    line.Edit().Voice.Edit() = {"voice_iroha_short", "voice_iroha_short", "こんばんは"};
    return line;
  }
  // As if the server had sent it.
  static void Talk(const std::vector<HomeData::Line>& lines) {
    // The count goes in first, so that it already fits when Sequence passes on the new lines.
    Home()->HomeData()->SequenceCount = static_cast<int>(lines.size());
    Home()->HomeData()->Sequence.Set(lines);
  }
};

TEST_F(HomeTalkTest, TheyTalkOnlyWithTheFocusAndGoOnAfterAFailure) {
  Visit("settled");
  EXPECT_NEAR(SecondsUntil(IsTalking), 3, 0.2);
  player.Hear(Home()->HomeData()->Sequence.Value().front()->Voice->Text);
  SecondsUntil(std::not_fn(IsTalking));

  player.SetFocus(false);
  player.Pass(12);
  player.SetFocus(true);
  // The waits run on without the focus. The first ends after 9 seconds and brings no talk, the
  // second at 18; 12 have passed, which leaves 6.
  EXPECT_NEAR(SecondsUntil(IsTalking), 6, 0.3) << "at the end of the second wait";
  SecondsUntil(std::not_fn(IsTalking));

  Fail(R"({"Path": "Home/GetAction", "ErrorCode": 26000})");
  // The first wait ends in the failed request and the second brings the talk: 9 + 9 = 18, with no
  // message to the player.
  EXPECT_NEAR(SecondsUntil(IsTalking), 18, 0.3);
  EXPECT_EQ(Message(), "");
}

TEST_F(HomeTalkTest, ALineOfSomebodyAbsentIsShownAndTheTalkGoesOn) {
  Visit("settled");
  Talk({LineAt(4, CorvaneServer::CharacterKind::Iko), LineAt(1, CorvaneServer::CharacterKind::Iroha)});
  player.Pass(1);
  player.See("依子 in speech");
  player.Wait("いろは in speech");
  SecondsUntil(std::not_fn(IsTalking));
  EXPECT_NEAR(SecondsUntil(IsTalking), 9, 0.2);
}

TEST_F(HomeTalkTest, FlightsDependOnWhoStandsWhere) {
  Visit("settled");
  player.SetFocus(false);  // no talks but ours
  auto flights = engine::FindFirst<HomeFlyThroughCameraController>();
  // Gathers the courses that come up over twelve fixed seeds. A course is the names of its flights
  // joined in order, so MultipleA followed by MultipleB reads MultipleAMultipleB.
  auto kindsOfTalks = [&](std::vector<int> positions) {
    Home()->HomeData()->PositionList = positions;
    std::set<std::string> courses;
    for (int seed = 1; seed <= 12; seed++) {
      engine::Random::SetSeed(seed);
      flights->SetRandomFlyThroughKind();
      Talk({LineAt(1, CorvaneServer::CharacterKind::Iroha)});
      std::string course;
      // The condition gives kind its value, and the inner loop steps until the flight changes, so
      // a flight is noted once however long it lasts.
      for (FlyThroughKind kind; (kind = flights->CurrentFlyThroughKind()) != FlyThroughKind::None;) {
        course += engine::NameOf(kind);
        while (flights->CurrentFlyThroughKind() == kind) engine::App::Step(0.25f);
      }
      courses.insert(course);
    }
    return courses;
  };
  using Courses = std::set<std::string>;
  EXPECT_EQ(kindsOfTalks({1, 2}), Courses{"SingleTalking"});
  EXPECT_EQ(kindsOfTalks({1, 3, 4}), (Courses{"MultipleA", "SingleTalking", "Customize"}));
  EXPECT_EQ(kindsOfTalks({1, 2, 3}), (Courses{"MultipleAMultipleB", "SingleTalking", "Customize"}));
}

TEST_F(HomeTalkTest, WhileTheCameraFliesTheButtonsHideNoFaceAndNoPartOfTheBoard) {
  constexpr float strip = 52, medals = 230, menu = 880;  // where they end and begin
  constexpr float medalsTop = 340;                       // from the bottom
  constexpr float height = 1.27f, reach = 0.24f;
  Visit("settled");
  player.SetFocus(false);
  auto director = engine::FindFirst<HomeFlyThroughCameraController>()->SceneObject()->Get<engine::Director>();
  for (const char* flight : {"Speaker1", "Speaker2", "Speaker3", "Speaker4", "GroupAlong", "GroupAbove", "Around"}) {
    director->SetTimeline(engine::Resources::Load<engine::Timeline>(std::string("Timeline/Home/") + flight));
    director->Bind(Define::Timeline::BindName::VirtualCameraTrack, engine::FindFirst<engine::CameraBrain>());
    director->Play();
    // Both start at values that pass, so only a measured face can fail the checks below.
    float left = menu, right = medals;
    bool isBoardWhole = true;
    while (director->State() == engine::DirectorState::Playing) {
      Step(6);
      auto camera = engine::Camera::Main();
      float firstFace = menu;
      // All four places count, whoever stands there. A face spans reach to either side of its
      // middle, along the camera's right.
      for (int position = 1; position <= 4; position++) {
        engine::Vec3 face = engine::Find("to_character" + std::to_string(position))->Transform()->Position();
        face.y += height;
        for (float side : {-reach, reach}) {
          float x = camera->WorldToScreen(face + camera->Transform()->Right() * side).x;
          firstFace = std::min(firstFace, x);
          right = std::max(right, x);
        }
      }
      left = std::min(left, firstFace);
      auto place = [&](const char* name) { return camera->WorldToScreen(engine::Find(name)->Transform()->Position()); };
      engine::Vec3 start = place("information_left_bottom"), end = place("information_right_bottom");
      // The board may be in view, right of the strip, above the medals and left of the first face,
      // or its right end may have left past the strip. With the first face at 380, an end at 400
      // fails and one at 40 passes.
      bool isShown = start.x > strip && std::min(start.y, end.y) > medalsTop && end.x < firstFace;
      isBoardWhole = isBoardWhole && (isShown || end.x < strip);
    }
    EXPECT_TRUE(isBoardWhole) << flight;
    EXPECT_GT(left, medals) << flight;
    EXPECT_LT(right, menu) << flight;
  }
}

TEST_F(HomeTalkTest, TheCameraCutsToEachSpeakerUntilATouch) {
  using enum CorvaneServer::CharacterKind;
  Visit("settled");
  player.SetFocus(false);
  player.Hover("banner");  // it keeps no flight back
  player.Pass(0.5f);
  auto flights = engine::FindFirst<HomeFlyThroughCameraController>();
  auto place = [] { return engine::Camera::Main()->Transform()->Position(); };
  engine::Vec3 rest = place();
  // With these positions SingleTalking is the only course, so the camera has to cut from speaker
  // to speaker.
  Home()->HomeData()->PositionList = {1, 2};
  flights->SetRandomFlyThroughKind();
  Talk({LineAt(1, Iroha), LineAt(2, Kaori), LineAt(1, Iroha)});
  Step();
  auto isShown = [](const char* speaker) {
    return engine::FindFirst<engine::CameraBrain>()->Live()->SceneObject()->Name().starts_with(speaker);
  };
  EXPECT_TRUE(isShown("speaker1"));
  player.Wait("花織 in speech");
  EXPECT_TRUE(isShown("speaker2"));

  float usual = engine::Camera::Main()->FieldOfView();
  player.ResizeWindow(1138, 960);
  Step(2);
  // The width stays the same while the height grows from 640 to 960, so the angle has to grow by
  // 960 / 640 = 1.5.
  EXPECT_NEAR(engine::Camera::Main()->FieldOfView() / usual, 1.5f, 0.05f) << "a tall window cuts off no side";
  player.ResizeWindow(1138, 640);

  // The touch falls in the second line. The third must still be spoken, but with the camera back
  // exactly at rest.
  player.Tap({600, 80});
  player.Wait("いろは in speech");
  EXPECT_EQ(flights->CurrentFlyThroughKind(), FlyThroughKind::None);
  EXPECT_EQ(place(), rest);

  // With no flight left the camera follows the pointer, towards negative z on the left and
  // positive z on the right.
  auto aimAfterHover = [&](float x) {
    player.Hover({x, 80});
    player.Pass(1.5f);
    return engine::Camera::Main()->Transform()->Forward().z;
  };
  EXPECT_LT(aimAfterHover(100), 0);
  EXPECT_GT(aimAfterHover(900), 0);
}

}  // namespace
