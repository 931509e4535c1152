/*
 * Listens for focus on the input field of the same object; each time it finds the caret by name
 * and moves it to the anchor.
 */
#include "game/widgets/text/FixInputFieldCaret.h"

#include "engine/ui/InputField.h"
#include "game/core/LogUtility.h"

void FixInputFieldCaret::OnInitialization() {
  SceneObject()->Get<engine::InputField>()->OnFocused().Subscribe(*this, [this] { PlaceCaret(); });
}

void FixInputFieldCaret::PlaceCaret() {
  // An object named Chat needs a caret named "Chat Input Caret".
  engine::Ref<engine::Transform> caret = Transform()->Find(SceneObject()->Name() + " Input Caret");
  if (!caret) return LogUtility::Log("Not Found Caret");
  caret->SetLocalPosition({_caretAnchor.x, _caretAnchor.y, 0});
}

REGISTER(FixInputFieldCaret);
