/*
 * Models the body under the clothes as one skinned sculpture: trunk, arms with hands, legs with
 * shoes. MakeBody adds the trunk, then an arm and a leg for each side, leaving out some parts that
 * the costume hides. The surface comes from profiles, radii by height or by distance along a limb,
 * and each point gets its bones from the same measure. OnTrunk, TrunkBones, ArmBones and
 * AddAlongArm are open to other code, so that clothes can follow the same surface and bend with
 * it.
 */
#include "tools/characters/clothes/Body.h"

namespace characters {

namespace {

// Half the width by height, and below it half the depth. OnTrunk reads both at the same height, so
// a change to one usually needs a look at the other.
const Profile trunkWidth{{1.14f, 0.19f},  {1.24f, 0.222f}, {1.34f, 0.205f}, {1.46f, 0.163f},
                         {1.58f, 0.172f}, {1.72f, 0.200f}, {1.84f, 0.212f}, {1.93f, 0.190f},
                         {1.985f, 0.12f}, {2.03f, 0.082f}, {2.08f, 0.074f}};
const Profile trunkDepth{{1.14f, 0.155f},  {1.24f, 0.172f}, {1.34f, 0.155f}, {1.46f, 0.126f},
                         {1.58f, 0.137f},  {1.72f, 0.160f}, {1.84f, 0.148f}, {1.93f, 0.122f},
                         {1.985f, 0.095f}, {2.03f, 0.078f}, {2.08f, 0.072f}};

// Each range ends wholly on the bone with which the next one begins, so the weights don't jump.
// The share can leave 0…1 and counts on Between to clamp it: at 1.70 it is (1.70 - 1.98) / 0.08 =
// -3.5, meaning all chest. At 1.56 spine and chest have half each.
Influence SpineBones(const BodySkeleton& skeleton, float height) {
  if (height < 1.42f) return Between(skeleton.Hips, skeleton.Spine, (height - 1.28f) / 0.14f);
  if (height < 1.66f) return Between(skeleton.Spine, skeleton.Chest, (height - 1.46f) / 0.2f);
  if (height < 2.06f) return Between(skeleton.Chest, skeleton.Neck, (height - 1.98f) / 0.08f);
  return Between(skeleton.Neck, skeleton.Head, (height - 2.06f) / 0.12f);
}

void AddTrunk(Sculpture& body, const BodySkeleton& skeleton) {
  constexpr float heights[] = {1.08f, 1.20f,  1.46f,  1.56f, 1.68f, 1.79f, 1.87f,
                               1.93f, 1.975f, 2.005f, 2.03f, 2.12f, 2.26f};
  constexpr int columns = 14;
  auto shape = [&](int row, int column) {
    Point point = OnTrunk(skeleton, 2 * Pi * column / columns, heights[row]);
    // Drawing the lowest row together into one point closes the trunk from below.
    if (row == 0) point.Place = {0, heights[row], 0};
    if (heights[row] > 2.02f) point.Look.Light = -1.6f;  // the head's shadow
    return point;
  };
  body.Grid(std::size(heights), columns, true, shape, [](int row) {
    // The number is that of the strip above a row, not of the row. Skin thus starts at heights[8]
    // = 1.975, and the coat covers 1.46 to 1.975.
    return row >= 8 ? Tint::Skin : row < 2 ? Tint::Legs : Tint::Coat;
  });
}

// The palm is a flattened ball, thinnest towards the back of the hand. Each finger needs three
// joints, and its last bone needs an End, which is read without a check.
void AddHand(Sculpture& body, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs, Tint tint) {
  Vec3 along = limbs.ArmDirection;
  body.Ball(skeleton[limbs.Hand] + along * 0.048f, {0.062f, 0.030f, 0.050f}, 6, 8, tint, On(limbs.Hand),
            FromAxes(along, limbs.BackOfHand, {0, 0, 1}));
  for (const std::vector<int>& joints : limbs.Fingers) {
    const Vec3 root = skeleton[joints.front()], tip = *skeleton.Bones()[joints.back()].End;
    // Comparing addresses finds the first finger in the array, which is a bit thicker.
    const float radius = &joints == limbs.Fingers ? 0.018f : 0.016f;
    const std::vector<int> bones{limbs.Hand, joints[0], joints[1], joints[2]};
    // The radius stays nearly full and then rounds off to 0 at the tip: 0.99 of it at t = 0.5,
    // 0.91 at 0.75. The weights start a little way down the chain, so the root already follows the
    // finger in part.
    body.Tube(
        5, 5, [&](float t) { return Mix(root, tip, t); },
        [&](float t) { return radius * std::sqrt(std::max(0.0f, 1 - std::pow(t, 6.0f))); },
        [&](float t) { return OnChain(bones, t * 1.1f + 0.15f); }, All(tint));
  }
}

// Skin, glove or nothing, depending on the sleeve. Ways are distances from the upper arm's joint.
void AddArm(Sculpture& body, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs, const Costume& costume) {
  using enum Sleeve;
  static const Profile radius{{-0.05f, 0.02f}, {0, 0.062f},     {0.2f, 0.058f}, {0.36f, 0.052f},
                              {0.53f, 0.046f}, {0.66f, 0.037f}, {0.69f, 0.026f}};
  const Sleeve sleeve = costume.Sleeve;
  const bool isBare = sleeve == Puffed || sleeve == White || sleeve == Short || sleeve == Frilled;
  const bool hasGloves = costume.Grade != Grade::Everyday && (isBare || sleeve == Fitted);
  const Tint hand = hasGloves ? Tint::Glove : Tint::Skin;
  // Rows are close at the elbow. What a long sleeve hides is left out.
  std::vector<float> ways{sleeve == Frilled ? 0 : 0.10f, 0.27f, 0.32f, 0.35f, 0.38f, 0.44f, 0.60f, 0.66f, 0.69f};
  // Drops the first five rows, leaving the arm from 0.44 on, for the part that shows at a long
  // sleeve's end.
  if (!isBare) ways.erase(ways.begin(), ways.begin() + 5);
  // Has to be one of the ways above, so that the colour changes exactly at a row and under the
  // ring.
  const float cuff = sleeve == Frilled ? 0.27f : 0.44f;
  AddAlongArm(body, skeleton, limbs, ways, radius, 8, [&](int row) { return ways[row] >= cuff ? hand : Tint::Skin; });
  AddHand(body, skeleton, limbs, hand);
  // With a long sleeve the glove's upper edge is covered, so it needs no trim.
  if (!isBare || !hasGloves) return;
  body.Ring(skeleton[limbs.UpperArm] + limbs.ArmDirection * cuff, limbs.ArmDirection, radius(cuff),
            radius(cuff) + 0.013f, 0.020f, Tint::Trim, ArmBones(limbs, cuff));
}

// A ball stretched further to the front than to the back, with rows running from the sole up to
// the top.
void AddFoot(Sculpture& body, const BodySkeleton::Limbs& limbs) {
  constexpr int columns = 11;
  auto shape = [&](int row, int column) {
    // The half step puts one column right at the heel (5.5 / 11 of the way round) and two evenly
    // beside the toe's middle.
    float down = Pi * row / 6, around = 2 * Pi * (column + 0.5f) / columns;
    Vec3 way{std::sin(down) * std::sin(around), -std::cos(down), std::sin(down) * std::cos(around)};
    bool isToe = way.z > 0;
    // The upper side slopes down from 0.105 to 0.075 towards the toe, where it meets the height of
    // the lower side.
    float height = way.y > 0 ? 0.105f - 0.030f * std::max(0.0f, way.z) : 0.075f;
    Vec3 place = Vec3(limbs.Side * 0.120f, 0.056f, -0.005f) +
                 Scale(way, {isToe ? 0.086f : 0.074f, height, isToe ? 0.172f : 0.088f});
    // Flattens rows 0 and 1, which would lie at -0.019 and -0.009. Row 2, at about 0.019, keeps
    // its height, so the second strip becomes the sole's visible rim.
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
  if (shoe == Shoe::Curled) {
    const std::vector<Vec3> toe{{0, 0.058f, 0.09f}, {0, 0.066f, 0.18f}, {0, 0.115f, 0.245f}, {0, 0.175f, 0.235f}};
    // Ends with this block. The shaft below is placed by joints that already include the side, so
    // it must not be shifted again.
    PlaceScope scope(body, At({limbs.Side * 0.120f, 0, 0}));
    body.Tube(
        5, 6, [&](float t) { return Along(toe, t); }, [](float t) { return Mix(0.058f, 0.008f, t); },
        [&](float) { return On(limbs.Foot); }, All(Tint::Shoe));
    body.Ball(toe.back(), {0.028f, 0.028f, 0.028f}, 4, 6, Tint::Trim, On(limbs.Foot));
  }
  bool isShort = shoe != Shoe::TallBoot;
  // A short shaft begins 0.62 of the way from knee to ankle, a tall one at 0.30.
  Vec3 top = Mix(knee, ankle, isShort ? 0.62f : 0.30f) + Vec3(0, 0, -0.008f);
  const Profile radius{
      {0, isShort ? 0.086f : 0.102f}, {0.30f, isShort ? 0.076f : 0.084f}, {0.72f, 0.060f}, {1, 0.064f}};
  body.Tube(
      isShort ? 4 : 5, 11, [&](float t) { return Mix(top, ankle + Vec3(0, -0.02f, 0), t); }, radius,
      [&](float t) { return Between(limbs.Shin, limbs.Foot, (t - 0.85f) * 5); }, [](int) { return Tint::Shoe; });
  body.Ring(top, {0, -1, 0}, radius(0) - 0.012f, radius(0) + 0.014f, 0.028f, Tint::Trim, On(limbs.Shin));
}

// Leggings, or trousers down to the knee and pale tights below them. They are whole under long skirts too: those swing.
void AddLeg(Sculpture& body, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs, const Costume& costume) {
  // Radii by way from the hip. This one goes down to the ankle, the loose one ends below the knee.
  static const Profile fitted{{0, 0.112f},     {0.14f, 0.118f}, {0.46f, 0.080f}, {0.60f, 0.077f},
                              {0.74f, 0.068f}, {0.90f, 0.049f}, {1, 0.047f}};
  // The step from 0.098 to 0.070 turns the hem inwards. That is narrower than the tights there,
  // about 0.077, so no gap shows.
  static const Profile loose{{0, 0.112f}, {0.14f, 0.118f}, {0.50f, 0.094f}, {0.60f, 0.098f}, {0.605f, 0.070f}};
  const Vec3 hip = skeleton[limbs.Thigh], knee = skeleton[limbs.Shin], ankle = skeleton[limbs.Foot];
  const std::vector<Vec3> path{hip + Vec3(0, 0.03f, 0), Mix(hip, knee, 0.5f) + Vec3(limbs.Side * 0.006f, 0, 0.008f),
                               knee, Mix(knee, ankle, 0.4f) + Vec3(0, 0, -0.014f), ankle};
  // The hip begins with 0.4 on the thigh and is wholly on it from 0.12. The knee bends evenly
  // around 0.5, and the ankle ends at two thirds on the foot.
  auto bones = [&](float way) {
    if (way < 0.15f) return Between(skeleton.Hips, limbs.Thigh, 0.4f + way * 5);
    if (way < 0.7f) return Between(limbs.Thigh, limbs.Shin, Smooth(0.41f, 0.59f, way));
    return Between(limbs.Shin, limbs.Foot, (way - 0.92f) / 0.12f);
  };
  // With a length of 0.6 the hem is at 0.875: legs are fully dark above 0.835 and unshaded below
  // 0.715.
  const float edge = 1.475f - costume.LengthInFront();  // of the skirt, whose shadow lies on the legs
  // Rows are 0…1 from the hip, close together at the knee; the last lies inside the shoe.
  auto add = [&](std::vector<float> rows, const Profile& radius, float tip, const Sculpture::Tints& tint) {
    const float end = costume.Shoe == Shoe::Strap ? 1 : costume.Shoe == Shoe::TallBoot ? 0.70f : 0.84f;
    std::erase_if(rows, [&](float row) { return row > end; });
    // Taken before the tube is added, so that the loop below changes just the new points.
    const size_t first = body.Points().size();
    // Stepped turns the tube's even steps into the uneven rows. Place, radius and bones all need
    // it, or they would no longer belong to the same spot.
    body.Tube(
        static_cast<int>(rows.size()), 10, [&](float t) { return Along(path, Stepped(rows, t)); },
        [&](float t) { return radius(Stepped(rows, t)); }, [&](float t) { return bones(Stepped(rows, t)); }, tint);
    for (Point& point : body.PointsFrom(first)) {
      point.Tip = tip;
      point.Look.Light = -1.6f * Smooth(edge - 0.16f, edge - 0.04f, point.Place.y);
    }
  };
  if (costume.HasStripedTights) {
    // Every second strip from 0.40 down is striped. Without row > 1 the long strip from 0.14 to
    // 0.35 would be coloured too.
    add({0, 0.14f, 0.35f, 0.40f, 0.45f, 0.50f, 0.55f, 0.61f, 0.67f, 0.73f, 0.78f, 0.84f, 1}, fitted, 0,
        [](int row) { return row > 1 && row % 2 == 1 ? Tint::Coat : Tint::Legs; });
  } else if (costume.Colors.Trousers == costume.Colors.Tights || costume.Shoe == Shoe::TallBoot) {
    add({0, 0.14f, 0.39f, 0.45f, 0.50f, 0.55f, 0.61f, 0.70f, 0.84f, 1}, fitted, 0, All(Tint::Legs));
  } else {
    // Trousers and tights share Tint::Legs and differ in Tip, 0 here and 1 for the tights. The
    // last two strips, from 0.55, are the trimmed hem.
    add({0, 0.14f, 0.39f, 0.45f, 0.50f, 0.55f, 0.60f, 0.605f}, loose, 0,
        [](int row) { return row < 5 ? Tint::Legs : Tint::Trim; });
    // From inside the trousers.
    add({0.57f, 0.70f, 0.84f, 1}, fitted, 1, All(Tint::Legs));
  }
  AddShaft(body, skeleton, limbs, costume.Shoe);
  AddFoot(body, limbs);
}

}  // namespace

// Angle 0 is the front, a quarter turn is positive x, and above moves the point outwards from the
// skin. At height 1.72 the front lies at z = 0.160 - 0.015 = 0.145 and the back at -0.175.
Point OnTrunk(const BodySkeleton& skeleton, float angle, float height, float above) {
  Vec3 place{std::sin(angle) * (trunkWidth(height) + above), height,
             std::cos(angle) * (trunkDepth(height) + above) - 0.015f};
  return {place, TrunkBones(skeleton, place)};
}

Influence TrunkBones(const BodySkeleton& skeleton, Vec3 place) {
  // Up to 0.85 of the weight goes to the shoulder, growing outwards and upwards. It is 0 near the
  // middle, so changing sides at x = 0 makes no seam.
  float shrugs = 0.85f * Smooth(0.08f, 0.22f, std::abs(place.x)) * Smooth(1.70f, 1.92f, place.y);
  return Blended(SpineBones(skeleton, place.y), On(skeleton.Sides[place.x < 0].Shoulder), shrugs);
}

// The elbow bends around 0.35 and the wrist around 0.66, with plain forearm between them. Near the
// shoulder the upper arm starts at 0.75 and has full weight from 0.05 on.
Influence ArmBones(const BodySkeleton::Limbs& limbs, float way) {
  if (way < 0.10f) return Between(limbs.Shoulder, limbs.UpperArm, 0.75f + way * 5);
  if (way < 0.60f) return Between(limbs.UpperArm, limbs.Forearm, Smooth(0.28f, 0.42f, way));
  return Between(limbs.Forearm, limbs.Hand, Smooth(0.62f, 0.70f, way));
}

// One ring for each way, in the given order, so uneven ways put more rings where the arm bends.
void AddAlongArm(Sculpture& to, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs,
                 const std::vector<float>& ways, const Profile& radius, int columns, const Sculpture::Tints& tint) {
  to.Tube(
      static_cast<int>(ways.size()), columns,
      [&](float t) { return skeleton[limbs.UpperArm] + limbs.ArmDirection * Stepped(ways, t); },
      [&](float t) { return radius(Stepped(ways, t)); }, [&](float t) { return ArmBones(limbs, Stepped(ways, t)); },
      tint);
}

// Adds to the sculpture it is given. The weights refer to bones by their numbers in this skeleton,
// so the body has to be posed with the same one.
void MakeBody(Sculpture& body, const BodySkeleton& skeleton, const Costume& costume) {
  AddTrunk(body, skeleton);
  for (const BodySkeleton::Limbs& limbs : skeleton.Sides) {
    AddArm(body, skeleton, limbs, costume);
    AddLeg(body, skeleton, limbs, costume);
  }
}

}  // namespace characters
