#pragma once
#include "engine/object/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "game/script/fwd.h"

namespace ScriptEngine {

// A rectangle of a script's user interface, found by its id.
class UIElement : public engine::Component {
public:
  static constexpr bool IsRectangular = true;

  // The nearest above it; the first that it finds stays.
  ScriptEngine::Engine& Engine() const;
  // Added when there is none.
  engine::CanvasGroup& Group() const;
  engine::Ref<UIElement> Parent() const;
  const std::string& Id() const { return _id; }
  void SetId(std::string id) { _id = std::move(id); }

  float Alpha() const { return Group().Alpha(); }
  void SetAlpha(float alpha) { Group().SetAlpha(alpha); }
  bool Interactable() const { return Group().Interactable(); }
  void SetInteractable(bool interactable) { Group().SetInteractable(interactable); }
  bool BlocksRaycasts() const { return Group().BlocksTouches(); }
  void SetBlocksRaycasts(bool blocks) { Group().SetBlocksTouches(blocks); }
  bool IgnoreParent() const { return Group().IgnoresParents(); }
  void SetIgnoreParent(bool ignores) { Group().SetIgnoresParents(ignores); }

  bool IsActive() const { return SceneObject()->IsActiveSelf(); }
  virtual void SetActive(bool isActive) { SceneObject()->SetActive(isActive); }
  // Of the graphics on it and below; the objects stay active.
  bool IsVisible() const;
  virtual void SetVisible(bool isVisible);

  virtual engine::Vec2 GetSize() const { return RectTransform()->Size(); }
  virtual void SetSize(engine::Vec2 size) { RectTransform()->SetSize(size); }
  virtual engine::Vec2 GetPosition() const { return RectTransform()->AnchoredPosition(); }
  virtual void SetPosition(engine::Vec2 position) { RectTransform()->SetAnchoredPosition(position); }
  virtual engine::Vec2 GetScale() const { return Transform()->LocalScale().XY(); }
  virtual void SetScale(engine::Vec2 scale) { Transform()->SetLocalScale({scale.x, scale.y, 0}); }
  virtual float GetAngle() const { return Transform()->LocalEuler().z; }
  virtual void SetAngle(float angle) { Transform()->SetLocalEuler({0, 0, angle}); }

  // It keeps its local values and takes this one's layer.
  template <class T>
  engine::Ref<T> AddChild(const engine::Ref<T>& child) {
    Adopt(*child);
    return child;
  }
  // Destroys it, if it is a child.
  virtual void RemoveChild(const engine::Ref<UIElement>& child);
  // Children that are no elements go to the top of the scene.
  virtual void RemoveAllChildren();
  template <class T>
  engine::Ref<T> GetChildById(std::string_view id) const {
    for (const engine::Ref<T>& element : SceneObject()->GetBelow<T>(true)) {
      if (element.Get() != this && element->Id() == id) return element;
    }
    return {};
  }

protected:
  // The component of that class on the same object.
  template <class T>
  T& Beside() const {
    return *SceneObject()->Get<T>();
  }

private:
  void Adopt(UIElement& child);

  std::string _id;
  mutable engine::Ref<ScriptEngine::Engine> _engine;
  FIELDS(_id)
};

// An element of that kind whose engine is a T; with another engine Engine() throws.
template <class T, class Element = UIElement>
class UIElementOf : public Element {
public:
  T& Engine() const { return dynamic_cast<T&>(Element::Engine()); }
};

}  // namespace ScriptEngine
