/*
 * Builds what lies around the neck by adding points to a shared sculpture, with one kind of collar
 * for a costume. AddCollar picks the builder; some kinds return at once, the others go on to a bow
 * with the costume's emblem. Flat collars share AddSheet and differ in the function for their
 * reach, while round ones share AddRoll. Many points get their bones from the place where they
 * lie, so moving a shape also changes what moves it.
 */
#include "tools/characters/clothes/Collars.h"

#include "tools/characters/clothes/Body.h"
#include "tools/characters/clothes/Skirts.h"
#include "tools/characters/shaping/Emblems.h"
#include "tools/characters/shaping/Ornaments.h"

namespace characters {

namespace {

// A collar that lies flat.
struct Sheet {
  std::function<float(float)> Reach;  // from the neck, by the angle from the front, 0…π
  characters::Tint Tint;
  int Columns = 24;
  float Rise = 0;  // share by which it stands off the shoulders, above 1 up around the neck
};

// Four rings run from the neck out to what Reach gives, and a second grid closes the sheet from
// below. Angles past the back are folded, so both halves are alike: of 24 columns, column 18 at
// 270 degrees asks Reach for 90 degrees, as column 6 does.
void AddSheet(Sculpture& to, const BodySkeleton& skeleton, const Sheet& sheet) {
  // The shoulders that it lies on, by distance from the neck.
  static const Profile height{{0.07f, 2.035f}, {0.12f, 2.010f}, {0.18f, 1.975f}, {0.235f, 1.915f},
                              {0.27f, 1.84f},  {0.30f, 1.74f},  {0.32f, 1.62f}};
  constexpr float neck = 0.070f, rows[] = {0, 0.4f, 0.8f, 1};
  auto at = [&](int row, int column, float thickness) {
    float angle = 2 * Pi * column / sheet.Columns,
          radius = Mix(neck, sheet.Reach(std::min(angle, 2 * Pi - angle)), rows[row]);
    // A Rise of 0 leaves the place on the shoulders' profile, and 1 brings it level with the neck
    // at 2.035, whatever the radius.
    Vec3 place{std::sin(angle) * (radius + thickness * 0.5f),
               Mix(height(radius), 2.035f, sheet.Rise) + 0.014f + thickness,
               std::cos(angle) * (radius * 0.82f + thickness * 0.6f) - 0.010f};
    return Point{place, TrunkBones(skeleton, place)};
  };
  to.Grid(
      4, sheet.Columns, true, [&](int row, int column) { return at(row, column, row < 3 ? 0.012f : 0); },
      [&](int row) { return row == 2 ? Tint::Trim : sheet.Tint; });
  // Row 1 repeats the sheet's outermost ring with the same thickness of 0, so that no gap opens at
  // the edge; row 0 runs back beneath the sheet. A change to that ring must reach both grids.
  auto lining = [&](int row, int column) {
    Point point = at(row == 1 ? 3 : 1, column, row == 1 ? 0 : -0.02f);
    point.Look = {.Light = -2, .Line = static_cast<float>(row)};
    return point;
  };
  to.Grid(2, sheet.Columns, true, lining, All(sheet.Tint), Sculpture::Side::In);
}

// Leaves a notch in front: of 24 columns, 0.26 apart, only the first lies below 0.12 and reaches
// 0.10, while its neighbors already reach 0.20. The angle is capped at 1.2, so the reach stays
// even from there to the back.
float TwoLobes(float away) { return away < 0.12f ? 0.10f : 0.190f + 0.03f * std::sin(std::min(away, 1.2f) * 1.6f); }

// Narrow in front, 0.215 around the sides, then wider for the flap behind: 0.2475 at 2.15 radians
// and 0.28 from 2.3 on.
float SailorFlap(float away) {
  if (away < 0.25f) return 0.10f + away * 0.35f;
  return 0.215f + 0.065f * std::clamp((away - 2) / 0.3f, 0.0f, 1.0f);
}

// Petals behind the neck, which is free in front.
float PetalFan(float away) { return 0.09f + (0.17f + 0.016f * std::cos(away * 13)) * Smooth(0.35f, 1.2f, away); }

// A soft roll around the neck, with so many puffs.
void AddRoll(Sculpture& to, const BodySkeleton& skeleton, float radius, float thickness, int puffs, Tint tint) {
  // The last row lies upon the first to close the ring, so it takes one row more than there are
  // steps. Nine puffs give 28 rows; rows 0 and 27 are both multiples of 3 and so equally thin, and
  // the ends match.
  const int rows = puffs > 0 ? puffs * 3 + 1 : 17;
  auto shape = [&](int row, int column) {
    float around = 2 * Pi * row / (rows - 1), turn = 2 * Pi * column / 7;
    float size = thickness * (puffs > 0 && row % 3 == 0 ? 0.74f : 1);
    Vec3 out = Outwards(around);
    // The ring is flattened from front to back, but its section is not. Its middle lies lower in
    // front, at 1.96 against 2.01 behind.
    Vec3 place = Scale(out, {1, 1, 0.84f}) * radius + out * (std::cos(turn) * size) +
                 Vec3(0, 1.985f - 0.025f * out.z + std::sin(turn) * size, -0.012f);
    return Point{place, TrunkBones(skeleton, place)};
  };
  to.Grid(rows, 7, true, shape, All(tint));
}

// A short cape over the shoulders, which the arms lift, and a longer one down the back.
void AddMantle(Sculpture& to, const BodySkeleton& skeleton) {
  constexpr int columns = 23;
  // Half the width, height at the sides, half the depth, height in front and behind.
  constexpr float rings[][4] = {{0.08f, 2.06f, 0.08f, 2.05f},
                                {0.22f, 2.035f, 0.15f, 1.98f},
                                {0.34f, 1.965f, 0.20f, 1.87f},
                                {0.43f, 1.885f, 0.225f, 1.77f},
                                {0.46f, 1.855f, 0.235f, 1.735f}};
  auto cape = [&](int row, int column) {
    // The front stays open, and wider the further down: 0.12 radians to each side at row 0, 0.52
    // at row 4.
    float gap = 0.12f + 0.10f * row, angle = Mix(gap, 2 * Pi - gap, column / (columns - 1.0f));
    Vec3 out = Outwards(angle);
    auto [width, high, depth, low] = rings[row];
    // The fourth power keeps front and back low and lifts the cape mainly over the arms: at 45
    // degrees it is just a quarter of the way from low to high.
    Vec3 place{out.x * width, Mix(low, high, std::pow(out.x, 4.0f)), out.z * depth - 0.015f};
    // The upper arm gains weight away from the middle, from nothing at 0.18 to 0.85 at 0.42, so
    // the neck stays calm while the rim follows the arm. Index 1 is the side where x is negative.
    Influence arm = On(skeleton.Sides[place.x < 0].UpperArm);
    return Point{place, Blended(TrunkBones(skeleton, place), arm, 0.85f * Smooth(0.18f, 0.42f, std::abs(place.x)))};
  };
  to.Cloth(
      std::size(rings), columns, cape, [](int row) { return row == 3 ? Tint::Trim : Tint::Coat; }, Tint::Ribbon);
  static const Profile reach{{0.85f, 0.68f}, {1.2f, 0.54f}, {1.45f, 0.36f}, {1.7f, 0.235f}, {1.9f, 0.17f}};
  constexpr float heights[] = {1.90f, 1.70f, 1.45f, 1.20f, 0.99f, 0.94f};
  auto back = [&](int row, int column) {
    // Even columns stand out and hang lower by more with each row, which makes the folds: none at
    // row 0, 7 percent wider and 0.06 lower at row 5.
    float around = column / 6.0f - 1, radius = reach(heights[row]) * (column % 2 == 0 ? 1 + 0.014f * row : 1);
    Vec3 place = Scale(Outwards(Pi + around * (0.85f + 0.11f * row)), {1.16f, 1, 0.96f}) * radius +
                 Vec3(0, heights[row] - (column % 2 == 0 ? 0.012f * row : 0), -0.015f);
    // From the waist down it takes the skirt's bones, so that both swing together.
    return Point{place, place.y > WaistHeight ? TrunkBones(skeleton, place) : SkirtBones(skeleton, place)};
  };
  to.Cloth(
      std::size(heights), 13, back, [](int row) { return row == 4 ? Tint::Trim : Tint::Coat; }, Tint::Ribbon);
}

// The left lapel lies over the right one.
void AddLapels(Sculpture& to, const BodySkeleton& skeleton) {
  for (float side : {-1.0f, 1.0f}) {
    // Degrees from the front, and height. A negative angle crosses the middle to the other side;
    // the lower lapel drops its last point and ends soon after crossing.
    std::vector<Vec2> way{{180, 2.02f}, {115, 2.02f}, {58, 1.985f}, {20, 1.90f}, {-3, 1.80f}, {-30, 1.64f}};
    if (side < 0) way.pop_back();
    Strand lapel{.Path = {},
                 .Width = 0.036f,
                 .Thickness = 0.016f,
                 .Outline = {{0, 1}, {1, 1}},
                 .Tint = Tint::Ribbon,
                 .Bones = {skeleton.Chest},
                 .Middle = {0, 1.80f, -0.015f},
                 .Rows = 10,
                 .Density = 1};
    // The two lie at different heights, or they would cut into each other where they cross: 0.014
    // above the trunk for the left one, 0.002 for the right.
    for (Vec2 point : way)
      lapel.Path.push_back(OnTrunk(skeleton, side * Radians(point.x), point.y, 0.008f + side * 0.006f).Place);
    // Taken before Add, this marks where the lapel's points begin. The strand is bound to the
    // chest alone, so these points then get the bones of their own places.
    size_t first = to.Points().size();
    to.Add(lapel);
    for (Point& point : to.PointsFrom(first)) point.Bones = TrunkBones(skeleton, point.Place);
  }
}

void AddEpaulettes(Sculpture& to, const BodySkeleton& skeleton) {
  for (const BodySkeleton::Limbs& limbs : skeleton.Sides) {
    PlaceScope scope(to, At({limbs.Side * 0.265f, 1.985f, -0.015f}) * Turned({0, 0, 1}, limbs.Side * -26));
    // The outline begins and ends on the axis, which closes the shape below and above.
    constexpr Vec2 section[] = {{0, -0.02f},     {0.112f, -0.055f}, {0.095f, 0},
                                {0.098f, 0.02f}, {0.06f, 0.04f},    {0, 0.044f}};
    auto shape = [&](int row, int column) {
      Point point{Outwards(2 * Pi * column / 14) * section[row].x + Vec3(0, section[row].y, 0), ArmBones(limbs, 0)};
      if (row == 1 && column % 2 == 0) point.Place.y += 0.022f;  // a fringe
      return point;
    };
    to.Grid(std::size(section), 14, true, shape, All(Tint::Gold));
  }
}

// Its long ends lie on the skirt and swing with the bones of the ribbon.
void AddScarf(Sculpture& to, const BodySkeleton& skeleton) {
  AddRoll(to, skeleton, 0.135f, 0.072f, 0, Tint::Ribbon);
  auto addEnd = [&](const std::vector<Vec3>& path, float width, Vec3 outside, const std::vector<int>& chain) {
    size_t first = to.Points().size();
    to.Add(Strand{.Path = path,
                  .Width = width,
                  .Thickness = 0.03f,
                  .Outline = {{0, 0.55f}, {0.4f, 0.9f}, {1, 1.1f}},
                  .Tint = Tint::Ribbon,
                  .Outside = outside,
                  .Rows = 12,
                  .Density = 1,
                  .Stripes = {8, 10}});
    for (Point& point : to.PointsFrom(first)) {
      // Only the height counts here, because the ends reach far out from the trunk, to the side
      // and behind.
      point.Bones = TrunkBones(skeleton, Scale(point.Place, {0, 1, 0}));
      // The way along the chain starts at half of Across.y: 0.5 gives 0, 0.75 gives 0.5 and 1
      // gives 1. An empty chain leaves the end on the trunk.
      if (!chain.empty())
        point.Bones = Blended(point.Bones, OnChain(chain, point.Across.y * 2 - 1), Smooth(0.3f, 0.7f, point.Across.y));
    }
  };
  addEnd({{0.07f, 1.95f, 0.15f}, {0.10f, 1.80f, 0.175f}, {0.115f, 1.62f, 0.165f}}, 0.062f, {0.3f, 0, 1}, {});
  addEnd({{0.04f, 1.98f, -0.15f},
          {0.16f, 1.74f, -0.27f},
          {0.42f, 1.46f, -0.40f},
          {0.72f, 1.40f, -0.44f},
          {0.98f, 1.50f, -0.46f}},
         0.10f, {0, 0.2f, 1}, skeleton.Ribbon[0]);
  addEnd({{-0.02f, 1.98f, -0.15f}, {-0.03f, 1.70f, -0.24f}, {0.02f, 1.42f, -0.40f}, {0.16f, 1.14f, -0.58f}}, 0.095f,
         {0, 0.3f, -1}, skeleton.Ribbon[1]);
}

void AddHood(Sculpture& to, const BodySkeleton& skeleton) {
  const Influence chest = On(skeleton.Chest);
  AddRoll(to, skeleton, 0.150f, 0.062f, 0, Tint::Coat);
  to.Ball({0, 1.86f, -0.20f}, {0.23f, 0.20f, 0.12f}, 7, 12, Tint::Coat, chest);
  for (float side : BothSides) {
    const std::vector<Vec3> string =
        OnSide(side, {{0.05f, 1.93f, 0.17f}, {0.085f, 1.86f, 0.165f}, {0.10f, 1.79f, 0.155f}});
    to.Cord(string, {{0, 0.009f}, {1, 0.009f}}, 3, 4, Tint::White, chest);
    to.Ball(string.back(), {0.022f, 0.026f, 0.022f}, 4, 6, Tint::White, chest);
  }
}

void AddNecktie(Sculpture& to, const BodySkeleton& skeleton) {
  // The outline holds shares of the width: 0.036 at the top, 0.020 at the knot, 0.0495 low down
  // and nothing at the tip.
  Strand tie{.Width = 0.045f,
             .Thickness = 0.014f,
             .Outline = {{0, 0.8f}, {0.17f, 0.45f}, {0.83f, 1.1f}, {1, 0}},
             .Tint = Tint::Ribbon,
             .Bones = {skeleton.Chest},
             .Outside = {0, 0, 1},
             .Rows = 6,
             .Density = 1};
  for (float height : {1.97f, 1.86f, 1.74f, 1.62f}) tie.Path.push_back(OnTrunk(skeleton, 0, height, 0.022f).Place);
  to.Add(tie);
}

// The emblem stands 0.034 before the bow, so that the bow does not cover it.
void AddBrooch(Sculpture& to, const BodySkeleton& skeleton, Emblem emblem, Vec3 place) {
  const Influence chest = On(skeleton.Chest);
  AddBow(to, At(place) * Turned({1, 0, 0}, -12), {.Size = 0.145f, .Droop = -6}, chest);
  AddEmblem(to, At(place + Vec3(0, 0, 0.034f)), {emblem, 0.046f}, chest);
}

}  // namespace

// Hood, necktie, turtleneck, lapels and scarf return without a brooch; a case that breaks reaches
// the last line and gets one. Collars that stand out further in front move the brooch forward with
// them.
void AddCollar(Sculpture& to, const BodySkeleton& skeleton, const Costume& costume) {
  Vec3 brooch{0, 1.895f, 0.150f};
  switch (costume.Collar) {
    case Collar::Hood:
      return AddHood(to, skeleton);
    case Collar::Necktie:
      AddSheet(to, skeleton, {TwoLobes, Tint::White});
      return AddNecktie(to, skeleton);
    case Collar::Turtleneck:
      return AddRoll(to, skeleton, 0.105f, 0.056f, 0, Tint::Second);
    case Collar::Fan:
      AddSheet(to, skeleton, {PetalFan, Tint::Second, 40, 0.5f});
      break;
    case Collar::Epaulettes:
      AddEpaulettes(to, skeleton);
      [[fallthrough]];
    case Collar::Round:
      AddSheet(to, skeleton, {TwoLobes, Tint::White});
      break;
    case Collar::Sailor:
      AddSheet(to, skeleton, {SailorFlap, Tint::Second});
      break;
    case Collar::Cape:
      // Ten waves on 40 columns take four columns each: 0.270, 0.258, 0.246, 0.258.
      AddSheet(to, skeleton, {[](float away) { return 0.258f + 0.012f * std::cos(away * 10); }, Tint::Second, 40});
      brooch = {0, 1.90f, 0.222f};
      break;
    case Collar::Ruff:
      // Here a wave has just two columns, so the rim jumps between 0.185 and 0.305 in sharp folds.
      // Another count than 20 would change their form.
      AddSheet(to, skeleton,
               {[](float away) { return 0.245f - 0.06f * std::cos(away * 10); }, Tint::Second, 20, 0.55f});
      brooch = {0, 1.87f, 0.17f};
      break;
    case Collar::Mantle:
      AddMantle(to, skeleton);
      brooch = {0, 1.92f, 0.185f};
      break;
    case Collar::Fur:
      AddRoll(to, skeleton, 0.155f, 0.064f, 9, Tint::White);
      brooch = {0, 1.87f, 0.185f};
      break;
    case Collar::Crossed:
      return AddLapels(to, skeleton);
    case Collar::Scarf:
      return AddScarf(to, skeleton);
  }
  AddBrooch(to, skeleton, costume.Emblem, brooch);
}

}  // namespace characters
