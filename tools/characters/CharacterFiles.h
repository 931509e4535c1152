#pragma once
#include <filesystem>

namespace characters {

// Writes meshes, pictures, materials and templates of the whole cast below Resources/character in that folder.
void MakeCharacters(const std::filesystem::path& folder);

}  // namespace characters
