#pragma once
#include <filesystem>

namespace pictures {

// All pictures below the folder side by side, for people. Those of one size stand together.
void WriteSheet(const std::filesystem::path& folder, const std::filesystem::path& png);

}  // namespace pictures
