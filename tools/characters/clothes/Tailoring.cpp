/*
 * Dresses a body by adding one piece of clothing after another to a single sculpture.
 * MakeDressedBody starts with the body, then adds skirt, waist, front, both sleeves and collar,
 * each chosen by the costume. The helpers share no state but the sculpture and the skeleton.
 * Pieces on the torso mostly take place and weights from OnTrunk, raised by a small distance that
 * decides which lies on top; sleeves are rings around the arm, placed by their way from the root
 * of the upper arm. Many pieces end in a row that turns inwards, so that no open edge shows.
 */
#include "tools/characters/clothes/Tailoring.h"

#include "tools/characters/clothes/Body.h"
#include "tools/characters/clothes/Collars.h"
#include "tools/characters/clothes/Skirts.h"
#include "tools/characters/shaping/Emblems.h"
#include "tools/characters/shaping/Ornaments.h"

namespace characters {

namespace {

// The outer rows lie almost on the trunk and the inner two stand off by above, which bevels the
// rims. The band has to be taller than 0.028, or the inner rows would cross; the narrowest one
// used is 0.04.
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
  // Lean is divided by the size, so that Lean times Size stays at 0.225 of the skirt's width for a
  // small bow and a large one.
  Bow bow{.Size = size, .Tail = 1.65f, .Droop = 8, .Lean = 0.225f * skirtWidth / size};
  bow.Tails[0] = skeleton.Ribbon[1];  // it looks back
  bow.Tails[1] = skeleton.Ribbon[0];
  AddBow(to, at, bow, Between(skeleton.Hips, skeleton.Spine, 0.5f));
}

// A pair on the back, drawn for the left side from its root.
void AddWings(Sculpture& to, const BodySkeleton& skeleton, Plate wing) {
  wing.Depth = 0.014f;
  wing.HasTwoFaces = true;
  // The angles lie 66 degrees to either side of 90, so the pair is symmetric. The second wing is
  // turned, not mirrored, and shows its other face, which is why the plate needs two.
  for (float turn : {24.0f, 156.0f}) {
    PlaceScope scope(to, At({0, 1.66f, -0.17f}) * Turned({0, 1, 0}, turn));
    to.Add(wing, On(skeleton.Chest));
  }
}

// Two pairs of plates make the upper and the lower wings. Their outlines start 0.05 apart at x 0,
// the root on the back.
void AddButterflyWings(Sculpture& to, const BodySkeleton& skeleton) {
  AddWings(to, skeleton,
           {.Outline =
                Rounded({{0, 0.02f}, {0.42f, 0.36f}, {0.80f, 0.50f}, {0.95f, 0.34f}, {0.78f, 0.05f}, {0.40f, -0.06f}}),
            .Ridge = {{0.5f, 0.2f}},
            .Rim = Tint::Ribbon,
            .Inset = 0.86f});
  AddWings(to, skeleton,
           {.Outline = Rounded({{0, -0.03f}, {0.48f, -0.07f}, {0.75f, -0.24f}, {0.66f, -0.43f}, {0.34f, -0.32f}}),
            .Ridge = {{0.46f, -0.2f}},
            .Rim = Tint::Ribbon,
            .Inset = 0.82f});
}

void AddImpWingsAndTail(Sculpture& to, const BodySkeleton& skeleton) {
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
  // The tail borrows the chain that carries a tail of the back bow. That works because a costume
  // has one kind of waist, so bow and imp never meet.
  const std::vector<int> bones{skeleton.Hips, skeleton.Ribbon[0][0], skeleton.Ribbon[0][1]};
  to.Tube(
      13, 5, [&](float t) { return Along(path, t); }, [](float t) { return Mix(0.030f, 0.018f, t); },
      [&](float t) { return OnChain(bones, t * 2); }, All(Tint::Coat));
  AddEmblem(to, At(path.back() + Vec3(0.02f, 0.05f, 0)) * Turned({0, 0, 1}, 155),
            {.Kind = Emblem::Heart, .Size = 0.10f, .HasTwoFaces = true}, On(bones.back()));
}

// Of a jumper that hangs over the skirt.
void AddLooseHem(Sculpture& to, const BodySkeleton& skeleton) {
  constexpr int columns = 18;
  // Radius and height of the rings from top to bottom. The last ring goes inwards and slightly up
  // again, which hides the edge.
  constexpr Vec2 section[] = {{0.186f, 1.66f},  {0.225f, 1.50f}, {0.305f, 1.37f},
                              {0.318f, 1.335f}, {0.332f, 1.29f}, {0.24f, 1.30f}};
  auto shape = [&](int row, int column) {
    const Vec3 place =
        Scale(Outwards(2 * Pi * column / columns), {1, 0, 0.84f}) * section[row].x + Vec3(0, section[row].y, -0.013f);
    // Rings above the waist, at 1.66 and 1.50, move with the trunk. Those from 1.37 down take the
    // weights of the skirt, so the jumper swings with the cloth under it.
    return Point{place, place.y > WaistHeight ? TrunkBones(skeleton, place) : SkirtBones(skeleton, place)};
  };
  to.Grid(std::size(section), columns, true, shape, [](int row) { return row < 3 ? Tint::Coat : Tint::Second; });
}

void AddWaist(Sculpture& to, const BodySkeleton& skeleton, const Costume& costume) {
  // above has to exceed that of the band beneath, or the emblem sinks in: 0.046 over the sash's
  // 0.038, and 0.036 over the belt's 0.026.
  auto buckle = [&](float height, float above) {
    Point front = OnTrunk(skeleton, 0, height, above);
    AddEmblem(to, At(front.Place), {costume.Emblem, 0.062f}, front.Bones);
  };
  // Bands come first and the switch below adds what goes with them. Loose gets no band, as its hem
  // hangs over the waist.
  if (costume.Waist == Waist::Sash) {
    AddBand(to, skeleton, 1.44f, 1.66f, 0.026f, Tint::Second);
    AddBand(to, skeleton, 1.53f, 1.57f, 0.038f, Tint::Ribbon);
    buckle(1.55f, 0.046f);
  } else if (costume.Waist != Waist::Loose) {
    AddBand(to, skeleton, 1.445f, 1.51f, 0.026f, costume.Waist == Waist::Belt ? Tint::Shoe : Tint::Ribbon);
  }
  switch (costume.Waist) {
    case Waist::Bow:
      return AddBackBow(to, skeleton, 1.48f, 0.29f, costume.SkirtWidth);
    case Waist::Sash:
      return AddBackBow(to, skeleton, 1.56f, 0.36f, costume.SkirtWidth);
    case Waist::Belt:
      return buckle(1.478f, 0.036f);
    case Waist::Butterfly:
      return AddButterflyWings(to, skeleton);
    case Waist::Imp:
      return AddImpWingsAndTail(to, skeleton);
    case Waist::Loose:
      return AddLooseHem(to, skeleton);
    case Waist::Band:
      return;
  }
}

// Lies flat on the trunk, between two angles that depend on the height.
void AddInset(Sculpture& to, const BodySkeleton& skeleton, const Profile& from, const Profile& until, float top,
              Tint tint) {
  std::vector<float> heights{1.46f, 1.56f, 1.68f, 1.79f, 1.87f, 1.93f, 1.975f, 2.005f};
  // Rows above the top are dropped, not moved, so the inset ends at the last listed height: a top
  // of 1.80 gives 1.79, and 1.98 gives 1.975.
  std::erase_if(heights, [&](float height) { return height > top; });
  // The width is measured in degrees at the top. A wide panel needs columns in between to follow
  // the curve of the trunk; a strap of 18 degrees does with its two edges.
  const int columns = until(top) - from(top) > 30 ? 5 : 2;
  auto shape = [&](int row, int column) {
    const float y = heights[row];
    Point point = OnTrunk(skeleton, Radians(Mix(from(y), until(y), column / (columns - 1.0f))), y, 0.007f);
    point.Look.Line = 0;
    return point;
  };
  to.Grid(static_cast<int>(heights.size()), columns, false, shape, All(tint));
}

void AddButtons(Sculpture& to, const BodySkeleton& skeleton, const std::vector<float>& angles,
                const std::vector<float>& heights) {
  for (float height : heights) {
    for (float angle : angles) {
      Point button = OnTrunk(skeleton, Radians(angle), height, 0.014f);
      to.Ball(button.Place, {0.017f, 0.017f, 0.010f}, 4, 6, Tint::Gold, button.Bones);
    }
  }
}

void AddFront(Sculpture& to, const BodySkeleton& skeleton, const Costume& costume) {
  // low and high are half widths in degrees at heights 1.46 and 1.87, so the panel is symmetric
  // about the front.
  auto panel = [&](float low, float high, float top, Tint tint) {
    AddInset(to, skeleton, {{1.46f, -low}, {1.87f, -high}}, {{1.46f, low}, {1.87f, high}}, top, tint);
  };
  switch (costume.Front) {
    case Front::Panel:
    case Front::Uniform:
      panel(22, 41, 1.98f, Tint::Second);
      return AddButtons(to, skeleton, costume.Front == Front::Uniform ? std::vector{-15.0f, 15.0f} : std::vector{0.0f},
                        {1.57f, 1.655f});
    case Front::Open:
      panel(8, 32, 1.98f, Tint::White);
      return AddButtons(to, skeleton, {-32}, {1.68f, 1.76f});
    case Front::Bib:
      panel(56, 40, 1.80f, Tint::Dress);
      // Left edges of straps 18 degrees wide. In front they cover -42 to -24 and 24 to 42, behind
      // 138 to 156 and 204 to 222, which mirrors them about 180. The buttons at 31 degrees to
      // either side sit on the front pair.
      for (float strap : {-42.0f, 24.0f, 138.0f, 204.0f}) {
        AddInset(to, skeleton, {{1.46f, strap}, {2, strap}}, {{1.46f, strap + 18}, {2, strap + 18}}, 2.01f,
                 Tint::Dress);
      }
      return AddButtons(to, skeleton, {-31, 31}, {1.77f});
    case Front::Badge: {
      const Point chest = OnTrunk(skeleton, 0, 1.74f, 0.014f);
      return AddFlatEmblem(to, At(chest.Place), {costume.Emblem, 0.078f}, Tint::Ribbon, chest.Bones);
    }
    case Front::Plain:
      return;
  }
}

// A hanging one reaches far below the wrist.
void AddWideSleeve(Sculpture& to, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs, float hang) {
  static const Profile radius{{-0.07f, 0.01f}, {-0.03f, 0.068f}, {0.06f, 0.088f},
                              {0.28f, 0.078f}, {0.46f, 0.098f},  {0.59f, 0.124f}};
  constexpr float ways[] = {-0.07f, -0.03f, 0.06f, 0.20f, 0.29f, 0.35f, 0.42f, 0.53f, 0.59f};
  constexpr int columns = 12;
  // Side in the cross product makes up point the same way on both arms, although their directions
  // are opposite. The hang is subtracted along up, so without it one sleeve would hang upwards.
  const Vec3 start = skeleton[limbs.UpperArm], along = limbs.ArmDirection, up = Cross(Vec3(0, 0, limbs.Side), along);
  auto at = [&](float way, int column, float share) {
    // Zero on the upper half of the ring and 1 straight below, so the hang pulls down just the
    // underside. With hang 0.24 the sleeve reaches 0.124 + 0.24 = 0.364 below the arm at its end.
    float angle = 2 * Pi * column / columns, below = std::pow(std::max(0.0f, -std::cos(angle)), 1.5f);
    Vec3 out = (up * std::cos(angle) + Vec3(0, 0, std::sin(angle))) * radius(way) -
               up * (hang * below * Smooth(0.22f, 0.58f, way));
    return Point{start + along * way + out * share, ArmBones(limbs, way)};
  };
  to.Grid(
      std::size(ways), columns, true, [&](int row, int column) { return at(ways[row], column, 1); },
      [&](int row) { return row < 7    ? Tint::Coat
                            : hang > 0 ? Tint::Ribbon
                                       : Tint::Trim; });
  // Row 1 repeats the last ring of the sleeve, so the two meet at the hem. Row 0 lies further up
  // the arm, shrunk to a tenth, and closes the opening with a dark funnel.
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
  // The cuff starts at index 10, the way 0.50, where the radius steps from 0.060 to 0.074 by 0.51.
  // A ring inserted before it shifts that index, and the limit in the tint has to follow.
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
    // With 14 columns cos(angle * 7) is 1 and -1 in turn, so the sleeve gets seven folds; another
    // count of columns would blur them. The sine lets the folds fade out at both ends.
    float size = radius(t) * (1 + 0.045f * std::cos(angle * 7) * std::sin(Pi * t));
    Vec3 out = Vec3(0, 0, 1) * std::sin(angle) + up * std::cos(angle);
    return Point{start + along * (t * 0.21f - 0.035f) + out * size, ArmBones(limbs, t * 0.21f - 0.035f)};
  };
  to.Grid(7, columns, true, shape, All(tint));
  // The puff ends at 0.175 along the arm, and the ring at 0.178 covers that end.
  to.Ring(start + along * 0.178f, along, 0.060f, 0.074f, 0.018f, Tint::Trim, On(limbs.UpperArm));
}

void AddShortSleeve(Sculpture& to, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs) {
  static const Profile radius{{-0.075f, 0.01f}, {-0.045f, 0.060f}, {0.01f, 0.084f}, {0.22f, 0.096f}, {0.225f, 0.04f}};
  // Index 4 is the way 0.18, so the border takes the last stretch. The final ring shrinks to 0.04
  // and turns the edge in.
  AddAlongArm(to, skeleton, limbs, {-0.075f, -0.045f, 0.01f, 0.10f, 0.18f, 0.22f, 0.225f}, radius, 10,
              [](int row) { return row >= 4 ? Tint::Second : Tint::Coat; });
}

void AddKnittedSleeve(Sculpture& to, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs) {
  static const Profile radius{{-0.075f, 0.01f}, {-0.045f, 0.060f}, {0.01f, 0.082f}, {0.3f, 0.086f},
                              {0.5f, 0.102f},   {0.58f, 0.060f},   {0.66f, 0.056f}, {0.665f, 0.02f}};
  // The sleeve widens to 0.102 and is then gathered to 0.060 at 0.58, which is index 9, where the
  // cuff begins.
  AddAlongArm(to, skeleton, limbs,
              {-0.075f, -0.045f, 0.01f, 0.15f, 0.28f, 0.35f, 0.42f, 0.50f, 0.55f, 0.58f, 0.66f, 0.665f}, radius, 10,
              [](int row) { return row >= 9 ? Tint::Second : Tint::Coat; });
}

// A wavy cone that opens towards the hand.
void AddFrill(Sculpture& to, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs, Vec2 from, Vec2 until,
              Tint tint) {
  constexpr int columns = 14;
  const Vec3 along = limbs.ArmDirection;
  auto shape = [&](int row, int column) {
    // Row 2 is the rim. Row 3 goes back to half the length with a smaller radius than the start,
    // which gives the cone an inside: at the Juliet wrist 0.05 - 0.3 * 0.055 = 0.034.
    constexpr Vec2 shares[] = {{0, 0}, {0.35f, 0.62f}, {1, 1}, {0.5f, -0.3f}};  // along the arm, outwards
    const float angle = 2 * Pi * column / columns, way = Mix(from.x, until.x, shares[row].x);
    // On the rim every second column is drawn in to 0.8, which makes the waves. The number of
    // columns has to stay even, or two equal ones would meet where the ring closes.
    const float radius = Mix(from.y, until.y, shares[row].y) * (row == 2 && column % 2 == 0 ? 0.8f : 1);
    const Vec3 out = Vec3(0, 0, std::sin(angle)) + limbs.BackOfHand * std::cos(angle);
    return Point{skeleton[limbs.UpperArm] + along * way + out * radius, ArmBones(limbs, way)};
  };
  to.Grid(4, columns, true, shape, All(tint));
}

// Puffed at the shoulder, then close, with a frill at the wrist.
void AddJulietSleeve(Sculpture& to, const BodySkeleton& skeleton, const BodySkeleton::Limbs& limbs) {
  static const Profile radius{{-0.06f, 0.02f}, {-0.02f, 0.094f}, {0.06f, 0.122f},
                              {0.14f, 0.102f}, {0.18f, 0.064f},  {0.58f, 0.052f}};
  // The first four rows, up to the way 0.18, are the puff. The sleeve runs to 0.58 and the frill
  // begins at 0.55, so they overlap.
  AddAlongArm(to, skeleton, limbs, {-0.06f, -0.02f, 0.06f, 0.14f, 0.18f, 0.29f, 0.35f, 0.41f, 0.58f}, radius, 10,
              [](int row) { return row < 4 ? Tint::Second : Tint::Coat; });
  AddFrill(to, skeleton, limbs, {0.55f, 0.05f}, {0.66f, 0.105f}, Tint::White);
}

// White and Puffed share one shape and differ in colour; Wide and Hanging differ in the hang,
// which also decides the colour of border and lining.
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
    case Sleeve::Short:
      return AddShortSleeve(to, skeleton, limbs);
    case Sleeve::Knitted:
      return AddKnittedSleeve(to, skeleton, limbs);
    case Sleeve::Frilled:
      return AddFrill(to, skeleton, limbs, {-0.06f, 0.02f}, {0.14f, 0.15f}, Tint::Second);
    case Sleeve::Juliet:
      return AddJulietSleeve(to, skeleton, limbs);
  }
}

}  // namespace

Sculpture MakeDressedBody(const Costume& costume) {
  const BodySkeleton& skeleton = SkeletonOfBodies();
  Sculpture body;
  MakeBody(body, skeleton, costume);
  AddSkirt(body, skeleton, costume);
  AddWaist(body, skeleton, costume);
  AddFront(body, skeleton, costume);
  for (const BodySkeleton::Limbs& limbs : skeleton.Sides) AddSleeve(body, skeleton, limbs, costume.Sleeve);
  AddCollar(body, skeleton, costume);
  return body;
}

}  // namespace characters
