/*
 * Ties an element to the scene's tree: its engine and parent are looked up there, visibility is
 * spread over the graphics below, and children are adopted or destroyed.
 */
#include "game/script/ui/UIElement.h"

#include "engine/ui/Graphic.h"
#include "game/script/Engine.h"

namespace ScriptEngine {

REGISTER(UIElement);

Engine& UIElement::Engine() const {
  if (!_engine) _engine = SceneObject()->GetAbove<ScriptEngine::Engine>();
  return *_engine;
}

// Even reading a property such as Alpha() adds the group.
engine::CanvasGroup& UIElement::Group() const {
  engine::Ref<engine::CanvasGroup> group = SceneObject()->Get<engine::CanvasGroup>();
  return group ? *group : SceneObject()->Add<engine::CanvasGroup>();
}

engine::Ref<UIElement> UIElement::Parent() const {
  engine::Ref<engine::Transform> parent = Transform()->Parent();
  return parent ? parent->SceneObject()->Get<UIElement>() : nullptr;
}

bool UIElement::IsVisible() const {
  // One enabled graphic is enough; without graphics the element counts as not visible.
  return std::ranges::any_of(SceneObject()->GetBelow<engine::Graphic>(),
                             [](const auto& graphic) { return graphic->Enabled(); });
}

void UIElement::SetVisible(bool isVisible) {
  for (const auto& graphic : SceneObject()->GetBelow<engine::Graphic>(true)) graphic->SetEnabled(isVisible);
}

void UIElement::Adopt(UIElement& child) {
  child.Transform()->SetParent(Transform(), false);
  child.SceneObject()->SetLayer(SceneObject()->Layer());
}

void UIElement::RemoveChild(const engine::Ref<UIElement>& child) {
  if (child && child->Transform()->Parent() == Transform()) engine::Destroy(child->SceneObject());
}

void UIElement::RemoveAllChildren() {
  // The search also yields deeper elements; RemoveChild passes over those that are not direct
  // children.
  for (const auto& element : SceneObject()->GetBelow<UIElement>(true)) RemoveChild(element);
  // The list is copied because SetParent changes it, and children just destroyed may still be in
  // it.
  for (engine::Transform* child : std::vector(Transform()->Children())) {
    if (!child->SceneObject()->IsDestroyed()) child->SetParent({});
  }
}

}  // namespace ScriptEngine
