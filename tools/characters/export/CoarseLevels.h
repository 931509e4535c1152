#pragma once
#include "engine/render/MeshFile.h"

namespace characters {

// The last thing to do to a mesh: adds the levels that are drawn when it is small in the picture, and puts triangles
// and vertices in the order in which they are drawn fastest. Meshes with blend shapes or without normals
// stay as they are: they are drawings, in which the order counts and what has no size at rest opens later.
void AddCoarseLevels(engine::MeshData& mesh);

}  // namespace characters
