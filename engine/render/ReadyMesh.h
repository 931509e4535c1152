#pragma once
#include <memory>
#include <span>

#include "engine/render/MeshBuffer.h"
#include "engine/render/MeshFile.h"

namespace engine::detail {

// What drawing needs of a mesh in whatever pose. All renderers of the mesh share it.
class ReadyMesh {
public:
  // One of the lists of triangles, the full one first.
  struct Level {
    float Error = 0;
    size_t VertexCount = 0;  // it uses none after these
    std::vector<int> Ends;   // of its parts among the corners of all levels, after where it begins
  };

  // Does nothing for the data that it has already.
  void Take(const std::shared_ptr<const MeshData>& data);
  // A mesh with a fault is not drawn; the log says why.
  bool IsSound() const { return !_levels.empty(); }
  const std::vector<Level>& Levels() const { return _levels; }
  // All hangs on the first bone.
  bool IsStiff() const { return _grips.empty(); }
  // Holds every vertex, whatever the shapes. Bones lead from the mesh to the world, one for all or one for each.
  Bounds BoundsIn(std::span<const Mat4> bones) const;
  // Writes the first so many vertices. Shapes count 0…100; without bones the vertices stay in the space of the mesh.
  void Place(std::span<const Mat4> bones, std::span<const float> shapes, size_t count, PlacedVertex* to) const;
  const MeshBuffer& Buffer();

private:
  // The heaviest bone first.
  struct Grip {
    uint16_t Bones[4];
    float Weights[4];
  };
  struct Box {
    uint16_t Bone;
    Vec4 Center, Extents;
  };
  void AddLevel(float error, const std::vector<int>& triangles, const std::vector<int>& parts);
  void MeasureBoxes();

  std::shared_ptr<const MeshData> _data;
  std::vector<Level> _levels;
  std::vector<PlacedVertex> _resting;
  std::vector<Grip> _grips;
  std::vector<Box> _boxes;  // around what each bone moves
  MeshBuffer _buffer;
  bool _isUploaded = false;
};

}  // namespace engine::detail
