/*
 * Turns meshes into bytes and back, and judges whether a mesh holds together. WriteMesh puts the
 * lists down in a fixed order without judging them; ReadMesh takes them up in that same order, so
 * the two must change together. What was read goes through Fault before it is handed out, and a
 * fault is thrown as ParseError. Code that gets its mesh from ReadMesh can therefore rely on the
 * indices in it.
 */
#include "engine/render/MeshFile.h"

#include <algorithm>
#include <cmath>

#include "engine/files/BinaryFile.h"

namespace engine {

namespace {

constexpr detail::BinaryFormat Format{"mesh", "MESH", 3};

bool IsFinite(Vec3 v) { return std::isfinite(v.x) && std::isfinite(v.y) && std::isfinite(v.z); }

std::string FaultOfTriangles(const std::vector<int>& triangles, const std::vector<int>& parts, size_t vertexCount) {
  // A negative index becomes a huge number in the cast and fails the same comparison as one that
  // is too large.
  auto isVertex = [&](int index) { return static_cast<size_t>(index) < vertexCount; };
  if (triangles.size() % 3 != 0) return "half a triangle";
  if (!std::all_of(triangles.begin(), triangles.end(), isVertex)) return "a triangle without its vertex";
  int end = 0;
  for (int part : parts) {
    // Ends may repeat, which leaves a part empty, but not go back: with 6 indices {3, 6} and {3,
    // 3} pass, {6, 3} and {9} do not.
    if (part < end || part % 3 != 0 || static_cast<size_t>(part) > triangles.size()) return "a part without triangles";
    end = part;
  }
  return "";
}

}  // namespace

std::string MeshData::Fault() const {
  auto fits = [&](const auto& list) { return list.empty() || list.size() == Vertices.size(); };
  if (!fits(Normals) || !fits(Uv) || !fits(Looks) || !fits(Influences)) return "lists of unequal length";
  if (!std::all_of(Vertices.begin(), Vertices.end(), IsFinite)) return "a vertex at no place";
  if (std::string fault = FaultOfTriangles(Triangles, Parts, Vertices.size()); !fault.empty()) return fault;
  float error = 0;
  for (const CoarseLevel& level : Coarse) {
    // Written as a negated comparison so that NaN is refused too. Starting from 0, errors may not
    // be negative nor fall from one level to the next.
    if (!(level.Error >= error) || level.Parts.size() != Parts.size()) return "a coarse level that does not fit";
    if (std::string fault = FaultOfTriangles(level.Triangles, level.Parts, Vertices.size()); !fault.empty())
      return fault;
    error = level.Error;
  }
  for (const Influence& influence : Influences) {
    for (uint16_t bone : influence.Bones) {
      // A mesh without bones still allows bone 0, the default of an influence. All four numbers
      // are checked, even those whose weight is 0.
      if (bone >= std::max<size_t>(Bones.size(), 1)) return "a vertex without its bone";
    }
  }
  for (const BlendShape& shape : Shapes) {
    for (const BlendShape::Move& move : shape.Moves) {
      if (move.Vertex >= Vertices.size() || !IsFinite(move.Way)) return "a shape that moves nothing";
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
    writer.Value<uint8_t>(shape.Prevails);
  }
  writer.Count(mesh.Coarse.size());
  for (const CoarseLevel& level : mesh.Coarse) {
    writer.Value(level.Error);
    writer.List(level.Triangles);
    writer.List(level.Parts);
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
    shape.Prevails = reader.Value<uint8_t>() != 0;
  }
  mesh.Coarse.resize(reader.Count(sizeof(float) + 2 * sizeof(uint32_t)));
  for (CoarseLevel& level : mesh.Coarse) {
    level.Error = reader.Value<float>();
    reader.List(level.Triangles);
    reader.List(level.Parts);
  }
  reader.End();
  // The reader can only tell whether the bytes have the right form; numbers that point outside the
  // lists come to light here.
  if (std::string fault = mesh.Fault(); !fault.empty()) throw ParseError(fault);
  return mesh;
}

}  // namespace engine
