#pragma once
#include <vector>

#include "engine/render/MeshFile.h"

namespace engine::detail {

// What bones and shapes change of a vertex.
struct PlacedVertex {
  Vec3 Position, Normal;
  Vec3 Outward;  // where the outline runs
  float Spare = 0;
};

// A mesh at rest on the graphics side, with the triangles of all its levels one after another.
class MeshBuffer {
public:
  MeshBuffer() = default;
  MeshBuffer(const MeshBuffer&) = delete;
  MeshBuffer& operator=(const MeshBuffer&) = delete;
  ~MeshBuffer();

  void Write(const MeshData& mesh, const std::vector<PlacedVertex>& resting);
  // False when another session of the graphics has to get it anew.
  bool IsCurrent() const;
  // That many corners from the first on.
  void Draw(int first, int count) const;

private:
  friend class PosedBuffer;
  // Makes the bound layout read this mesh, with the places of that buffer.
  void Describe(unsigned places) const;

  unsigned _resting = 0, _looks = 0, _triangles = 0, _layout = 0;
  int _session = 0;
  int _serial = 0;  // names on the graphics side are used again, this is not
};

// The vertices of a mesh as one renderer bends them.
class PosedBuffer {
public:
  PosedBuffer() = default;
  PosedBuffer(const PosedBuffer&) = delete;
  PosedBuffer& operator=(const PosedBuffer&) = delete;
  ~PosedBuffer();

  // Room for that many vertices, to be filled before Finish. What it held is lost.
  PlacedVertex* Write(size_t count);
  void Finish();
  bool IsCurrent() const;
  void Draw(const MeshBuffer& mesh, int first, int count);

private:
  unsigned _places = 0, _layout = 0;
  size_t _capacity = 0;
  int _session = 0;
  int _described = 0;  // serial of the mesh that the layout reads
};

}  // namespace engine::detail
