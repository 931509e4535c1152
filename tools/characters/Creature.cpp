/*
 * Builds a young dragon in two steps that share their measures: the constructor lays out the
 * bones, and Sculptor covers them with a skin bound to those bones. EyePlace and tailPath serve
 * both steps, so the bones stay inside what they move. Sculpt adds the trunk, belly, head, limbs,
 * wings and tail to a single Sculpture. Where a group of points needs another look, the count is
 * noted first and Since then changes the points added after it, so the order of the calls inside
 * such a method matters.
 */
#include "tools/characters/Creature.h"

#include "tools/characters/Emblems.h"

namespace characters {

namespace {

constexpr Vec3 Skull{0, 1.80f, 0.12f}, SkullRadii{0.66f, 0.56f, 0.58f};
// Built during static initialisation, like girth below, and read by the constructor of Creature,
// so a Creature must not be a static object of another source file.
const std::vector<Vec3> tailPath{
    {0, 0.50f, -0.30f}, {0, 0.30f, -0.78f}, {0.12f, 0.38f, -1.20f}, {0.26f, 0.78f, -1.40f}};
// Of the trunk, by height.
const Profile girth{{0.14f, 0},     {0.19f, 0.27f}, {0.36f, 0.49f}, {0.62f, 0.58f},
                    {0.95f, 0.49f}, {1.25f, 0.35f}, {1.50f, 0.28f}};

// On the skull, looking out of it.
Mat4 OnSkull(float azimuth, float elevation) {
  float around = Radians(azimuth), up = Radians(elevation);
  Vec3 way{std::sin(around) * std::cos(up), std::sin(up), std::cos(around) * std::cos(up)};
  // The normal of an ellipsoid isn't the direction from its middle: dividing by the radii once
  // more tilts it towards the flatter sides. Azimuth 0 and elevation 0 give the place (0, 1.80,
  // 0.70), looking along +z.
  Vec3 out = Normalize(Vec3(way.x / SkullRadii.x, way.y / SkullRadii.y, way.z / SkullRadii.z));
  // Needs an elevation short of 90 degrees either way, as at the poles the cross product has no
  // length.
  Vec3 across = Normalize(Cross(Vec3(0, 1, 0), out));
  return FromAxes(across, Cross(out, across), out, Skull + Scale(way, SkullRadii));
}

// Also the place of the eye's bone, so that an eye squeezed by its bone closes around its own
// middle.
Mat4 EyePlace(float side) { return OnSkull(side * 31, 6); }

// Good for one use: Sculpt moves the skin out at the end. It keeps a reference to the creature,
// which has to outlive it.
class Sculptor {
public:
  explicit Sculptor(const Creature& creature) : _bones(creature) {}
  Sculpture Sculpt();

private:
  // The chest's share is 0 at height 0.65, one half at 0.90, where the chest bone sits, and 1 at
  // 1.15. Between also gets values outside that range, such as -1.02 at the lowest ring.
  Influence TrunkBones(float height) const { return Between(_bones.Hips, _bones.Chest, (height - 0.65f) / 0.5f); }
  // Changes the points from that one on.
  template <class F>
  void Since(size_t first, F change) {
    std::for_each(_skin.Points().begin() + first, _skin.Points().end(), change);
  }
  // Noted before a group is added; as an index it stays good while the list grows.
  size_t Count() const { return _skin.Points().size(); }
  // A spot of plain colour: no shade, no outline.
  void AddSpot(const Mat4& at, Vec3 middle, Vec3 radii, Tint tint, int bone);
  void AddSpike(const std::vector<Vec3>& path, float radius, Tint tint, const Influence& bones);
  void AddTrunk();
  void AddBelly();
  void AddHead();
  void AddEye(int side);
  void AddLimbs(int side);
  void AddWing(int side);
  void AddTail();

  const Creature& _bones;
  Sculpture _skin;
};

// The left side lies towards +x.
float SignOf(int side) { return side == 0 ? 1 : -1; }

void Sculptor::AddSpot(const Mat4& at, Vec3 middle, Vec3 radii, Tint tint, int bone) {
  size_t first = Count();
  _skin.SetPlace(at * At(middle) * Turned({1, 0, 0}, 90));
  // The quarter turn above makes the ball's y axis point out of the surface, so the radii of y and
  // z change places here.
  _skin.Ball({}, {radii.x, radii.z, radii.y}, 5, 16, tint, On(bone));
  // Without this the parts added next would land in the place of the spot.
  _skin.SetPlace({});
  Since(first, [&](Point& point) {
    point.Look = {.Light = 1.4f, .Line = 0};
    // One normal for the whole spot, so light falls on it as on a flat disc although it is a ball.
    point.Normal = at.Direction({0, 0, 1});
  });
}

// Tapers to a point by the outline: a radius of 0.125 has become 0.10 at 0.45 of the way. The
// bones are the same along its whole length, so a spike doesn't bend.
void Sculptor::AddSpike(const std::vector<Vec3>& path, float radius, Tint tint, const Influence& bones) {
  static const Profile outline{{0, 1}, {0.45f, 0.80f}, {0.85f, 0.40f}, {1, 0}};
  _skin.Tube(
      6, 8, [&](float t) { return Along(path, t); }, [&](float t) { return radius * outline(t); },
      [&](float) { return bones; }, [&](int) { return tint; });
}

void Sculptor::AddTrunk() {
  constexpr float heights[] = {0.14f, 0.16f, 0.21f, 0.30f, 0.44f, 0.62f, 0.80f, 1.0f, 1.25f, 1.50f};
  constexpr int columns = 22;
  auto shape = [&](int row, int column) {
    float y = heights[row], angle = 2 * Pi * column / columns;
    // The last value uses Smooth with the higher edge first, so it falls with height: 1 at 0.2 and
    // below, 0 from 1.1 up.
    Point point{{std::sin(angle) * girth(y), y, std::cos(angle) * girth(y)}, TrunkBones(y), Smooth(1.1f, 0.2f, y)};
    point.Look.Light = -1.4f * Smooth(1.05f, 1.3f, y);  // the head's shadow
    return point;
  };
  _skin.Grid(std::size(heights), columns, true, shape, [](int) { return Tint::Dress; });
  for (float y : {1.22f, 0.98f, 0.74f}) {
    // The root lies 0.05 inside the back, so no gap shows where the spike leaves the skin.
    Vec3 root{0, y, 0.05f - girth(y)};
    AddSpike({root, root + Vec3(0, 0.05f, -0.13f), root + Vec3(0, 0.13f, -0.24f)}, 0.10f, Tint::Trim, TrunkBones(y));
  }
}

// Plates, each with a line of shade below it.
void Sculptor::AddBelly() {
  // Half the width in degrees around the trunk, by height.
  static const Profile width{{0.22f, 22}, {0.36f, 40}, {0.65f, 46}, {1.0f, 42}, {1.34f, 34}};
  constexpr int plates = 5, columns = 9;
  // Shares of a plate's height. The two first rows are dark and the next one is light, so the
  // shade fills the lowest tenth and fades out by 0.16.
  constexpr float rows[] = {0, 0.10f, 0.16f, 0.6f, 1};
  for (int plate = 0; plate < plates; plate++) {
    auto shape = [&](int row, int column) {
      // A plate is 1.12 / 5 = 0.224 high, so the first goes from 0.22 to 0.444, where the second
      // begins. The value of across runs from -1 to 1 over the nine columns.
      float y = Mix(0.22f, 1.34f, (plate + rows[row]) / plates), across = column * 2.0f / (columns - 1) - 1;
      float angle = Radians(width(y) * across), radius = girth(y) + 0.016f;
      Point point{{std::sin(angle) * radius, y, std::cos(angle) * radius}, TrunkBones(y)};
      // The second term is the same shadow of the head as on the trunk, so the plates darken
      // together with the skin beside them.
      point.Look = {.Light = (row < 2 ? -1.3f : 0.25f) - 1.4f * Smooth(1.05f, 1.3f, y), .Line = 0};
      return point;
    };
    _skin.Grid(std::size(rows), columns, false, shape, [](int) { return Tint::Second; });
  }
}

void Sculptor::AddHead() {
  const Influence head = On(_bones.Head), jaw = On(_bones.Jaw);
  size_t first = Count();
  _skin.Ball(Skull, SkullRadii, 15, 24, Tint::Dress, head);
  _skin.Ball({0, 1.615f, 0.60f}, {0.37f, 0.185f, 0.30f}, 9, 16, Tint::Dress, head);
  // Reaches the skull and the snout, as the jaw and the tongue are added later. The product raises
  // Tip where a point is both far forward and low, which is the front of the snout.
  Since(first, [](Point& point) {
    point.Look.Light = 0.22f;
    point.Tip = Smooth(0.55f, 0.95f, point.Place.z) * Smooth(1.85f, 1.65f, point.Place.y);
  });
  // Jaw and tongue share one bone and open together, while the snout and the teeth stay with the
  // head.
  _skin.Ball({0, 1.475f, 0.52f}, {0.32f, 0.135f, 0.31f}, 7, 14, Tint::Second, jaw);
  _skin.Ball({0, 1.545f, 0.55f}, {0.25f, 0.075f, 0.23f}, 5, 10, Tint::Shoe, jaw);  // the tongue
  for (int side = 0; side < 2; side++) {
    float x = SignOf(side);
    AddEye(side);
    AddSpot(OnSkull(x * 53, -13), {}, {0.105f, 0.060f, 0.020f}, Tint::Tights, _bones.Head);
    AddSpot(At({x * 0.115f, 1.705f, 0.842f}) * Turned({1, 0, 0}, -40), {}, {0.026f, 0.017f, 0.014f}, Tint::Sole,
            _bones.Head);
    AddSpike({{x * 0.20f, 1.54f, 0.79f}, {x * 0.20f, 1.49f, 0.805f}, {x * 0.195f, 1.43f, 0.81f}}, 0.042f, Tint::White,
             head);
    AddSpike({{x * 0.30f, 2.22f, 0.08f}, {x * 0.42f, 2.46f, 0.02f}, {x * 0.40f, 2.70f, -0.12f}}, 0.125f, Tint::Trim,
             head);
    for (float lift : {0.0f, 1.0f}) {  // fins for ears
      Vec3 root{x * 0.58f, 1.84f + 0.08f * lift, 0};
      Vec3 way{x * 0.36f, 0.02f + 0.22f * lift, -0.10f};
      AddSpike({root, root + way * 0.5f, root + way + Vec3(0, 0.04f, 0)}, 0.10f, Tint::Ribbon, head);
    }
  }
  AddEmblem(_skin, OnSkull(0, 36) * At({0, 0, 0.02f}), {Emblem::Star, 0.125f}, head);
}

// Pressed flat, its dark ground is the line of a closed eye.
void Sculptor::AddEye(int side) {
  const Mat4 at = EyePlace(SignOf(side));
  const int eye = _bones.Eyes[side];
  // The layers reach farther out one by one, to 0.038, 0.050, 0.060 and 0.068 for the large glint,
  // so each shows in front of the one before. Moving one in depth can bury it.
  AddSpot(at, {0, 0, -0.012f}, {0.146f, 0.182f, 0.050f}, Tint::Sole, eye);
  AddSpot(at, {0, -0.034f, 0.016f}, {0.112f, 0.122f, 0.034f}, Tint::Trim, eye);
  AddSpot(at, {0, 0.012f, 0.030f}, {0.088f, 0.112f, 0.030f}, Tint::Sole, eye);
  // The glints are not mirrored with the side, so both eyes catch the light from the same
  // direction.
  AddSpot(at, {-0.046f, 0.070f, 0.052f}, {0.044f, 0.050f, 0.016f}, Tint::White, eye);
  AddSpot(at, {0.050f, -0.066f, 0.048f}, {0.020f, 0.022f, 0.012f}, Tint::White, eye);
}

void Sculptor::AddLimbs(int side) {
  const float x = SignOf(side);
  const Influence leg = On(_bones.Legs[side]), arm = On(_bones.Arms[side]);
  size_t first = Count();
  _skin.Ball({x * 0.42f, 0.38f, 0.04f}, {0.25f, 0.29f, 0.30f}, 8, 12, Tint::Dress, leg);
  _skin.Ball({x * 0.44f, 0.11f, 0.22f}, {0.19f, 0.11f, 0.29f}, 7, 12, Tint::Dress, leg);
  // Placed before the claws and the arm, which therefore keep their own Tip.
  Since(first, [](Point& point) { point.Tip = Smooth(0.7f, 0.1f, point.Place.y); });
  for (float toe : {-1.0f, 0.0f, 1.0f}) {
    Vec3 root{x * 0.44f + toe * 0.095f, 0.085f, 0.46f - 0.045f * std::abs(toe)};
    AddSpike({root, root + Vec3(0, -0.01f, 0.06f), root + Vec3(0, -0.04f, 0.12f)}, 0.048f, Tint::White, leg);
  }
  static const Profile radius{{0, 0.12f}, {0.5f, 0.105f}, {0.8f, 0.11f}, {0.93f, 0.08f}, {1, 0}};
  Vec3 shoulder = _bones[_bones.Arms[side]];
  std::vector<Vec3> path{shoulder, shoulder + Vec3(x * 0.17f, -0.11f, 0.16f),
                         shoulder + Vec3(x * 0.13f, -0.14f, 0.40f)};
  // The rings crowd towards the end: halfway through, 1 - 0.5 * 0.5 = 0.75 of the arm is done.
  // That leaves more of them for rounding off the hand, and path and radius must use the same
  // formula to stay in step.
  _skin.Tube(
      9, 10, [&](float t) { return Along(path, 1 - (1 - t) * (1 - t)); },
      [&](float t) { return radius(1 - (1 - t) * (1 - t)); }, [&](float) { return arm; },
      [](int) { return Tint::Dress; });
}

// A skin with a scalloped edge, spread from the wrist.
void Sculptor::AddWing(int side) {
  const float x = SignOf(side);
  const std::vector<int>& bones = _bones.Wings[side];
  const Vec3 root = _bones[bones[0]], wrist = _bones[bones[1]], tip = wrist + Vec3(x * 0.58f, -0.12f, -0.10f);
  const std::vector<Vec3> edge{tip, wrist + Vec3(x * 0.36f, -0.50f, -0.08f), wrist + Vec3(0, -0.66f, 0),
                               root + Vec3(0, -0.22f, -0.04f)};
  // The inner bone carries points up to 0.45 from the middle and the outer one those from 0.90 on;
  // the wrist at 0.86 belongs to the outer one by about 0.91. The skin and its arm both ask here,
  // so they bend alike.
  auto carried = [&](Vec3 place) { return Between(bones[0], bones[1], (std::abs(place.x) - 0.45f) / 0.45f); };
  constexpr int rows = 4, columns = 16;
  // Two sheets, one for the front and one for the back. The columns run the other way on one of
  // them, and on the other wing, so that both sheets face outwards.
  for (float face : {1.0f, -1.0f}) {
    auto shape = [&](int row, int column) {
      float t = static_cast<float>(face * x > 0 ? column : columns - 1 - column) / (columns - 1);
      // Zero at t = 0, 1/3, 2/3 and 1 and 1 halfway between them, where the edge is drawn in by a
      // fifth. The same value darkens the lines that lead to the points.
      float out = static_cast<float>(row) / (rows - 1), scallop = std::abs(std::sin(3 * Pi * t));
      // The sheet fans out from the wrist, but beyond t = 0.7 its origin slides to the root, which
      // ties the last stretch to the body.
      Vec3 place = Mix(Mix(wrist, root, Smooth(0.7f, 1, t)), Along(edge, t), out * (1 - 0.20f * scallop));
      // The sheets bulge apart in the middle and meet at the outer edge, where out is 1 and the
      // sine is 0.
      place.z += face * 0.022f * std::sin(Pi * std::min(out + 0.2f, 1.0f));
      Point point{place, carried(place)};
      point.Look.Light = 0.5f - 1.5f * Smooth(0.45f, 0, scallop);
      return point;
    };
    _skin.Grid(rows, columns, false, shape, [](int) { return Tint::Ribbon; });
  }
  const std::vector<Vec3> arm{root, wrist + Vec3(0, 0.02f, 0), tip};
  // The radius drops to 0 at the very end, which closes the tube.
  _skin.Tube(
      10, 8, [&](float t) { return Along(arm, t); }, [](float t) { return t < 1 ? Mix(0.075f, 0.032f, t) : 0; },
      [&](float t) { return carried(Along(arm, t)); }, [](int) { return Tint::Dress; });
  AddSpike({wrist, wrist + Vec3(0, 0.10f, 0), wrist + Vec3(-x * 0.04f, 0.19f, 0)}, 0.045f, Tint::Trim, carried(wrist));
}

void Sculptor::AddTail() {
  static const Profile radius{{0, 0.33f}, {0.33f, 0.21f}, {0.7f, 0.11f}, {1, 0.04f}};
  std::vector<int> bones = _bones.Tail;
  // The list is a copy, so the creature's own chain stays as it is. With the hips in front, the
  // base of the tail follows the trunk.
  bones.insert(bones.begin(), _bones.Hips);
  size_t first = Count();
  _skin.Tube(
      13, 12, [](float t) { return Along(tailPath, t); }, radius, [&](float t) { return OnChain(bones, t * 1.1f); },
      [](int) { return Tint::Dress; });
  Since(first, [](Point& point) { point.Tip = 0.4f + Smooth(-0.4f, -1.3f, point.Place.z); });
  Mat4 at = At(tailPath.back() + Vec3(0.03f, 0.13f, -0.02f)) * Turned({0, 1, 0}, 40);
  AddEmblem(_skin, at, {.Kind = Emblem::Star, .Size = 0.23f, .HasTwoFaces = true}, On(bones.back()));
}

Sculpture Sculptor::Sculpt() {
  AddTrunk();
  AddBelly();
  AddHead();
  for (int side = 0; side < 2; side++) {
    AddLimbs(side);
    AddWing(side);
  }
  AddTail();
  // A member isn't moved by a plain return, so without std::move the whole skin would be copied.
  return std::move(_skin);
}

}  // namespace

Colors Creature::Colors() {
  // Scales and their lighter parts; belly; horns and eyes; wings; tongue; stars; cheeks.
  return {.Dress = 0x4FB8B0,
          .Hem = 0x9BE3C8,
          .Second = 0xFFF0C8,
          .Trim = 0xFFC95A,
          .Ribbon = 0xB48CF0,
          .Shoe = 0xE8607E,
          .Stone = 0xFFF2A0,
          .Tights = 0xFFA8B8};
}

Creature::Creature() {
  Hips = Add("hips", -1, {0, 0.55f, 0});
  // Pose gives the hips and the legs places of their own besides their turns.
  Edit(Hips).Slides = true;
  Chest = Add("chest", Hips, {0, 0.90f, 0});
  Head = Add("head", Chest, {0, 1.36f, 0.04f});
  Jaw = Add("jaw", Head, {0, 1.52f, 0.26f});
  for (int i = 0; i < 2; i++) {
    const float x = SignOf(i);
    const std::string suffix = i == 0 ? "_L" : "_R";
    Eyes[i] = Add("eye" + suffix, Head, EyePlace(x).Translation());
    // Pose changes the height of the eyes to close them.
    Edit(Eyes[i]).Stretches = true;
    Arms[i] = Add("upper_arm" + suffix, Chest, {x * 0.30f, 1.10f, 0.14f});
    Legs[i] = Add("thigh" + suffix, Hips, {x * 0.40f, 0.46f, 0.02f});
    Edit(Legs[i]).Slides = true;
    // A mark on the ground below the foot, at height 0.
    Edit(Add("foot_stamp" + suffix, Legs[i], {x * 0.44f, 0, 0.20f})).IsFixed = true;
    int wing = Add("wing" + suffix + "_1", Chest, {x * 0.20f, 1.12f, -0.30f});
    Wings[i] = {wing, Add("wing" + suffix + "_2", wing, {x * 0.86f, 1.52f, -0.50f})};
  }
  TailRoot = Add("tail_root", Hips, tailPath.front());
  // The chain hangs from a root of its own, so a motion can turn the root and leave the bones of
  // the chain alone.
  Tail = AddSwingingChain("tail", TailRoot, tailPath, 4);
}

Sculpture Creature::Sculpt() const { return Sculptor(*this).Sculpt(); }

}  // namespace characters
