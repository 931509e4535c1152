/*
 * Ties other things to a component's life: links bound to it are held weakly, pins put off its
 * deletion while a coroutine runs, and lookups give none once it has left its object.
 */
#include "engine/object/Component.h"

#include "engine/object/World.h"

namespace engine {

Ref<SceneObject> Component::SceneObject() const { return _object; }
Ref<Transform> Component::Transform() const { return _object ? _object->TransformPointer() : nullptr; }
Ref<RectTransform> Component::RectTransform() const { return _object ? _object->RectPointer() : nullptr; }
bool Component::IsRemoved() const { return !_object; }

void Component::SetEnabled(bool enabled) {
  if (_enabled == enabled) return;
  _enabled = enabled;
  if (_object) detail::World::Get().RefreshLive(*this);
}

void Component::Bind(std::weak_ptr<detail::Link> link) {
  // Sweeps out dead links only when the limit is reached. If 6 of 8 are still alive, the next
  // sweep comes at 12, so binding stays cheap.
  if (_bound.size() >= _boundLimit) {
    std::erase_if(_bound, [](auto& bound) {
      auto live = bound.lock();
      return !live || live->IsDisposed();
    });
    _boundLimit = std::max<size_t>(8, _bound.size() * 2);
  }
  _bound.push_back(std::move(link));
}

namespace detail {

std::shared_ptr<Component> Pin(Component& component) {
  component._pins++;
  return std::shared_ptr<Component>(&component, [](Component* pinned) {
    // Without the release flag the last pin leaves the component alone, as it has not been removed
    // for good.
    if (--pinned->_pins == 0 && pinned->_isReleased) delete pinned;
  });
}

void BindTo(Component& owner, const std::shared_ptr<Link>& link) {
  if (owner.IsRemoved()) {
    link->Dispose();
  } else {
    owner.Bind(link);
  }
}

std::function<bool()> AliveTest(Component& owner) {
  return [ref = Ref<Component>(owner)] { return ref != nullptr; };
}

}  // namespace detail
}  // namespace engine
