#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/object/Object.h"
#include "engine/reflect/ClassInfo.h"

namespace engine {

class Collider;
class Component;
class RectTransform;
class SceneObject;
class Transform;

namespace detail {
class Link;
class World;
class Cloner;
std::shared_ptr<Component> Pin(Component& component);
}  // namespace detail

// A part of a scene object. Constructors only set defaults; engine calls are legal from OnCreate on.
// Clean up in OnRemove, not in destructors: a component whose coroutine still runs dies later.
class Component : public Object {
public:
  // None once the component has been removed.
  Ref<engine::SceneObject> SceneObject() const;
  Ref<engine::Transform> Transform() const;
  // None on a plain 3D object.
  Ref<engine::RectTransform> RectTransform() const;

  bool Enabled() const { return _enabled; }
  void SetEnabled(bool enabled);
  // Enabled, and its object active with all parents.
  bool IsLive() const { return _isActivated; }
  bool IsRemoved() const;
  const std::string& ClassName() const { return _class->Name; }
  const ClassInfo& Class() const { return *_class; }

  virtual void OnCreate() {}
  virtual void OnActivate() {}
  virtual void OnStart() {}
  virtual void OnUpdate() {}
  virtual void OnLate() {}
  virtual void OnDeactivate() {}
  virtual void OnRemove() {}
  virtual void OnFocus(bool) {}
  virtual void OnPause(bool) {}
  virtual void OnContact(Collider&) {}
  // Each frame in which the mouse rests on the collider.
  virtual void OnMouseOver() {}
  // Listed members were written from outside: by a layout, a copy or a clip.
  virtual void OnFieldsSet() {}

  // For engine code that walks trees; none once removed.
  engine::SceneObject* ObjectPointer() const { return _object; }

  // What ends with this component's removal; streams use it.
  void Bind(std::weak_ptr<detail::Link> link);

protected:
  Component() = default;

private:
  friend class engine::SceneObject;
  friend class engine::Transform;
  friend std::shared_ptr<Component> detail::Pin(Component&);
  friend class detail::World;
  friend class detail::Cloner;

  const ClassInfo* _class = nullptr;
  engine::SceneObject* _object = nullptr;
  std::vector<std::weak_ptr<detail::Link>> _bound;
  size_t _boundLimit = 8;
  int _pins = 0;            // coroutines of this component that still live
  bool _isReleased = false;  // removed for good; the last pin deletes it
  bool _enabled = true;
  bool _isActivated = false;
  bool _isCreated = false;
  bool _isStarted = false;
  bool _isDestroyed = false;
};

}  // namespace engine
