#pragma once
#include "engine/object/SceneObject.h"
#include "engine/text/TextGraphic.h"
#include "game/card/fwd.h"

// For the parts of a panel that a layout may leave out.
namespace OptionalParts {

inline void SetText(const engine::Ref<engine::TextGraphic>& label, const std::string& text) {
  if (label) label->SetText(text);
}

inline void SetActive(const engine::Ref<engine::SceneObject>& object, bool isActive) {
  if (object) object->SetActive(isActive);
}

template <class T>
void SetActive(const engine::Ref<T>& component, bool isActive) {
  if (component) component->SceneObject()->SetActive(isActive);
}

template <class T>
void SetVisible(const engine::Ref<T>& part, bool isVisible) {
  if (part) part->SetVisible(isVisible);
}

}  // namespace OptionalParts
