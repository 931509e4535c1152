/*
 * The motions of a battle: idling, attack, spell, support, being hit and victory for each person,
 * and defeat and ailments that are the same for all. Single actions are lists of keys in seconds
 * that Through ties to the ready stance at both ends, except that Victory ends in the proud pose.
 * Ailments and the battle idle are loops, computed from a turn of 0 to 1 with waves that fit whole
 * into it. Index 0 of hands and feet is the side of positive x, index 1 the side of the wand.
 */
#include "tools/characters/motion/Acting.h"
#include "tools/characters/motion/BodyMotions.h"

namespace characters {

namespace {

// Her own stance, but on both feet, with bent knees and the wand before her.
Posture Ready(Posture posture) {
  // Keeps half of her lean to the side and drops any height of her own, so that she always stands
  // 0.05 low.
  posture.Shift = Scale(posture.Shift, {0.5f, 0, 1}) + Vec3(0, -0.05f, 0);
  posture.Hips = Scale(posture.Hips, {1, 0.6f, 0.6f}) + Vec3(3, 0, 0);
  for (int i = 0; i < 2; i++) {
    const float side = i == 0 ? 1 : -1;
    // Both feet are put at ankle height even if her stance lifts one; Standing would otherwise
    // pass over that foot and not move the keys to it. Her own x counts for 35 percent: 0.13
    // becomes 0.182.
    posture.Foot[i] = {Mix(0.21f * side, posture.Foot[i].x, 0.35f), Ankle, 0.06f * side};
    posture.FootOut[i] = Mix(18 * side, posture.FootOut[i], 0.5f);
    posture.FootDown[i] = 0;
  }
  // The wand hand, too, is 35 percent her own, so that people still differ while they are ready.
  posture.Hand[1] = Mix(Vec3(-0.52f, 1.64f, 0.40f), posture.Hand[1], 0.35f);
  posture.Elbow[1] = {-0.7f, -0.7f, -0.3f};
  posture.Shrug[1] = 0;
  posture.Wand = Mix(Vec3(18, 0, 26), posture.Wand, 0.35f);
  return posture;
}

Posture Bouncing(Posture posture, float turn) {
  // Two dips for each sway to both sides. All these terms are 0 at turn 0 and 1, so the loop
  // closes and begins exactly in the ready stance that the other motions start from and return to.
  const float dip = 0.5f - 0.5f * std::cos(4 * Pi * turn), side = std::sin(2 * Pi * turn);
  posture.Shift += Vec3(0.018f * side, -0.032f * dip, 0);
  posture.Chest += Vec3(1.6f * dip, 2 * side, 0);
  posture.Head += Vec3(1.4f * std::sin(4 * Pi * turn), -2 * side, 1.5f * side);
  for (Vec3& hand : posture.Hand) hand.y += 0.016f * std::sin(4 * Pi * turn);
  posture.Wand.z += 3 * side;
  return posture;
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
                        .Wand = {-12, 0, 22},
                        .Grip = -0.12f,
                        .Roll = 25};
  // A copy of the drawn pose, so grip, roll and the other hand carry over and only what moves is
  // set: the body comes forward, the twist goes out of the back, and the foot on the wand side
  // lifts to 0.28 for the step.
  Posture coming = drawn;
  coming.Shift = {0, -0.04f, 0.08f};
  coming.Hips = {2, -8, 0};
  coming.Spine = coming.Chest = coming.Neck = {};
  coming.Head = {0, 8, 0};
  coming.Hand[1] = {-0.64f, 2.26f, 0.22f};
  coming.Foot[1] = {-0.14f, 0.28f, 0.26f};
  coming.Wand = {4, 0, 22};
  // That foot comes down at z 0.56, the other rises to its toes behind. The wand goes from 4 to 88
  // degrees in the 0.16 seconds since the last key, which makes the blow quick.
  const Posture struck{.Shift = {0, -0.19f, 0.30f},
                       .Hips = {10, 22, 0},
                       .Spine = {7, 7, 0},
                       .Chest = {4, 9, 0},
                       .Neck = {-7, -14, 0},
                       .Head = {-10, -20, 0},
                       .Hand = {{0.60f, 1.50f, -0.22f}, {-0.30f, 1.70f, 0.66f}},
                       .Elbow = {{0.7f, 0.2f, -0.6f}, {-0.8f, -0.6f, 0}},
                       .Foot = {{0.13f, 0.18f, -0.02f}, {-0.14f, Ankle, 0.56f}},
                       .FootOut = {24, -6},
                       .FootDown = {26, 0},
                       .Wand = {88, 0, 0},
                       .Grip = -0.24f,
                       .Roll = 90};
  // The blow springs back a little, body and hand up by 0.03 and 0.05 and the wand from 88 to 76,
  // so she does not freeze while the pose lasts.
  Posture held = struck;
  held.Shift.y += 0.03f;
  held.Hand[1].y += 0.05f;
  held.Wand.x = 76;
  // The front foot is in the air again, halfway back, so that it steps home and does not slide.
  const Posture back{.Shift = {0, -0.05f, 0.08f},
                     .Hips = {2, 8, 0},
                     .Hand = {{0.50f, 1.38f, 0.10f}, {-0.46f, 1.56f, 0.36f}},
                     .Elbow = {{0.7f, 0, -0.7f}, {-0.7f, -0.6f, -0.3f}},
                     .Foot = {{0.13f, Ankle, 0}, {-0.14f, 0.24f, 0.24f}},
                     .Wand = {26, 0, 14}};
  // The same pose twice, at 0.35 and 0.41, makes a short pause before the blow. The keys hold
  // plain feet; Through moves them to hers.
  return Through(stance,
                 {{0.18f, lifting},
                  {0.35f, drawn},
                  {0.41f, drawn},
                  {0.53f, coming},
                  {0.69f, struck},
                  {0.98f, held},
                  {1.22f, back}},
                 {1.6f, stance});
}

Postures Spell(const Posture& stance) {
  const Posture gathered{.Shift = {0, -0.08f, 0},
                         .Spine = {5, 0, 0},
                         .Head = {10, 0, 0},
                         .Hand = {{0.10f, 1.70f, 0.34f}, {-0.26f, 1.56f, 0.42f}},
                         .Elbow = {{0.9f, -0.6f, 0}, {-0.9f, -0.6f, 0}},
                         .Wand = {26, 0, 26}};
  // One place on a circle for hand and wand, on her toes with the feet at 0.19. At circle 0.25 the
  // wand has x 21 and z 20, at 0.5 it has x 8 and z 31. The flare swells and shrinks with it.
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
                     .Wand = {52, 0, 10},
                     .Grip = -0.22f,
                     .Roll = 60};
  std::vector<Postures::Key> keys{{0.36f, gathered}, {0.56f, gathered}};
  // Six keys a quarter turn apart, from 0.25 to 1.5 and from 0.90 to 1.50 seconds: one and a
  // quarter rounds. Four to a round are about the fewest that still read as a circle and not as a
  // swing.
  for (int i = 0; i <= 5; i++) keys.push_back({0.90f + 0.12f * i, raised(0.25f + 0.25f * i)});
  // Sent twice as well, to hold the pose for 0.38 seconds before she goes back.
  keys.insert(keys.end(), {{1.72f, sent}, {2.10f, sent}});
  return Through(stance, keys, {2.6f, stance});
}

// Shared by Hit and Fall, so a blow that fells her starts like any other. One foot leaves the
// floor with its toes up.
const Posture startled{.Shift = {0, -0.07f, -0.17f},
                       .Hips = {-9, -10, 2},
                       .Spine = {-4, 0, 0},
                       .Chest = {-3, 0, 3},
                       .Head = {-9, 12, 7},
                       .Hand = {{0.50f, 1.88f, 0.40f}, {-0.58f, 1.76f, 0.36f}},
                       .Elbow = {{0.7f, -0.7f, 0}, {-0.7f, -0.7f, 0}},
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
                       .Shrug = {6, 6},
                       .Wand = {14, 0, 30}};
  // Quick into the fright, in 0.11 seconds, and slow out of it. The stance is there at 0.82
  // already, 0.08 before the end, for the late head.
  return Through(stance, {{0.11f, startled}, {0.38f, ducked}}, {0.9f, stance});
}

// She holds the wand to her heart, then sweeps it over her friends.
Postures Blessing(const Posture& stance) {
  const Posture praying{.Shift = {0, -0.07f, 0},
                        .Spine = {4, 0, 0},
                        .Head = {12, 0, -4},
                        .Hand = {{0.08f, 1.62f, 0.38f}, {-0.12f, 1.54f, 0.42f}},
                        .Elbow = {{0.9f, -0.6f, 0}, {-0.9f, -0.6f, 0}},
                        .Wand = {30, 0, 34},
                        .Grip = 0.1f};
  // `side` runs from -1 to 1. The z of the wand goes 52, 36, 20 across that range while the hips
  // turn with it and the head against it.
  auto sweeping = [](float side) {
    return Posture{.Shift = {0.04f * side, 0.04f, 0},
                   .Hips = {0, 14 * side, -3 * side},
                   .Chest = {-6, 8 * side, -4 * side},
                   .Head = {-8, -8 * side, -5 * side},
                   .Hand = {{0.76f, 1.86f, 0.16f}, {-0.68f + 0.08f * side, 2.16f, 0.30f}},
                   .Elbow = {{0.2f, -1, -0.4f}, {-0.6f, -0.8f, -0.2f}},
                   .Wrist = {{0, 26, 0}, {}},
                   .Shrug = {4, 10},
                   .Foot = {{0.13f, 0.18f, 0}, {-0.13f, 0.18f, 0}},
                   .FootDown = {26, 26},
                   .Wand = {22, 0, 36 - 16 * side},
                   .Grip = -0.2f,
                   .Flare = 7};
  };
  // The sweep ends at side 0, in the middle, so the way back to the stance does not start from the
  // far end.
  return Through(
      stance, {{0.36f, praying}, {0.70f, praying}, {1.05f, sweeping(-1)}, {1.45f, sweeping(1)}, {1.75f, sweeping(0)}},
      {2.3f, stance});
}

// With her wand in the air.
Posture Triumphant(const Person& person) {
  // Starts from her own stance and not from the ready one, then sets wrist, wand and grip anew, so
  // that the wand stands the same whatever arms she shows.
  Posture posture = WithArms(person.Stance, person.Showing[0], arms::Raised);
  posture.Wrist[1] = {};
  posture.Wand = {6, 0, 22};
  posture.Grip = -0.2f;
  // Through gives its keys the Holding of the stance it starts from, but takes the last pose as it
  // is; so it is set here.
  posture.Holding = 1;
  return posture;
}

Postures Victory(const Posture& stance, const Posture& proud) {
  const Posture crouched{.Shift = {0, -0.21f, -0.05f},
                         .Hips = {10, 0, 0},
                         .Spine = {6, 0, 0},
                         .Head = {-4, 0, 0},
                         .Hand = {{0.30f, 1.66f, 0.36f}, {-0.42f, 1.60f, 0.36f}},
                         .Elbow = {{0.7f, -0.7f, -0.2f}, {-0.7f, -0.7f, -0.2f}},
                         .Wand = {14, 0, 30}};
  // Body and feet rise by the same height, so the legs stay as long as they were, and `tucked`
  // alone bends them. At the top, with 0.46 and 1, the feet are at 0.89 and 0.75 and behind her.
  auto leaping = [](float height, float tucked) {
    return Posture{.Shift = {0, height, 0},
                   .Spine = {-4, 0, 0},
                   .Chest = {-4, 0, 0},
                   .Head = {-8, 0, 5},
                   .Hand = {{0.66f, 2.30f, 0.18f}, {-0.64f, 2.34f, 0.18f}},
                   .Elbow = {{0.8f, -0.5f, -0.2f}, {-0.8f, -0.5f, -0.2f}},
                   .Shrug = {14, 14},
                   .Foot = {{0.15f, Ankle + height + 0.30f * tucked, -0.36f * tucked},
                            {-0.15f, Ankle + height + 0.16f * tucked, -0.24f * tucked}},
                   .FootDown = {35 + 35 * tucked, 35 + 25 * tucked},
                   .Wand = {4, 0, 26},
                   .Grip = -0.15f};
  };
  // Without height the feet are back at the ankle height of the floor. The body sinks to -0.16
  // over them to catch the fall, and the soles are flat again.
  Posture landed = leaping(0, 0);
  landed.Shift.y = -0.16f;
  landed.Hand[0] = {0.58f, 1.72f, 0.22f};
  landed.Hand[1].y = 2.1f;
  landed.FootDown[0] = landed.FootDown[1] = 0;
  landed.Flare = 9;
  // The feet of these keys follow the ready stance; those of the proud pose are her own, so they
  // move there only after the landing.
  return Through(stance,
                 {{0.30f, crouched},
                  {0.44f, leaping(0.16f, 0)},
                  {0.62f, leaping(0.46f, 1)},
                  {0.80f, leaping(0.12f, 0.1f)},
                  {0.92f, landed}},
                 {1.5f, proud});
}

// On her heels, out of breath. `slump` is how far the head hangs, `sway` to which side.
Posture Kneeling(float slump, float sway) {
  // The feet are behind her and turned by 140, soles up. A negative slump lifts chest and head
  // instead, which Fall uses on the way down.
  return {.Shift = {0, -0.80f, -0.10f},
          .Hips = {3, 0, 0},
          .Spine = {7 * slump, 0, 2 * sway},
          .Chest = {5 * slump, 0, 2 * sway},
          .Head = {9 * slump, 5 * sway, 6 * sway},
          .Hand = {{0.24f, 1.46f, 0.42f}, {-0.36f, 1.46f, 0.42f}},
          .Elbow = {{0.9f, -0.3f, -0.3f}, {-0.9f, -0.3f, -0.3f}},
          .Shrug = {-4, -4},
          .Foot = {{0.15f, 0.10f, -0.16f}, {-0.15f, 0.10f, -0.16f}},
          .FootOut = {0, 0},
          .FootDown = {140, 140},
          .Wand = {12, 0, 74}};
}

// A battle lets her fade while she sinks, and repeats the clip: so she is down soon and stays long.
Postures Fall(const Posture& stance) {
  // The keys here don't go through Through, which would lead back to a stance. So those on her
  // feet call Standing themselves, and the kneeling ones keep the feet they have.
  const Posture dizzy = Standing(stance, {.Shift = {0.06f, -0.12f, -0.08f},
                                          .Hips = {2, 8, -3},
                                          .Spine = {3, 0, -4},
                                          .Head = {4, 8, -11},
                                          .Hand = {{0.56f, 1.42f, 0.16f}, {-0.56f, 1.42f, 0.20f}},
                                          .Wand = {14, 0, 44}});
  // On the way between standing and kneeling: the body at -0.56 of the final -0.80, the feet
  // turned by 70 of 140, the head still up.
  Posture knees = Kneeling(-0.3f, 0);
  knees.Shift = {0, -0.56f, 0};
  knees.Hand[0] = {0.52f, 1.56f, 0.30f};
  knees.Hand[1] = {-0.54f, 1.56f, 0.30f};
  knees.Foot[0].y = knees.Foot[1].y = 0.20f;
  knees.FootDown[0] = knees.FootDown[1] = 70;
  knees.Wand = {26, 0, 62};
  knees.Flare = 4;
  // She sinks too far at 0.84, with slump 1.5, and settles at 1 by 1.3. From there to 2.4 the same
  // pose is held.
  return {{{0, stance},
           {0.12f, Standing(stance, startled)},
           {0.36f, dizzy},
           {0.62f, knees},
           {0.84f, Kneeling(1.5f, 0)},
           {1.3f, Kneeling(1, 0)},
           {2.4f, Kneeling(1, 0)}}};
}

Posture OutOfBreath(float turn) {
  // Two breaths in each loop, which is one a second at the length of 2 that it is played with.
  // Shrug and body rise together, while the head swings aside just once.
  const float pant = std::sin(4 * Pi * turn);
  return {.Shift = {0, -0.17f + 0.012f * pant, -0.12f},
          .Hips = {17, 0, 0},
          .Spine = {6 - 2 * pant, 0, 0},
          .Head = {-6 + 3 * pant, 0, 4 * std::sin(2 * Pi * turn)},
          .Hand = {{0.30f, 1.42f, 0.40f}, {-0.48f, 1.44f, 0.36f}},
          .Elbow = {{0.9f, 0, -0.4f}, {-0.9f, 0, -0.4f}},
          .Shrug = {4 * pant, 4 * pant},
          .Foot = {{0.22f, Ankle, 0}, {-0.22f, Ankle, 0}},
          .FootOut = {-8, 8},
          .Wand = {20, 0, 58}};
}

// Stiff, with a tingle now and then.
Posture Paralysed(float turn) {
  // Ten quick swings for each loop, let through only while the slower wave is up: in full above
  // 0.4, not at all below -0.4. So she trembles in the first half and is still for most of the
  // second. At turn 0 the quick wave is 0, so the loop has no jump.
  const float tingle = std::sin(20 * Pi * turn) * Smooth(-0.4f, 0.4f, std::sin(2 * Pi * turn));
  return {.Shift = {0.012f * tingle, -0.01f, 0},
          .Hips = {-3, 0, 1.5f * tingle},
          .Chest = {-4, 0, -2 * tingle},
          .Head = {-6, 0, 5 + 2.5f * tingle},
          .Hand = {{0.72f, 1.52f + 0.03f * tingle, 0.10f}, {-0.72f, 1.56f - 0.03f * tingle, 0.14f}},
          .Wrist = {{0, 48, 0}, {}},
          .Shrug = {14, 14},
          .Foot = {{0.17f, Ankle, 0}, {-0.17f, Ankle, 0}},
          .FootOut = {-14, 14},
          .Wand = {0, 0, 40 + 4 * tingle},
          .Flare = 4};
}

// Which way was it?
Posture Confused(float turn) {
  // The tanh flattens the wave: she looks to one side, stays there for a while and changes over
  // quickly. At most it reaches 0.976. The steps go twice as fast, and their sign picks the foot,
  // so one is always on the floor.
  const float side = std::tanh(2.2f * std::sin(2 * Pi * turn)), step = std::sin(4 * Pi * turn);
  return {
      .Shift = {0.04f * side, -0.05f, 0},
      .Hips = {0, 22 * side, 0},
      .Chest = {0, 8 * side, 0},
      .Head = {-4, 20 * side, -12 * side},
      .Hand = {{0.54f, 2.24f + 0.03f * step, 0.16f}, {-0.58f, 1.60f, 0.26f}},
      .Elbow = {{1, -0.4f, 0}, {-0.6f, -0.7f, -0.3f}},
      .Wrist = {{0, 40, 0}, {}},
      .Shrug = {12, 0},
      .Foot = {{0.17f, Ankle + 0.07f * std::max(0.0f, step), 0}, {-0.17f, Ankle + 0.07f * std::max(0.0f, -step), 0}},
      .Wand = {10, 0, 44 + 18 * side}};
}

// All goes round.
Posture Stunned(float turn) {
  // A circle in the plane of the floor, `late` being a share of the loop. Hips, spine and head
  // follow 0.05, 0.1 and 0.2 behind, which for the head is 0.3 seconds of the 1.5, so the reeling
  // runs up through the body.
  auto round = [&](float late) { return Vec3(std::cos(2 * Pi * (turn - late)), 0, std::sin(2 * Pi * (turn - late))); };
  // The angles are turns about an axis, and a body tips square to it; so the shift takes the
  // circle a quarter turn on, to go where she leans.
  return {.Shift = Vec3(-round(0).z, 0, round(0).x) * 0.06f + Vec3(0, -0.11f, 0),
          .Hips = round(0.05f) * 3,
          .Spine = round(0.1f) * 5,
          .Head = round(0.2f) * 12,
          .Hand = {{0.54f, 1.34f, 0.12f}, {-0.54f, 1.36f, 0.16f}},
          .Shrug = {-5, -5},
          .Foot = {{0.22f, Ankle, 0}, {-0.22f, Ankle, 0}},
          .FootOut = {-16, 16},
          .Wand = {16, 0, 66}};
}

// She nods off on her feet, and starts.
Posture Asleep(float turn) {
  // Slowly up to 1 by turn 0.78, kept until 0.84, then back to 0 at the end. Over 3.2 seconds she
  // nods for 2.5 and starts up within half a second, the head going from 8 to 21 and back.
  const float sunk = Smooth(0, 0.78f, turn) * Smooth(1, 0.84f, turn);
  return {.Shift = {0, -0.04f - 0.06f * sunk, -0.03f},
          .Hips = {3, 0, 2},
          .Spine = {3 + 4 * sunk, 0, 0},
          .Head = {8 + 13 * sunk, 0, -9 - 5 * sunk},
          .Hand = {{0.20f, 1.62f, 0.36f}, {-0.30f, 1.48f, 0.38f}},
          .Elbow = {{0.9f, -0.6f, 0}, {-0.9f, -0.6f, 0}},
          .Shrug = {-4, -4},
          .FootOut = {-4, 4},
          .Wand = {16, 0, 50 + 14 * sunk}};
}

}  // namespace

std::vector<Motion> FightMotions(const Person& person) {
  // Made once and copied into the motions. Victory ends in the same pose that VictoryIdle begins
  // and ends with, so one passes into the other and the idle can go on repeating.
  const Posture ready = Ready(person.Stance), proud = Triumphant(person);
  return {Looped(motions::BattleIdle, 2.4f, [=](float turn) { return Bouncing(ready, turn); }),
          Played(motions::Arts, Attack(ready)),
          Played(motions::Magic, Spell(ready)),
          Played(motions::Support, Blessing(ready)),
          Played(motions::Damage, Hit(ready)),
          Played(motions::Victory, Victory(ready, proud)),
          Played(motions::VictoryIdle, Swaying(proud, 2.4f, 1.5f))};
}

std::vector<Motion> TroubleMotions() {
  // No person is given, so the fall starts from a plain posture made ready.
  return {Played(motions::Death, Fall(Ready({}))),     Looped(motions::Breakdown, 2, OutOfBreath),
          Looped(motions::Paralysis, 1.6f, Paralysed), Looped(motions::Confusion, 2.4f, Confused),
          Looped(motions::Stun, 1.5f, Stunned),        Looped(motions::Sleep, 3.2f, Asleep)};
}

}  // namespace characters
