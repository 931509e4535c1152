#pragma once
#include "engine/render/Texture.h"

namespace engine::detail {

// The first page of the content's small pictures, once one of them has been loaded.
const Ref<Texture>& SpritePage();

}  // namespace engine::detail
