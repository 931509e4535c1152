/*
 * Makes the dragon's motions out of a few body-wide values instead of single joints. A Bearing
 * describes the whole body at one moment, Keys gives the Bearing for a time between two keys, and
 * Pose turns it into joints while adding breath, wagging and wing beats by the clock. The walk
 * skips the keys and computes its Bearing from the time. CreatureMotions collects the results by
 * name.
 */
#include "tools/characters/Creature.h"

namespace characters {

namespace {

// Angles in degrees, the same on both sides.
struct Bearing {
  Vec3 Shift, Hips, Chest, Head;
  float Jaw = 2;       // open
  float Eyes = 1;      // 0 is closed
  float Arms = 0;      // raised
  float Wings = 0;     // raised
  float Flutter = 7;   // by which they beat
  float Legs = 0;      // stretched forward
  float Step = 0;      // how far the left foot is ahead of the right one
  float Airborne = 0;  // 1: the feet go with the hips
  float Wag = 14;
};

using Bearings = Keys<Bearing>;

std::vector<Joint> Pose(const Creature& creature, const Bearing& bearing, float time, float length) {
  auto euler = [](Vec3 degrees) { return Quat::FromEuler(degrees); };
  std::vector<Joint> joints(creature.Bones().size());
  // Following reads the joints set so far, so a parent must be turned before its children: hips,
  // chest, head, jaw.
  auto turn = [&](int bone, Vec3 degrees) { joints[bone] = creature.Following(joints, bone, euler(degrees)); };
  float breath = Cycle(time, length, 2.4f);
  joints[creature.Hips] = {creature[creature.Hips] + bearing.Shift + Vec3(0, 0.018f * breath, 0), euler(bearing.Hips)};
  turn(creature.Chest, bearing.Chest - Vec3(1.5f * breath, 0, 0));
  turn(creature.Head, bearing.Head + Vec3(2 * Cycle(time, length, 2.4f, 0.15f), 0, 0));
  turn(creature.Jaw, {bearing.Jaw, 0, 0});
  // The tail makes up for part of the hips' tilt: hips at -15 degrees turn its root by 10.5, so it
  // doesn't swing fully with the body.
  turn(creature.TailRoot, {-0.7f * bearing.Hips.x, bearing.Wag * Cycle(time, length, 1.6f), 0});
  for (int i = 0; i < 2; i++) {
    const float side = i == 0 ? 1 : -1;
    turn(creature.Eyes[i], {});
    // A closed eye keeps a tenth of its height, since at 0 it would vanish instead of showing as a
    // line.
    joints[creature.Eyes[i]].Size.y = Mix(0.10f, 1.0f, bearing.Eyes);
    turn(creature.Arms[i], {-bearing.Arms - 3 * breath, 0.4f * bearing.Arms * side, 0});
    for (int part = 0; part < 2; part++) {
      // The outer part beats with a shifted phase, and below it takes 0.3 of the raising, so the
      // wing bends like something soft.
      float beat = bearing.Flutter * Cycle(time, length, 0.6f, 0.14f * part);
      turn(creature.Wings[i][part], {0, -0.6f * beat * side, (bearing.Wings * (part == 0 ? 1 : 0.3f) + beat) * side});
    }
    int leg = creature.Legs[i];
    // Lets the leg follow the hips first; the lines below read that result as the airborne end of
    // the mix.
    turn(leg, {});
    // The place on the ground leaves out the hips' shift, so the feet stay put when the body
    // crouches. A Step of 0.34 puts the left foot 0.17 forward and the right one 0.17 back.
    Vec3 planted = creature[leg] + Vec3(0, 0, bearing.Step * side / 2);
    joints[leg] = {Mix(planted, joints[leg].Place, bearing.Airborne),
                   engine::Slerp({}, joints[leg].Turn, bearing.Airborne) * euler({-bearing.Legs, 0, 0})};
  }
  return joints;
}

Bearings Idle() {
  const Bearing left{.Hips = {0, 3, -2}, .Head = {0, 9, 5}}, right{.Hips = {0, -3, 2}, .Head = {-2, -8, -4}};
  Bearing blinking = left;
  blinking.Eyes = 0;
  // Starts and ends in the same bearing, so it loops without a jump. The blink lies between two
  // equal keys and therefore moves nothing but the eyes.
  return {{{0, {}}, {1.2f, left}, {1.7f, left}, {1.8f, blinking}, {1.92f, left}, {3.4f, right}, {4.8f, {}}}};
}

Bearing Flying(float height, float tilt) {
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

// Serves both as the gathering before a leap and as the landing after it.
const Bearing crouched{.Shift = {0, -0.12f, 0}, .Chest = {9, 0, 0}, .Head = {6, 0, 0}, .Eyes = 0.1f, .Wings = 24};
const Bearing alarmed{.Shift = {0, 0.02f, -0.20f},
                       .Hips = {-15, 0, 4},
                       .Head = {-12, 10, 8},
                       .Jaw = 18,
                       .Eyes = 0,
                       .Arms = 60,
                       .Wings = 30,
                       .Legs = 14,
                       .Airborne = 0.6f};

// Sway leans the sleeper to one side or the other. The fall ends with a sway of 0 and the loop on
// the ground begins with it, so the two join.
Bearing Dozing(float sway) {
  return {.Shift = {0, -0.15f, -0.14f},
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

Bearings Attack() {
  // Held from 0.36 to 0.48. The butt then covers the way from -0.18 to 0.85 in 0.18 seconds, and
  // Flying, which has no forward shift, carries the body back to its place through the air.
  const Bearing drawn{.Shift = {0, -0.10f, -0.18f}, .Hips = {-10, 0, 0}, .Head = {14, 0, 0}, .Eyes = 0.6f, .Wings = 30};
  const Bearing butting{.Shift = {0, 0.24f, 0.85f},
                        .Hips = {30, 0, 0},
                        .Chest = {6, 0, 0},
                        .Head = {6, 0, 0},
                        .Eyes = 0,
                        .Arms = -30,
                        .Wings = -16,
                        .Legs = -28,
                        .Airborne = 1};
  return {{{0, {}},
           {0.36f, drawn},
           {0.48f, drawn},
           {0.66f, butting},
           {1.0f, Flying(0.36f, 0)},
           {1.32f, crouched},
           {1.6f, {}}}};
}

Bearings Spell() {
  const Bearing full{.Shift = {0, 0.05f, -0.08f},
                     .Hips = {-8, 0, 0},
                     .Chest = {-9, 0, 0},
                     .Head = {-16, 0, 0},
                     .Jaw = 0,
                     .Eyes = 0,
                     .Arms = 40,
                     .Wings = 30,
                     .Flutter = 3};
  // The side turns the head by 9 degrees one way and then the other, which sweeps the breath
  // across.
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

Bearing Waddling(float time, float length) {
  // One turn of the angle is a stride of two steps. At 0 the left foot is ahead by 0.34; a quarter
  // later the body leans left and stands 0.06 higher; at the half the right foot is ahead. The
  // square lifts the body on both sides, and the end meets the beginning.
  float angle = 2 * Pi * time / length, side = std::sin(angle);
  return {.Shift = {0.05f * side, 0.06f * side * side, 0},
          .Hips = {4, -9 * std::cos(angle), -7 * side},
          .Head = {-3, 7 * std::cos(angle), 8 * side},
          .Arms = 12,
          .Flutter = 10,
          .Step = 0.34f * std::cos(angle),
          .Airborne = 0.7f};
}

}  // namespace

std::vector<Motion> CreatureMotions(const Creature& creature) {
  auto played = [&](const std::string& name, Ending end, const Bearings& keys) {
    // The keys are copied, because the callers pass temporaries that are gone before the motion
    // plays. The creature is held by reference and must outlive the motions.
    return Motion{name, keys.Length(), end,
                  [keys, &creature](float time) { return Pose(creature, keys.At(time), time, keys.Length()); }};
  };
  constexpr float walk = 0.9f;
  const Bearing curious{
      .Hips = {5, 0, -4}, .Head = {-6, 0, -15}, .Jaw = 18, .Arms = 55, .Wings = 12, .Flutter = 18, .Wag = 30};
  // The same bearing with hips and head tilted the other way, so the appeal rocks from side to
  // side.
  Bearing other = curious;
  other.Hips.z = 4;
  other.Head.z = 15;
  // The looping motions end in the bearing they began with. Those that stop return to the resting
  // one, except the fall, which stays on the ground.
  return {played("idle", Ending::Loops, Idle()),
          played("appeal", Ending::Stops,
                 {{{0, {}}, {0.3f, crouched}, {0.7f, curious}, {1.3f, other}, {1.8f, curious}, {2.4f, {}}}}),
          {"walk", walk, Ending::Loops,
           [&creature](float time) { return Pose(creature, Waddling(time, walk), time, walk); }},
          played("attack", Ending::Stops, Attack()),
          played("cast", Ending::Stops, Spell()),
          played("hit", Ending::Stops, {{{0, {}}, {0.11f, alarmed}, {0.42f, crouched}, {0.9f, {}}}}),
          played("fall", Ending::Stops,
                 {{{0, {}},
                   {0.12f, alarmed},
                   {0.6f, {.Hips = {0, 0, 9}, .Head = {0, 0, 14}, .Jaw = 12, .Eyes = 0.4f}},
                   {1.0f, {.Hips = {0, 0, -9}, .Head = {0, 0, -14}, .Jaw = 12, .Eyes = 0.3f}},
                   {1.35f, Dozing(1)},
                   {1.9f, Dozing(0)}}}),
          played("down", Ending::Loops, {{{0, Dozing(0)}, {1.2f, Dozing(1)}, {3.6f, Dozing(-1)}, {4.8f, Dozing(0)}}}),
          played("victory", Ending::Stops,
                 {{{0, {}},
                   {0.3f, crouched},
                   {0.8f, Flying(0.75f, 8)},
                   {1.4f, Flying(0.55f, -8)},
                   {2.0f, Flying(0.75f, 6)},
                   {2.6f, crouched},
                   {3.0f, {}}}})};
}

}  // namespace characters
