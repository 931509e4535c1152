/*
 * Writes the text even when it is empty, so the label keeps no old one, then shows or hides the
 * mark.
 */
#include "game/widgets/text/MarkText.h"

#include "engine/text/TextGraphic.h"

void ShowMarkText(const engine::Ref<engine::SceneObject>& mark, const engine::Ref<engine::TextGraphic>& label,
                  const std::string& text) {
  if (!mark || !label) return;
  label->SetText(text);
  mark->SetActive(!text.empty());
}
