/*
 * Lays hair over an ellipsoid, as strands and as grid shells, from azimuths and elevations in
 * degrees. The steps append points to the fringe or to the rest, and Finish then reworks the
 * normals and the shine of what was just added. Strands go through AddLock, which also notes their
 * range of points in _locks. ShadeSeams reads those ranges and measures against both sculptures,
 * so it belongs after the last step that adds hair. Hanging parts also get chains of bones,
 * numbered by one shared counter.
 */
#include "tools/characters/head/Hairdresser.h"
#include "tools/characters/head/Head.h"

namespace characters {

namespace {

// The order within a table matters, since AddFringe lays the locks alternately high and low,
// beginning high.
struct FringeLock {
  float Azimuth, Elevation;  // of the tip
  float Width;
  // Bend is added to the azimuth in varying shares: with 6, the lock is shifted by 6, 9 and 6.6
  // degrees on its way and by -2.1 at the tip, which makes it curve.
  float RootAzimuth, Bend;
};

const std::vector<FringeLock>& LocksOf(Fringe fringe) {
  // One between the eyes.
  static const std::vector<FringeLock> soft{{-60, -12, 0.110f, -44, 6}, {-41, 3, 0.128f, -28, 7},
                                            {-17, 7, 0.130f, -10, 6},   {8, -5, 0.105f, 4, -4},
                                            {31, 7, 0.128f, 18, -7},    {60, -10, 0.125f, 40, -8}};
  static const std::vector<FringeLock> straight{{-59, 2, 0.112f, -46, 0},       {-41, 4.5f, 0.112f, -31, 0},
                                                {-24.5f, 5.5f, 0.108f, -18, 0}, {-8, 5.5f, 0.108f, -6, 0},
                                                {8.5f, 5.5f, 0.108f, 6, 0},     {25, 5.5f, 0.108f, 18, 0},
                                                {42, 4.5f, 0.112f, 31, 0},      {60, 2, 0.112f, 46, 0}};
  // From a parting at the side.
  static const std::vector<FringeLock> swept{{-64, -18, 0.120f, 4, 0}, {-46, -1, 0.140f, 10, 3},
                                             {-22, 8, 0.140f, 16, 5},  {1, 9, 0.115f, 22, 5},
                                             {44, 6, 0.130f, 27, -10}, {62, -14, 0.120f, 32, -8}};
  static const std::vector<FringeLock> parted{
      {-62, -16, 0.120f, -10, -2}, {-43, 1, 0.140f, -6, -4}, {-19, 10, 0.125f, -3, -3}, {5, -3, 0.085f, 2, -2},
      {24, 10, 0.125f, 5, 4},      {45, 1, 0.140f, 8, 4},    {63, -16, 0.120f, 11, 2}};
  // Leaves the forehead free.
  static const std::vector<FringeLock> curtain{
      {-66, -20, 0.115f, -12, -5}, {-50, -3, 0.140f, -7, -3}, {-27, 10, 0.135f, -2, 4}, {-3, 8, 0.050f, 0, 3},
      {29, 10, 0.135f, 2, -4},     {51, -3, 0.140f, 7, 3},    {66, -20, 0.115f, 12, 5}};
  static const std::vector<FringeLock> curled{
      {-61, -2, 0.115f, -44, -4}, {-42, 10, 0.120f, -29, -4}, {-21, 14, 0.120f, -14, -3}, {0, 12, 0.120f, 0, 0},
      {21, 14, 0.120f, 14, 3},    {42, 10, 0.120f, 29, 4},    {61, -2, 0.115f, 44, 4}};
  static const std::vector<FringeLock> wild{
      {-66, -8, 0.115f, -40, 7}, {-46, 5, 0.120f, -24, 8}, {-25, 11, 0.110f, -12, 7}, {-4, -6, 0.110f, 2, 8},
      {19, 12, 0.105f, 10, -6},  {41, 4, 0.125f, 22, -8},  {65, -6, 0.120f, 40, -8}};
  switch (fringe) {
    case Fringe::Soft:
      return soft;
    case Fringe::Straight:
      return straight;
    case Fringe::Swept:
      return swept;
    case Fringe::Curtain:
      return curtain;
    case Fringe::Curled:
      return curled;
    case Fringe::Wild:
      return wild;
    // Leaves the switch for the return below it, which also serves a value that is no enumerator.
    case Fringe::Parted:
      break;
  }
  return parted;
}

constexpr Vec3 Center{0, 0.02f, -0.03f};  // of the band of light

// How far the cap lies above the ellipsoid: it rises at the crown and over the ears, and hugs the nape.
float CapHeight(float elevation) {
  // Smooth also runs downwards here, so the third term grows as the elevation falls from 5 to -18.
  // The sum is 0.04 at the crown, -0.035 between 40 and 5 degrees, 0 from -18 to -24 and -0.165
  // from -64 down.
  return -0.035f + 0.075f * Smooth(40, 80, elevation) + 0.035f * Smooth(5, -18, elevation) -
         0.165f * Smooth(-24, -64, elevation);
}

// Over the skull and down to that height; what is long enough falls behind the shoulders.
std::vector<Vec3> BackPath(const Hairdresser::Back& back, float azimuth, float above, float end) {
  const Vec3 out = Scale(Outwards(Radians(azimuth)), {1, 1, 0.96f});
  // Near 0 behind the head and 1 at its side, which lifts the hem there by up to 0.07.
  const float aside = std::abs(out.x), radius = 0.475f + above;
  auto hanging = [&](float further, float share) {
    float height = Mix(-0.10f, end + 0.07f * aside, share);
    // Below -0.25 the path drifts in depth, fully from -0.9 down: by 0.20 backwards at the side,
    // where out.z is 0, but by 0.088 forwards right behind the head, where it is -0.96.
    return out * (radius + further) + Vec3(0, height, -0.03f - Smooth(-0.25f, -0.9f, height) * (0.20f + 0.30f * out.z));
  };
  std::vector<Vec3> path{OnHair(azimuth, 78),
                         OnHair(azimuth, 58, 0.030f + above),
                         OnHair(azimuth, 36, 0.040f + above),
                         OnHair(azimuth, 14, 0.040f + above),
                         OnHair(azimuth, -6, 0.020f + above),
                         hanging(std::min(back.Flick * 0.35f, 0.03f), 0.45f)};
  // Tests back.End and not the end of the single lock, so that shorter and inner locks get as many
  // points as the paths of the chains they hang on.
  if (back.End < -0.8f) path.push_back(hanging(back.Flick * 0.35f + 0.05f, 0.72f));
  path.push_back(hanging(back.Flick, 1));
  return path;
}

// How far the outermost surface lies above that place, 0 if there is none close by.
float DepthUnder(const Sculpture& hair, Vec3 place, Vec3 out) {
  constexpr float farthest = 0.12f;
  float depth = 0;
  for (size_t i = 0; i < hair.Triangles().size(); i += 3) {
    const Vec3 corner = hair.Points()[hair.Triangles()[i]].Place - place;
    // Skips triangles whose first corner is more than 0.5 away; the limit is squared. It spares
    // most of the work only as long as triangles are much smaller than that.
    if (Dot(corner, corner) > 0.25f) continue;
    const Vec3 a = hair.Points()[hair.Triangles()[i + 1]].Place - place - corner,
               b = hair.Points()[hair.Triangles()[i + 2]].Place - place - corner, normal = Cross(a, b);
    const float slope = Dot(out, normal);
    if (std::abs(slope) < 1e-9f) continue;
    const float distance = Dot(corner, normal) / slope;
    // The farthest hit wins, not the nearest, since the outermost surface is wanted. As depth
    // starts at 0, hits behind the place drop out here too.
    if (distance <= depth || distance > farthest) continue;
    const Vec3 hit = out * distance - corner;
    // Both shares of the hit along a and b are left multiplied by the squared length of the
    // normal, so the test compares with that instead of 1 and needs no division.
    const float u = Dot(Cross(hit, b), normal), v = Dot(Cross(a, hit), normal);
    if (u >= 0 && v >= 0 && u + v <= Dot(normal, normal)) depth = distance;
  }
  return depth;
}

}  // namespace

// The log keeps a pointer to the sculpture and indices into its points. So the sculpture must stay
// where it is until ShadeSeams has run, and points may only be appended. EdgeShade is set here,
// whatever the caller chose.
void Hairdresser::AddLock(Sculpture& to, Strand strand, bool isTail) {
  strand.EdgeShade = isTail ? 0.7f : 0.9f;
  size_t first = to.Points().size();
  to.Add(strand);
  Finish(to, first, isTail);
  _locks.push_back({&to, first, to.Points().size()});
}

// Fades the light of a lock's edge where other hair covers it. Counts on five points to a row,
// with the ridge in the middle. The light is multiplied in place, so a second run would fade half
// covered edges again.
void Hairdresser::ShadeSeams() {
  constexpr size_t columns = 5, ridge = 2, edge = 4;
  for (const Lock& lock : _locks) {
    std::vector<Point>& points = lock.Of->Points();
    std::vector<float> shown;
    for (size_t row = lock.First; row < lock.End; row += columns) {
      const Vec3 place = points[row + edge].Place, out = points[row + ridge].Normal;
      const float depth = std::max(DepthUnder(_hair.Fringe, place, out), DepthUnder(_hair.Rest, place, out));
      // Up to 0.010 deep an edge keeps its light, at 0.019 half of it, from 0.028 none.
      shown.push_back(1 - Smooth(0.010f, 0.028f, depth));
    }
    // A single point that looks out is a speck as well.
    for (size_t i = 0; i < shown.size(); i++) {
      // Each row is held down to its better neighbour: 0, 1, 0 becomes 0, 0, 0, while 0, 1, 1
      // stays. Beyond the ends counts as 0.
      const float beside = std::max(i > 0 ? shown[i - 1] : 0, i + 1 < shown.size() ? shown[i + 1] : 0);
      points[lock.First + i * columns + edge].Look.Light *= std::min(shown[i], beside);
    }
  }
}

// Near the skull the normals follow the head, and a band of light runs around it.
void Hairdresser::Finish(Sculpture& sculpture, size_t firstPoint, bool isTail) {
  // Runs to the end of the sculpture, so it has to be called before anything else is added.
  for (size_t i = firstPoint; i < sculpture.Points().size(); i++) {
    Point& point = sculpture.Points()[i];
    Vec3 way = point.Place - Center;
    float distance = Length(way), near = isTail ? 0 : 1 - Smooth(0.62f, 0.85f, distance);
    Vec3 out = way / distance;
    point.Normal = Normalize(Mix(point.Normal, out, 0.75f * near));
    // The first value tells how far to the side the point lies, whatever its height; the floor of
    // 0.05 keeps the division bounded at the poles. Away from the skull the second sinks to -1,
    // the value of the very bottom.
    point.Look.Shine = {out.x / std::sqrt(std::max(0.05f, 1 - out.y * out.y)), Mix(-1.0f, out.y, near)};
    // A tail takes its shine from its own width and length instead of the head: the second value
    // falls from 0.66 at 0.22 of the length to 0 at 0.82.
    if (isTail) point.Look.Shine = {point.Across.x * 0.8f, 0.66f - (point.Across.y - 0.22f) * 1.1f};
  }
}

// Returns bone 0 followed by the new chain, so the list begins with a bone that belongs to no
// chain. Names follow the order of calls, so reordering the steps renames the chains.
std::vector<int> Hairdresser::Swing(const std::vector<Vec3>& path, int count) {
  std::vector<int> chain = _hair.Bones.AddSwingingChain("hair_" + std::to_string(++_chains), 0, path, count);
  chain.insert(chain.begin(), 0);
  return chain;
}

std::vector<int> Hairdresser::SwingFrom(const std::vector<Vec3>& path, float from, int count) {
  std::vector<Vec3> part;
  // Takes count + 1 places: from 0.5 with a count of 2 gives 0.5, 0.75 and 1.
  for (int i = 0; i <= count; i++) part.push_back(Along(path, Mix(from, 1.0f, 1.0f * i / count)));
  return Swing(part, count);
}

void Hairdresser::AddFringe(Fringe fringe) {
  bool isLow = false;
  for (const FringeLock& lock : LocksOf(fringe)) {
    // Neighbours lie at different heights so that they overlap instead of cutting through each
    // other. The height is what remains from the tip up to 46 degrees: 58 for a tip at -12, which
    // puts the next points at about 22 and 2.5.
    float above = isLow ? fringe == Fringe::Straight ? -0.012f : 0.008f : 0.030f, height = 46 - lock.Elevation;
    isLow = !isLow;
    auto at = [&](float share, float bend, float elevation, float h) {
      return OnHair(Mix(lock.RootAzimuth, lock.Azimuth, share) + bend * lock.Bend, elevation, h + above);
    };
    Strand strand;
    // The root starts below the cap, which lies at about 0.03 there.
    strand.Path = {OnHair(lock.RootAzimuth, 72, -0.02f), at(0.50f, 1, 53, 0.035f),
                   at(0.82f, 1.5f, lock.Elevation + height * 0.58f, 0.045f),
                   at(0.96f, 1.1f, lock.Elevation + height * 0.25f, 0.038f), at(1, -0.35f, lock.Elevation - 3, 0.012f)};
    strand.Width = lock.Width;
    strand.Thickness = 0.040f;
    strand.Tip = fringe == Fringe::Straight ? 0.22f : 0.35f;
    strand.Outline = {{0, 0.5f}, {0.3f, 0.92f}, {0.52f, 1}, {0.70f, 0.84f}, {0.86f, 0.44f}, {1, 0}};
    // Ends at 0.74 of the width for a blunt cut, where the outline above runs out to a point.
    if (fringe == Fringe::Straight) strand.Outline = {{0, 0.5f}, {0.35f, 0.95f}, {0.8f, 1}, {0.95f, 0.93f}, {1, 0.74f}};
    if (fringe == Fringe::Curled) strand.Outline = {{0, 0.5f}, {0.3f, 0.92f}, {0.7f, 1}, {0.9f, 0.70f}, {1, 0.12f}};
    AddLock(_hair.Fringe, strand);
  }
}

void Hairdresser::AddSides(const Sides& sides) {
  for (float side : {-1.0f, 1.0f}) {
    Strand strand;
    // The last two places are absolute and no longer follow the ellipsoid, so the lock hangs
    // straight down beside the face.
    strand.Path = {OnHair(side * 46, 62),
                   OnHair(side * 62, 36, 0.045f),
                   OnHair(side * 67, 4, 0.025f),
                   {side * 0.462f, -0.05f - sides.Length * 0.5f, 0.185f},
                   {side * (0.425f + sides.Curl), -0.05f - sides.Length, 0.205f}};
    strand.BonesFrom = 0.5f;
    // The chain must start at the same share of the path as BonesFrom.
    strand.Bones = SwingFrom(strand.Path, strand.BonesFrom, 2);
    strand.Width = sides.Width;
    strand.Thickness = 0.042f;
    strand.Rows = 10;
    strand.Tip = 0.7f;
    strand.Outline = {{0, 0.5f}, {0.3f, 0.95f}, {0.6f, 1}, {0.85f, 0.70f}, {1, 0}};
    AddLock(_hair.Fringe, strand);
  }
}

// A shell under all locks, so that no skull shows between them.
void Hairdresser::AddCap() {
  constexpr int rows = 8, columns = 24;
  constexpr float front = 26, side = -34, back = -62;
  size_t first = _hair.Rest.Points().size();
  auto shape = [&](int row, int column) {
    float azimuth = 360.0f * column / columns, ahead = std::cos(Radians(azimuth));
    // The rim runs from 26 degrees at the front over -34 at the sides to -62 at the back. Both
    // branches give -34 at 90 degrees, so there is no step, and the power never sees a negative
    // base.
    float lowest = ahead > 0 ? Mix(side, front, Smooth(0.30f, 0.80f, ahead)) : Mix(side, back, std::pow(-ahead, 1.5f));
    float elevation = Mix(90.0f, lowest, std::min(1.0f, static_cast<float>(row) / rows));
    // The extra last row stays at the rim's elevation but sinks to -0.26, which folds the shell
    // inwards.
    bool isLining = row > rows;
    Point point{OnHair(azimuth, elevation, isLining ? -0.26f : CapHeight(elevation))};
    if (isLining) point.Look.Light = -2;
    return point;
  };
  _hair.Rest.Grid(rows + 2, columns, true, shape, [](int) { return Tint::Hair; });
  Finish(_hair.Rest, first, false);
}

// Each lock hangs between two chains, so that they swing as one curtain.
void Hairdresser::AddBack(const Back& back) {
  constexpr float start = 84, stop = 360 - start;
  constexpr int outer = 8, chainCount = 5;
  const bool isLong = back.End < -0.8f;
  const float from = isLong ? 0.48f : 0.58f;
  std::vector<int> chains[chainCount];
  // The chains stand 48 degrees apart, from 84 to 276.
  for (int i = 0; i < chainCount; i++) {
    chains[i] =
        SwingFrom(BackPath(back, Mix(start, stop, i / (chainCount - 1.0f)), 0.02f, back.End), from, isLong ? 4 : 2);
  }
  // Even numbers are the eight outer locks, odd ones the seven inner ones between them, which a
  // step of 2 leaves out.
  for (int i = 0; i < 2 * outer - 1; i += back.HasInnerLayer ? 1 : 2) {
    bool isInner = i % 2 != 0, isEdge = i == 0 || i == 2 * outer - 2, isShort = i % 4 == 2;
    float share = i / (2 * outer - 2.0f), end = back.End + (isInner ? 0.06f : isShort ? back.Ragged : 0);
    float above = isShort ? 0.05f : 0.03f;
    Strand strand{.Path = BackPath(back, Mix(start, stop, share), isInner ? 0 : above, end),
                  .Width = back.Width,
                  .Thickness = 0.05f,
                  .Rows = (isLong ? 13 : 11) - (isInner ? 5 : 0) + (isEdge ? 5 : 0),
                  .Density = back.Flick > 0.1f ? 1 : 1.15f,
                  .TipFrom = 0.35f,
                  .Tip = 1,
                  .Wave = back.Wave,
                  .Phase = i * 0.35f};
    size_t first = _hair.Rest.Points().size();
    AddLock(_hair.Rest, strand);
    // The last lock has share 1 and would start at chain 4, which has no successor; the limit
    // gives it chain 3 with a weight of 1 for the next. Lock 3 gets chain 0 and a weight of 0.86.
    int chain = std::min(static_cast<int>(share * (chainCount - 1)), chainCount - 2);
    for (Point& point : _hair.Rest.PointsFrom(first)) {
      float t = (point.Across.y - from) / (1 - from);
      point.Bones = Blended(OnChain(chains[chain], t), OnChain(chains[chain + 1], t), share * (chainCount - 1) - chain);
    }
  }
}

void Hairdresser::AddCurl(const std::vector<Vec3>& path, float width) {
  AddLock(_hair.Rest,
          {.Path = path,
           .Width = width,
           .Thickness = 0.018f,
           .Bones = Swing(path, 2),
           .Outside = {0, 0, 1},
           .Hug = 0,
           .Tip = 1},
          true);
}

void Hairdresser::AddTuft(Vec2 root, Vec2 tip, float lift) {
  auto at = [&](float t, float above) {
    Vec2 place = Mix(root, tip, t);
    return OnHair(place.x, place.y, above);
  };
  // The lift comes mostly at the end: with 0.1 the heights are 0.02, 0.11, 0.15 and 0.22.
  AddLock(_hair.Rest, {.Path = {at(0, 0.02f), at(0.4f, 0.11f), at(0.78f, 0.12f + lift * 0.3f), at(1, 0.12f + lift)},
                       .Width = 0.115f,
                       .Thickness = 0.065f,
                       .Outline = {{0, 0.6f}, {0.4f, 1}, {0.75f, 0.62f}, {1, 0}},
                       .Rows = 6,
                       .Tip = 0.7f});
}

// One fluted shell, since single locks would make the head lumpy.
void Hairdresser::Comb(Vec3 knot, std::vector<Vec2> roots, int count) {
  constexpr int rows = 11, columnsOfLock = 4;
  // One column more than the locks need, so that the last lock closes with a groove too.
  const int columns = count * columnsOfLock + 1;
  const Vec3 end = Normalize(knot - Center);
  auto startAt = [&](float t) {
    Vec2 root = Along(roots, t);
    return Normalize(OnHair(root.x, root.y) - Center);
  };
  if (Dot(Cross(startAt(0.5f), startAt(0.55f)), end) < 0) std::ranges::reverse(roots);  // or it would face inwards
  auto shape = [&](int row, int column) {
    constexpr float heights[columnsOfLock] = {0.018f, 0.050f, 0.058f, 0.046f},
                    lights[columnsOfLock] = {-1.0f, 0, 0.1f, 0};
    // Row 1 lies at only 0.04 of the way, close to the sunken row 0, so the rim rises steeply; row
    // 10 reaches 1.
    float t = row == 0 ? 0 : (row - 0.6f) / (rows - 1.6f);
    // Turns each start by a share of its own rotation towards the knot, so the columns meet there.
    Vec3 start = startAt(column / (columns - 1.0f)), way = engine::Slerp({}, Quat::FromTo(start, end), t) * start;
    bool isEdge = row == 0 || column == 0 || column == columns - 1;
    float above = isEdge ? -0.015f : heights[column % columnsOfLock];
    // Adds to the height of the cap, so that the shell stays above it except at its tucked edges.
    Point point{OnHair(way, CapHeight(std::asin(way.y) * engine::RadiansToDegrees) + above)};
    point.Look.Light = isEdge ? 0 : lights[column % columnsOfLock] * Mix(0.75f, 1.1f, t);
    return point;
  };
  size_t first = _hair.Rest.Points().size();
  _hair.Rest.Grid(rows, columns, false, shape, All(Tint::Hair));
  Finish(_hair.Rest, first, false);
}

}  // namespace characters
