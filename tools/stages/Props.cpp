#include "tools/stages/Props.h"

namespace stages {

using namespace characters;

namespace {

void AddRock(Model& model, const Mat4& place) {
  model.Add({.Paint = Paint::Stone,
             .Columns = 9,
             .Rings = {{0.9f, -0.1f, 0}, {1, 0.3f, 0.35f}, {0.82f, 0.72f, 0.75f}, {0.42f, 0.98f, 1}, {0, 1.02f, 1}},
             .Roughness = 0.11f},
            place);
}

void AddMushroom(Model& model, Paint cap, const Mat4& place) {
  float light = cap == Paint::BlueCap ? Shines : 0.1f;
  model.Add(
      {.Paint = Paint::Stem, .Columns = 7, .Rings = {{0.19f, -0.05f, 0}, {0.2f, 0.2f, 0.8f}, {0.12f, 0.7f, 0.6f}}},
      place);
  model.Add({.Paint = cap,
             .Columns = 12,
             .Rings = {{0, 0.66f, 0}, {0.52f, 0.6f, 0}, {0.5f, 0.76f, 0.4f}, {0.3f, 0.98f, 0.9f}, {0, 1.05f, 1}},
             .Light = light},
            place);
  if (cap == Paint::BlueCap) return;
  for (int i = 0; i < 7; i++) {
    bool isHigh = i % 2;
    Mat4 spot =
        Turned(Upright, 51 * i + 20) * At(isHigh ? Vec3(0.33f, 0.95f, 0) : Vec3(0.44f, 0.83f, 0)) * Turned(Ahead, -48);
    model.Add({.Paint = Paint::Stem, .Columns = 7, .Rings = {{0.075f, 0, 1}, {0, 0.02f, 1}}, .Line = 0}, place * spot);
  }
}

void AddGrass(Model& model, Vec3 place, float height) {
  const Turning blade{
      .Paint = Paint::Grass, .Columns = 3, .Rings = {{0.11f, 0, 0.1f}, {0, 1, 1}}, .Line = 0, .Light = 0.3f};
  for (int i = 0; i < 5; i++) {
    model.Add(blade, Standing(place + Vec3(0.025f * (i - 2), 0, 0), height * (1 - 0.14f * std::abs(i - 2)),
                              -16 * (i - 2), 20 * (i % 2)));
  }
}

}  // namespace

engine::MeshData Dais() {
  Model model;
  auto band = [&](Paint paint, std::vector<Turning::Ring> rings) {
    for (Turning::Ring& ring : rings) ring.Radius += DaisRadius;
    model.Add({.Paint = paint, .Columns = DaisColumns, .Rings = std::move(rings), .Line = 0, .Light = 0.1f});
  };
  band(Paint::Gold, {{0.012f, -0.03f, 0}, {0.022f, -0.012f, 0.5f}, {0, 0, 1}});
  band(Paint::Violet, {{0, -0.13f, 0}, {0, -0.03f, 0.6f}});
  band(Paint::Gold, {{0.018f, -0.135f, 0}, {0, -0.118f, 0.7f}});
  band(Paint::Violet, {{0.2f, -0.135f, 0.55f}, {0, -0.135f, 0.1f}});
  band(Paint::Gold, {{0.21f, -0.15f, 0}, {0.2f, -0.135f, 0.6f}});
  band(Paint::Violet, {{0.2f, -0.26f, 0}, {0.2f, -0.15f, 0.25f}});
  constexpr int studs = 32;
  const Turning stud{.Paint = Paint::Gold,
                     .Columns = 8,
                     .Rings = {{0.03f, 0, 0.3f, 0.6f}, {0, 0.012f, 1}},
                     .Line = 0,
                     .Light = Shines};
  for (int i = 0; i < studs; i++) {
    model.Add(stud, Turned(Upright, 360.0f * i / studs) * At({0, -0.074f, DaisRadius}) * Turned({1, 0, 0}, 90) *
                        Turned(Upright, -22.5f));
  }
  return model.Mesh();
}

engine::MeshData LampPost() {
  Model model;
  model.Add({.Paint = Paint::Iron,
             .Rings = {{0.13f, 0, 0},
                       {0.12f, 0.1f, 0.5f},
                       {0.055f, 0.18f, 0.8f},
                       {0.045f, 0.5f},
                       {0.026f, 0.56f},
                       {0.022f, 1.46f, 1}}});
  model.Add({.Paint = Paint::Gold, .Rings = {{0.04f, 0.49f, 0}, {0.062f, 0.52f}, {0.025f, 0.56f, 1}}});
  model.Add({.Paint = Paint::Gold, .Rings = {{0.02f, 1.44f, 0}, {0.035f, 1.52f, 0}, {0.1f, 1.57f}, {0, 1.58f}}});
  model.Add({.Paint = Paint::Flame,
             .Columns = 6,
             .Rings = {{0.082f, 1.57f, 0.1f}, {0.108f, 1.7f, 1}, {0.135f, 1.85f, 0.5f}},
             .Line = 0,
             .Light = Shines});
  for (int i = 0; i < 6; i++) {
    Mat4 corner = Turned(Upright, 60 * i - 60) * At({0.083f, 1.57f, 0}) * Turned(Ahead, -10.7f);
    model.Add({.Paint = Paint::Gold, .Columns = 3, .Rings = {{0.008f, 0, 0}, {0.008f, 0.29f, 0}}, .Line = 0}, corner);
  }
  model.Add({.Paint = Paint::Iron,
             .Columns = 6,
             .Rings = {{0, 1.84f, 1}, {0.185f, 1.84f, 1}, {0.08f, 1.92f, 0.8f}, {0.015f, 2.02f, 0.6f}}});
  model.AddBall(Paint::Gold, {0, 2.04f, 0}, {0.028f, 0.036f, 0.028f});
  return model.Mesh();
}

engine::MeshData Fir() {
  Model model;
  model.Add({.Paint = Paint::Bark, .Columns = 6, .Rings = {{0.24f, -0.3f, 0.4f}, {0.15f, 0.9f, 0}}});
  for (int tier = 0; tier < 5; tier++) {
    float radius = 1.25f - 0.21f * tier, foot = 0.55f + 0.62f * tier;
    model.Add({.Paint = Paint::Needles,
               .Columns = 20 - 2 * tier,
               .Rings = {{radius, foot, 0.75f + 0.06f * tier, 0.17f, 0.13f},
                         {radius * 0.55f, foot + 0.48f, 0.3f + 0.06f * tier, 0.08f},
                         {0, foot + 1.15f, 0}},
               .Light = -0.2f},
              Turned(Upright, 13 * tier));
  }
  return model.Mesh();
}

engine::MeshData Trunk() {
  Model model;
  model.Add({.Paint = Paint::Bark,
             .Columns = 10,
             .Rings = {{0.72f, -0.05f, 0.4f, 0.45f},
                       {0.42f, 0.25f, 0.8f, 0.2f},
                       {0.3f, 0.8f, 0.8f, 0.08f},
                       {0.27f, 1.6f, 0.5f, 0.08f},
                       {0.2f, 2.8f, 0}},
             .Roughness = 0.06f});
  model.AddRod(Paint::Bark, {{0, 1.2f, 0}, {0.55f, 1.75f, 0}, {0.9f, 2.6f, 0}}, 0.17f, 0.08f);
  model.AddRod(Paint::Bark, {{0, 1.5f, 0}, {-0.5f, 1.95f, 0}, {-0.95f, 2.6f, 0}}, 0.15f, 0.07f);
  return model.Mesh();
}

engine::MeshData Rocks() {
  Model model;
  AddRock(model, Mat4::Placement({}, {}, {0.52f, 0.5f, 0.42f}));
  AddRock(model, Standing({0.58f, 0, 0.2f}, 0.24f, -8, 70));
  AddRock(model, Standing({-0.5f, 0, 0.36f}, 0.13f, 0, 160));
  model.Add({.Paint = Paint::Moss,
             .Columns = 14,
             .Rings = {{0.4f, 0.37f, 0.1f, 0.12f, 0.05f}, {0.26f, 0.52f, 0.7f}, {0, 0.55f, 1}},
             .Line = 0.5f},
            At({-0.02f, 0, 0}) * Turned(Ahead, 5));
  AddGrass(model, {0.3f, 0, 0.45f}, 0.26f);
  return model.Mesh();
}

engine::MeshData Mushrooms() {
  Model model;
  AddMushroom(model, Paint::RedCap, Standing({}, 0.52f, 7));
  AddMushroom(model, Paint::RedCap, Standing({0.3f, 0, 0.16f}, 0.28f, -14, 30));
  AddMushroom(model, Paint::BlueCap, Standing({-0.3f, 0, 0.2f}, 0.2f, 12));
  AddGrass(model, {0.05f, 0, 0.25f}, 0.18f);
  return model.Mesh();
}

engine::MeshData NoticeBoard() {
  Model model;
  model.AddBox(Paint::Iron, {0, 1.6f, 0}, {1.26f, 0.66f, 0.05f}, 0.2f);
  for (float side : {-1.0f, 1.0f}) {
    model.AddBox(Paint::Gold, {0, 1.6f + side * 0.32f, 0.01f}, {1.32f, 0.035f, 0.07f}, 0.7f);
    model.Add({.Paint = Paint::Violet, .Rings = {{0.08f, 0, 0}, {0.035f, 0.16f, 0.6f}, {0.026f, 1.27f, 0.8f}}},
              At({side * 0.64f, 0, 0}));
    model.Add({.Paint = Paint::Gold, .Rings = {{0.02f, 1.22f, 0}, {0.045f, 1.26f}, {0.03f, 1.3f}, {0.03f, 1.96f, 1}}},
              At({side * 0.64f, 0, 0}));
    model.AddBall(Paint::Gold, {side * 0.64f, 1.99f, 0}, {0.045f, 0.05f, 0.045f});
  }
  model.AddStar({0, 2.01f, 0.03f}, 0.11f);
  engine::MeshData board = model.Mesh();
  for (engine::VertexLook& look : board.Looks) look.Line *= 0.35f;  // one reads it from close by
  return board;
}

engine::MeshData Flowers() {
  Model model;
  AddGrass(model, {-0.12f, 0, 0}, 0.26f);
  AddGrass(model, {0.16f, 0, 0.08f}, 0.2f);
  const Turning petals{.Paint = Paint::Petal,
                       .Columns = 10,
                       .Rings = {{0, -0.015f, 0}, {0.062f, 0.012f, 1, 0.5f}, {0, 0, 0.4f}},
                       .Line = 0,
                       .Light = Shines};
  const Turning heart{
      .Paint = Paint::Gold, .Columns = 5, .Rings = {{0.018f, 0.012f}, {0, 0.024f, 1}}, .Line = 0, .Light = Shines};
  for (Vec3 bloom : {Vec3(0.02f, 0.3f, 0.05f), Vec3(-0.22f, 0.2f, 0.12f), Vec3(0.26f, 0.18f, 0.16f)}) {
    model.Add({.Paint = Paint::Grass, .Columns = 3, .Rings = {{0.008f, 0}, {0.006f, bloom.y}}, .Line = 0},
              At({bloom.x, 0, bloom.z}));
    Mat4 facing = At(bloom) * Turned(Upright, bloom.x * 120) * Turned({1, 0, 0}, 50);
    model.Add(petals, facing);
    model.Add(heart, facing);
  }
  return model.Mesh();
}

}  // namespace stages
