#include "tools/characters/things/Props.h"

#include "tools/characters/shaping/Emblems.h"
#include "tools/characters/shaping/Ornaments.h"

namespace characters {

namespace {

const Influence held = On(0);
const Profile stick{{0, 0.012f}, {1, 0.012f}};

Prop Book() {
  Piece book("book");
  PlaceScope scope(book.Shape, At({0, 0.13f, 0.04f}) * Turned({1, 0, 0}, 12));
  for (float side : BothSides) book.Shape.Box({0, 0, side * 0.036f}, {0.17f, 0.22f, 0.010f}, Tint::Coat, held);
  book.Shape.Box({-0.16f, 0, 0}, {0.018f, 0.22f, 0.044f}, Tint::Coat, held);
  book.Shape.Box({}, {0.155f, 0.205f, 0.030f}, Tint::Second, held, 0.005f);
  AddEmblem(book.Shape, At({0, 0.02f, 0.05f}), {Emblem::Moon, 0.09f}, held);
  return {book, {.Second = 0xFFF6E0, .Stone = 0xFFE98A, .Coat = 0x48589C}};
}

Prop Cup() {
  Piece cup("cup");
  PlaceScope scope(cup.Shape, At({0, 0.02f, 0.06f}));
  cup.Shape.Lathe(
      {{0, 0},
       {0.15f, 0.012f},
       {0.165f, 0.03f},
       {0.05f, 0.025f},
       {0.10f, 0.075f},
       {0.112f, 0.125f},
       {0.118f, 0.16f},
       {0.104f, 0.16f},
       {0.10f, 0.135f},
       {0, 0.135f}},
      14, [](int row) { return row == 8               ? Tint::Shoe
                               : row == 5 || row == 1 ? Tint::Ribbon
                                                      : Tint::White; }, held);
  AddHoop(cup.Shape, At({0.135f, 0.10f, 0}), {0.04f, 0.04f}, 0.011f, Tint::Gold, held);
  return {cup, {.Ribbon = 0xF08AAC, .Shoe = 0xD8843C}};
}

// Its head sits on a bone of its own, which nothing moves.
Prop Flower() {
  Piece flower("flower");
  const Vec3 top{0.03f, 0.42f, 0.04f};
  const int blossom = flower.AddBone("blossom", top);
  flower.Shape.Cord({{0, -0.14f, 0}, {-0.01f, 0.16f, 0}, top}, stick, 5, 5, Tint::Coat, held);
  AddFlatEmblem(flower.Shape, At({0.08f, 0.18f, 0}) * Turned({0, 0, 1}, -50), {Emblem::Leaf, 0.085f, true}, Tint::Coat,
                held);
  AddBlossom(flower.Shape, At(top + Vec3(0, 0, 0.02f)) * Turned({1, 0, 0}, -14) * Sized(0.16f), Tint::Ribbon,
             On(blossom));
  return {flower, {.Ribbon = 0xFF8FB6, .Coat = 0x6CB860}};
}

Prop Balloon() {
  Piece balloon("balloon");
  const std::vector<Vec3> string{{0, 0, 0}, {0.28f, 0.6f, 0}, {0.52f, 1.3f, -0.1f}};
  const std::vector<int> bones = balloon.AddSwinging("string", string, 2);
  balloon.Shape.Tube(
      7, 3, [&](float t) { return Along(string, t); }, [](float) { return 0.005f; },
      [&](float t) { return OnChain(bones, 0.5f + t); }, All(Tint::White));
  PlaceScope scope(balloon.Shape, At(string.back()) * Turned({0, 0, 1}, -14));
  balloon.Shape.Lathe({{0, -0.03f},
                       {0.04f, -0.03f},
                       {0.015f, 0.02f},
                       {0.15f, 0.13f},
                       {0.27f, 0.32f},
                       {0.29f, 0.46f},
                       {0.23f, 0.61f},
                       {0.12f, 0.69f},
                       {0, 0.71f}},
                      16, All(Tint::Stone), On(bones.back()));
  AddFlatEmblem(balloon.Shape, At({0, 0.42f, 0.295f}), {Emblem::Star, 0.12f}, Tint::Trim, On(bones.back()));
  return {balloon, {.Trim = 0xFFF0B0, .Stone = 0xFF6F8B}};
}

Prop Pinwheel() {
  Piece pinwheel("pinwheel");
  const Vec3 hub{0, 0.46f, 0.04f};
  const int wheel = pinwheel.AddBone("wheel", hub);
  pinwheel.Shape.Cord({{0, -0.14f, 0}, {0, 0.46f, 0}}, stick, 2, 5, Tint::Rod, held);
  pinwheel.Shape.Ball(hub + Vec3(0, 0, 0.025f), {0.03f, 0.03f, 0.03f}, 4, 6, Tint::Gold, On(wheel));
  for (int i = 0; i < 4; i++) {
    PlaceScope scope(pinwheel.Shape, At(hub) * Turned({0, 0, 1}, 90.0f * i));
    const Tint tint = i % 2 == 0 ? Tint::Ribbon : Tint::Trim;
    pinwheel.Shape.Add({.Outline = {{0, 0}, {0, 1}, {0.42f, 0.74f}, {0.5f, 0.3f}},
                        .Ridge = {{0.2f, 0.5f}},
                        .Size = 0.24f,
                        .Tint = tint,
                        .Rim = tint,
                        .Inset = 0},
                       On(wheel));
  }
  pinwheel.Animate("idle_l", 1.6f, [=](Marionette& pose, float turn) { pose.Turn(wheel, {0, 0, 360 * turn}); });
  return {pinwheel, {.Trim = 0xFFD95A, .Ribbon = 0x58B8E8}};
}

// A little star circles it like a moth.
Prop Lantern() {
  Piece lantern("lantern");
  const Vec3 hook{0.05f, 0.16f, 0.34f};
  lantern.Shape.Cord({{0, -0.04f, -0.08f}, hook}, stick, 2, 5, Tint::Shoe, held);
  AddLantern(lantern.Shape, At(hook) * Sized(0.38f),
             On(lantern.AddSwinging("hook", {hook, hook - Vec3(0, 0.38f, 0)}, 1).back()));
  const Vec3 middle = hook - Vec3(0, 0.16f, 0);
  const int moth = lantern.AddBone("moth", middle);
  AddFlatEmblem(lantern.Shape, At(middle + Vec3(0, 0, 0.25f)), {Emblem::Star, 0.05f, true}, Tint::Gold, On(moth));
  lantern.Animate("idle_l", 3, [=](Marionette& pose, float turn) {
    pose.Turn(moth, {0, 360 * turn, 0}).Place.y += 0.06f * Swell(turn, 2);
  });
  return {lantern, {.Ribbon = 0xFFA040, .Shoe = 0x8A5A3C, .Stone = 0xFFE9A0}};
}

// A chick that sleeps wherever it is put, such as on a head.
Prop Chick() {
  Piece chick("chick");
  const int down = chick.AddBone("down", {0, 0.02f, 0}), nape = chick.AddBone("nape", {0, 0.17f, 0.03f}, down);
  const Influence body = On(down), head = On(nape);
  chick.Shape.Ball({0, 0.11f, -0.02f}, {0.185f, 0.135f, 0.20f}, 9, 16, Tint::Coat, body);
  chick.Shape.Ball({0, 0.13f, -0.21f}, {0.06f, 0.04f, 0.07f}, 5, 8, Tint::Coat, body);
  PlaceScope nodding(chick.Shape, At({0, 0.235f, 0.10f}) * Turned({1, 0, 0}, 14));
  chick.Shape.Ball({}, {0.135f, 0.12f, 0.125f}, 9, 14, Tint::Coat, head);
  chick.Shape.Ball({0, -0.022f, 0.125f}, {0.030f, 0.019f, 0.036f}, 5, 8, Tint::Second, head);
  for (float side : BothSides) {
    chick.Shape.Cord(OnSide(side, {{0.036f, 0.008f, 0.121f}, {0.058f, -0.007f, 0.114f}, {0.080f, 0.007f, 0.101f}}),
                     {{0, 0.005f}, {1, 0.005f}}, 5, 5, Tint::Shoe, head);
    chick.Shape.Ball({side * 0.088f, -0.032f, 0.088f}, {0.022f, 0.014f, 0.014f}, 5, 7, Tint::Ribbon, head);
    chick.Shape.Ball({side * 0.172f, -0.115f, -0.13f}, {0.035f, 0.075f, 0.11f}, 6, 9, Tint::Trim, body);
    chick.Shape.Cord(OnSide(side, {{0, 0.11f, 0}, {0.012f, 0.145f, 0.005f}, {0.035f, 0.165f, 0.015f}}),
                     {{0, 0.010f}, {1, 0.005f}}, 4, 5, Tint::Coat, head);
  }
  chick.Animate("idle_l", 2.8f, [=](Marionette& pose, float turn) {
    pose.Turn(down, {0, 0, 1.5f * Swell(turn)}).Place.y += 0.008f * Swell(turn);
    pose.Turn(nape, {5 * Swell(turn), 0, 0});
  });
  return {chick, {.Second = 0xF59A3C, .Trim = 0xFFD65A, .Ribbon = 0xFF9C8C, .Shoe = 0x5A3A3C, .Coat = 0xFFE684}};
}

}  // namespace

std::vector<Prop> MakeProps() { return {Book(), Cup(), Flower(), Balloon(), Pinwheel(), Lantern(), Chick()}; }

}  // namespace characters
