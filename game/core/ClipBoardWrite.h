#pragma once
#include <string>

#include "engine/fwd.h"
#include "engine/object/Ref.h"

namespace ClipBoardWrite {

// The object is the one that asks; only a browser's page needs it.
void CopyText(const std::string& text, const engine::Ref<engine::SceneObject>& object);

}  // namespace ClipBoardWrite
