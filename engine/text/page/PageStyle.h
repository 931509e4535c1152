#pragma once

namespace engine::detail {

// How pages look that bring no style of their own.
extern const char* const PageStyle;

}  // namespace engine::detail
