#pragma once
#include <string>
#include <vector>

namespace engine::Log {

// The lines of the first errors since the last call, whatever the filter.
std::vector<std::string> TakeErrors();

}  // namespace engine::Log
