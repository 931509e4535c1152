#pragma once
#include <filesystem>

#include "tools/pictures/Sitting.h"

namespace pictures {

// Starts the engine on that content without a window, poses a real puppet and writes NAME.png for each shot. Throws
// with the reason. Once for a process: then no photo depends on those that were taken before.
void Photograph(const Sitting& sitting, const std::filesystem::path& content, const std::filesystem::path& folder);

}  // namespace pictures
