#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Component.h"
#include "engine/object/Transform.h"
#include "engine/stream/Stream.h"

namespace engine {

class Scene;

class SceneObject : public Object {
public:
  // Identity placement; in the active scene without a parent.
  static Ref<engine::SceneObject> New(std::string name, const Ref<engine::Transform>& parent = {});
  // The same with a rectangle.
  static Ref<engine::SceneObject> NewRect(std::string name, const Ref<engine::Transform>& parent = {});
  ~SceneObject() override;

  const std::string& Name() const { return _name; }
  void SetName(std::string name) { _name = std::move(name); }
  int Layer() const { return _layer; }
  void SetLayer(int layer);
  const std::string& Tag() const { return _tag; }
  void SetTag(std::string tag) { _tag = std::move(tag); }
  Ref<engine::Transform> Transform() const { return _transform; }
  // None on a plain 3D object.
  Ref<engine::RectTransform> RectTransform() const { return _rectTransform; }
  int Id() const { return InstanceId(); }
  Ref<engine::Scene> Scene() const;

  bool IsActiveSelf() const { return _isActiveSelf; }
  // With all parents.
  bool IsActive() const { return _isActive; }
  void SetActive(bool active);
  // A prototype lies outside all scenes: no hooks, never found by searches.
  bool IsTemplate() const { return _isTemplate; }
  // The layout file that its tree was copied from, "" below the root of one and without one.
  std::string_view TemplatePath() const { return _templatePath; }
  void SetTemplatePath(const std::string& path);
  bool IsRemoved() const;

  template <class T>
  T& Add() {
    return static_cast<T&>(AddComponent(ClassOf<T>()));
  }
  Component& AddComponent(const ClassInfo& type);

  // The first T on this object; T may be a base or a role interface.
  template <class T>
  Ref<T> Get() const {
    for (auto& component : _components) {
      if (T* found = dynamic_cast<T*>(component.get())) return Ref<T>(found, Ref<Component>(component.get()).Raw());
    }
    return {};
  }
  // Itself first, then depth first in child order.
  template <class T>
  std::vector<Ref<T>> GetBelow(bool inactiveToo = false) const {
    std::vector<Ref<T>> found;
    Collect(found, inactiveToo);
    return found;
  }
  // The nearest, itself first.
  template <class T>
  Ref<T> GetAbove() const {
    for (const engine::SceneObject* object = this; object; object = object->ParentObject()) {
      if (Ref<T> found = object->Get<T>()) return found;
    }
    return {};
  }

  // For engine code that walks trees.
  engine::SceneObject* ParentObject() const;
  bool IsDestroyed() const { return _isDestroyed; }
  const std::vector<std::unique_ptr<Component>>& Components() const { return _components; }
  engine::Transform* TransformPointer() const { return _transform; }
  engine::RectTransform* RectPointer() const { return _rectTransform; }

  // Set on this object and all above when anything changed that is drawn or laid out here or below. Who draws clears
  // it.
  void MarkChanged();
  bool HasChanges() const { return _hasChanges; }
  // On this object itself.
  bool IsChanged() const { return _isChanged; }
  void ClearChanges() { _hasChanges = _isChanged = false; }

private:
  friend class engine::Component;
  friend class engine::Transform;
  friend class detail::World;
  friend class detail::Cloner;

  SceneObject() = default;
  template <class T>
  void Collect(std::vector<Ref<T>>& found, bool inactiveToo) const {
    if (!inactiveToo && !_isActiveSelf && !_isTemplate) return;
    for (auto& component : _components) {
      if (T* t = dynamic_cast<T*>(component.get())) found.push_back(Ref<T>(t, Ref<Component>(component.get()).Raw()));
    }
    for (engine::Transform* child : _transform->Children()) child->_object->Collect(found, inactiveToo);
  }

  std::string _name;
  std::string _tag;
  std::string_view _templatePath;
  std::vector<std::unique_ptr<Component>> _components;  // the transform first
  engine::Transform* _transform = nullptr;
  engine::RectTransform* _rectTransform = nullptr;
  engine::Scene* _scene = nullptr;  // set on roots
  int _layer = 0;
  bool _isActiveSelf = true;
  bool _isActive = false;
  bool _isTemplate = false;
  bool _hasChanges = true;
  bool _isChanged = true;
  bool _isDestroyed = false;  // by itself or with a parent; gone at the end of the frame
};

// Searches see active objects of all loaded scenes and those kept across scenes.
Ref<SceneObject> Find(std::string_view name);
namespace detail {
std::vector<SceneObject*> ActiveRoots();
std::vector<SceneObject*> AllRoots();
}  // namespace detail
template <class T>
std::vector<Ref<T>> FindAll() {
  std::vector<Ref<T>> found;
  for (SceneObject* root : detail::ActiveRoots()) {
    for (auto& component : root->GetBelow<T>()) found.push_back(component);
  }
  return found;
}
template <class T>
Ref<T> FindFirst() {
  auto all = FindAll<T>();
  return all.empty() ? Ref<T>() : all.front();
}

// Marks the root object above: its whole tree survives scene changes.
void KeepAcrossScenes(const Ref<SceneObject>& object);
bool IsKeptAcrossScenes(const Ref<SceneObject>& object);
bool IsTemplate(const Ref<SceneObject>& object);
bool IsTemplate(const Ref<Component>& component);

Stream<> WhenRemoved(const Ref<Object>& object);
Stream<> WhenActivated(const Ref<SceneObject>& object);
Stream<> WhenDeactivated(const Ref<SceneObject>& object);

// "Default" 0, "UI" 5, puppets 8, no post-effects 16.
int LayerNumber(std::string_view name);

}  // namespace engine
