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
// Its face is 1.2 by 0.6, about y 1.6 at z 0.03.
engine::MeshData NoticeBoard();

// Of the town. The fountain's star shines at y 1.85.
engine::MeshData Fountain();
engine::MeshData Stall();
engine::MeshData Barrels();
engine::MeshData Planter();

// Of the hill. The sails turn about their z axis, at y 2.25 and z 0.62 of the mill.
engine::MeshData Windmill();
engine::MeshData Sails();
engine::MeshData Telescope();
engine::MeshData Crystals();
// Dumplings for the moon on their stand.
engine::MeshData Offering();

}  // namespace stages
