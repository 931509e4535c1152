/*
 * Tests motion files from their bytes to the pose they give. The tests write clips into a
 * temporary content folder, load them as resources and play them on a body with an arm and a hand
 * below it. SetUp starts the app anew for each test and TearDown shuts it down, so objects do not
 * carry over. Time moves only by App::Step.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "engine/animation/Animator.h"
#include "engine/engine.h"
#include "engine/files/Files.h"
#include "engine/files/ParseError.h"
#include "engine/files/TestFolder.h"
#include "engine/math/Random.h"
#include "engine/testing/ExpectedErrors.h"

namespace engine {

namespace {

Quat Yaw(float degrees) { return Quat::FromEuler(0, degrees, 0); }

// The arm slides to x 2 and turns; the hand is twice its size all the time.
MotionData Reaching(float from, float to, MotionData::Ending end = MotionData::Ending::Holds) {
  // Three positions over 2 seconds stand at 0, 1 and 2, the two rotations at 0 and 2. The fixture
  // has no tail, so that bone covers a path that leads nowhere.
  return {2,
          end,
          {{"arm", {{0, 0, 0}, {0.5f, 0, 0}, {2, 0, 0}}, {Yaw(from), Yaw(to)}, {}},
           {"arm/hand", {}, {}, {{2, 2, 2}}},
           {"tail", {{1, 1, 1}}, {}, {}}}};
}

const std::string writtenClip = R"(<Clip Length="1" Wrap="Loop">
  <Track path="arm" field="LocalPosition.x" keys="0 0; 1 2 0 0"/> <Track path="arm" field="LocalEuler.z" keys="0 0; 1 9"/>
  <Event time="0.5" method="Ring"/></Clip>)";

class MotionTest : public testing::Test {
protected:
  void SetUp() override {
    std::filesystem::create_directories(_content.Path + "/Resources");
    // The fixed seed repeats the same random damage in each run, so a failing round can be found
    // again.
    App::Start({.ManualClock = true, .Seed = 1, .ContentPath = _content.Path});
    Log::ClearLines();
    _body = SceneObject::New("body");
    _arm = SceneObject::New("arm", _body->Transform())->Transform();
    _hand = SceneObject::New("hand", _arm)->Transform();
    _player = _body->Add<ClipPlayer>();
  }
  void TearDown() override { App::Shutdown(); }

  Ref<Clip> Load(const std::string& bytes, const std::string& extension = ".motion") {
    // The number gives each file its own name, so a load cannot return what an earlier one left.
    _name = "clip" + std::to_string(_files++);
    std::ofstream(_content.Path + "/Resources/" + _name + extension, std::ios::binary) << bytes;
    return Resources::Load<Clip>(_name);
  }
  void ExpectRefused(const std::string& bytes, const std::string& extension, const std::string& what) {
    Log::ClearLines();
    EXPECT_FALSE(Load(bytes, extension)) << what;
    ASSERT_EQ(Log::Lines().size(), 1u) << what;
    EXPECT_NE(Log::Lines()[0].find(_name + extension), std::string::npos) << Log::Lines()[0];
  }

  TestFolder _content;
  std::string _name;
  int _files = 0;
  Ref<SceneObject> _body;
  Ref<Transform> _arm, _hand;
  Ref<ClipPlayer> _player;
};

TEST_F(MotionTest, BonesGoFromSampleToSampleAndKeepWhatTheMotionLeavesAlone) {
  _hand->SetLocalPosition({0, 3, 0});
  _player->AddClip(Load(WriteMotion(Reaching(0, 60))), "reach");
  _player->Play("reach");
  // Second 1 is the middle sample, x 0.5, and half of the turn from 0 to 60. At 1.5 x is halfway
  // from 0.5 to 2, so 1.25.
  App::Step(1);
  EXPECT_FLOAT_EQ(_arm->LocalPosition().x, 0.5f);
  EXPECT_NEAR(_arm->LocalEuler().y, 30, 0.01f);
  App::Step(0.5f);
  EXPECT_FLOAT_EQ(_arm->LocalPosition().x, 1.25f);
  App::Step(9);
  EXPECT_FLOAT_EQ(_arm->LocalPosition().x, 2);
  EXPECT_TRUE(_player->IsPlaying("reach")) << "it holds";
  EXPECT_EQ(_hand->LocalScale(), Vec3(2, 2, 2));
  EXPECT_EQ(_hand->LocalPosition(), Vec3(0, 3, 0));

  // The hand goes with the arm, so tracks that have already moved them lose their objects while
  // the clip plays.
  DestroyNow(_arm->SceneObject());
  App::Step();
  EXPECT_EQ(Log::Lines(), std::vector<std::string>()) << "bones that are missing or gone are passed over";
}

TEST_F(MotionTest, TurnsBlendTheShortWay) {
  _player->AddClip(Load(WriteMotion(Reaching(170, 170))), "left");
  _player->AddClip(Load(WriteMotion(Reaching(-150, -150))), "right");
  _player->Play("left");
  App::Step();
  _player->CrossFade("right", 1);
  // Half of the fade: -150 is the same turn as 210, so the middle between it and 170 is 190. The
  // mean of the plain numbers would be 10.
  App::Step(0.5f);
  EXPECT_NEAR(_arm->LocalEuler().y, 190, 0.01f);

  ClipPose pose;
  _arm->SetLocalRotation(Yaw(10));
  // At second 1 of 2 the clip stands at 330, the same as -30. From 10 that is 40 back, and half of
  // it ends at -10, which is 350.
  pose.Move(*_body, Load(WriteMotion(Reaching(350, 310))), 0, 1, true, 0.5f);
  EXPECT_NEAR(_arm->LocalEuler().y, 350, 0.01f) << "half of the way from 10 to 330, as timelines blend";
}

TEST_F(MotionTest, BrokenFilesAreRefusedWithTheirName) {
  ExpectError("[clip]");
  const MotionData sound = Reaching(0, 60);
  const std::string bytes = WriteMotion(sound);
  EXPECT_EQ(ReadMotion(bytes), sound);
  for (size_t length = 0; length < bytes.size(); length++) {
    EXPECT_THROW(ReadMotion(bytes.substr(0, length)), ParseError) << length;
  }
  ExpectRefused(bytes + "x", ".motion", "too long");
  // Each entry breaks one rule of the check. The ending 3 is one past Holds; the first rotation is
  // the identity, so w = 0 takes its squared length from 1 to 0.
  std::pair<const char*, std::function<void(MotionData&)>> faults[] = {
      {"negative length", [](MotionData& m) { m.Length = -1; }},
      {"endless", [](MotionData& m) { m.Length = INFINITY; }},
      {"ending", [](MotionData& m) { m.End = static_cast<MotionData::Ending>(3); }},
      {"place", [](MotionData& m) { m.Bones[0].Positions[1].y = NAN; }},
      {"turn", [](MotionData& m) { m.Bones[0].Rotations[0].w = 0; }},
      {"size", [](MotionData& m) { m.Bones[1].Scales[0].x = INFINITY; }}};
  for (auto& [what, damage] : faults) {
    MotionData broken = sound;
    damage(broken);
    ExpectRefused(WriteMotion(broken), ".motion", what);
  }
  for (const char* text : {R"(<Clip Length="1")", R"(<Clip Length="-1"/>)", R"(<Clip Length="nan"/>)",
                           R"(<Clip Wrap="Twice"/>)", R"(<Clip><Track field="Alpha"/></Clip>)",
                           R"(<Clip><Track keys="0 1"/></Clip>)", R"(<Clip><Event time="soon"/></Clip>)"}) {
    ExpectRefused(text, ".xml", text);
  }
}

TEST_F(MotionTest, NumbersThatAFieldLacksAndLoopsOfNoTimeDoNoHarm) {
  // A frame of 1/60 second holds about 1.7e28 loops of this length, too many to count one by one.
  // Only the last track names a number that exists, so y becomes 5 and nothing else moves.
  _player->AddClip(Load(R"(<Clip Length="1e-30" Wrap="Loop"><Event time="0" method="Ring"/>
    <Track path="arm" field="LocalEuler.w" keys="0 5"/> <Track path="arm" field="LocalPosition[900000]" keys="0 5"/>
    <Track path="arm" field="LocalPosition.w" keys="0 5"/> <Track path="arm" field="LocalPosition.y" keys="0 5"/></Clip>)",
                        ".xml"),
                   "odd");
  _player->Play("odd");
  App::Step();
  App::Step();
  EXPECT_EQ(_arm->LocalPosition(), Vec3(0, 5, 0));
  EXPECT_EQ(_arm->LocalRotation(), Quat());
}

TEST_F(MotionTest, DamagedFilesPlayOrAreRefused) {
  ExpectError("[clip]");
  Log::SetFilter(LogLevel::None);
  for (auto [bytes, extension] :
       {std::pair(WriteMotion(Reaching(0, 60, MotionData::Ending::Loops)), ".motion"), {writtenClip, ".xml"}}) {
    constexpr int rounds = 1500;
    int taken = 0;
    for (int i = 0; i < rounds; i++) {
      std::string damaged = bytes;
      for (int changes = Random::Int(1, 4); changes > 0; changes--) {
        damaged[Random::Int(0, static_cast<int>(damaged.size()))] = static_cast<char>(Random::Int(0, 256));
      }
      Ref<Clip> clip = Load(damaged, extension);
      if (!clip) continue;
      taken++;
      _player->AddClip(clip, "damaged");
      _player->Play("damaged");
      App::Step(0.7f);
      ASSERT_TRUE(std::isfinite(_arm->LocalPosition().x + _arm->LocalRotation().w)) << extension << i;
    }
    // Both bounds matter: with none taken nothing was played, with all taken nothing was refused.
    EXPECT_GT(taken, 0);
    EXPECT_LT(taken, rounds);
  }
}

}  // namespace
}  // namespace engine
