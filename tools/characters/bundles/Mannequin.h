#pragma once
#include <filesystem>

namespace characters {

// "mannequin/figure": one finished figure of nothing but the engine's own components, which idles and can walk. The
// tests and benchmarks of the engine and of the stages draw it.
void WriteMannequin(const std::filesystem::path& content);

}  // namespace characters
