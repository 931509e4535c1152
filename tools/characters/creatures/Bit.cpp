/*
 * Builds a winged, hovering creature with a glowing lamp, in a plain skin and a crowned one. The
 * constructor lays the bones, Sculpt hangs the body on them, and PoseLimbs beats the wings and
 * sways the lamp after the shared posing. Skins uses the same colours twice and gives the second
 * skin two pieces of its own, one of which has a bone and a motion that the body knows nothing of.
 */
#include "tools/characters/clothes/Hats.h"
#include "tools/characters/creatures/Modeller.h"
#include "tools/characters/motion/MotionNames.h"
#include "tools/characters/shaping/Emblems.h"
#include "tools/characters/shaping/Ornaments.h"

namespace characters {

namespace {

// A firefly like a ball of down, with a lamp for a tail.
class Bit : public Creature {
public:
  Bit();
  Sculpture Sculpt() const override;
  std::vector<Skin> Skins() const override;
  Bearings Attack() const override;

private:
  void PoseLimbs(Marionette& pose, const Bearing& bearing, const Beat& beat) const override;

  static constexpr Egg skull{{0, 1.42f, 0.06f}, {0.64f, 0.56f, 0.56f}};
  std::vector<int> _wings, _feelers, _arms;
  int _lamp;
};

Bit::Bit()
    : Creature({.Name = "bit",
                .Kind = "Bit",
                .List = "Bit",
                .Owner = "eu04",
                .Idle = motions::BattleIdle,
                .Number = "24010101",
                .Head = {skull.Middle, 0.66f},
                .Body = {{0, 0.74f, -0.14f}, 0.42f},
                .Hover = 0.3f,
                .Shadow = 0.7f}) {
  AddSpine({0, 0.86f, 0}, {0, 0.92f, 0}, {0, 1.02f, 0.02f});
  AddFace(Modeller::EyeOn(skull), Modeller::MouthOn(skull));
  _wings = AddPair("wing", {Chest}, {0.22f, 1.02f, -0.34f});
  _feelers = AddPair("feeler", {Head}, {0.18f, 1.92f, 0.16f});
  _arms = AddPair("arm", {Chest}, {0.24f, 0.82f, 0.16f});
  _lamp = Add("lamp", Hips, {0, 0.76f, -0.1f});
}

Sculpture Bit::Sculpt() const {
  Modeller skin;
  skin.AddEgg(skull, 15, Tint::Dress, Head, {0, -0.7f, 0.8f});
  skin.AddFace(*this, skull, 1.08f);
  skin.AddRuff({0, 0.92f, 0.02f}, 0.30f, 0.13f, Tint::White, Chest);
  skin.AddEgg({{0, 0.72f, 0}, {0.30f, 0.28f, 0.30f}}, 9, Tint::Coat, Hips);
  // The second function reaches just the points that the first one adds, so the lamp alone is made
  // brighter.
  skin.Shaped(
      [&] {
        skin.AddEgg({{0.16f, 0.62f, -0.40f}, {0.38f, 0.32f, 0.38f}}, 11, Tint::Glove, _lamp);
      },
      [](Point& point) { point.Look.Light = 1.2f; });
  for (float lean : {-1.0f, 0.0f, 1.0f}) {
    skin.AddSpike({{0.04f * lean, 1.92f, 0.22f},
                   {0.08f * lean, 2.06f, 0.3f},
                   {0.13f * lean + 0.06f, 2.14f - 0.05f * lean * lean, 0.42f}},
                  0.075f, Tint::Dress, On(Head));
  }
  for (int side : {0, 1}) {
    const float x = SignOf(side);
    const std::vector<Vec3> feeler = OnSide(x, {{0.18f, 1.90f, 0.1f}, {0.27f, 2.24f, 0.1f}, {0.54f, 2.40f, 0.14f}});
    skin.Cord(feeler, {{0, 0.03f}, {1, 0.022f}}, 7, 6, Tint::Coat, On(_feelers[side]));
    AddFlatEmblem(skin, At(feeler.back()), {Emblem::Star, 0.16f, true}, Tint::Gold, On(_feelers[side]));
    // Both fins of a side hang on one bone and so beat as a single wing.
    skin.AddFin(OnSide(x, {{0.2f, 1.02f, -0.36f}, {0.72f, 1.30f, -0.48f}, {1.28f, 1.66f, -0.52f}}), 0.27f, Tint::Ribbon,
                {_wings[side]});
    skin.AddFin(OnSide(x, {{0.2f, 0.98f, -0.40f}, {0.62f, 0.90f, -0.52f}, {1.04f, 0.80f, -0.56f}}), 0.17f, Tint::Stone,
                {_wings[side]});
    skin.Ball({x * 0.32f, 0.72f, 0.24f}, {0.085f, 0.12f, 0.085f}, 6, 8, Tint::Dress, On(_arms[side]));
    // The feet are bound to the hips and never go through AddFeet, so nothing holds them to the
    // floor and they dangle with the body.
    skin.Ball({x * 0.15f, 0.44f, 0.12f}, {0.095f, 0.11f, 0.12f}, 6, 8, Tint::Dress, On(Hips));
  }
  return skin;
}

// The keeper of the stars is crowned, and they circle round it.
std::vector<Creature::Skin> Bit::Skins() const {
  const Colors colors{.Dress = 0x58C0A8,
                      .Hem = 0xB8F0D0,
                      .Ribbon = 0xC8A8F8,
                      .Stone = 0xE0D0FF,
                      .Coat = 0x3C9088,
                      .Glove = 0xFFE068,
                      .Skin = 0xFF98AC};
  Piece crown("crown", "Head", (*this)[Head]), orbit("orbit", "Hips", (*this)[Hips]);
  // The place is set before the crown is added, so that the crown is drawn there and 1.35 times as
  // large.
  crown.Shape.SetPlace(At(skull.Middle - Vec3(0.05f, 0.26f, 0)) * Sized(1.35f));
  hats::AddCrown(crown, Emblem::Star);
  const Vec3 middle{0, 0.72f, 0};
  const int ring = orbit.AddBone("ring", middle);
  AddHoop(orbit.Shape, At(middle) * Turned({1, 0, 0}, 90), {0.98f, 0.98f}, 0.025f, Tint::Gold, On(ring));
  // Six steps of 60 degrees close the circle, and as six is even, stars and moons still alternate
  // where it ends.
  for (int i = 0; i < 6; i++) {
    const Vec3 out = Outwards(Pi * i / 3);
    AddEmblem(orbit.Shape, Facing(middle + out * 0.98f, out), {i % 2 == 0 ? Emblem::Star : Emblem::Moon, 0.19f, true},
              On(ring));
  }
  orbit.Animate("idle_l", 8, [=](Marionette& pose, float turn) {
    // A whole turn brings the last moment back to the first, so the motion can repeat without a
    // jump.
    Joint& joint = pose.Turn(ring, {0, 360 * turn, 0});
    // The tilt is multiplied from the left and so acts after the spin: the ring turns within one
    // slanted plane. The other way round, the slant itself would go round with it.
    joint.Turn = Quat::FromEuler({12, 0, -8}) * joint.Turn;
  });
  return {{"eu_bit01", colors}, {"eu_bit02", colors, {crown, orbit}}};
}

void Bit::PoseLimbs(Marionette& pose, const Bearing& bearing, const Beat& beat) const {
  pose.Turn(_lamp, {0, bearing.Wag * beat(1.2f), 0});
  for (int side : {0, 1}) {
    // The limit of 12 keeps the beat within 2.4 * 12 = 28.8 degrees to either side; the usual
    // Flutter of 7 gives 16.8.
    pose.Turn(_wings[side],
              ForSide(side, {0, 2.4f * std::min(bearing.Flutter, 12.0f) * beat(0.24f), 0.6f * bearing.Wings}));
    pose.Turn(_feelers[side],
              ForSide(side, {6 * beat(2.4f, 0.3f), 0, 0.8f * bearing.Wings + 6 * beat(1.2f, 0.3f * side)}));
    pose.Turn(_arms[side], ForSide(side, {-bearing.Arms, 0, bearing.Arms}));
  }
}

// A somersault.
Bearings Bit::Attack() const {
  auto rolled = [](float degrees, Vec3 shift) {
    return Bearing{.Shift = shift, .Hips = {degrees, 0, 0}, .Eyes = 0.1f, .Wings = 20, .Flutter = 12};
  };
  // The hips go from -24 by way of 150 to 360 degrees and stay at 360 in the last key. That looks
  // the same as 0, but a key of 0 would make the body roll all the way back. What the last key
  // leaves out, such as Shift and Eyes, returns to its usual value.
  return {{{0, {}},
           {0.34f, rolled(-24, {0, 0.2f, -0.3f})},
           {0.66f, rolled(150, {0, 0.8f, 0.8f})},
           {1.02f, rolled(360, {0, 0.3f, 0.4f})},
           {1.6f, {.Hips = {360, 0, 0}}}}};
}

}  // namespace

const Creature& TheBit() {
  static const Bit bit;
  return bit;
}

}  // namespace characters
