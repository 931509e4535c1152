#pragma once
#include "engine/render/MeshFile.h"
#include "tools/characters/shaping/Sculpture.h"
#include "tools/characters/shaping/Skeleton.h"

// From the workshop to the engine, which counts in metres and whose x runs the other way.
namespace characters {

inline constexpr float MetresOfHead = 0.5f;

Vec3 InEngine(Vec3 place);
Quat InEngine(Quat turn);

// Where a point reads its picture.
using Mapping = std::function<Vec2(const Point&)>;
Vec2 InColors(const Point& point);

struct MeshOptions {
  Vec3 Origin;                      // places count from there
  const Skeleton* Bones = nullptr;  // none for a rigid mesh
  characters::Mapping Mapping = InColors;
};

// With its coarse levels. Each sculpture becomes a part with a material of its own.
engine::MeshData MeshOf(const std::vector<const Sculpture*>& parts, const MeshOptions& options = {});

}  // namespace characters
