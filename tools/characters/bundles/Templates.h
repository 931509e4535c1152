#pragma once
#include "tools/characters/export/Folder.h"

namespace characters {

// Of the material rack.
std::string MaterialPath(const char* slot);
struct BodyObjects : BoneObjects {
  Element Renderer;
};

// The body's renderer and the bones below "Joint_root". Those of people have their fingers at rest.
BodyObjects AddBody(Element root, const Skeleton& skeleton);

}  // namespace characters
