/*
 * Turns an Emblem into a Plate of fixed proportions and sets that plate into a Sculpture. PlateOf
 * picks the outline, computed or listed point by point, and with it a ridge and an inset where the
 * defaults of Plate are not used. AddFlatEmblem and AddEmblem then give it size and depth and hand
 * it to Sculpture::Add, under a PlaceScope that puts the sculpture's former place back when they
 * return. Outlines may run either way round, because the closed grid made from a plate is turned
 * outwards afterwards.
 */
#include "tools/characters/shaping/Emblems.h"

#include <ranges>

namespace characters {

namespace {

using Outline = std::vector<Vec2>;

// A radius by angle, from the top over the right.
Outline Around(int count, const std::function<float(float)>& radius) {
  // The last point stays one step short of the full turn, since a closed grid joins it to the
  // first. `radius` is called once for each point and in order, which Star depends on.
  Outline outline;
  for (int i = 0; i < count; i++) {
    float angle = 2 * Pi * i / count;
    outline.push_back(Vec2(std::sin(angle), std::cos(angle)) * radius(angle));
  }
  return outline;
}

// The radius ignores the angle and counts its calls: even ones give a tip at 1, odd ones a notch
// at 0.52. So the five tips stand 72 degrees apart, the first at the top.
Outline Star() {
  return Around(10, [i = 0](float) mutable { return i++ % 2 == 0 ? 1.0f : 0.52f; });
}

// Starts in the notch: t = 0 gives y = 13 - 5 - 2 - 1 = 5, moved up by 2 and divided by 16, about
// 0.44. Point 9 is the tip below, at (-17 + 2) / 16, about -0.94.
Outline Heart() {
  Outline outline;
  for (int i = 0; i < 18; i++) {
    float t = 2 * Pi * i / 18;
    float y = 13 * std::cos(t) - 5 * std::cos(2 * t) - 2 * std::cos(3 * t) - std::cos(4 * t);
    outline.push_back(Vec2(16 * std::pow(std::sin(t), 3.0f), y + 2) / 16);
  }
  return outline;
}

// The right half, from the top down; points on the axis count once.
Outline Symmetric(const Outline& half) {
  // The copy grows while `half` is read, so nothing is appended to the list being walked. Drop has
  // 7 points with one on the axis and becomes 13; Leaf has 7 with two on it and becomes 12.
  Outline outline = half;
  for (Vec2 point : half | std::views::reverse) {
    if (point.x > 0) outline.emplace_back(-point.x, point.y);
  }
  return outline;
}

// A sweep of 270 degrees whose outer and inner arcs share their two tips. The ridge runs midway
// between them, as the origin lies outside the narrow sickle and would pull the surface across the
// opening.
Plate Moon() {
  constexpr int count = 10;
  // `depth` is how far the arc is drawn inwards halfway along, falling to 0 at the tips: there the
  // outer radius is 1.12, the ridge 0.72 and the inner one 0.32. The absolute value matters at t =
  // 1, where the sine can round to just below 0 and a broken power of it would not be a number.
  auto arc = [](float t, float depth) {
    float angle = Radians(Mix(25.0f, -245.0f, t));
    return Vec2(std::sin(angle), std::cos(angle)) * (1.12f - depth * std::pow(std::abs(std::sin(Pi * t)), 0.9f)) +
           Vec2(0.05f, 0.08f);
  };
  Plate moon{.Outline = {}, .Ridge = {}, .Inset = 0.62f};
  for (int i = 0; i <= count; i++) moon.Outline.push_back(arc(1.0f * i / count, 0));
  // Runs back from 9 to 1 without the tips, which the outer arc has already added. That makes 11 +
  // 9 = 20 outline points and 9 on the ridge.
  for (int i = count - 1; i > 0; i--) {
    moon.Outline.push_back(arc(1.0f * i / count, 0.80f));
    moon.Ridge.push_back(arc(1.0f * i / count, 0.40f));
  }
  return moon;
}

// Each arm takes four corners, given as degrees from its own axis and a radius. The last, at 30
// degrees, is the valley halfway to the next arm, whose first corner follows at 60 - 17 = 43
// degrees.
Outline Snowflake() {
  Outline outline;
  for (int arm = 0; arm < 6; arm++) {
    for (Vec2 corner : {Vec2(-17, 0.86f), Vec2(0, 1.30f), Vec2(17, 0.86f), Vec2(30, 0.42f)}) {
      float angle = Radians(arm * 60 + corner.x);
      outline.push_back(Vec2(std::sin(angle), std::cos(angle)) * corner.y);
    }
  }
  return outline;
}

// The ridge follows the flag, the stem and the head, so that each corner rises to a point in its
// own part. The corner (0.92, 0.62), for example, goes to (0.74, 0.54), about 0.2 away, and not
// across the gap to the head.
Plate Note() {
  return {.Outline = {{0.02f, 1.25f},
                      {0.32f, 1.25f},
                      {0.58f, 0.95f},
                      {0.92f, 0.62f},
                      {0.86f, 0.08f},
                      {0.62f, 0.42f},
                      {0.34f, 0.58f},
                      {0.34f, -0.40f},
                      {0.20f, -0.78f},
                      {-0.20f, -1},
                      {-0.62f, -0.92f},
                      {-0.78f, -0.58f},
                      {-0.60f, -0.20f},
                      {-0.26f, -0.04f},
                      {0.02f, -0.06f}},
          .Ridge = {{0.18f, 1.02f},
                    {0.22f, 0.80f},
                    {0.46f, 0.76f},
                    {0.74f, 0.54f},
                    {0.16f, -0.30f},
                    {-0.10f, -0.52f},
                    {-0.30f, -0.54f}},
          .Inset = 0.66f};
}

}  // namespace

// Sizes and depths are left at their defaults here; callers set them on the result.
Plate PlateOf(Emblem emblem) {
  switch (emblem) {
    case Emblem::Star:
      return {Star()};
    case Emblem::Drop:
      return {Symmetric({{0, 1.30f},
                         {0.24f, 0.82f},
                         {0.56f, 0.36f},
                         {0.74f, -0.06f},
                         {0.72f, -0.44f},
                         {0.52f, -0.74f},
                         {0.20f, -0.90f}})};
    case Emblem::Heart:
      return {Heart()};
    case Emblem::Bell:
      return {Symmetric({{0, 0.95f},
                         {0.28f, 0.86f},
                         {0.48f, 0.58f},
                         {0.57f, 0.12f},
                         {0.68f, -0.28f},
                         {0.94f, -0.56f},
                         {0.86f, -0.74f},
                         {0.27f, -0.74f},
                         {0.17f, -0.96f}})};
    case Emblem::Leaf:
      return {Symmetric({{0, 1.25f},
                         {0.30f, 0.84f},
                         {0.58f, 0.38f},
                         {0.66f, -0.10f},
                         {0.50f, -0.54f},
                         {0.12f, -0.84f},
                         {0, -1.08f}})};
    case Emblem::Flower:
      // |cos(2.5a)| repeats every 72 degrees, which makes five petals of four points each, with
      // radii of about 1, 0.94, 0.64 and 0.94. The power below 1 keeps the petals broad and the
      // notches narrow.
      return {Around(20, [](float a) { return 0.64f + 0.36f * std::pow(std::abs(std::cos(a * 2.5f)), 0.55f); })};
    case Emblem::Moon:
      return Moon();
    case Emblem::Snowflake:
      return {Snowflake()};
    case Emblem::Butterfly:
      return {.Outline = Symmetric({{0, 0.30f},
                                    {0.36f, 0.82f},
                                    {0.86f, 1.06f},
                                    {1.22f, 0.92f},
                                    {1.14f, 0.34f},
                                    {0.62f, -0.06f},
                                    {0.90f, -0.42f},
                                    {0.78f, -0.84f},
                                    {0.36f, -0.88f},
                                    {0, -0.40f}}),
              .Inset = 0.8f};
    case Emblem::Flame:
      return {.Outline = {{0.14f, 1.22f},
                          {0.20f, 0.72f},
                          {0.42f, 0.30f},
                          {0.70f, 0.58f},
                          {0.82f, -0.04f},
                          {0.68f, -0.54f},
                          {0.28f, -0.86f},
                          {-0.28f, -0.86f},
                          {-0.68f, -0.54f},
                          {-0.82f, -0.08f},
                          {-0.68f, 0.44f},
                          {-0.44f, 0.16f},
                          {-0.32f, 0.74f}},
              .Ridge = {{0, -0.25f}}};
    case Emblem::Note:
      return Note();
    case Emblem::Cloud:
      return {.Outline = Symmetric({{0, 0.86f},
                                    {0.32f, 0.76f},
                                    {0.52f, 0.50f},
                                    {0.56f, 0.26f},
                                    {0.90f, 0.28f},
                                    {1.18f, 0.04f},
                                    {1.20f, -0.34f},
                                    {0.92f, -0.62f},
                                    {0.52f, -0.56f},
                                    {0.26f, -0.76f}}),
              .Inset = 0.8f};
    // Leaves the switch for the return below it, so that the function ends in a return on every
    // path. An emblem without a case of its own would come out as a bat too.
    case Emblem::Bat:
      break;
  }
  // One ridge point for the body and two for each wing, so that the wings are puffed along their
  // length.
  return {.Outline = Symmetric({{0, 0.36f},
                                {0.30f, 0.78f},
                                {0.40f, 0.10f},
                                {0.66f, 0.30f},
                                {0.92f, 0.92f},
                                {1.42f, 0.50f},
                                {1.62f, -0.30f},
                                {1.20f, -0.06f},
                                {0.96f, -0.56f},
                                {0.62f, -0.28f},
                                {0.34f, -0.46f},
                                {0, -0.78f}}),
          .Ridge = {{0, -0.1f}, {-0.55f, -0.06f}, {0.55f, -0.06f}, {-1.02f, 0.24f}, {1.02f, 0.24f}},
          .Inset = 0.78f};
}

void AddFlatEmblem(Sculpture& to, const Mat4& at, const Badge& badge, Tint tint, const Influence& bones) {
  PlaceScope scope(to, at);
  Plate plate = PlateOf(badge.Kind);
  plate.Size = badge.Size;
  // Two faces only mean a deeper plate here. `plate.HasTwoFaces` stays false, so the section keeps
  // its four rings, with a lower back.
  plate.Depth = badge.HasTwoFaces ? 0.2f * badge.Size : 0.005f;
  plate.Tint = plate.Rim = tint;
  // Draws the second ring in to the ridge. With a single ridge point the triangles between the
  // first two rings then have no area and are dropped, which leaves two for each outline point: 40
  // for a flower.
  plate.Inset = 0;
  to.Add(plate, bones);
}

void AddEmblem(Sculpture& to, const Mat4& at, const Badge& badge, const Influence& bones) {
  PlaceScope scope(to, at);
  Plate plate = PlateOf(badge.Kind);
  plate.Size = badge.Size;
  // The fixed part keeps small badges from going flat: a size of 0.1 gives 0.024, a size of 0.2
  // gives 0.037.
  plate.Depth = 0.011f + 0.13f * badge.Size;
  plate.HasTwoFaces = badge.HasTwoFaces;
  to.Add(plate, bones);
}

}  // namespace characters
