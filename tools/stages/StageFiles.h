#pragma once
#include <filesystem>

namespace stages {

// Writes the meshes that stages are put together from, and their colours, to Resources/stage/mesh below the folder.
void MakeStageParts(const std::filesystem::path& folder);

}  // namespace stages
