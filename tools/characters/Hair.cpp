/*
 * Models a character's hair: fringe and side locks in one sculpture, cap, back locks, tails and
 * braids in another, with chains of bones for what swings. The style picks the pieces and their
 * measures. Strands are paths from root to tip; they pass through one step that adds them and then
 * finishes the normals and shine of the new points. Places on the head are given in degrees,
 * azimuth 0 being ahead along z and growing toward positive x. Bone 0 has to exist before a
 * swinging piece is built, since the chains hang from it.
 */
#include "tools/characters/Hair.h"

#include "tools/characters/Head.h"

namespace characters {

namespace {

// Angles are in degrees. `Bend` shifts the middle of the lock sideways in azimuth, and the tip a
// little the other way.
struct FringeLock {
  float Azimuth, Elevation;  // of the tip
  float Width;
  float RootAzimuth, Bend;
};

const std::vector<FringeLock>& LocksOf(Fringe fringe) {
  // One between the eyes.
  static const std::vector<FringeLock> soft{{-60, -12, 0.110f, -44, 6}, {-41, 3, 0.128f, -28, 7},
                                            {-17, 7, 0.130f, -10, 6},   {8, -5, 0.105f, 4, -4},
                                            {31, 7, 0.128f, 18, -7},    {57, -9, 0.125f, 38, -8}};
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
  switch (fringe) {
    case Fringe::Soft:
      return soft;
    case Fringe::Straight:
      return straight;
    case Fringe::Swept:
      return swept;
    case Fringe::Parted:
      break;
  }
  return parted;
}

constexpr Vec3 Center{0, 0.02f, -0.03f};  // of the band of light

class Hairdresser {
public:
  explicit Hairdresser(HairModel& hair) : _hair(hair) {}

  void Style(const Character& character);

private:
  void AddLock(Sculpture& to, Strand strand, bool isTail = false);
  void Finish(Sculpture& sculpture, size_t firstPoint, bool isTail);
  void AddFringe(Fringe fringe);
  void AddSides(float length, float width, float curl);
  void AddCap(float back);
  void AddBack(float end, float flick, float width, float wave);
  void AddBackLock(int layer, float azimuth, int number, bool isOuter, float end, float flick, float width, float wave);
  void AddCurl();
  void Comb(Vec3 knot, float from, float to, int count, float low, float lift);
  void AddTail(Vec3 root, Vec3 middle, Vec3 end, float spread, int count, float wave);
  void AddBraid(Vec3 root, Vec3 middle, Vec3 end);
  // Behind the bone that does not swing.
  std::vector<int> Swing(const std::vector<Vec3>& path, int count);

  HairModel& _hair;
};

// Sets `LineFrom` and `EdgeShade` itself, whatever the caller put there. The number of points is
// taken before adding, so that `Finish` leaves earlier pieces alone.
void Hairdresser::AddLock(Sculpture& to, Strand strand, bool isTail) {
  strand.LineFrom = 0.15f;
  strand.EdgeShade = isTail ? 0.7f : 0.9f;
  size_t first = to.Points().size();
  to.Add(strand);
  Finish(to, first, isTail);
}

// Near the skull the normals follow the head, and a band of light runs around it.
void Hairdresser::Finish(Sculpture& sculpture, size_t firstPoint, bool isTail) {
  for (size_t i = firstPoint; i < sculpture.Points().size(); i++) {
    Point& point = sculpture.Points()[i];
    Vec3 way = point.Place - Center;
    // 1 up to 0.62 from the middle, 0 from 0.85 on. A tail counts as far away along its whole
    // length, so its normals are not bent toward the head's.
    float distance = Length(way), near = isTail ? 0 : 1 - Smooth(0.62f, 0.85f, distance);
    Vec3 out = way / distance;
    point.Normal = Normalize(Mix(point.Normal, out, 0.55f * near));
    // The divisor is the level part of `out`, which makes x the sine of the azimuth. The floor of
    // 0.05 keeps it from reaching 0 at the crown. Far from the skull y fades to -1.
    point.Look.Shine = {out.x / std::sqrt(std::max(0.05f, 1 - out.y * out.y)), Mix(-1.0f, out.y, near)};
    if (isTail) point.Look.Shine = {point.Across.x * 0.8f, 0.66f - (point.Across.y - 0.22f) * 1.1f};
  }
}

std::vector<int> Hairdresser::Swing(const std::vector<Vec3>& path, int count) {
  std::string name = "hair_" + std::to_string(_hair.Swinging.size() + 1);
  std::vector<int> chain = _hair.Bones.AddChain(name, 0, path, count);
  // Stored before bone 0 is put in front: `Swinging` lists the moving bones alone, while strands
  // also need the fixed one.
  _hair.Swinging.push_back(chain);
  chain.insert(chain.begin(), 0);
  return chain;
}

void Hairdresser::AddFringe(Fringe fringe) {
  bool isLow = false;
  for (const FringeLock& lock : LocksOf(fringe)) {
    // Neighbours lie 0.030 and 0.008 higher by turns, so the order of the table matters. `height`
    // is the drop from 46 to the tip.
    float above = isLow ? 0.008f : 0.030f, height = 46 - lock.Elevation;
    isLow = !isLow;
    auto at = [&](float share, float bend, float elevation, float h) {
      return OnHair(Mix(lock.RootAzimuth, lock.Azimuth, share) + bend * lock.Bend, elevation, h + above);
    };
    Strand strand;
    // The first soft lock has its tip at -12, so `height` is 58 and the elevations run 72, 53,
    // 21.6, 2.5 and -15. Its azimuth half way is -52 + 6 = -46.
    strand.Path = {OnHair(lock.RootAzimuth, 72, -0.02f), at(0.50f, 1, 53, 0.035f),
                   at(0.82f, 1.5f, lock.Elevation + height * 0.58f, 0.045f),
                   at(0.96f, 1.1f, lock.Elevation + height * 0.25f, 0.038f), at(1, -0.35f, lock.Elevation - 3, 0.012f)};
    strand.Width = lock.Width;
    strand.Thickness = 0.040f;
    strand.Tip = 0.35f;
    strand.Outline = {{0, 0.5f}, {0.3f, 0.92f}, {0.52f, 1}, {0.70f, 0.84f}, {0.86f, 0.44f}, {1, 0}};
    if (fringe == Fringe::Straight) strand.Outline = {{0, 0.5f}, {0.35f, 0.95f}, {0.8f, 1}, {0.95f, 0.93f}, {1, 0.74f}};
    AddLock(_hair.Fringe, strand);
  }
}

void Hairdresser::AddSides(float length, float width, float curl) {
  for (float side : {-1.0f, 1.0f}) {
    Strand strand;
    // Three points lie on the head and two hang free: a length of 0.34 puts them at y -0.22 and
    // -0.39. A positive curl takes the tip outward, a negative one inward.
    strand.Path = {OnHair(side * 46, 62),
                   OnHair(side * 62, 36, 0.045f),
                   OnHair(side * 67, 4, 0.025f),
                   {side * 0.462f, -0.05f - length * 0.5f, 0.185f},
                   {side * (0.425f + curl), -0.05f - length, 0.205f}};
    strand.Width = width;
    strand.Thickness = 0.042f;
    strand.Rows = 10;
    strand.Tip = 0.7f;
    strand.Outline = {{0, 0.5f}, {0.3f, 0.95f}, {0.6f, 1}, {0.85f, 0.70f}, {1, 0}};
    AddLock(_hair.Fringe, strand);
  }
}

// A shell under all locks, so that no skull shows between them.
void Hairdresser::AddCap(float back) {
  constexpr int rows = 8, columns = 24;
  constexpr float front = 26, side = -27;
  size_t first = _hair.Rest.Points().size();
  auto shape = [&](int row, int column) {
    float azimuth = 360.0f * column / columns, ahead = std::cos(Radians(azimuth));
    // `ahead` is 1 in front, 0 at the sides and -1 behind, where the hem lies at 26, -27 and
    // `back`. It is negated for the back because a fractional power needs a base that is not
    // negative.
    float lowest = ahead > 0 ? Mix(side, front, std::pow(ahead, 0.6f)) : Mix(side, back, std::pow(-ahead, 1.5f));
    float elevation = Mix(90.0f, lowest, std::min(1.0f, static_cast<float>(row) / rows));
    // The last row shares the hem's elevation, thanks to the clamp above, but lies deeper, so the
    // shell folds inward there.
    bool isLining = row > rows;
    float above = -0.035f + 0.075f * Smooth(40, 80, elevation) - 0.13f * Smooth(-22, -64, elevation);
    Point point{OnHair(azimuth, elevation, isLining ? -0.20f : above)};
    if (isLining) point.Look.Light = -2;
    return point;
  };
  _hair.Rest.Grid(rows + 2, columns, true, shape, [](int) { return Tint::Hair; });
  Finish(_hair.Rest, first, false);
}

void Hairdresser::AddBackLock(int layer, float azimuth, int number, bool isOuter, float end, float flick, float width,
                              float wave) {
  // True for the ends -1.28 and -0.98 that `Style` passes, false for -0.44. Long locks get one
  // more point and bones that swing.
  bool isLong = end < -0.8f;
  float x = std::sin(Radians(azimuth)), z = std::cos(Radians(azimuth)), above = layer == 0 ? 0.035f : 0;
  Vec3 out{x, 0, z * 0.96f}, axis{0, 0, -0.03f};
  // Tips of the inner layer are 0.06 higher, and those toward the sides up to 0.07, so the hem is
  // not level.
  float low = end + (layer == 0 ? 0 : 0.06f) + 0.07f * std::abs(x), radius = 0.475f + above;
  auto hanging = [&](float r, float share) { return axis + out * r + Vec3(0, Mix(-0.10f, low, share), 0); };
  Strand strand;
  strand.Path = {OnHair(azimuth, 78),
                 OnHair(azimuth, 58, 0.030f + above),
                 OnHair(azimuth, 36, 0.040f + above),
                 OnHair(azimuth, 14, 0.040f + above),
                 OnHair(azimuth, -6, 0.020f + above),
                 hanging(radius + flick * 0.35f, 0.45f)};
  if (isLong) strand.Path.push_back(hanging(radius + flick * 0.35f + 0.05f + wave, 0.72f));
  strand.Path.push_back(hanging(radius + flick, 1));
  strand.Width = width;
  strand.Thickness = 0.05f;
  strand.Rows = (isLong ? 13 : 11) - layer * 5 + (isOuter ? 6 : 0);
  strand.Density = 1.22f;
  strand.Tip = 1;
  strand.TipFrom = 0.35f;
  if (isLong) {
    // The chain follows the path, so this has to wait until the path is whole.
    strand.Bones = Swing(strand.Path, 4);
    strand.BonesFrom = 0.42f;
  }
  if (wave > 0) {
    strand.Wave = 0.045f;
    strand.Phase = number * 1.1f + layer * 2;
  }
  AddLock(_hair.Rest, strand);
}

void Hairdresser::AddBack(float end, float flick, float width, float wave) {
  constexpr float start = 84;
  constexpr int outer = 8;
  // 192 degrees around the back in 7 steps of about 27.4. The inner layer has one lock fewer and
  // starts half a step in, so its 7 locks lie under the gaps between the outer 8.
  const float step = (360 - 2 * start) / (outer - 1);
  for (int layer = 0; layer < 2; layer++) {
    int count = outer - layer;
    for (int i = 0; i < count; i++) {
      bool isEdge = layer == 0 && (i == 0 || i == count - 1);
      AddBackLock(layer, start + step * (i + layer * 0.5f), i, isEdge, end, flick, width, wave);
    }
  }
}

void Hairdresser::AddCurl() {
  Strand strand;
  strand.Path = {OnHair(0, 88, 0.06f), OnHair(30, 82, 0.17f), OnHair(66, 70, 0.24f), OnHair(76, 55, 0.20f)};
  strand.Width = 0.034f;
  strand.Thickness = 0.018f;
  strand.Rows = 6;
  strand.Outside = {0, 0, 1};
  strand.Hug = 0;
  strand.Tip = 1;
  // Handled as a tail because it stands off the head, so its normals are not bent toward the
  // skull's.
  AddLock(_hair.Rest, strand, true);
}

// Locks over the cap to a knot.
void Hairdresser::Comb(Vec3 knot, float from, float to, int count, float low, float lift) {
  const Vec3 middle{0, 0.025f, -0.035f};
  for (int i = 0; i < count; i++) {
    // Needs a count of at least 2. Four locks from 88 to 172 start at 88, 116, 144 and 172.
    float azimuth = Mix(from, to, i / static_cast<float>(count - 1));
    Vec3 root = OnHair(azimuth, low + 6 * std::cos(Radians(azimuth * 2)), -0.09f);
    Vec3 start = Normalize(root - middle), end = Normalize(knot - middle);
    // The way from root to knot is mixed as a direction and turned back into angles, so that
    // `OnHair` keeps the lock on the hair instead of letting it cut through the head. The lift
    // grows toward the knot, and every second lock lies 0.014 higher.
    auto over = [&](float t) {
      Vec3 way = Normalize(Mix(start, end, t));
      float elevation = std::asin(way.y) * engine::RadiansToDegrees;
      float around = std::atan2(way.x, way.z) * engine::RadiansToDegrees;
      return OnHair(around, elevation, 0.012f + lift * t * t + 0.014f * (i & 1));
    };
    Strand strand;
    strand.Path = {root, over(0.3f), over(0.62f), over(0.95f)};
    strand.Width = 0.115f;
    strand.Thickness = 0.030f;
    strand.Rows = 6;
    strand.Outline = {{0, 0.25f}, {0.16f, 0.85f}, {0.4f, 1}, {0.75f, 0.72f}, {1, 0.4f}};
    AddLock(_hair.Rest, strand);
  }
}

void Hairdresser::AddTail(Vec3 root, Vec3 middle, Vec3 end, float spread, int count, float wave) {
  constexpr float width = 0.150f;
  std::vector<Vec3> path{root, Mix(root, middle, 0.55f) + Vec3(0, 0.04f, 0), middle, Mix(middle, end, 0.55f), end};
  // One chain for the whole tail, so its strands swing together.
  std::vector<int> bones = Swing(path, 4);
  // The small addition to z keeps the level vector from being zero when `middle` has neither x nor
  // z.
  Vec3 down = Normalize(end - root), side = Normalize(Cross(down, Normalize(Vec3(middle.x, 0, middle.z + 0.001f))));
  Vec3 out = Cross(side, down);
  for (int i = 0; i < count; i++) {
    float angle = 2 * Pi * i / count + 0.4f;
    Vec3 away = side * std::cos(angle) + out * std::sin(angle);
    Strand strand;
    // The strands stand in a ring around the path, whose radius at the end is `spread`. Tips end
    // 0, 0.10 or 0.20 higher by turns, so the tail is not cut level.
    strand.Path = {root + away * 0.03f, path[1] + away * (width * 0.55f), middle + away * (width * 0.62f),
                   path[3] + away * (width * 0.5f + spread * 0.4f) + side * wave,
                   end + away * spread + Vec3(0, 0.10f * (i % 3), 0)};
    strand.Width = width;
    strand.Thickness = width * 0.55f;
    strand.Rows = 10;
    strand.Bones = bones;
    strand.Outside = away;
    strand.Hug = 0.6f;
    strand.Tip = 1;
    strand.TipFrom = 0.3f;
    strand.Wave = 0.030f;
    strand.Phase = 1.2f;
    strand.Outline = {{0, 0.35f}, {0.22f, 0.9f}, {0.5f, 1}, {0.8f, 0.7f}, {1, 0}};
    AddLock(_hair.Rest, strand, true);
  }
}

void Hairdresser::AddBraid(Vec3 root, Vec3 middle, Vec3 end) {
  constexpr float width = 0.115f;
  constexpr int turns = 6;
  std::vector<Vec3> path{root, middle, end};
  std::vector<int> bones = Swing(path, 3);
  size_t first = _hair.Rest.Points().size();
  for (int i = 0; i < turns * 2; i++) {
    // Twelve balls alternate sides. The last has t = 5.5 / 6.6 = 0.83, which leaves room for the
    // look ahead of 0.05 below and makes it about 0.71 of the first one's size.
    float side = i % 2 == 0 ? -1 : 1, t = i * 0.5f / (turns + 0.6f), size = width * (1 - 0.35f * t);
    Vec3 place = Along(path, t), along = Normalize(Along(path, t + 0.05f) - place);
    Vec3 across = Normalize(Cross(along, Vec3(0, 0, 1))), out = Cross(across, along);
    float turn = Radians(side * 32);
    Vec3 x = across * std::cos(turn) + along * std::sin(turn);
    size_t ball = _hair.Rest.Points().size();
    _hair.Rest.Ball(place + across * (side * size * 0.42f), {size * 0.80f, size * 0.58f, size * 0.64f}, 5, 7,
                    Tint::Hair, OnChain(bones, t), FromAxes(x, Cross(out, x), out));
    for (size_t k = ball; k < _hair.Rest.Points().size(); k++) _hair.Rest.Points()[k].Tip = t * 0.9f;
  }
  // The -1 is what `Finish` gives far from the skull. This runs before the tuft is added, whose
  // own shine it would overwrite.
  for (size_t k = first; k < _hair.Rest.Points().size(); k++) _hair.Rest.Points()[k].Look.Shine = {0, -1};
  Strand tuft;
  tuft.Path = {end + Vec3(0, 0.03f, 0), end + Vec3(0, -0.06f, 0.01f), end + Vec3(0, -0.17f, 0)};
  tuft.Width = width * 0.62f;
  tuft.Thickness = width * 0.5f;
  tuft.Rows = 5;
  tuft.Bones = {bones.back()};
  tuft.Outside = {0, 0, 1};
  tuft.Tip = 1;
  tuft.TipFrom = 0;
  AddLock(_hair.Rest, tuft, true);
  _hair.BraidEnds.emplace_back(end, bones.back());
}

void Hairdresser::Style(const Character& character) {
  // The cap reaches lower in the styles that have no back locks over the nape.
  constexpr float nape = -58, bareNape = -66;
  AddFringe(character.Fringe);
  switch (character.Hair) {
    case HairStyle::Bob:
      AddCap(nape);
      AddSides(0.34f, 0.095f, -0.03f);
      AddBack(-0.44f, -0.07f, 0.145f, 0);
      AddCurl();
      break;
    case HairStyle::Long:
      AddCap(nape);
      AddSides(0.40f, 0.100f, 0.01f);
      AddBack(-1.28f, 0.02f, 0.160f, 0);
      break;
    case HairStyle::Wavy:
      AddCap(nape);
      AddSides(0.56f, 0.100f, 0.06f);
      AddBack(-0.98f, 0.15f, 0.165f, 0.05f);
      break;
    case HairStyle::TwinTails:
      AddCap(bareNape);
      AddSides(0.36f, 0.070f, -0.02f);
      for (float side : {-1.0f, 1.0f}) {
        Comb({side * 0.47f, 0.24f, -0.14f}, side * 88, side * 172, 4, -40, 0.03f);
        AddTail({side * 0.49f, 0.24f, -0.14f}, {side * 0.84f, -0.10f, -0.18f}, {side * 0.78f, -1.02f, -0.12f}, 0.10f, 5,
                0.03f * side);
      }
      break;
    case HairStyle::SideTail:
      AddCap(bareNape);
      AddSides(0.42f, 0.075f, -0.02f);
      Comb({0.30f, 0.34f, -0.32f}, 84, 276, 8, -42, 0.03f);
      AddTail({0.33f, 0.36f, -0.34f}, {0.74f, 0.16f, -0.44f}, {0.70f, -1.00f, -0.26f}, 0.12f, 7, 0.05f);
      break;
    case HairStyle::Braids:
      AddCap(bareNape);
      AddSides(0.30f, 0.080f, -0.02f);
      for (float side : {-1.0f, 1.0f}) {
        // These roots lie high at the crown and the lift is negative, so the locks sink toward a
        // knot low at the side.
        Comb({side * 0.40f, -0.26f, -0.12f}, side * 100, side * 170, 3, 62, -0.09f);
        AddBraid({side * 0.40f, -0.32f, -0.10f}, {side * 0.50f, -0.60f, 0.08f}, {side * 0.47f, -0.98f, 0.16f});
      }
      break;
  }
}

}  // namespace

HairModel MakeHair(const Character& character, Vec3 headJoint) {
  HairModel hair;
  // Has to be added first: it is bone 0, which `Swing` names as the parent of its chains.
  hair.Bones.Add("hair", -1, headJoint);
  Hairdresser(hair).Style(character);
  return hair;
}

}  // namespace characters
