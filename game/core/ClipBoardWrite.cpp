/*
 * Passes the text to the engine's clipboard; the object isn't used here.
 */
#include "game/core/ClipBoardWrite.h"

#include "engine/files/Clipboard.h"
#include "engine/object/SceneObject.h"

namespace ClipBoardWrite {

void CopyText(const std::string& text, const engine::Ref<engine::SceneObject>&) { engine::WriteClipboard(text); }

}  // namespace ClipBoardWrite
