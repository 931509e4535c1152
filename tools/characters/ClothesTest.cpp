/*
 * Checks that skirts stay near their rest through sudden moves, turns and scaling, and through all
 * motions of the cast, at a quick and a slow frame rate. Pass drives a move frame by frame and
 * returns the furthest turn that any frame showed, which the tests hold against one limit.
 */
#include "game/puppet/model/swing/SkirtCheck.h"
#include "tools/characters/CastTest.h"

namespace {

using namespace engine;

constexpr float MostDegrees = 20;

// Skirts hang, whatever happens to who wears them, and also on a slow machine. By numbers alone.
class ClothesTest : public CastTest {
protected:
  using Move = std::function<void(float share)>;

  // Gives by how far a skirt's joint has turned at most, in degrees from its rest.
  float Pass(
      float seconds, float framesASecond, const Move& move = [](float) {}) {
    float most = 0;
    // At least one frame always runs, so a move of 0 seconds happens at once with a share of 1. At
    // 12 frames a second, 0.15 seconds round to 2 frames with shares 0.5 and 1.
    const long frames = std::max(1l, std::lround(seconds * framesASecond));
    for (long i = 1; i <= frames; i++) {
      // Moves first and steps after, so the turn measured in this frame already answers the move.
      move(static_cast<float>(i) / frames);
      App::Step(1 / framesASecond);
      most = std::max(most, FurthestSkirtTurn().Degrees);
    }
    return most;
  }
};

TEST_F(ClothesTest, SkirtsHangThroughMovesTurnsAndReturns) {
  // The cases capture this by reference and are built before anyone is shown; it is set anew for
  // each costume.
  Ref<Transform> girl;
  auto walk = [&](float share) { girl->SetPosition({1.8f * share, 0, 0}); };
  const struct {
    const char* Name;
    float Seconds;
    Move Act;
  } cases[] = {
      {"she stands elsewhere", 0,
       [&](float) {
         girl->SetPosition({-3, 1, 2});
       }},
      {"she looks the other way", 0,
       [&](float) {
         girl->SetEuler({0, 180, 0});
       }},
      {"she grows and shrinks", 0.3f, [&](float share) { girl->SetLocalScale(Vec3(1, 1, 1) * (share < 1 ? 3 : 1)); }},
      {"she comes back in another place and pose", 0.4f,
       [&](float share) {
         // Hidden until the last frame and then shown in the new place: at 12 frames a second, 4
         // frames hidden and the fifth visible.
         share < 1 ? _puppet->Hide() : _puppet->Show();
         girl->SetPosition({-1.27f, -0.9f, -0.3f});
         girl->SetEuler({0, 158, 0});
         if (share == 1) _puppet->PlayOneShotMotion(Motion("ch@bow_o"));
       }},
      {"she turns to the winner's camera", 0.3f,
       [&](float share) {
         girl->SetEuler({0, 180 * share, 0});
       }},
      {"she runs", 0.6f, walk},
      {"she dashes", 0.15f, walk},
      {"she falls from the sky", 0.6f,
       [&](float share) {
         girl->SetPosition({0, 3 - 3 * share * share, 0});
       }},
  };
  // The longest and the shortest skirt, coat tails, and an imp.
  for (const char* costume : {"c_ur01", "c_unw09", "c_ur0c", "en_imp02"}) {
    ShowCostume(costume);
    girl = _puppet->Transform();
    for (float framesASecond : {60, 12}) {
      SCOPED_TRACE(costume + (" " + std::to_string(framesASecond)));
      for (auto& c : cases) {
        // Lets the skirt settle after the case before. She stays where that one left her, so the
        // next move starts from there.
        Pass(1, framesASecond);
        EXPECT_LT(std::max(Pass(c.Seconds, framesASecond, c.Act), Pass(0.5f, framesASecond)), MostDegrees) << c.Name;
      }
    }
    // A lower bound, since a stiff skirt would pass every check above.
    EXPECT_GT(Pass(1.5f, 60, walk), 6) << "they still swing";
  }
}

TEST_F(ClothesTest, SkirtsHangInEachMotionOnASlowMachine) {
  ForEachOwnerOfMotions([&](const std::string& owner) {
    for (const std::string& name : MotionsOf(owner)) {
      const Ref<Clip> clip = Motion(name);
      _puppet->PlayOneShotMotion(clip);
      // Long clips are cut at 3 seconds, so a motion takes at most 36 frames.
      EXPECT_LT(Pass(std::min(clip->Length(), 3.0f), 12), MostDegrees) << name;
    }
  });
}

}  // namespace
