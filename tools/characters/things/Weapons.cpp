/*
 * Builds what a character holds in the hand: a wand in several forms, and a phone. MakeWeapon
 * starts with an empty Sculpture, gives it the rod and a bow, and then takes exactly one branch
 * for the head: fork, lamp, the emblem of a burst, or the emblem in its cradle. The helpers append
 * to the Sculpture they are given and share its coordinates, with the rod along y and the sides
 * along x, so a height changed in one has to be matched in the others.
 */
#include "tools/characters/things/Weapons.h"

#include "tools/characters/shaping/Ornaments.h"

namespace characters {

namespace {

constexpr Vec3 WandTip{0, 0.69f, 0};

// One of a pair that holds the emblem of a wand; drawn for the left side.
void AddProng(Sculpture& wand, std::vector<Vec3> path, float width, Tint tint) {
  for (int side = 0; side < 2; side++) {
    // Rows comes to one for each point and one for each gap between two: 3 points give 5 rows, 4
    // points give 7.
    wand.Add(Strand{.Path = path,
                    .Width = width,
                    .Thickness = 0.022f,
                    .Outline = {{0, 0.7f}, {0.5f, 1}, {1, 0}},
                    .Tint = tint,
                    .Outside = {0, 0, 1},
                    .Hug = 0,
                    .Rows = 2 * static_cast<int>(path.size()) - 1});
    // Mirrors the path for the second pass: an end at x = 0.27 comes out at -0.27.
    for (Vec3& point : path) point.x = -point.x;
  }
}

void AddCradle(Sculpture& wand, Emblem emblem) {
  switch (emblem) {
    case Emblem::Moon:
      return AddEmblem(wand, At({0.065f, 0.735f, 0}), {.Kind = Emblem::Star, .Size = 0.07f, .HasTwoFaces = true},
                       On(0));
    case Emblem::Flame:
      return AddHoop(wand, At({0, 0.715f, 0}), {0.21f, 0.21f}, 0.016f, Tint::Gold, On(0));
    case Emblem::Snowflake:
    case Emblem::Butterfly:
    case Emblem::Bat:
      wand.Ball({0, 0.55f, 0}, {0.026f, 0.06f, 0.026f}, 4, 6, Tint::Gold, On(0));
      return;
    case Emblem::Note:
    case Emblem::Cloud:
      AddProng(wand, {{0.02f, 0.51f, 0}, {0.16f, 0.53f, 0}, {0.27f, 0.63f, 0}}, 0.040f, Tint::White);
      return AddProng(wand, {{0.02f, 0.50f, -0.01f}, {0.13f, 0.475f, -0.01f}, {0.24f, 0.51f, -0.01f}}, 0.030f,
                      Tint::White);
    default:
      return AddProng(wand, {{0.01f, 0.50f, 0}, {0.12f, 0.49f, 0}, {0.205f, 0.56f, 0}, {0.20f, 0.67f, 0}}, 0.030f,
                      Tint::Gold);
  }
}

void AddRod(Sculpture& wand) {
  // The height is -0.42 + 0.95t³, so the rod runs from -0.42 to 0.53, and equal steps of t lie
  // closer together near the lower end: t = 0.5 is only at about -0.30. The radius of 0 at the
  // start closes that end in a point.
  wand.Tube(
      4, 6, [](float t) { return Vec3(0, -0.42f + t * t * t * 0.95f, 0); },
      [](float t) { return t < 0.01f ? 0 : 0.018f; }, [](float) { return On(0); },
      [](int row) { return row < 1 ? Tint::Gold : Tint::Rod; });
  wand.Ring({0, 0.50f, 0}, {0, 1, 0}, 0.018f, 0.034f, 0.014f, Tint::Gold, On(0));
}

void AddFork(Sculpture& wand) {
  AddProng(wand, {{0.01f, 0.52f, 0}, {0.14f, 0.55f, 0}, {0.20f, 0.68f, 0}, {0.19f, 0.84f, 0}}, 0.036f, Tint::Gold);
  wand.Cord({{0, 0.5f, 0}, {0, 0.9f, 0}}, {{0, 0.026f}, {1, 0.02f}}, 2, 5, Tint::Gold, On(0));
  // The outer hearts sit just above the ends of the prongs at (±0.19, 0.84), the middle one above
  // the end of the cord at 0.9.
  for (Vec3 tip : {Vec3(-0.19f, 0.86f, 0), Vec3(0, 0.96f, 0), Vec3(0.19f, 0.86f, 0)}) {
    AddFlatEmblem(wand, At(tip), {Emblem::Heart, 0.085f, true}, Tint::Stone, On(0));
  }
}

// One of those that they have carried off.
void AddLamp(Sculpture& wand) {
  wand.Cord({{0, 0.5f, 0}, {0.01f, 0.78f, 0}, {-0.13f, 0.93f, 0}, {-0.27f, 0.82f, 0}}, {{0, 0.02f}, {1, 0.012f}}, 8, 5,
            Tint::Gold, On(0));
  // The lantern hangs from the last point of the cord, so the two positions must change together.
  AddLantern(wand, At({-0.27f, 0.82f, 0}) * Turned({0, 0, 1}, -28) * Sized(0.36f), On(0));
}

}  // namespace

Sculpture MakeWeapon(const Person& person, bool isBurst) {
  Sculpture wand;
  AddRod(wand);
  AddBow(wand, At({0, 0.475f, 0.03f}), {.Size = 0.085f, .Tail = 1.6f}, On(0));
  // The weapon is asked before isBurst, so a fork or a lamp looks the same in a burst.
  if (person.Weapon == Weapon::Fork) {
    AddFork(wand);
  } else if (person.Weapon == Weapon::Lamp) {
    AddLamp(wand);
  } else if (isBurst) {
    // The emblem and its ring share this centre at y = 0.69 + 0.09 = 0.78.
    const Vec3 tip = WandTip + Vec3(0, 0.09f, 0);
    AddEmblem(wand, At(tip), {person.Emblem, 0.21f, true}, On(0));
    AddHoop(wand, At(tip), {0.29f, 0.29f}, 0.014f, Tint::Gold, On(0));
    for (float side : BothSides) AddFeatherWing(wand, At({side * 0.12f, 0.55f, -0.03f}) * Sized(0.42f), side, 3, On(0));
  } else {
    AddEmblem(wand, At(WandTip), {person.Emblem, 0.175f, true}, On(0));
    AddCradle(wand, person.Emblem);
  }
  return wand;
}

Sculpture MakePhone() {
  Sculpture phone;
  phone.Box({0, 0.08f, 0}, {0.075f, 0.135f, 0.016f}, Tint::Ribbon, On(0));
  phone.Box({0, 0.085f, -0.010f}, {0.062f, 0.110f, 0.009f}, Tint::Stone, On(0));
  AddFlatEmblem(phone, At({0, 0.12f, 0.02f}), {Emblem::Star, 0.05f}, Tint::Gold, On(0));
  return phone;
}

}  // namespace characters
