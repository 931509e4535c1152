#pragma once
#include "engine/fwd.h"

namespace engine::detail {

// For a picture that never changes and may be shown at far less than half its size.
void AddSmallerLevels(const Texture& texture);

// Of the bound texture. The driver itself would draw each of them, which takes longer than to decode the picture.
void MakeSmallerLevels(int width, int height);

}  // namespace engine::detail
