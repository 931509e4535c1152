/*
 * Adds the eggs, spots, fins and faces of creatures to a sculpture. Several methods call a basic
 * solid inside Shaped, which then changes just the points that were added; this can be nested, as
 * when AddFace flattens the top of a mouth made by AddSpot. Egg::On ties drawing and skeleton
 * together, as it gives bones and drawn parts the same place on a skull.
 */
#include "tools/characters/creatures/Modeller.h"

namespace characters {

Mat4 Egg::On(float azimuth, float elevation) const {
  const Vec3 way = Outwards(Radians(azimuth)) * std::cos(Radians(elevation)) + Vec3(0, std::sin(Radians(elevation)), 0);
  // Dividing by the radii gives the normal of an ellipsoid; way itself would lean wrongly where
  // the radii differ.
  return Facing(Middle + Scale(way, Radii), {way.x / Radii.x, way.y / Radii.y, way.z / Radii.z});
}

void Modeller::AddEgg(const Egg& egg, int rows, Tint tint, int bone, Vec3 lighter) {
  Shaped([&] { Ball(egg.Middle, egg.Radii, rows, rows * 8 / 5, tint, On(bone)); },
         [&](Point& point) {
           point.Look.Light = 0.22f;
           point.Tip = Smooth(0.1f, 0.9f, Dot(Normalize(point.Place - egg.Middle), lighter));
         });
}

// The back half takes its colours from the edge of the drawing.
void Modeller::AddDrawnEgg(const Egg& egg, int bone) {
  constexpr int rows = 9, columns = 28;
  for (float half : BothSides) {
    // The front maps way from -1…1 to 0…1 of the picture, so its pole shows (0.5, 0.5). The back
    // takes the left edge, which also fits on the right, as the background in ColorOfFace changes
    // with height alone.
    auto shape = [&](int row, int column) {
      const float away = 0.5f * Pi * row / (rows - 1), around = 2 * Pi * column / columns;
      const Vec3 way{std::sin(away) * std::cos(around), std::sin(away) * std::sin(around), half * std::cos(away)};
      return Point{egg.Middle + Scale(way, egg.Radii),
                   On(bone),
                   0,
                   {.Light = 0.3f},
                   Vec2(half > 0 ? 1 + way.x : 0, 1 - way.y) / 2};
    };
    // Normals taken from the middle agree along the rim, so no seam shows between the halves.
    Shaped([&] { Grid(rows, columns, true, shape, All(Tint::Drawn)); },
           [&](Point& point) { point.Normal = Normalize(point.Place - egg.Middle); });
  }
}

void Modeller::AddSpot(const Mat4& at, Vec3 middle, Vec3 radii, Tint tint, int bone) {
  PlaceScope scope(*this, at * At(middle) * Turned({1, 0, 0}, 90));
  Shaped(
      [&] {
        // The quarter turn points the pole of the ball outwards, so the radii for y and z change
        // places to keep their meaning for the caller.
        Ball({}, {radii.x, radii.z, radii.y}, 5, 16, tint, On(bone));
      },
      [&](Point& point) {
        point.Look = {.Light = 1.4f, .Line = 0};
        point.Normal = Normalize(at.Direction({0, 0, 1}));
      });
}

void Modeller::AddSpike(const std::vector<Vec3>& path, float radius, Tint tint, const Influence& bones) {
  Cord(path, {{0, radius}, {0.45f, 0.80f * radius}, {0.85f, 0.40f * radius}, {1, 0}}, 6, 8, tint, bones);
}

void Modeller::AddFin(const std::vector<Vec3>& path, float width, Tint tint, const std::vector<int>& bones,
                      Vec3 outside) {
  Add(Strand{.Path = path,
             .Width = width,
             .Thickness = 0.3f * width,
             .Outline = {{0, 0.35f}, {0.6f, 1}, {0.87f, 0.72f}, {1, 0.08f}},
             .Tint = tint,
             .Bones = bones,
             .Outside = outside,
             .Hug = 0,
             .Rows = 9,
             .Density = 0.7f,
             .TipFrom = 0.2f,
             .Tip = 1});
}

void Modeller::AddEye(const Mat4& at, int eye, int iris) {
  // The layers rise: the fronts of the first three lie at 0.038, 0.050 and 0.060, so a later one
  // is not buried by the one before.
  AddSpot(at, {0, 0, -0.012f}, {0.146f, 0.182f, 0.050f}, Tint::Sole, eye);
  AddSpot(at, {0, -0.034f, 0.016f}, {0.112f, 0.122f, 0.034f}, Tint::Glove, iris);
  AddSpot(at, {0, 0.012f, 0.030f}, {0.088f, 0.112f, 0.030f}, Tint::Sole, iris);
  AddSpot(at, {-0.046f, 0.070f, 0.052f}, {0.044f, 0.050f, 0.016f}, Tint::White, iris);
  AddSpot(at, {0.050f, -0.066f, 0.048f}, {0.020f, 0.022f, 0.012f}, Tint::White, iris);
}

void Modeller::AddFace(const Creature& creature, const Egg& skull, float eyeSize) {
  for (int side : {0, 1}) {
    AddEye(skull.On(SignOf(side) * 30, 0) * Sized(eyeSize), creature.Eyes[side], creature.Irises[side]);
    AddSpot(skull.On(SignOf(side) * 49, -20), {}, {0.10f, 0.056f, 0.020f}, Tint::Skin, creature.Head);
  }
  const Mat4 mouth = skull.On(0, -17);
  auto lower = [&](Point& point) { point.Place.y = std::min(point.Place.y, mouth.Translation().y); };
  Shaped([&] { AddSpot(mouth, {}, {0.088f, 0.12f, 0.022f}, Tint::Sole, creature.Mouth); }, lower);
  AddSpot(mouth, {0, -0.076f, 0.012f}, {0.05f, 0.036f, 0.016f}, Tint::Skin, creature.Mouth);
}

void Modeller::AddRuff(Vec3 middle, float radius, float thickness, Tint tint, int bone) {
  // Four rows for a puff, and one more that repeats the first: row 36 has the angle of row 0
  // again. The size grows from 0.7 of the thickness at row 0 to the whole at row 2 and is back at
  // 0.7 by row 4.
  constexpr int puffs = 9, rows = 4 * puffs + 1;
  auto shape = [&](int row, int column) {
    const Vec3 out = Outwards(2 * Pi * row / (rows - 1));
    const float turn = 2 * Pi * column / 8, size = thickness * (0.7f + 0.3f * std::abs(std::sin(Pi * row / 4)));
    return Point{middle + out * (radius + std::cos(turn) * size) + Vec3(0, std::sin(turn) * size, 0), On(bone)};
  };
  Grid(rows, 8, true, shape, All(tint));
}

}  // namespace characters
