#pragma once
#include "engine/fwd.h"

namespace engine::detail {

// For a picture that never changes and may be shown at far less than half its size.
void AddSmallerLevels(const Texture& texture);

}  // namespace engine::detail
