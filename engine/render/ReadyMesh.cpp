/*
 * Prepares a mesh once and then poses it as often as needed. Take checks the data, lists the
 * levels, builds the resting vertices, sorts the bones of each vertex by weight and measures a box
 * for each bone that moves something. From these, Place writes posed vertices, while BoundsIn
 * encloses the mesh from the boxes alone. Buffer uploads the resting mesh on the first request
 * after new data.
 */
#include "engine/render/ReadyMesh.h"

#include <unordered_map>

#include "engine/files/Log.h"
#include "engine/math/Four.h"
#include "engine/render/DrawList.h"
#include "engine/render/Reach.h"

namespace engine::detail {

namespace {

// Where the outline runs: sharp edges have several normals in one place, which must not tear it.
std::vector<PlacedVertex> RestingVertices(const MeshData& mesh) {
  struct Hash {
    size_t operator()(Vec3 v) const {
      Look look;
      look.Add(v);
      return look.Number();
    }
  };
  std::unordered_map<Vec3, Vec3, Hash> sums;
  // Vertices in one place share a sum: three at the corner of a cube with normals along x, y and z
  // all get {1, 1, 1}, and so one outward direction.
  for (size_t i = 0; i < mesh.Normals.size(); i++) sums[mesh.Vertices[i]] += mesh.Normals[i];
  std::vector<PlacedVertex> vertices(mesh.Vertices.size());
  for (size_t i = 0; i < vertices.size(); i++) {
    vertices[i] = {mesh.Vertices[i], {0, 1, 0}, {}};
    if (mesh.Normals.empty()) continue;
    vertices[i].Normal = mesh.Normals[i];
    vertices[i].Outward = Normalize(sums[mesh.Vertices[i]]);
  }
  return vertices;
}

void AddShapes(const MeshData& mesh, std::span<const float> weights, size_t count, PlacedVertex* vertices) {
  // Shapes without a weight stay out, and so do weights without a shape.
  const size_t shapes = std::min(mesh.Shapes.size(), weights.size());
  auto add = [&](size_t i, float share) {
    if (share == 0) return;
    for (const BlendShape::Move& move : mesh.Shapes[i].Moves) {
      // The caller has copied only the first count vertices; moves of later ones would land
      // outside.
      if (move.Vertex < count) vertices[move.Vertex].Position += move.Way * share;
    }
  };
  // The last of those that prevail takes its whole share, and leaves the rest to those before it and to the others.
  float left = 1;
  // With two prevailing shapes at 50, the last gets 0.5, the one before it 0.25, and 0.25 is left
  // to scale the ordinary ones. These must therefore wait for the second loop.
  for (size_t i = shapes; i-- > 0;) {
    if (!mesh.Shapes[i].Prevails) continue;
    const float share = weights[i] / 100;
    add(i, share * left);
    left *= 1 - share;
  }
  for (size_t i = 0; i < shapes; i++) {
    if (!mesh.Shapes[i].Prevails) add(i, weights[i] / 100 * left);
  }
}

}  // namespace

void ReadyMesh::Take(const std::shared_ptr<const MeshData>& data) {
  // Compares pointers, not content, so changed data must come as a new object.
  if (_data == data) return;
  _data = data;
  _isUploaded = false;
  _levels.clear();
  _grips.clear();
  _boxes.clear();
  // The levels are already cleared, which makes IsSound false. The data stays remembered, so
  // taking it again does not log the fault again.
  if (std::string fault = data->Fault(); !fault.empty()) return Log::Error("a mesh is not drawn: " + fault, "mesh");
  AddLevel(0, data->Triangles, data->Parts);
  for (const CoarseLevel& level : data->Coarse) AddLevel(level.Error, level.Triangles, level.Parts);
  _resting = RestingVertices(*data);
  // With fewer than two bones no grips are made, and that is what IsStiff asks.
  for (size_t i = 0; data->Bones.size() > 1 && i < data->Influences.size(); i++) {
    const Influence& influence = data->Influences[i];
    int order[] = {0, 1, 2, 3};
    // Place looks no further once the second weight is 0, so the heavy ones must come first: 0.2,
    // 0, 0.8, 0 becomes 0.8, 0.2, 0, 0.
    std::sort(order, order + 4, [&](int a, int b) { return influence.Weights[a] > influence.Weights[b]; });
    Grip& grip = _grips.emplace_back();
    for (int k = 0; k < 4; k++) {
      grip.Bones[k] = influence.Bones[order[k]];
      grip.Weights[k] = influence.Weights[order[k]];
    }
  }
  MeasureBoxes();
}

// The corners of all levels lie in one row. After a full list of 300, a coarse one of 120 without
// parts gets the Ends 300 and 420. Levels must be added in order, as the start is summed from
// those before.
void ReadyMesh::AddLevel(float error, const std::vector<int>& triangles, const std::vector<int>& parts) {
  int first = 0;
  for (size_t i = 0; i < _levels.size(); i++) first += (i ? _data->Coarse[i - 1].Triangles : _data->Triangles).size();
  Level& level = _levels.emplace_back(Level{error, 0, {first}});
  if (!triangles.empty()) level.VertexCount = *std::max_element(triangles.begin(), triangles.end()) + 1;
  for (int end : parts) level.Ends.push_back(first + end);
  if (parts.empty()) level.Ends.push_back(first + static_cast<int>(triangles.size()));
}

// A vertex lies between the places that its bones would each give it, so within their boxes.
void ReadyMesh::MeasureBoxes() {
  // How far the shapes can carry each vertex at most, with weights of 0…100: the lengths of all
  // its moves together.
  std::vector<float> play(_resting.size());
  for (const BlendShape& shape : _data->Shapes) {
    for (const BlendShape::Move& move : shape.Moves) play[move.Vertex] += Length(move.Way);
  }
  std::vector<Reach> reaches(IsStiff() ? 1 : _data->Bones.size());
  for (size_t i = 0; i < _resting.size(); i++) {
    if (IsStiff()) reaches[0].Add(_resting[i].Position, play[i]);
    for (int k = 0; k < 4 && !IsStiff(); k++) {
      // The first bone counts even at weight 0, because Place uses it regardless.
      if (k == 0 || _grips[i].Weights[k] > 0) reaches[_grips[i].Bones[k]].Add(_resting[i].Position, play[i]);
    }
  }
  for (size_t bone = 0; bone < reaches.size(); bone++) {
    if (reaches[bone].IsEmpty()) continue;
    auto [center, extents] = reaches[bone].Bounds();
    _boxes.push_back(
        {static_cast<uint16_t>(bone), {center.x, center.y, center.z, 1}, {extents.x, extents.y, extents.z, 0}});
  }
}

Bounds ReadyMesh::BoundsIn(std::span<const Mat4> bones) const {
  // Without vertices there are no boxes, and the bounds shrink to the place of the first bone,
  // which must exist.
  if (_boxes.empty()) return {bones[0].Translation(), {}};
  constexpr float far = std::numeric_limits<float>::max();
  Four low{far, far, far, far}, high = -low;
  for (const Box& box : _boxes) {
    Columns bone(bones[box.Bone < bones.size() ? box.Bone : 0]);
    Four center = bone.Point(&box.Center.x);
    // The absolute axes give the box around the turned box: half sizes of 1 and 1, turned by 45
    // degrees, reach about 1.41.
    Four extents = Abs(bone.X) * box.Extents.x + Abs(bone.Y) * box.Extents.y + Abs(bone.Z) * box.Extents.z;
    low = Min(low, center - extents);
    high = Max(high, center + extents);
  }
  Four center = (low + high) / 2, extents = (high - low) / 2;
  return {{center[0], center[1], center[2]}, {extents[0], extents[1], extents[2]}};
}

void ReadyMesh::Place(std::span<const Mat4> bones, std::span<const float> shapes, size_t count,
                      PlacedVertex* to) const {
  const PlacedVertex* from = _resting.data();
  if (std::any_of(shapes.begin(), shapes.end(), [](float weight) { return weight != 0; })) {
    // It keeps its memory between calls and is shared by all meshes, so Place must not run on two
    // threads at once.
    static std::vector<PlacedVertex> shaped;  // what is written to may be slow to read
    shaped.assign(from, from + count);
    AddShapes(*_data, shapes, count, shaped.data());
    from = shaped.data();
  }
  if (bones.empty()) return void(std::copy_n(from, count, to));
  const Mat4* matrices = bones.data();
  // A stiff mesh has no grips to walk through, so it must be placed without bones.
  for (const Grip *grip = _grips.data(), *end = grip + count; grip != end; grip++, from++, to++) {
    Columns matrix(matrices[grip->Bones[0]]);
    // A second weight of 0 means that one bone carries the vertex, and its matrix serves unscaled.
    // The fourth is added unasked, since a weight of 0 adds nothing.
    if (grip->Weights[1] > 0) {
      matrix.Scale(grip->Weights[0]);
      matrix.Add(Columns(matrices[grip->Bones[1]]), grip->Weights[1]);
      if (grip->Weights[2] > 0) {
        matrix.Add(Columns(matrices[grip->Bones[2]]), grip->Weights[2]);
        matrix.Add(Columns(matrices[grip->Bones[3]]), grip->Weights[3]);
      }
    }
    Four position = matrix.Point(&from->Position.x), normal = matrix.Direction(&from->Normal.x),
         outward = matrix.Direction(&from->Outward.x);
    // Each fourth number falls on the next member, which is written after it.
    auto* bytes = reinterpret_cast<char*>(to);
    Store(bytes + offsetof(PlacedVertex, Position), position);
    Store(bytes + offsetof(PlacedVertex, Normal), normal);
    Store(bytes + offsetof(PlacedVertex, Outward), outward);
  }
}

const MeshBuffer& ReadyMesh::Buffer() {
  // Writes after new data from Take, and also when the buffer is no longer current.
  if (!std::exchange(_isUploaded, true) || !_buffer.IsCurrent()) _buffer.Write(*_data, _resting);
  return _buffer;
}

}  // namespace engine::detail
