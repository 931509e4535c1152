#pragma once
#include <string>
#include <vector>

#include "engine/render/Shader.h"

namespace engine::detail {

// Solid things are drawn in this order, all meshes of a view together. What one can see through follows them, sorted
// among sprites and particles.
enum class Turn {
  Skin,
  FaceShadow,
  FaceGround,
  EyeWhite,
  Iris,
  FaceLines,
  Surface,
  Line,
  Stage,
  Fringe,
  FringeLine,
  BrowAgain,
  SeeThrough
};

// What a pass does with the marks that say what lies on a pixel. Each figure has marks of its own.
enum class Mark { Ignore, Set, Need, NeedOnce, Avoid };
enum class Marked { Face = 1, ShadedFace, Eye, Fringe };

// One way over the triangles of a material. It hides what lies behind it when its shader has `Blend::None`.
struct MeshPass {
  detail::Turn Turn = detail::Turn::Stage;
  // Another shader with the same properties; "" = the material's own.
  const char* Shader = "";
  bool IsLine = false;  // the back of the triangles, pushed out; painted at their corners, not pixel by pixel
  bool IsTwoSided = false;
  detail::Mark Mark = detail::Mark::Ignore;
  detail::Marked Marked = detail::Marked::Face;
  float Pull = 0;              // how far it stands before its place, so that it is not hidden by what it lies on
  Vec2 Shift{};                // on the screen
  float Behind = 0;            // see-through ones sort as if they stood so much further away
  bool IsOfFirstPart = false;  // left out for the other parts of a mesh

  const engine::Shader& ShaderFor(const engine::Shader& own) const;
  mutable const engine::Shader* Found = nullptr;
};

// A static one beside a `ShaderEntry` says how meshes are drawn with that shader. Without one there is a single pass
// over the fronts: `Turn::Stage` for `Blend::None`, else `Turn::SeeThrough`. Lines and shifted passes are left out
// where they are too small to be seen, so none of them may come first.
struct MeshPassEntry {
  MeshPassEntry(std::string shader, std::vector<MeshPass> passes);
};

const std::vector<MeshPass>& PassesOf(const Shader& shader);

// Those with the properties that the camera and the lights fill in for any shader of meshes:
// "_Light" the way to the light, "_LightColor" what lit colours are multiplied by (1 in ordinary light), "_Eye" where
// the camera stands, "_Up" its upward direction. The normal is `Color.rgb * 2.0 - 1.0`, the place `World`.
std::vector<ShaderProperty> WithLight(std::vector<ShaderProperty> properties);

}  // namespace engine::detail
