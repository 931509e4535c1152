/*
 * Builds the named motions of a body, each a function from a time to a posed skeleton. All but the
 * walk come from keys, a list of times with a whole Posture for each. A function writes the keys
 * around the character's stance, Through adds the way in and out where a motion returns to that
 * stance, and Played makes a Motion that looks the keys up, delays the head and adds breath. The
 * walk is computed from the time alone. Fall ends in the pose that Down begins with, so change
 * them together. The motions refer to the skeleton, which must outlive them.
 */
#include "tools/characters/BodyMotions.h"

#include "tools/characters/Posing.h"

namespace characters {

namespace {

using Postures = Keys<Posture>;

// In each pair the first value belongs to the side with positive x, the second to the side with
// negative x. The second hand is a Fist in the postures written out below, while the first opens
// and closes with the gesture.
constexpr float Fist = 52, Open = 5;  // bends of the fingers
constexpr float Ankle = 0.13f;        // above the floor

// Moves the feet of a key to where the character has hers, so that they don't slide when a motion begins.
Posture Standing(const Posture& stance, Posture key) {
  // The keys are written for somebody who stands like a default Posture, so only her difference
  // from it is added: a foot 0.03 further out than the default moves the key's foot 0.03 further
  // out as well. Height and FootDown stay as the key has them, since they belong to the motion.
  const Posture plain;
  for (int i = 0; i < 2; i++) {
    // Above 0.18 this foot has no place on the floor to keep, so the key's own place is used.
    if (stance.Foot[i].y > Ankle + 0.05f) continue;  // lifted
    key.Foot[i] += Vec3(stance.Foot[i].x - plain.Foot[i].x, 0, stance.Foot[i].z - plain.Foot[i].z);
    key.FootOut[i] += stance.FootOut[i] - plain.FootOut[i];
  }
  return key;
}

// From the stance through the keys and back.
Postures Through(const Posture& stance, std::vector<Postures::Key> keys, float length, float spin = 0) {
  // The stance goes in after this loop, because its feet are already where she has them. Passing
  // it through Standing would add the difference twice.
  for (Postures::Key& key : keys) key.Shown = Standing(stance, key.Shown);
  keys.insert(keys.begin(), {0, stance});
  Posture last = stance;
  // A motion that turns her around has to end on the full turn. With 0 here she would unwind it on
  // her way back, while 360 faces the same way as 0.
  last.Spin = spin;
  // The stance is reached 0.08 s early and held. Played reads the head 0.06 s behind, so at the
  // very end it reads length - 0.06, which lies within the hold, and the head has arrived too. The
  // keys handed in must be in order of time and end before length - 0.08.
  keys.push_back({length - 0.08f, last});  // the head is that late
  keys.push_back({length, last});
  return keys;
}

Postures Idle(const Posture& stance) {
  // Adds small amounts to the stance instead of replacing it, so that her own way to stand stays
  // visible. Hips and chest tilt against each other: with side 1 the hips get -1.2 and the chest
  // 1.6, which keeps the shoulders about level.
  auto leaning = [&](float side) {
    Posture posture = stance;
    posture.Shift += Vec3(0.016f * side, -0.005f, 0);
    posture.Hips += Vec3(0, 2.5f, -1.2f) * side;
    posture.Chest += Vec3(0, -1.5f, 1.6f) * side;
    posture.Head += Vec3(0.5f, 3.5f * side, 2 * side);
    posture.Wand.z += 2 * side;
    posture.Hand[0].y += 0.012f * side;
    return posture;
  };
  // The first and last keys are the same posture, or the loop would jump. The stance is held from
  // 7.1 to 7.2 s to give the late head time to arrive.
  return {
      {{0, stance}, {1.9f, leaning(1)}, {2.7f, leaning(0.8f)}, {5.0f, leaning(-1)}, {7.1f, stance}, {7.2f, stance}}};
}

Postures Waving(const Posture& stance) {
  // From side -1 to 1 the hand goes from x 0.45 to 0.67 and sinks by 0.08, while the wrist turns
  // from 36 to -8, so that the palm tips over with the swing.
  auto wave = [](float side, float bounce) {
    return Posture{.Shift = {-0.03f, bounce, 0},
                   .Hips = {0, -8, 4},
                   .Spine = {2, 0, 1},
                   .Chest = {0, 0, 3 - 1.5f * side},
                   .Head = {-3, 6, 8 - 2 * side},
                   .Hand = {{0.56f + 0.11f * side, 2.25f - 0.04f * side, 0.26f}, {-0.46f, 1.46f, 0.20f}},
                   .Elbow = {{0.7f, -0.8f, 0}, {-0.7f, -0.4f, -0.5f}},
                   .Wrist = {{60, 14 - 22 * side, 0}, {}},
                   .Fingers = {Open, Fist},
                   .Shrug = {12, 0},
                   .Wand = {4, 0, 24}};
  };
  // She dips with the hand still low, then swings it to the other side every 0.24 s. The last
  // swing reaches only 0.6 and takes 0.28 s, so the wave dies down before the arm is lowered.
  return Through(stance,
                 {{0.22f,
                   {.Shift = {0, -0.06f, 0},
                    .Spine = {5, 0, 0},
                    .Head = {5, 0, 2},
                    .Hand = {{0.42f, 1.72f, 0.34f}, {-0.46f, 1.42f, 0.20f}},
                    .Elbow = {{0.7f, -0.8f, -0.2f}, {-0.7f, -0.4f, -0.5f}},
                    .Fingers = {18, Fist},
                    .Wand = {0, 0, 20}}},
                  {0.48f, wave(-1, 0)},
                  {0.72f, wave(1, -0.025f)},
                  {0.96f, wave(-1, -0.005f)},
                  {1.20f, wave(1, -0.025f)},
                  {1.44f, wave(-1, -0.005f)},
                  {1.72f, wave(0.6f, -0.015f)}},
                 2.4f);
}

Postures Twirling(const Posture& stance) {
  // `lift` drives all that belongs to the raised second foot: 0.20 puts it at a height of 0.38 and
  // at z -0.18, with FootDown 52 and Flare 12.
  auto turning = [](float spin, float lift) {
    return Posture{.Shift = {0, 0.04f, 0},
                   .Chest = {-4, 0, 0},
                   .Head = {-6, 14, -4},
                   .Hand = {{0.76f, 1.72f, 0.06f}, {-0.74f, 1.78f, 0.10f}},
                   .Elbow = {{0.2f, -0.7f, -0.6f}, {-0.2f, -0.7f, -0.6f}},
                   .Wrist = {{0, 20, 0}, {}},
                   .Fingers = {Open, Fist},
                   .Foot = {{0.07f, 0.18f, 0}, {-0.12f, 0.18f + lift, -0.9f * lift}},
                   .FootDown = {28, 28 + 120 * lift},
                   .Wand = {0, 0, 38},
                   .Spin = spin,
                   .Flare = 60 * lift};
  };
  // Spin counts on through the keys, 85, 270 and then 360. Leaving it at 0 here would send her
  // back through the whole turn.
  const Posture shown{.Shift = {0.04f, -0.03f, 0},
                      .Hips = {0, 8, -6},
                      .Spine = {0, 0, 7},
                      .Head = {-3, -6, 8},
                      .Hand = {{0.66f, 1.46f, 0.18f}, {-0.62f, 1.92f, 0.26f}},
                      .Elbow = {{0.5f, -0.3f, -0.8f}, {-0.5f, -0.8f, -0.2f}},
                      .Wrist = {{0, 32, 0}, {}},
                      .Fingers = {Open, Fist},
                      .Wand = {4, 0, 24},
                      .Spin = 360};
  // The wind-up goes against the turn: hips and chest twist to -22 and -14 before Spin climbs. The
  // head turns by 16 the other way and makes up for part of that, so she looks ahead for longer.
  return Through(stance,
                 {{0.30f,
                   {.Shift = {0, -0.09f, 0},
                    .Hips = {3, -22, 0},
                    .Chest = {2, -14, 0},
                    .Head = {3, 16, 0},
                    .Hand = {{0.20f, 1.58f, 0.36f}, {-0.58f, 1.46f, 0.02f}},
                    .Elbow = {{0.8f, -0.6f, 0}, {-0.6f, -0.2f, -0.8f}},
                    .Fingers = {20, Fist},
                    .Wand = {-10, 0, 30}}},
                  {0.58f, turning(85, 0.20f)},
                  {0.92f, turning(270, 0.22f)},
                  {1.28f, shown},
                  {1.90f, shown}},
                 2.5f, 360);
}

Postures Curtsying(const Posture& stance) {
  // At depth 0 the second foot is already behind her at z -0.26 with its heel up, so that it is in
  // place before she sinks. Depth 1 then lowers her from -0.02 to -0.19 and bends hips, spine and
  // chest forward together.
  auto bowing = [](float depth) {
    return Posture{.Shift = {0, -0.02f - 0.17f * depth, -0.07f * depth},
                   .Hips = {7 * depth, 6, 0},
                   .Spine = {8 * depth, 0, 0},
                   .Chest = {4 * depth, -4, 0},
                   .Head = {-3 + 9 * depth, 0, -8},
                   .Hand = {{0.58f, 1.36f, 0.10f}, {-0.60f, 1.44f, 0.16f}},
                   .Elbow = {{0.6f, 0.1f, -0.8f}, {-0.6f, -0.1f, -0.8f}},
                   .Wrist = {{0, 30, 0}, {}},
                   .Fingers = {26, Fist},
                   .Foot = {{0.13f, Ankle, 0}, {-0.05f, 0.20f, -0.26f}},
                   .FootDown = {0, 42},
                   .Wand = {0, 0, 30},
                   .Flare = 9 * depth};
  };
  // From 0.95 to 1.35 s the depth goes only from 1 to 0.94, about 0.01 in height. That reads as a
  // pause but doesn't freeze her.
  return Through(stance, {{0.45f, bowing(0)}, {0.95f, bowing(1)}, {1.35f, bowing(0.94f)}, {1.90f, bowing(0)}}, 2.5f);
}

Postures Attack(const Posture& stance) {
  const Posture drawn{.Shift = {-0.03f, -0.08f, -0.10f},
                      .Hips = {-3, -26, 0},
                      .Spine = {-5, -8, 0},
                      .Chest = {-4, -10, -5},
                      .Neck = {2, 14, 0},
                      .Head = {6, 22, -3},
                      .Hand = {{0.36f, 1.74f, 0.48f}, {-0.66f, 2.22f, -0.10f}},
                      .Elbow = {{0.8f, -0.6f, 0}, {-0.7f, -0.7f, 0.1f}},
                      .Fingers = {12, Fist},
                      .Shrug = {0, 12},
                      .Wand = {-38, 0, 14},
                      .Grip = -0.24f,
                      .Roll = 60};
  // The hand goes around the shoulder, not through it.
  const Posture lifting{.Shift = {0, -0.05f, -0.03f},
                        .Hips = {0, -10, 0},
                        .Head = {3, 8, 0},
                        .Hand = {{0.40f, 1.62f, 0.38f}, {-0.56f, 1.80f, 0.34f}},
                        .Elbow = {{0.8f, -0.6f, 0}, {-0.7f, -0.7f, 0}},
                        .Fingers = {14, Fist},
                        .Wand = {-12, 0, 22},
                        .Grip = -0.12f,
                        .Roll = 25};
  // The middle of the blow. As a copy of `drawn` it keeps the elbows, the first hand, Grip and
  // Roll, so a change to those in `drawn` shows here too.
  Posture coming = drawn;
  coming.Shift = {0, -0.04f, 0.08f};
  coming.Hips = {2, -8, 0};
  // The trunk passes through straight, between the twist of -8 and -10 in `drawn` and the opposite
  // one of 7 and 9 in `struck`.
  coming.Spine = coming.Chest = coming.Neck = {};
  coming.Head = {0, 8, 0};
  coming.Hand[1] = {-0.64f, 2.26f, 0.22f};
  // The foot is in the air here, so that she steps forward to z 0.56 in `struck` and doesn't slide
  // there.
  coming.Foot[1] = {-0.14f, 0.28f, 0.26f};
  coming.Wand = {4, 0, 22};
  const Posture struck{.Shift = {0, -0.19f, 0.30f},
                       .Hips = {10, 22, 0},
                       .Spine = {7, 7, 0},
                       .Chest = {4, 9, 0},
                       .Neck = {-7, -14, 0},
                       .Head = {-10, -20, 0},
                       .Hand = {{0.60f, 1.50f, -0.22f}, {-0.30f, 1.70f, 0.66f}},
                       .Elbow = {{0.7f, 0.2f, -0.6f}, {-0.8f, -0.6f, 0}},
                       .Fingers = {Open, Fist},
                       .Foot = {{0.13f, 0.18f, -0.02f}, {-0.14f, Ankle, 0.56f}},
                       .FootOut = {24, -6},
                       .FootDown = {26, 0},
                       .Wand = {88, 0, 0},
                       .Grip = -0.24f,
                       .Roll = 90};
  // The blow settles: the body comes up by 0.03 and the wand eases from 88 to 76 over 0.29 s, long
  // enough to be seen.
  Posture held = struck;
  held.Shift.y += 0.03f;
  held.Hand[1].y += 0.05f;
  held.Wand.x = 76;
  // The forward foot is lifted again about halfway home, at z 0.24, so that it steps back as well.
  const Posture back{.Shift = {0, -0.05f, 0.08f},
                     .Hips = {2, 8, 0},
                     .Hand = {{0.50f, 1.38f, 0.10f}, {-0.46f, 1.56f, 0.36f}},
                     .Elbow = {{0.7f, 0, -0.7f}, {-0.7f, -0.6f, -0.3f}},
                     .Fingers = {14, Fist},
                     .Foot = {{0.13f, Ankle, 0}, {-0.14f, 0.24f, 0.24f}},
                     .Wand = {26, 0, 14}};
  // `drawn` stands twice for a short stop before the blow. From there Wand.x goes from -38 over 4
  // to 88 within 0.28 s.
  return Through(stance,
                 {{0.18f, lifting},
                  {0.35f, drawn},
                  {0.41f, drawn},
                  {0.53f, coming},
                  {0.69f, struck},
                  {0.98f, held},
                  {1.22f, back}},
                 1.6f);
}

Postures Spell(const Posture& stance) {
  const Posture gathered{.Shift = {0, -0.08f, 0},
                         .Spine = {5, 0, 0},
                         .Head = {10, 0, 0},
                         .Hand = {{0.10f, 1.70f, 0.34f}, {-0.26f, 1.56f, 0.42f}},
                         .Elbow = {{0.9f, -0.6f, 0}, {-0.9f, -0.6f, 0}},
                         .Fingers = {24, Fist},
                         .Wand = {26, 0, 26}};
  // `circle` counts turns, and the point `round` on that circle moves hand, wand and Flare
  // together. At 0.25 it is (0, 1), with the hand at z 0.25 and Wand.x at 21. At 0.5 it is (-1,
  // 0), with the hand at x -0.62 and Wand.z at 31.
  auto raised = [](float circle) {
    Vec2 round(std::cos(2 * Pi * circle), std::sin(2 * Pi * circle));
    return Posture{.Shift = {0.02f, 0.05f, 0},
                   .Hips = {0, 8, -2},
                   .Spine = {-4, 0, -3},
                   .Chest = {-5, 0, -5},
                   .Head = {-9, -12, -6},
                   .Hand = {{0.70f, 1.62f, 0.12f}, {-0.58f + 0.04f * round.x, 2.42f, 0.20f + 0.05f * round.y}},
                   .Elbow = {{0.4f, -0.5f, -0.7f}, {-0.9f, -0.3f, -0.2f}},
                   .Wrist = {{0, 28, 0}, {}},
                   .Fingers = {Open, Fist},
                   .Shrug = {0, 18},
                   .Foot = {{0.13f, 0.19f, 0}, {-0.13f, 0.19f, 0}},
                   .FootDown = {30, 30},
                   .Wand = {8 + 13 * round.y, 0, 20 - 11 * round.x},
                   .Grip = -0.22f,
                   .Flare = 9 + 3 * round.x};
  };
  const Posture sent{.Shift = {0, -0.09f, 0.08f},
                     .Hips = {5, 20, 0},
                     .Spine = {3, 6, 0},
                     .Neck = {-3, -10, 0},
                     .Head = {-4, -14, 3},
                     .Hand = {{0.62f, 1.56f, -0.14f}, {-0.40f, 1.96f, 0.62f}},
                     .Elbow = {{0.6f, 0, -0.7f}, {-0.8f, -0.6f, 0}},
                     .Wrist = {{0, 24, 0}, {}},
                     .Fingers = {Open, Fist},
                     .Wand = {52, 0, 10},
                     .Grip = -0.22f,
                     .Roll = 60};
  std::vector<Postures::Key> keys{{0.36f, gathered}, {0.56f, gathered}};
  // Six keys from 0.90 to 1.50 s, each a quarter turn further, from 0.25 to 1.5. Steps of half a
  // turn would have only two opposite points, and the wand would go back and forth on a line.
  for (int i = 0; i <= 5; i++) keys.push_back({0.90f + 0.12f * i, raised(0.25f + 0.25f * i)});
  keys.insert(keys.end(), {{1.72f, sent}, {2.10f, sent}});
  return Through(stance, keys, 2.6f);
}

// Shared by Hit and Fall, which therefore begin alike. The feet are not yet where the character
// has hers, so it has to go through Standing before it is used.
const Posture startled{.Shift = {0, -0.07f, -0.17f},
                       .Hips = {-9, -10, 2},
                       .Spine = {-4, 0, 0},
                       .Chest = {-3, 0, 3},
                       .Head = {-9, 12, 7},
                       .Hand = {{0.50f, 1.88f, 0.40f}, {-0.58f, 1.76f, 0.36f}},
                       .Elbow = {{0.7f, -0.7f, 0}, {-0.7f, -0.7f, 0}},
                       .Fingers = {Open, Fist},
                       .Shrug = {10, 10},
                       .Foot = {{0.13f, 0.19f, 0.04f}, {-0.13f, Ankle, 0}},
                       .FootDown = {-22, 0},
                       .Wand = {-14, 0, 36}};

Postures Hit(const Posture& stance) {
  const Posture ducked{.Shift = {0, -0.13f, -0.12f},
                       .Hips = {8, -4, 0},
                       .Spine = {7, 0, 0},
                       .Head = {7, 4, -5},
                       .Hand = {{0.22f, 1.72f, 0.36f}, {-0.44f, 1.56f, 0.32f}},
                       .Elbow = {{0.8f, -0.7f, 0}, {-0.7f, -0.7f, -0.2f}},
                       .Fingers = {34, Fist},
                       .Shrug = {6, 6},
                       .Wand = {14, 0, 30}};
  // She recoils within 0.11 s and ducks more slowly. Through has her back in the stance at 0.82 s.
  return Through(stance, {{0.11f, startled}, {0.38f, ducked}}, 0.9f);
}

// On her heels, out of breath. `slump` is how far the head hangs, `sway` to which side.
Posture Kneeling(float slump, float sway) {
  // A slump of 1 is the pose at rest, more hangs deeper and less than 0 leans back. The feet are
  // the same for every character and don't go through Standing, because Down has no stance to take
  // them from.
  return {.Shift = {0, -0.80f, -0.10f},
          .Hips = {3, 0, 0},
          .Spine = {7 * slump, 0, 2 * sway},
          .Chest = {5 * slump, 0, 2 * sway},
          .Head = {9 * slump, 5 * sway, 6 * sway},
          .Hand = {{0.24f, 1.46f, 0.42f}, {-0.36f, 1.46f, 0.42f}},
          .Elbow = {{0.9f, -0.3f, -0.3f}, {-0.9f, -0.3f, -0.3f}},
          .Fingers = {22, Fist},
          .Shrug = {-4, -4},
          .Foot = {{0.15f, 0.10f, -0.16f}, {-0.15f, 0.10f, -0.16f}},
          .FootOut = {0, 0},
          .FootDown = {140, 140},
          .Wand = {12, 0, 74}};
}

Postures Fall(const Posture& stance) {
  // Fall doesn't use Through, which would bring her back to her feet. Standing is therefore
  // applied here, and only to the keys in which she is still upright.
  auto dizzy = [&](float side, float sunk) {
    return Standing(stance, {.Shift = {0.07f * side, -sunk, -0.08f},
                             .Hips = {2, 8 * side, -3 * side},
                             .Spine = {3, 0, -4 * side},
                             .Head = {4, 8 * side, -11 * side},
                             .Hand = {{0.56f, 1.42f, 0.16f}, {-0.56f, 1.42f, 0.20f}},
                             .Fingers = {12, Fist},
                             .Wand = {14, 0, 44}});
  };
  // On the way down: the body has sunk 0.56 of the 0.80, and FootDown is at 70 of the 140. The
  // slump of -0.3 tips the spine back by 2.1, against the forward drop that follows.
  Posture knees = Kneeling(-0.3f, 0);
  knees.Shift = {0, -0.56f, 0};
  knees.Hand[0] = {0.52f, 1.56f, 0.30f};
  knees.Hand[1] = {-0.54f, 1.56f, 0.30f};
  knees.Foot[0].y = knees.Foot[1].y = 0.20f;
  knees.FootDown[0] = knees.FootDown[1] = 70;
  knees.Wand = {26, 0, 62};
  knees.Flare = 4;
  // The impact overshoots to a slump of 1.5 and then eases to 1. The last pose is held for 0.08 s,
  // again for the late head.
  return {{{0, stance},
           {0.12f, Standing(stance, startled)},
           {0.48f, dizzy(1, 0.07f)},
           {0.84f, dizzy(-1, 0.13f)},
           {1.16f, knees},
           {1.40f, Kneeling(1.5f, 0)},
           {1.82f, Kneeling(1, 0)},
           {1.90f, Kneeling(1, 0)}}};
}

Postures Down() {
  // It starts and ends with the last key of Fall, which joins the two motions and closes the loop.
  // She hangs deeper on one side, with a slump of 1.15, than on the other, with 0.85.
  return {{{0, Kneeling(1, 0)},
           {0.9f, Kneeling(1.15f, 1)},
           {2.4f, Kneeling(0.85f, -1)},
           {3.3f, Kneeling(1, 0)},
           {3.4f, Kneeling(1, 0)}}};
}

Postures Victory(const Posture& stance) {
  const Posture crouched{.Shift = {0, -0.21f, -0.05f},
                         .Hips = {10, 0, 0},
                         .Spine = {6, 0, 0},
                         .Head = {-4, 0, 0},
                         .Hand = {{0.30f, 1.66f, 0.36f}, {-0.42f, 1.60f, 0.36f}},
                         .Elbow = {{0.7f, -0.7f, -0.2f}, {-0.7f, -0.7f, -0.2f}},
                         .Fingers = {Fist, Fist},
                         .Wand = {14, 0, 30}};
  // `height` is added to the body and to both feet, so the legs don't stretch in the air. `tucked`
  // then draws the feet up and back, one more than the other. At the top the first foot is at 0.13
  // + 0.46 + 0.30 = 0.89 and z -0.36.
  auto leaping = [](float height, float tucked) {
    return Posture{.Shift = {0, height, 0},
                   .Spine = {-4, 0, 0},
                   .Chest = {-4, 0, 0},
                   .Head = {-8, 0, 5},
                   .Hand = {{0.66f, 2.30f, 0.18f}, {-0.64f, 2.34f, 0.18f}},
                   .Elbow = {{0.8f, -0.5f, -0.2f}, {-0.8f, -0.5f, -0.2f}},
                   .Fingers = {Open, Fist},
                   .Shrug = {14, 14},
                   .Foot = {{0.15f, Ankle + height + 0.30f * tucked, -0.36f * tucked},
                            {-0.15f, Ankle + height + 0.16f * tucked, -0.24f * tucked}},
                   .FootDown = {35 + 35 * tucked, 35 + 25 * tucked},
                   .Wand = {4, 0, 26},
                   .Grip = -0.15f};
  };
  // A bounce lowers the body by its own amount and the raised hand by twice as much, so the arm
  // gives as well.
  auto proud = [](float bounce) {
    return Posture{.Shift = {0.05f, -0.02f - bounce, 0},
                   .Hips = {0, 12, -7},
                   .Spine = {-2, -3, 4},
                   .Chest = {-3, -3, 0},
                   .Head = {-4, -8, -7},
                   .Hand = {{0.29f, 1.47f, 0.08f}, {-0.60f, 2.38f - 2 * bounce, 0.18f}},
                   .Elbow = {{1, 0.2f, -0.3f}, {-0.9f, -0.4f, -0.1f}},
                   .Wrist = {{0, -30, 0}, {}},
                   .Fingers = {24, Fist},
                   .Shrug = {0, 16},
                   .Wand = {6, 0, 20},
                   .Grip = -0.2f};
  };
  // She lands in the final pose, only 0.15 lower, and has just to straighten up. The first hand is
  // still held out and comes to her side in the next key.
  Posture landed = proud(0.15f);
  landed.Hand[0] = {0.58f, 1.72f, 0.22f};
  landed.Flare = 9;
  // The jump is highest at 0.62 s. After the landing the bounces shrink to 0.025 and 0.01, so she
  // comes to rest gradually.
  return Through(stance,
                 {{0.30f, crouched},
                  {0.44f, leaping(0.16f, 0)},
                  {0.62f, leaping(0.46f, 1)},
                  {0.80f, leaping(0.12f, 0.1f)},
                  {0.92f, landed},
                  {1.22f, proud(0)},
                  {1.55f, proud(0.025f)},
                  {1.90f, proud(0)},
                  {2.35f, proud(0.01f)}},
                 3.0f);
}

// On the spot: who is moved 0.53 m a second has a foot that stands still.
constexpr float WalkLength = 0.9f;

Posture Walking(float time) {
  // `stride` is half the way of a foot: on the floor it goes from 0.27 to -0.27 during 0.56 of the
  // cycle. Together with WalkLength these set the speed at which she must be moved, so changing
  // one of them makes the feet slide.
  constexpr float stride = 0.27f, onFloor = 0.56f;
  const float turn = time / WalkLength, swing = std::cos(2 * Pi * turn), side = std::sin(2 * Pi * turn);
  // What happens once in a cycle uses 2 Pi, what happens at each step 4 Pi. The chest turns
  // against the hips, and the first hand is back when the first foot is ahead. Shift.x leans
  // towards the foot that carries her.
  Posture posture{.Shift = {0.022f * side, -0.032f - 0.020f * std::cos(4 * Pi * turn - 0.5f), 0},
                  .Hips = {2, -7 * swing, 2.5f * side},
                  .Spine = {0, 4 * swing, -1.5f * side},
                  .Chest = {0, 6 * swing, -1.5f * side},
                  .Head = {-2 + std::sin(4 * Pi * turn - 1), -2.5f * swing, 2 * side},
                  .Hand = {{0.52f, 1.38f, 0.06f - 0.22f * swing}, {-0.48f, 1.50f, 0.26f + 0.08f * swing}},
                  .Elbow = {{0.5f, 0, -0.9f}, {-0.6f, -0.4f, -0.6f}},
                  .Wrist = {{0, 22, 0}, {}},
                  .Fingers = {16, Fist},
                  .FootOut = {6, -6},
                  .Wand = {10 - 5 * swing, 0, 22}};
  for (int i = 0; i < 2; i++) {
    // The feet are half a cycle apart, and `own` is the place of this one in its cycle. As 0.56 is
    // more than half, both are on the floor for a moment at each change. `flight` is 0 on the
    // floor and 0.5 at 0.78.
    float own = std::fmod(turn + 0.5f * i, 1.0f), flight = std::max(0.0f, (own - onFloor) / (1 - onFloor));
    // On the floor the foot must move evenly, or it would slip. Both formulas give -1 where it
    // leaves the floor, and the flight ends at 1, where the next cycle starts.
    float ahead = own < onFloor ? 1 - 2 * own / onFloor : -std::cos(Pi * flight);
    // The heel begins to rise at 0.36, while the foot still stands, is highest at 0.62 just after
    // it leaves the floor, and is down again at 0.92.
    float heel = Smooth(0.36f, 0.62f, own) * (1 - Smooth(0.62f, 0.92f, own));
    // The toes point up around the landing. The sum fits across the start of the cycle: it is 1 +
    // 1 - 1 at the end and 0 + 1 - 0 at the beginning.
    float toes = Smooth(0.78f, 1, own) + 1 - Smooth(0, 0.12f, own);
    posture.Foot[i] = {i == 0 ? 0.11f : -0.11f, Ankle + 0.08f * heel + 0.06f * std::sin(Pi * flight), stride * ahead};
    posture.FootDown[i] = 38 * heel - 14 * toes;
  }
  return posture;
}

void Breathe(Posture& posture, float time, float length) {
  constexpr float period = 3.6f;
  float breath = Cycle(time, length, period);
  posture.Shift.y += 0.004f * (breath - 1);
  // The neck bends against the chest by nearly the same amount, so the face stays about level
  // while she breathes.
  posture.Chest.x -= 1.3f * breath;
  posture.Neck.x += 1.1f * Cycle(time, length, period, 0.1f);
  for (float& shrug : posture.Shrug) shrug += 1.6f * Cycle(time, length, period, 0.06f);
}

Motion Played(const std::string& name, Ending end, const Postures& keys, const BodySkeleton& skeleton) {
  // The function keeps its own copy of the keys, because the lists handed in are temporary.
  return {name, keys.Length(), end, [keys, &skeleton](float time) {
            Posture posture = keys.At(time);
            // In the first 0.06 s this asks for a time before the first key.
            posture.Head = keys.At(time - 0.06f).Head;  // a heavy head follows the body
            Breathe(posture, time, keys.Length());
            return PoseBody(skeleton, posture);
          }};
}

Postures Appeal(const Character& character) {
  switch (character.Greeting) {
    case Greeting::Twirl:
      return Twirling(character.Posture);
    case Greeting::Curtsy:
      return Curtsying(character.Posture);
    case Greeting::Wave:
      break;
  }
  // Waving also serves as the answer for a value that is none of the three.
  return Waving(character.Posture);
}

}  // namespace

std::vector<Motion> BodyMotions(const Character& character, const BodySkeleton& skeleton) {
  const Posture& stance = character.Posture;
  // The stance is needed only while the keys are made. The walk has no keys and doesn't go through
  // Played, so it gets neither breath nor a late head, and it is the same for every character.
  return {Played("idle", Ending::Loops, Idle(stance), skeleton),
          Played("appeal", Ending::Stops, Appeal(character), skeleton),
          {"walk", WalkLength, Ending::Loops, [&skeleton](float time) { return PoseBody(skeleton, Walking(time)); }},
          Played("attack", Ending::Stops, Attack(stance), skeleton),
          Played("cast", Ending::Stops, Spell(stance), skeleton),
          Played("hit", Ending::Stops, Hit(stance), skeleton),
          Played("fall", Ending::Stops, Fall(stance), skeleton),
          Played("down", Ending::Loops, Down(), skeleton),
          Played("victory", Ending::Stops, Victory(stance), skeleton)};
}

}  // namespace characters
