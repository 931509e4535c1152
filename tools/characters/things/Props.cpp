/*
 * Models the things that figures hold or wear and pairs each with its colours. A builder makes a
 * Piece, adds bones where something has to move, fills the Shape with parts tied to a bone and
 * returns both as a Prop. Parts name a Tint, not a colour, so builders can share a shape and
 * colour it differently, as the cups and bottles do. Bones are placed in the piece's own space,
 * whatever PlaceScope is open for the shape, so their places have to be matched by hand. MakeProps
 * collects the results.
 */
#include "tools/characters/things/Props.h"

#include "tools/characters/shaping/Emblems.h"
#include "tools/characters/shaping/Ornaments.h"

namespace characters {

namespace {

// Bone 0 is the fixed root that the constructor of Piece adds, so parts tied to it stay still in
// the hand.
const Influence held = On(0);
// The same thickness from end to end, for stems and rods.
const Profile stick{{0, 0.012f}, {1, 0.012f}};

Prop Book() {
  Piece book("book");
  PlaceScope scope(book.Shape, At({0, 0.13f, 0.04f}) * Turned({1, 0, 0}, 12));
  // The covers lie at 0.036 to the front and back, with the thinner block of pages between them
  // and the spine at the left edge.
  for (float side : BothSides) book.Shape.Box({0, 0, side * 0.036f}, {0.17f, 0.22f, 0.010f}, Tint::Coat, held);
  book.Shape.Box({-0.16f, 0, 0}, {0.018f, 0.22f, 0.044f}, Tint::Coat, held);
  book.Shape.Box({}, {0.155f, 0.205f, 0.030f}, Tint::Second, held, 0.005f);
  AddEmblem(book.Shape, At({0, 0.02f, 0.05f}), {Emblem::Moon, 0.09f}, held);
  // Tints that are left out keep the defaults of Colors. The names must stand in the order in
  // which Colors declares them.
  return {book, {.Second = 0xFFF6E0, .Stone = 0xFFE98A, .Coat = 0x48589C}};
}

Prop Cup(const char* name = "cup") {
  Piece cup(name);
  PlaceScope scope(cup.Shape, At({0, 0.02f, 0.06f}));
  // The outline climbs the outside from the saucer to 0.16 and turns back inside to 0.135, where
  // it closes at the axis as the surface of the drink. Tints go by row number, so a point put in
  // or taken out shifts them.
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

// A star has fallen into the tea, or so it looks.
Prop StarCup() {
  Prop cup = Cup("star_cup");
  // Cup's PlaceScope has ended, so this is in the space of the piece: x and z repeat the cup's 0
  // and 0.06, and 0.26 lies 0.08 above its rim at 0.02 + 0.16.
  const Vec3 tea{0, 0.26f, 0.06f};
  const int star = cup.Piece.AddBone("star", tea);
  // Counted before the star is added, so that the loop below brightens the star's points and
  // leaves the cup's alone.
  const size_t first = cup.Piece.Shape.Points().size();
  AddFlatEmblem(cup.Piece.Shape, At(tea), {Emblem::Star, 0.075f, true}, Tint::Trim, On(star));
  for (Point& point : cup.Piece.Shape.PointsFrom(first)) point.Look.Light = 1.2f;
  cup.Piece.Animate("idle_l", 4, [=](Marionette& pose, float turn) {
    // Swings 30 degrees to either side once while it bobs twice. Swell is 0 at turn 0 and at turn
    // 1, so the motion repeats without a jump.
    pose.Turn(star, {0, 30 * Swell(turn), 0}).Place.y += 0.02f * Swell(turn, 2);
  });
  // Only these two differ from the plain cup; Ribbon stays as Cup set it.
  cup.Colors.Trim = 0xFFE98A;
  cup.Colors.Shoe = 0xFFD060;
  return cup;
}

// Its head sits on a bone of its own, which nothing moves.
Prop Flower() {
  Piece flower("flower");
  const Vec3 top{0.03f, 0.42f, 0.04f};
  // With this second bone and no motion, Kind gives "Skinned" instead of "Suspend". The stem ends
  // at the same place, where the blossom covers it.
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
  // Bones and tube both follow this path, so the string bends where its bones are.
  const std::vector<Vec3> string{{0, 0, 0}, {0.28f, 0.6f, 0}, {0.52f, 1.3f, -0.1f}};
  const std::vector<int> bones = balloon.AddSwinging("string", string, 2);
  // `bones` holds the root and the two string bones, and the position on that chain runs from 0.5
  // at the hand to 1.5 at the balloon.
  balloon.Shape.Tube(
      7, 3, [&](float t) { return Along(string, t); }, [](float) { return 0.005f; },
      [&](float t) { return OnChain(bones, 0.5f + t); }, All(Tint::White));
  // Opened only after the string is made, which must not be moved with the balloon. From here 0 is
  // the upper end of the string.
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
  // At height 0.42 the outline is about 0.284 wide, between 0.27 and 0.29, so 0.295 puts the star
  // just in front of the skin.
  AddFlatEmblem(balloon.Shape, At({0, 0.42f, 0.295f}), {Emblem::Star, 0.12f}, Tint::Trim, On(bones.back()));
  return {balloon, {.Trim = 0xFFF0B0, .Stone = 0xFF6F8B}};
}

Prop Pinwheel() {
  Piece pinwheel("pinwheel");
  // The stick ends at the same height but at z = 0, so the wheel turns 0.04 in front of it.
  const Vec3 hub{0, 0.46f, 0.04f};
  const int wheel = pinwheel.AddBone("wheel", hub);
  pinwheel.Shape.Cord({{0, -0.14f, 0}, {0, 0.46f, 0}}, stick, 2, 5, Tint::Rod, held);
  pinwheel.Shape.Ball(hub + Vec3(0, 0, 0.025f), {0.03f, 0.03f, 0.03f}, 4, 6, Tint::Gold, On(wheel));
  for (int i = 0; i < 4; i++) {
    // Opened anew for each blade, so the quarter turns do not add up. Blades opposite each other
    // share a tint.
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
  // One whole turn for each run of the motion, so its end meets its beginning.
  pinwheel.Animate("idle_l", 1.6f, [=](Marionette& pose, float turn) { pose.Turn(wheel, {0, 0, 360 * turn}); });
  return {pinwheel, {.Trim = 0xFFD95A, .Ribbon = 0x58B8E8}};
}

// A little star circles it like a moth.
Prop Lantern() {
  Piece lantern("lantern");
  const Vec3 hook{0.05f, 0.16f, 0.34f};
  lantern.Shape.Cord({{0, -0.04f, -0.08f}, hook}, stick, 2, 5, Tint::Shoe, held);
  // AddSwinging gives the root and then the new bone; back() picks the one that swings, so the
  // lantern dangles from the hook.
  AddLantern(lantern.Shape, At(hook) * Sized(0.38f),
             On(lantern.AddSwinging("hook", {hook, hook - Vec3(0, 0.38f, 0)}, 1).back()));
  const Vec3 middle = hook - Vec3(0, 0.16f, 0);
  // Its parent is the root, not the swinging bone, so the circling does not sway with the lantern.
  // The star is drawn 0.25 in front of this bone, and turning the bone carries it round on that
  // radius.
  const int moth = lantern.AddBone("moth", middle);
  AddFlatEmblem(lantern.Shape, At(middle + Vec3(0, 0, 0.25f)), {Emblem::Star, 0.05f, true}, Tint::Gold, On(moth));
  lantern.Animate("idle_l", 3, [=](Marionette& pose, float turn) {
    // Rises and sinks by 0.06 twice in each circle.
    pose.Turn(moth, {0, 360 * turn, 0}).Place.y += 0.06f * Swell(turn, 2);
  });
  return {lantern, {.Ribbon = 0xFFA040, .Shoe = 0x8A5A3C, .Stone = 0xFFE9A0}};
}

// A chick that sleeps wherever it is put, such as on a head.
Prop Chick() {
  Piece chick("chick");
  // The nape hangs on the lower bone, so the head goes along when the body sways and adds its own
  // nod.
  const int down = chick.AddBone("down", {0, 0.02f, 0}), nape = chick.AddBone("nape", {0, 0.17f, 0.03f}, down);
  const Influence body = On(down), head = On(nape);
  chick.Shape.Ball({0, 0.11f, -0.02f}, {0.185f, 0.135f, 0.20f}, 9, 16, Tint::Coat, body);
  chick.Shape.Ball({0, 0.13f, -0.21f}, {0.06f, 0.04f, 0.07f}, 5, 8, Tint::Coat, body);
  // From here on places count from the middle of the head, bent forward by 14 degrees.
  PlaceScope nodding(chick.Shape, At({0, 0.235f, 0.10f}) * Turned({1, 0, 0}, 14));
  chick.Shape.Ball({}, {0.135f, 0.12f, 0.125f}, 9, 14, Tint::Coat, head);
  chick.Shape.Ball({0, -0.022f, 0.125f}, {0.030f, 0.019f, 0.036f}, 5, 8, Tint::Second, head);
  for (float side : BothSides) {
    // The middle point lies lowest, which draws a closed eye. OnSide mirrors the path for the
    // other one.
    chick.Shape.Cord(OnSide(side, {{0.036f, 0.008f, 0.121f}, {0.058f, -0.007f, 0.114f}, {0.080f, 0.007f, 0.101f}}),
                     {{0, 0.005f}, {1, 0.005f}}, 5, 5, Tint::Shoe, head);
    chick.Shape.Ball({side * 0.088f, -0.032f, 0.088f}, {0.022f, 0.014f, 0.014f}, 5, 7, Tint::Ribbon, head);
    // Placed from the head like its neighbours in this loop, hence the negative height, but tied
    // to the body, so that it does not nod.
    chick.Shape.Ball({side * 0.172f, -0.115f, -0.13f}, {0.035f, 0.075f, 0.11f}, 6, 9, Tint::Trim, body);
    chick.Shape.Cord(OnSide(side, {{0, 0.11f, 0}, {0.012f, 0.145f, 0.005f}, {0.035f, 0.165f, 0.015f}}),
                     {{0, 0.010f}, {1, 0.005f}}, 4, 5, Tint::Coat, head);
  }
  chick.Animate("idle_l", 2.8f, [=](Marionette& pose, float turn) {
    // Sway, rise and nod follow the same Swell and so reach their peaks together. They are small,
    // at most 1.5 and 5 degrees, like breathing in sleep.
    pose.Turn(down, {0, 0, 1.5f * Swell(turn)}).Place.y += 0.008f * Swell(turn);
    pose.Turn(nape, {5 * Swell(turn), 0, 0});
  });
  return {chick, {.Second = 0xF59A3C, .Trim = 0xFFD65A, .Ribbon = 0xFF9C8C, .Shoe = 0x5A3A3C, .Coat = 0xFFE684}};
}

// For the tears of who laughs too hard.
Piece BottleOf(const char* name, Tint filling) {
  Piece bottle(name);
  // Rows below 6 are the belly and take the filling; the neck keeps the colour of the glass.
  // Passing Tint::Second therefore makes an empty bottle, and Tint::Stone a full one.
  bottle.Shape.Lathe(
      {{0, 0},
       {0.10f, 0.005f},
       {0.135f, 0.05f},
       {0.145f, 0.13f},
       {0.13f, 0.21f},
       {0.065f, 0.28f},
       {0.055f, 0.33f},
       {0.07f, 0.345f},
       {0.07f, 0.36f},
       {0, 0.36f}},
      14, [=](int row) { return row < 6 ? filling : Tint::Second; }, held);
  return bottle;
}

// Shared by both bottles, so the drop on the empty one has the colour of what fills the other.
constexpr Colors colorsOfBottle{.Second = 0xE4F4FF, .Trim = 0xFFFFFF, .Shoe = 0xC08A5C, .Stone = 0x58BCF0};

Prop Bottle() {
  Piece bottle = BottleOf("bottle", Tint::Second);
  // The stopper starts at 0.34, below the top of the bottle at 0.36, so no gap shows between them.
  bottle.Shape.Lathe({{0, 0.34f}, {0.05f, 0.34f}, {0.058f, 0.41f}, {0, 0.415f}}, 10, All(Tint::Shoe), held);
  // 0.145 is the radius of the bottle at height 0.13, so the drop touches its front.
  AddFlatEmblem(bottle.Shape, At({0, 0.13f, 0.145f}), {Emblem::Drop, 0.075f}, Tint::Stone, held);
  return {bottle, colorsOfBottle};
}

Prop Tears() {
  Piece tears = BottleOf("tears", Tint::Stone);
  // Only x and y are a place here; z is the size of the glint. All of them lie at depth 0.145.
  for (Vec3 glint : {Vec3(-0.05f, 0.16f, 0.045f), Vec3(0.05f, 0.11f, 0.06f), Vec3(-0.03f, 0.065f, 0.035f)})
    AddFlatEmblem(tears.Shape, At({glint.x, glint.y, 0.145f}), {Emblem::Star, glint.z}, Tint::Trim, held);
  return {tears, colorsOfBottle};
}

// At the eyes of who has no tears of its own. Hangs where glasses sit.
Prop Teardrops() {
  Piece drops("teardrops");
  for (float side : BothSides) {
    // Each drop is turned 24 degrees outwards to follow the curve of the face.
    PlaceScope scope(drops.Shape, At({0.25f * side, -0.14f, -0.03f}) * Turned({0, 1, 0}, 24 * side));
    AddFlatEmblem(drops.Shape, {}, {Emblem::Drop, 0.075f}, Tint::Stone, held);
    // At the same side of both drops, not mirrored, as if one light fell on them.
    drops.Shape.Ball({-0.018f, -0.02f, 0.016f}, {0.014f, 0.018f, 0.008f}, 4, 6, Tint::White, held);
  }
  return {drops, {.Stone = 0x7CD4FF}};
}

// A jar of sweets in the colours of the rainbow.
Prop Sweets() {
  Piece sweets("sweets");
  PlaceScope scope(sweets.Shape, At({0, 0.01f, 0.07f}));
  sweets.Shape.Lathe({{0, 0}, {0.105f, 0}, {0.118f, 0.03f}, {0.118f, 0.22f}, {0.10f, 0.25f}, {0, 0.25f}}, 14,
                     All(Tint::White), held);
  // Wider than the jar and begun at 0.24, below the jar's top at 0.25, so the lid closes over the
  // edge.
  sweets.Shape.Lathe({{0, 0.24f}, {0.125f, 0.24f}, {0.125f, 0.285f}, {0.04f, 0.30f}, {0.03f, 0.33f}, {0, 0.335f}}, 14,
                     All(Tint::Gold), held);
  // The order of the rainbow, from pink to violet, lies here. The colours below have to follow the
  // order of Colors instead.
  constexpr Tint rainbow[] = {Tint::Ribbon, Tint::Shoe, Tint::Trim, Tint::Coat, Tint::Stone, Tint::Second};
  for (int i = 0; i < 24; i++) {
    // Three layers of eight, at 0.05, 0.11 and 0.17.
    const float height = 0.05f + 0.06f * static_cast<float>(i / 8);
    // Steps of 45 degrees, and each layer is shifted by half a step, so its sweets lie over the
    // gaps of the one below.
    const Vec3 out = Outwards(Pi * (static_cast<float>(i % 8) + 0.5f * static_cast<float>(i / 8)) / 4);
    // The centres lie at 0.105 and reach out to 0.155, past the wall at 0.118, so the sweets show
    // on the outside. Adding i / 8 shifts the colours by layer: sweet 8 gets tint 9 % 6 = 3
    // instead of 2.
    sweets.Shape.Ball(out * 0.105f + Vec3(0, height, 0), {0.05f, 0.037f, 0.05f}, 4, 7, rainbow[(i + i / 8) % 6], held);
  }
  return {sweets,
          {.Second = 0xA888F0,
           .Trim = 0xFFDC58,
           .Ribbon = 0xFF7FA8,
           .Shoe = 0xFFA04C,
           .Stone = 0x5CB8F4,
           .Coat = 0x74D080}};
}

// Two drops of sugar on the palm.
Prop Candies(const char* name, uint32_t color) {
  Piece candies(name);
  for (float side : BothSides) {
    // The right one lies at height 0.10 and the left one at 0.14, leaning opposite ways, so the
    // pair does not look stamped.
    PlaceScope scope(candies.Shape, At({0.09f * side, 0.12f + 0.02f * side, 0.07f}) * Turned({0, 0, 1}, -14 * side));
    // A plate of our own to change before it is added.
    Plate star = PlateOf(Emblem::Star);
    star.Size = 0.115f;
    star.Rim = Tint::White;
    star.HasTwoFaces = true;
    candies.Shape.Add(star, held);
  }
  return {candies, {.Stone = color}};
}

// Lottery tickets, smoothed out and bound together.
Prop Tickets() {
  Piece tickets("tickets");
  PlaceScope scope(tickets.Shape, At({0, 0.10f, 0.06f}) * Turned({0, 0, 1}, 8));
  for (int i = 0; i < 3; i++) {
    // Turned by 0, -7 and -14 degrees. Each ticket lies 0.022 behind the one before, more than
    // twice its depth of 0.008, so they do not cut into each other.
    PlaceScope fanned(tickets.Shape,
                      At({0, 0, -0.022f * static_cast<float>(i)}) * Turned({0, 0, 1}, -7 * static_cast<float>(i)));
    tickets.Shape.Box({}, {0.19f, 0.10f, 0.008f}, Tint::Second, held, 0.004f);
  }
  // Outside the fanned scopes, so the band and its flower sit straight on the front ticket.
  tickets.Shape.Box({0, 0, 0.006f}, {0.085f, 0.068f, 0.008f}, Tint::Ribbon, held, 0.004f);
  AddFlatEmblem(tickets.Shape, At({0, 0, 0.016f}), {Emblem::Flower, 0.055f}, Tint::White, held);
  return {tickets, {.Second = 0xFFF2CC, .Ribbon = 0xD9364F}};
}

// Closed, with a star on its seal.
Prop Letter() {
  Piece letter("letter");
  PlaceScope scope(letter.Shape, At({0, 0.16f, 0.07f}) * Turned({0, 0, 1}, 7));
  letter.Shape.Box({}, {0.25f, 0.17f, 0.008f}, Tint::Second, held, 0.004f);
  for (float side : BothSides) {
    // The two strips slope down to the middle: 0.125 - 0.15 cos 36° is about 0.004 and 0.08 - 0.15
    // sin 36° about -0.008. There the seal at {0, -0.01} hides where they meet.
    PlaceScope flap(letter.Shape, At({side * 0.125f, 0.08f, 0.010f}) * Turned({0, 0, 1}, side * 36));
    letter.Shape.Box({}, {0.15f, 0.006f, 0.003f}, Tint::Shoe, held, 0.001f);
  }
  letter.Shape.Ball({0, -0.01f, 0.010f}, {0.055f, 0.055f, 0.012f}, 6, 14, Tint::Ribbon, held);
  AddFlatEmblem(letter.Shape, At({0, -0.01f, 0.026f}), {Emblem::Star, 0.034f}, Tint::White, held);
  return {letter, {.Second = 0xFFF2D8, .Ribbon = 0xE8487C, .Shoe = 0xC08A50}};
}

// One sees that it is empty.
Prop Basket() {
  Piece basket("basket");
  // Tipped 32 degrees to the front, so that the opening shows.
  PlaceScope scope(basket.Shape, At({0, 0.05f, 0.10f}) * Turned({1, 0, 0}, 32));
  // Up the outside to 0.175, over the rim and down the inside to 0.035: that second wall makes it
  // hollow. As with the cup, the tints depend on the number of the row.
  basket.Shape.Lathe(
      {{0, 0},
       {0.15f, 0},
       {0.185f, 0.07f},
       {0.21f, 0.14f},
       {0.235f, 0.15f},
       {0.235f, 0.175f},
       {0.205f, 0.175f},
       {0.15f, 0.04f},
       {0, 0.035f}},
      16, [](int row) { return row >= 6               ? Tint::Shoe
                               : row == 2 || row == 4 ? Tint::Trim
                                                      : Tint::Coat; }, held);
  // The handle is 0.21 wide to each side, which lands it within the rim between 0.205 and 0.235.
  AddHoop(basket.Shape, At({0, 0.16f, 0}), {0.21f, 0.24f}, 0.016f, Tint::Coat, held);
  return {basket, {.Trim = 0xF4CE84, .Shoe = 0x8A5634, .Coat = 0xD89A5C}};
}

Prop Rune() {
  Piece rune("rune");
  PlaceScope scope(rune.Shape, At({0, 0.15f, 0.07f}));
  rune.Shape.Ball({}, {0.13f, 0.13f, 0.13f}, 10, 16, Tint::Stone, held);
  AddHoop(rune.Shape, {}, {0.14f, 0.14f}, 0.018f, Tint::Gold, held);
  // Just under the surface at 0.13; the ball curves away from there, so the edges of the heart
  // stand free of it.
  AddFlatEmblem(rune.Shape, At({0, 0, 0.128f}), {Emblem::Heart, 0.065f}, Tint::Trim, held);
  return {rune, {.Trim = 0xFFF0B4, .Stone = 0x2CA878}};
}

Prop Ruler() {
  Piece ruler("ruler");
  PlaceScope scope(ruler.Shape, At({0, 0.17f, 0.05f}));
  ruler.Shape.Box({}, {0.045f, 0.31f, 0.010f}, Tint::Trim, held, 0.004f);
  for (int i = 0; i < 7; i++) {
    // Marks 0, 3 and 6 are the long ones.
    const float length = i % 3 == 0 ? 0.026f : 0.016f;
    // Place and length add up to 0.042 for both kinds, so long and short marks start at the same
    // edge. Heights run from -0.255 to 0.255, evenly about the middle.
    ruler.Shape.Box({0.042f - length, 0.085f * static_cast<float>(i) - 0.255f, 0.010f}, {length, 0.007f, 0.002f},
                    Tint::Shoe, held, 0.001f);
  }
  return {ruler, {.Trim = 0xF4CE84, .Shoe = 0x6A4634}};
}

}  // namespace

// Builds everything anew at each call. The names all differ, and since they begin the names of the
// bones, those differ too.
std::vector<Prop> MakeProps() {
  return {Book(),
          Cup(),
          StarCup(),
          Flower(),
          Balloon(),
          Pinwheel(),
          Lantern(),
          Chick(),
          Bottle(),
          Tears(),
          Teardrops(),
          Sweets(),
          Candies("candies", 0xC8E4FF),
          Candies("gold_candies", 0xFFC83C),
          Tickets(),
          Letter(),
          Basket(),
          Rune(),
          Ruler()};
}

}  // namespace characters
