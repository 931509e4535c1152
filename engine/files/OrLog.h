#pragma once
#include <optional>
#include <stdexcept>
#include <string>

#include "engine/files/Log.h"

namespace engine::detail {

// What `make` returns. None when it throws, and an error line with the reason, behind the name of what it works on.
template <class F>
auto OrLog(const std::string& name, F make) -> std::optional<decltype(make())> {
  try {
    return make();
  } catch (const std::runtime_error& error) {
    Log::Error(name + ": " + error.what());
    return {};
  }
}

}  // namespace engine::detail
