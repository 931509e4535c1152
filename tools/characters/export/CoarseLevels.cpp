#include "tools/characters/export/CoarseLevels.h"

#include <meshoptimizer.h>

#include <algorithm>
#include <cmath>
#include <map>
#include <utility>

namespace characters {

namespace {

using engine::CoarseLevel;
using engine::MeshData;
using engine::Vec3;

constexpr float Errors[] = {0.001f, 0.002f, 0.003f, 0.0045f, 0.0065f, 0.009f, 0.014f};  // metres
constexpr float LeastGain = 0.95f;  // a level has at most that share of the triangles of the one before

// The simplifier sees nothing but places. So it is shown a mesh in which all else that must stay is a change of shape:
// puffed up, lest thin things get thinner, dented where folds are shaded, kinked where one bone takes over from
// another.
std::vector<Vec3> Exaggerated(const MeshData& mesh) {
  constexpr float puff = 0.012f, dent = 0.02f, kink = 0.012f;
  struct Sum {
    Vec3 Normal, Kink;
    float Light = 0, Count = 0;
  };
  // Vertices in one place stay together.
  std::map<std::tuple<float, float, float>, Sum> sums;
  auto sumAt = [&](Vec3 place) -> Sum& { return sums[{place.x, place.y, place.z}]; };
  for (size_t i = 0; i < mesh.Vertices.size(); i++) {
    Sum& sum = sumAt(mesh.Vertices[i]);
    sum.Count++;
    sum.Normal += mesh.Normals[i];
    if (!mesh.Looks.empty()) sum.Light += mesh.Looks[i].Light;
    for (int k = 0; k < 4 && !mesh.Influences.empty(); k++) {
      float bone = mesh.Influences[i].Bones[k];
      sum.Kink += Vec3(std::sin(bone * 2), std::cos(bone * 3), std::cos(bone * 2)) * mesh.Influences[i].Weights[k];
    }
  }
  std::vector<Vec3> places;
  for (Vec3 place : mesh.Vertices) {
    const Sum& sum = sumAt(place);
    places.push_back(place + Normalize(sum.Normal) * (puff + dent * sum.Light / sum.Count) +
                     sum.Kink * (kink / sum.Count));
  }
  return places;
}

// Each part by itself. Without an error only their order changes.
CoarseLevel LevelOf(const MeshData& mesh, const std::vector<Vec3>& shape, float error) {
  const float* places = &shape[0].x;
  size_t count = mesh.Vertices.size(), stride = sizeof(mesh.Vertices[0]);
  float size = meshopt_simplifyScale(places, count, stride);
  CoarseLevel level{error, {}, {}};
  int first = 0;
  for (int end : mesh.Parts.empty() ? std::vector{static_cast<int>(mesh.Triangles.size())} : mesh.Parts) {
    // What has no outline lies close on something else, and would sink into it.
    std::vector<unsigned> corners, kept;
    for (auto corner = mesh.Triangles.begin() + first; corner != mesh.Triangles.begin() + end; corner += 3) {
      bool isBare =
          !mesh.Looks.empty() && std::all_of(corner, corner + 3, [&](int i) { return mesh.Looks[i].Line == 0; });
      auto& list = isBare || error == 0 ? kept : corners;
      list.insert(list.end(), corner, corner + 3);
    }
    if (!corners.empty()) {
      corners.resize(meshopt_simplify(corners.data(), corners.data(), corners.size(), places, count, stride, 0,
                                      error / size, 0, nullptr));
    }
    corners.insert(corners.end(), kept.begin(), kept.end());
    meshopt_optimizeVertexCache(corners.data(), corners.data(), corners.size(), count);
    level.Triangles.insert(level.Triangles.end(), corners.begin(), corners.end());
    if (!mesh.Parts.empty()) level.Parts.push_back(static_cast<int>(level.Triangles.size()));
    first = end;
  }
  return level;
}

// Those of the coarsest level first, so that each level bends only the beginning of the list.
void SortVertices(MeshData& mesh) {
  std::vector<int> order, newPlaces(mesh.Vertices.size(), -1);
  auto renumber = [&](std::vector<int>& triangles) {
    for (int& corner : triangles) {
      if (newPlaces[corner] < 0) {
        newPlaces[corner] = static_cast<int>(order.size());
        order.push_back(corner);
      }
      corner = newPlaces[corner];
    }
  };
  for (auto level = mesh.Coarse.rbegin(); level != mesh.Coarse.rend(); ++level) renumber(level->Triangles);
  renumber(mesh.Triangles);
  auto sort = [&](auto& list) {
    if (list.empty()) return;
    auto old = std::exchange(list, {});
    for (int vertex : order) list.push_back(old[vertex]);
  };
  sort(mesh.Vertices);
  sort(mesh.Normals);
  sort(mesh.Uv);
  sort(mesh.Looks);
  sort(mesh.Influences);
}

}  // namespace

void AddCoarseLevels(MeshData& mesh) {
  if (mesh.Normals.empty() || !mesh.Shapes.empty() || mesh.Triangles.empty()) return;
  mesh.Coarse.clear();
  const std::vector<Vec3> shape = Exaggerated(mesh);
  size_t corners = mesh.Triangles.size();
  for (float error : Errors) {
    CoarseLevel level = LevelOf(mesh, shape, error);
    if (level.Triangles.size() > corners * LeastGain) continue;
    corners = level.Triangles.size();
    mesh.Coarse.push_back(std::move(level));
  }
  mesh.Triangles = LevelOf(mesh, shape, 0).Triangles;
  SortVertices(mesh);
}

}  // namespace characters
