#include "tools/stages/Props.h"

namespace stages {

namespace {

void AddBarrel(Model& model, const Mat4& place) {
  model.Add({.Paint = Paint::Wood,
             .Columns = 12,
             .Rings = {{0.33f, 0, 0.2f}, {0.42f, 0.3f, 0.6f}, {0.42f, 0.7f, 0.8f}, {0.33f, 1, 0.7f}, {0, 0.96f, 0.4f}}},
            place);
  for (float height : {0.24f, 0.7f}) {
    model.Add(
        {.Paint = Paint::Gold, .Columns = 12, .Rings = {{0.43f, height, 0}, {0.43f, height + 0.06f, 0.3f}}, .Line = 0},
        place);
  }
}

// Strips of two cloths by turns, all around.
void AddStripes(Model& model, Paint paint, const std::vector<Turning::Ring>& rings) {
  constexpr int strips = 12;
  for (int i = 0; i < strips; i++) {
    model.Add({.Paint = i % 2 ? Paint::Cloth : paint,
               .Columns = 3,
               .Rings = rings,
               .Line = 0,
               .Light = 0.4f,
               .Arc = 1.0f / strips},
              characters::Turned(Upright, 360.0f * i / strips));
  }
}

}  // namespace

engine::MeshData Fountain() {
  Model model;
  model.Add({.Columns = 20,
             .Rings = {{1.12f, 0, 0},
                       {1.05f, 0.08f, 0.3f},
                       {1.05f, 0.3f, 0.5f},
                       {1.14f, 0.34f, 0.8f},
                       {1.12f, 0.4f, 1},
                       {0.96f, 0.4f, 1},
                       {0.94f, 0.3f, 0.3f}}});
  model.Add({.Paint = Paint::Gold, .Columns = 20, .Rings = {{1.065f, 0.16f, 0}, {1.065f, 0.2f, 0.6f}}, .Line = 0});
  model.Add({.Columns = 12,
             .Rings = {{0.26f, 0.3f, 0.2f},
                       {0.12f, 0.55f},
                       {0.1f, 0.85f, 0.3f},
                       {0.42f, 0.98f},
                       {0.56f, 1.14f, 1},
                       {0.48f, 1.14f, 1}}});
  model.Add({.Rings = {{0.1f, 1.1f}, {0.05f, 1.35f, 0.8f}, {0.1f, 1.5f, 1}, {0, 1.68f, 1}}});
  for (auto [radius, height] : {std::pair{0.96f, 0.33f}, {0.5f, 1.13f}}) {
    model.Add({.Paint = Paint::Water,
               .Columns = 20,
               .Rings = {{radius, height, 0.2f}, {radius * 0.7f, height, 0.9f}, {0, height, 0.4f}},
               .Line = 0,
               .Light = Shines});
  }
  for (int i = 0; i < 8; i++) {
    model.Add({.Paint = Paint::Water,
               .Columns = 2,
               .Rings = {{0.72f, 0.33f, 0.7f}, {0.69f, 0.8f, 1}, {0.62f, 1.08f, 1}, {0.5f, 1.17f, 0.8f}},
               .Line = 0,
               .Light = Shines,
               .Arc = 0.012f},
              characters::Turned(Upright, 45 * i + 20));
  }
  model.AddStar({0, 1.85f, 0}, 0.22f);
  return model.Mesh();
}

engine::MeshData Stall() {
  Model model;
  AddStripes(model, Paint::Rose,
             {{0.95f, 1.5f, 0.3f, 0, -0.09f}, {0.95f, 1.62f, 0.6f}, {0.4f, 1.88f, 0.9f}, {0, 2.25f, 1}});
  AddStripes(model, Paint::Teal, {{0.66f, 0, 0}, {0.62f, 0.66f, 0.7f}});
  model.Add({.Paint = Paint::Wood, .Columns = 12, .Rings = {{0.7f, 0.64f, 0.4f}, {0.7f, 0.7f, 0.8f}, {0, 0.7f, 1}}});
  model.Add({.Paint = Paint::Gold, .Columns = 5, .Rings = {{0.03f, 0.7f}, {0.025f, 2.3f}}});
  model.AddStar({0, 2.38f, 0}, 0.11f);
  const Paint sweets[]{Paint::RedCap, Paint::Flame, Paint::BlueCap, Paint::Petal};
  for (int i = 0; i < 10; i++) {
    Vec3 place = characters::Turned(Upright, 36 * i).Point({0, 0.79f, 0.48f});
    model.AddBall(sweets[i % 4], place, {0.11f, 0.1f, 0.11f}, 0.6f);
  }
  return model.Mesh();
}

engine::MeshData Barrels() {
  Model model;
  AddBarrel(model, Standing({}, 0.72f));
  AddBarrel(model, Standing({0.56f, 0, 0.18f}, 0.5f));
  for (int i = 0; i < 5; i++) {
    Vec3 place = characters::Turned(Upright, 90 * i).Point(i < 4 ? Vec3(0.12f, 0.75f, 0) : Vec3(0, 0.85f, 0));
    model.AddBall(Paint::RedCap, place, {0.085f, 0.08f, 0.085f}, 0.3f);
  }
  return model.Mesh();
}

engine::MeshData Planter() {
  Model model;
  model.Add(
      {.Columns = 10, .Rings = {{0.2f, 0, 0.2f}, {0.12f, 0.08f}, {0.27f, 0.2f, 0.6f}, {0.33f, 0.38f, 1}, {0, 0.38f}}});
  model.Add({.Paint = Paint::Moss,
             .Columns = 12,
             .Rings = {{0.3f, 0.34f, 0}, {0.38f, 0.46f, 0.2f, 0.14f}, {0.26f, 0.64f, 0.7f, 0.1f}, {0, 0.7f, 1}}});
  const Paint blooms[]{Paint::Rose, Paint::Petal, Paint::Flame};
  for (int i = 0; i < 12; i++) {
    Vec3 place = characters::Turned(Upright, 30 * i).Point(i % 2 ? Vec3(0, 0.52f, 0.33f) : Vec3(0, 0.66f, 0.2f));
    model.AddBall(blooms[i % 3], place, {0.05f, 0.045f, 0.05f}, Shines);
  }
  return model.Mesh();
}

}  // namespace stages
