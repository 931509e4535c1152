#pragma once
#include <cstdint>
#include <vector>

#include "engine/math/Vectors.h"

namespace engine::detail {

// As the shaders of meshes read it, which take the same places as those of pictures.
struct MeshVertex {
  Vec3 Position;  // in the world
  Vec2 Uv;
  uint8_t Normal[4] = {128, 128, 128, 160};  // -1…1 each, then the added light, -2.5…1.5
  uint16_t Shine[2] = {65535, 65535};        // -2…2 each
  Vec3 Line;                                 // where the outline runs
};

// A mesh on the graphics side.
class MeshBuffer {
public:
  MeshBuffer() = default;
  MeshBuffer(const MeshBuffer&) = delete;
  MeshBuffer& operator=(const MeshBuffer&) = delete;
  ~MeshBuffer();

  void Write(const std::vector<MeshVertex>& vertices, const std::vector<int>& triangles, bool isNewMesh);
  // False when another session of the graphics has to get it anew.
  bool IsCurrent() const;
  // That many corners from the first on. Lines: the triangles pushed out by the outline's width.
  void Draw(int first, int count, bool lines) const;

private:
  void Make();

  unsigned _vertices = 0, _triangles = 0;
  unsigned _surface = 0, _lines = 0;  // layouts
  int _session = 0;
};

}  // namespace engine::detail
