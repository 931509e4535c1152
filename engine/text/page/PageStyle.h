#pragma once

namespace engine::detail {

// How pages look that bring no style of their own.
extern const char* const PageStyle;
// In place of a page that did not come.
extern const char* const FailedPage;

}  // namespace engine::detail
