/*
 * Gives a mesh simplified triangle lists that share its one vertex list. AddCoarseLevels asks
 * LevelOf for a level per error, keeps those that save enough and then reorders the full
 * triangles. SortVertices comes last because it renumbers the corners of the kept levels and of
 * the mesh together.
 */
#include "tools/characters/CoarseLevels.h"

#include <meshoptimizer.h>

#include <algorithm>
#include <utility>

namespace characters {

namespace {

using engine::CoarseLevel;
using engine::MeshData;

constexpr float Errors[] = {0.001f, 0.002f, 0.003f, 0.0045f, 0.007f, 0.012f};  // metres
constexpr float LeastGain = 0.9f;  // a level has at most that share of the triangles of the one before

// Each part by itself. Without an error only their order changes.
CoarseLevel LevelOf(const MeshData& mesh, float error) {
  const float* places = &mesh.Vertices[0].x;
  size_t count = mesh.Vertices.size(), stride = sizeof(mesh.Vertices[0]);
  // The simplifier wants its error relative to the size of the mesh; dividing by this scale turns
  // metres into that.
  float size = meshopt_simplifyScale(places, count, stride);
  CoarseLevel level{error, {}, {}};
  int first = 0;
  for (int end : mesh.Parts.empty() ? std::vector{static_cast<int>(mesh.Triangles.size())} : mesh.Parts) {
    std::vector<unsigned> corners(mesh.Triangles.begin() + first, mesh.Triangles.begin() + end);
    if (error > 0) {
      // The target count of 0 leaves the error as the one limit.
      corners.resize(meshopt_simplify(corners.data(), corners.data(), corners.size(), places, count, stride, 0, error / size, 0, nullptr));
    }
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
      // Numbers are given at first use: if the coarsest level begins with vertices 7, 3, 9, they
      // become 0, 1, 2.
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
    // Vertices that no triangle uses are missing from the order and drop out here.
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
  size_t corners = mesh.Triangles.size();
  for (float error : Errors) {
    CoarseLevel level = LevelOf(mesh, error);
    // Measured against the last level kept: after 3000 corners, 2760 is skipped, 2550 is kept, and
    // the next may have at most 2295.
    if (level.Triangles.size() > corners * LeastGain) continue;
    corners = level.Triangles.size();
    mesh.Coarse.push_back(std::move(level));
  }
  // Without an error each part keeps its count, so the ends in mesh.Parts still hold.
  mesh.Triangles = LevelOf(mesh, 0).Triangles;
  SortVertices(mesh);
}

}  // namespace characters
