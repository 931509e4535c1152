/*
 * Builds twelve short gestures, each a list of keys that pair a rising time with a whole posture,
 * and files them under the girls' names. Within a gesture, lambdas stand for its phases: a number
 * or two set how far a phase has gone, so that neighbouring keys differ in amount rather than in
 * kind. Loops write the rhythmic parts. WithArms joins a body and two arms into a posture, and
 * Risen takes such a posture and a height. GreetingHabits runs all the builders at its first call,
 * and HabitsOf then looks the rows up by name.
 */
#include "tools/characters/motion/Habits.h"

namespace characters {

namespace {

// Iroha takes a star from the sky, peeps at it and gives it away.
Moves CatchingAStar() {
  using namespace arms;
  // The one height goes into the place of the hand and into Risen, so that the two can't drift
  // apart: 0.05 puts the hand at 2.47, 0.11 at 2.53.
  auto reaching = [](float height) {
    const Arm high{{0.58f, 2.42f + height, 0.20f}, {0.9f, -0.3f, -0.2f}, {-20, 0, 0}, 16};
    return Risen(WithArms({.Shift = {0.05f, 0, 0}, .Chest = {-5, 0, 5}, .Head = {-13, 15, 5}}, high, Flared), height);
  };
  auto holding = [](float peep) {
    return WithArms({.Shift = {-0.02f * peep, -0.05f, 0}, .Chest = {3, 0, 0}, .Head = {11, 0, 9 * peep}}, AtHeart,
                    AtHeart);
  };
  // Not bound to 0…1: the last key passes 1.1, which offsets the open hands by 0.066 and tilts the
  // head by -9.9, after 0.024 and -3.6 at 0.4.
  auto giving = [](float further) {
    const Arm open = Moved({{0.40f, 1.72f, 0.44f}, {0.5f, -1, -0.2f}, {-110, 0, 0}}, {0.06f * further, 0, 0});
    return WithArms({.Shift = {0, -0.03f + 0.02f * further, 0.03f}, .Chest = {-2, 0, 0}, .Head = {-3, 0, -9 * further}},
                    open, open);
  };
  return {{0.28f, WithArms({.Shift = {0, -0.10f, 0}, .Head = {-6, 10, 0}}, Eager, Flared)},
          {0.56f, reaching(0.05f)},
          {0.80f, reaching(0.11f)},
          {1.10f, holding(0.3f)},
          {1.45f, holding(1)},
          {1.90f, giving(0.4f)},
          {2.40f, giving(1.1f)}};
}

// Kaori smells the tea in her hands, and offers some.
Moves SmellingTea() {
  // The chest follows the head with 0.3 of its nod. At 0.90 the hands are at 1.90, the head is
  // bent by 13 and the chest by 3.9; at 1.40 the hands are still near, at 1.93, but the nod is
  // down to 3.
  auto smelling = [](float height, float nod, float tilt) {
    const Arm cupped{{0.10f, 1.70f + height, 0.40f}, {0.8f, -0.8f, 0}, {-40, 0, 0}};
    return WithArms({.Shift = {0, -0.02f, 0}, .Chest = {0.3f * nod, 0, 0}, .Head = {nod, 0, tilt}}, cupped, cupped);
  };
  auto offering = [](float further) {
    const Arm open = Moved({{0.26f, 1.62f, 0.48f}, {0.5f, -1, -0.2f}, {-90, 0, 0}}, {0.08f * further, 0, 0});
    return WithArms(
        {.Shift = {0, -0.03f, 0.02f}, .Hips = {4, 0, 0}, .Chest = {3 * further, 0, 0}, .Head = {7 * further, 0, -8}},
        open, open);
  };
  // The last key goes back from 1 to 0.6, which draws the offset of the hands from 0.08 to 0.048.
  return {{0.45f, smelling(0.04f, 6, 0)}, {0.90f, smelling(0.20f, 13, 3)},
          {1.40f, smelling(0.23f, 3, 9)}, {1.95f, offering(0)},
          {2.40f, offering(1)},           {2.65f, offering(0.6f)}};
}

// Seira holds her last note until it has reached the last row.
Moves Singing() {
  // A negative rise bends her the other way: -0.8 gives the chest 4.8 and the head 7.2, while 1
  // gives them -6 and -9. The place of the hand comes separately, since its path is no multiple of
  // the rise.
  auto singing = [](Vec3 hand, float rise) {
    return WithArms({.Shift = {0.04f * rise, -0.02f + 0.03f * rise, 0},
                     .Hips = {0, 8, -4 * rise},
                     .Chest = {-6 * rise, 0, 4 * rise},
                     .Head = {-9 * rise, 10 * rise, 6 * rise}},
                    {hand, {0.4f, -1, -0.3f}, {-100, 0, 0}, 6 * rise}, arms::AtHeart);
  };
  return {{0.38f, singing({0.30f, 1.60f, 0.40f}, -0.8f)}, {0.85f, singing({0.66f, 1.95f, 0.34f}, 0.7f)},
          {1.35f, singing({0.66f, 2.22f, 0.24f}, 1)},     {1.80f, singing({0.70f, 2.10f, 0.30f}, 1.1f)},
          {2.25f, singing({0.66f, 1.56f, 0.20f}, -0.9f)}, {2.50f, singing({0.56f, 1.46f, 0.16f}, -0.7f)}};
}

// Kokoa stirs, tastes, and has made an invention.
Moves Stirring() {
  using namespace arms;
  // The first arm keeps this value through the stirring and the tasting, so that the bowl stays
  // put while the other hand moves. A change here shifts both phases.
  const Arm bowl{{0.10f, 1.53f, 0.36f}, {0.9f, -0.6f, 0}, {-40, 0, 0}};
  Moves keys;
  // Four keys make a turn, so these eleven go round two and a half times between 0.30 and 1.50. i
  // = 0 gives x 0 and z 1, i = 1 gives x 1 and z 0, i = 2 gives x 0 and z -1. With two keys a
  // turn, x would stay at 0 and the circle would become a line.
  for (int i = 0; i <= 10; i++) {
    const float turn = 0.25f * i, x = std::sin(2 * Pi * turn), z = std::cos(2 * Pi * turn);
    // Body, head and spoon share x and z, so she sways in time with her hand. The hand draws an
    // ellipse, 0.14 to either side of 0.20 and 0.11 to either side of 0.44.
    keys.push_back({0.30f + 0.12f * i,
                    WithArms({.Shift = {0.02f * x, -0.03f, 0.01f * z}, .Chest = {5, 4 * x, 0}, .Head = {10, 0, 5 * x}},
                             bowl, {{0.20f + 0.14f * x, 1.80f, 0.44f + 0.11f * z}, {0.9f, -0.2f, -0.2f}, {}, 4})});
  }
  keys.push_back({1.85f, WithArms({.Shift = {0, -0.03f, 0}, .Head = {3, 0, -8}}, bowl, AtChin)});
  // The dip by 0.11 comes right before the key with Risen, so that the leap starts from below.
  keys.push_back({2.10f, WithArms({.Shift = {0, -0.11f, 0}, .Head = {6, 0, -3}}, Eager, Eager)});
  keys.push_back({2.38f, Risen(WithArms({.Chest = {-4, 0, 0}, .Head = {-7, 0, 5}}, Eager, Raised), 0.10f)});
  keys.push_back({2.65f, WithArms({.Shift = {0, -0.05f, 0}, .Head = {-3, 0, 9}}, Eager, arms::Greeting)});
  return keys;
}

// Akisa stretches, and falls asleep on her hands.
Moves Dozing() {
  auto stretching = [](float further) {
    const Arm high{{0.62f, 2.36f + 0.06f * further, 0.20f}, {0.9f, -0.2f, -0.2f}, {}, 16};
    return Risen(WithArms({.Chest = {-7 * further, 0, 3}, .Head = {-9 * further, 0, 4}}, high, high), 0.05f * further);
  };
  // The depths 0.6, 1.1 and 0.8 tilt the head by -10.2, -18.7 and -13.6: she sinks too far and
  // comes back a little. The two hands have places of their own here, unlike in the stretch, where
  // both sides share one arm.
  auto sleeping = [](float depth) {
    return WithArms({.Shift = {0.03f * depth, -0.02f - 0.04f * depth, 0},
                     .Chest = {3, 0, -4 * depth},
                     .Head = {5 * depth, 0, -17 * depth}},
                    {{0.30f, 1.99f, 0.34f}, {0.5f, -1, 0.2f}, {-20, 14, 0}, 4},
                    {{-0.10f, 1.96f, 0.40f}, {0.6f, -1, 0.2f}, {-20, 0, 0}, 4});
  };
  return {{0.40f, WithArms({.Shift = {0, -0.03f, 0}, .Head = {4, 0, 0}}, arms::Spread, arms::Spread)},
          {0.80f, stretching(0.7f)},
          {1.15f, stretching(1.1f)},
          {1.70f, sleeping(0.6f)},
          {2.20f, sleeping(1.1f)},
          {2.45f, sleeping(0.8f)},
          {2.80f, WithArms({.Shift = {0, -0.03f, 0}, .Head = {-3, 0, 5}}, arms::Flared, arms::Flared)}};
}

// Ao puts her glasses straight and makes a point.
Moves MakingAPoint() {
  // Height and nod are apart because they don't run together: the hand goes up by 0.06 and settles
  // at 0.04, while the nod falls steadily from 9 through 3 to -3.
  auto straightening = [](float height, float nod) {
    return WithArms({.Shift = {0, -0.015f, 0}, .Chest = {2, 0, 0}, .Head = {nod, -3, 0}},
                    {{0.24f, 2.08f + height, 0.46f}, {0.7f, -1, 0}, {-40, 10, 0}, 6}, arms::Hanging);
  };
  // One nod drives head, chest, body and hand. From 0 to 1 the head goes from -3 to 9 and the hand
  // sinks from 2.10 to 2.04, so the finger beats along with the words.
  auto pointing = [](float nod) {
    return WithArms({.Shift = {0, -0.02f - 0.01f * nod, 0.02f}, .Chest = {2 * nod, 0, 2}, .Head = {12 * nod - 3, 5, 5}},
                    {{0.50f, 2.10f - 0.06f * nod, 0.34f}, {0.6f, -1, 0}, {-25, 6, 0}, 6}, arms::Hanging);
  };
  return {{0.36f, straightening(0, 9)},
          {0.62f, straightening(0.06f, 3)},
          {0.88f, straightening(0.04f, -3)},
          {1.24f, pointing(0)},
          {1.50f, pointing(1)},
          {1.76f, pointing(0)},
          {2.02f, pointing(0.8f)},
          {2.30f, pointing(0.1f)}};
}

// Aka runs on the spot, and wins.
Moves Running() {
  // The arms trade these two places at each step, and the first key already holds them apart.
  const Arm ahead{{0.32f, 1.78f, 0.40f}, {0.6f, -0.8f, -0.4f}, {}},
      behind{{0.46f, 1.48f, -0.16f}, {0.5f, 0.2f, -1}, {}};
  Moves keys{{0.22f, WithArms({.Shift = {0, -0.12f, 0}, .Hips = {8, 0, 0}, .Head = {-4, 0, 0}}, ahead, behind)}};
  // Seven steps from 0.40 to 1.42, in which even ones lift Foot[0] and odd ones Foot[1]. Hips and
  // chest turn against each other: at side 1 by -7 and 12, at side -1 by 7 and -12.
  for (int i = 0; i < 7; i++) {
    const int up = i % 2;
    const float side = up == 0 ? 1 : -1;
    Posture step = WithArms({.Shift = {-0.02f * side, -0.01f, 0},
                             .Hips = {7, -7 * side, 0},
                             .Chest = {0, 12 * side, 0},
                             .Head = {-5, -4 * side, 2 * side}},
                            up == 0 ? behind : ahead, up == 0 ? ahead : behind);
    // Added to the place that the foot already has, so it keeps its own side. Only the lifted foot
    // is changed; the other stands as WithArms returned it.
    step.Foot[up] += Vec3(0, 0.32f, 0.04f);
    step.FootDown[up] = 30;
    keys.push_back({0.40f + 0.17f * i, step});
  }
  auto winning = [](float height, float tilt) {
    return Risen(WithArms({.Hips = {0, 6, 3}, .Chest = {-5, 0, -3}, .Head = {-7, 0, tilt}}, arms::OnHip, arms::Raised),
                 height);
  };
  // She ducks by 0.13 before the leap to 0.15, and the keys after it land at 0 and spring up by
  // just 0.02.
  keys.push_back({1.66f, WithArms({.Shift = {0, -0.13f, 0}, .Hips = {6, 0, 0}}, arms::OnHip, arms::Eager)});
  keys.push_back({1.92f, winning(0.15f, -4)});
  keys.push_back({2.16f, winning(0, -8)});
  keys.push_back({2.45f, winning(0.02f, -12)});
  return keys;
}

// Eriza curtsies, and laughs behind her hand.
Moves BeingALady() {
  // The feet don't depend on the depth: one stays behind on its toes while the body sinks over
  // them. A depth of 1 lowers her by 0.19 and bends the head to 12; 0.1 lowers her by 0.037 and
  // leaves the head at -1.5.
  auto curtsying = [](float depth) {
    const Arm skirt{{0.60f, 1.34f + 0.08f * depth, 0.12f}, {0.5f, -0.1f, -0.9f}, {0, 30, 0}};
    Posture posture = WithArms({.Shift = {0, -0.02f - 0.17f * depth, -0.05f * depth},
                                .Hips = {6 * depth, 0, 0},
                                .Spine = {7 * depth, 0, 0},
                                .Head = {-3 + 15 * depth, 0, 4},
                                .Foot = {{0.03f, 0.19f, -0.22f}, {-0.10f, Ankle, 0.04f}},
                                .FootDown = {36, 0}},
                               skirt, skirt);
    // Grows with the depth, so that the skirt spreads as she goes down. The laughing postures
    // don't set it.
    posture.Flare = 14 * depth;
    return posture;
  };
  // Shakes between 0 and 1 every 0.18, each time lowering her by 0.012 and nodding the head by 3.
  auto laughing = [](float shake) {
    return WithArms(
        {.Shift = {0, -0.01f - 0.012f * shake, -0.02f}, .Chest = {-5, -5, 0}, .Head = {-6 + 3 * shake, -9, -6}},
        arms::Flared, Moved(arms::AtChin, {0.02f, 0.05f, 0.03f}));
  };
  return {{0.36f, curtsying(0.1f)}, {0.80f, curtsying(1)}, {1.12f, curtsying(0.9f)},
          {1.55f, laughing(0)},     {1.73f, laughing(1)},  {1.91f, laughing(0)},
          {2.09f, laughing(1)},     {2.27f, laughing(0)},  {2.50f, laughing(0.6f)}};
}

// Riri is a butterfly.
Moves Fluttering() {
  Moves keys{{0.26f, WithArms({.Shift = {0, -0.10f, 0}, .Head = {5, 0, 0}}, arms::Flared, arms::Flared)}};
  // The wings change over with each key, while the sway needs about nine keys for one whole wave
  // (2 * Pi / 0.7), so it runs through the beats without repeating.
  for (int i = 0; i < 9; i++) {
    const float up = i % 2 == 0 ? 1 : -1, side = std::sin(0.7f * i);
    const Arm wing{{0.74f, 1.80f + 0.26f * up, 0.04f}, {0.2f, -0.6f, -0.8f}, {0, -24 * up, 0}, 5 + 5 * up};
    // The height is opposed to the wings: 0.04 with the hands up at 2.06, 0.10 with them down at
    // 1.54, as if each stroke carried her.
    keys.push_back({0.46f + 0.19f * i, Risen(WithArms({.Shift = {0.07f * side, 0, 0},
                                                       .Hips = {0, 14 * side, -4 * side},
                                                       .Chest = {-3, 0, -4 * side},
                                                       .Head = {-5, 0, -9 * side}},
                                                      wing, wing),
                                             0.07f - 0.03f * up)});
  }
  return keys;
}

// Hanabi beats the big drum, and lets a rocket burst.
Moves Drumming() {
  const Arm high{{0.58f, 2.28f, 0.24f}, {0.8f, -0.6f, 0}, {}, 12}, low{{0.24f, 1.62f, 0.48f}, {0.8f, -0.6f, -0.2f}, {}};
  // Works on a copy and has to wrap every posture of this gesture, or the feet would slide
  // together at the key left out. Scaling x keeps each foot on its own side.
  auto wide = [](Posture posture) {
    for (int i = 0; i < 2; i++) posture.Foot[i].x *= 1.6f;
    return posture;
  };
  Moves keys;
  // The sticks trade places at each beat. Six beats end at 1.37 with side -1, the first arm high
  // and the second low.
  for (int i = 0; i < 6; i++) {
    const float side = i % 2 == 0 ? 1 : -1;
    keys.push_back({0.32f + 0.21f * i, wide(WithArms({.Shift = {0.03f * side, -0.11f, 0},
                                                      .Hips = {5, -5 * side, 0},
                                                      .Chest = {4, -8 * side, 0},
                                                      .Head = {2, 5 * side, 4 * side}},
                                                     side > 0 ? low : high, side > 0 ? high : low))});
  }
  auto bursting = [&](Vec3 hand, float height, float tilt) {
    const Arm arm{hand, {0.7f, -0.6f, -0.3f}, {0, 10, 0}, 12};
    return wide(Risen(WithArms({.Chest = {-5, 0, 0}, .Head = {-8, 0, tilt}}, arm, arm), height));
  };
  // Both arms low and the deepest crouch of the gesture, from which the burst leaps to 0.16.
  keys.push_back({1.62f, wide(WithArms({.Shift = {0, -0.17f, 0}, .Hips = {8, 0, 0}, .Head = {4, 0, 0}}, low, low))});
  keys.push_back({1.90f, bursting({0.50f, 2.46f, 0.22f}, 0.16f, 0)});
  keys.push_back({2.16f, bursting({0.70f, 2.20f, 0.26f}, 0.03f, 4)});
  keys.push_back({2.60f, bursting({0.74f, 1.84f, 0.30f}, 0, 9)});
  return keys;
}

// Marianne leads three bars, and closes the last one.
Moves Conducting() {
  // The first point is the lowest, so the hand comes down on the first beat of each bar.
  const Vec3 beats[]{{0.34f, 1.62f, 0.46f}, {0.68f, 1.90f, 0.30f}, {0.46f, 2.28f, 0.28f}};
  Moves keys;
  // Seven keys are two whole bars and the first beat of the third; closing takes over from there.
  // loud grows from 0 to 1 on the way and lifts the other hand from 1.50 to 2.02. It is divided by
  // 6.0f since whole numbers would give 0 up to the last key.
  for (int i = 0; i < 7; i++) {
    const float loud = i / 6.0f, down = i % 3 == 0 ? 1 : 0;
    keys.push_back({0.34f + 0.23f * i,
                    WithArms({.Shift = {-0.03f, -0.02f - 0.03f * down, 0},
                              .Hips = {0, 6, 2},
                              .Chest = {-2 - 3 * loud, i % 3 == 1 ? -7.0f : 0, -2},
                              .Head = {-4 + 9 * down, i % 3 == 1 ? -10.0f : 4, -3}},
                             {{0.38f + 0.26f * loud, 1.50f + 0.52f * loud, 0.32f}, {0.5f, -1, -0.2f}, {-100, 0, 0}},
                             {beats[i % 3], {0.7f, -0.8f, -0.1f}, {}, 5 - 5 * down})});
  }
  auto closing = [](Vec3 hand, float nod) {
    const Arm arm{hand, {0.7f, -0.8f, -0.1f}, {}};
    return WithArms({.Shift = {0, -0.02f, 0}, .Chest = {0.3f * nod, 0, 0}, .Head = {nod, 0, -4}}, arm, arm);
  };
  // Up with the head back, then down and together with a nod of 8, which deepens to 12 as the
  // hands sink on.
  keys.push_back({1.98f, closing({0.62f, 2.14f, 0.30f}, -8)});
  keys.push_back({2.20f, closing({0.36f, 1.74f, 0.46f}, 8)});
  keys.push_back({2.60f, closing({0.36f, 1.60f, 0.38f}, 12)});
  return keys;
}

// Iko salutes, and hands over a letter.
Moves Delivering() {
  // The rise scales the tilt of the head and the height, not the place of the hand, which each key
  // gives for itself.
  auto saluting = [](Vec3 hand, float rise) {
    return Risen(WithArms({.Chest = {-4, 0, 0}, .Head = {-2, 0, -4 * rise}}, arms::Hanging,
                          {hand, {1, -0.3f, -0.1f}, {-10, -34, 0}, 14}),
                 0.03f * rise);
  };
  // Hips and spine bend together: 1.1 gives 5.5 and 6.6, and brings the hands forward to 0.484.
  auto handing = [](float further) {
    const Arm arm{{0.11f, 1.66f, 0.44f + 0.04f * further}, {0.8f, -0.8f, -0.1f}, {-50, 0, 0}};
    return WithArms({.Shift = {0, -0.03f, 0.02f},
                     .Hips = {5 * further, 0, 0},
                     .Spine = {6 * further, 0, 0},
                     .Head = {-3 - 2 * further, 0, 7 * further}},
                    arm, arm);
  };
  return {{0.30f, saluting({0.46f, 2.30f, 0.34f}, 0.6f)},
          {0.72f, saluting({0.45f, 2.33f, 0.35f}, 1)},
          {0.94f, saluting({0.62f, 2.24f, 0.38f}, 0.3f)},
          {1.30f, WithArms({.Head = {5, -12, 0}}, arms::Hanging, {{0.42f, 1.40f, 0.20f}, {0.8f, 0, -0.6f}, {}})},
          {1.74f, handing(0.3f)},
          {2.14f, handing(1.1f)},
          {2.45f, handing(0.8f)}};
}

}  // namespace

// Built once, at the first call, and alive until the program ends, so the reference may be kept.
// The keys must equal Person::Name exactly, since HabitsOf throws for a name that is absent here
// or in TouchHabits. Motion() makes "star_o" of "star", with the ending of motions that don't
// loop.
const std::map<std::string, Habit>& GreetingHabits() {
  static const std::map<std::string, Habit> habits{{"iroha", {"star", CatchingAStar()}},
                                                   {"kaori", {"tea", SmellingTea()}},
                                                   {"seira", {"sing", Singing()}},
                                                   {"kokoa", {"stir", Stirring()}},
                                                   {"akisa", {"doze", Dozing()}},
                                                   {"ao", {"point", MakingAPoint()}},
                                                   {"aka", {"run", Running()}},
                                                   {"eriza", {"curtsy", BeingALady()}},
                                                   {"riri", {"flutter", Fluttering()}},
                                                   {"hanabi", {"drum", Drumming()}},
                                                   {"marianne", {"conduct", Conducting()}},
                                                   {"iko", {"deliver", Delivering()}}};
  return habits;
}

}  // namespace characters
