#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/math/Vectors.h"

namespace engine {

// How a vertex is drawn beyond its colour.
struct VertexLook {
  float Light = 0;   // added to the light that falls on it
  float Line = 1;    // share of the outline's width
  Vec2 Shine{2, 2};  // place in the band of light on hair, -2…2
  bool operator==(const VertexLook&) const = default;
};

// The bones that carry a vertex. The weights add up to 1.
struct Influence {
  uint16_t Bones[4] = {0, 0, 0, 0};
  float Weights[4] = {1, 0, 0, 0};
  bool operator==(const Influence&) const = default;
};

struct MeshBone {
  std::string Name;
  Mat4 FromMesh;  // to the bone's own space as it stood when the mesh was made
  bool operator==(const MeshBone&) const = default;
};

// Where some vertices go when a face changes.
struct BlendShape {
  struct Move {
    uint32_t Vertex = 0;
    Vec3 Way;
    bool operator==(const Move&) const = default;
  };
  std::string Name;
  std::vector<Move> Moves;
  bool Prevails = false;  // the others fade as it comes, where shapes otherwise add up: a blink closes any eye
  bool operator==(const BlendShape&) const = default;
};

// Fewer triangles over the same vertices, for when the mesh is small in the picture. Only the vertices up to the last
// that it uses are bent, so those should come first.
struct CoarseLevel {
  float Error = 0;  // how far it strays from the full mesh
  std::vector<int> Triangles, Parts;
  bool operator==(const CoarseLevel&) const = default;
};

// What a mesh is made of. Lists by vertex are as long as Vertices or empty.
struct MeshData {
  std::vector<Vec3> Vertices, Normals;
  std::vector<Vec2> Uv;
  std::vector<VertexLook> Looks;
  std::vector<Influence> Influences;  // empty: all hangs on the first bone
  std::vector<int> Triangles;
  std::vector<int> Parts;  // where each material's triangles end; empty: one has all
  std::vector<MeshBone> Bones;
  std::vector<BlendShape> Shapes;
  std::vector<CoarseLevel> Coarse;  // the finest first
  bool operator==(const MeshData&) const = default;

  // What is wrong with it: lists of unequal length, numbers that point nowhere. "" when nothing is.
  std::string Fault() const;
};

std::string WriteMesh(const MeshData& mesh);
// Throws ParseError for everything that is no sound mesh.
MeshData ReadMesh(std::string_view bytes);

}  // namespace engine
