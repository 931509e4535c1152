/*
 * Makes the motions that people share: gestures for talking, walking, running, and the fall with
 * its landing. Small functions turn one or two numbers, such as a side, a depth or a place in the
 * round, into a whole posture; keys or a loop then run through those numbers. Hands come from the
 * arms through WithArms, except in Walking, which sets hands and wand itself. Clips that follow
 * each other share the posture where they meet, so a change to one end has to be made to the
 * other.
 */
#include "tools/characters/motion/Acting.h"
#include "tools/characters/motion/BodyMotions.h"

namespace characters {

namespace {

// WithArms replaces the arms and the hold of the trunk it gets, so a full stance may be passed for
// its trunk alone, as for lifting below.
Posture Gesture(const Posture& trunk, const Arm& left = arms::Hanging, const Arm& right = arms::Hanging) {
  return WithArms(trunk, left, right);
}

// length has to lie after the last key; the time between them is her way back to calm.
Postures Once(Moves keys, float length) { return Through(CalmStance(), std::move(keys), {length, CalmStance()}); }

Postures Nodding() {
  // A depth below 0 lifts the head: -0.2 gives -3 degrees, before the nod of 15.
  auto nod = [](float depth) {
    return Gesture({.Shift = {0, -0.012f - 0.02f * depth, 0}, .Spine = {3 * depth, 0, 0}, .Head = {15 * depth, 0, 2}});
  };
  return Once({{0.14f, nod(-0.2f)}, {0.36f, nod(1)}, {0.58f, nod(0)}, {0.80f, nod(0.7f)}}, 1.25f);
}

Postures Shaking() {
  auto shake = [](float side) {
    return Gesture({.Shift = {0, -0.02f, -0.02f}, .Chest = {1, 4 * side, 0}, .Head = {5, 22 * side, 0}}, arms::Flared,
                   arms::Flared);
  };
  return Once({{0.22f, shake(1)}, {0.46f, shake(-1)}, {0.70f, shake(0.8f)}, {0.94f, shake(-0.5f)}}, 1.4f);
}

// Hands at her heart, from one side to the other.
Postures Rejoicing() {
  auto glad = [](float side, float dip) {
    return Gesture({.Shift = {0.05f * side, -0.015f - dip, 0},
                    .Hips = {0, 0, -3 * side},
                    .Chest = {-2, 4 * side, 3 * side},
                    .Head = {-3, 0, 14 * side}},
                   arms::AtHeart, arms::AtHeart);
  };
  return Once({{0.26f, glad(0, 0.05f)},
               {0.46f, glad(1, 0)},
               {0.66f, glad(0, 0.05f)},
               {0.86f, glad(-1, 0)},
               {1.06f, glad(0, 0.04f)},
               {1.26f, glad(0.7f, 0)},
               {1.54f, glad(1.2f, 0.02f)}},
              2);
}

// An open hand, and a nod.
Postures Inviting() {
  auto invite = [](float nod, float further = 0) {
    return Gesture({.Shift = {0.03f, -0.02f - 0.02f * nod, 0.02f},
                    .Hips = {3, 5, -2},
                    .Chest = {2, 0, -3},
                    .Head = {13 * nod - 3, 4, -7 - 7 * further}},
                   Moved(arms::Offering, Vec3(0.05f, -0.10f, 0) * further), arms::Flared);
  };
  return Once({{0.32f, invite(0)}, {0.56f, invite(1)}, {0.80f, invite(0)}, {1.30f, invite(0.2f, 1)}}, 1.9f);
}

// Over side -1 to 1 the hand goes from 0.46 to 0.66 outward and from 2.28 down to 2.20. Side 0 is
// the middle, where wave-start_o, wave_l and wave-end_o meet.
Posture Wave(float side) {
  Arm arm = arms::Greeting;
  arm.Hand += Vec3(0.10f * side, 0.04f - 0.04f * side, 0);
  arm.Wrist.z = 22 * side;
  return Gesture({.Shift = {-0.03f, -0.02f - 0.01f * side, 0},
                  .Hips = {0, -6, 3},
                  .Chest = {0, 0, 3 - 1.5f * side},
                  .Head = {-3, 6, 8 - 2 * side}},
                 arm, arms::Flared);
}

Postures Bowing() {
  auto bow = [](float depth) {
    return Gesture({.Shift = {0, -0.02f, -0.12f * depth},
                    .Hips = {20 * depth, 0, 0},
                    .Spine = {8 * depth, 0, 0},
                    .Head = {8 * depth, 0, 0}},
                   arms::Folded, arms::Folded);
  };
  return Once({{0.32f, bow(0)}, {0.80f, bow(1)}, {1.25f, bow(0.86f)}, {1.70f, bow(0)}}, 2.2f);
}

// The head turns one way and tilts the other: side 1 gives 9 and -6 degrees, side -1 gives -9 and
// 14.
Posture Pondering(float side) {
  return Gesture(
      {.Shift = {0.03f, -0.02f, 0}, .Hips = {0, 6, -4}, .Chest = {0, 0, 4}, .Head = {-5, 9 * side, 4 - 10 * side}},
      {{0.02f, 1.58f, 0.30f}, {0.9f, -0.6f, 0}, {}}, arms::AtChin);
}

Postures Cheering() {
  const Posture crouched =
      Gesture({.Shift = {0, -0.17f, -0.04f}, .Hips = {8, 0, 0}, .Head = {4, 0, 0}}, arms::Eager, arms::Eager);
  // Feet do not follow the hips, so they get a height of their own, and more of it, to tuck the
  // legs: a jump of 0.30 raises them by 0.45 and 0.39 and points them down by 51 degrees. At 0
  // they stand flat, which serves for the landing.
  auto up = [](float height, float tilt) {
    return Gesture(
        {.Shift = {0, height, 0},
         .Chest = {-5, 0, 0},
         .Head = {-8, 0, tilt},
         .Foot = {{0.13f, Ankle + 1.5f * height, -0.6f * height}, {-0.13f, Ankle + 1.3f * height, -0.4f * height}},
         .FootDown = {170 * height, 170 * height}},
        arms::Raised, arms::Raised);
  };
  Posture landed = up(0, 0);
  landed.Shift.y = -0.12f;
  landed.Flare = 6;
  return Once({{0.28f, crouched},
               {0.56f, up(0.30f, 6)},
               {0.80f, landed},
               {1.04f, up(0.22f, -6)},
               {1.28f, landed},
               {1.55f, crouched}},
              2);
}

Posture HoldingStance() {
  return Gesture({.Shift = {0.02f, -0.015f, 0}, .Hips = {0, 6, -3}, .Head = {2, 4, 5}}, arms::Carrying);
}

// Her hands go to her cheeks, but what she holds stays low: it would hide her face.
Postures Starting(bool isHolding) {
  // hop lifts hips and feet together, the hips 0.04 less, so the knees stay bent: 0.12 puts the
  // hips at 0.08. calm lets the hands sink and the head come forward from -5 to 1. If she holds
  // something, just the right hand goes up.
  auto start = [&](float hop, float calm = 0) {
    const Arm hand = Moved(arms::AtCheek, Vec3(-0.04f, -0.07f, 0) * calm);
    return Gesture({.Shift = {0, hop - 0.04f, -0.09f + 0.05f * calm},
                    .Hips = {-5, 0, 0},
                    .Chest = {-3, 0, 0},
                    .Head = {-5 + 6 * calm, 0, 4 - 13 * calm},
                    .Foot = {{0.13f, Ankle + hop, 0}, {-0.13f, Ankle + hop, 0}},
                    .FootDown = {200 * hop, 200 * hop}},
                   isHolding ? arms::Carrying : hand, hand);
  };
  const Posture stance = isHolding ? HoldingStance() : CalmStance();
  return Through(stance, {{0.2f, start(0.12f)}, {0.38f, start(0)}, {1, start(0, 1)}}, {1.5f, stance});
}

// She sinks like a leaf.
Posture Floating(float turn, float height) {
  // The feet pedal a quarter of a round apart from the sway. Turn 0 and 1 give the same posture,
  // as a loop needs. height is added to the feet too, since they are placed in the room and would
  // stay below.
  const float side = std::sin(2 * Pi * turn), pedal = std::cos(2 * Pi * turn);
  return Gesture(
      {.Shift = {0.04f * side, height, 0},
       .Hips = {4, 6 * side, -3 * side},
       .Head = {8, 0, 5 * side},
       .Foot = {{0.10f, height + 0.24f + 0.05f * pedal, -0.10f}, {-0.10f, height + 0.28f - 0.05f * pedal, -0.20f}},
       .FootDown = {40, 52},
       .Flare = 7 + 2 * pedal},
      arms::Spread, arms::Spread);
}

// seconds is the time of the fall; the landing takes 0.8 more. From 3 in 1.5 she is at 0.9 after
// 0.825 and touches down at 1.5, toes first. From 0.5 she sets out with Floating(0, 0.5), just
// where gacha-fall_l begins and ends.
Postures Landing(float height, float seconds) {
  const Posture touching = Gesture({.Shift = {0, 0.05f, 0},
                                    .Head = {8, 0, 0},
                                    .Foot = {{0.12f, 0.19f, 0}, {-0.12f, 0.21f, -0.04f}},
                                    .FootDown = {28, 32},
                                    .Flare = 8},
                                   arms::Spread, arms::Spread);
  const Posture down = Gesture({.Shift = {0, -0.24f, -0.06f}, .Hips = {10, 0, 0}, .Head = {6, 0, 0}, .Flare = 10},
                               arms::Flared, arms::Flared);
  return {{{0, Floating(0, height)},
           {0.55f * seconds, Floating(0.25f, 0.3f * height)},
           {seconds, touching},
           {seconds + 0.22f, down},
           {seconds + 0.72f, CalmStance()},
           {seconds + 0.8f, CalmStance()}}};
}

// Where a foot is in its round, which it begins on the floor.
struct Step {
  // The feet are half a round apart. On the floor a foot goes back at constant speed, as the
  // ground does under her; in flight it swings forward, slow at both ends. With onFloor 0.4 and
  // turn 0.2, the left has Own 0.2 and the right 0.7, a Flight of 0.5, and both have Ahead 0: they
  // pass each other.
  Step(float turn, int foot, float onFloor)
      : Own(std::fmod(turn + 0.5f * static_cast<float>(foot), 1.0f)),
        Flight(std::max(0.0f, (Own - onFloor) / (1 - onFloor))),
        Ahead(Own < onFloor ? 1 - 2 * Own / onFloor : -std::cos(Pi * Flight)) {}

  // Flight is computed from Own, and Ahead from both, so this order of declaration has to stay.
  float Own, Flight;
  float Ahead;  // -1…1
};

// On the spot: who is moved 0.53 m a second has a foot that stands still.
constexpr float WalkLength = 0.9f;

Posture Walking(float turn) {
  // With more than half of the round on the floor, both feet stand for a moment at each change;
  // with less, as in RunningAway, both are in the air.
  constexpr float stride = 0.27f, onFloor = 0.56f;
  // At turn 0 the left foot is foremost; the hips turn with it by -7, spine and chest against it
  // by 4 and 6. At 0.25 the left foot carries her and the body shifts over it.
  const float swing = std::cos(2 * Pi * turn), side = std::sin(2 * Pi * turn);
  Posture posture{.Shift = {0.022f * side, -0.032f - 0.020f * std::cos(4 * Pi * turn - 0.5f), 0},
                  .Hips = {2, -7 * swing, 2.5f * side},
                  .Spine = {0, 4 * swing, -1.5f * side},
                  .Chest = {0, 6 * swing, -1.5f * side},
                  .Head = {-2 + std::sin(4 * Pi * turn - 1), -2.5f * swing, 2 * side},
                  .Hand = {{0.52f, 1.38f, 0.06f - 0.22f * swing}, {-0.48f, 1.50f, 0.26f + 0.08f * swing}},
                  .Elbow = {{0.5f, 0, -0.9f}, {-0.6f, -0.4f, -0.6f}},
                  .Wrist = {{0, 22, 0}, {}},
                  .FootOut = {6, -6},
                  .Wand = {10 - 5 * swing, 0, 22}};
  for (int i = 0; i < 2; i++) {
    const Step step(turn, i, onFloor);
    // The heel rises from 0.36 on, before the foot leaves the floor at 0.56, and is down again by
    // 0.92.
    float heel = Smooth(0.36f, 0.62f, step.Own) * (1 - Smooth(0.62f, 0.92f, step.Own));
    // This is 1 at both ends of the round, so the foot does not jump where it closes, and she
    // lands on her heel.
    float toes = Smooth(0.78f, 1, step.Own) + 1 - Smooth(0, 0.12f, step.Own);
    posture.Foot[i] = {i == 0 ? 0.11f : -0.11f, Ankle + 0.08f * heel + 0.06f * std::sin(Pi * step.Flight),
                       stride * step.Ahead};
    posture.FootDown[i] = 38 * heel - 14 * toes;
  }
  return posture;
}

// With something dear before the chest. Who is moved 1.7 m a second has a foot that stands still.
constexpr float RunLength = 0.56f;

Posture RunningAway(float turn) {
  constexpr float stride = 0.38f, onFloor = 0.40f;
  const float swing = std::cos(2 * Pi * turn), side = std::sin(2 * Pi * turn);
  Posture posture = WithArms({.Shift = {0.015f * side, -0.05f - 0.05f * std::cos(4 * Pi * turn - 0.8f), 0},
                              .Hips = {11, -9 * swing, 3 * side},
                              .Chest = {5, 7 * swing, -2 * side},
                              .Head = {-12 + 2 * std::sin(4 * Pi * turn), -3 * swing, 2 * side}},
                             arms::Carrying, arms::Folded);
  for (int i = 0; i < 2; i++) {
    const Step step(turn, i, onFloor);
    const float lift = std::sin(Pi * step.Flight);
    posture.Foot[i] = {i == 0 ? 0.09f : -0.09f, Ankle + 0.34f * lift, stride * step.Ahead};
    posture.FootDown[i] = 110 * lift * (1 - step.Flight) - 12 * Smooth(0.8f, 1, step.Own);
  }
  return posture;
}

}  // namespace

Posture CalmStance() { return Gesture({.Shift = {0, -0.012f, 0}, .Head = {0, 0, 3}}); }

std::vector<Motion> TalkMotions() {
  // Side 1 is where think-start_o ends, think_l begins, since the cosine of 0 is 1, and
  // think-end_o sets out.
  const Posture calm = CalmStance(), thinking = Pondering(1);
  const Posture lifting = Gesture(calm, arms::Eager, arms::Hanging);
  return {
      Played(motions::EpisodeIdle, Swaying(calm, 6)),
      Played("hold_l", Swaying(HoldingStance(), 6)),
      Played("hold-right_l", Swaying(Gesture({.Shift = {-0.02f, -0.015f, 0}, .Hips = {0, -6, 3}, .Head = {2, -4, -5}},
                                             arms::Hanging, arms::Carrying),
                                     6)),
      Looped("walk_l", WalkLength, Walking),
      Looped("run_l", RunLength, RunningAway),
      Played("nod_o", Nodding()),
      Played("shake_o", Shaking()),
      Played("bow_o", Bowing()),
      Played("glad_o", Rejoicing()),
      Played("invite_o", Inviting()),
      Played("cheer_o", Cheering()),
      Played("surprise_o", Starting(false)),
      Played("hold-surprise_o", Starting(true)),
      Played("wave_o", Once({{0.22f, lifting},
                             {0.46f, Wave(-1)},
                             {0.70f, Wave(1)},
                             {0.94f, Wave(-1)},
                             {1.18f, Wave(1)},
                             {1.42f, Wave(0)},
                             {1.68f, lifting}},
                            2.1f)),
      Played("wave-start_o", Through(calm, {{0.22f, lifting}}, {0.55f, Wave(0)})),
      Looped("wave_l", 0.5f, [](float turn) { return Wave(std::sin(2 * Pi * turn)); }),
      Played("wave-end_o", Through(Wave(0), {{0.26f, lifting}}, {0.7f, calm})),
      Played(
          "think_o",
          Once({{0.5f, Pondering(0.7f)}, {1, Pondering(1.2f)}, {1.6f, Pondering(-0.7f)}, {2, Pondering(-1.2f)}}, 2.6f)),
      Played("think-start_o", Through(calm, {{0.45f, thinking}}, {0.6f, thinking})),
      Looped("think_l", 3.2f, [](float turn) { return Pondering(std::cos(2 * Pi * turn)); }),
      Played("think-end_o",
             Through(thinking,
                     {{0.3f, Gesture({.Shift = {0, -0.05f, 0}, .Head = {-7, 0, 0}}, arms::Hanging, arms::Eager)}},
                     {0.9f, calm})),
      Played("gacha_o", Landing(3, 1.5f)),
      Looped(motions::GachaFall, 1.6f, [](float turn) { return Floating(turn, 0.5f); }),
      Played(motions::GachaLanding, Landing(0.5f, 0.4f))};
}

}  // namespace characters
