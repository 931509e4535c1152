/*
 * Builds one short gesture for each of twelve characters as a list of keys, each a time and a
 * whole posture. Most functions keep the shape of the gesture in a local lambda of a few numbers
 * and then list how those numbers change, so a pose is altered in one place and the rhythm in
 * another. Times rise strictly within every list and begin after 0, between 0.16 and 0.45, so the
 * pose before the first key is not set here. TouchHabits runs all the builders once and hands out
 * the finished map.
 */
#include "tools/characters/motion/Habits.h"

namespace characters {

namespace {

// Iroha's hands twinkle.
Moves Twinkling() {
  Moves keys;
  for (int i = 0; i < 10; i++) {
    // Even keys have turn 1 and odd ones -1, which swings the hands between 35 and -75. The sway
    // is slower: 0.7 a key comes to 6.3 at the tenth, about one full wave over the gesture.
    const float turn = i % 2 == 0 ? 1 : -1, side = std::sin(0.7f * i);
    // Both hands climb as they twinkle, from a height of 1.86 at the first key to 2.22 at the
    // last, and drift outward from 0.48 to about 0.59.
    const Arm star{{0.48f + 0.012f * i, 1.86f + 0.04f * i, 0.38f}, {0.6f, -1, -0.1f}, {-20 + 55 * turn, 0, 0}, 5};
    // The body bobs in step with the hands, -0.045 on even keys and -0.015 on odd ones, while the
    // last of the ten keys falls at 2.01.
    keys.push_back({0.30f + 0.19f * i, WithArms({.Shift = {0.04f * side, -0.03f - 0.015f * turn, 0},
                                                 .Chest = {-3, 0, 3 * side},
                                                 .Head = {-3, 0, 10 * side}},
                                                star, star)});
  }
  return keys;
}

// Kaori lays her cheek in her hand: dear me.
Moves Wondering() {
  // Depth bends hips, chest and head the same way and in fixed proportion, so at 1.1 the head
  // tilts by -14.3 and the hips by -3.3. The nod only tips the head forward and sinks the body a
  // little. Both arms are the same in every key.
  auto wondering = [](float depth, float nod) {
    return WithArms({.Shift = {0.03f * depth, -0.02f - 0.01f * nod, 0},
                     .Hips = {0, 0, -3 * depth},
                     .Chest = {2, 0, -2 * depth},
                     .Head = {2 + 6 * nod, 4, -13 * depth}},
                    arms::AtCheek, Moved(arms::Folded, {0.06f, 0.04f, 0}));
  };
  // The tilt overshoots to 1.1 before it settles, and the full nod comes as the depth eases to
  // 0.8. The last key still leans at half depth.
  return {{0.45f, wondering(0.6f, 0)},
          {0.95f, wondering(1.1f, 0)},
          {1.40f, wondering(0.8f, 1)},
          {1.85f, wondering(1, 0)},
          {2.40f, wondering(0.5f, 0.4f)}};
}

// Seira throws her hair back.
Moves ThrowingHair() {
  // Lift scales the whole arch of the body, and a negative one bends it the other way: -0.6 tips
  // the head forward by 4.8, 1.2 throws it back by 9.6. Turn goes to the head unscaled, so it can
  // change sign on its own.
  auto proud = [](Vec3 hand, float turn, float lift) {
    return WithArms({.Shift = {-0.03f * lift, -0.02f, 0},
                     .Hips = {0, -8 * lift, 4 * lift},
                     .Chest = {-4 * lift, 0, -3 * lift},
                     .Head = {-8 * lift, turn, -5 * lift}},
                    {hand, {0.8f, -0.7f, -0.1f}, {0, 10, 0}, 8}, arms::OnHip);
  };
  // The hand rises to 2.14, then sweeps outward from 0.56 to 0.78 just as the head turns from 12
  // to -12. That quarter between 0.62 and 0.88 is the throw; stretching it would slow the flick.
  return {{0.36f, proud({0.44f, 2.02f, 0.34f}, 10, -0.6f)},
          {0.62f, proud({0.56f, 2.14f, 0.32f}, 12, 0)},
          {0.88f, proud({0.78f, 1.96f, 0.20f}, -12, 1)},
          {1.35f, proud({0.74f, 1.72f, 0.20f}, -16, 1.2f)},
          {1.85f, WithArms({.Shift = {0.03f, -0.03f, 0}, .Head = {2, 4, 8}}, arms::OnHip, arms::OnHip)},
          {2.35f,
           WithArms({.Shift = {0.02f, -0.02f, 0}, .Chest = {-4, 0, 0}, .Head = {-5, 0, 3}}, arms::OnHip, arms::OnHip)}};
}

// Kokoa is as tall as she can be.
Moves Boasting() {
  // A nod of 1 outweighs the raised chin, -10 + 14 = 4, so the head dips below level. The rise is
  // left to Risen instead of Shift.
  auto boasting = [](float rise, float side, float nod) {
    return Risen(WithArms({.Shift = {0.05f * side, 0, 0},
                           .Hips = {-3, 9 * side, 0},
                           .Chest = {-9, 0, 0},
                           .Head = {-10 + 14 * nod, 0, 12 * side}},
                          arms::OnHip, arms::OnHip),
                 rise);
  };
  // She crouches by 0.12 before rising by 0.12, which gives the rise its spring. Both full nods
  // fall on keys where she has come down to 0.01, one to each side.
  return {{0.30f, WithArms({.Shift = {0, -0.12f, 0}, .Head = {9, 0, 0}}, arms::Eager, arms::Eager)},
          {0.62f, boasting(0.12f, 0, 0)},
          {0.95f, boasting(0.06f, 0.5f, 0)},
          {1.20f, boasting(0.01f, 0.8f, 1)},
          {1.45f, boasting(0.07f, 0, 0)},
          {1.75f, boasting(0.01f, -0.8f, 1)},
          {2.05f, boasting(0.05f, -0.5f, 0)},
          {2.45f, boasting(0, -1, 0.4f)}};
}

// Akisa leans into the warmth like a cat.
Moves Nestling() {
  // The head tilts against the chest, -15 to its 2 at side 1, so that the cheek goes to the hands
  // while the body leans the other way. The hands hold their place in every key.
  auto nestling = [](float side) {
    const Arm close{{0.12f, 1.84f, 0.31f}, {0.8f, -0.6f, 0}, {0, 10, 0}, 9};
    return WithArms({.Shift = {0.04f * side, -0.05f, 0},
                     .Hips = {0, 0, -3 * side},
                     .Chest = {2, 5 * side, 2 * side},
                     .Head = {4, 6 * side, -15 * side}},
                    close, close);
  };
  // The sign of the side changes between long keys of 0.6, which makes a slow rub from cheek to
  // cheek; the last key fades to 0.4 without crossing over.
  return {{0.45f, nestling(0.5f)},
          {0.90f, nestling(1)},
          {1.50f, nestling(-0.9f)},
          {2.10f, nestling(0.9f)},
          {2.60f, nestling(0.4f)}};
}

// Ao writes it down.
Moves TakingNotes() {
  // The arm with the book is shared by all the writing keys and the pause after them, so only the
  // other hand moves.
  const Arm book{{0.14f, 1.64f, 0.38f}, {0.9f, -0.6f, 0}, {-90, 0, 0}};
  Moves keys;
  for (int i = 0; i < 11; i++) {
    // The stroke lifts the hand by 0.035 on every odd key. The line grows to 0.125 over six keys
    // and falls back to 0 at i = 6, so she writes one full line and five keys of a second.
    const float stroke = i % 2, line = 0.025f * (i % 6);
    keys.push_back({0.40f + 0.12f * i,
                    WithArms({.Shift = {0, -0.02f, 0}, .Chest = {3, 3, 0}, .Head = {13 - stroke, 7 - 60 * line, -2}},
                             book, {{0.02f + line, 1.76f + 0.035f * stroke, 0.42f}, {0.9f, -0.5f, -0.1f}, {}})});
  }
  // Writing ends at 1.60. These keys carry on from there by hand, first a thoughtful pause with
  // the book still held, then the arms closing at the heart; their times must stay above 1.60.
  keys.push_back({1.90f, WithArms({.Chest = {-1, 0, 0}, .Head = {-5, 0, 4}}, book, arms::AtChin)});
  keys.push_back({2.15f, WithArms({.Shift = {0, -0.03f, 0}, .Head = {9, 0, 5}}, arms::AtHeart, arms::AtHeart)});
  keys.push_back({2.50f, WithArms({.Shift = {0, -0.01f, 0}, .Head = {-2, 0, 8}}, arms::AtHeart, arms::AtHeart)});
  return keys;
}

// Aka has won again.
Moves ShowingPeace() {
  // Lean pushes the hips to one side and bends the chest back against them by the same 5, so the
  // trunk makes a curve while the head tilts by 12.
  auto peace = [](Vec3 hand, float rise, float lean) {
    return Risen(WithArms({.Shift = {-0.04f * lean, -0.02f, 0},
                           .Hips = {0, -8 * lean, 5 * lean},
                           .Chest = {-3, 0, -5 * lean},
                           .Head = {-3, 0, 12 * lean}},
                          arms::OnHip, {hand, {0.9f, -0.7f, 0}, {-25, 10, 0}, 10}),
                 rise);
  };
  // A dip of 0.13 prepares the jump to 0.16, and the rise of 0 at 0.76 is the landing. The later
  // rises of 0.03 and 0.02 are small bounces between the fuller leans.
  return {{0.26f, WithArms({.Shift = {0, -0.13f, 0}, .Hips = {6, 0, 0}, .Head = {4, 0, 0}}, arms::OnHip, arms::Eager)},
          {0.52f, peace({0.50f, 2.20f, 0.36f}, 0.16f, 0.5f)},
          {0.76f, peace({0.50f, 2.12f, 0.42f}, 0, 1)},
          {1.10f, peace({0.54f, 2.16f, 0.40f}, 0.03f, 0.6f)},
          {1.45f, peace({0.50f, 2.12f, 0.42f}, 0, 1.1f)},
          {1.90f, peace({0.56f, 2.08f, 0.40f}, 0.02f, 0.4f)},
          {2.30f, peace({0.52f, 2.02f, 0.42f}, 0, 1)}};
}

// Eriza is no child: she turns away, and looks whether one has noticed.
Moves Sulking() {
  // Away is shared out as 26 for the hips, 10 for the chest and 20 for the head, so no one joint
  // takes the whole turn. Lift raises chest and chin, and below 0 lowers them. The arms depend on
  // neither and stay crossed.
  auto sulking = [](float away, float lift) {
    return WithArms({.Shift = {-0.03f * away, -0.02f, -0.02f},
                     .Hips = {0, -26 * away, 2 * away},
                     .Chest = {-4 * lift, -10 * away, 0},
                     .Head = {-8 * lift, -20 * away, 5}},
                    {{-0.04f, 1.62f, 0.33f}, {0.9f, -0.4f, 0}, {}, 4},
                    {{-0.02f, 1.74f, 0.37f}, {0.9f, -0.4f, 0}, {}, 4});
  };
  // A small turn the wrong way, -0.2, leads into the real one. At 1.65 and 1.95 she comes back to
  // 0.5 and 0.4 with the chin lowered, which is the look, and by 2.25 she has turned away again.
  return {{0.36f, sulking(-0.2f, -0.4f)}, {0.72f, sulking(1, 1)},        {1.25f, sulking(1.2f, 1.3f)},
          {1.65f, sulking(0.5f, -0.5f)},  {1.95f, sulking(0.4f, -0.8f)}, {2.25f, sulking(1, 0.8f)},
          {2.65f, sulking(0.6f, 0.3f)}};
}

// Riri is not there. There she is!
Moves PlayingPeekaboo() {
  auto hiding = [](float side) {
    const Arm before{{0.27f, 2.30f, 0.48f}, {0.8f, -0.9f, 0}, {-10, 6, 0}, 8};
    return WithArms({.Shift = {0.03f * side, -0.08f, 0}, .Chest = {3, 0, 0}, .Head = {13, 0, 8 * side}}, before,
                    before);
  };
  // Side tilts the head and also lowers the open hands, from 2.12 to 2.02 at side 1, so the last
  // key relaxes.
  auto there = [](float rise, float side) {
    const Arm open{{0.64f, 2.12f - 0.1f * side, 0.34f}, {0.7f, -0.9f, 0}, {-25, 14, 0}, 8};
    return Risen(WithArms({.Chest = {-4, 0, 0}, .Head = {-6, 0, 9 * side}}, open, open), rise);
  };
  // Two rounds of hiding and showing. Each showing starts with a rise of 0.15 and comes down to 0
  // in the next key, and the second hiding is shorter, two keys instead of three.
  return {{0.40f, hiding(0)},       {0.70f, hiding(1)},       {1.00f, hiding(-1)},
          {1.25f, there(0.15f, 0)}, {1.50f, there(0, 0.6f)},  {1.75f, hiding(0.3f)},
          {2.00f, hiding(-0.3f)},   {2.25f, there(0.15f, 0)}, {2.65f, there(0, 1)}};
}

// Hanabi strikes the pose of an old play: the head rolls, and stops.
Moves StrikingAPose() {
  // The head is passed as a whole because its roll uses all three angles. Push drives only the
  // second arm, forward and slightly outward, and depth only lowers the stance.
  auto posing = [](float push, Vec3 head, float depth) {
    Posture posture =
        WithArms({.Shift = {-0.03f, -0.10f - 0.05f * depth, 0}, .Hips = {0, 12, 0}, .Chest = {0, -8, 0}, .Head = head},
                 {{0.60f, 2.26f, 0.20f}, {0.9f, -0.5f, -0.2f}, {0, 10, 0}, 10},
                 {{0.50f + 0.06f * push, 1.72f, 0.36f + 0.08f * push}, {0.6f, -0.8f, -0.2f}, {0, -40, 0}});
    // Widens the stance by stretching the sideways place each foot already has. Its sign is kept,
    // so the same factor serves both feet.
    for (int i = 0; i < 2; i++) posture.Foot[i].x *= 1.8f;
    return posture;
  };
  // From 0.62 to 1.30 the head rolls from one side to the other, -8, -15, 6, 15. Then push leaps
  // from 0.5 to 1.4 and depth from 0 to 1 within 0.20: that is the stop, and the two keys after it
  // let the tension go.
  return {{0.32f, WithArms({.Shift = {0, -0.12f, 0}, .Head = {6, 0, 0}}, arms::Folded, arms::Folded)},
          {0.62f, posing(0.2f, {0, 0, -8}, 0)},
          {0.86f, posing(0.4f, {9, 6, -15}, 0.4f)},
          {1.08f, posing(0.5f, {12, 0, 6}, 0.4f)},
          {1.30f, posing(0.5f, {-4, -8, 15}, 0)},
          {1.50f, posing(1.4f, {3, -3, 0}, 1)},
          {2.05f, posing(1, {0, -5, -4}, 0.7f)},
          {2.50f, posing(0.7f, {-3, -3, -9}, 0.3f)}};
}

// Marianne thanks the audience.
Moves TakingABow() {
  // The bend is spread over hips, spine and head, 17, 8 and 5 at depth 1, while the body shifts
  // back by 0.11. The feet do not scale with depth, so they stay planted in all keys, the second
  // one behind and up on its toes.
  auto bowing = [](float depth, Vec3 hand, float tilt = 0) {
    return WithArms({.Shift = {0, -0.02f - 0.04f * depth, -0.11f * depth},
                     .Hips = {17 * depth, 8 * depth, 0},
                     .Spine = {8 * depth, 0, 0},
                     .Head = {7 * depth - 2, 0, tilt},
                     .Foot = {{0.10f, Ankle, 0.04f}, {-0.12f, Ankle + 0.05f, -0.14f}},
                     .FootDown = {0, 26}},
                    {hand, {0.4f, -1, -0.3f}, {-100, -10, 0}}, arms::AtHeart);
  };
  // A depth of -0.2 leans her back a little before the bow. The deepest key is at 1.15, and 0.85
  // at 1.55 holds it so that the bow does not bounce.
  return {{0.16f, bowing(0, {0.34f, 1.46f, 0.16f})},        {0.42f, bowing(-0.2f, {0.60f, 1.96f, 0.36f})},
          {0.72f, bowing(0.1f, {0.74f, 1.80f, 0.22f})},     {1.15f, bowing(1, {0.70f, 1.62f, 0.06f})},
          {1.55f, bowing(0.85f, {0.72f, 1.66f, 0.04f}, 3)}, {2.00f, bowing(0, {0.70f, 1.70f, 0.26f}, -4)},
          {2.45f, bowing(-0.1f, {0.36f, 1.52f, 0.34f}, -9)}};
}

// Iko flies home.
Moves Gliding() {
  // The hands move against each other, 1.42 and 1.82 at side 1, as wings do in a bank. The head's
  // -17 makes up for the 11 and 4 that hips and spine lean forward, so she keeps looking ahead.
  auto gliding = [](float side, float height) {
    Posture posture = WithArms({.Shift = {0.07f * side, -0.03f, -0.03f},
                                .Hips = {11, 10 * side, -9 * side},
                                .Spine = {4, 0, -4 * side},
                                .Head = {-17, 0, 7 * side}},
                               {{0.70f, 1.62f - 0.20f * side, -0.18f}, {0.3f, 0.2f, -1}, {0, 10, 0}},
                               {{0.70f, 1.62f + 0.20f * side, -0.18f}, {0.3f, 0.2f, -1}, {0, 10, 0}});
    return Risen(posture, height);
  };
  // The crouches at both ends are the take-off and the landing. Between them the sides swing over
  // and back, with the greatest height just after the take-off.
  return {
      {0.28f, WithArms({.Shift = {0, -0.12f, 0}, .Hips = {8, 0, 0}, .Head = {-6, 0, 0}}, arms::Eager, arms::Eager)},
      {0.58f, gliding(0, 0.07f)},
      {0.95f, gliding(1, 0.02f)},
      {1.40f, gliding(-1, 0.04f)},
      {1.85f, gliding(0.9f, 0.02f)},
      {2.20f, gliding(0, 0.05f)},
      {2.45f, WithArms({.Shift = {0, -0.10f, 0}, .Hips = {4, 0, 0}, .Head = {-2, 0, -5}}, arms::Spread, arms::Spread)}};
}

}  // namespace

// The map is built at the first call and lives until the program ends, so callers may keep the
// reference. It is const and cannot be read with square brackets: look up with find, since a
// person may have no entry.
const std::map<std::string, Habit>& TouchHabits() {
  static const std::map<std::string, Habit> habits{
      {"iroha", {"twinkle", Twinkling()}},       {"kaori", {"wonder", Wondering()}},
      {"seira", {"hair", ThrowingHair()}},       {"kokoa", {"boast", Boasting()}},
      {"akisa", {"nestle", Nestling()}},         {"ao", {"note", TakingNotes()}},
      {"aka", {"peace", ShowingPeace()}},        {"eriza", {"sulk", Sulking()}},
      {"riri", {"peekaboo", PlayingPeekaboo()}}, {"hanabi", {"pose", StrikingAPose()}},
      {"marianne", {"applause", TakingABow()}},  {"iko", {"glide", Gliding()}}};
  return habits;
}

}  // namespace characters
