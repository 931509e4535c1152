/*
 * Builds the motions that a creature can play from short lists of timed bearings. The helpers
 * return a single pose or a whole list of keys; Creature::Motions joins them with a name and a
 * length, and takes the name of the idle, the hover height and the attack from the creature at
 * hand. Nothing is posed while the list is made: a Motion keeps its keys, and when asked for a
 * time it looks up the bearing for that moment and hands it to Pose.
 */
#include "tools/characters/creatures/Creature.h"
#include "tools/characters/motion/MotionNames.h"

namespace characters {

namespace {

Bearings LookingAbout() {
  const Bearing left{.Hips = {0, 3, -2}, .Head = {0, 9, 5}}, right{.Hips = {0, -3, 2}, .Head = {-2, -8, -4}};
  Bearing blinking = left;
  blinking.Eyes = 0;
  return {{{0, {}}, {1.2f, left}, {1.7f, left}, {1.8f, blinking}, {1.92f, left}, {3.4f, right}, {4.8f, {}}}};
}

const Bearing alarmed{.Shift = {0, 0.02f, -0.20f},
                      .Hips = {-15, 0, 4},
                      .Head = {-12, 10, 8},
                      .Jaw = 18,
                      .Eyes = 0,
                      .Arms = 60,
                      .Wings = 30,
                      .Legs = 14,
                      .Airborne = 0.6f};

// The hover is taken off the height, so that a floating creature comes down to sleep: a hover of
// 0.3 gives a Shift of -0.45, no hover gives -0.15.
Bearing Dozing(float hover, float sway) {
  return {.Shift = {0, -0.15f - hover, -0.14f},
          .Hips = {-12, 0, 2 * sway},
          .Chest = {14, 0, 0},
          .Head = {12, 0, 9 * sway},
          .Jaw = 8,
          .Eyes = 0,
          .Arms = -24,
          .Wings = -34,
          .Flutter = 1,
          .Legs = 44,
          .Airborne = 0.8f,
          .Wag = 3};
}

Bearings Breath(const Bearing& crouched) {
  const Bearing full{.Shift = {0, 0.05f, -0.08f},
                     .Hips = {-8, 0, 0},
                     .Chest = {-9, 0, 0},
                     .Head = {-16, 0, 0},
                     .Jaw = 0,
                     .Eyes = 0,
                     .Arms = 40,
                     .Wings = 30,
                     .Flutter = 3};
  auto blowing = [](float side) {
    return Bearing{.Shift = {0, -0.06f, 0.10f},
                   .Hips = {12, 0, 0},
                   .Chest = {8, 0, 0},
                   .Head = {-20, 9 * side, 0},
                   .Jaw = 34,
                   .Eyes = 0.7f,
                   .Arms = -10,
                   .Wings = 8,
                   .Flutter = 16};
  };
  return {
      {{0, {}}, {0.36f, crouched}, {1.1f, full}, {1.5f, full}, {1.72f, blowing(1)}, {2.15f, blowing(-1)}, {2.6f, {}}}};
}

// Side and ahead are the two parts of a lean. Breakdown steps them through (0, 1), (1, 0), (0,
// -1), (-1, 0) and back to (0, 1), so the body circles and the loop closes.
Bearing Reeling(float side, float ahead) {
  return {.Shift = {0.05f * side, -0.05f, 0},
          .Hips = {4 * ahead, 0, -6 * side},
          .Head = {9 * ahead, 0, -12 * side},
          .Jaw = 12,
          .Eyes = 0.35f,
          .Arms = -18,
          .Wings = -20,
          .Flutter = 3,
          .Wag = 4};
}

Bearing Cheerful(float side) {
  return {.Hips = {5, 0, 4 * side},
          .Head = {-6, 0, 15 * side},
          .Jaw = 18,
          .Arms = 55,
          .Wings = 12,
          .Flutter = 18,
          .Wag = 30};
}

}  // namespace

const Bearing Creature::Crouched{
    .Shift = {0, -0.12f, 0}, .Chest = {9, 0, 0}, .Head = {6, 0, 0}, .Eyes = 0.1f, .Wings = 24};

Bearing Creature::Flying(float height, float tilt) {
  return {.Shift = {0, height, 0},
          .Hips = {-4, 0, tilt},
          .Head = {-8, 0, tilt},
          .Jaw = 22,
          .Eyes = 0.9f,
          .Arms = 50,
          .Wings = 14,
          .Flutter = 30,
          .Legs = -24,
          .Airborne = 1,
          .Wag = 24};
}

// The closures hold a copy of their keys but a plain pointer to the creature, which must therefore
// outlive the motions it returns.
std::vector<Motion> Creature::Motions() const {
  auto played = [this](const char* name, const Bearings& keys) {
    return Motion{name, keys.Length(), [keys, this](float time) { return Pose(keys.At(time), {time, keys.Length()}); }};
  };
  auto dozing = [&](float sway) { return Dozing(About.Hover, sway); };
  // Death stops at dozing(0), the bearing at which Sleep begins and ends, so the fall can lead
  // into sleep. The last key of turn_o stays at 360 degrees, which looks like rest; a 0 there
  // would leave no spin.
  return {
      played(About.Idle, LookingAbout()),
      played(motions::Arts, Attack()),
      played(motions::Magic, Breath(Crouched)),
      played(motions::Support, {{{0, {}},
                                 {0.3f, Crouched},
                                 {0.8f, Flying(0.55f, 8)},
                                 {1.4f, Flying(0.45f, -8)},
                                 {1.95f, Crouched},
                                 {2.3f, {}}}}),
      played(motions::Damage, {{{0, {}}, {0.11f, alarmed}, {0.42f, Crouched}, {0.9f, {}}}}),
      played(motions::Death,
             {{{0, {}}, {0.12f, alarmed}, {0.42f, Reeling(1, 0)}, {0.85f, dozing(1)}, {2.4f, dozing(0)}}}),
      played(motions::Breakdown, {{{0, Reeling(0, 1)},
                                   {0.5f, Reeling(1, 0)},
                                   {1, Reeling(0, -1)},
                                   {1.5f, Reeling(-1, 0)},
                                   {2, Reeling(0, 1)}}}),
      played(motions::Sleep, {{{0, dozing(0)}, {1.2f, dozing(1)}, {3.6f, dozing(-1)}, {4.8f, dozing(0)}}}),
      played("turn_o", {{{0, {}}, {0.5f, {.Hips = {0, -14, 0}, .Head = {0, 0, 12}}}, {3.4f, {.Hips = {0, 360, 0}}}}}),
      played(
          motions::Greeting,
          {{{0, {}}, {0.3f, Crouched}, {0.7f, Cheerful(-1)}, {1.3f, Cheerful(1)}, {1.8f, Cheerful(-1)}, {2.4f, {}}}})};
}

}  // namespace characters
