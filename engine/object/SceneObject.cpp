/*
 * Makes scene objects, climbs to their parents and roots, spreads the changed mark, adds
 * components and finds objects by name. World runs the life cycle: methods here set the object's
 * own state first and then let World create components or refresh activity, a step that SetActive
 * and AddComponent skip for templates.
 */
#include "engine/object/SceneObject.h"

#include <array>
#include <set>

#include "engine/object/World.h"

namespace engine {

using detail::World;

Ref<SceneObject> SceneObject::New(std::string name, const Ref<engine::Transform>& parent) {
  engine::SceneObject& object = World::Get().MakeObject(std::move(name), false, parent.Get());
  World::Get().Enter(object);
  return object;
}

Ref<SceneObject> SceneObject::NewRect(std::string name, const Ref<engine::Transform>& parent) {
  engine::SceneObject& object = World::Get().MakeObject(std::move(name), true, parent.Get());
  World::Get().Enter(object);
  return object;
}

SceneObject::~SceneObject() = default;

void SceneObject::SetTemplatePath(const std::string& path) {
  // The view points into this set, whose strings keep their place when others are added and are
  // never freed, so it outlives the argument.
  static auto* paths = new std::set<std::string>();  // few, and shared by all copies
  _templatePath = *paths->insert(path).first;
}

void SceneObject::SetLayer(int layer) {
  _layer = layer;
  MarkChanged();
}

Ref<Scene> SceneObject::Scene() const {
  const engine::SceneObject* root = this;
  while (const engine::SceneObject* above = root->ParentObject()) root = above;
  return root->_scene;
}

SceneObject* SceneObject::ParentObject() const {
  engine::Transform* parent = _transform ? _transform->ParentPointer() : nullptr;
  return parent ? parent->_object : nullptr;
}

bool SceneObject::IsRemoved() const { return detail::HandleOf(this)->IsRemoved; }

void SceneObject::SetActive(bool active) {
  if (_isActiveSelf == active) return;
  _isActiveSelf = active;
  MarkChanged();
  if (!_isTemplate) World::Get().RefreshActive(*this);
}

void SceneObject::MarkChanged() {
  _isChanged = true;
  // Stops at the first object already marked, trusting that all above it are marked too. If a
  // parent were cleared while a child stayed marked, a later change in the child would no longer
  // reach the parent.
  for (engine::SceneObject* object = this; object && !object->_hasChanges; object = object->ParentObject()) {
    object->_hasChanges = true;
  }
}

Component& SceneObject::AddComponent(const ClassInfo& type) {
  auto* component = static_cast<Component*>(type.Create());
  // Class and object are set, and the list owns the component, before CreateComponents runs, since
  // a hook may ask for any of them.
  component->_class = &type;
  component->_object = this;
  _components.emplace_back(component);
  MarkChanged();
  if (!_isTemplate) World::Get().CreateComponents(*this);
  return *component;
}

Ref<SceneObject> Find(std::string_view name) {
  auto search = [&](auto& self, SceneObject* object) -> SceneObject* {
    // An inactive object hides its whole subtree, even children that are active themselves.
    if (!object->IsActiveSelf()) return nullptr;
    if (object->Name() == name) return object;
    for (Transform* child : object->TransformPointer()->Children()) {
      if (SceneObject* found = self(self, child->SceneObject().Get())) return found;
    }
    return nullptr;
  };
  for (SceneObject* root : detail::ActiveRoots()) {
    if (SceneObject* found = search(search, root)) return found;
  }
  return {};
}

void KeepAcrossScenes(const Ref<SceneObject>& object) {
  SceneObject* root = object.Get();
  while (SceneObject* above = root->ParentObject()) root = above;
  World::Get().MoveToScene(*root, World::Get().Kept());
}

bool IsKeptAcrossScenes(const Ref<SceneObject>& object) { return object->Scene() == &World::Get().Kept(); }

bool IsTemplate(const Ref<SceneObject>& object) { return object && object->IsTemplate(); }
bool IsTemplate(const Ref<Component>& component) { return component && IsTemplate(component->SceneObject()); }

// A missing object throws NullReference at the dereference instead of giving a stream that stays
// silent.
Stream<> WhenRemoved(const Ref<Object>& object) { return World::Get().Watch(*object).Removed; }
Stream<> WhenActivated(const Ref<SceneObject>& object) { return World::Get().Watch(*object).Activated; }
Stream<> WhenDeactivated(const Ref<SceneObject>& object) { return World::Get().Watch(*object).Deactivated; }

namespace {

struct NamedLayer {
  int Number;
  std::string Name;
};
const std::array<NamedLayer, 6> layers{
    {{0, "Default"}, {5, "UI"}, {8, "Puppet"}, {9, "Back2D"}, {10, "Front2D"}, {16, "NoPostEffect"}}};

}  // namespace

int LayerNumber(std::string_view name) {
  for (auto& layer : layers) {
    if (layer.Name == name) return layer.Number;
  }
  // No layer has a negative number, so -1 can stand for an unknown name. Case counts: "UI" gives
  // 5, "ui" gives -1.
  return -1;
}

}  // namespace engine
