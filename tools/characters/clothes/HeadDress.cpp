/*
 * Makes each head dress as a piece of its own. MakeHeadDress finds the row for a kind in a table,
 * sets up the piece with that row's name and anchor and lets the row's function fill it; hats take
 * the same path. Places come from angles on the hair through OnHead, from an arc through OverHead,
 * or directly as coordinates from the middle of the head. Parts ride on bone 0 unless a piece adds
 * bones, as the rabbit ears and the halo do. MakeDrowsiness builds its piece without the table.
 */
#include "tools/characters/clothes/HeadDress.h"

#include "tools/characters/clothes/Hats.h"
#include "tools/characters/head/Head.h"
#include "tools/characters/shaping/Ornaments.h"

namespace characters {

namespace {

const Influence head = On(0);

Influence OnTheHead(float) { return head; }

// From ear to ear over the top, t 0…1, leaning forward by so many degrees.
Vec3 OverHead(float t, float lean, float above) {
  // The arc ends 84 degrees to each side of the top, which is t 0.5. The direction made from it
  // has length 1 whatever the lean.
  float angle = Radians(Mix(-84.0f, 84.0f, t));
  return OnHair(
      Vec3(std::sin(angle), std::cos(angle) * std::cos(Radians(lean)), std::cos(angle) * std::sin(Radians(lean))),
      above);
}

// Its ends lie deeper by `sink`.
void AddArch(Sculpture& to, float lean, float radius, float sink, Tint tint) {
  // The band keeps its height for t from 0.2 to 0.8 and sinks only beyond. A sink of 0.22 takes
  // the ends from 0.145 to -0.075, below the hair, so they do not end in the open.
  auto band = [&](float t) { return OverHead(t, lean, 0.145f - sink * Smooth(0.30f, 0.5f, std::abs(t - 0.5f))); };
  to.Tube(
      21, 5, band, [&](float) { return radius; }, OnTheHead, All(tint));
}

void AddClip(Piece& piece, Emblem emblem) {
  AddEmblem(piece.Shape, OnHead(37, 33, 0.125f, -14), {emblem, 0.125f}, head);
}

void AddFlowers(Piece& piece, Emblem) {
  // A large blossom between two small ones, with different rolls so that they do not look copied.
  AddBlossom(piece.Shape, OnHead(-46, 36, 0.175f, 0) * Sized(0.125f), Tint::Flower, head);
  AddBlossom(piece.Shape, OnHead(-63, 21, 0.165f, 20) * Sized(0.08f), Tint::Flower, head);
  AddBlossom(piece.Shape, OnHead(-27, 49, 0.165f, 40) * Sized(0.08f), Tint::Flower, head);
}

void AddWreath(Piece& piece, Emblem) {
  for (int i = -3; i <= 3; i++) {
    const Vec3 place = OverHead(0.5f + i * 0.125f, 36, 0.19f);
    // Adding to z turns the blossoms more to the front than the hair beneath them. Each is rolled
    // 25 degrees further than the one before, and large and small ones alternate, with a large one
    // in the middle.
    AddBlossom(
        piece.Shape,
        Facing(place, place + Vec3(0, 0, 0.5f)) * Turned({0, 0, 1}, i * 25.0f) * Sized(i % 2 == 0 ? 0.135f : 0.105f),
        i % 2 == 0 ? Tint::Flower : Tint::Ribbon, head);
  }
}

void AddBigBow(Piece& piece, Emblem emblem) {
  AddBow(piece.Shape, At({0.03f, 0.62f, -0.13f}) * Turned({1, 0, 0}, -12), {.Size = 0.40f, .Tail = 0, .Droop = 8},
         head);
  // Sits on the hair at the side and not on the bow, which is further back.
  AddEmblem(piece.Shape, OnHead(-48, 26, 0.130f, 14), {emblem, 0.105f}, head);
}

void AddHeadband(Piece& piece, Emblem) {
  AddArch(piece.Shape, 26, 0.036f, 0.22f, Tint::Ribbon);
  // At t 0.68 the arc is 30 degrees from the top, so the turn by -30 sets the bow square to it.
  AddBow(piece.Shape, At(OverHead(0.68f, 28, 0.22f)) * Turned({0, 0, 1}, -30), {.Size = 0.22f, .Tail = 0, .Droop = 10},
         head);
}

void AddEarmuffs(Piece& piece, Emblem emblem) {
  // Needs no sink, because the muffs cover the ends of the band.
  AddArch(piece.Shape, 14, 0.032f, 0, Tint::Ribbon);
  for (float side : BothSides) {
    piece.Shape.Ball({side * 0.59f, -0.06f, 0.10f}, {0.12f, 0.19f, 0.18f}, 8, 18, Tint::Second, head);
    AddFlatEmblem(piece.Shape, Facing({side * 0.705f, -0.06f, 0.14f}, {side, 0, 0.25f}), {emblem, 0.09f}, Tint::Ribbon,
                  head);
  }
}

void AddGlasses(Piece& piece, Emblem) {
  const Profile wire{{0, 0.009f}, {1, 0.009f}};
  for (float side : BothSides) {
    AddHoop(piece.Shape, At({side * 0.212f, -0.145f, 0.44f}) * Turned({0, 1, 0}, side * 14), {0.172f, 0.162f}, 0.009f,
            Tint::Ribbon, head);
    piece.Shape.Cord(OnSide(side, {{0.378f, -0.115f, 0.40f}, {0.40f, -0.11f, 0.27f}, {0.44f, -0.10f, 0.12f}}), wire, 3,
                     4, Tint::Ribbon, head);
  }
  piece.Shape.Cord({{-0.05f, -0.12f, 0.48f}, {0, -0.105f, 0.485f}, {0.05f, -0.12f, 0.48f}}, wire, 3, 4, Tint::Ribbon,
                   head);
}

void AddCrescent(Piece& piece, Emblem) {
  AddEmblem(piece.Shape, OnHead(-42, 36, 0.18f, 8), {Emblem::Moon, 0.19f}, head);
  // The second star hangs 15 degrees lower and 6 further round, rolled by 20 and smaller: 0.05
  // against 0.07.
  for (float drop : {0.0f, 1.0f}) {
    AddFlatEmblem(piece.Shape, OnHead(-58 - 6 * drop, 16 - 15 * drop, 0.15f, 20 * drop),
                  {Emblem::Star, 0.07f - 0.02f * drop, true}, Tint::Gold, head);
  }
}

void AddRabbitEars(Piece& piece, Emblem) {
  for (float side : BothSides) {
    // One ear flops: its tip moves from (0.30, 1.20, 0.14) to (0.50, 1.06, 0.20), while the two
    // lower points stay as on the other side.
    const float flop = side > 0 ? 0.2f : 0;
    const std::vector<Vec3> path = OnSide(
        side, {{0.15f, 0.54f, 0.12f}, {0.22f, 0.86f, 0.12f}, {0.30f + flop, 1.20f - flop * 0.7f, 0.14f + flop * 0.3f}});
    // The bones are made from the same path as the ear and so run along its middle.
    Strand ear{.Path = path,
               .Width = 0.125f,
               .Thickness = 0.035f,
               .Outline = {{0, 0.5f}, {0.55f, 1}, {0.85f, 0.76f}, {1, 0.1f}},
               .Tint = Tint::White,
               .Bones = piece.AddSwinging(side > 0 ? "L" : "R", path, 2),
               .Outside = {0, 0, 1},
               .Hug = 0,
               .Rows = 7};
    piece.Shape.Add(ear);
    // The strand serves again as the inner ear, drawn in by a fifth towards the middle point and
    // set 0.034 forward, so that it shows before the outer one. It keeps the bones, and both swing
    // as one.
    for (Vec3& point : ear.Path) point = Mix(point, path[1], 0.2f) + Vec3(0, 0, 0.034f);
    ear.Width = 0.06f;
    ear.Thickness = 0.012f;
    ear.Tint = Tint::Ribbon;
    ear.Rows = 5;
    ear.LineFrom = 1;
    piece.Shape.Add(ear);
  }
}

// A ring of stars that goes round.
void AddHalo(Piece& piece, Emblem) {
  constexpr int stars = 5;
  const Vec3 middle{0, 0.86f, -0.10f};
  // Ring and stars all hang on this one bone, so that a single joint moves them together.
  const int ring = piece.AddBone("ring", middle);
  piece.Shape.Tube(
      17, 3, [&](float t) { return middle + Outwards(2 * Pi * t) * 0.42f; }, [](float) { return 0.018f; },
      [&](float) { return On(ring); }, All(Tint::Gold));
  for (int i = 0; i < stars; i++) {
    const Vec3 out = Outwards(2 * Pi * i / stars);
    AddFlatEmblem(piece.Shape, Facing(middle + out * 0.43f, out), {Emblem::Star, 0.105f, true}, Tint::Gold, On(ring));
  }
  piece.Animate("idle_l", 6, [=](Marionette& pose, float turn) {
    // A whole turn ends at 360 degrees, where it began, so the movement can repeat without a jump.
    Joint& joint = pose.Turn(ring, {0, 360 * turn, 0});
    // The tilt is multiplied from the left and so comes after the spin: the ring turns within its
    // own slanted plane. The other way round, the slant itself would go round and the halo would
    // wobble.
    joint = {joint.Place + Vec3(0, 0.025f * Swell(turn, 2), 0), Quat::FromEuler({-30, 0, 8}) * joint.Turn};
  });
}

// Of a fox, pushed aside as at a fair.
void AddMask(Piece& piece, Emblem) {
  Sculpture& to = piece.Shape;
  // The places below count from the middle of the mask, which stands off the hair by 0.25 and is
  // rolled by 24 degrees.
  PlaceScope scope(to, OnHead(-48, 22, 0.25f, 24));
  to.Ball({}, {0.20f, 0.19f, 0.09f}, 6, 10, Tint::White, head);
  to.Ball({0, -0.07f, 0.10f}, {0.03f, 0.024f, 0.02f}, 3, 5, Tint::Sole, head);
  for (float side : BothSides) {
    // A cord that narrows to nothing makes a pointed ear; the thin one after it bends upwards in
    // the middle, as a narrowed eye.
    to.Cord(OnSide(side, {{0.11f, 0.10f, 0}, {0.16f, 0.30f, 0}}), {{0, 0.08f}, {1, 0}}, 3, 5, Tint::Ribbon, head);
    to.Cord(OnSide(side, {{0.04f, 0, 0.088f}, {0.09f, 0.04f, 0.08f}, {0.14f, 0.02f, 0.064f}}),
            {{0, 0.012f}, {1, 0.012f}}, 3, 3, Tint::Ribbon, head);
  }
}

// Twisted of two colours, over the brows.
void AddBrowBand(Piece& piece, Emblem) {
  // Open behind: it ends 125 degrees to each side of the front, which leaves 110 degrees at the
  // back.
  auto band = [](float t) { return OnHair(Mix(-125.0f, 125.0f, t), 13, 0.15f); };
  piece.Shape.Tube(
      19, 5, band, [](float) { return 0.052f; }, OnTheHead,
      [](int row) { return row % 2 == 0 ? Tint::White : Tint::Ribbon; });
}

void AddBeads(Piece& piece, Emblem) {
  Sculpture& to = piece.Shape;
  // The ends sink from 0.15 to -0.05, into the hair.
  auto band = [](float t) { return OverHead(t, 24, 0.15f - 0.20f * Smooth(0.34f, 0.5f, std::abs(t - 0.5f))); };
  to.Tube(
      13, 4, band, [](float) { return 0.013f; }, OnTheHead, All(Tint::Gold));
  // The outermost beads are 0.32 from the middle, just before the band starts to sink at 0.34.
  // More beads or wider steps would draw them into the hair. Large ones fall on even numbers, so
  // one hangs in the middle.
  for (int i = -4; i <= 4; i++) {
    bool isSmall = i % 2 != 0;
    to.Ball(band(0.5f + i * 0.08f), Vec3(1, 1, 1) * (isSmall ? 0.028f : 0.042f), isSmall ? 4 : 5, isSmall ? 6 : 8,
            isSmall ? Tint::Gold : Tint::Flower, head);
  }
}

void AddTiara(Piece& piece, Emblem emblem) {
  Sculpture& to = piece.Shape;
  // Uses just the part of the arc from 0.24 to 0.76, about 44 degrees to each side, so t here is
  // not the t of OverHead.
  auto band = [](float t) {
    return OverHead(Mix(0.24f, 0.76f, t), 30, 0.155f - 0.05f * Smooth(0.3f, 0.5f, std::abs(t - 0.5f)));
  };
  to.Tube(
      9, 5, band, [](float) { return 0.024f; }, OnTheHead, All(Tint::Gold));
  // 0 is left out, because the emblem stands there. The spikes lean out by 15 and 30 degrees,
  // close to the 17 and 35 of the arc beneath them, and shrink from 0.10 to 0.075.
  for (int i : {-2, -1, 1, 2}) {
    PlaceScope scope(to, At(band(0.5f + i * 0.2f)) * Turned({0, 0, 1}, i * -15.0f));
    to.Add({.Outline = {{0, 2}, {0.62f, 0.7f}, {0, -0.2f}, {-0.62f, 0.7f}},
            .Ridge = {{0, 0.7f}},
            .Size = 0.125f - 0.025f * std::abs(i),
            .Inset = 0.6f,
            .HasTwoFaces = true},
           head);
  }
  AddEmblem(to, At(band(0.5f) + Vec3(0, 0.15f, 0.02f)), {.Kind = emblem, .Size = 0.135f, .HasTwoFaces = true}, head);
}

void AddGoggles(Piece& piece, Emblem) {
  Sculpture& to = piece.Shape;
  constexpr int columns = 20;
  auto strap = [](int row, int column) {
    // Degrees of elevation from the middle of the strap, and height above the hair. The outer rows
    // lie low, at 0.05, and close the sides of the strap.
    constexpr Vec2 section[] = {{-6, 0.05f}, {-4.5f, 0.235f}, {4.5f, 0.235f}, {6, 0.05f}};
    float angle = 2 * Pi * column / columns;
    // The strap runs at 46 degrees in front, where the goggles sit at 45, and slopes down to 16
    // behind.
    return Point{OnHair(angle * engine::RadiansToDegrees, 31 + 15 * std::cos(angle) + section[row].x, section[row].y),
                 head};
  };
  to.Grid(4, columns, true, strap, All(Tint::Shoe));
  for (float side : {-1.0f, 1.0f}) {
    // 90 degrees would point the axis of the lathe straight away from the hair; the other 16 tip
    // the goggles.
    PlaceScope scope(to, OnHead(side * 20, 45, 0.18f, side * -12) * Turned({1, 0, 0}, 106));
    to.Lathe(
        {{0.15f, -0.05f}, {0.15f, 0.06f}, {0.135f, 0.085f}, {0.108f, 0.07f}, {0.06f, 0.095f}, {0, 0.10f}}, 14,
        [](int row) { return row < 3 ? Tint::Gold : Tint::Stone; }, head);
  }
}

// With the pointed ears that belong to them.
void AddHorns(Piece& piece, Emblem) {
  Sculpture& to = piece.Shape;
  // Narrows to 0, so that the horn ends in a point and needs no cap.
  static const Profile radius{{0, 0.12f}, {0.3f, 0.115f}, {0.7f, 0.062f}, {1, 0}};
  for (float side : {-1.0f, 1.0f}) {
    const std::vector<Vec3> path{{side * 0.28f, 0.42f, 0.12f},
                                 {side * 0.44f, 0.56f, 0.16f},
                                 {side * 0.51f, 0.73f, 0.16f},
                                 {side * 0.42f, 0.92f, 0.12f}};
    to.Tube(
        9, 9, [&](float t) { return Along(path, t); }, radius, OnTheHead,
        [](int row) { return row == 3 || row == 5 ? Tint::Second : Tint::Ribbon; });
    to.Add(Strand{.Path = {{side * 0.46f, -0.17f, 0.10f}, {side * 0.66f, -0.12f, 0.11f}, {side * 0.86f, 0.03f, 0.05f}},
                  .Width = 0.092f,
                  .Thickness = 0.04f,
                  .Outline = {{0, 0.7f}, {0.4f, 1}, {1, 0}},
                  .Tint = Tint::Skin,
                  .Outside = {0, 0, 1},
                  .Hug = 0,
                  .Rows = 6});
  }
}

// One row of the table. The anchor gives both the name and the place at which the piece is
// fastened; Make fills the piece and is free to ignore the emblem.
struct Milliner {
  HeadDress Kind;
  const char* Name;
  characters::Anchor Anchor;
  void (*Make)(Piece&, Emblem);
};

// A kind needs its row here before it can be worn, for MakeHeadDress uses the row it finds as it
// is. The order of the rows does not matter, since they are found by kind.
constexpr Milliner milliners[] = {
    {HeadDress::Clip, "clip", Anchor::TopL, AddClip},
    {HeadDress::Beads, "beads", Anchor::TopC, AddBeads},
    {HeadDress::Hat, "hat", Anchor::TopR, hats::AddTopHat},
    {HeadDress::Flowers, "flowers", Anchor::TopR, AddFlowers},
    {HeadDress::WitchHat, "witch_hat", Anchor::TopC, hats::AddWitchHat},
    {HeadDress::Tiara, "tiara", Anchor::FrontC, AddTiara},
    {HeadDress::BigBow, "big_bow", Anchor::BackUc, AddBigBow},
    {HeadDress::Beret, "beret", Anchor::TopC, hats::AddBeret},
    {HeadDress::Goggles, "goggles", Anchor::FrontC, AddGoggles},
    {HeadDress::Horns, "horns", Anchor::HeadC, AddHorns},
    {HeadDress::StrawHat, "straw_hat", Anchor::TopC, hats::AddStrawHat},
    {HeadDress::Cap, "cap", Anchor::TopC, hats::AddCap},
    {HeadDress::NightCap, "night_cap", Anchor::TopC, hats::AddNightCap},
    {HeadDress::BakersHat, "bakers_hat", Anchor::TopC, hats::AddBakersHat},
    {HeadDress::Headband, "headband", Anchor::TopC, AddHeadband},
    {HeadDress::Earmuffs, "earmuffs", Anchor::HeadC, AddEarmuffs},
    {HeadDress::Glasses, "glasses", Anchor::GrassC, AddGlasses},
    {HeadDress::Crescent, "crescent", Anchor::TopR, AddCrescent},
    {HeadDress::RabbitEars, "rabbit_ears", Anchor::TopC, AddRabbitEars},
    {HeadDress::Wreath, "wreath", Anchor::FrontC, AddWreath},
    {HeadDress::Crown, "crown", Anchor::TopC, hats::AddCrown},
    {HeadDress::Halo, "halo", Anchor::TopC, AddHalo},
    {HeadDress::Mask, "mask", Anchor::SideR, AddMask},
    {HeadDress::BrowBand, "brow_band", Anchor::FrontC, AddBrowBand},
};

}  // namespace

// Places count from the middle of the head, so a place is also the direction away from it and is
// given to Facing twice. The roll is multiplied last and turns around that direction.
Mat4 OnHead(float azimuth, float elevation, float above, float roll) {
  const Vec3 place = OnHair(azimuth, elevation, above);
  return Facing(place, place) * Turned({0, 0, 1}, roll);
}

Piece MakeHeadDress(HeadDress kind, Emblem emblem) {
  const Milliner& milliner = *std::ranges::find(milliners, kind, &Milliner::Kind);
  Piece piece(milliner.Name, PlaceOf(milliner.Anchor).Name, PlaceOf(milliner.Anchor).Place);
  milliner.Make(piece, emblem);
  return piece;
}

Piece MakeDrowsiness() {
  Piece piece("ex_drowsy", "", HeadJoint);
  Sculpture& to = piece.Shape;
  AddEmblem(to, At({-0.66f, 0.66f, 0.30f}) * Turned({0, 0, 1}, 14), {Emblem::Cloud, 0.22f, true}, head);
  AddFlatEmblem(to, At({-0.80f, 0.90f, 0.27f}), {Emblem::Moon, 0.14f, true}, Tint::Trim, head);
  // Two letters Z, the higher one larger.
  for (auto [place, size] : {std::pair(Vec3(0.62f, 0.50f, 0.34f), 0.07f), {{0.82f, 0.74f, 0.34f}, 0.11f}}) {
    PlaceScope scope(to, At(place) * Turned({0, 0, 1}, -14) * Sized(size));
    // The bars lie at y 1 and -1, and the cord joins them from the lower left to the upper right.
    // Written in units of the letter, they get their size from the scope.
    for (float y : BothSides) to.Box({0, y, 0}, {1, 0.24f, 0.2f}, Tint::Trim, head, 0.1f);
    to.Cord({{-0.8f, -0.9f, 0}, {0.8f, 0.9f, 0}}, {{0, 0.24f}, {1, 0.24f}}, 2, 5, Tint::Trim, head);
  }
  to.Ball({0.085f, -0.275f, 0.47f}, {0.075f, 0.07f, 0.07f}, 6, 10, Tint::Second, head);  // a bubble at her nose
  return piece;
}

}  // namespace characters
