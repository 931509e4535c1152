/*
 * Tests the gallery figures in a running engine: their bones and shapes, the smoothness of their
 * motions, the swing of hair and clothes, and breathing and blinking. Show puts one figure in
 * place of the last, Pass steps the app frame by frame, and a callback measures after each step.
 * Every test starts the app anew and also fails if a warning was logged on the way.
 */
#include <gtest/gtest.h>

#include <set>

#include "engine/animation/ClipPlayer.h"
#include "engine/render/SkinnedRenderer.h"
#include "game/gallery/GalleryFigure.h"
#include "game/net/records/Kinds.h"
#include "game/puppet/model/SwingDynamicBone.h"

namespace engine {

namespace {

std::vector<std::string> People() {
  std::vector<std::string> names{"en01"};
  for (auto kind : EnumValues<CorvaneServer::CharacterKind>()) {
    names.emplace_back(NameOf(kind));
    // Lowers the first letter to match the folder names, as "Iroha" becomes "iroha". It adds 32 to
    // the character, so the name must begin with an ASCII capital.
    names.back()[0] += 'a' - 'A';
  }
  return names;
}

// Used where only the skeleton and the motions matter; the tests of faces and costumes keep to
// People.
std::vector<std::string> Everybody() {
  std::vector<std::string> names = People();
  names.push_back("drake");
  return names;
}

const std::string Chest = "Joint_root/hips/spine/chest", Head = Chest + "/neck/head";
constexpr int HandDepth = 8;

class CharacterTest : public testing::Test {
protected:
  void SetUp() override {
    // The clock moves only when the app is stepped and the seed is fixed, so each run sees the
    // same frames.
    App::Start({.ManualClock = true, .Seed = 1, .ContentPath = "build/content"});
    // Drops what the start itself logged, so that TearDown judges the test alone.
    Log::ClearLines();
    Log::SetFilter(LogLevel::Warning);
  }
  void TearDown() override {
    // Has to come before the shutdown, while the log still holds the lines of this test.
    EXPECT_EQ(Log::Lines(), std::vector<std::string>());
    App::Shutdown();
  }

  // In place of the last one.
  void Show(const std::string& name) {
    // The old figure goes before the new one is cloned, so the two never share the scene. On the
    // first call the reference is still empty.
    DestroyNow(_object);
    _figure = Clone(Resources::Load<GalleryFigure>("character/" + name + "/figure"));
    _object = _figure->SceneObject();
    _motions = _object->Get<ClipPlayer>();
    // Gives the new figure half a second to settle into its pose before anything is measured.
    Pass(0.5f);
  }
  Ref<Transform> Bone(const std::string& path) const { return _object->Transform()->Find(path); }
  static void Pass(
      float seconds, const Action& eachFrame = [] {}) {
    // Counts 60 steps to a second and rounds up: 0.5 seconds are 30 steps, and 0.01 seconds still
    // make one. The callback runs after the step and so sees the new pose.
    for (int i = 0; i < seconds * 60; i++) {
      App::Step();
      eachFrame();
    }
  }

  Ref<SceneObject> _object;
  Ref<GalleryFigure> _figure;
  Ref<ClipPlayer> _motions;
};

TEST_F(CharacterTest, EachHasAllThatPuppetsLookFor) {
  for (const std::string& name : People()) {
    SCOPED_TRACE(name);
    Show(name);
    for (std::string side : {"_L", "_R"}) {
      std::string hand = Chest + "/shoulder" + side + "/upper_arm" + side + "/forearm" + side + "/hand" + side;
      for (std::string path :
           {hand + "/weapon" + side, hand + "/little" + side + "_1/little" + side + "_2/little" + side + "_3",
            "Joint_root/hips/thigh" + side + "/shin" + side + "/foot" + side + "/foot_stamp" + side,
            Chest + "/breast" + side, Head + "/face/look_eye" + side + "_grp/irs" + side + "_mesh",
            Head + "/face/look_eye" + side + "_grp/hig" + side + "_mesh"}) {
        EXPECT_TRUE(Bone(path)) << path;
      }
    }
    for (std::string path : {Head + "/look_target_puppet", Head + "/hair/GrassC", Head + "/hair/TopRb"}) {
      EXPECT_TRUE(Bone(path)) << path;
    }
    EXPECT_TRUE(Bone("TargetTransferObject"));
    // Names must be unique in the whole figure, not just among siblings.
    std::set<std::string> objects;
    for (auto& transform : _object->GetBelow<Transform>(true)) {
      EXPECT_TRUE(objects.insert(transform->SceneObject()->Name()).second) << transform->SceneObject()->Name();
    }

    std::map<std::string, std::vector<std::string>> shapes;
    for (auto& renderer : _object->GetBelow<SkinnedRenderer>(true)) {
      for (int i = 0; i < renderer->ShapeCount(); i++) {
        std::string shape = renderer->ShapeName(i);
        // Groups shapes by the part before the dot: "eye_grp.closed" goes under "eye_grp".
        shapes[shape.substr(0, shape.find('.'))].push_back(shape);
      }
    }
    // Compared before the lookups below, because operator[] would add a group that is missing and
    // change the count.
    EXPECT_EQ(shapes.size(), 7u);
    EXPECT_EQ(shapes["eye_grp"].at(0), "eye_grp.closed");
    // The places matter, not just the names: the test of blinking reads shapes 0 and 21 by number.
    EXPECT_EQ(shapes["mouth_grp"].at(21), "mouth_grp.speaking");
    // Takes one body as the measure for all, so a change to the skeleton has to reach every person
    // at once.
    EXPECT_EQ(Resources::Load<Mesh>("character/" + name + "/body")->Data()->Bones,
              Resources::Load<Mesh>("character/iroha/body")->Data()->Bones)
        << "a costume fits every body";
  }
}

// Each motion as a battle plays it: out of the idle and on into its loop.
TEST_F(CharacterTest, MotionsNeitherJumpNorSinkIntoTheFloor) {
  for (const std::string& name : Everybody()) {
    Show(name);
    std::vector<Ref<Transform>> bones, stamps;
    for (auto& bone : Bone("Joint_root")->SceneObject()->GetBelow<Transform>()) {
      if (bone->SceneObject()->Name().starts_with("foot_stamp")) stamps.push_back(bone);
      bool isFinger = bone->Depth() > HandDepth;  // their three joints add up
      // Swinging bones are left out, as the simulation and not the clip turns them.
      if (!isFinger && !bone->SceneObject()->Get<SwingDynamicBone>()) bones.push_back(bone);
    }
    for (std::string motion : {"appeal", "attack", "cast", "hit", "victory", "walk", "fall"}) {
      SCOPED_TRACE(name + " " + motion);
      std::vector<Quat> before;
      // Taken while she still idles, so the first frame also measures the step from the idle into
      // the motion.
      for (auto& bone : bones) before.push_back(bone->Rotation());
      std::pair<float, std::string> fastest;
      float lowest = 0;
      _figure->Play(motion, motion == "fall" ? "down" : "idle");
      // Goes on for 0.3 seconds after the clip ends, to catch a jump on the way into what follows.
      Pass(_motions->State(motion)->Length() + 0.3f, [&] {
        for (size_t i = 0; i < bones.size(); i++) {
          // std::exchange returns the rotation of the last frame and stores the current one for
          // the next.
          float turned = Angle(std::exchange(before[i], bones[i]->Rotation()), bones[i]->Rotation());
          if (turned > fastest.first) fastest = {turned, bones[i]->SceneObject()->Name()};
        }
        for (auto& stamp : stamps) lowest = std::min(lowest, stamp->Position().y);
      });
      EXPECT_GT(fastest.first, 0.2f) << "it moves";
      EXPECT_LT(fastest.first, 40) << "degrees in one frame: " << fastest.second;
      EXPECT_GT(lowest, -0.04f);
      // Walking goes on by itself, although "idle" was named as its successor; the others must
      // have moved on by now.
      EXPECT_TRUE(_motions->IsPlaying(motion == "fall" ? "down" : motion == "walk" ? "walk" : "idle"));
    }
  }
}

TEST_F(CharacterTest, HairSkirtAndRibbonsTrailAndComeBack) {
  Show("aka");
  // Without a motion the tips come to rest, and only the push below can displace them.
  _motions->Stop();
  Pass(2);
  std::vector<Ref<Transform>> tips;
  for (auto& bone : _object->GetBelow<SwingDynamicBone>()) {
    if (bone->Transform()->ChildCount() == 0) tips.push_back(bone->Transform());
  }
  auto places = [&] {
    std::map<std::string, Vec3> found;
    for (auto& tip : tips) found[tip->SceneObject()->Name()] = _object->Transform()->ToLocal(tip->Position());
    return found;
  };
  auto rest = places();
  // 0.3 seconds are 18 steps of 0.03, which moves her 0.54 forward.
  Pass(0.3f, [&] { _object->Transform()->SetPosition(_object->Transform()->Position() + Vec3(0, 0, 0.03f)); });
  std::map<std::string, float> behind;
  for (auto& [tip, place] : places()) {
    // The reference starts at 0 for a new kind, so tips that run ahead never make the lag
    // negative.
    float& most = behind[tip.substr(0, tip.find('_'))];
    most = std::max(most, rest[tip].z - place.z);
  }
  for (const char* kind : {"hair", "skirt", "ribbon"}) EXPECT_GT(behind[kind], 0.015f) << kind;
  Pass(2);
  for (auto& [tip, place] : places()) EXPECT_LT(Distance(place, rest[tip]), 0.002f) << tip;
}

TEST_F(CharacterTest, BreathingAndBlinkingGoOnWhateverSheDoes) {
  Show("iroha");
  auto eyes = Bone(Head + "/face/eye_mesh")->SceneObject()->Get<SkinnedRenderer>();
  auto mouth = Bone(Head + "/face/mouth_mesh")->SceneObject()->Get<SkinnedRenderer>();
  // The pairs set a standing, a walking and a lying motion against three expressions, of which
  // only one moves the lips.
  for (auto [motion, expression] : {std::pair("idle", "rest"), {"walk", "talking"}, {"down", "sad"}}) {
    SCOPED_TRACE(motion);
    _figure->Play(motion);
    _figure->Express(expression);
    Pass(0.5f);
    std::set<long> lids, lips, heights;
    Pass(7, [&] {
      // Rounds the weight to steps of 50: 20 gives 0, 50 gives 1 and 90 gives 2. All three must
      // turn up, so a lid has to pass through the middle and not snap shut.
      lids.insert(std::lround(eyes->Shape(0) / 50));
      lips.insert(std::lround(mouth->Shape(21) / 50));
      // In thousandths, so that the small rise and fall of the chest shows as several different
      // heights.
      heights.insert(std::lround(Bone(Chest)->Position().y * 1000));
    });
    EXPECT_EQ(lids, (std::set<long>{0, 1, 2}));
    // The cast to std::string compares the text; two plain character pointers would compare
    // addresses.
    EXPECT_EQ(lips.size() > 1, expression == std::string("talking"));
    EXPECT_GT(heights.size(), 3u);
  }
}

}  // namespace
}  // namespace engine
