/*
 * Builds a windmill, its sails, a telescope, a cluster of crystals and a pile of dumplings on a
 * stand from simple solids. Each function fills a Model of its own with turned profiles, boxes,
 * balls or rods and returns its mesh, so none depends on another having run.
 */
#include "tools/stages/Props.h"

namespace stages {

engine::MeshData Windmill() {
  Model model;
  model.Add({.Columns = 12, .Rings = {{0.92f, 0, 0.1f}, {0.86f, 0.36f, 0.6f}, {0.8f, 0.38f, 0.8f}}});
  model.Add(
      {.Paint = Paint::Cloth, .Columns = 12, .Rings = {{0.8f, 0.36f, 0.2f}, {0.66f, 1.2f, 0.6f}, {0.52f, 2.1f, 0.1f}}});
  model.Add({.Paint = Paint::Gold, .Columns = 12, .Rings = {{0.68f, 1.2f, 0}, {0.67f, 1.26f, 0.5f}}, .Line = 0});
  model.Add(
      {.Paint = Paint::Violet,
       .Columns = 12,
       .Rings = {{0, 2.05f, 0}, {0.68f, 2.05f, 0.2f}, {0.56f, 2.42f, 0.6f}, {0.26f, 2.72f, 0.9f}, {0, 2.92f, 1}}});
  model.AddStar({0, 3, 0}, 0.12f);
  // Door and window: flattened arches that sink into the wall.
  for (auto [place, height] : {std::pair{Vec3(0, 0.02f, 0.86f), 0.8f}, {Vec3(0, 1.42f, 0.61f), 0.36f}}) {
    // Leans back about as the wall does, whose radius shrinks by 0.28 between the heights 0.36 and
    // 2.1, some 9 degrees. The small depth lets little of the arch stand out.
    Mat4 arch = Mat4::Placement(place, engine::Quat::FromEuler(-8, 0, 0), {height, height, height * 0.3f});
    model.Add({.Paint = Paint::Flame,
               .Rings = {{0.3f, 0, 0}, {0.3f, 0.7f, 0.6f}, {0.2f, 0.92f, 0.8f}, {0, 1, 1}},
               .Line = 1.5f,
               .Light = Shines},
              arch);
  }
  return model.Mesh();
}

engine::MeshData Sails() {
  Model model;
  for (int i = 0; i < 4; i++) {
    Mat4 arm = characters::Turned(Ahead, 90 * i);
    model.AddBox(Paint::Wood, {0, 0.72f, 0.14f}, {0.05f, 1.44f, 0.05f}, 0.3f, arm);
    model.AddBox(Paint::Cloth, {0.19f, 0.88f, 0.12f}, {0.34f, 1.06f, 0.015f}, 1, arm);
    // The rungs run from the lower edge of the cloth, 0.88 - 0.53 = 0.35, to its upper one at
    // 1.41, and lie just before it in depth.
    for (int rung = 0; rung < 4; rung++) {
      model.AddBox(Paint::Wood, {0.18f, 0.35f + 0.353f * rung, 0.135f}, {0.38f, 0.025f, 0.02f}, 0.4f, arm);
    }
  }
  model.AddBall(Paint::Gold, {0, 0, 0.08f}, {0.11f, 0.11f, 0.16f});
  return model.Mesh();
}

engine::MeshData Telescope() {
  Model model;
  constexpr Vec3 joint{0, 0.85f, 0};
  for (int leg = 0; leg < 3; leg++) {
    Vec3 foot = characters::Turned(Upright, 120 * leg + 10).Point({0, 0, 0.4f});
    model.AddRod(Paint::Wood, {foot, (foot + joint) / 2, joint}, 0.022f, 0.035f);
  }
  model.AddBall(Paint::Gold, joint, {0.07f, 0.07f, 0.07f});
  // Ring heights count along the tilted tube from this point, which is its middle: it reaches from
  // -0.58 to 0.58.
  Mat4 tube = Standing(joint + Vec3(0, 0.1f, 0), 1, 60);
  model.Add({.Paint = Paint::Gold, .Rings = {{0, -0.58f}, {0.045f, -0.58f}, {0.04f, -0.4f, 1}, {0.08f, -0.36f, 0}}},
            tube);
  model.Add({.Paint = Paint::Violet, .Columns = 10, .Rings = {{0.085f, -0.36f, 0.4f}, {0.115f, 0.42f, 1}}}, tube);
  model.Add({.Paint = Paint::Gold,
             .Columns = 10,
             .Rings = {{0.11f, 0.4f, 0}, {0.14f, 0.42f}, {0.14f, 0.58f, 1}, {0, 0.56f, 0}}},
            tube);
  return model.Mesh();
}

engine::MeshData Crystals() {
  Model model;
  // The foot begins at -0.1 so that a tilted crystal stays rooted: at size 0.5 and 30 degrees its
  // raised side still ends about 0.01 below the ground.
  const Turning crystal{.Paint = Paint::Crystal,
                        .Columns = 5,
                        .Rings = {{0.12f, -0.1f, 0}, {0.19f, 0.68f, 0.65f}, {0, 1, 1}},
                        .Light = 0.35f};
  model.Add(crystal, Standing({}, 1, 5));
  model.Add(crystal, Standing({0.2f, 0, 0.08f}, 0.62f, -24, 20));
  model.Add(crystal, Standing({-0.2f, 0, 0.1f}, 0.5f, 30, -15));
  model.Add(crystal, Standing({0.02f, 0, 0.24f}, 0.3f, -8, 50));
  model.Add({.Columns = 8, .Rings = {{0.46f, -0.02f, 0}, {0.36f, 0.09f, 0.5f}, {0, 0.12f, 0.8f}}, .Roughness = 0.12f});
  return model.Mesh();
}

engine::MeshData Offering() {
  Model model;
  model.AddBox(Paint::Wood, {0, 0.16f, 0}, {0.36f, 0.32f, 0.36f}, 0.6f);
  model.AddBox(Paint::Wood, {0, 0.35f, 0}, {0.6f, 0.06f, 0.6f}, 1);
  const Turning dumpling{.Paint = Paint::Cloth,
                         .Rings = {{0, -1, 0.6f}, {0.75f, -0.65f, 0.7f}, {1, 0, 0.9f}, {0.75f, 0.65f, 1}, {0, 1, 1}},
                         .Line = 0.6f,
                         .Light = 0.5f};
  constexpr float width = 0.165f;
  for (int layer = 0; layer < 3; layer++) {
    int side = 3 - layer;
    for (int i = 0; i < side * side; i++) {
      // Centres the layer: three in a row lie at -1, 0 and 1, two at -0.5 and 0.5, so an upper
      // dumpling rests in the hollow between four lower ones.
      Vec3 place(i % side - (side - 1) / 2.0f, layer * 0.72f, i / side - (side - 1) / 2.0f);
      // A radius of 0.53 widths is more than half the distance between neighbours, so they press
      // into one another.
      model.Add(dumpling, Standing(place * width + Vec3(0, 0.46f, 0), width * 0.53f));
    }
  }
  return model.Mesh();
}

}  // namespace stages
