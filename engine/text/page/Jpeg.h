#pragma once
#include <string_view>

#include "engine/render/Png.h"

namespace engine::detail {

// Throws std::runtime_error with the reason.
Picture DecodeJpeg(std::string_view bytes);

}  // namespace engine::detail
