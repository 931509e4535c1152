/*
 * Builds bows, hoops and the wand from grids, strands and balls. AddBow draws in units of its own
 * size: two loops, tails if wanted, and a knot over the place where they meet. MakeWand sets rod,
 * rings and emblem, lets AddCradle choose what holds or accompanies that emblem, and reuses
 * AddBow; all of it hangs on bone 0.
 */
#include "tools/characters/Ornaments.h"

#include "tools/characters/Emblems.h"

namespace characters {

namespace {

void AddLoop(Sculpture& to, float side, int rows, int columns, const Influence& bones) {
  static const Profile height{{0, 0.07f},     {0.12f, 0.14f}, {0.38f, 0.34f}, {0.72f, 0.50f},
                              {0.90f, 0.42f}, {0.97f, 0.24f}, {1, 0}};
  static const Profile depth{{0, 0.12f}, {0.5f, 0.22f}, {0.9f, 0.14f}, {1, 0}};
  auto shape = [&](int row, int column) {
    // The sine crowds the rings at the outer end, where the height drops fastest: five rows give t
    // = 0, 0.38, 0.71, 0.92 and 1. Fewer than two rows would divide by zero.
    float t = std::sin(Pi / 2 * row / (rows - 1)), angle = 2 * Pi * (column + 0.25f) / columns;
    // Presses front and back inwards by up to 22% at the knot, fading to nothing at the outer end.
    float crease = 1 - 0.22f * std::exp(-std::pow(std::sin(angle) / 0.35f, 2.0f)) * (1 - t);
    Point point{{side * (t * 0.95f + 0.04f), std::sin(angle) * height(t), std::cos(angle) * depth(t) * crease}, bones};
    point.Look.Light = -0.45f * (1 - Smooth(0, 0.35f, t));
    return point;
  };
  to.Grid(rows, columns, true, shape, All(Tint::Ribbon));
}

Strand TailOf(const Bow& bow, float side, const Influence& bones) {
  Strand tail;
  tail.Path = {{side * 0.03f, -0.05f, -0.02f},
               {side * 0.20f, -0.45f * bow.Tail, bow.Lean * 0.80f},
               {side * 0.34f, -0.95f * bow.Tail, bow.Lean - 0.02f}};
  tail.Width = 0.17f;
  tail.Thickness = 0.045f;
  tail.Tint = Tint::Ribbon;
  tail.Hug = 0;
  tail.Outside = {0, 0, 1};
  tail.Rows = bow.Size > 0.2f ? 4 : 2;
  tail.Outline = {{0, 0.4f}, {0.5f, 0.8f}, {0.9f, 1.05f}, {1, 0.9f}};
  const std::vector<int>& own = bow.Tails[side > 0 ? 0 : 1];
  // The right tail, with positive x, reads the first list and the left the second. Without a list
  // of its own, a tail takes just the first bone of the bow.
  tail.Bones = own.empty() ? std::vector<int>{bones.Bones[0]} : own;
  return tail;
}

// One of a pair that holds the emblem of a wand; drawn for the left side.
void AddProng(Sculpture& wand, std::vector<Vec3> path, float width, Tint tint) {
  // The path is a copy, because it is mirrored in place for the second prong.
  for (int side = 0; side < 2; side++) {
    wand.Add(Strand{.Path = path,
                    .Width = width,
                    .Thickness = 0.022f,
                    .Outline = {{0, 0.7f}, {0.5f, 1}, {1, 0}},
                    .Tint = tint,
                    .Outside = {0, 0, 1},
                    .Hug = 0,
                    .Rows = 2 * static_cast<int>(path.size()) - 1});
    // The number of rows above is two for each section of the path and one more: three points give
    // 5 rows, four give 7.
    for (Vec3& point : path) point.x = -point.x;
  }
}

void AddCradle(Sculpture& wand, Emblem emblem) {
  // The default is a pair of golden prongs; an emblem gets a case of its own where something else
  // goes with it.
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

}  // namespace

void AddBow(Sculpture& to, const Mat4& at, const Bow& bow, const Influence& bones) {
  PlaceScope scope(to, at * Sized(bow.Size));
  // Larger bows get finer loops: size 0.085 adds nothing and gives 5 by 6, size 0.40 adds 3 and
  // gives 8 by 9.
  const int fineness = static_cast<int>(bow.Size * 8);
  for (float side : {-1.0f, 1.0f}) {
    {
      // This scope closes before the tail is added, so the droop turns the loops only.
      PlaceScope turned(to, Turned({0, 0, 1}, bow.Droop * side));
      AddLoop(to, side, 5 + fineness, 6 + fineness, bones);
    }
    if (bow.Tail > 0) to.Add(TailOf(bow, side, bones));
  }
  to.Ball({0, 0, 0.07f}, {0.125f, 0.175f, 0.16f}, 5, 6, Tint::Ribbon, bones);
}

void AddHoop(Sculpture& to, const Mat4& at, Vec2 radii, float thickness, Tint tint, const Influence& bones) {
  PlaceScope scope(to, at);
  constexpr int columns = 5;
  const int rows = thickness < 0.03f ? 21 : 13;
  auto shape = [&](int row, int column) {
    // The grid closes across the columns only, so the last row repeats the first to close the
    // ring: 21 rows make 20 sections.
    float around = 2 * Pi * row / (rows - 1), turn = 2 * Pi * column / columns;
    Vec2 out(std::sin(around), std::cos(around));
    return Point{Vec3(Scale(out, radii) + out * (std::cos(turn) * thickness), std::sin(turn) * thickness), bones};
  };
  to.Grid(rows, columns, true, shape, All(tint));
}

void MakeWand(Sculpture& wand, Emblem emblem) {
  const Influence hand = On(0);
  // Squaring t shortens the sections near the lower end. The second row, at t = 0.25, lies at y =
  // -0.36, so the golden end piece stops just where the lower ring covers the change of tint.
  wand.Tube(
      5, 7, [](float t) { return Vec3(0, -0.42f + t * t * 0.95f, 0); }, [](float t) { return t < 0.01f ? 0 : 0.017f; },
      [&](float) { return hand; }, [](int row) { return row < 1 ? Tint::Gold : Tint::Rod; });
  wand.Ring({0, 0.50f, 0}, {0, 1, 0}, 0.018f, 0.034f, 0.014f, Tint::Gold, hand);
  wand.Ring({0, -0.36f, 0}, {0, 1, 0}, 0.016f, 0.028f, 0.010f, Tint::Gold, hand);
  AddEmblem(wand, At({0, 0.69f, 0}), {.Kind = emblem, .Size = 0.175f, .HasTwoFaces = true}, hand);
  AddCradle(wand, emblem);
  AddBow(wand, At({0, 0.475f, 0.03f}), {.Size = 0.085f, .Tail = 1.6f}, hand);
}

}  // namespace characters
