/*
 * Models, colours and moves one creature out of bones and simple solids. The constructor lays down
 * the bones and keeps their numbers; the Add methods hang balls, tubes, grids and spikes on those
 * numbers, and PoseLimbs turns the same bones for a given bearing. Trunk, belly and back spikes
 * read one girth profile and one rule for weights, so they swell and bend together. TheDrake hands
 * out the shared instance.
 */
#include "tools/characters/creatures/Modeller.h"
#include "tools/characters/motion/MotionNames.h"
#include "tools/characters/shaping/Emblems.h"
#include "tools/characters/shaping/Ornaments.h"

namespace characters {

namespace {

// A plump young dragon.
class Drake : public Creature {
public:
  Drake();
  Sculpture Sculpt() const override;
  std::vector<Skin> Skins() const override;
  Bearings Attack() const override;

private:
  void PoseLimbs(Marionette& pose, const Bearing& bearing, const Beat& beat) const override;
  // A share of 0, at 0.65, means the hips and 1, at 1.15, the chest; 0.9 lies halfway. The share
  // is not limited here: a height of 1.50 passes 1.7 on to Between.
  Influence TrunkBones(float height) const { return Between(Hips, Chest, (height - 0.65f) / 0.5f); }
  void AddTrunk(Modeller& skin) const;
  void AddBelly(Modeller& skin) const;
  void AddHead(Modeller& skin) const;
  void AddLimbs(Modeller& skin, int side) const;
  void AddWing(Modeller& skin, int side) const;
  void AddTail(Modeller& skin) const;

  // Static, because the constructor reads it for the arguments of the base class, before the
  // fields of a Drake exist.
  static constexpr Egg skull{{0, 1.80f, 0.12f}, {0.66f, 0.56f, 0.58f}};
  int _jaw;
  std::vector<int> _arms, _wings, _wingTips, _tail;
};

const std::vector<Vec3> tailPath{
    {0, 0.50f, -0.30f}, {0, 0.30f, -0.78f}, {0.12f, 0.38f, -1.20f}, {0.26f, 0.78f, -1.40f}};
// Of the trunk, by height.
const Profile girth{{0.14f, 0},     {0.19f, 0.27f}, {0.36f, 0.49f}, {0.62f, 0.58f},
                    {0.95f, 0.49f}, {1.25f, 0.35f}, {1.50f, 0.28f}};

Drake::Drake()
    : Creature({.Name = "drake",
                .Kind = "Drake",
                .List = "Drake",
                .Owner = "eu03",
                .Idle = motions::BattleIdle,
                .Number = "21030101",
                .Head = {skull.Middle, 0.68f},
                .Body = {{0, 0.66f, 0}, 0.64f}}) {
  // Parents come first: the wing tips below take the numbers in _wings as their parents, one for a
  // side, while both arms and both wings hang on the chest.
  AddSpine({0, 0.55f, 0}, {0, 0.90f, 0}, {0, 1.36f, 0.04f});
  _jaw = Add("jaw", Head, {0, 1.52f, 0.26f});
  // The angles must match those of the eyes in AddHead, 31 and 6, so that the eye bones sit where
  // the eyes are drawn.
  AddEyes(skull.On(31, 6).Translation());
  _arms = AddPair("arm", {Chest}, {0.30f, 1.10f, 0.14f});
  AddFeet("foot", {0.40f, 0.46f, 0.02f}, {0.44f, 0, 0.20f});
  _wings = AddPair("wing", {Chest}, {0.20f, 1.12f, -0.30f});
  _wingTips = AddPair("wing_tip", _wings, {0.86f, 1.52f, -0.50f});
  _tail = AddChain("tail", Hips, tailPath, 4);
}

void Drake::AddTrunk(Modeller& skin) const {
  // The girth is 0 at 0.14, which closes the trunk below. Its open top at 1.50 is hidden inside
  // the skull, which reaches down to 1.24.
  constexpr float heights[] = {0.14f, 0.16f, 0.21f, 0.30f, 0.44f, 0.62f, 0.80f, 1.0f, 1.25f, 1.50f};
  constexpr int columns = 22;
  // Angle 0 faces forwards. The ring is closed, so the angle is divided by the number of columns
  // and column 22 would be column 0 again; the open grid of the belly divides by one less.
  auto shape = [&](int row, int column) {
    float y = heights[row], angle = 2 * Pi * column / columns;
    Point point{{std::sin(angle) * girth(y), y, std::cos(angle) * girth(y)}, TrunkBones(y), Smooth(1.1f, 0.2f, y)};
    point.Look.Light = -1.4f * Smooth(1.05f, 1.3f, y);  // the head's shadow
    return point;
  };
  skin.Grid(std::size(heights), columns, true, shape, [](int) { return Tint::Dress; });
  for (float y : {1.22f, 0.98f, 0.74f}) {
    Vec3 root{0, y, 0.05f - girth(y)};
    skin.AddSpike({root, root + Vec3(0, 0.05f, -0.13f), root + Vec3(0, 0.13f, -0.24f)}, 0.10f, Tint::Glove,
                  TrunkBones(y));
  }
}

// Plates, each with a line of shade below it.
void Drake::AddBelly(Modeller& skin) const {
  static const Profile width{{0.22f, 22}, {0.36f, 40}, {0.65f, 46}, {1.0f, 42}, {1.34f, 34}};
  constexpr int plates = 5, columns = 9;
  constexpr float rows[] = {0, 0.10f, 0.16f, 0.6f, 1};
  for (int plate = 0; plate < plates; plate++) {
    auto shape = [&](int row, int column) {
      // Row 3 of plate 2 gives (2 + 0.6) / 5 = 0.52 of the way, a height of about 0.80. The last
      // row of a plate and the first of the next share a height but not their points, so the light
      // can jump from 0.25 to -1.3 between them.
      float y = Mix(0.22f, 1.34f, (plate + rows[row]) / plates), across = column * 2.0f / (columns - 1) - 1;
      // Lies 0.016 outside the trunk, which would otherwise cover the plates or flicker through
      // them.
      float angle = Radians(width(y) * across), radius = girth(y) + 0.016f;
      Point point{{std::sin(angle) * radius, y, std::cos(angle) * radius}, TrunkBones(y)};
      point.Look = {.Light = (row < 2 ? -1.3f : 0.25f) - 1.4f * Smooth(1.05f, 1.3f, y), .Line = 0};
      return point;
    };
    skin.Grid(std::size(rows), columns, false, shape, [](int) { return Tint::Flower; });
  }
}

void Drake::AddHead(Modeller& skin) const {
  const Influence head = On(Head), jaw = On(_jaw);
  // An index, because the list of points may move as it grows. The change below reaches to the end
  // of the list, so it has to come before the jaw is added.
  size_t first = skin.Points().size();
  skin.Ball(skull.Middle, skull.Radii, 15, 24, Tint::Dress, head);
  skin.Ball({0, 1.615f, 0.60f}, {0.37f, 0.185f, 0.30f}, 9, 16, Tint::Dress, head);
  std::ranges::for_each(skin.PointsFrom(first), [](Point& point) {
    point.Look.Light = 0.22f;
    // Both factors are needed: one picks the front, the other the lower part, and together they
    // mark the muzzle but not the brow.
    point.Tip = Smooth(0.55f, 0.95f, point.Place.z) * Smooth(1.85f, 1.65f, point.Place.y);
  });
  skin.Ball({0, 1.475f, 0.52f}, {0.32f, 0.135f, 0.31f}, 7, 14, Tint::Flower, jaw);
  skin.Ball({0, 1.545f, 0.55f}, {0.25f, 0.075f, 0.23f}, 5, 10, Tint::Skin, jaw);  // the tongue
  for (int side = 0; side < 2; side++) {
    float x = SignOf(side);
    skin.AddEye(skull.On(x * 31, 6), Eyes[side], Irises[side]);
    skin.AddSpot(skull.On(x * 53, -13), {}, {0.105f, 0.060f, 0.020f}, Tint::Skin, Head);
    skin.AddSpot(At({x * 0.115f, 1.705f, 0.842f}) * Turned({1, 0, 0}, -40), {}, {0.026f, 0.017f, 0.014f}, Tint::Sole,
                 Head);
    skin.AddSpike({{x * 0.20f, 1.54f, 0.79f}, {x * 0.20f, 1.49f, 0.805f}, {x * 0.195f, 1.43f, 0.81f}}, 0.042f,
                  Tint::White, head);
    skin.AddSpike({{x * 0.30f, 2.22f, 0.08f}, {x * 0.42f, 2.46f, 0.02f}, {x * 0.40f, 2.70f, -0.12f}}, 0.125f,
                  Tint::Glove, head);
    for (float lift : {0.0f, 1.0f}) {  // fins for ears
      Vec3 root{x * 0.58f, 1.84f + 0.08f * lift, 0};
      Vec3 way{x * 0.36f, 0.02f + 0.22f * lift, -0.10f};
      skin.AddSpike({root, root + way * 0.5f, root + way + Vec3(0, 0.04f, 0)}, 0.10f, Tint::Ribbon, head);
    }
  }
  AddEmblem(skin, skull.On(0, 36) * At({0, 0, 0.02f}), {Emblem::Star, 0.125f}, head);
}

void Drake::AddLimbs(Modeller& skin, int side) const {
  const float x = SignOf(side);
  const Influence leg = On(Feet[side]), arm = On(_arms[side]);
  size_t first = skin.Points().size();
  skin.Ball({x * 0.42f, 0.38f, 0.04f}, {0.25f, 0.29f, 0.30f}, 8, 12, Tint::Dress, leg);
  skin.Ball({x * 0.44f, 0.11f, 0.22f}, {0.19f, 0.11f, 0.29f}, 7, 12, Tint::Dress, leg);
  std::ranges::for_each(skin.PointsFrom(first), [](Point& point) { point.Tip = Smooth(0.7f, 0.1f, point.Place.y); });
  for (float toe : {-1.0f, 0.0f, 1.0f}) {
    Vec3 root{x * 0.44f + toe * 0.095f, 0.085f, 0.46f - 0.045f * std::abs(toe)};
    skin.AddSpike({root, root + Vec3(0, -0.01f, 0.06f), root + Vec3(0, -0.04f, 0.12f)}, 0.048f, Tint::White, leg);
  }
  static const Profile radius{{0, 0.12f}, {0.5f, 0.105f}, {0.8f, 0.11f}, {0.93f, 0.08f}, {1, 0}};
  Vec3 shoulder = (*this)[_arms[side]];
  std::vector<Vec3> path{shoulder, shoulder + Vec3(x * 0.17f, -0.11f, 0.16f),
                         shoulder + Vec3(x * 0.13f, -0.14f, 0.40f)};
  // Easing t crowds the rings towards the hand: 0.5 becomes 0.75 and 0.875 becomes 0.98, which
  // rounds the closing end. Path and radius need the same easing to stay matched.
  skin.Tube(
      9, 10, [&](float t) { return Along(path, 1 - (1 - t) * (1 - t)); },
      [&](float t) { return radius(1 - (1 - t) * (1 - t)); }, [&](float) { return arm; },
      [](int) { return Tint::Dress; });
}

// A skin with a scalloped edge, spread from the wrist.
void Drake::AddWing(Modeller& skin, int side) const {
  const float x = SignOf(side);
  const std::vector<int> bones{_wings[side], _wingTips[side]};
  const Vec3 root = (*this)[bones[0]], wrist = (*this)[bones[1]], tip = wrist + Vec3(x * 0.58f, -0.12f, -0.10f);
  const std::vector<Vec3> edge{tip, wrist + Vec3(x * 0.36f, -0.50f, -0.08f), wrist + Vec3(0, -0.66f, 0),
                               root + Vec3(0, -0.22f, -0.04f)};
  // Measured from the middle of the body, so it serves both wings: 0.45 gives 0, the wrist at 0.86
  // about 0.91.
  auto carried = [&](Vec3 place) { return Between(bones[0], bones[1], (std::abs(place.x) - 0.45f) / 0.45f); };
  constexpr int rows = 4, columns = 16;
  // Two sheets, front and back. The columns run the other way for one of them, and the choice
  // swaps on the mirrored wing, so that the two sheets face opposite ways.
  for (float face : {1.0f, -1.0f}) {
    auto shape = [&](int row, int column) {
      float t = static_cast<float>(face * x > 0 ? column : columns - 1 - column) / (columns - 1);
      // The scallop is 0 at t = 0, 1/3, 2/3 and 1, where the edge keeps its full reach, and 1
      // midway between, where it is drawn in by 20%. With 16 columns the two inner points fall on
      // columns 5 and 10.
      float out = static_cast<float>(row) / (rows - 1), scallop = std::abs(std::sin(3 * Pi * t));
      Vec3 place = Mix(Mix(wrist, root, Smooth(0.7f, 1, t)), Along(edge, t), out * (1 - 0.20f * scallop));
      // The sine is 0 at the edge, so the sheets meet there and stand apart further in.
      place.z += face * 0.022f * std::sin(Pi * std::min(out + 0.2f, 1.0f));
      Point point{place, carried(place)};
      point.Look.Light = 0.5f - 1.5f * Smooth(0.45f, 0, scallop);
      return point;
    };
    skin.Grid(rows, columns, false, shape, [](int) { return Tint::Ribbon; });
  }
  const std::vector<Vec3> arm{root, wrist + Vec3(0, 0.02f, 0), tip};
  skin.Tube(
      10, 8, [&](float t) { return Along(arm, t); }, [](float t) { return t < 1 ? Mix(0.075f, 0.032f, t) : 0; },
      [&](float t) { return carried(Along(arm, t)); }, [](int) { return Tint::Dress; });
  skin.AddSpike({wrist, wrist + Vec3(0, 0.10f, 0), wrist + Vec3(-x * 0.04f, 0.19f, 0)}, 0.045f, Tint::Glove,
                carried(wrist));
}

void Drake::AddTail(Modeller& skin) const {
  static const Profile radius{{0, 0.33f}, {0.33f, 0.21f}, {0.7f, 0.11f}, {1, 0.04f}};
  // The hips lead the chain, so that the root of the tail bends out of the trunk. With the factor
  // 1.1 the share reaches 1 at a t of about 0.91, before the tip.
  std::vector<int> bones = _tail;
  bones.insert(bones.begin(), Hips);
  size_t first = skin.Points().size();
  skin.Tube(
      13, 12, [](float t) { return Along(tailPath, t); }, radius, [&](float t) { return OnChain(bones, t * 1.1f); },
      [](int) { return Tint::Dress; });
  std::ranges::for_each(skin.PointsFrom(first),
                        [](Point& point) { point.Tip = 0.4f + Smooth(-0.4f, -1.3f, point.Place.z); });
  Mat4 at = At(tailPath.back() + Vec3(0.03f, 0.13f, -0.02f)) * Turned({0, 1, 0}, 40);
  AddEmblem(skin, at, {.Kind = Emblem::Star, .Size = 0.23f, .HasTwoFaces = true}, On(bones.back()));
}

Sculpture Drake::Sculpt() const {
  Modeller skin;
  AddTrunk(skin);
  AddBelly(skin);
  AddHead(skin);
  for (int side : {0, 1}) {
    AddLimbs(skin, side);
    AddWing(skin, side);
  }
  AddTail(skin);
  return skin;
}

// The second one is the sleepyhead of the story, with his nightcap and a lamp of his own.
std::vector<Creature::Skin> Drake::Skins() const {
  const Colors colors{
      .Dress = 0x4FB8B0, .Hem = 0x9BE3C8, .Ribbon = 0xB48CF0, .Stone = 0xE0C8FF, .Glove = 0xFFC95A, .Skin = 0xFF98AC};
  Colors sleepy = colors;
  sleepy.Dress = 0x3C9CA4;
  sleepy.Hem = 0x78D0C8;
  // A piece counts its own bones, so On(0) below is a bone of the cap or the lamp, not of the
  // creature. The places are still those of the creature.
  Piece cap("night_cap", "Head", (*this)[Head]), lamp("lamp", "Chest", (*this)[Chest]);
  const std::vector<Vec3> path{
      {0, 2.26f, 0.04f}, {0, 2.62f, 0}, {0.16f, 2.92f, 0.02f}, {0.52f, 2.92f, 0.1f}, {0.72f, 2.66f, 0.16f}};
  cap.Shape.Tube(
      11, 12, [&](float t) { return Along(path, t); }, Profile{{0, 0.34f}, {0.4f, 0.19f}, {1, 0.03f}},
      [](float) { return On(0); }, [](int row) { return row % 2 == 0 ? Tint::White : Tint::Ribbon; });
  cap.Shape.Ball(path.back(), {0.12f, 0.12f, 0.12f}, 6, 8, Tint::White, On(0));
  AddLantern(lamp.Shape, At({0, 1.26f, 0.62f}) * Sized(0.5f), On(0));
  return {{"eu_dra01", colors}, {"eu_dra02", sleepy, {cap, lamp}}};
}

void Drake::PoseLimbs(Marionette& pose, const Bearing& bearing, const Beat& beat) const {
  pose.Turn(_jaw, {bearing.Jaw, 0, 0});
  for (size_t i = 0; i < _tail.size(); i++) {
    // The first bone takes back 0.7 of the pitch of the hips: at 30 degrees it turns by -21, so
    // the tail is thrown about less than the body. The offset of 0.1 from bone to bone makes the
    // wag travel along the tail.
    pose.Turn(_tail[i], {i == 0 ? -0.7f * bearing.Hips.x : 0, 0.55f * bearing.Wag * beat(1.6f, 0.1f * i), 0});
  }
  for (int side : {0, 1}) {
    pose.Turn(_arms[side], ForSide(side, {-bearing.Arms - 3 * beat(2.4f), 0.4f * bearing.Arms, 0}));
    // The tip has the same beat with an offset of 0.14, so the wing bends instead of flapping like
    // a board.
    const float root = bearing.Flutter * beat(0.6f), tip = bearing.Flutter * beat(0.6f, 0.14f);
    pose.Turn(_wings[side], ForSide(side, {0, -0.6f * root, bearing.Wings + root}));
    pose.Turn(_wingTips[side], ForSide(side, {0, -0.6f * tip, 0.3f * bearing.Wings + tip}));
  }
}

// A butt with the head.
Bearings Drake::Attack() const {
  const Bearing drawn{.Shift = {0, -0.10f, -0.18f}, .Hips = {-10, 0, 0}, .Head = {14, 0, 0}, .Eyes = 0.6f, .Wings = 30};
  const Bearing butting{.Shift = {0, 0.24f, 0.85f},
                        .Hips = {30, 0, 0},
                        .Chest = {6, 0, 0},
                        .Head = {6, 0, 0},
                        .Eyes = 0,
                        .Arms = -30,
                        .Wings = -16,
                        .Legs = -28,
                        .Airborne = 1};
  return {{{0, {}},
           {0.36f, drawn},
           {0.48f, drawn},
           {0.66f, butting},
           {1.0f, Flying(0.36f, 0)},
           {1.32f, Crouched},
           {1.6f, {}}}};
}

}  // namespace

const Creature& TheDrake() {
  // Built at the first call and kept to the end of the program, which suits the motions, since
  // they point to it. Call it after start-up: the constructor reads tailPath, a global of this
  // file that has to be filled by then.
  static const Drake drake;
  return drake;
}

}  // namespace characters
