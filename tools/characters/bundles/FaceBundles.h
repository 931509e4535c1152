#pragma once
#include "tools/characters/export/Folder.h"
#include "tools/characters/head/Face.h"

namespace characters {

// A renderer without materials. `parent` stands at `origin`.
Element AddDrawn(Element parent, const Folder& folder, FaceMesh drawn, Vec3 origin);
// Reads the same picture as what is drawn on it.
std::string WriteHeadMesh(const Folder& folder);

// All faces have the same, so they are built into the game.
inline std::string ComicEyesPath(int index) { return "3dCore/Texture/comic_eyes_" + std::to_string(index); }
inline const std::string TearsPath = "3dCore/Texture/tears";
void WriteSharedFacePictures(const std::filesystem::path& content);

}  // namespace characters
