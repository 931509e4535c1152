/*
 * Shapes the head as one closed grid from height profiles, then deals its triangles out to a skin
 * and a skull sculpture. PointOfHead and FaceDepth share profiles, cross-section and nose, so a
 * place computed by FaceDepth fits the grid; a change to one must reach the other. OnHair uses an
 * ellipsoid of its own that does not follow the profiles.
 */
#include "tools/characters/Head.h"

#include <map>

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
  float across = x / 0.030f, along = (y + 0.232f) / (y > -0.232f ? 0.055f : 0.026f);
  return 0.026f * std::exp(-0.5f * (across * across + along * along));
}

// Rows are closest below the eyes, columns in front.
Point PointOfHead(int row, int column) {
  // Thirteen of the 18 steps climb from y = -0.5 to 0, and the last five cover the upper half.
  float turn = row <= 13 ? Pi / 2 * row / 13 : Pi / 2 + Pi / 2 * (row - 13) / 5;
  float y = -0.5f * std::cos(turn);
  float angle = column <= 19 ? Pi * (-0.5f + column / 19.0f) : Pi * (0.5f + (column - 19) / 7.0f);
  bool isFront = std::cos(angle) > 0;
  float power = 2 / (isFront ? Roundness : 2.0f);
  auto bend = [&](float v) { return std::copysign(std::pow(std::abs(v), power), v); };
  float middle = seam(y), depth = isFront ? front(y) - middle : middle - back(y);
  Point point{{width(y) * bend(std::sin(angle)), y, middle + depth * bend(std::cos(angle))}};
  if (isFront) point.Place.z += Nose(point.Place.x, y);
  point.Look.Light = 0.16f;
  return point;
}

}  // namespace

float FaceDepth(float x, float y) {
  // Solves the cross-section of PointOfHead for the depth. The cap on the share keeps the base of
  // the outer power positive for an x beyond the side of the head; the floor under the width
  // avoids dividing by zero at y = ±0.5.
  float middle = seam(y), share = std::min(0.999f, std::abs(x) / std::max(width(y), 1e-4f));
  return middle + (front(y) - middle) * std::pow(1 - std::pow(share, Roundness), 1 / Roundness) + Nose(x, y);
}

Vec3 OnHair(float azimuth, float elevation, float above) {
  float around = Radians(azimuth), up = Radians(elevation);
  return OnHair({std::sin(around) * std::cos(up), std::sin(up), std::cos(around) * std::cos(up)}, above);
}

Vec3 OnHair(Vec3 direction, float above) {
  // The direction needs no unit length but must not be zero. The height is a share of the radius:
  // straight up with above = 0.1 gives y = 0.025 + 0.555 * 1.1 = 0.6355.
  Vec3 inUnits{direction.x / 0.530f, direction.y / 0.555f, direction.z / 0.525f};
  return Vec3(0, 0.025f, -0.035f) + direction * ((1 + above) / Length(inUnits));
}

void MakeHead(Sculpture& skin, Sculpture& skull) {
  Sculpture head;
  head.Grid(19, 26, true, PointOfHead, [](int) { return Tint::Skin; });
  // Done before the split, so that both copies of a border point get the same normal.
  for (Point& point : head.Points()) {
    // A face shaded like an egg has no ugly edges.
    Vec3 p = point.Place;
    Vec3 egg = Normalize(Vec3(p.x / 0.26f, (p.y - 0.06f) / 0.42f, (p.z + 0.02f) / 0.20f));
    point.Normal = Normalize(Mix(point.Normal, egg, 0.85f));
  }
  std::map<int, int> moved[2];
  for (size_t i = 0; i < head.Triangles().size(); i += 3) {
    const int* corners = &head.Triangles()[i];
    float foremost = -1, highest = -1;
    for (int k = 0; k < 3; k++) {
      foremost = std::max(foremost, head.Points()[corners[k]].Place.z);
      highest = std::max(highest, head.Points()[corners[k]].Place.y);
    }
    // Skull needs all three corners behind z = -0.05 and at least one above the very bottom, which
    // leaves the underside to the skin.
    bool isSkull = foremost <= -0.05f && highest >= -0.475f;
    Sculpture& to = isSkull ? skull : skin;
    for (int k = 0; k < 3; k++) {
      // Each side numbers its points after those it already holds. A corner used by both is copied
      // into each, so the skull's copy can be darker.
      auto [known, isNew] = moved[isSkull].try_emplace(corners[k], static_cast<int>(to.Points().size()));
      if (isNew) {
        to.Points().push_back(head.Points()[corners[k]]);
        if (isSkull) to.Points().back().Look.Light = -0.25f;
      }
      to.Triangles().push_back(known->second);
    }
  }
}

}  // namespace characters
