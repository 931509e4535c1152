/*
 * Builds a floating globe with a painted face, a ring, a hat, loose hands and pendants. The face
 * is not modelled: Faces has PaintMoods draw it, and Sculpt makes room for the drawing on the
 * front of the globe with AddDrawnEgg. The constructor adds bones for ring, hands and pendants,
 * Sculpt hangs the solids on them and PoseLimbs swings them. TheOmnis gives out the shared
 * instance.
 */
#include "tools/characters/creatures/DrawnFaces.h"
#include "tools/characters/creatures/Modeller.h"
#include "tools/characters/shaping/Emblems.h"
#include "tools/characters/shaping/Ornaments.h"

namespace characters {

namespace {

// A little planet that watches the stars with one great eye. Its hands float beside it.
class Omnis : public Creature {
public:
  Omnis();
  Sculpture Sculpt() const override;
  std::vector<Skin> Skins() const override;
  std::vector<content::Picture> Faces() const override;
  Bearings Attack() const override;

private:
  void PoseLimbs(Marionette& pose, const Bearing& bearing, const Beat& beat) const override;

  static constexpr Egg globe{{0, 1.56f, 0}, {0.86f, 0.84f, 0.80f}};
  int _ring;
  std::vector<int> _hands, _pendants;
};

Omnis::Omnis()
    : Creature({.Name = "omnis",
                .Kind = "Omnis",
                .List = "Omnis",
                .Owner = "mb01",
                .Idle = "om-idle01_l",
                .Head = {globe.Middle, 0.88f},
                .Body = {{0, 0.9f, 0}, 0.62f},
                .Hover = 0.3f}) {
  AddSpine({0, 1.3f, 0}, {0, 1.4f, 0}, globe.Middle);
  _ring = Add("ring", Hips, {0, 0.98f, 0});
  // The bones sit far inside the hands, 0.4 against 1.24 from the middle, so a turn swings a hand
  // along a wide arc and can bring it round to the front.
  _hands = AddPair("hand", {Chest}, {0.4f, 1.5f, 0.2f});
  for (int i = 0; i < 3; i++)
    _pendants.push_back(Add("pendant_" + std::to_string(i + 1), Hips, {0.3f * (i - 1), 0.84f, 0}));
}

Sculpture Omnis::Sculpt() const {
  Modeller skin;
  skin.AddDrawnEgg(globe, Head);
  {
    // Places in this scope count from the ring bone; the hat and the hands after it use those of
    // the creature again.
    PlaceScope scope(skin, At((*this)[_ring]));
    skin.Lathe(
        {{0.92f, 0}, {1.08f, 0.04f}, {1.16f, 0.035f}, {1.28f, 0}, {1.1f, -0.05f}, {0.92f, 0}}, 28,
        [](int row) { return row == 1 ? Tint::Ribbon : Tint::Gold; }, On(_ring));
    for (int i = 0; i < 3; i++)
      skin.Ball(Outwards(2 * Pi * i / 3 + 1) * 1.12f + Vec3(0, 0.08f, 0), {0.12f, 0.12f, 0.12f}, 7, 10, Tint::Stone,
                On(_ring));
  }
  const std::vector<Vec3> hat{{-0.14f, 2.30f, 0}, {-0.24f, 2.66f, 0}, {-0.42f, 2.94f, 0}, {-0.72f, 2.96f, 0}};
  skin.Tube(
      9, 14, [&](float t) { return Along(hat, t); }, Profile{{0, 0.42f}, {0.4f, 0.22f}, {1, 0.01f}},
      [&](float) { return On(Head); }, [](int row) { return row == 0 ? Tint::Ribbon : Tint::Coat; });
  AddEmblem(skin, At(hat.back() - Vec3(0.04f, 0.08f, 0)), {Emblem::Moon, 0.15f, true}, On(Head));
  for (int side : {0, 1}) {
    const float x = SignOf(side);
    skin.Ball({x * 1.24f, 1.56f, 0.3f}, {0.17f, 0.21f, 0.11f}, 7, 12, Tint::White, On(_hands[side]));
    skin.Ball({x * 1.08f, 1.55f, 0.34f}, {0.07f, 0.10f, 0.07f}, 5, 8, Tint::White, On(_hands[side]),
              Turned({0, 0, 1}, x * 30));
    skin.Ring({x * 1.22f, 1.36f, 0.3f}, {0, 1, 0}, 0.09f, 0.14f, 0.04f, Tint::Coat, On(_hands[side]));
  }
  for (int pendant : _pendants) {
    // The middle pendant hangs lower, by 0.46 against 0.32. Testing for exactly 0 works because
    // its x comes from 0.3 * (1 - 1).
    const Vec3 top = (*this)[pendant], end = top - Vec3(0, top.x == 0 ? 0.46f : 0.32f, 0);
    skin.Cord({top, end}, {{0, 0.012f}, {1, 0.012f}}, 2, 4, Tint::Gold, On(pendant));
    AddFlatEmblem(skin, At(end), {Emblem::Star, 0.12f, true}, Tint::Gold, On(pendant));
  }
  return skin;
}

std::vector<Creature::Skin> Omnis::Skins() const {
  return {{"mb01", {.Ribbon = 0xFF8CB8, .Stone = 0x8CE4F0, .Coat = 0x4C4898}}};
}

std::vector<content::Picture> Omnis::Faces() const {
  return PaintMoods({.Top = 0x9080E8,
                     .Bottom = 0xD8B8F8,
                     .Iris = 0x38C0C8,
                     .Eyes = {{0, 0.18f}},
                     .EyeRadius = 0.44f,
                     .MouthHeight = -0.38f,
                     .Cheek = {0.56f, -0.24f}});
}

void Omnis::PoseLimbs(Marionette& pose, const Bearing& bearing, const Beat& beat) const {
  Joint& ring = pose.Turn(_ring, {10, 0, 5 * beat(2.4f)});
  // The spin is multiplied on the right, so it stays in the plane of the ring and does not carry
  // the tilt of 10 round with it.
  ring.Turn = ring.Turn * Quat::FromEuler(0, 40 * beat(4.8f), 0);
  for (int side : {0, 1})
    pose.Turn(_hands[side], ForSide(side, {0, -0.5f * bearing.Arms,
                                           0.3f * bearing.Arms + 0.8f * bearing.Flutter * beat(1.2f, 0.25f * side)}));
  // Takes back the whole pitch of the hips, so that the pendants keep hanging down. The offset
  // comes from the number of the bone, not from a count that starts at 0.
  for (int pendant : _pendants) pose.Turn(pendant, {-bearing.Hips.x, 0, bearing.Wag * beat(1.6f, 0.2f * pendant)});
}

// It claps its hands.
Bearings Omnis::Attack() const {
  // Flutter is 0 in both bearings, so that no flapping disturbs the clap. Arms at 170 turn the
  // hands by -85 about the upright axis and by 51 about the one that points ahead.
  const Bearing wide{.Shift = {0, 0.25f, -0.25f}, .Hips = {-14, 0, 0}, .Arms = -50, .Flutter = 0};
  const Bearing clapping{.Shift = {0, 0, 0.75f}, .Hips = {16, 0, 0}, .Arms = 170, .Flutter = 0};
  return {{{0, {}}, {0.4f, wide}, {0.5f, wide}, {0.68f, clapping}, {0.95f, clapping}, {1.6f, {}}}};
}

}  // namespace

const Creature& TheOmnis() {
  static const Omnis omnis;
  return omnis;
}

}  // namespace characters
