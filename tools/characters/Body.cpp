/*
 * Builds a character's body as a mesh: the trunk, then an arm and a leg for each side. Each part
 * is a grid, tube, ball or ring whose points get a place, a tint and their bones. Profiles give
 * the thickness along a part, and TrunkBones and ArmBones say how bones share a point, so that
 * joints bend without a break. The skeleton sets where limbs start, while the character's sleeve,
 * shoe and skirt decide on gloves, boots and shadow.
 */
#include "tools/characters/Body.h"

namespace characters {

namespace {

// Height and half the width there, since AddTrunk uses the value as the radius to either side of
// the middle.
const Profile trunkWidth{{1.14f, 0.19f},  {1.24f, 0.222f}, {1.34f, 0.205f}, {1.46f, 0.163f},
                         {1.58f, 0.172f}, {1.72f, 0.200f}, {1.84f, 0.212f}, {1.93f, 0.190f},
                         {1.985f, 0.12f}, {2.03f, 0.082f}, {2.08f, 0.074f}};
const Profile trunkDepth{{1.14f, 0.155f},  {1.24f, 0.172f}, {1.34f, 0.155f}, {1.46f, 0.126f},
                         {1.58f, 0.137f},  {1.72f, 0.160f}, {1.84f, 0.148f}, {1.93f, 0.122f},
                         {1.985f, 0.095f}, {2.03f, 0.078f}, {2.08f, 0.072f}};

void AddTrunk(Sculpture& body, const BodySkeleton& skeleton) {
  constexpr float heights[] = {1.14f, 1.30f,  1.46f,  1.56f, 1.68f, 1.79f, 1.87f,
                               1.93f, 1.965f, 1.995f, 2.03f, 2.12f, 2.26f};
  constexpr int columns = 14;
  auto shape = [&](int row, int column) {
    // Column 0 looks along +z, to the front, where the toes point too. The columns close into a
    // ring, so the last is not a repeat of the first.
    float y = heights[row], angle = 2 * Pi * column / columns;
    Point point{{std::sin(angle) * trunkWidth(y), y, std::cos(angle) * trunkDepth(y) - 0.015f},
                TrunkBones(skeleton, y)};
    if (y > 2.02f) point.Look.Light = -1.6f;  // the head's shadow
    return point;
  };
  body.Grid(std::size(heights), columns, true, shape, [](int row) {
    // Rows 0 and 1, up to 1.30, are white; 2 to 7, from 1.46 to 1.93, are the dress; from 1.965 on
    // it is skin. Changing the heights moves these borders.
    return row >= 8 ? Tint::Skin : row < 2 ? Tint::White : Tint::Dress;
  });
}

void AddHand(Sculpture& body, const BodySkeleton::Limbs& limbs, Vec3 wrist, Tint tint) {
  Vec3 along = limbs.ArmDirection, back = Normalize(Vec3(limbs.Side * 0.669f, 0.743f, 0));
  body.Ball(wrist + along * 0.048f, {0.062f, 0.030f, 0.050f}, 6, 8, tint, On(limbs.Hand),
            FromAxes(along, back, {0, 0, 1}));
  auto addFinger = [&](int finger, Vec3 root, Vec3 direction, float length, float radius, float droop) {
    std::vector<int> bones = limbs.Fingers[finger];
    // The hand goes before the finger's own bones, so that the finger's root moves with the palm.
    bones.insert(bones.begin(), limbs.Hand);
    // The droop grows with the square of t, so a finger starts straight and bends towards its tip.
    // The radius stays near full (0.99 of it at t = 0.5, 0.68 at 0.9) and closes to 0 at the end;
    // the max keeps rounding from giving a negative root.
    body.Tube(
        5, 5, [&](float t) { return root + direction * (t * length) - back * (t * t * droop); },
        [&](float t) { return radius * std::sqrt(std::max(0.0f, 1 - std::pow(t, 6.0f))); },
        [&](float t) { return OnChain(bones, t * 1.3f + 0.1f); }, [&](int) { return tint; });
  };
  for (int i = 1; i < 5; i++) {
    // The four fingers lie side by side along z: 0.035, 0.012, -0.012 and -0.035 for i from 1 to
    // 4. The two outer ones are shorter.
    Vec3 root = wrist + along * 0.085f + Vec3(0, 0, (2.5f - i) * 0.0235f);
    addFinger(i, root, along, i == 1 || i == 4 ? 0.060f : 0.070f, 0.0155f, 0.012f);
  }
  Vec3 out = Normalize(along * 0.7f + Vec3(0, 0, 0.62f) - back * 0.25f);
  // Finger 0, the thumb, starts nearer the wrist, points forward and away from the back of the
  // hand, and does not droop.
  addFinger(0, wrist + along * 0.018f + Vec3(0, 0, 0.032f), out, 0.078f, 0.018f, 0);
}

void AddArm(Sculpture& body, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs, bool hasGloves) {
  static const Profile radius{{0, 0.062f}, {0.3f, 0.058f}, {0.55f, 0.050f}, {0.8f, 0.045f}, {1, 0.038f}};
  constexpr float length = 0.66f;
  Vec3 start = skeleton[limbs.UpperArm], along = limbs.ArmDirection;
  // The radius goes by the share t of the arm, but ArmBones wants a distance, hence t * length.
  body.Tube(
      10, 8, [&](float t) { return start + along * (t * length); }, radius,
      [&](float t) { return ArmBones(limbs, t * length); },
      [&](int row) { return hasGloves && row >= 5 ? Tint::Glove : Tint::Skin; });
  AddHand(body, limbs, start + along * length, hasGloves ? Tint::Glove : Tint::Skin);
  // The trim sits 0.385 / 0.66 = 0.58 of the way down, near where the glove's tint begins.
  if (hasGloves) body.Ring(start + along * 0.385f, along, 0.056f, 0.066f, 0.022f, Tint::Trim, On(limbs.Forearm));
}

void AddFoot(Sculpture& body, const BodySkeleton::Limbs& limbs) {
  constexpr int columns = 11;
  auto shape = [&](int row, int column) {
    // A ball from bottom to top: row 0 has way.y = -1 and row 6 has +1. It is then stretched
    // differently for toe and heel.
    float down = Pi * row / 6, around = 2 * Pi * (column + 0.5f) / columns;
    Vec3 way{std::sin(down) * std::sin(around), -std::cos(down), std::sin(down) * std::cos(around)};
    bool isToe = way.z > 0;
    // The upper half gets lower towards the toe: straight up it is 0.105, and at way.z = 0.7 it is
    // 0.084.
    float height = way.y > 0 ? 0.105f - 0.030f * std::max(0.0f, way.z) : 0.075f;
    Vec3 place = Vec3(limbs.Side * 0.120f, 0.056f, -0.005f) +
                 Scale(way, {isToe ? 0.086f : 0.074f, height, isToe ? 0.172f : 0.088f});
    // The ball's lowest point would be 0.056 - 0.075 = -0.019, below the ground; what lies under
    // 0.004 is lifted to it.
    place.y = std::max(place.y, 0.004f);  // a flat sole
    return Point{place, On(limbs.Foot)};
  };
  body.Grid(7, columns, true, shape, [](int row) { return row <= 1 ? Tint::Sole : Tint::Shoe; });
}

void AddShaft(Sculpture& body, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs, Shoe shoe) {
  Vec3 knee = skeleton[limbs.Shin], ankle = skeleton[limbs.Foot];
  if (shoe == Shoe::Strap) {
    body.Ring(ankle + Vec3(0, 0.085f, 0), {0, -1, 0}, 0.050f, 0.080f, 0.020f, Tint::White, On(limbs.Shin));
    body.Ring(ankle + Vec3(0, 0.020f, 0.004f), {0, -1, 0}, 0.050f, 0.072f, 0.012f, Tint::Shoe, On(limbs.Foot));
    return;
  }
  bool isShort = shoe == Shoe::ShortBoot;
  // A short boot starts 0.62 of the way from knee to ankle, a tall one at 0.30.
  Vec3 top = Mix(knee, ankle, isShort ? 0.62f : 0.30f) + Vec3(0, 0, -0.008f);
  const Profile radius{
      {0, isShort ? 0.086f : 0.102f}, {0.30f, isShort ? 0.076f : 0.084f}, {0.72f, 0.060f}, {1, 0.064f}};
  body.Tube(
      isShort ? 4 : 5, 11, [&](float t) { return Mix(top, ankle + Vec3(0, -0.02f, 0), t); }, radius,
      [&](float t) { return Between(limbs.Shin, limbs.Foot, (t - 0.85f) * 5); }, [](int) { return Tint::Shoe; });
  // The trim reaches to both sides of the shaft's edge: for a tall boot 0.102 gives 0.090 and
  // 0.116.
  body.Ring(top, {0, -1, 0}, radius(0) - 0.012f, radius(0) + 0.014f, 0.028f, Tint::Trim, On(limbs.Shin));
}

void AddLeg(Sculpture& body, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs,
            const Character& character) {
  static const Profile radius{{0, 0.112f},     {0.25f, 0.096f}, {0.46f, 0.070f}, {0.60f, 0.077f},
                              {0.74f, 0.068f}, {0.90f, 0.049f}, {1, 0.047f}};
  Vec3 hip = skeleton[limbs.Thigh], knee = skeleton[limbs.Shin], ankle = skeleton[limbs.Foot];
  std::vector<Vec3> path{hip + Vec3(0, 0.03f, 0), Mix(hip, knee, 0.5f) + Vec3(limbs.Side * 0.006f, 0, 0.008f), knee,
                         Mix(knee, ankle, 0.4f) + Vec3(0, 0, -0.014f), ankle};
  // A tall boot covers the lower shin, so the leg stops a little inside its top.
  const float end = character.Shoe == Shoe::TallBoot ? 0.70f : 1;  // the rest is in the boot
  auto bones = [&](float t) {
    // Turns t into the share of the whole leg, so that the borders below fit the joints with a
    // shortened leg too.
    t *= end;
    // At 0.12 this reaches 0.5 + 0.48 = 0.98, nearly all thigh, where the next pair takes over.
    // That one is halfway at 0.5, the knee.
    if (t < 0.12f) return Between(skeleton.Hips, limbs.Thigh, 0.5f + t * 4);
    if (t < 0.6f) return Between(limbs.Thigh, limbs.Shin, (t - 0.42f) / 0.16f);
    return Between(limbs.Shin, limbs.Foot, (t - 0.92f) / 0.12f);
  };
  // The points from here on are this leg's, so the shadow below leaves the trunk and arms alone.
  size_t first = body.Points().size();
  body.Tube(
      8, 10, [&](float t) { return Along(path, t * end); }, [&](float t) { return radius(t * end); }, bones,
      [](int) { return Tint::Tights; });
  // A skirt of 0.6 ends at 0.875: the legs are fully shaded above 0.835 and no longer below 0.715.
  // This runs before the shoe is added, which therefore gets no shadow.
  float hem = 1.475f - character.SkirtLength;  // its shadow lies on the legs
  for (size_t i = first; i < body.Points().size(); i++) {
    Point& point = body.Points()[i];
    point.Look.Light = -1.6f * Smooth(hem - 0.16f, hem - 0.04f, point.Place.y);
  }
  AddShaft(body, skeleton, limbs, character.Shoe);
  AddFoot(body, limbs);
}

}  // namespace

float TrunkWidth(float height) { return trunkWidth(height); }
float TrunkDepth(float height) { return trunkDepth(height); }

Influence TrunkBones(const BodySkeleton& skeleton, float height) {
  if (height < 1.42f) return Between(skeleton.Hips, skeleton.Spine, (height - 1.28f) / 0.14f);
  if (height < 1.66f) return Between(skeleton.Spine, skeleton.Chest, (height - 1.46f) / 0.2f);
  if (height < 2.06f) return Between(skeleton.Chest, skeleton.Neck, (height - 1.94f) / 0.12f);
  return Between(skeleton.Neck, skeleton.Head, (height - 2.06f) / 0.12f);
}

// The way is a distance from the start of the upper arm, not a share. At 0.10 the first line
// reaches 0.55 + 0.45 = 1, all upper arm, and the elbow bends from 0.30 to 0.40.
Influence ArmBones(const BodySkeleton::Limbs& limbs, float way) {
  if (way < 0.10f) return Between(limbs.Shoulder, limbs.UpperArm, 0.55f + way * 4.5f);
  return Between(limbs.UpperArm, limbs.Forearm, (way - 0.30f) / 0.10f);
}

void MakeBody(Sculpture& body, const BodySkeleton& skeleton, const Character& character) {
  AddTrunk(body, skeleton);
  for (const BodySkeleton::Limbs& limbs : skeleton.Sides) {
    // Arms in wide sleeves stay bare; with any other sleeve they get gloves.
    AddArm(body, skeleton, limbs, character.Sleeve != Sleeve::Wide);
    AddLeg(body, skeleton, limbs, character);
  }
}

}  // namespace characters
