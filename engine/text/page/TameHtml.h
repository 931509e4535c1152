#pragma once
#include <string>
#include <string_view>

namespace engine::detail {

// Leaves out of a page what would hold the frame up: scripts, tags nested deeper than real pages nest them, style
// sheets with endless selectors, and all behind the first hundred thousand bytes.
std::string TameHtml(std::string_view html);

}  // namespace engine::detail
