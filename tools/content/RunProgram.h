#pragma once
#include <filesystem>
#include <string>
#include <vector>

namespace content {

// Waits for its end and gives 0 when all went well. What it complains of goes into that file, if one is named. Throws
// when it does not start.
int RunProgram(const std::vector<std::string>& command, const std::filesystem::path& complaints = {});

}  // namespace content
