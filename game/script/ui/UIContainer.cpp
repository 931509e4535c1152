/*
 * Clones the template beneath the container once, whichever of OnCreate and GetContent comes
 * first.
 */
#include "game/script/ui/UIContainer.h"

namespace ScriptEngine {

REGISTER(UIContainer);

void UIContainer::Initialize() {
  if (_template && !_content) _content = engine::Clone(_template, Transform());
}

}  // namespace ScriptEngine
