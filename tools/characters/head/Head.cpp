/*
 * Shapes the head from profiles by height and tells others where its surface is. PointOfHead and
 * FaceDepth use the same profiles, the same cross-section and the same nose, so what is placed by
 * FaceDepth lies on the face that MakeHead builds; a change to one has to go into the other.
 * OnHair does the like for the ellipsoid under the hair, and the anchors for accessories are taken
 * from both.
 */
#include "tools/characters/head/Head.h"

namespace characters {

namespace {

// By height: half the width, the front, the back and where the two meet.
const Profile width{{-0.5f, 0},       {-0.488f, 0.095f}, {-0.46f, 0.178f}, {-0.41f, 0.272f}, {-0.34f, 0.358f},
                    {-0.25f, 0.422f}, {-0.15f, 0.454f},  {0, 0.468f},      {0.15f, 0.465f},  {0.28f, 0.425f},
                    {0.38f, 0.34f},   {0.45f, 0.235f},   {0.49f, 0.10f},   {0.5f, 0}};
const Profile front{{-0.5f, 0.25f},  {-0.485f, 0.315f}, {-0.455f, 0.352f}, {-0.40f, 0.378f}, {-0.33f, 0.396f},
                    {-0.25f, 0.41f}, {-0.15f, 0.418f},  {0, 0.42f},        {0.15f, 0.41f},   {0.28f, 0.37f},
                    {0.38f, 0.30f},  {0.45f, 0.205f},   {0.49f, 0.09f},    {0.5f, 0}};
const Profile back{{-0.5f, 0.25f},   {-0.485f, 0.20f}, {-0.455f, 0.12f}, {-0.40f, 0},      {-0.33f, -0.14f},
                   {-0.25f, -0.28f}, {-0.15f, -0.39f}, {0, -0.47f},      {0.15f, -0.475f}, {0.28f, -0.43f},
                   {0.38f, -0.345f}, {0.45f, -0.235f}, {0.49f, -0.10f},  {0.5f, 0}};
const Profile seam{{-0.5f, 0.25f},  {-0.455f, 0.235f}, {-0.40f, 0.16f}, {-0.33f, 0.08f},
                   {-0.25f, 0.02f}, {-0.1f, -0.02f},   {0.4f, -0.02f},  {0.5f, 0}};
constexpr float Roundness = 2.35f;  // of the face's cross-section; 2 would be an ellipse

float Nose(float x, float y) {
  // A bump that falls off slowly above y -0.232 and about twice as fast below it, so the bridge is
  // long and the underside short.
  float across = x / 0.030f, along = (y + 0.232f) / (y > -0.232f ? 0.055f : 0.026f);
  return 0.026f * std::exp(-0.5f * (across * across + along * along));
}

// Rows are closest below the eyes, columns in front.
Point PointOfHead(int row, int column) {
  // Rows 0 to 13 go from the chin to half height, y 0, and only 5 more to the crown.
  float turn = row <= 13 ? Pi / 2 * row / 13 : Pi / 2 + Pi / 2 * (row - 13) / 5;
  float y = -0.5f * std::cos(turn);
  // Columns 0 to 19 cover the front half, the other 7 steps the back. Column 26 would be column 0
  // again, so the grid has 26 and is closed.
  float angle = column <= 19 ? Pi * (-0.5f + column / 19.0f) : Pi * (0.5f + (column - 19) / 7.0f);
  bool isFront = std::cos(angle) > 0;
  float power = 2 / (isFront ? Roundness : 2.0f);
  // The sign is put back afterwards, since a negative number has no such power.
  auto bend = [&](float v) { return std::copysign(std::pow(std::abs(v), power), v); };
  float middle = seam(y), depth = isFront ? front(y) - middle : middle - back(y);
  Point point{{width(y) * bend(std::sin(angle)), y, middle + depth * bend(std::cos(angle))}};
  if (isFront) point.Place.z += Nose(point.Place.x, y);
  point.Look.Light = 0.16f;
  return point;
}

}  // namespace

float FaceDepth(float x, float y) {
  // Beside the head the share stops at 0.999, and the width is kept above 0, so the powers below
  // stay defined. Halfway out, at share 0.5, the face still has 91 percent of its depth, before
  // the nose is added.
  float middle = seam(y), share = std::min(0.999f, std::abs(x) / std::max(width(y), 1e-4f));
  return middle + (front(y) - middle) * std::pow(1 - std::pow(share, Roundness), 1 / Roundness) + Nose(x, y);
}

Vec3 OnHair(float azimuth, float elevation, float above) {
  float around = Radians(azimuth), up = Radians(elevation);
  return OnHair({std::sin(around) * std::cos(up), std::sin(up), std::cos(around) * std::cos(up)}, above);
}

Vec3 OnHair(Vec3 direction, float above) {
  Vec3 inUnits{direction.x / 0.530f, direction.y / 0.555f, direction.z / 0.525f};
  // The length of the direction cancels out, but it must not be 0. Straight up with `above` 0.09
  // gives y 0.025 + 0.555 * 1.09 = 0.63.
  return Vec3(0, 0.025f, -0.035f) + direction * ((1 + above) / Length(inUnits));
}

const std::vector<AnchorPlace>& Anchors() {
  constexpr float above = 0.09f;
  // In the order of the enum Anchor, since PlaceOf takes its value as the index. L is on the side
  // of positive x.
  static const std::vector<AnchorPlace> anchors{
      {"BackC", OnHair(180, 0, above)},   {"BackUc", OnHair(180, 38, above)},
      {"FrontC", OnHair(0, 38, above)},   {"GrassC", {0, -0.13f, FaceDepth(0, -0.13f)}},
      {"SideL", OnHair(88, 4, above)},    {"SideR", OnHair(-88, 4, above)},
      {"TopC", OnHair(0, 90, above)},     {"TopL", OnHair(62, 46, above)},
      {"TopLb", OnHair(126, 46, above)},  {"TopR", OnHair(-62, 46, above)},
      {"TopRb", OnHair(-126, 46, above)}, {"HeadC", {}}};
  return anchors;
}

Sculpture MakeHead() {
  Sculpture head;
  head.Grid(19, 26, true, PointOfHead, [](int) { return Tint::Skin; });
  for (Point& point : head.Points()) {
    // A face shaded like an egg has no ugly edges.
    Vec3 p = point.Place;
    Vec3 egg = Normalize(Vec3(p.x / 0.26f, (p.y - 0.06f) / 0.42f, (p.z + 0.02f) / 0.20f));
    point.Normal = Normalize(Mix(point.Normal, egg, 0.85f));
  }
  // The skull has points of its own.
  const auto count = static_cast<int>(head.Points().size());
  // The copy of point i becomes point i + count. `count` is taken before the loop because the list
  // grows within it.
  for (int i = 0; i < count; i++) {
    Point point = head.Points()[i];
    point.Tint = Tint::Hair;
    point.Look.Light = -0.25f;
    head.Points().push_back(point);
  }
  for (size_t i = 0; i < head.Triangles().size(); i += 3) {
    std::span corners(&head.Triangles()[i], 3);
    // A triangle goes over to the hair only with all three corners behind; one that straddles the
    // border stays skin. As the two sides share no points, the tint changes sharply there instead
    // of blending.
    bool isBehind = std::ranges::all_of(corners, [&](int k) { return head.Points()[k].Place.z <= -0.05f; });
    if (!isBehind) continue;
    for (int& corner : corners) corner += count;
  }
  // Added after the loops, so the ears keep their own normals and their skin.
  for (float side : BothSides) head.Ball({side * 0.440f, -0.12f, 0}, {0.034f, 0.070f, 0.045f}, 5, 6, Tint::Skin, On(0));
  return head;
}

}  // namespace characters
