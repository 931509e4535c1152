#pragma once
#include <filesystem>

namespace stages {

// Writes the meshes that stages are put together from, and their colours, into the bundle "stage--parts" below the
// folder.
void MakeStageParts(const std::filesystem::path& folder);

}  // namespace stages
