/*
 * Builds bows, lanterns, blossoms, feather wings and hoops out of the basic shapes of a Sculpture.
 * Each function works in a small space of its own, with sizes near 1 or given by the caller, and
 * opens a PlaceScope with `at` to put that space where the ornament belongs. Nested scopes
 * multiply onto the place before them and undo themselves, so the sculpture's place is unchanged
 * afterwards. Mirrored halves need no care for their winding, because closed grids are turned
 * outwards.
 */
#include "tools/characters/shaping/Ornaments.h"

#include "tools/characters/shaping/Emblems.h"

namespace characters {

namespace {

void AddLoop(Sculpture& to, float side, int rows, int columns, const Influence& bones) {
  static const Profile height{{0, 0.07f},     {0.12f, 0.14f}, {0.38f, 0.34f}, {0.72f, 0.50f},
                              {0.90f, 0.42f}, {0.97f, 0.24f}, {1, 0}};
  static const Profile depth{{0, 0.12f}, {0.5f, 0.22f}, {0.9f, 0.14f}, {1, 0}};
  auto shape = [&](int row, int column) {
    // The sine sets the rows closer together at the outer end, where the loop rounds off: five
    // rows give t = 0, 0.38, 0.71, 0.92 and 1.
    float t = std::sin(Pi / 2 * row / (rows - 1)), angle = 2 * Pi * (column + 0.25f) / columns;
    // Makes the loop up to 22% shallower along the middle of its front and back, where sin(angle)
    // is 0. The crease is deepest at the knot and gone at the outer end.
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
  // A tail without bones of its own hangs on the first bone of the bow alone; the others in
  // `bones` are not used.
  tail.Bones = own.empty() ? std::vector<int>{bones.Bones[0]} : own;
  return tail;
}

}  // namespace

void AddBow(Sculpture& to, const Mat4& at, const Bow& bow, const Influence& bones) {
  PlaceScope scope(to, at * Sized(bow.Size));
  // Larger bows get finer loops: a size of 0.1 adds nothing to the 5 rows and 6 columns, a size of
  // 0.25 adds 2 to both.
  const int fineness = static_cast<int>(bow.Size * 8);
  for (float side : {-1.0f, 1.0f}) {
    {
      // The inner block ends this scope before the tail is added, so the droop turns the loops and
      // not the tails.
      PlaceScope turned(to, Turned({0, 0, 1}, bow.Droop * side));
      AddLoop(to, side, 5 + fineness, 6 + fineness, bones);
    }
    if (bow.Tail > 0) to.Add(TailOf(bow, side, bones));
  }
  // The knot bridges the gap between the loops, which begin at x = ±0.04, well within its half
  // width of 0.125.
  to.Ball({0, 0, 0.07f}, {0.125f, 0.175f, 0.16f}, 5, 6, Tint::Ribbon, bones);
}

void AddLantern(Sculpture& to, const Mat4& at, const Influence& bones) {
  PlaceScope scope(to, at);
  // A row's tint fills the band down to the next row: 0 and 1 are the gold cap, 2 and 4 the
  // slopes, 3 the upright belly, 5 and 6 the gold foot. Radius 0 at both ends closes the shape.
  to.Lathe(
      {{0, 0}, {0.2f, -0.01f}, {0.2f, -0.1f}, {0.42f, -0.32f}, {0.42f, -0.68f}, {0.2f, -0.9f}, {0.2f, -0.99f}, {0, -1}},
      8, [](int row) { return row < 2 || row > 4 ? Tint::Gold
                              : row == 3         ? Tint::Stone
                                                 : Tint::Ribbon; }, bones);
}

void AddBlossom(Sculpture& to, const Mat4& at, Tint tint, const Influence& bones) {
  // Comes before the scope below because it applies `at` itself; inside that scope `at` would
  // count twice.
  AddFlatEmblem(to, at, {Emblem::Flower, 1, true}, tint, bones);
  PlaceScope scope(to, at);
  // The turn lays the ball's short y axis along z, so the heart is a flat button on the front of
  // the petals.
  to.Ball({0, 0, 0.2f}, {0.3f, 0.14f, 0.3f}, 3, 6, Tint::Gold, bones, Turned({1, 0, 0}, 90));
}

void AddFeatherWing(Sculpture& to, const Mat4& at, float side, int feathers, const Influence& bones) {
  PlaceScope scope(to, at);
  for (int i = 0; i < feathers; i++) {
    // Needs at least two feathers, as one would divide 0 by 0. Three stand at 32, -5 and -42
    // degrees.
    const float t = i / (feathers - 1.0f), angle = Radians(Mix(32.0f, -42.0f, t));
    // Each root lies 0.012 behind the one before, so that overlapping feathers do not share a
    // plane.
    const Vec3 way = Vec3(std::cos(angle), std::sin(angle), 0) * Mix(1.08f, 0.62f, t), root{0, 0, -0.012f * i};
    to.Add(Strand{.Path = OnSide(side, {root, root + way * 0.5f + Vec3(0, Mix(0.03f, 0.07f, t), 0),
                                        root + way + Vec3(0, 0.1f * (1 - t), 0)}),
                  .Width = 0.5f / (feathers + 0.5f),
                  .Thickness = 0.04f,
                  .Outline = {{0, 0.5f}, {0.6f, 1.1f}, {0.85f, 0.9f}, {1, 0.1f}},
                  .Tint = i % 2 == 0 ? Tint::White : Tint::Flower,
                  .Bones = {bones.Bones[0]},
                  .Outside = {0, 0, 1},
                  .Hug = 0,
                  .Rows = 4,
                  .Density = 0.62f,
                  .EdgeShade = 0.8f});
  }
}

void AddHoop(Sculpture& to, const Mat4& at, Vec2 radii, float thickness, Tint tint, const Influence& bones) {
  PlaceScope scope(to, at);
  constexpr int columns = 5;
  const int rows = thickness < 0.03f ? 21 : 13;
  auto shape = [&](int row, int column) {
    // Grid joins only the columns, so the last row has to repeat the first to close the hoop: 21
    // rows make 20 pieces.
    float around = 2 * Pi * row / (rows - 1), turn = 2 * Pi * column / columns;
    Vec2 out(std::sin(around), std::cos(around));
    // The thickness is added after scaling by the radii, so an oval hoop does not flatten its
    // wire.
    return Point{Vec3(Scale(out, radii) + out * (std::cos(turn) * thickness), std::sin(turn) * thickness), bones};
  };
  to.Grid(rows, columns, true, shape, All(tint));
}

}  // namespace characters
