#pragma once
#include <filesystem>
#include <functional>
#include <string>

namespace content {

// The part between the outermost <defs> tags.
std::string DefinitionsOf(const std::string& svg);
// The elements come last: of two things with one id the first counts, and that is to be the picture's own.
std::string WithAppended(const std::string& svg, const std::string& elements);
// Puts the PNG file that `find` gives for NAME in place of each href="picture:NAME". Throws when it gives none.
std::string WithPictures(std::string svg, const std::function<std::filesystem::path(const std::string&)>& find);

// `scale` is the pixels for a unit. The file is there as a whole or not at all; throws with the reason.
void DrawSvg(const std::string& svg, float scale, const std::filesystem::path& png);

}  // namespace content
