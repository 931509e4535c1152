#include "tools/stages/Backdrops.h"

#include "tools/stages/Props.h"

namespace stages {

namespace {

// The clearing reaches further towards the camera, which stands in it.
constexpr Vec3 ClearingMiddle{0, 0, 5};
constexpr float ClearingRadius = 12;
constexpr int ClearingColumns = 36;
// The room is round too; its camera stands towards -z.
constexpr Vec3 RoomMiddle{0, 0, -3.4f};
constexpr float RoomRadius = 6;

Vec3 OnCircle(Vec3 middle, float radius, float share) {
  return middle + Vec3(std::sin(2 * engine::Pi * share), 0, std::cos(2 * engine::Pi * share)) * radius;
}

// The picture lies about the origin, `reach` to each side, upright for one who looks from +z.
engine::MeshData Floor(Vec3 middle, float radius, int columns, float reach) {
  engine::MeshData mesh;
  for (int i = 0; i < columns; i++) {
    Vec3 place = OnCircle(middle, radius, (i + 0.5f) / columns);
    mesh.Vertices.push_back(place);
    mesh.Uv.push_back({0.5f - place.x / reach / 2, 0.5f + place.z / reach / 2});
  }
  // In strips from side to side: the long splinters of a fan are slow to fill.
  for (int left = 0, right = columns - 1; left + 1 < right - 1; left++, right--) {
    mesh.Triangles.insert(mesh.Triangles.end(), {left, left + 1, right, right, left + 1, right - 1});
  }
  return mesh;
}

struct Level {
  float Radius, Height;
  float Row;  // of the picture, 0 at its top
};

// Seen from within; levels from the bottom up.
engine::MeshData Wall(Vec3 middle, const std::vector<Level>& levels, int pictures, int columnsOfPicture) {
  engine::MeshData mesh;
  auto count = static_cast<int>(levels.size());
  for (int picture = 0; picture < pictures; picture++) {
    for (int column = 0; column <= columnsOfPicture; column++) {
      float along = static_cast<float>(column) / columnsOfPicture;
      for (int level = 0; level < count; level++) {
        auto [radius, height, row] = levels[level];
        auto here = static_cast<int>(mesh.Vertices.size()), before = here - count;
        mesh.Vertices.push_back(OnCircle(middle + Vec3(0, height, 0), radius, (picture + along + 0.5f) / pictures));
        mesh.Uv.push_back({along, row});
        if (column == 0 || level == 0) continue;
        mesh.Triangles.insert(mesh.Triangles.end(), {before - 1, before, here - 1, here - 1, before, here});
      }
    }
  }
  return mesh;
}

// In the units of its picture, which are 1.25 cm.
class HouseSheet {
public:
  // Corners clockwise as they are seen, each with its place in the picture.
  void AddFace(const std::vector<std::pair<Vec3, Vec2>>& corners) {
    auto first = static_cast<int>(Mesh.Vertices.size());
    for (auto [place, painted] : corners) {
      Mesh.Vertices.push_back(place * 0.0125f);
      Mesh.Uv.push_back({painted.x / 620, painted.y / 280});
    }
    for (int i = 2; i < std::ssize(corners); i++)
      Mesh.Triangles.insert(Mesh.Triangles.end(), {first, first + i - 1, first + i});
  }
  void AddQuad(Vec3 topLeft, Vec3 across, Vec3 down, engine::Rect part) {
    AddFace({{topLeft, {part.X, part.Y}},
             {topLeft + across, {part.Right(), part.Y}},
             {topLeft + across + down, {part.Right(), part.Top()}},
             {topLeft + down, {part.X, part.Top()}}});
  }
  // The half that shows to +z and to +x; turned about its middle, the other one.
  void AddHalf(float side) {
    auto at = [side](float x, float y, float z) { return Vec3(x * side, y, z * side - 100); };
    auto way = [side](float x, float y, float z) { return Vec3(x * side, y, z * side); };
    constexpr engine::Rect wall{210, 90, 200, 190}, tiles{422, 2, 196, 156}, trim{422, 171, 196, 18},
        under{430, 205, 180, 10};
    AddFace({{at(100, 0, 100), {0, 280}},
             {at(100, 190, 100), {0, 90}},
             {at(0, 280, 100), {100, 0}},
             {at(-100, 190, 100), {200, 90}},
             {at(-100, 0, 100), {200, 280}}});
    AddQuad(at(100, 190, -100), way(0, 0, 200), way(0, -190, 0), wall);
    AddQuad(at(0, 298, -120), way(0, 0, 240), way(122, -110, 0), tiles);
    AddQuad(at(0, 282, 120), way(0, 0, -240), way(122, -110, 0), under);
    AddQuad(at(122, 188, -120), way(0, 0, 240), way(0, -16, 0), trim);
    AddQuad(at(122, 188, 120), way(-122, 110, 0), way(0, -16, 0), trim);
    AddQuad(at(0, 298, 120), way(-122, -110, 0), way(0, -16, 0), trim);
  }

  engine::MeshData Mesh;
};

}  // namespace

engine::MeshData DaisTop() { return Floor({}, DaisRadius, DaisColumns, DaisRadius); }

engine::MeshData Clearing() { return Floor(ClearingMiddle, ClearingRadius, ClearingColumns, 8); }

engine::MeshData Hedge() {
  constexpr float radius = ClearingRadius - 0.2f;
  return Wall(ClearingMiddle, {{radius, 0, 1}, {radius, 1, 0}}, 12, 3);
}

engine::MeshData Sky() {
  return Wall(ClearingMiddle, {{28, -24, 1}, {28, -6.6f, 1}, {28, 17.4f, 0}, {0, 30, 0}}, 6, 4);
}

engine::MeshData Clouds() { return Wall(ClearingMiddle, {{25, 0, 1}, {25, 5, 0}}, 6, 4); }

engine::MeshData RoomWall() { return Wall(RoomMiddle, {{RoomRadius, 0, 1}, {RoomRadius, 4, 0}}, 12, 4); }

engine::MeshData RoomFloor() { return Floor(RoomMiddle, RoomRadius + 0.05f, 48, 4.5f); }

engine::MeshData House() {
  HouseSheet sheet;
  sheet.AddHalf(1);
  sheet.AddHalf(-1);
  return sheet.Mesh;
}

}  // namespace stages
