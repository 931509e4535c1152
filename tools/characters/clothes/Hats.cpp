/*
 * Models hats out of turned outlines, tubes and grids, in coordinates that count from the middle
 * of the head. Each function places the hat with a scope and adds its parts to the piece's shape,
 * with the emblem last; the straw hat and the nightcap ignore the emblem they are given.
 * Everything rides on bone 0 except the hanging end of the nightcap, which has swinging bones of
 * its own.
 */
#include "tools/characters/clothes/Hats.h"

#include "tools/characters/clothes/HeadDress.h"
#include "tools/characters/shaping/Ornaments.h"

namespace characters::hats {

namespace {

const Influence head = On(0);

// The rim begins under the hat at 0.36, goes out to the radius and returns above to 0.48. That is
// inside the crowns set on it, which start at 0.55 and 0.57, so no gap shows. The radius must stay
// above 0.53, or the rings would no longer follow each other inwards.
void AddBrim(Sculpture& to, float radius, Tint tint) {
  const size_t first = to.Points().size();
  constexpr int columns = 36;
  const Vec2 brim[] = {
      {0.36f, -0.01f}, {radius - 0.06f, -0.035f}, {radius, -0.02f}, {radius - 0.05f, 0}, {0.48f, 0.05f}};
  auto shape = [&](int row, int column) {
    // Three waves go around the rim. They fade out towards 0.5, so the brim stays level where the
    // crown sits, and have their full 0.045 at 0.9.
    float angle = 2 * Pi * column / columns,
          droop = 0.045f * std::cos(3 * angle + 0.6f) * Smooth(0.5f, 0.9f, brim[row].x);
    return Point{Outwards(angle) * brim[row].x + Vec3(0, brim[row].y + droop, 0), head};
  };
  to.Grid(std::size(brim), columns, true, shape, [&](int row) { return row == 1 || row == 2 ? Tint::Trim : tint; });
  // Shaded as a cone: seen from its edge, a flat brim would be all rim light.
  for (Point& point : to.PointsFrom(first))
    point.Normal = Normalize(point.Normal + Scale(point.Place, {1.4f, 0, 1.4f}));
}

// Where a hat that covers the crown has its rim.
Mat4 OnCrown(float roll, float back) {
  // Read from the right: the hat is tipped back, then rolled to a side, then lifted onto the head.
  return At({0, 0.36f, -0.07f}) * Turned({0, 0, 1}, roll) * Turned({1, 0, 0}, -back);
}

}  // namespace

void AddTopHat(Piece& hat, Emblem emblem) {
  Sculpture& to = hat.Shape;
  // OnHead points z away from the hair, but a lathe turns around y. The quarter turn about x
  // brings the two together, so that the hat stands on the hair.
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

void AddWitchHat(Piece& hat, Emblem emblem) {
  Sculpture& to = hat.Shape;
  PlaceScope scope(to, At({0, 0.385f, -0.085f}) * Turned({0, 0, 1}, 9) * Turned({1, 0, 0}, -11));
  AddBrim(to, 0.90f, Tint::Coat);
  const std::vector<Vec3> path{{0, 0.03f, 0},     {0, 0.25f, 0},     {0.03f, 0.45f, 0},
                               {0.16f, 0.61f, 0}, {0.36f, 0.63f, 0}, {0.54f, 0.52f, 0}};
  static const Profile radius{{0, 0.570f},    {0.12f, 0.520f}, {0.24f, 0.410f}, {0.4f, 0.245f},
                              {0.6f, 0.135f}, {0.8f, 0.075f},  {1, 0}};
  // The rows lie closer together in the middle, where the hat bends over. Path and radius both go
  // through this list, so a ring keeps the width meant for its place. It holds 11 values, as many
  // as the rows of the tube.
  const std::vector<float> rows{0, 0.12f, 0.24f, 0.34f, 0.43f, 0.51f, 0.59f, 0.67f, 0.76f, 0.87f, 1};
  to.Tube(
      11, 16, [&](float t) { return Along(path, Stepped(rows, t)); }, [&](float t) { return radius(Stepped(rows, t)); },
      [](float) { return head; }, [](int row) { return row == 0 ? Tint::Ribbon : Tint::Coat; });
  // Hangs just below the end of the path; seen from behind too, hence the two faces.
  AddEmblem(to, At({0.56f, 0.44f, 0}), {.Kind = Emblem::Star, .Size = 0.085f, .HasTwoFaces = true}, head);
  AddEmblem(to, Turned({0, 1, 0}, -22) * At({0, 0.20f, 0.535f}) * Turned({1, 0, 0}, -14), {emblem, 0.125f}, head);
}

void AddBeret(Piece& hat, Emblem emblem) {
  Sculpture& to = hat.Shape;
  PlaceScope scope(to, At({0.095f, 0.36f, -0.05f}) * Turned({0, 0, 1}, -18) * Turned({1, 0, 0}, -8));
  // Marks where the cloth begins, so that the sag moves these points and not the stalk, feathers
  // and emblem that come later.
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
      26, [](int row) { return row == 1 ? Tint::Ribbon : Tint::Coat; }, head);
  // Soft cloth: it sags on the side to which it leans.
  for (Point& point : to.PointsFrom(first)) point.Place += Vec3(0.04f, -0.07f, 0) * Smooth(0.45f, 0.72f, point.Place.x);
  to.Ball({0, 0.36f, 0}, {0.035f, 0.065f, 0.035f}, 4, 5, Tint::Coat, head);
  // Feathers and emblem share this place on the band, turned to one side.
  PlaceScope pin(to, Turned({0, 1, 0}, -30) * At({0, 0.12f, 0.60f}));
  for (float length : {1.0f, 0.72f}) {
    // The long feather turns by 185 - 155 = 30 degrees, the short one by about 73, so they fan out
    // from one root.
    PlaceScope feather(to, Turned({0, 0, 1}, 185 - 155 * length) * Sized(length));
    to.Add(Strand{.Path = {{0, 0, -0.01f}, {-0.03f, 0.14f, -0.01f}, {-0.01f, 0.29f, -0.04f}, {0.08f, 0.41f, -0.09f}},
                  .Width = 0.085f,
                  .Tint = Tint::White,
                  .Outside = {0, 0, 1},
                  .Rows = 6});
  }
  AddEmblem(to, At({0, 0, 0.035f}), {emblem, 0.10f}, head);
}

void AddStrawHat(Piece& hat, Emblem) {
  PlaceScope scope(hat.Shape, OnCrown(-7, 16));
  AddBrim(hat.Shape, 0.86f, Tint::Gold);
  hat.Shape.Lathe(
      {{0.55f, 0.02f}, {0.52f, 0.14f}, {0.46f, 0.25f}, {0.30f, 0.35f}, {0, 0.39f}}, 28,
      [](int row) { return row == 0 ? Tint::Ribbon : Tint::Gold; }, head);
  AddBlossom(hat.Shape, Facing({0.36f, 0.13f, 0.44f}, {0.6f, 0.3f, 0.8f}) * Sized(0.14f), Tint::Flower, head);
}

void AddCap(Piece& hat, Emblem emblem) {
  Sculpture& to = hat.Shape;
  PlaceScope scope(to, OnCrown(6, 12));
  to.Lathe(
      {{0.42f, -0.03f}, {0.605f, -0.03f}, {0.590f, 0.09f}, {0.64f, 0.21f}, {0.60f, 0.29f}, {0.3f, 0.35f}, {0, 0.36f}},
      32, [](int row) { return row == 1 ? Tint::Ribbon : Tint::Coat; }, head);
  // A flat ball serves as the peak. Its back part is hidden in the cap, and the front stands out
  // to about 0.8, past the cap's 0.6.
  to.Ball({0, -0.055f, 0.47f}, {0.43f, 0.028f, 0.36f}, 5, 14, Tint::Shoe, head, Turned({1, 0, 0}, 14));
  AddEmblem(to, At({0, 0.15f, 0.61f}) * Turned({1, 0, 0}, 14), {emblem, 0.10f}, head);
}

void AddNightCap(Piece& hat, Emblem) {
  Sculpture& to = hat.Shape;
  const Mat4 at = OnCrown(8, 14);
  std::vector<Vec3> path{{0, 0.05f, 0},      {0, 0.30f, 0},          {-0.16f, 0.53f, 0},
                         {-0.54f, 0.48f, 0}, {-0.76f, 0.14f, 0.04f}, {-0.80f, -0.16f, 0.08f}};
  // The path is moved by hand because the swinging bones are made from the same points and must
  // lie where the tube does.
  for (Vec3& point : path) point = at.Point(point);
  const std::vector<int> bones = hat.AddSwinging("tip", {path[3], path[4], path[5]}, 2);
  static const Profile radius{{0, 0.54f}, {0.2f, 0.46f}, {0.4f, 0.26f}, {0.7f, 0.12f}, {1, 0.03f}};
  // The way along the chain is 0 at the middle of the tube and 1 at t 0.9, so the swinging belongs
  // to the loose end.
  to.Tube(
      12, 14, [&](float t) { return Along(path, t); }, radius,
      [&](float t) { return OnChain(bones, (t - 0.5f) * 2.5f); },
      [](int row) { return row % 3 == 2 ? Tint::Second : Tint::Dress; });
  to.Ball(path.back(), {0.11f, 0.11f, 0.11f}, 6, 8, Tint::White, On(bones.back()));
  // Opened only now: tube and ball use the path that is already moved, and a scope around them
  // would move them twice.
  PlaceScope scope(to, at);
  to.Lathe({{0.45f, -0.05f}, {0.56f, -0.05f}, {0.60f, 0.03f}, {0.56f, 0.11f}, {0.46f, 0.12f}}, 28, All(Tint::White),
           head);
}

void AddBakersHat(Piece& hat, Emblem emblem) {
  Sculpture& to = hat.Shape;
  PlaceScope scope(to, At({-0.10f, 0.52f, -0.02f}) * Turned({0, 0, 1}, 14));
  constexpr Vec2 section[] = {{0.20f, 0.01f}, {0.315f, 0.01f}, {0.29f, 0.09f}, {0.28f, 0.17f},
                              {0.42f, 0.25f}, {0.44f, 0.37f},  {0.30f, 0.47f}, {0, 0.49f}};
  auto shape = [&](int row, int column) {
    // Above the band every third of the 21 columns is drawn in and darkened, which gives seven
    // folds: at the widest ring 0.44 becomes 0.38.
    const bool isFold = row > 3 && column % 3 == 0;
    return Point{Outwards(2 * Pi * column / 21) * (section[row].x * (isFold ? 0.87f : 1)) + Vec3(0, section[row].y, 0),
                 head,
                 0,
                 {.Light = isFold ? -0.8f : 0.2f}};
  };
  to.Grid(std::size(section), 21, true, shape, [](int row) { return row == 2 ? Tint::Ribbon : Tint::White; });
  AddEmblem(to, At({0.08f, 0.13f, 0.29f}), {emblem, 0.075f}, head);
}

void AddCrown(Piece& hat, Emblem emblem) {
  Sculpture& to = hat.Shape;
  PlaceScope scope(to, At({0.04f, 0.585f, 0.02f}) * Turned({0, 0, 1}, -7) * Turned({1, 0, 0}, 5));
  auto shape = [&](int row, int column) {
    // Peaks and gaps alternate, seven of each. The number of columns must be even, or two peaks
    // would meet where the ring closes.
    const float peak = column % 2 == 0 ? 0.34f : 0.16f;
    // The rim leans out more the higher it is: its radius is 0.342 at a peak and 0.288 in a gap.
    // The last ring goes back down inside and gives the crown an inner face.
    const Vec2 section[] = {{0.255f, -0.05f}, {0.245f, 0.05f}, {0.24f + 0.3f * peak, peak}, {0.2f, 0}};
    return Point{Outwards(2 * Pi * column / 14) * section[row].x + Vec3(0, section[row].y, 0), head};
  };
  to.Grid(4, 14, true, shape, [](int row) { return row == 0 ? Tint::Ribbon : Tint::Gold; });
  AddEmblem(to, At({0, 0.17f, 0.32f}), {emblem, 0.10f}, head);
}

}  // namespace characters::hats
