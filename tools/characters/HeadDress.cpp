/*
 * Puts the ribbons and one head-dress on the hair. MakeHeadDress first draws the ties of the hair
 * model, whatever is worn, and then branches on the kind of head-dress. Parts are placed by a
 * PlaceScope, along OnHair and OverHead, or by plain coordinates from the middle of the head. The
 * ribbons follow the bone of their tie; all the rest hangs on bone 0 and does not swing.
 */
#include "tools/characters/Emblems.h"
#include "tools/characters/Head.h"
#include "tools/characters/Ornaments.h"

namespace characters {

namespace {

const Influence head = On(0);

// Tube asks for the bones along its length; here they are the same all the way.
Influence OnTheHead(float) { return head; }

// On the hair, looking out of the head.
Mat4 OnHead(float azimuth, float elevation, float above, float roll) {
  // The z axis points away from the middle of the head, not along the normal of the ellipsoid. A
  // place straight above the middle has no usable sideways axis, as the cross product vanishes
  // there. The roll is applied first, about that outward axis.
  Vec3 place = OnHair(azimuth, elevation, above), out = Normalize(place);
  Vec3 across = Normalize(Cross(Vec3(0, 1, 0), out));
  return FromAxes(across, Cross(out, across), out, place) * Turned({0, 0, 1}, roll);
}

// From ear to ear over the top, t 0…1, leaning forward by so many degrees.
Vec3 OverHead(float t, float lean, float above) {
  // At t = 0.5 the angle is 0 and the place is the top, tipped towards the face by the lean; the
  // ends stop 6° short of the horizon.
  float angle = Radians(Mix(-84.0f, 84.0f, t));
  return OnHair(
      Vec3(std::sin(angle), std::cos(angle) * std::cos(Radians(lean)), std::cos(angle) * std::sin(Radians(lean))),
      above);
}

void AddHat(Sculpture& to, Emblem emblem) {
  // The lathe turns about y, so a quarter turn about x makes the hat stand out of the head.
  PlaceScope scope(to, OnHead(-24, 62, 0.115f, 10) * Turned({1, 0, 0}, 90));
  to.Lathe(
      {{0, -0.03f},
       {0.20f, -0.03f},
       {0.225f, 0},
       {0.128f, 0.012f},
       {0.124f, 0.075f},
       {0.132f, 0.17f},
       {0.11f, 0.188f},
       {0, 0.19f}},
      12, [](int row) { return row == 3 ? Tint::Ribbon : Tint::Coat; }, head);
  AddEmblem(to, At({0.04f, 0.085f, 0.128f}) * Turned({0, 0, 1}, -24), {emblem, 0.068f}, head);
}

void AddFlower(Sculpture& to, float azimuth, float elevation, float size, float roll) {
  PlaceScope scope(to, OnHead(azimuth, elevation, 0.165f, roll));
  Plate flower = PlateOf(Emblem::Flower);
  flower.Size = size;
  flower.Tint = flower.Rim = Tint::Flower;
  to.Add(flower, head);
  // The heart grows with the flower and is flattened along z, which points out of the head here.
  to.Ball({0, 0, 0.022f}, Vec3(1, 1, 0.7f) * (size * 0.28f), 4, 6, Tint::Gold, head);
}

void AddBeads(Sculpture& to) {
  // The band keeps its height of 0.15 up to 0.34 from the middle and sinks to 0.05 at both ends.
  // The outermost beads sit at 0.32 from the middle, so none of them is on the sinking part.
  auto band = [](float t) { return OverHead(t, 24, 0.15f - 0.10f * Smooth(0.34f, 0.5f, std::abs(t - 0.5f))); };
  to.Tube(
      13, 4, band, [](float) { return 0.013f; }, OnTheHead, All(Tint::Gold));
  for (int i = -4; i <= 4; i++) {
    // Comparing with 0 matters: in C++ the remainder of a negative odd number is -1, not 1. Large
    // beads fall on -4, -2, 0, 2 and 4.
    bool isSmall = i % 2 != 0;
    to.Ball(band(0.5f + i * 0.08f), Vec3(1, 1, 1) * (isSmall ? 0.028f : 0.042f), isSmall ? 4 : 5, isSmall ? 6 : 8,
            isSmall ? Tint::Gold : Tint::Flower, head);
  }
}

void AddWitchHat(Sculpture& to, Emblem emblem) {
  PlaceScope scope(to, At({0, 0.385f, -0.085f}) * Turned({0, 0, 1}, 9) * Turned({1, 0, 0}, -11));
  // The sculpture may already hold ribbons, so this marks where the brim begins. The normals below
  // are changed before the cone is added, which keeps the cone out of that loop.
  size_t first = to.Points().size();
  constexpr int columns = 24;
  constexpr Vec2 brim[] = {{0.36f, -0.01f}, {0.84f, -0.035f}, {0.90f, -0.02f}, {0.85f, 0}, {0.48f, 0.05f}};
  auto shape = [&](int row, int column) {
    // Three waves run round the brim. They start at radius 0.5, so the inner rows at 0.36 and 0.48
    // stay level where the cone stands.
    float angle = 2 * Pi * column / columns,
          droop = 0.045f * std::cos(3 * angle + 0.6f) * Smooth(0.5f, 0.9f, brim[row].x);
    return Point{Outwards(angle) * brim[row].x + Vec3(0, brim[row].y + droop, 0), head};
  };
  to.Grid(std::size(brim), columns, true, shape,
          [](int row) { return row == 1 || row == 2 ? Tint::Trim : Tint::Coat; });
  // Shaded as a cone: seen from its edge, a flat brim would be all rim light.
  for (Point& point : to.PointsFrom(first))
    point.Normal = Normalize(point.Normal + Scale(point.Place, {1.4f, 0, 1.4f}));
  const std::vector<Vec3> path{{0, 0.03f, 0},     {0, 0.25f, 0},     {0.03f, 0.45f, 0},
                               {0.16f, 0.61f, 0}, {0.36f, 0.63f, 0}, {0.54f, 0.52f, 0}};
  // The foot of the cone, at 0.545, is wider than the brim's inner rows and hides their edge.
  static const Profile radius{{0, 0.545f},    {0.12f, 0.485f}, {0.24f, 0.385f}, {0.4f, 0.245f},
                              {0.6f, 0.135f}, {0.8f, 0.075f},  {1, 0}};
  // One entry for each of the tube's 11 rows; change both together. Path and radius go through the
  // same steps, so that each ring gets the width that belongs to its place.
  const std::vector<float> rows{0, 0.12f, 0.24f, 0.34f, 0.43f, 0.51f, 0.59f, 0.67f, 0.76f, 0.87f, 1};
  to.Tube(
      11, 16, [&](float t) { return Along(path, Stepped(rows, t)); }, [&](float t) { return radius(Stepped(rows, t)); },
      OnTheHead, [](int row) { return row == 0 ? Tint::Ribbon : Tint::Coat; });
  AddEmblem(to, At({0.56f, 0.44f, 0}), {.Kind = Emblem::Star, .Size = 0.085f, .HasTwoFaces = true}, head);
  AddEmblem(to, Turned({0, 1, 0}, -22) * At({0, 0.20f, 0.535f}) * Turned({1, 0, 0}, -14), {emblem, 0.125f}, head);
}

void AddTiara(Sculpture& to, Emblem emblem) {
  auto band = [](float t) {
    // The tiara spans only the middle of the arc, from 0.24 to 0.76, and its ends dip from 0.155
    // to 0.105 towards the hair.
    return OverHead(Mix(0.24f, 0.76f, t), 30, 0.155f - 0.05f * Smooth(0.3f, 0.5f, std::abs(t - 0.5f)));
  };
  to.Tube(
      9, 5, band, [](float) { return 0.024f; }, OnTheHead, All(Tint::Gold));
  // The middle, 0, is left out for the emblem. The spikes lean outwards by 15° or 30° and shrink
  // from 0.100 to 0.075; their outline starts below the band, so no gap shows at the foot.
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

void AddBeret(Sculpture& to, Emblem emblem) {
  PlaceScope scope(to, At({0.095f, 0.36f, -0.05f}) * Turned({0, 0, 1}, -18) * Turned({1, 0, 0}, -8));
  // Taken before the lathe, so that the sagging below moves the cloth but not what the sculpture
  // held before.
  size_t first = to.Points().size();
  to.Lathe(
      {{0.38f, 0},
       {0.49f, 0},
       {0.49f, 0.04f},
       {0.565f, 0.07f},
       {0.59f, 0.135f},
       {0.54f, 0.215f},
       {0.39f, 0.285f},
       {0.19f, 0.32f},
       {0, 0.33f}},
      18, [](int row) { return row == 1 ? Tint::Ribbon : Tint::Coat; }, head);
  // Soft cloth: it sags on the side to which it leans.
  for (Point& point : to.PointsFrom(first)) point.Place += Vec3(0.04f, -0.07f, 0) * Smooth(0.45f, 0.72f, point.Place.x);
  to.Ball({0, 0.36f, 0}, {0.035f, 0.065f, 0.035f}, 4, 5, Tint::Coat, head);
  // Feathers and emblem share this place on the front of the rim. It nests in the scope of the
  // beret and so tilts with it.
  PlaceScope pin(to, Turned({0, 1, 0}, -30) * At({0, 0.12f, 0.60f}));
  for (float length : {1.0f, 0.72f}) {
    // The length also sets the angle: the full feather turns by 185 - 155 = 30°, the short one by
    // 185 - 111.6 = 73.4°, so they fan out from one root. The scope ends with each feather, before
    // the emblem is set over the roots.
    PlaceScope feather(to, Turned({0, 0, 1}, 185 - 155 * length) * Sized(length));
    to.Add(Strand{.Path = {{0, 0, -0.01f}, {-0.03f, 0.14f, -0.01f}, {-0.01f, 0.29f, -0.04f}, {0.08f, 0.41f, -0.09f}},
                  .Width = 0.085f,
                  .Tint = Tint::White,
                  .Outside = {0, 0, 1},
                  .Rows = 6});
  }
  AddEmblem(to, At({0, 0, 0.035f}), {emblem, 0.10f}, head);
}

void AddGoggles(Sculpture& to) {
  constexpr int columns = 20;
  auto strap = [](int row, int column) {
    constexpr Vec2 section[] = {{-6, 0.05f}, {-4.5f, 0.195f}, {4.5f, 0.195f}, {6, 0.05f}};
    float angle = 2 * Pi * column / columns;
    // A section holds degrees across the strap and the height above the hair; its low edges sink
    // in. The strap rides at 46° in front and falls to 16° behind. At 20° to the side it is at
    // about 45°, which is where the glasses sit.
    return Point{OnHair(angle * engine::RadiansToDegrees, 31 + 15 * std::cos(angle) + section[row].x, section[row].y),
                 head};
  };
  to.Grid(4, columns, true, strap, All(Tint::Shoe));
  for (float side : {-1.0f, 1.0f}) {
    // A quarter turn would aim the glass straight out of the head; the 16° more tip it downwards.
    PlaceScope scope(to, OnHead(side * 20, 45, 0.18f, side * -12) * Turned({1, 0, 0}, 106));
    to.Lathe(
        {{0.15f, -0.05f}, {0.15f, 0.06f}, {0.135f, 0.085f}, {0.108f, 0.07f}, {0.06f, 0.095f}, {0, 0.10f}}, 14,
        [](int row) { return row < 3 ? Tint::Gold : Tint::Stone; }, head);
  }
}

// With the pointed ears that belong to them.
void AddHorns(Sculpture& to) {
  static const Profile radius{{0, 0.12f}, {0.3f, 0.115f}, {0.7f, 0.062f}, {1, 0}};
  for (float side : {-1.0f, 1.0f}) {
    // The path starts slightly inside the ellipsoid of OnHair, so that the horn grows out of the
    // hair. The side mirrors x alone.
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

void AddTie(Sculpture& to, const HairModel::Tie& tie) {
  // The ribbon takes the bone of its tie, so it swings with the lock it holds.
  if (tie.IsBow) return AddBow(to, tie.At, {.Size = tie.Size, .Tail = 0.85f, .Droop = 10}, On(tie.Bone));
  AddHoop(to, tie.At, {tie.Size, tie.Size}, 0.042f, Tint::Ribbon, On(tie.Bone));
}

}  // namespace

void MakeHeadDress(Sculpture& to, const Character& character, const HairModel& hair) {
  for (const HairModel::Tie& tie : hair.Ties) AddTie(to, tie);
  // There is no default, so a compiler can warn when a new kind of head-dress is not handled.
  switch (character.HeadDress) {
    case HeadDress::None:
      return;
    case HeadDress::Clip:
      return AddEmblem(to, OnHead(37, 33, 0.195f, -14), {character.Emblem, 0.125f}, head);
    case HeadDress::Beads:
      return AddBeads(to);
    case HeadDress::Hat:
      return AddHat(to, character.Emblem);
    case HeadDress::Flowers:
      AddFlower(to, -46, 36, 0.110f, 0);
      AddFlower(to, -63, 21, 0.072f, 20);
      return AddFlower(to, -27, 49, 0.072f, 40);
    case HeadDress::WitchHat:
      return AddWitchHat(to, character.Emblem);
    case HeadDress::Tiara:
      return AddTiara(to, character.Emblem);
    case HeadDress::BigBow:
      AddBow(to, At({0.03f, 0.62f, -0.13f}) * Turned({1, 0, 0}, -12), {.Size = 0.40f, .Tail = 0, .Droop = 8}, head);
      return AddEmblem(to, OnHead(-48, 26, 0.195f, 14), {character.Emblem, 0.105f}, head);
    case HeadDress::Beret:
      return AddBeret(to, character.Emblem);
    case HeadDress::Goggles:
      return AddGoggles(to);
    case HeadDress::Horns:
      return AddHorns(to);
  }
}

}  // namespace characters
