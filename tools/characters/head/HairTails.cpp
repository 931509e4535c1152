/*
 * Builds what hangs from a knot or sits on it: tails, braids, ringlets, buns and the ribbons that
 * hold them. Hair goes into Rest and ribbons into Ties. A piece that swings first gets a chain of
 * bones along its path, then its points are spread over that chain by their share of the path.
 * Several pieces note how many points there were before they add their own, then go over just the
 * new ones to set tint and shading. Braids and buns call AddTie themselves, tails and ringlets
 * don't.
 */
#include "tools/characters/head/Hairdresser.h"
#include "tools/characters/shaping/Ornaments.h"

namespace characters {

namespace {

// Shine is set from a direction in AddBun, x and y of where the point faces; this is what a point
// that faces straight down would have.
constexpr Vec2 NoShine{0, -1};

// Across a path that runs mostly downwards: x to the side, y along it, z to the front.
Mat4 FrameAlong(const std::vector<Vec3>& path, float t) {
  // A path that runs straight along z has no cross product with it, so there would be no side to
  // normalize. For one that runs straight down, x of the frame points to negative x and z to the
  // front.
  Vec3 along = DirectionAlong(path, t), across = Normalize(Cross(along, Vec3(0, 0, 1)));
  return FromAxes(across, along, Cross(across, along), Along(path, t));
}

}  // namespace

void Hairdresser::AddTail(const Tail& tail) {
  const std::vector<Vec3>& path = tail.Path;
  // The share 0.08 comes back as BonesFrom below; both have to agree, or the locks would bend at
  // other places than their bones.
  const std::vector<int> bones = SwingFrom(path, 0.08f, 4);
  // It bends within a plane, and its locks keep their places around it.
  const Vec3 side = Normalize(Cross(path.back() - path[0], path[1] - path[0]));
  // How far the middles of the locks stand off the path. With the default width 0.15 that is 0.03
  // at the knot, 0.087 after a quarter, 0.099 halfway and the spread at the tips.
  const Profile girth{{0, 0.03f}, {0.25f, tail.Width * 0.58f}, {0.5f, tail.Width * 0.66f}, {1, tail.Spread}};
  for (int i = 0; i < tail.Locks; i++) {
    // Locks get 1, 0.93 and 0.86 of the path in turn, so the tips don't end in one line.
    float angle = 2 * Pi * i / tail.Locks + 0.4f, length = 1 - 0.07f * (i % 3);
    Strand strand{.Path = {},
                  .Width = tail.Width,
                  .Thickness = tail.Width * 0.5f,
                  .Outline = {{0, 0.35f}, {0.22f, 0.9f}, {0.5f, 1}, {0.8f, 0.7f}, {1, 0}},
                  .Bones = bones,
                  .BonesFrom = 0.08f,
                  .Hug = 1.6f,
                  .Rows = tail.Locks > 5 ? 13 : 11,
                  .Density = 1.1f,
                  .TipFrom = 0.3f,
                  .Tip = 1};
    constexpr int steps = 8;
    for (int step = 0; step <= steps; step++) {
      float t = length * step / steps;
      // `side` stands square to the plane of the path and is the same at each step, so a lock
      // keeps its angle around the path instead of twisting. It needs a path whose first two
      // points and last are not in one line.
      Vec3 away = side * std::cos(angle) + Cross(side, DirectionAlong(path, t)) * std::sin(angle);
      strand.Core.push_back(Along(path, t));
      strand.Path.push_back(strand.Core.back() + away * girth(t));
    }
    const size_t first = _hair.Rest.Points().size();
    AddLock(_hair.Rest, strand, true);
    // Shaded as one down to where the locks part, since bits of one look out between others.
    for (Point& point : _hair.Rest.PointsFrom(first)) {
      // 0 down to half of the lock and 1 from 0.8 on. So at 0.4 the light is wiped out and the
      // normal points 95 percent away from the path; near the tip the lock keeps its own light and
      // 40 percent of its own normal.
      const float apart = Smooth(0.5f, 0.8f, point.Across.y);
      const Vec3 away = point.Place - Along(path, length * point.Across.y);
      point.Look.Light *= apart;
      point.Normal = Normalize(Mix(point.Normal, Normalize(away), Mix(0.95f, 0.6f, apart)));
    }
  }
}

void Hairdresser::AddBraid(const std::vector<Vec3>& path, float width, int lobes) {
  constexpr float plaited = 0.76f;  // the rest is a tuft
  std::vector<int> bones = Swing(path, 4);
  for (int i = 0; i < lobes; i++) {
    // Lobes go left and right in turn and shrink on the way down. The last of 9 sits at t 0.68
    // with 0.72 of the width: 0.086 for a braid of 0.12.
    float side = i % 2 == 0 ? -1 : 1, t = plaited * i / lobes, size = width * (1 - 0.42f * t);
    PlaceScope scope(_hair.Rest, FrameAlong(path, t) * At({side * size * 0.36f, 0, 0}) * Turned({0, 0, 1}, side * 36));
    size_t first = _hair.Rest.Points().size();
    _hair.Rest.Ball({}, Vec3(0.62f, 1.08f, 0.74f) * size, 6, width > 0.15f ? 8 : 6, Tint::Hair, OnChain(bones, t));
    for (Point& point : _hair.Rest.PointsFrom(first)) {
      point.Tip = t * 0.8f;
      point.Look.Shine = NoShine;
    }
  }
  const Vec3 knot = Along(path, plaited), end = path.back();
  // The tuft is three locks that begin slightly inside the plait. The outer two lie further back
  // and end 0.04 higher than the middle one. All hang on the last bone alone, so they move as one.
  for (float side : {-1.0f, 1.0f, 0.0f}) {
    Vec3 apart(side * width * 0.4f, 0, side == 0 ? 0.01f : -0.02f);
    AddLock(_hair.Rest,
            {.Path = {Along(path, plaited - 0.05f), Mix(knot, end, 0.5f) + apart * 0.8f,
                      end + apart * 1.3f + Vec3(0, std::abs(side) * 0.04f, 0)},
             .Width = width * 0.5f,
             .Thickness = width * 0.5f,
             .Outline = {{0, 0.5f}, {0.5f, 1}, {0.78f, 0.6f}, {1, 0}},
             .Bones = {bones.back()},
             .Outside = {0, 0, 1},
             .Rows = 4,
             .TipFrom = -1.5f,
             .Tip = 1},
            true);
  }
  // On the last bone too, or the bow would stay in the air while the braid swings.
  AddTie({.At = At(knot + Vec3(0, 0.02f, width * 0.6f)), .Size = 0.06f + width * 0.45f, .Bone = bones.back()});
}

void Hairdresser::AddRinglet(const std::vector<Vec3>& path, float radius, float turns) {
  static const Profile girth{{0, 0.50f}, {0.25f, 1}, {0.55f, 0.92f}, {0.9f, 0.52f}, {1, 0.36f}};
  static const Profile breadth{{0, 1}, {0.6f, 1}, {0.85f, 0.7f}, {1, 0}};
  constexpr Vec2 section[] = {{-0.24f, -1}, {0.08f, -0.25f}, {0.06f, 0.85f}, {-0.55f, 0.5f}};  // outwards, downwards
  const std::vector<int> bones = Swing(path, 3);
  // Rows follow the turns, to keep each winding round: 2.8 turns at radius 0.062 make 19.6, cut to
  // 19. It takes at least two rows, since t divides by their number less one.
  const int rows = static_cast<int>(std::abs(turns) * (radius > 0.1f ? 10 : 7));
  // Way down the path for each turn. The section is 1.85 high and is scaled by 0.54 of this, which
  // is about one pitch, so a winding reaches just to the next.
  const float pitch = Distance(path.front(), path.back()) / std::abs(turns);
  auto shape = [&](int row, int column) {
    float t = row / (rows - 1.0f);
    Vec3 out = Outwards(2 * Pi * turns * t);
    // The breadth goes to 0 at the end, which draws all four corners together and closes the tip.
    Vec2 corner = section[column] * breadth(t);
    Point point{
        FrameAlong(path, t).Point(out * (radius * girth(t) * (1 + corner.x)) + Vec3(0, corner.y * pitch * 0.54f, 0)),
        OnChain(bones, t)};
    point.Tip = Smooth(0.1f, 1, t);
    point.Look = {.Light = column == 0 || column == 3 ? -1.1f : 0.2f, .Shine = NoShine};
    return point;
  };
  _hair.Rest.Grid(rows, std::size(section), true, shape, All(Tint::Hair));
}

// A band takes the size as its radius, a bow as its scale.
void Hairdresser::AddTie(const Tie& tie) {
  if (tie.IsBow) return AddBow(_hair.Ties, tie.At, {.Size = tie.Size, .Tail = 0.85f, .Droop = 10}, On(tie.Bone));
  AddHoop(_hair.Ties, tie.At, {tie.Size, tie.Size}, 0.042f, Tint::Ribbon, On(tie.Bone));
}

// Tied where it meets the head.
void Hairdresser::AddBun(Vec3 middle, float radius) {
  const Vec3 out = Normalize(middle);
  const Mat4 at = Facing(middle, out);
  size_t first = _hair.Rest.Points().size();
  // Coils run from the band to its top.
  auto shape = [&](int row, int column) {
    // Starts at 36 degrees from the pole below, which leaves the bun open where the band goes, and
    // closes in one point at the top. Each row is turned 0.2 further, which winds the coils. The 8
    // and 21 have to fit the grid of 9 rows and 21 columns.
    float down = Pi * Mix(0.2f, 1.0f, row / 8.0f), around = 2 * Pi * column / 21 + row * 0.2f;
    // Each third column is drawn in and darkened: 7 grooves, evenly spaced because 21 divides by
    // 3.
    bool isSeam = column % 3 == 0;
    float reach = radius * (isSeam ? 1 - 0.09f * std::sin(down) : 1);
    Point point{at.Point(
        Vec3(std::sin(down) * std::cos(around), std::sin(down) * std::sin(around), -0.92f * std::cos(down)) * reach)};
    point.Look.Light = isSeam ? -0.85f : 0.1f;
    return point;
  };
  _hair.Rest.Grid(9, 21, true, shape, All(Tint::Hair));
  for (Point& point : _hair.Rest.PointsFrom(first)) {
    Vec3 way = Normalize(point.Place - middle);
    point.Normal = Normalize(Mix(point.Normal, way, 0.4f));
    point.Tip = Smooth(-0.4f, 1.2f, Dot(way, out));
    point.Look.Shine = {way.x * 0.9f, way.y};
  }
  // Back towards the head from the middle of the bun, close to its open end.
  AddTie({.At = at * At({0, 0, -radius * 0.58f}), .Size = radius * 0.74f, .IsBow = false});
}

}  // namespace characters
