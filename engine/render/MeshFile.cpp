#include "engine/render/MeshFile.h"

#include <algorithm>
#include <cmath>

#include "engine/files/BinaryFile.h"

namespace engine {

namespace {

constexpr detail::BinaryFormat Format{"mesh", "MESH", 1};

bool IsFinite(Vec3 v) { return std::isfinite(v.x) && std::isfinite(v.y) && std::isfinite(v.z); }

}  // namespace

std::string MeshData::Fault() const {
  auto fits = [&](const auto& list) { return list.empty() || list.size() == Vertices.size(); };
  if (!fits(Normals) || !fits(Uv) || !fits(Looks) || !fits(Influences)) return "lists of unequal length";
  if (!std::all_of(Vertices.begin(), Vertices.end(), IsFinite)) return "a vertex at no place";
  auto isVertex = [&](auto index) { return static_cast<size_t>(index) < Vertices.size(); };
  if (Triangles.size() % 3 != 0) return "half a triangle";
  if (!std::all_of(Triangles.begin(), Triangles.end(), isVertex)) return "a triangle without its vertex";
  int end = 0;
  for (int part : Parts) {
    if (part < end || part % 3 != 0 || static_cast<size_t>(part) > Triangles.size()) return "a part without triangles";
    end = part;
  }
  for (const Influence& influence : Influences) {
    for (uint16_t bone : influence.Bones) {
      if (bone >= std::max<size_t>(Bones.size(), 1)) return "a vertex without its bone";
    }
  }
  for (const BlendShape& shape : Shapes) {
    for (const BlendShape::Move& move : shape.Moves) {
      if (!isVertex(move.Vertex) || !IsFinite(move.Way)) return "a shape that moves nothing";
    }
  }
  return "";
}

std::string WriteMesh(const MeshData& mesh) {
  detail::BinaryWriter writer(Format);
  writer.List(mesh.Vertices);
  writer.List(mesh.Normals);
  writer.List(mesh.Uv);
  writer.List(mesh.Looks);
  writer.List(mesh.Influences);
  writer.List(mesh.Triangles);
  writer.List(mesh.Parts);
  writer.Count(mesh.Bones.size());
  for (const MeshBone& bone : mesh.Bones) {
    writer.Text(bone.Name);
    writer.Value(bone.FromMesh);
  }
  writer.Count(mesh.Shapes.size());
  for (const BlendShape& shape : mesh.Shapes) {
    writer.Text(shape.Name);
    writer.List(shape.Moves);
  }
  return writer.Take();
}

MeshData ReadMesh(std::string_view bytes) {
  detail::BinaryReader reader(Format, bytes);
  MeshData mesh;
  reader.List(mesh.Vertices);
  reader.List(mesh.Normals);
  reader.List(mesh.Uv);
  reader.List(mesh.Looks);
  reader.List(mesh.Influences);
  reader.List(mesh.Triangles);
  reader.List(mesh.Parts);
  mesh.Bones.resize(reader.Count(sizeof(uint32_t) + sizeof(Mat4)));
  for (MeshBone& bone : mesh.Bones) {
    bone.Name = reader.Text();
    bone.FromMesh = reader.Value<Mat4>();
  }
  mesh.Shapes.resize(reader.Count(2 * sizeof(uint32_t)));
  for (BlendShape& shape : mesh.Shapes) {
    shape.Name = reader.Text();
    reader.List(shape.Moves);
  }
  reader.End();
  if (std::string fault = mesh.Fault(); !fault.empty()) throw ParseError(fault);
  return mesh;
}

}  // namespace engine
