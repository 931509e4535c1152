#pragma once
#include <string>
#include <string_view>

namespace engine::detail {

// Leaves out of a page what would hold the frame up: scripts, tags nested deeper than real pages nest them, and style
// sheets with endless selectors. In place of more than half a million bytes it gives the FailedPage, and never a part.
std::string TameHtml(std::string_view html);

}  // namespace engine::detail
