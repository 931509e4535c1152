/*
 * Builds a six-legged creature with a ball of wool for a body: bones, mesh, colours and an attack.
 * The constructor lays the bones and keeps their numbers, Sculpt binds its shapes to those
 * numbers, and PoseLimbs moves the same bones once Creature::Pose has set trunk, face and feet.
 * The skull egg places both the face bones and the head's mesh, so the two stay in step.
 */
#include "tools/characters/creatures/Modeller.h"
#include "tools/characters/motion/MotionNames.h"
#include "tools/characters/shaping/Emblems.h"
#include "tools/characters/shaping/Ornaments.h"

namespace characters {

namespace {

// A fluffy little spider in six boots, whose body is the ball of wool that she knits from.
class Arachne : public Creature {
public:
  Arachne();
  Sculpture Sculpt() const override;
  std::vector<Skin> Skins() const override;
  Bearings Attack() const override;

private:
  void PoseLimbs(Marionette& pose, const Bearing& bearing, const Beat& beat) const override;
  void AddWool(Modeller& skin) const;
  void AddLeg(Modeller& skin, size_t leg) const;

  static constexpr Egg skull{{0, 1.36f, 0.42f}, {0.66f, 0.54f, 0.54f}}, wool{{0, 1.22f, -0.74f}, {0.80f, 0.80f, 0.80f}};
  int _wool;
  std::vector<int> _arms;
};

Arachne::Arachne()
    : Creature({.Name = "arachne",
                .Kind = "Arachne",
                .List = "Arachne",
                .Owner = "eu02",
                .Idle = motions::BattleIdle,
                .Number = "21010101",
                .Head = {skull.Middle, 0.68f},
                .Body = {{0, 1.05f, -0.55f}, 0.92f},
                .Shadow = 0.5f}) {
  // The spine has to come first: Hips, Chest and Head hold no value until it is laid, and the
  // bones below take them as parents.
  AddSpine({0, 0.62f, 0}, {0, 0.72f, 0.2f}, {0, 0.92f, 0.34f});
  AddFace(Modeller::EyeOn(skull), Modeller::MouthOn(skull));
  _wool = Add("wool", Hips, {0, 0.78f, -0.24f});
  _arms = AddPair("arm", {Chest}, {0.26f, 0.72f, 0.48f});
  for (auto [name, place] : {std::pair("fore_foot", Vec3(0.86f, 0, 0.76f)),
                             {"middle_foot", {1.24f, 0, 0.10f}},
                             {"hind_foot", {1.10f, 0, -0.66f}}}) {
    // The ankle sits 0.24 above the sole, a height that PoseLimbs uses again as its lower limit.
    // Feet fills up left, right, left, right, from fore to hind.
    AddFeet(name, place + Vec3(0, 0.24f, 0), place);
  }
}

void Arachne::AddWool(Modeller& skin) const {
  skin.AddEgg(wool, 13, Tint::Ribbon, _wool);
  for (Vec3 turn : {Vec3(20, 50, 0), Vec3(-55, -35, 0)}) {
    for (float away : {-0.34f, -0.17f, 0.0f, 0.17f, 0.34f}) {
      // A ball of radius 0.8, cut at `away` from its middle, leaves a circle of radius sqrt(0.64 -
      // away * away): 0.8 at 0, about 0.72 at 0.34. So 0.64 is the square of the wool's radius and
      // has to change with it. The first set of hoops lies 0.03 further out, to pass over the
      // second where they cross.
      const float radius = std::sqrt(0.64f - away * away) + (turn.x > 0 ? 0.03f : 0);
      AddHoop(skin, Mat4::Placement(wool.Middle, Quat::FromEuler(turn), {1, 1, 1}) * At({0, 0, away}), {radius, radius},
              0.028f, Tint::Stone, On(_wool));
    }
  }
  for (float side : BothSides) {
    const Vec3 knob{side * 0.74f, 2.52f, -0.84f + 0.1f * side};
    skin.Cord({wool.Middle + Vec3(-side * 0.2f, 0.3f, 0), knob}, {{0, 0.035f}, {1, 0.035f}}, 2, 7, Tint::Gold,
              On(_wool));
    skin.Ball(knob, {0.11f, 0.11f, 0.11f}, 7, 10, Tint::Rod, On(_wool));
  }
}

void Arachne::AddLeg(Modeller& skin, size_t leg) const {
  const Vec3 ankle = (*this)[Feet[leg]], hip = Scale(ankle, {0.24f, 0, 0.3f}) + Vec3(0, 0.58f, 0);
  // The two inner points are lifted off the straight line, so that the leg climbs to a knee and
  // drops steeply into the boot: the heights run 0.58, 0.83, 0.65, 0.24.
  const std::vector<Vec3> path{hip, Mix(hip, ankle, 0.5f) + Vec3(0, 0.42f, 0),
                               Mix(hip, ankle, 0.9f) + Vec3(0, 0.38f, 0), ankle};
  // The weight passes from the hips at the top to the foot at nine tenths of the way, so the tube
  // bends with the body while its end stays in the boot.
  skin.Tube(
      11, 8, [&](float t) { return Along(path, t); }, [](float t) { return Mix(0.115f, 0.085f, t); },
      [&](float t) { return Between(Hips, Feet[leg], Smooth(0, 0.9f, t)); },
      [](int row) { return row % 3 == 2 ? Tint::Second : Tint::Dress; });
  // The middle is at 0.24 - 0.11 = 0.13 and the half-height is 0.13 too, so the sole just meets
  // the floor.
  skin.Ball(ankle + Vec3(0, -0.11f, 0.05f), {0.15f, 0.13f, 0.21f}, 7, 10, Tint::Shoe, On(Feet[leg]));
  skin.Ring(ankle + Vec3(0, 0.02f, 0), {0, 1, 0}, 0.09f, 0.14f, 0.05f, Tint::White, On(Feet[leg]));
}

Sculpture Arachne::Sculpt() const {
  Modeller skin;
  skin.AddEgg({{0, 0.62f, 0.12f}, {0.44f, 0.34f, 0.50f}}, 9, Tint::Dress, Hips, {0, 0, 1});
  skin.AddRuff({0, 0.88f, 0.34f}, 0.36f, 0.14f, Tint::White, Chest);
  skin.AddEgg(skull, 15, Tint::Dress, Head, {0, -0.6f, 0.8f});
  skin.AddFace(*this, skull);
  AddWool(skin);
  for (size_t leg = 0; leg < Feet.size(); leg++) AddLeg(skin, leg);
  for (int side : {0, 1}) {
    const float x = SignOf(side);
    for (Vec2 place : {Vec2(12, 27), Vec2(27, 31)})
      skin.AddSpot(skull.On(x * place.x, place.y), {}, {0.036f, 0.036f, 0.016f}, Tint::White, Head);
    skin.Cord(OnSide(x, {{0.26f, 0.72f, 0.48f}, {0.38f, 0.62f, 0.70f}, {0.28f, 0.64f, 0.88f}}),
              {{0, 0.085f}, {1, 0.07f}}, 5, 8, Tint::Dress, On(_arms[side]));
    skin.Ball({x * 0.26f, 0.65f, 0.92f}, {0.105f, 0.105f, 0.105f}, 6, 10, Tint::White, On(_arms[side]));
  }
  AddBow(skin, skull.On(28, 56) * At({0, 0, 0.08f}) * Turned({1, 0, 0}, 44) * Turned({0, 0, 1}, -8),
         {.Size = 0.42f, .Tail = 0, .Droop = 8}, On(Head));
  return skin;
}

std::vector<Creature::Skin> Arachne::Skins() const {
  return {{"eu_arc01",
           {.Dress = 0x48ACA0,
            .Hem = 0xA8E8CC,
            .Second = 0xC8F4E0,
            .Ribbon = 0xB48CF0,
            .Shoe = 0x9470D8,
            .Stone = 0xD0B4FC,
            .Glove = 0xFF9CC8,
            .Skin = 0xFF98AC}}};
}

void Arachne::PoseLimbs(Marionette& pose, const Bearing& bearing, const Beat& beat) const {
  pose.Turn(_wool, {0.3f * bearing.Wings + 2 * beat(2.4f, 0.2f), 0.4f * bearing.Wag * beat(1.6f), 0});
  for (int side : {0, 1})
    pose.Turn(_arms[side], ForSide(side, {-bearing.Arms + 1.6f * bearing.Flutter * beat(0.6f, 0.5f * side),
                                          0.5f * bearing.Arms, 0}));
  // She taps her feet one after the other.
  for (size_t leg = 0; leg < Feet.size(); leg++) {
    Joint& foot = pose.Joints[Feet[leg]];
    // An airborne foot is carried with the hips and could go below the floor when she stamps,
    // hence the limit at the ankle's resting height. The tap is added after it: Smooth gives 0
    // until the beat passes 0.6, then lifts the foot by up to 0.007 * 14 = 0.098 at the usual Wag.
    foot.Place.y = std::max(foot.Place.y, 0.24f) + 0.007f * bearing.Wag * Smooth(0.6f, 1, beat(1.6f, leg / 6.0f));
  }
}

// She rears up and stamps.
Bearings Arachne::Attack() const {
  const Bearing reared{.Shift = {0, 0.25f, -0.15f},
                       .Hips = {-26, 0, 0},
                       .Head = {12, 0, 0},
                       .Jaw = 20,
                       .Arms = 70,
                       .Wings = 50,
                       .Airborne = 1};
  const Bearing leaping{.Shift = {0, 0.4f, 0.5f}, .Hips = {6, 0, 0}, .Jaw = 26, .Arms = 70, .Airborne = 1};
  const Bearing stamping{
      .Shift = {0, -0.1f, 0.8f}, .Hips = {8, 0, 0}, .Eyes = 0.1f, .Arms = -10, .Wings = 40, .Airborne = 1};
  // The stamp stands twice to hold the pose from 0.7 to 0.9, and the plain bearing at both ends
  // lets the motion start and finish at rest.
  return {{{0, {}},
           {0.2f, Crouched},
           {0.44f, reared},
           {0.58f, leaping},
           {0.7f, stamping},
           {0.9f, stamping},
           {1.16f, Flying(0.3f, 0)},
           {1.38f, Crouched},
           {1.6f, {}}}};
}

}  // namespace

const Creature& TheArachne() {
  static const Arachne arachne;
  return arachne;
}

}  // namespace characters
