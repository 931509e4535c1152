#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "engine/render/Png.h"

namespace engine::detail {

// None and an error line for a broken picture; `name` is for the log.
std::optional<Pixels> DecodeJpeg(std::string_view bytes, const std::string& name);

}  // namespace engine::detail
