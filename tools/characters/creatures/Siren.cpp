/*
 * Builds a swimmer whose trunk and tail are one tube along a single curve, with fins, hair and a
 * face added to it. The constructor sets the bones along that curve and at the places where
 * Modeller draws a face; AddBody and AddHead hang the shapes on them, and PoseLimbs moves tail,
 * flippers and ears. Skins adds pieces that bring bones and an idle of their own: floating notes
 * for one, a hat, a ring and bubbles for the other.
 */
#include "tools/characters/clothes/Hats.h"
#include "tools/characters/creatures/Modeller.h"
#include "tools/characters/motion/MotionNames.h"
#include "tools/characters/shaping/Emblems.h"
#include "tools/characters/shaping/Ornaments.h"

namespace characters {

namespace {

// A seal with a mane of waves and the tail of a fish, who swims in the air and sings.
class Siren : public Creature {
public:
  Siren();
  Sculpture Sculpt() const override;
  std::vector<Skin> Skins() const override;
  Bearings Attack() const override;

private:
  void PoseLimbs(Marionette& pose, const Bearing& bearing, const Beat& beat) const override;
  void AddBody(Modeller& skin) const;
  void AddHead(Modeller& skin) const;
  Piece Song() const;
  std::vector<Piece> Holiday() const;

  static constexpr Egg skull{{0, 2.02f, 0.10f}, {0.64f, 0.55f, 0.56f}};
  // Runs from the neck past the hips to the end of the tail. The tail bones use the points from
  // the third on and the tube uses the whole, so a changed point moves skin and bones together.
  const std::vector<Vec3> _spine{{0, 1.70f, 0},          {0, 1.20f, 0.08f},      {0, 0.76f, 0},
                                 {0.30f, 0.52f, -0.36f}, {0.80f, 0.62f, -0.56f}, {1.04f, 1.04f, -0.54f}};
  std::vector<int> _flippers, _ears, _tail;
};

Siren::Siren()
    : Creature({.Name = "siren",
                .Kind = "Siren",
                .List = "Sirens",
                .Owner = "eu01",
                .Idle = motions::BattleIdle,
                .Number = "21020101",
                .Head = {skull.Middle, 0.68f},
                .Body = {{0.1f, 0.95f, -0.1f}, 0.62f},
                .Hover = 0.24f,
                .Shadow = 0.9f}) {
  AddSpine({0, 0.95f, 0.04f}, {0, 1.28f, 0.06f}, {0, 1.60f, 0.04f});
  // Puts the bones of the eyes and the mouth where Modeller::AddFace draws them on the same skull.
  AddFace(Modeller::EyeOn(skull), Modeller::MouthOn(skull));
  _flippers = AddPair("flipper", {Chest}, {0.34f, 1.36f, 0.16f});
  _ears = AddPair("ear", {Head}, {0.56f, 2.02f, 0.06f});
  _tail = AddChain("tail", Hips, {_spine.begin() + 2, _spine.end()}, 3);
}

void Siren::AddBody(Modeller& skin) const {
  static const Profile radius{{0, 0.28f}, {0.22f, 0.47f}, {0.42f, 0.44f}, {0.62f, 0.28f}, {0.85f, 0.14f}, {1, 0.07f}};
  // One entry for each of the six points of the spine. The last bone comes twice, so that the end
  // of the tube stays stiff with it.
  const std::vector<int> bones{Chest, Hips, _tail[0], _tail[1], _tail[2], _tail[2]};
  auto tint = [](int row) { return row == 11 || row == 14 || row == 17 ? Tint::Second : Tint::Dress; };
  skin.Tube(
      21, 18, [&](float t) { return Along(_spine, t); }, radius, [&](float t) { return OnChain(bones, t - 0.04f); },
      tint);
  // Runs over what the sculpture holds so far, which is just the tube. AddBody must therefore stay
  // first in Sculpt, and the fins come after this line to keep a Tip of their own.
  for (Point& point : skin.Points()) point.Tip = Smooth(0.1f, 0.45f, point.Place.z);
  const Vec3 end = _spine.back();
  for (Vec3 way : {Vec3(0.62f, 0.36f, 0), Vec3(0.22f, 0.62f, 0.04f), Vec3(-0.20f, 0.58f, 0)}) {
    skin.AddFin({end - way * 0.1f, end + way * 0.5f + Vec3(0, 0.04f, 0), end + way}, 0.19f, Tint::Ribbon, {_tail[2]});
  }
  for (int side : {0, 1}) {
    skin.AddFin(OnSide(SignOf(side), {{0.30f, 1.40f, 0.18f}, {0.62f, 1.26f, 0.30f}, {0.88f, 1.00f, 0.34f}}), 0.17f,
                Tint::Dress, {_flippers[side]});
  }
  for (int i = -3; i <= 3; i++) {
    // Bends the beads into a hanging chain: the outermost, with i at 3, sit 0.108 higher than the
    // middle one and at a radius of 0.424 instead of 0.46.
    const Vec3 place = Outwards(i * 0.36f) * (0.46f - 0.004f * i * i) + Vec3(0, 1.36f + 0.012f * i * i, 0.04f);
    skin.Ball(place, Vec3(1, 1, 1) * (i == 0 ? 0.095f : 0.07f), 6, 8, i == 0 ? Tint::Stone : Tint::Rod, On(Chest));
  }
}

void Siren::AddHead(Modeller& skin) const {
  skin.AddEgg(skull, 15, Tint::Dress, Head, {0, -0.6f, 0.9f});
  skin.AddFace(*this, skull);
  skin.AddSpot(skull.On(0, -8), {}, {0.05f, 0.032f, 0.03f}, Tint::Sole, Head);
  // The last number is the distance from the surface: strands are rooted on the skull at 0 and
  // then lifted off it.
  auto on = [&](float azimuth, float elevation, float above) {
    return skull.On(azimuth, elevation).Point({0, 0, above});
  };
  for (float azimuth : {-52.0f, -18.0f, 20.0f, 54.0f}) {
    skin.Add(Strand{.Path = {on(azimuth, 86, 0), on(azimuth - 12, 58, 0.07f), on(azimuth - 6, 36, 0.06f),
                             on(azimuth + 10, 20, 0.03f)},
                    .Width = 0.19f,
                    .Thickness = 0.08f,
                    .Tint = Tint::Ribbon,
                    .Bones = {Head},
                    .Middle = skull.Middle,
                    .EdgeShade = 0.8f});
  }
  for (int i = 0; i < 7; i++) {
    // Goes from 96 to 264 degrees, evenly about the back at 180, and leaves the front to the four
    // strands above.
    const float azimuth = 96 + 28.0f * i;
    const Vec3 out = Outwards(Radians(azimuth)), low = skull.Middle + out * 0.58f - Vec3(0, 0.46f, 0);
    skin.Add(Strand{.Path = {on(azimuth, 86, 0), on(azimuth, 46, 0.07f), on(azimuth, 2, 0.06f), low,
                             low + out * 0.30f - Vec3(0, 0.16f, 0)},
                    .Width = 0.21f,
                    .Thickness = 0.09f,
                    .Tint = Tint::Ribbon,
                    .Bones = {Head},
                    .Middle = skull.Middle,
                    .Rows = 11,
                    .EdgeShade = 0.8f});
  }
  for (int side : {0, 1}) {
    for (float lift : {-0.08f, 0.16f, 0.38f}) {
      const Vec3 root{0.56f, 1.98f, 0.22f}, way{0.46f - 0.25f * lift, lift, -0.06f - 0.1f * lift};
      skin.AddFin(OnSide(SignOf(side), {root, root + way * 0.5f, root + way}), 0.085f, Tint::Second, {_ears[side]});
    }
  }
  AddEmblem(skin, skull.On(-36, 44) * At({0, 0, 0.17f}) * Turned({0, 0, 1}, 16), {Emblem::Star, 0.19f}, On(Head));
}

Sculpture Siren::Sculpt() const {
  Modeller skin;
  AddBody(skin);
  AddHead(skin);
  return skin;
}

// Her song goes round her head.
Piece Siren::Song() const {
  Piece song("song", "Head", (*this)[Head]);
  std::vector<int> notes;
  for (Vec3 place : {Vec3(0.98f, 2.62f, 0.2f), Vec3(-1.04f, 2.40f, 0.2f), Vec3(-0.72f, 2.92f, 0.1f)}) {
    notes.push_back(song.AddBone(std::to_string(notes.size() + 1), place));
    AddFlatEmblem(song.Shape, At(place), {Emblem::Note, 0.15f, true}, Tint::Gold, On(notes.back()));
  }
  // Copies the list of bones, since the closure has to work after this method has returned. The
  // number of the bone shifts the swing, so the notes do not move in step.
  song.Animate("idle_l", 2.4f, [=](Marionette& pose, float turn) {
    for (int note : notes)
      pose.Turn(note, {0, 0, 16 * Swell(turn + 0.3f * note)}).Place.y += 0.08f * Swell(turn + 0.3f * note, 2);
  });
  return song;
}

// A straw hat, a swimming ring and bubbles.
std::vector<Piece> Siren::Holiday() const {
  Piece hat("straw_hat", "Head", (*this)[Head]), ring("swimming_ring", "Hips", (*this)[Hips]);
  // Set before the hat is added, so that the hat comes out 1.12 times as large and about the
  // middle of this skull.
  hat.Shape.SetPlace(At(skull.Middle + Vec3(0, 0.03f, 0)) * Sized(1.12f));
  hats::AddStrawHat(hat, Emblem::Flower);
  // The 25 rings make 24 steps, and the last lies on the first. Three rows share a colour; row 24
  // gives 24 / 3 = 8, even like row 0, so the stripes meet without a break.
  ring.Shape.Tube(
      25, 8, [](float t) { return Outwards(2 * Pi * t) * 0.6f + Vec3(0, 0.88f, 0.02f); }, [](float) { return 0.17f; },
      [](float) { return On(0); }, [](int row) { return row / 3 % 2 == 0 ? Tint::Ribbon : Tint::White; });
  std::vector<int> bubbles;
  for (Vec3 place : {Vec3(-1.02f, 1.3f, 0.3f), Vec3(-1.22f, 1.72f, 0.2f), Vec3(1.12f, 2.0f, 0.3f)}) {
    bubbles.push_back(ring.AddBone(std::to_string(bubbles.size() + 1), place));
    // The list has already grown by this bubble, so the radii are 0.10, 0.14 and 0.18.
    ring.Shape.Ball(place, Vec3(1, 1, 1) * (0.06f + 0.04f * bubbles.size()), 7, 10, Tint::Stone, On(bubbles.back()));
  }
  ring.Animate("idle_l", 3.6f, [=](Marionette& pose, float turn) {
    for (int bubble : bubbles) pose.Turn(bubble, {}).Place.y += 0.12f * Swell(turn + 0.3f * bubble);
  });
  return {hat, ring};
}

std::vector<Creature::Skin> Siren::Skins() const {
  const Colors colors{.Dress = 0x58B8B8,
                      .Hem = 0xA4E4D4,
                      .Second = 0x88D8D0,
                      .Trim = 0xD8F4E4,
                      .Ribbon = 0xB48CF0,
                      .Stone = 0xD8B8FF,
                      .Glove = 0x78C8FF,
                      .Skin = 0xFF98AC};
  return {{"eu_sir01", colors, {Song()}}, {"eu_sir02", colors, Holiday()}};
}

void Siren::PoseLimbs(Marionette& pose, const Bearing& bearing, const Beat& beat) const {
  for (size_t i = 0; i < _tail.size(); i++)
    pose.Turn(_tail[i], Vec3(0, 0.4f, 0.5f) * (bearing.Wag * beat(1.6f, 0.14f * i)));
  for (int side : {0, 1}) {
    pose.Turn(_flippers[side],
              ForSide(side, {0, -0.3f * bearing.Arms, bearing.Arms + 1.2f * bearing.Flutter * beat(1.2f)}));
    // She has no wings, so their angle lifts the ears at half strength.
    pose.Turn(_ears[side], ForSide(side, {0, 0, 0.5f * bearing.Wings + 0.6f * bearing.Flutter * beat(1.2f, 0.2f)}));
  }
}

// She spins, and slaps with her tail.
Bearings Siren::Attack() const {
  auto spun = [](float degrees, float ahead) {
    return Bearing{.Shift = {0, 0.2f * ahead, ahead}, .Hips = {0, degrees, 0}, .Eyes = 0.1f, .Arms = 45, .Wag = 4};
  };
  // The last key leaves the hips at -360, which looks like rest. An empty bearing there would spin
  // her back by a whole turn on the way to 0.
  return {{{0, {}},
           {0.36f, spun(40, -0.15f)},
           {0.68f, spun(-150, 0.7f)},
           {1.05f, spun(-360, 0.3f)},
           {1.6f, {.Hips = {0, -360, 0}}}}};
}

}  // namespace

const Creature& TheSiren() {
  static const Siren siren;
  return siren;
}

}  // namespace characters
