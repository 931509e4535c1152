#pragma once
#include "engine/files/Resources.h"
#include "engine/object/Clone.h"
#include "engine/object/Scene.h"

// Gives the component of a name: one that it has given before, one of that name in the scene, else a copy of a template
// in its store. It sees only those of the active scene and those kept across scenes: while scenes change, two of a name
// may live.
template <class T, class Store>
class NamedRegistry {
public:
  using List = std::vector<engine::Ref<T>>;

  NamedRegistry(const char* storeName, List Store::*templates) : _storeName(storeName), _templates(templates) {}

  // None when nothing provides it.
  engine::Ref<T> Get(const std::string& name) {
    engine::Ref<T> found = FindIn(Given(), name);
    if (!found) found = FindInScene(name);
    return found ? found : Make(name);
  }
  // Among the active ones.
  engine::Ref<T> FindInScene(const std::string& name) {
    engine::Ref<T> found = FindIn(engine::FindAll<T>(), name);
    if (found && std::ranges::find(_given, found) == _given.end()) _given.push_back(found);
    return found;
  }
  void SetActive(const std::string& name, bool isActive) {
    if (engine::Ref<T> found = Get(name)) found->SceneObject()->SetActive(isActive);
  }
  // At once, so that the name is free again.
  void Delete(engine::Ref<T> component) {
    if (component) engine::DestroyNow(component->SceneObject());
  }
  const List& Given() {
    std::erase(_given, nullptr);
    return _given;
  }

private:
  static engine::Ref<T> FindIn(const List& list, const std::string& name) {
    for (const engine::Ref<T>& component : list) {
      engine::Ref<engine::SceneObject> object = component->SceneObject();
      if (object->Name() != name) continue;
      if (object->Scene() == engine::ActiveScene() || engine::IsKeptAcrossScenes(object)) return component;
    }
    return {};
  }

  engine::Ref<T> Make(const std::string& name) {
    if (!_store) _store = engine::Resources::Load<Store>(_storeName);
    if (!_store) return {};
    for (const engine::Ref<T>& source : (*_store).*_templates) {
      if (!source || source->SceneObject()->Name() != name) continue;
      engine::Ref<T> copy = engine::Clone(source);
      copy->SceneObject()->SetName(name);
      _given.push_back(copy);
      return copy;
    }
    return {};
  }

  const char* _storeName;
  List Store::*_templates;
  engine::Ref<Store> _store;
  List _given;
};
