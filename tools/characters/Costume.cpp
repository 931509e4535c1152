#include "tools/characters/Costume.h"

#include "tools/characters/Body.h"
#include "tools/characters/Ornaments.h"

namespace characters {

namespace {

constexpr float Waist = 1.475f;

struct SkirtLayer {
  float End;                        // height of the hem
  float Top = 0.172f, Hem = 0.53f;  // radii
  int Pleats = 7, ColumnsOfPleat = 6;
  float Depth = 0.03f;  // of the pleats
  float Scallop = 0;    // by which the hem follows them
  float Fold = 1.12f;   // shade in the valleys
  float Phase = 0;
  characters::Tint Tint = Tint::Dress;
  std::vector<float> Rows{0, 0.14f, 0.40f, 0.78f, 0.825f, 0.90f, 1};
  std::vector<int> Trimmed{3, 5};  // rows in the colour of the trim
};

Influence SkirtBones(const BodySkeleton& skeleton, float angle, float t) {
  float place = angle / (2 * Pi) * 8, share = place - std::floor(place);
  int near = static_cast<int>(place) % 8, next = (near + 1) % 8;
  float swings = std::clamp((t - 0.08f) / 0.25f, 0.0f, 1.0f), isLow = std::clamp((t - 0.45f) / 0.3f, 0.0f, 1.0f);
  Influence influence;
  int bones[] = {skeleton.Hips, skeleton.Skirt[share < 0.5f ? near : next][0], skeleton.Skirt[near][1],
                 skeleton.Skirt[next][1]};
  float weights[] = {1 - swings, swings * (1 - isLow), swings * isLow * (1 - share), swings * isLow * share};
  for (int i = 0; i < 4; i++) {
    influence.Bones[i] = static_cast<uint16_t>(bones[i]);
    influence.Weights[i] = weights[i];
  }
  return influence;
}

Point PointOfSkirt(const BodySkeleton& skeleton, const SkirtLayer& layer, float t, int column, float inside) {
  float angle = 2 * Pi * column / (layer.Pleats * layer.ColumnsOfPleat);
  float wave = std::cos(angle * layer.Pleats + layer.Phase);
  float radius = Mix(layer.Top, layer.Hem, std::pow(t, 0.62f)) + layer.Depth * wave * Smooth(0, 1, t) - inside;
  float height = Mix(Waist, layer.End, t) + layer.Scallop * wave * t * t;
  Point point{{std::sin(angle) * radius, height, std::cos(angle) * radius * Mix(0.80f, 0.95f, t) - 0.012f},
              SkirtBones(skeleton, angle, t)};
  point.Tip = Smooth(0.15f, 1, t);
  float valley = std::pow(0.5f - 0.5f * wave, 4.0f);
  point.Look.Light = 0.10f - layer.Fold * Smooth(0.08f, 0.42f, t) * (0.74f + 0.26f * t) * valley;
  return point;
}

void AddLayer(Sculpture& to, const BodySkeleton& skeleton, const SkirtLayer& layer) {
  int columns = layer.Pleats * layer.ColumnsOfPleat;
  auto tint = [&](int row) {
    bool isTrim = std::find(layer.Trimmed.begin(), layer.Trimmed.end(), row) != layer.Trimmed.end();
    return isTrim ? Tint::Trim : layer.Tint;
  };
  to.Grid(
      static_cast<int>(layer.Rows.size()), columns, true,
      [&](int row, int column) { return PointOfSkirt(skeleton, layer, layer.Rows[row], column, 0); }, tint);
  auto lining = [&](int row, int column) {
    Point point = PointOfSkirt(skeleton, layer, row == 1 ? 1 : 0.72f, column, row == 1 ? 0 : 0.016f);
    point.Look.Light = -2;
    point.Look.Line = static_cast<float>(row);
    return point;
  };
  to.Grid(
      2, columns, true, lining, [&](int) { return layer.Tint; }, Sculpture::Side::In);
}

void AddSkirt(Sculpture& to, const BodySkeleton& skeleton, const Character& character) {
  const float end = Waist - character.SkirtLength, width = character.SkirtWidth;
  AddLayer(to, skeleton,
           {.End = end - 0.055f,
            .Hem = 0.475f * width,
            .Pleats = 12,
            .ColumnsOfPleat = 3,
            .Depth = 0.026f,
            .Scallop = 0.016f,
            .Fold = 0.9f,
            .Tint = Tint::White,
            .Rows = {0.4f, 0.7f, 1},
            .Trimmed = {}});
  SkirtLayer skirt{.End = end, .Hem = 0.53f * width, .Depth = 0.036f, .Scallop = 0.016f};
  SkirtLayer over{.Top = 0.180f, .Fold = 0, .Tint = Tint::Second, .Rows = {0, 0.25f, 0.87f, 1}, .Trimmed = {2}};
  switch (character.Skirt) {
    case Skirt::Plain:
      skirt.Pleats = 12;
      skirt.ColumnsOfPleat = 4;
      skirt.Depth = 0.020f;
      skirt.Scallop = 0;
      skirt.Hem = 0.50f * width;
      skirt.Fold = 1.05f;
      return AddLayer(to, skeleton, skirt);
    case Skirt::Aproned:
      skirt.Depth = 0.030f;
      skirt.Scallop = -0.030f;
      over.End = Waist - character.SkirtLength * 0.52f;
      over.Hem = 0.455f * width;
      over.ColumnsOfPleat = 5;
      over.Depth = 0.012f;
      over.Scallop = -0.055f;
      over.Phase = Pi;
      break;
    case Skirt::Scalloped:
      over.End = Waist - character.SkirtLength * 0.36f;
      over.Hem = 0.395f * width;
      over.Pleats = 9;
      over.ColumnsOfPleat = 4;
      over.Depth = 0.010f;
      over.Scallop = -0.040f;
      break;
  }
  AddLayer(to, skeleton, skirt);
  AddLayer(to, skeleton, over);
}

void AddWaistBand(Sculpture& to, const BodySkeleton& skeleton) {
  constexpr int columns = 16;
  auto shape = [&](int row, int column) {
    float angle = 2 * Pi * column / columns, y = 1.445f + row * 0.016f, out = row == 0 || row == 4 ? 0.004f : 0.024f;
    return Point{{std::sin(angle) * (TrunkWidth(y) + out), y, std::cos(angle) * (TrunkDepth(y) + out) - 0.015f},
                 TrunkBones(skeleton, y)};
  };
  to.Grid(5, columns, true, shape, [](int) { return Tint::Ribbon; });
  Mat4 at = At({0, 1.47f, -0.185f}) * Turned({0, 1, 0}, 180) * Turned({1, 0, 0}, -14);
  Bow bow{.Size = 0.29f, .Tail = 1.65f, .Droop = 8, .Lean = 0.70f};
  bow.Tails[0] = skeleton.Ribbon[1];  // it looks back
  bow.Tails[1] = skeleton.Ribbon[0];
  AddBow(to, at, bow, Between(skeleton.Hips, skeleton.Spine, 0.5f));
}

void AddFrontPanel(Sculpture& to, const BodySkeleton& skeleton) {
  auto shape = [&](int row, int column) {
    constexpr float above = 0.007f;
    float y = 1.50f + row * 0.066f, angle = Radians((column - 2) * (12 + row * 1.8f));
    Point point{{std::sin(angle) * (TrunkWidth(y) + above), y, std::cos(angle) * (TrunkDepth(y) + above) - 0.015f},
                TrunkBones(skeleton, y)};
    point.Look.Line = 0;
    return point;
  };
  to.Grid(6, 5, false, shape, [](int) { return Tint::Second; });
  for (float y : {1.56f, 1.645f}) {
    to.Ball({0, y, TrunkDepth(y)}, {0.015f, 0.015f, 0.010f}, 4, 6, Tint::Gold, TrunkBones(skeleton, y));
  }
}

void AddWideSleeve(Sculpture& to, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs) {
  static const Profile radius{{0, 0.070f}, {0.12f, 0.090f}, {0.5f, 0.078f}, {0.8f, 0.100f}, {1, 0.128f}};
  Vec3 start = skeleton[limbs.UpperArm], along = limbs.ArmDirection;
  to.Tube(
      9, 12, [&](float t) { return start + along * (t * 0.60f - 0.02f); }, radius,
      [&](float t) { return ArmBones(limbs, t * 0.60f); }, [](int row) { return row >= 7 ? Tint::Trim : Tint::Dress; });
  to.Tube(
      4, 12, [&](float t) { return start + along * (0.43f + t * 0.15f); },
      [&](float t) { return radius(0.74f + t * 0.26f) - (t < 1 ? 0.010f : 0); },
      [&](float) { return On(limbs.Forearm); }, [](int) { return Tint::White; }, Sculpture::Side::In,
      {.Light = -2, .Line = 0});
}

void AddPuffedSleeve(Sculpture& to, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs, Tint tint) {
  static const Profile radius{{0, 0.060f}, {0.15f, 0.098f}, {0.45f, 0.128f}, {0.75f, 0.112f}, {1, 0.066f}};
  constexpr int columns = 14;
  Vec3 start = skeleton[limbs.UpperArm], along = limbs.ArmDirection, up = Cross(Vec3(0, 0, 1), along);
  auto shape = [&](int row, int column) {
    float t = row / 6.0f, angle = 2 * Pi * column / columns;
    float size = radius(t) * (1 + 0.045f * std::cos(angle * 7) * std::sin(Pi * t));
    Vec3 out = Vec3(0, 0, 1) * std::sin(angle) + up * std::cos(angle);
    return Point{start + along * (t * 0.21f - 0.035f) + out * size,
                 Between(limbs.Shoulder, limbs.UpperArm, 0.5f + t * 1.5f)};
  };
  to.Grid(7, columns, true, shape, [&](int) { return tint; });
  to.Ring(start + along * 0.178f, along, 0.060f, 0.074f, 0.018f, Tint::Trim, On(limbs.UpperArm));
}

// How far it reaches from the neck; 0 is in front.
float Reach(Collar collar, float angle) {
  float away = angle > Pi ? 2 * Pi - angle : angle;
  switch (collar) {
    case Collar::Round:  // two lobes
      return away < 0.12f ? 0.10f : 0.190f + 0.03f * std::sin(std::min(away, 1.2f) * 1.6f);
    case Collar::Sailor:
      if (away < 0.25f) return 0.10f + away * 0.35f;
      return 0.215f + 0.065f * std::clamp((away - 2) / 0.3f, 0.0f, 1.0f);
    case Collar::Cape:
      break;
  }
  return 0.262f + 0.012f * std::cos(angle * 10);
}

void AddCollar(Sculpture& to, const BodySkeleton& skeleton, Collar collar) {
  // The shoulders that it lies on, by distance from the neck.
  static const Profile height{{0.07f, 2.035f}, {0.12f, 2.010f}, {0.18f, 1.975f}, {0.235f, 1.915f},
                              {0.27f, 1.84f},  {0.30f, 1.74f},  {0.32f, 1.62f}};
  constexpr int columns = 24;
  constexpr float neck = 0.078f;
  const float above = collar == Collar::Cape ? 0.022f : 0.012f;
  const Tint tint = collar == Collar::Round ? Tint::White : Tint::Second;
  auto at = [&](int row, int column, float thickness) {
    float t = row / 4.0f, angle = 2 * Pi * column / columns, radius = Mix(neck, Reach(collar, angle), t);
    return Point{{std::sin(angle) * (radius + thickness * 0.5f), height(radius) + above + thickness,
                  std::cos(angle) * (radius * 0.82f + thickness * 0.6f) - 0.010f},
                 Between(skeleton.Chest, skeleton.Neck, 0.3f - t)};
  };
  to.Grid(
      5, columns, true, [&](int row, int column) { return at(row, column, row < 4 ? 0.012f : 0); },
      [&](int row) { return row == 3 ? Tint::Trim : tint; });
  auto lining = [&](int row, int column) {
    Point point = at(row == 1 ? 4 : 2, column, 0);
    point.Look = {.Light = -2, .Line = static_cast<float>(row)};
    return point;
  };
  to.Grid(
      2, columns, true, lining, [&](int) { return tint; }, Sculpture::Side::In);
}

}  // namespace

void MakeCostume(Sculpture& costume, const BodySkeleton& skeleton, const Character& character) {
  AddSkirt(costume, skeleton, character);
  AddWaistBand(costume, skeleton);
  AddFrontPanel(costume, skeleton);
  for (const BodySkeleton::Limbs& limbs : skeleton.Sides) {
    if (character.Sleeve == Sleeve::Wide) {
      AddWideSleeve(costume, skeleton, limbs);
    } else {
      AddPuffedSleeve(costume, skeleton, limbs, character.Sleeve == Sleeve::White ? Tint::White : Tint::Dress);
    }
  }
  AddCollar(costume, skeleton, character.Collar);
  const Influence chest = On(skeleton.Chest);
  Vec3 brooch = character.Collar == Collar::Cape ? Vec3(0, 1.90f, 0.232f) : Vec3(0, 1.895f, 0.150f);
  AddBow(costume, At(brooch) * Turned({1, 0, 0}, -12), {.Size = 0.145f, .Droop = -6}, chest);
  AddEmblem(costume, At(brooch + Vec3(0, 0, 0.032f)), character.Emblem, 0.046f, 0.018f, chest);
}

}  // namespace characters
