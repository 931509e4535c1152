#pragma once
#include "tools/stages/Model.h"

// Solid things, coloured from the picture of PaintColors.
namespace stages {

constexpr float DaisRadius = 1.35f;
constexpr int DaisColumns = 64;

// Its rim and steps; the floor is DaisTop, at y 0.
engine::MeshData Dais();
// The flame hangs at y 1.72.
engine::MeshData LampPost();
engine::MeshData Fir();
// Of a tree whose crown is painted.
engine::MeshData Trunk();
engine::MeshData Rocks();
engine::MeshData Mushrooms();
engine::MeshData Flowers();

}  // namespace stages
