#pragma once
#include "tools/characters/export/Folder.h"
#include "tools/characters/head/Hair.h"

namespace characters {

// Three parts: the fringe, which casts a shadow on the face, the rest, and the ribbons.
engine::MeshData HairMesh(const HairModel& hair);
// Below `root`, which stands in the head's joint.
BoneObjects AddHairBones(Element root, const HairModel& hair);

}  // namespace characters
