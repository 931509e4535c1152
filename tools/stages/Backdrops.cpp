#include "tools/stages/Backdrops.h"

#include "tools/stages/Props.h"

namespace stages {

namespace {

// The clearing reaches further towards the camera, which stands in it.
constexpr Vec3 ClearingMiddle{0, 0, 5};
constexpr float ClearingRadius = 12;
constexpr int ClearingColumns = 36;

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

}  // namespace

engine::MeshData DaisTop() { return Floor({}, DaisRadius, DaisColumns, DaisRadius); }

engine::MeshData Clearing() { return Floor(ClearingMiddle, ClearingRadius, ClearingColumns, 8); }

engine::MeshData Hedge() {
  constexpr float radius = ClearingRadius - 0.2f;
  return Wall(ClearingMiddle, {{radius, 0, 1}, {radius, 1, 0}}, 12, 3);
}

engine::MeshData Sky() { return Wall(ClearingMiddle, {{28, -24, 1}, {28, -6.6f, 1}, {28, 17.4f, 0}, {0, 30, 0}}, 6, 4); }

}  // namespace stages
