#pragma once
#include <map>

#include "engine/reflect/ClassInfo.h"
#include "game/framework/fwd.h"

// Several things under one key.
template <class T>
class ListDictionary {
public:
  // Empty for an unknown key.
  std::vector<T> operator[](const std::string& key) const {
    auto found = _dict.find(key);
    return found == _dict.end() ? std::vector<T>() : found->second;
  }
  void Add(const std::string& key, T addObject) { _dict[key].push_back(std::move(addObject)); }
  // With all that lies there.
  void Remove(const std::string& key) { _dict.erase(key); }

private:
  std::map<std::string, std::vector<T>> _dict;
};

// Components by the name of their object and by that of their class.
template <class T>
class BehaviourListDictionary {
public:
  // Those whose object bears the name come first.
  std::vector<engine::Ref<T>> operator[](const std::string& key) const {
    std::vector<engine::Ref<T>> found = _dictByName[key];
    for (auto& component : _dictByClassName[key]) found.push_back(component);
    return found;
  }
  void Add(const engine::Ref<T>& addObject) {
    _dictByName.Add(addObject->SceneObject()->Name(), addObject);
    _dictByClassName.Add(addObject->ClassName(), addObject);
  }
  void Remove(const std::string& key) {
    _dictByName.Remove(key);
    _dictByClassName.Remove(key);
  }
  // With all that share its name or its class.
  void Remove(const engine::Ref<T>& removeObject) {
    _dictByName.Remove(removeObject->SceneObject()->Name());
    _dictByClassName.Remove(removeObject->ClassName());
  }

private:
  ListDictionary<engine::Ref<T>> _dictByClassName;
  ListDictionary<engine::Ref<T>> _dictByName;
};
