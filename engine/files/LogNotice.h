#pragma once
#include <string_view>

namespace engine::Log {

// A line that passes every filter and is no error.
void Notice(std::string_view text, std::string_view tag);

}  // namespace engine::Log
