#include "tools/characters/Ornaments.h"

#include <functional>

#include "tools/characters/Head.h"

namespace characters {

namespace {

using Outline = std::vector<Vec2>;

// A radius by angle, from the top over the right.
Outline Around(int count, const std::function<float(float)>& radius) {
  Outline outline;
  for (int i = 0; i < count; i++) {
    float angle = 2 * Pi * i / count;
    outline.push_back(Vec2(std::sin(angle), std::cos(angle)) * radius(angle));
  }
  return outline;
}

Outline Star() {
  return Around(10, [i = 0](float) mutable { return i++ % 2 == 0 ? 1.0f : 0.52f; });
}

Outline Heart() {
  Outline outline;
  for (int i = 0; i < 18; i++) {
    float t = 2 * Pi * i / 18;
    float y = 13 * std::cos(t) - 5 * std::cos(2 * t) - 2 * std::cos(3 * t) - std::cos(4 * t);
    outline.push_back(Vec2(16 * std::pow(std::sin(t), 3.0f), y + 2) / 16);
  }
  return outline;
}

Outline BellShape() {
  const Outline half{{0, 0.95f},      {0.28f, 0.86f},  {0.48f, 0.58f},  {0.57f, 0.12f}, {0.68f, -0.28f},
                     {0.94f, -0.56f}, {0.86f, -0.74f}, {0.27f, -0.74f}, {0.17f, -0.96f}};
  Outline outline = half;
  for (size_t i = half.size() - 1; i > 0; i--) outline.emplace_back(-half[i].x, half[i].y);
  return outline;
}

Outline FlowerShape() {
  return Around(20, [](float a) { return 0.64f + 0.36f * std::pow(std::abs(std::cos(a * 2.5f)), 0.55f); });
}

Outline OutlineOf(Emblem emblem) {
  switch (emblem) {
    case Emblem::Star:
      return Star();
    case Emblem::Drop:
      return Around(18, [](float a) { return 0.72f + 0.55f * std::pow(std::max(0.0f, std::cos(a)), 5.0f); });
    case Emblem::Heart:
      return Heart();
    case Emblem::Bell:
      return BellShape();
    case Emblem::Leaf:
      return Around(12, [](float a) { return 1 - 0.52f * std::pow(std::abs(std::sin(a)), 0.8f); });
    case Emblem::Flower:
      break;
  }
  return FlowerShape();
}

Outline Sized(Outline outline, float size) {
  for (Vec2& point : outline) point *= size;
  return outline;
}

class PlaceScope {
public:
  PlaceScope(Sculpture& sculpture, const Mat4& at) : _sculpture(sculpture), _before(sculpture.Place()) {
    sculpture.SetPlace(_before * at);
  }
  ~PlaceScope() { _sculpture.SetPlace(_before); }

private:
  Sculpture& _sculpture;
  Mat4 _before;
};

void AddLoop(Sculpture& to, float side, const Influence& bones) {
  static const Profile height{{0, 0.07f},     {0.12f, 0.14f}, {0.38f, 0.34f}, {0.72f, 0.50f},
                              {0.90f, 0.42f}, {0.97f, 0.24f}, {1, 0}};
  static const Profile depth{{0, 0.12f}, {0.5f, 0.22f}, {0.9f, 0.14f}, {1, 0}};
  auto shape = [&](int row, int column) {
    float t = std::sin(Pi / 2 * row / 5), angle = 2 * Pi * (column + 0.25f) / 7;
    float crease = 1 - 0.22f * std::exp(-std::pow(std::sin(angle) / 0.35f, 2.0f)) * (1 - t);
    Point point{{side * (t * 0.95f + 0.04f), std::sin(angle) * height(t), std::cos(angle) * depth(t) * crease}, bones};
    point.Look.Light = -0.45f * (1 - Smooth(0, 0.35f, t));
    return point;
  };
  to.Grid(6, 7, true, shape, [](int) { return Tint::Ribbon; });
}

Strand TailOf(const Bow& bow, float side, const Influence& bones) {
  Strand tail;
  tail.Path = {{side * 0.03f, -0.05f, -0.02f},
               {side * 0.20f, -0.45f * bow.Tail, bow.Lean * 0.80f},
               {side * 0.34f, -0.95f * bow.Tail, bow.Lean - 0.02f}};
  tail.Width = 0.17f;
  tail.Thickness = 0.045f;
  tail.Tint = Tint::Ribbon;
  tail.Hug = 0;
  tail.Outside = {0, 0, 1};
  tail.Rows = 4;
  tail.Outline = {{0, 0.4f}, {0.5f, 0.8f}, {0.9f, 1.05f}, {1, 0.9f}};
  const std::vector<int>& own = bow.Tails[side > 0 ? 0 : 1];
  tail.Bones = own.empty() ? std::vector<int>{bones.Bones[0]} : own;
  return tail;
}

// On the hair, looking out of the head.
Mat4 OnHead(float azimuth, float elevation, float above, float roll) {
  Vec3 place = OnHair(azimuth, elevation, above), out = Normalize(place);
  Vec3 across = Normalize(Cross(Vec3(0, 1, 0), out));
  return FromAxes(across, Cross(out, across), out, place) * Turned({0, 0, 1}, roll);
}

void AddHat(Sculpture& to, Emblem emblem, const Influence& bones) {
  PlaceScope scope(to, OnHead(-24, 62, 0.105f, 10));
  static const Profile radius{{0, 0.21f}, {0.10f, 0.215f}, {0.16f, 0.125f}, {0.9f, 0.118f}, {1, 0}};
  to.Tube(
      7, 12, [](float t) { return Vec3(0, 0, t * 0.20f - 0.02f); }, radius, [&](float) { return bones; },
      [](int row) { return row == 1 || row == 2 ? Tint::Ribbon : Tint::Dress; });
  AddEmblem(to, At({0, -0.125f, 0.07f}) * Turned({1, 0, 0}, 90), emblem, 0.05f, 0.016f, bones);
}

void AddFlower(Sculpture& to, float azimuth, float elevation, float size, float roll, const Influence& bones) {
  {
    PlaceScope scope(to, OnHead(azimuth, elevation, 0.175f, roll));
    to.Plate(Sized(FlowerShape(), size), 0.020f, Tint::Flower, Tint::Flower, bones, 0.5f);
  }
  float heart = size * 0.28f;
  to.Ball(OnHair(azimuth, elevation, 0.215f), {heart, heart, heart}, 4, 6, Tint::Gold, bones);
}

void AddBeads(Sculpture& to, const Influence& bones) {
  for (int i = -4; i <= 4; i++) {
    bool isSmall = i % 2 != 0;
    float size = isSmall ? 0.028f : 0.040f;
    to.Ball(OnHair(i < 0 ? -62 : 62, 84 - std::abs(i) * 13.0f, 0.125f), {size, size, size}, 5, 6,
            isSmall ? Tint::Gold : Tint::Flower, bones);
  }
}

}  // namespace

void AddBow(Sculpture& to, const Mat4& at, const Bow& bow, const Influence& bones) {
  PlaceScope scope(to, at * characters::Sized(bow.Size));
  for (float side : {-1.0f, 1.0f}) {
    {
      PlaceScope turned(to, Turned({0, 0, 1}, bow.Droop * side));
      AddLoop(to, side, bones);
    }
    if (bow.Tail > 0) to.Add(TailOf(bow, side, bones));
  }
  to.Ball({0, 0, 0.07f}, {0.125f, 0.175f, 0.16f}, 5, 6, Tint::Ribbon, bones);
}

void AddEmblem(Sculpture& to, const Mat4& at, Emblem emblem, float size, float depth, const Influence& bones) {
  PlaceScope scope(to, at);
  to.Plate(Sized(OutlineOf(emblem), size), depth, Tint::Stone, Tint::Gold, bones);
}

void MakeWand(Sculpture& wand, Emblem emblem) {
  const Influence hand = On(0);
  wand.Tube(
      5, 7, [](float t) { return Vec3(0, -0.42f + t * t * 0.95f, 0); }, [](float t) { return t < 0.01f ? 0 : 0.017f; },
      [&](float) { return hand; }, [](int row) { return row < 1 ? Tint::Gold : Tint::Rod; });
  wand.Ring({0, 0.50f, 0}, {0, 1, 0}, 0.018f, 0.034f, 0.014f, Tint::Gold, hand);
  wand.Ring({0, -0.36f, 0}, {0, 1, 0}, 0.016f, 0.028f, 0.010f, Tint::Gold, hand);
  AddEmblem(wand, At({0, 0.69f, 0}), emblem, 0.175f, 0.034f, hand);
  for (float side : {-1.0f, 1.0f}) {
    Strand horn;
    horn.Path = {
        {side * 0.01f, 0.50f, 0}, {side * 0.12f, 0.49f, 0}, {side * 0.205f, 0.56f, 0}, {side * 0.20f, 0.67f, 0}};
    horn.Width = 0.030f;
    horn.Thickness = 0.022f;
    horn.Tint = Tint::Gold;
    horn.Hug = 0;
    horn.Outside = {0, 0, 1};
    horn.Rows = 7;
    horn.Outline = {{0, 0.7f}, {0.5f, 1}, {1, 0}};
    wand.Add(horn);
  }
  AddBow(wand, At({0, 0.475f, 0.03f}), {.Size = 0.085f, .Tail = 1.6f}, hand);
}

void MakeHeadDress(Sculpture& to, const Character& character, const HairModel& hair) {
  const Influence head = On(0);
  if (character.Hair == HairStyle::TwinTails) {
    for (float side : {-1.0f, 1.0f}) {
      Mat4 at = At({side * 0.545f, 0.31f, 0}) * Turned({0, 1, 0}, side * 28) * Turned({0, 0, 1}, side * -38);
      AddBow(to, at, {.Size = 0.215f, .Droop = 10}, head);
    }
  }
  if (character.Hair == HairStyle::SideTail) {
    Mat4 at = At({0.42f, 0.47f, -0.12f}) * Turned({0, 1, 0}, 18) * Turned({0, 0, 1}, -42);
    AddBow(to, at, {.Size = 0.27f, .Droop = 12}, head);
  }
  for (auto& [end, bone] : hair.BraidEnds)
    AddBow(to, At(end + Vec3(0, 0.01f, 0.058f)), {.Size = 0.115f, .Tail = 0.7f}, On(bone));
  switch (character.HeadDress) {
    case HeadDress::None:
      break;
    case HeadDress::Clip:
      AddEmblem(to, OnHead(40, 36, 0.195f, -14), character.Emblem, 0.125f, 0.026f, head);
      break;
    case HeadDress::Beads:
      AddBeads(to, head);
      break;
    case HeadDress::Hat:
      AddHat(to, character.Emblem, head);
      break;
    case HeadDress::Flowers:
      AddFlower(to, -46, 36, 0.110f, 0, head);
      AddFlower(to, -63, 21, 0.072f, 20, head);
      AddFlower(to, -27, 49, 0.072f, 40, head);
      break;
  }
}

}  // namespace characters
