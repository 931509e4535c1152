/*
 * Builds a creature that sits in an open shell, with a face that is painted instead of modelled.
 * It adds no eye, mouth or foot bones, so Creature::Pose passes over those steps, and Faces
 * supplies the drawings for the egg that Sculpt makes. One routine shapes both halves of the shell
 * around a shared hinge, and PoseLimbs swings the upper half about the bone that the constructor
 * puts there.
 */
#include "tools/characters/creatures/DrawnFaces.h"
#include "tools/characters/creatures/Modeller.h"
#include "tools/characters/shaping/Emblems.h"
#include "tools/characters/shaping/Ornaments.h"

namespace characters {

namespace {

// A shy, soft thing that lives in a shell of mother-of-pearl and wears its pearl on its head.
class Awabi : public Creature {
public:
  Awabi();
  Sculpture Sculpt() const override;
  std::vector<Skin> Skins() const override;
  std::vector<content::Picture> Faces() const override;
  Bearings Attack() const override;

private:
  void PoseLimbs(Marionette& pose, const Bearing& bearing, const Beat& beat) const override;
  // Ribbed; `bulge` below 0 makes the lower half.
  void AddShell(Modeller& skin, float bulge, int bone) const;

  static constexpr Egg body{{0, 1.02f, 0.22f}, {0.70f, 0.62f, 0.58f}};
  static constexpr Vec3 hinge{0, 0.52f, -0.72f};
  static constexpr float ajar = 76;  // degrees
  int _lid;
  std::vector<int> _feelers, _arms;
};

Awabi::Awabi()
    : Creature({.Name = "awabi",
                .Kind = "Awabi",
                .List = "Awabi",
                .Owner = "mb04",
                .Idle = "04-idle01_l",
                .Head = {body.Middle, 0.72f},
                .Body = {{0, 0.7f, -0.35f}, 0.95f},
                .Shadow = 1.35f}) {
  AddSpine({0, 0.3f, 0}, {0, 0.5f, 0.2f}, {0, 0.66f, 0.22f});
  _lid = Add("lid", Hips, hinge);
  _feelers = AddPair("feeler", {Head}, {0.40f, 1.46f, 0.22f});
  _arms = AddPair("arm", {Chest}, {0.46f, 0.70f, 0.5f});
}

void Awabi::AddShell(Modeller& skin, float bulge, int bone) const {
  constexpr int columns = 55;
  // Each pair is a share of the radius and a share of the bulge. The line runs from the middle of
  // the outside to the rim at {1, 0} and back along the inside, ending at 0.8 of the height, which
  // gives the shell its thickness.
  constexpr Vec2 section[] = {{0, 1},          {0.4f, 0.92f}, {0.7f, 0.66f}, {0.9f, 0.3f}, {1, 0},
                              {0.97f, -0.08f}, {0.86f, 0.1f}, {0.5f, 0.6f},  {0, 0.8f}};
  auto shape = [&](int row, int column) {
    // The sine falls to 0 at every fifth column, so 55 columns make 11 ribs; a count that is no
    // multiple of 5 would break the pattern at the seam. The grooves lie at 0.92 of the width and
    // the crests near 1.015, and the grooves also get the darker Light below.
    const float angle = 2 * Pi * column / columns, rib = std::abs(std::sin(Pi * column / 5));
    const Vec3 out = Scale(Outwards(angle), {1.16f, 0, 0.94f}) * (section[row].x * (0.92f + 0.1f * rib));
    // With a bulge of -0.52 the lower half reaches down to 0.52 - 0.52 = 0, the floor.
    return Point{hinge + Vec3(0, bulge * section[row].y, 0.84f) + out,
                 On(bone),
                 section[row].x,
                 {.Light = column % 5 == 0 ? -0.9f : 0.4f}};
  };
  skin.Grid(std::size(section), columns, true, shape, [](int row) {
    return row < 3 ? Tint::Coat : row < 6 ? Tint::Ribbon : Tint::Dress;
  });
}

Sculpture Awabi::Sculpt() const {
  Modeller skin;
  AddShell(skin, -0.52f, Hips);
  {
    // The lid is modelled shut and then turned open about the hinge, not about the origin. The
    // braces keep this turn from the parts that follow.
    PlaceScope scope(skin, At(hinge) * Turned({1, 0, 0}, -ajar) * At(-hinge));
    AddShell(skin, 0.42f, _lid);
    // The halves put the pearls on the crests: 0.5 of 11 is the same angle as column 2.5 of 55,
    // midway between two grooves.
    for (float rib : {-2.5f, -1.5f, -0.5f, 0.5f, 1.5f, 2.5f}) {
      skin.Ball(hinge + Vec3(0, 0.03f, 0.84f) + Scale(Outwards(2 * Pi * rib / 11), {0.96f, 0, 0.78f}),
                {0.075f, 0.075f, 0.075f}, 6, 8, Tint::Stone, On(_lid));
    }
  }
  skin.AddDrawnEgg(body, Head);
  skin.AddRuff({0, 0.58f, 0.2f}, 0.62f, 0.16f, Tint::Second, Chest);
  skin.Ball({0, 1.78f, 0.26f}, {0.19f, 0.19f, 0.19f}, 9, 14, Tint::Rod, On(Head));
  skin.Ring({0, 1.64f, 0.26f}, {0, 1, 0}, 0.12f, 0.18f, 0.04f, Tint::Gold, On(Head));
  for (int side : {0, 1}) {
    const float x = SignOf(side);
    skin.AddFin(OnSide(x, {{0.38f, 1.44f, 0.22f}, {0.58f, 1.68f, 0.22f}, {0.86f, 1.78f, 0.24f}}), 0.12f, Tint::Second,
                {_feelers[side]});
    skin.Ball({x * 0.56f, 0.76f, 0.72f}, {0.13f, 0.11f, 0.18f}, 6, 10, Tint::Skin, On(_arms[side]));
  }
  return skin;
}

std::vector<Creature::Skin> Awabi::Skins() const {
  return {{"mb04",
           {.Dress = 0xE8C0F8,
            .Hem = 0xA0F0E8,
            .Second = 0xFF98B4,
            .Ribbon = 0xC8E8FF,
            .Stone = 0xFFF4F8,
            .Coat = 0x5888D0,
            .Skin = 0xFFDCC8}}};
}

std::vector<content::Picture> Awabi::Faces() const {
  return PaintMoods({.Top = 0xFFD0C0,
                     .Bottom = 0xFFECD8,
                     .Iris = 0x5878E0,
                     .Eyes = {{-0.4f, 0.06f}, {0.4f, 0.06f}},
                     .EyeRadius = 0.23f,
                     .MouthHeight = -0.17f,
                     .Cheek = {0.62f, -0.27f}});
}

void Awabi::PoseLimbs(Marionette& pose, const Bearing& bearing, const Beat& beat) const {
  // This turn comes on top of the 76 degrees at which the lid is sculpted, and raised Wings open
  // it wider. In the attack, Wings at 50 add 22.5 degrees, while -46 takes away 20.7 and leaves
  // about 55; Flutter is 0 there, so that the lid holds still.
  pose.Turn(_lid, {-0.45f * (bearing.Wings + bearing.Flutter * beat(1.2f)), 0, 0});
  for (int side : {0, 1}) {
    pose.Turn(_feelers[side],
              ForSide(side, {0, 0, 0.7f * bearing.Wings + 0.6f * bearing.Wag * beat(1.6f, 0.3f * side)}));
    pose.Turn(_arms[side], ForSide(side, {-bearing.Arms, 0, 0.5f * bearing.Arms}));
  }
}

// It hops forward and snaps its lid.
Bearings Awabi::Attack() const {
  const Bearing hopping{.Shift = {0, 0.6f, 0.4f}, .Hips = {-12, 0, 0}, .Arms = 60, .Wings = 50};
  const Bearing snapping{.Shift = {0, 0.1f, 0.8f}, .Hips = {10, 0, 0}, .Chest = {14, 0, 0}, .Wings = -46, .Flutter = 0};
  return {{{0, {}},
           {0.3f, Crouched},
           {0.52f, hopping},
           {0.68f, snapping},
           {0.9f, snapping},
           {1.2f, Flying(0.35f, 0)},
           {1.6f, {}}}};
}

}  // namespace

const Creature& TheAwabi() {
  static const Awabi awabi;
  return awabi;
}

}  // namespace characters
