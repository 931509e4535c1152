#pragma once
#include <filesystem>

namespace characters {

// Writes the bundles, templates and tables of the whole cast into an empty folder that is laid out like the content.
void MakeCharacters(const std::filesystem::path& folder);

}  // namespace characters
