/*
 * Turns postures into motions that can be asked for any time. Standing and Risen adapt a single
 * posture, Through and Swaying string postures into timed keys, and Played or Looped wrap these
 * into a Motion that ends in PoseBody. Through and Swaying hold their last posture for a moment
 * because Played lets the head lag behind.
 */
#include "tools/characters/motion/Acting.h"

#include "tools/characters/motion/Posing.h"

namespace characters {

namespace {

void Breathe(Posture& posture, float time, float length) {
  constexpr float period = 3.6f;
  float breath = Cycle(time, length, period);
  posture.Shift.y += 0.004f * (breath - 1);
  // The neck bends against the chest, a little later and by a little less, so the head stays
  // almost level while she breathes.
  posture.Chest.x -= 1.3f * breath;
  posture.Neck.x += 1.1f * Cycle(time, length, period, 0.1f);
  for (float& shrug : posture.Shrug) shrug += 1.6f * Cycle(time, length, period, 0.06f);
}

}  // namespace

Posture Standing(const Posture& stance, Posture key) {
  const Posture plain;
  for (int i = 0; i < 2; i++) {
    if (stance.Foot[i].y > Ankle + 0.05f) continue;  // lifted
    // Adds only how far the stance differs from a plain posture. A foot that the key leaves at its
    // default lands where the stance has it, and a step in the key stays a step. Doing it twice
    // would move the feet twice.
    key.Foot[i] += Vec3(stance.Foot[i].x - plain.Foot[i].x, 0, stance.Foot[i].z - plain.Foot[i].z);
    key.FootOut[i] += stance.FootOut[i] - plain.FootOut[i];
  }
  key.Holding = stance.Holding;
  return key;
}

Posture Risen(Posture posture, float height) {
  posture.Shift.y += height;
  for (int i = 0; i < 2; i++) {
    posture.Foot[i].y += height;
    posture.FootDown[i] = 260 * height;
  }
  return posture;
}

Postures Through(const Posture& from, Moves keys, const Postures::Key& to) {
  // So keys are to be written for plain feet. There has to be at least one, since the spin is
  // taken from the last.
  for (Postures::Key& key : keys) key.Shown = Standing(from, key.Shown);
  Postures::Key last = to;
  last.Shown.Spin = keys.back().Shown.Spin;  // she does not turn back
  keys.insert(keys.begin(), {0, from});
  // Played shows the head of 0.06 earlier, so 0.08 is enough for it to arrive. The last key has to
  // come before this time.
  keys.push_back({last.Time - 0.08f, last.Shown});  // the head is that late
  keys.push_back(last);
  return keys;
}

Postures Swaying(const Posture& stance, float length, float width) {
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
  // Begins and ends on the stance, so it can be repeated. The length has to be above a third of a
  // second to keep the keys in order.
  return {{{0, stance},
           {0.26f * length, leaning(width)},
           {0.38f * length, leaning(0.8f * width)},
           {0.70f * length, leaning(-width)},
           {length - 0.1f, stance},
           {length, stance}}};
}

Motion Played(const std::string& name, const Postures& keys) {
  // The keys are copied into the function, which outlives this call.
  return {name, keys.Length(), [keys](float time) {
            Posture posture = keys.At(time);
            posture.Head = keys.At(time - 0.06f).Head;
            Breathe(posture, time, keys.Length());
            return PoseBody(posture);
          }};
}

Motion Looped(const std::string& name, float length, const std::function<Posture(float)>& posture) {
  // Neither breath nor a late head is added; the posture has to bring its own and be the same at
  // turn 0 and 1.
  return {name, length, [=](float time) { return PoseBody(posture(time / length)); }};
}

}  // namespace characters
