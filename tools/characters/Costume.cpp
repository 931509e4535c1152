/*
 * Dresses a body by adding skirt, waist, front panel, sleeves and collar to one Sculpture, as the
 * Character's choices tell. Pieces around the trunk get their points from OnTrunk, by angle and
 * height; sleeves are laid out by the distance along the arm from the upper arm's joint. Either
 * way a point receives its bones together with its place, so the cloth moves with the body under
 * it. Small differences in the distance from the trunk decide which layer is seen over which.
 */
#include "tools/characters/Costume.h"

#include "tools/characters/Body.h"
#include "tools/characters/Collars.h"
#include "tools/characters/Emblems.h"
#include "tools/characters/Ornaments.h"
#include "tools/characters/Skirts.h"

namespace characters {

namespace {

// The two outer rows lie 0.004 from the trunk and the two inner ones at the given distance, so the
// band has bevelled edges that close against the body.
void AddBand(Sculpture& to, const BodySkeleton& skeleton, float low, float high, float above, Tint tint) {
  constexpr int columns = 16;
  const float heights[] = {low, low + 0.014f, high - 0.014f, high};
  auto shape = [&](int row, int column) {
    return OnTrunk(skeleton, 2 * Pi * column / columns, heights[row], row == 0 || row == 3 ? 0.004f : above);
  };
  to.Grid(4, columns, true, shape, All(tint));
}

void AddBackBow(Sculpture& to, const BodySkeleton& skeleton, float height, float size, float skirtWidth) {
  Mat4 at = At({0, height, -0.20f}) * Turned({0, 1, 0}, 180) * Turned({1, 0, 0}, -14);
  // Lean grows with the skirt's width and shrinks with the bow's size: at width 1, a bow of 0.29
  // leans by about 0.78 and one of 0.36 by 0.625.
  Bow bow{.Size = size, .Tail = 1.65f, .Droop = 8, .Lean = 0.225f * skirtWidth / size};
  // The half turn swaps left and right, so the tails take the ribbon chains crosswise.
  bow.Tails[0] = skeleton.Ribbon[1];  // it looks back
  bow.Tails[1] = skeleton.Ribbon[0];
  AddBow(to, at, bow, Between(skeleton.Hips, skeleton.Spine, 0.5f));
}

// A pair on the back, drawn for the left side from its root.
void AddWings(Sculpture& to, const BodySkeleton& skeleton, Plate wing) {
  wing.Depth = 0.014f;
  wing.HasTwoFaces = true;
  // The angles add up to 180, which makes the second wing the mirror image of the first. It is
  // turned and not reflected, so it shows its other face to the front; that is why the plate needs
  // two faces.
  for (float turn : {24.0f, 156.0f}) {
    PlaceScope scope(to, At({0, 1.66f, -0.17f}) * Turned({0, 1, 0}, turn));
    to.Add(wing, On(skeleton.Chest));
  }
}

void AddButterflyWings(Sculpture& to, const BodySkeleton& skeleton) {
  AddWings(to, skeleton,
           {.Outline =
                Rounded({{0, 0.02f}, {0.42f, 0.36f}, {0.80f, 0.50f}, {0.95f, 0.34f}, {0.78f, 0.05f}, {0.40f, -0.06f}}),
            .Ridge = {{0.5f, 0.2f}},
            .Rim = Tint::Ribbon,
            .Inset = 0.86f});
  // The lower pair starts just under the upper one, at -0.03 against 0.02, and reaches down to
  // -0.43.
  AddWings(to, skeleton,
           {.Outline = Rounded({{0, -0.03f}, {0.48f, -0.07f}, {0.75f, -0.24f}, {0.66f, -0.43f}, {0.34f, -0.32f}}),
            .Ridge = {{0.46f, -0.2f}},
            .Rim = Tint::Ribbon,
            .Inset = 0.82f});
}

void AddImpWingsAndTail(Sculpture& to, const BodySkeleton& skeleton) {
  // The outline is not passed through Rounded as the butterfly's are, so its points stay sharp.
  AddWings(to, skeleton,
           {.Outline = {{0, 0.06f},
                        {0.30f, 0.14f},
                        {0.56f, 0.40f},
                        {0.86f, 0.28f},
                        {1.08f, -0.04f},
                        {0.90f, 0.03f},
                        {0.78f, -0.03f},
                        {0.73f, -0.22f},
                        {0.60f, -0.09f},
                        {0.48f, -0.10f},
                        {0.38f, -0.24f},
                        {0.26f, -0.10f},
                        {0, -0.06f}},
            .Ridge = {{0.25f, 0.02f}, {0.55f, 0.12f}, {0.78f, 0.15f}},
            .Tint = Tint::Second,
            .Rim = Tint::Coat,
            .Inset = 0.78f});
  const std::vector<Vec3> path{{0, 1.44f, -0.15f},
                               {0.08f, 1.28f, -0.47f},
                               {0.34f, 1.00f, -0.64f},
                               {0.68f, 0.92f, -0.58f},
                               {0.86f, 1.12f, -0.50f}};
  // The tail borrows the first ribbon's chain. AddWaist gives a figure either a back bow or this
  // tail, so the two don't compete for the bones. The factor 2 below spans the indexes 0 to 2 of
  // this list.
  const std::vector<int> bones{skeleton.Hips, skeleton.Ribbon[0][0], skeleton.Ribbon[0][1]};
  to.Tube(
      13, 5, [&](float t) { return Along(path, t); }, [](float t) { return Mix(0.030f, 0.018f, t); },
      [&](float t) { return OnChain(bones, t * 2); }, All(Tint::Coat));
  AddEmblem(to, At(path.back() + Vec3(0.02f, 0.05f, 0)) * Turned({0, 0, 1}, 155),
            {.Kind = Emblem::Heart, .Size = 0.10f, .HasTwoFaces = true}, On(bones.back()));
}

void AddWaist(Sculpture& to, const BodySkeleton& skeleton, const Character& character) {
  // Place and bones come from the same point at the front of the trunk, so the emblem moves with
  // the band under it.
  auto buckle = [&](float height, float above) {
    Point front = OnTrunk(skeleton, 0, height, above);
    AddEmblem(to, At(front.Place), {character.Emblem, 0.062f}, front.Bones);
  };
  if (character.Waist == Waist::Sash) {
    AddBand(to, skeleton, 1.44f, 1.66f, 0.026f, Tint::Second);
    // The narrow band lies farther out than the wide one, 0.038 against 0.026, and the emblem at
    // 0.046 lies over both.
    AddBand(to, skeleton, 1.53f, 1.57f, 0.038f, Tint::Ribbon);
    buckle(1.55f, 0.046f);
  } else {
    AddBand(to, skeleton, 1.445f, 1.51f, 0.026f, character.Waist == Waist::Belt ? Tint::Shoe : Tint::Ribbon);
  }
  // Each case returns, so a new kind of waist without a case of its own would get just the plain
  // band from above.
  switch (character.Waist) {
    case Waist::Bow:
      return AddBackBow(to, skeleton, 1.48f, 0.29f, character.SkirtWidth);
    case Waist::Sash:
      return AddBackBow(to, skeleton, 1.56f, 0.36f, character.SkirtWidth);
    case Waist::Belt:
      return buckle(1.478f, 0.036f);
    case Waist::Butterfly:
      return AddButterflyWings(to, skeleton);
    case Waist::Imp:
      return AddImpWingsAndTail(to, skeleton);
  }
}

// Its buttons stand in two rows on a uniform.
void AddFrontPanel(Sculpture& to, const BodySkeleton& skeleton, bool isUniform) {
  constexpr float heights[] = {1.46f, 1.56f, 1.68f, 1.79f, 1.87f, 1.93f, 1.975f};
  auto shape = [&](int row, int column) {
    // The panel widens upwards until row 4: its edges stand at 22 degrees to either side in row 0
    // and at 41.2 from row 4 on.
    Point point = OnTrunk(skeleton, Radians((column - 2) * (11 + std::min(row, 4) * 2.4f)), heights[row], 0.006f);
    point.Look.Line = 0;
    return point;
  };
  to.Grid(std::size(heights), 5, false, shape, All(Tint::Second));
  for (float height : {1.57f, 1.655f}) {
    for (float angle : isUniform ? std::vector{-0.26f, 0.26f} : std::vector{0.0f}) {
      // Twice as far out as the panel's 0.006, so that the buttons stand on it. These angles are
      // already in radians.
      Point button = OnTrunk(skeleton, angle, height, 0.012f);
      to.Ball(button.Place, {0.017f, 0.017f, 0.010f}, 4, 6, Tint::Gold, button.Bones);
    }
  }
}

// A hanging one reaches far below the wrist.
void AddWideSleeve(Sculpture& to, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs, float hang) {
  static const Profile radius{{-0.07f, 0.01f}, {-0.03f, 0.068f}, {0.06f, 0.088f},
                              {0.28f, 0.078f}, {0.46f, 0.098f},  {0.59f, 0.124f}};
  constexpr float ways[] = {-0.07f, -0.03f, 0.06f, 0.20f, 0.29f, 0.35f, 0.42f, 0.53f, 0.59f};
  constexpr int columns = 12;
  // Side cancels the change of sign between the arms: along (1, 0, 0) with Side 1 and along (-1,
  // 0, 0) with Side -1 both give (0, 1, 0) as up.
  const Vec3 start = skeleton[limbs.UpperArm], along = limbs.ArmDirection, up = Cross(Vec3(0, 0, limbs.Side), along);
  auto at = [&](float way, int column, float share) {
    // This is 1 straight below the arm and 0 from the sides upwards. The max keeps negative
    // numbers from pow, which would return NaN for them with this exponent.
    float angle = 2 * Pi * column / columns, below = std::pow(std::max(0.0f, -std::cos(angle)), 1.5f);
    // The drop begins at 0.22 along the arm and is complete at 0.58. With a hang of 0.24 the
    // lowest point of the hem lies 0.124 + 0.24 = 0.364 below the arm's line.
    Vec3 out = (up * std::cos(angle) + Vec3(0, 0, std::sin(angle))) * radius(way) -
               up * (hang * below * Smooth(0.22f, 0.58f, way));
    return Point{start + along * way + out * share, ArmBones(limbs, way)};
  };
  // Row 7 is the way 0.53, where the border begins. A way inserted before it moves the border, so
  // the number must change with the list.
  to.Grid(
      std::size(ways), columns, true, [&](int row, int column) { return at(ways[row], column, 1); },
      [&](int row) { return row < 7    ? Tint::Coat
                            : hang > 0 ? Tint::Ribbon
                                       : Tint::Trim; });
  // Row 1 repeats the sleeve's last ring, so there is no gap at the rim; row 0 lies deeper in at a
  // tenth of the size. Together they make a dark funnel that hides the hollow sleeve.
  auto lining = [&](int row, int column) {
    Point point = row == 1 ? at(0.59f, column, 1) : at(0.45f, column, 0.1f);
    point.Look = {.Light = -2, .Line = static_cast<float>(row)};
    return point;
  };
  to.Grid(2, columns, true, lining, All(hang > 0 ? Tint::Ribbon : Tint::White), Sculpture::Side::In);
}

void AddFittedSleeve(Sculpture& to, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs) {
  static const Profile radius{{-0.075f, 0.01f}, {-0.045f, 0.060f}, {0.01f, 0.084f}, {0.09f, 0.088f}, {0.28f, 0.066f},
                              {0.50f, 0.060f},  {0.51f, 0.074f},   {0.60f, 0.080f}, {0.605f, 0.03f}};
  // Row 10 is the way 0.50. From there the radius jumps from 0.060 to 0.074 within 0.01, which
  // makes the step of the cuff, so list, profile and row number belong together.
  AddAlongArm(to, skeleton, limbs,
              {-0.075f, -0.045f, 0.01f, 0.09f, 0.19f, 0.28f, 0.32f, 0.35f, 0.38f, 0.43f, 0.50f, 0.51f, 0.60f, 0.605f},
              radius, 10, [](int row) { return row >= 10 ? Tint::Trim : Tint::Coat; });
}

void AddPuffedSleeve(Sculpture& to, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs, Tint tint) {
  static const Profile radius{{0, 0.040f}, {0.15f, 0.098f}, {0.45f, 0.128f}, {0.75f, 0.112f}, {1, 0.066f}};
  constexpr int columns = 14;
  Vec3 start = skeleton[limbs.UpperArm], along = limbs.ArmDirection, up = Cross(Vec3(0, 0, 1), along);
  auto shape = [&](int row, int column) {
    float t = row / 6.0f, angle = 2 * Pi * column / columns;
    // With 14 columns, angle * 7 moves by half a turn per column, so neighbours alternate between
    // 4.5% wider and 4.5% narrower at mid-length. Other column counts would blur these pleats. The
    // sine takes them away at both ends.
    float size = radius(t) * (1 + 0.045f * std::cos(angle * 7) * std::sin(Pi * t));
    Vec3 out = Vec3(0, 0, 1) * std::sin(angle) + up * std::cos(angle);
    return Point{start + along * (t * 0.21f - 0.035f) + out * size, ArmBones(limbs, t * 0.21f - 0.035f)};
  };
  to.Grid(7, columns, true, shape, All(tint));
  // The puff ends at 0.21 - 0.035 = 0.175 along the arm with a radius of 0.066, and this ring
  // covers that edge.
  to.Ring(start + along * 0.178f, along, 0.060f, 0.074f, 0.018f, Tint::Trim, On(limbs.UpperArm));
}

void AddSleeve(Sculpture& to, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs, Sleeve sleeve) {
  switch (sleeve) {
    case Sleeve::Puffed:
      return AddPuffedSleeve(to, skeleton, limbs, Tint::Coat);
    case Sleeve::White:
      return AddPuffedSleeve(to, skeleton, limbs, Tint::White);
    case Sleeve::Wide:
      return AddWideSleeve(to, skeleton, limbs, 0);
    case Sleeve::Hanging:
      return AddWideSleeve(to, skeleton, limbs, 0.24f);
    case Sleeve::Fitted:
      return AddFittedSleeve(to, skeleton, limbs);
  }
}

}  // namespace

void MakeCostume(Sculpture& costume, const BodySkeleton& skeleton, const Character& character) {
  AddSkirt(costume, skeleton, character);
  AddWaist(costume, skeleton, character);
  // A crossed collar leaves the panel out together with its buttons.
  if (character.Collar != Collar::Crossed) AddFrontPanel(costume, skeleton, character.Collar == Collar::Epaulettes);
  for (const BodySkeleton::Limbs& limbs : skeleton.Sides) AddSleeve(costume, skeleton, limbs, character.Sleeve);
  AddCollar(costume, skeleton, character);
}

}  // namespace characters
