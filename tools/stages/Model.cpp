#include "tools/stages/Model.h"

namespace stages {

using namespace characters;

namespace {

constexpr int PaintCount = static_cast<int>(Paint::Count);
constexpr int RowWidth = 16, RowHeight = 4;

// As they look in the moonlight.
constexpr uint32_t Tones[PaintCount][2]{
    {0x40338A, 0x8F7BDB},  // Violet
    {0xD9A441, 0xFBE6A8},  // Gold
    {0x2A2558, 0x5A4E9A},  // Iron
    {0xFFB45E, 0xFFFBE0},  // Flame
    {0x3A2C58, 0x7A5C86},  // Bark
    {0x1A3562, 0x3F8C9A},  // Needles
    {0x24587A, 0x62C0A8},  // Grass
    {0x4C4C8C, 0xA3A2D2},  // Stone
    {0x2F7480, 0x5DB59C},  // Moss
    {0xA79BC8, 0xF2E4DA},  // Stem
    {0xC23F7C, 0xFF8AA6},  // RedCap
    {0x3AA6DA, 0xA6FFF0},  // BlueCap
    {0xC9A6F2, 0xFFF0FA},  // Petal
    {0xA83C7C, 0xF58FB6},  // Rose
    {0x28689A, 0x6CC8D0},  // Teal
    {0xA89CD4, 0xFBF0F6},  // Cloth
    {0x4C8CD8, 0xC4F6FA},  // Water
    {0x523862, 0xB88C8C},  // Wood
    {0x7C78E8, 0xDCF4FF},  // Crystal
};

Tint NoTint(int) { return {}; }

// -1…1, the same for the same place of a grid.
float Stray(int row, int column) { return std::sin(std::fmod(row * 78.233f + column * 12.9898f, 7.0f) * 43.7f); }

}  // namespace

content::Picture PaintColors() {
  content::Picture picture(RowWidth, PaintCount * RowHeight);
  for (int y = 0; y < picture.Height; y++) {
    auto [dark, light] = Tones[y / RowHeight];
    for (int x = 0; x < RowWidth; x++) {
      uint8_t* pixel = picture.At(x, y);
      for (int shift : {16, 8, 0}) {
        *pixel++ = static_cast<uint8_t>(Mix<float>(dark >> shift & 255, light >> shift & 255, x / (RowWidth - 1.0f)));
      }
      *pixel = 255;
    }
  }
  return picture;
}

Mat4 Standing(Vec3 place, float size, float lean, float turn) {
  return At(place) * Turned(Upright, turn) * Turned(Ahead, lean) * Sized(size);
}

void Model::Add(const Turning& turning, const Mat4& place) {
  bool isWhole = turning.Arc == 1;
  auto shape = [&](int row, int column) {
    const Turning::Ring& ring = turning.Rings[row];
    float share = isWhole ? (column + 0.5f) / turning.Columns : turning.Arc * column / (turning.Columns - 1);
    float angle = 2 * Pi * share, isInner = column % 2;
    float radius = ring.Radius * (1 - ring.Ripple * isInner) * (1 + turning.Roughness * Stray(row, column));
    float height = ring.Height + ring.Lift * isInner + ring.Radius * turning.Roughness * Stray(column, row) / 2;
    Point point{{radius * std::sin(angle), height, radius * std::cos(angle)}};
    point.Tip = ring.Tone;
    point.Look.Light = turning.Light;
    point.Look.Line = turning.Line;
    return point;
  };
  Sculpture sculpture;
  sculpture.SetPlace(place);
  sculpture.Grid(static_cast<int>(turning.Rings.size()), turning.Columns, isWhole, shape, NoTint,
                 Sculpture::Side::AsGiven);
  Take(sculpture, turning.Paint);
}

void Model::AddBall(Paint paint, Vec3 middle, Vec3 radii, float light) {
  Add({.Paint = paint,
       .Columns = 6,
       .Rings = {{0, -1, 0.4f}, {0.87f, -0.5f, 0.6f}, {0.87f, 0.5f, 0.9f}, {0, 1, 1}},
       .Line = 0,
       .Light = light},
      Mat4::Placement(middle, {}, radii));
}

void Model::AddBox(Paint paint, Vec3 middle, Vec3 size, float tone, const Mat4& place) {
  const float corner = std::sqrt(0.5f);
  Add({.Paint = paint,
       .Columns = 4,
       .Rings = {{0, -0.5f, tone}, {corner, -0.5f, tone * 0.7f}, {corner, 0.5f, tone}, {0, 0.5f, tone}},
       .Light = 0.6f},
      place * Mat4::Placement(middle, {}, size));
}

void Model::AddStar(Vec3 middle, float radius) {
  Add({.Paint = Paint::Flame,
       .Columns = 10,
       .Rings = {{0, -0.3f, 1}, {1, 0, 0.2f, 0.52f}, {0, 0.3f, 1}},
       .Line = 0,
       .Light = Shines},
      At(middle) * Turned(Sideways, 90) * Turned(Upright, 18) * Sized(radius));
}

void Model::AddRod(Paint paint, const std::vector<Vec3>& path, float from, float to) {
  Sculpture sculpture;
  sculpture.Tube(
      static_cast<int>(path.size()) * 2 - 1, 5, [&](float t) { return Along(path, t); },
      [&](float t) { return Mix(from, to, t); }, [](float) { return On(0); }, NoTint);
  for (Point& point : sculpture.Points()) point.Tip = 0.6f;
  Take(sculpture, paint);
}

void Model::Take(const Sculpture& sculpture, Paint paint) {
  auto first = static_cast<int>(_mesh.Vertices.size());
  for (const Point& point : sculpture.Points()) {
    _mesh.Vertices.push_back(point.Place);
    _mesh.Normals.push_back(point.Normal);
    _mesh.Uv.push_back({point.Tip, (static_cast<int>(paint) + 0.5f) / PaintCount});
    _mesh.Looks.push_back(point.Look);
  }
  for (int corner : sculpture.Triangles()) _mesh.Triangles.push_back(first + corner);
}

}  // namespace stages
