/*
 * Builds the things a character carries or has floating about her, each as a Piece of its own that
 * hangs on the chest or the hips. MakeAttachment picks one builder, which starts from OnChest or
 * OnHips, adds shapes and, where something moves by itself, more bones. Shapes are given in the
 * coordinates of the whole body, with the back at negative z, not relative to the bone. A bone has
 * to be added before the shapes and motions that use its number.
 */
#include "tools/characters/clothes/Attachments.h"

#include "tools/characters/shaping/Ornaments.h"

namespace characters {

namespace {

// Full weight on bone 0, for parts that stay rigid with the piece. Bones that a builder adds have
// their own numbers.
const Influence carried = On(0);

// The bone's name and its place in the skeleton are passed separately and must mean the same bone,
// here and in OnHips.
Piece OnChest(const char* name) { return Piece(name, "Chest", SkeletonOfBodies()[SkeletonOfBodies().Chest]); }
Piece OnHips(const char* name) { return Piece(name, "Hips", SkeletonOfBodies()[SkeletonOfBodies().Hips]); }

Piece Satchel(Emblem emblem) {
  Piece bag = OnHips("satchel");
  // The strap comes before the scope because its points are in body coordinates. Inside the scope
  // they would be moved and turned with the bag.
  bag.Shape.Cord({{-0.38f, 1.28f, 0.30f}, {-0.25f, 1.44f, 0.17f}, {-0.28f, 1.44f, -0.01f}, {-0.47f, 1.28f, 0.10f}},
                 {{0, 0.016f}, {1, 0.016f}}, 7, 4, Tint::Shoe, carried);
  PlaceScope scope(bag.Shape, At({-0.42f, 1.17f, 0.27f}) * Turned({0, 1, 0}, -42) * Turned({1, 0, 0}, -18));
  bag.Shape.Box({}, {0.17f, 0.135f, 0.06f}, Tint::Shoe, carried, 0.04f);
  // The flap is a little larger than the bag and shifted up and forward, so their faces don't
  // coincide. Its front lies at 0.012 + 0.06 = 0.072 against the bag's 0.06, and the emblem at
  // 0.08 clears both.
  bag.Shape.Box({0, 0.055f, 0.012f}, {0.175f, 0.085f, 0.06f}, Tint::Ribbon, carried, 0.04f);
  AddFlatEmblem(bag.Shape, At({0, 0, 0.08f}), {emblem, 0.05f}, Tint::Gold, carried);
  return bag;
}

Piece Backpack(Emblem emblem) {
  Piece bag = OnChest("backpack");
  bag.Shape.Box({0, 1.62f, -0.33f}, {0.27f, 0.24f, 0.13f}, Tint::Ribbon, carried, 0.09f);
  // The half turn makes the emblem face backwards. The box ends at -0.33 - 0.13 = -0.46, so -0.47
  // is just outside it.
  AddEmblem(bag.Shape, At({0, 1.6f, -0.47f}) * Turned({0, 1, 0}, 180), {emblem, 0.12f}, carried);
  for (float side : BothSides) {
    bag.Shape.Cord(OnSide(side, {{0.13f, 1.84f, -0.24f},
                                 {0.15f, 1.99f, -0.03f},
                                 {0.15f, 1.86f, 0.125f},
                                 {0.17f, 1.68f, 0.10f},
                                 {0.22f, 1.56f, -0.2f}}),
                   {{0, 0.024f}, {1, 0.02f}}, 9, 4, Tint::Ribbon, carried);
  }
  return bag;
}

// A flat band with trimmed edges and a notched end. It faces the front but for its twist, in degrees.
struct Silk {
  // Written for side 1; AddSilk mirrors it. It must not run straight along z, where the direction
  // across the band would be undefined.
  std::vector<Vec3> Path;
  // Both are read at 0…1 along the path. Width counts from the middle line to the edge.
  Profile Width, Twist;
  // At least 2, as AddSilk divides by Columns - 1.
  int Columns;
};

// Makes two sheets, one for each face. Flipping the face flips the direction across and with it
// the bulge, so the sheets share their edges and part by up to 0.04 in the middle.
void AddSilk(Sculpture& to, const Silk& silk, float side, const std::vector<int>& bones) {
  constexpr float rows[] = {-1, -0.7f, 0, 0.7f, 1};
  const std::vector<Vec3> path = OnSide(side, silk.Path);
  for (float face : BothSides) {
    auto shape = [&](int row, int column) {
      const float t = column / (silk.Columns - 1.0f), inner = 1 - std::abs(rows[row]);
      const Vec3 along = DirectionAlong(path, t);
      const Vec3 across = Quat::AxisAngle(along, side * silk.Twist(t)) * Normalize(Cross({0, 0, face}, along));
      // At the last column the bulge gives way to the notch: the middle is pulled back along the
      // path by 0.7 of the width, the edges stay. A width of 0.15 gives a notch 0.105 deep.
      const Vec3 bulge =
          t < 1 ? Cross(along, across) * (0.02f * std::sqrt(inner)) : along * (-0.7f * silk.Width(t) * inner);
      return Point{Along(path, t) + across * (rows[row] * silk.Width(t)) + bulge,
                   OnChain(bones, t),
                   0,
                   {.Light = 0.35f, .Line = column > 0 ? 1.0f : 0}};
    };
    to.Grid(std::size(rows), silk.Columns, false, shape,
            [](int row) { return row % 3 == 0 ? Tint::White : Tint::Ribbon; });
  }
}

// It floats in an arch around her head. Each end has a bone, for whoever wants to pose it.
Piece Shawl() {
  Piece shawl = OnChest("shawl");
  const Silk silk{{{-0.03f, 3.36f, -0.62f},
                   {0.50f, 3.28f, -0.62f},
                   {0.92f, 2.78f, -0.58f},
                   {0.90f, 2.20f, -0.48f},
                   {0.56f, 1.72f, -0.30f},
                   {0.72f, 1.36f, -0.30f},
                   {1.02f, 1.14f, -0.34f},
                   {1.08f, 0.74f, -0.36f}},
                  {{0, 0.11f}, {0.3f, 0.10f}, {0.58f, 0.05f}, {1, 0.15f}},
                  {{0, 0}, {0.3f, 20}, {0.58f, 60}, {0.8f, 10}, {1, -25}},
                  20};
  for (float side : BothSides) {
    const int end = shawl.AddBone(side > 0 ? "L" : "R", OnSide(side, silk.Path)[4]);
    // Repeating bone 0 keeps the arch over the head still, while the far part of the band follows
    // the end bone.
    AddSilk(shawl.Shape, silk, side, {0, 0, 0, end, end});
  }
  return shawl;
}

// A great bow in her back, with long ends.
Piece Streamers() {
  Piece streamers = OnHips("streamers");
  const Silk silk{{{0.04f, 1.50f, -0.34f},
                   {0.36f, 1.30f, -0.58f},
                   {0.58f, 0.94f, -0.68f},
                   {0.86f, 0.70f, -0.68f},
                   {1.0f, 0.34f, -0.66f}},
                  {{0, 0.04f}, {0.35f, 0.12f}, {0.65f, 0.11f}, {1, 0.17f}},
                  {{0, 0}, {0.35f, -25}, {0.65f, 30}, {1, -15}},
                  11};
  // The bow gets no tails of its own, since the two silks below are its ends.
  AddBow(streamers.Shape, At({0, 1.54f, -0.32f}) * Turned({0, 1, 0}, 180), {.Size = 0.62f, .Tail = 0, .Droop = 10},
         carried);
  for (float side : BothSides)
    AddSilk(streamers.Shape, silk, side, streamers.AddSwinging(side > 0 ? "L" : "R", OnSide(side, silk.Path), 3));
  return streamers;
}

Piece Moon() {
  Piece moon = OnChest("moon");
  const Vec3 middle{0, 2.12f, -0.86f};
  const int disc = moon.AddBone("disc", middle);
  Plate plate = PlateOf(Emblem::Moon);
  plate.Outline = Rounded(plate.Outline);
  plate.Size = 1.05f;
  plate.Depth = 0.04f;
  plate.Inset = 0;
  plate.Tint = plate.Rim = Tint::Stone;
  PlaceScope scope(moon.Shape, At(middle) * Turned({0, 0, 1}, 24));
  moon.Shape.Add(plate, On(disc));
  // Captured by value, so the motion doesn't depend on locals of this function.
  moon.Animate("idle_l", 5, [=](Marionette& pose, float turn) {
    pose.Turn(disc, {0, 0, 7 * Swell(turn)}).Place.y += 0.03f * Swell(turn, 2);
  });
  return moon;
}

// They beat gently, fast after a victory, and spread wide when she shows herself.
Piece Wings(const char* name,
            const std::function<void(Sculpture&, const Mat4&, float side, const Influence&)>& addWing) {
  Piece wings = OnChest(name);
  int roots[2];
  for (int i = 0; i < 2; i++) {
    const float side = i == 0 ? 1 : -1;
    const Vec3 root{side * 0.12f, 1.72f, -0.26f};
    roots[i] = wings.AddBone(i == 0 ? "L" : "R", root);
    // The whole wing hangs on its root bone, so it beats as a rigid shape.
    addWing(wings.Shape, At(root) * Turned({0, 1, 0}, side * 16), side, On(roots[i]));
  }
  auto beat = [&](const char* motion, float length, float times, float width, float raised) {
    wings.Animate(motion, length, [=](Marionette& pose, float turn) {
      for (int i = 0; i < 2; i++) {
        // Negating the turns about y and z mirrors the motion for the other wing. The lift lags
        // behind the sweep by 0.2 of a beat, hence the division by the number of beats. For
        // "option1_l" it is 14 + 2 * Swell, so the wings stay raised.
        pose.Turn(roots[i], Vec3(0, width * (0.5f + Swell(turn, times)),
                                 raised + 0.4f * width * Swell(turn - 0.2f / times, times)) *
                                (i == 0 ? 1 : -1));
      }
    });
  };
  beat("idle_l", 2.8f, 1, 7, 0);
  beat("win_o", 1.5f, 4, 20, 8);
  beat("win-loop_l", 1.2f, 1, 14, 8);
  beat("option1_l", 3.2f, 2, 5, 14);
  return wings;
}

void AddCrystalWing(Sculpture& to, const Mat4& at, float side, const Influence& bones) {
  // The first std::pair sets the type for the bare braces after it. The angles fan the crystals
  // outwards from steep to slightly below level; the side mirrors them.
  for (auto [angle, size] : {std::pair(-48.0f, 1.25f), {-78.0f, 1.15f}, {-108.0f, 0.9f}}) {
    PlaceScope scope(to, at * Turned({0, 0, 1}, side * angle));
    to.Add({.Outline = {{0, 0.1f}, {-0.13f, 0.72f}, {0, 1}, {0.13f, 0.72f}},
            .Ridge = {{0, 0.7f}},
            .Size = size,
            .Depth = 0.03f,
            .Rim = Tint::White,
            .Inset = 0.7f,
            .HasTwoFaces = true},
           bones);
  }
}

// Two that float beside her, with tassels.
Piece Lanterns() {
  Piece lanterns = OnHips("lanterns");
  std::vector<int> hooks;
  for (Vec3 top : {Vec3(1.02f, 2.62f, -0.3f), Vec3(-1.12f, 1.62f, -0.35f)}) {
    const std::string name = top.x > 0 ? "L" : "R";
    hooks.push_back(lanterns.AddBone(name, top));
    AddLantern(lanterns.Shape, At(top) * Sized(0.44f), On(hooks.back()));
    const std::vector<Vec3> tassel{top - Vec3(0, 0.43f, 0), top - Vec3(0, 0.74f, 0)};
    // The tassel's bone is a child of the hook, so it swings while following its lantern.
    lanterns.Shape.Cord(tassel, {{0, 0.008f}, {0.33f, 0.01f}, {0.67f, 0.04f}, {1, 0}}, 4, 4, Tint::Trim,
                        On(lanterns.AddSwinging(name, tassel, 1, hooks.back()).back()));
  }
  lanterns.Animate("idle_l", 4, [=](Marionette& pose, float turn) {
    // The bone number doubles as a phase shift, which keeps the two lanterns out of step. Adding
    // bones in another order changes their timing.
    for (int hook : hooks)
      pose.Turn(hook, {0, 0, 7 * Swell(turn + 0.15f * hook)}).Place.y += 0.07f * Swell(turn + 0.2f * hook);
  });
  return lanterns;
}

}  // namespace

// The emblem matters just for the satchel and the backpack. A kind without a case of its own ends
// up as lanterns.
Piece MakeAttachment(Attachment kind, Emblem emblem) {
  switch (kind) {
    case Attachment::Satchel:
      return Satchel(emblem);
    case Attachment::Backpack:
      return Backpack(emblem);
    case Attachment::Shawl:
      return Shawl();
    case Attachment::Streamers:
      return Streamers();
    case Attachment::Moon:
      return Moon();
    case Attachment::FeatherWings:
      return Wings("wings", [](Sculpture& to, const Mat4& at, float side, const Influence& bones) {
        AddFeatherWing(to, at * Sized(1.2f), side, 5, bones);
      });
    case Attachment::CrystalWings:
      return Wings("crystals", AddCrystalWing);
    case Attachment::Lanterns:
      break;
  }
  return Lanterns();
}

}  // namespace characters
