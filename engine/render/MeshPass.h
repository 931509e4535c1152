#pragma once
#include <vector>

#include "engine/render/Shader.h"

namespace engine::detail {

// What a pass does with the marks that say what lies on a pixel.
enum class Mark { Ignore, Set, Need, NeedOnce };

// One way over the triangles of a material. Passes of all meshes of a figure are drawn in the order of their turns.
struct MeshPass {
  int Turn = 0;
  // Another shader with the same properties; "" = the material's own.
  const char* Shader = "";
  bool IsLine = false;  // the back of the triangles, pushed out
  bool IsFlat = false;  // drawn from both sides and hides nothing
  detail::Mark Mark = detail::Mark::Ignore;
  int Marked = 0;
  float Pull = 0;  // how far it stands before its place, so that it is not hidden by what it lies on
  Vec2 Shift{};    // on the screen
};

const std::vector<MeshPass>& PassesOf(const Shader& shader);

}  // namespace engine::detail
