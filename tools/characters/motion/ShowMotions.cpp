/*
 * Makes the motions that differ from person to person: idling, greeting, posing and habits.
 * Hand-written keys give the greetings, while the poses derive from the person's stance, with
 * empty hands put in place of those that hold the wand. The clips are made to meet: a greeting
 * begins and ends in the pose that idling sways in, and the appeal ends in the pose that its own
 * idle keeps.
 */
#include "tools/characters/motion/Acting.h"
#include "tools/characters/motion/BodyMotions.h"
#include "tools/characters/motion/Habits.h"

namespace characters {

namespace {

Moves Waving() {
  // From side -1 to 1 the hand goes from x 0.45 to 0.67 and sinks from 2.29 to 2.21, so it swings
  // in an arc; chest and head give way a little.
  auto wave = [](float side, float bounce) {
    return Posture{.Shift = {-0.03f, bounce, 0},
                   .Hips = {0, -8, 4},
                   .Spine = {2, 0, 1},
                   .Chest = {0, 0, 3 - 1.5f * side},
                   .Head = {-3, 6, 8 - 2 * side},
                   .Hand = {{0.56f + 0.11f * side, 2.25f - 0.04f * side, 0.26f}, {-0.46f, 1.46f, 0.20f}},
                   .Elbow = {{0.7f, -0.8f, 0}, {-0.7f, -0.4f, -0.5f}},
                   .Wrist = {{-25, 14, 22 * side}, {}},
                   .Shrug = {12, 0},
                   .Wand = {4, 0, 24}};
  };
  // The last key has to lie before 2.5, where ShowMotions ends a greeting. The swing narrows to
  // 0.6 there, to die down.
  return {{0.22f,
           {.Shift = {0, -0.06f, 0},
            .Spine = {5, 0, 0},
            .Head = {5, 0, 2},
            .Hand = {{0.42f, 1.72f, 0.34f}, {-0.46f, 1.42f, 0.20f}},
            .Elbow = {{0.7f, -0.8f, -0.2f}, {-0.7f, -0.4f, -0.5f}},
            .Wand = {0, 0, 20}}},
          {0.48f, wave(-1, 0)},
          {0.72f, wave(1, -0.025f)},
          {0.96f, wave(-1, -0.005f)},
          {1.20f, wave(1, -0.025f)},
          {1.44f, wave(-1, -0.005f)},
          {1.72f, wave(0.6f, -0.015f)}};
}

Moves Twirling() {
  // The left foot stays on its toes while lift raises the right one: 0.20 puts it 0.38 high and
  // 0.18 back, with 52 degrees of FootDown and 12 of Flare.
  auto turning = [](float spin, float lift) {
    return Posture{.Shift = {0, 0.04f, 0},
                   .Chest = {-4, 0, 0},
                   .Head = {-6, 14, -4},
                   .Hand = {{0.76f, 1.72f, 0.06f}, {-0.74f, 1.78f, 0.10f}},
                   .Elbow = {{0.2f, -0.7f, -0.6f}, {-0.2f, -0.7f, -0.6f}},
                   .Wrist = {{0, 20, 0}, {}},
                   .Foot = {{0.07f, 0.18f, 0}, {-0.12f, 0.18f + lift, -0.9f * lift}},
                   .FootDown = {28, 28 + 120 * lift},
                   .Wand = {0, 0, 38},
                   .Spin = spin,
                   .Flare = 60 * lift};
  };
  // A spin of 360 looks like none, but lets the turn run on from 270 instead of back. Used for two
  // keys, the pose is held from 1.28 to 1.90.
  const Posture shown{.Shift = {0.04f, -0.03f, 0},
                      .Hips = {0, 8, -6},
                      .Spine = {0, 0, 7},
                      .Head = {-3, -6, 8},
                      .Hand = {{0.66f, 1.46f, 0.18f}, {-0.62f, 1.92f, 0.26f}},
                      .Elbow = {{0.5f, -0.3f, -0.8f}, {-0.5f, -0.8f, -0.2f}},
                      .Wrist = {{0, 32, 0}, {}},
                      .Wand = {4, 0, 24},
                      .Spin = 360};
  return {{0.30f,
           {.Shift = {0, -0.09f, 0},
            .Hips = {3, -22, 0},
            .Chest = {2, -14, 0},
            .Head = {3, 16, 0},
            .Hand = {{0.20f, 1.58f, 0.36f}, {-0.58f, 1.46f, 0.02f}},
            .Elbow = {{0.8f, -0.6f, 0}, {-0.6f, -0.2f, -0.8f}},
            .Wand = {-10, 0, 30}}},
          {0.58f, turning(85, 0.20f)},
          {0.92f, turning(270, 0.22f)},
          {1.28f, shown},
          {1.90f, shown}};
}

Moves Curtsying() {
  // The right foot is behind on its toes even at depth 0, so it need not move during the bow. Full
  // depth lowers the hips from 0.02 to 0.19 and bends hips, spine and chest by 19 degrees
  // together.
  auto bowing = [](float depth) {
    return Posture{.Shift = {0, -0.02f - 0.17f * depth, -0.07f * depth},
                   .Hips = {7 * depth, 6, 0},
                   .Spine = {8 * depth, 0, 0},
                   .Chest = {4 * depth, -4, 0},
                   .Head = {-3 + 9 * depth, 0, -8},
                   .Hand = {{0.58f, 1.36f, 0.10f}, {-0.60f, 1.44f, 0.16f}},
                   .Elbow = {{0.6f, 0.1f, -0.8f}, {-0.6f, -0.1f, -0.8f}},
                   .Wrist = {{0, 30, 0}, {}},
                   .Foot = {{0.13f, Ankle, 0}, {-0.05f, 0.20f, -0.26f}},
                   .FootDown = {0, 42},
                   .Wand = {0, 0, 30},
                   .Flare = 9 * depth};
  };
  return {{0.45f, bowing(0)}, {0.95f, bowing(1)}, {1.35f, bowing(0.94f)}, {1.90f, bowing(0)}};
}

Moves Greet(Greeting greeting) {
  return greeting == Greeting::Twirl ? Twirling() : greeting == Greeting::Curtsy ? Curtsying() : Waving();
}

// Should she hold her wand all the same, it leans away from her face.
Posture Posed(const Person& person, const Arm (&arms)[2]) {
  Posture posture = WithArms(person.Stance, arms[0], arms[1]);
  // Arms are given as for the left one, so x is positive here too: a hand at 0.66 or farther out
  // leans the wand by 22, one at 0.3 or nearer by 54.
  posture.Wand.z = Mix(22.0f, 54.0f, Smooth(0.66f, 0.3f, arms[1].Hand.x));
  return posture;
}

// Nobody stands on one leg for long: the other one rests on its toes.
Posture AtEase(const Person& person) {
  Posture posture = Posed(person, person.AtEase);
  for (int i = 0; i < 2; i++) {
    // Below 0.25 a foot counts as standing and keeps its place.
    if (posture.Foot[i].y < 0.25f) continue;
    posture.Foot[i] = {posture.Foot[i].x * 0.8f, 0.19f, -0.13f};
    posture.FootDown[i] = 28;
  }
  return posture;
}

Posture Showing(const Person& person) {
  Posture posture = Posed(person, person.Showing);
  posture.Head.z *= 1.5f;
  posture.Wind *= 1.3f;
  return posture;
}

// From one pose into the other and back, to a beat that only she hears.
Postures TryingOn(const Person& person) {
  // The sign of side is the direction and its size the strength; the dip stays the same. The head
  // turns against the hips, -7 to their 13, so the face stays nearer the front.
  auto bobbing = [](Posture posture, float side) {
    posture.Shift += Vec3(0.03f * side, -0.035f, 0);
    posture.Hips.y += 13 * side;
    posture.Head += Vec3(2, -7 * side, -5 * side);
    posture.Flare = 4;
    return posture;
  };
  const Posture first = AtEase(person), second = Showing(person);
  // Begins and ends in the same pose, so the loop closes.
  return {{{0, second},
           {0.7f, bobbing(second, 1)},
           {1.3f, second},
           {2, bobbing(second, -1)},
           {2.6f, second},
           {3.4f, first},
           {4.1f, bobbing(first, 1.6f)},
           {5, bobbing(first, -1.6f)},
           {5.6f, first},
           {6.3f, second},
           {6.4f, second}}};
}

// Her weight comes down before she leans into her stance again.
Postures Behaving(const Person& person, const Habit& habit) {
  // A habit needs at least one key. If its last is at 2, she settles at 2.55 and is at ease at
  // 3.15.
  const float end = habit.Keys.back().Time;
  Moves keys = habit.Keys;
  keys.push_back({end + 0.55f, WithArms({.Shift = {0, -0.035f, 0}, .Chest = {2, 0, 0}, .Head = {4, 0, 4}},
                                        person.AtEase[0], person.AtEase[1])});
  return Through(AtEase(person), std::move(keys), {end + 1.15f, AtEase(person)});
}

}  // namespace

std::vector<Motion> ShowMotions(const Person& person) {
  const Posture atEase = AtEase(person), showing = Showing(person);
  std::vector<Motion> all{Played(motions::Idle, Swaying(atEase, 6)),
                          Played(motions::WeaponIdle, Swaying(person.Stance, 6)),
                          Played(motions::Greeting, Through(atEase, Greet(person.Greeting), {2.5f, atEase})),
                          Played(motions::Appeal, Through(CalmStance(), Greet(person.Greeting), {2.5f, showing})),
                          Played(motions::AppealIdle, Swaying(showing, 3.6f, 1.3f)),
                          Played(motions::CardIdle, TryingOn(person))};
  for (const Habit& habit : HabitsOf(person)) all.push_back(Played(habit.Motion(), Behaving(person, habit)));
  return all;
}

}  // namespace characters
