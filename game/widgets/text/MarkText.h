#pragma once
#include <string>

#include "engine/object/Ref.h"
#include "game/widgets/fwd.h"

// Shows a text on a mark, which is there only while it has one. Nothing happens when a layout lacks either of the two.
void ShowMarkText(const engine::Ref<engine::SceneObject>& mark, const engine::Ref<engine::TextGraphic>& label,
                  const std::string& text);
