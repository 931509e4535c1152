#pragma once
#include "engine/text/TextGraphic.h"

// A badge, ribbon or hint is there while it has a text. A layout may leave it out.
inline void SetButtonMark(const engine::Ref<engine::SceneObject>& mark, const engine::Ref<engine::TextGraphic>& label,
                          const std::string& text) {
  if (!mark || !label) return;
  label->SetText(text);
  mark->SetActive(!text.empty());
}
