#include "engine/layout/LayoutReferences.h"

#include <algorithm>

#include "engine/object/World.h"

namespace engine::detail {

Object* Place::In(SceneObject& root) const {
  SceneObject* object = &root;
  for (int child : Children) {
    auto& children = object->TransformPointer()->Children();
    if (child >= static_cast<int>(children.size())) return nullptr;
    object = children[child]->SceneObject().Get();
  }
  if (Component < 0) return object;
  return Component < static_cast<int>(object->Components().size()) ? object->Components()[Component].get() : nullptr;
}

Place PlaceOf(const SceneObject& root, const SceneObject& object, const Component* component) {
  Place place;
  for (const SceneObject* at = &object; at != &root; at = at->ParentObject()) {
    place.Children.push_back(at->TransformPointer()->SiblingIndex());
  }
  std::reverse(place.Children.begin(), place.Children.end());
  auto& all = object.Components();
  for (size_t i = 0; component && i < all.size(); i++) {
    if (all[i].get() == component) place.Component = static_cast<int>(i);
  }
  return place;
}

bool Point(AnyRef& ref, std::string_view wanted, Object* target) {
  auto* component = dynamic_cast<Component*>(target);
  auto* object = component ? component->SceneObject().Get() : dynamic_cast<SceneObject*>(target);
  if (wanted == TypeName<Object>()) {
    ref = AnyRef(target, HandleOf(target));
    return true;
  }
  if (wanted == TypeName<SceneObject>() && object) {
    ref = AnyRef(object, HandleOf(object));
    return true;
  }
  auto take = [&](Component* candidate) {
    if (wanted == TypeName<Component>()) {
      ref = AnyRef(candidate, HandleOf(candidate));
      return true;
    }
    const BaseInfo* base = candidate->Class().FindBase(wanted);
    if (base) ref = AnyRef(static_cast<char*>(candidate->Class().Start(candidate)) + base->Offset, HandleOf(candidate));
    return base != nullptr;
  };
  if (component && take(component)) return true;
  if (!object) return false;
  return std::any_of(object->Components().begin(), object->Components().end(), [&](auto& c) { return take(c.get()); });
}

bool PointToResource(AnyRef& ref, std::string_view wanted, const std::string& path) {
  if (auto component = LoadTemplateComponent(path, wanted)) return Point(ref, wanted, component.Get());
  if (wanted == TypeName<SceneObject>()) {
    auto object = LoadTemplate(path);
    return object && Point(ref, wanted, object.Get());
  }
  Ref<Asset> asset = LoadAsset(wanted, path);
  // Asset classes derive from Asset alone, so that the pointers are equal.
  if (asset) ref = asset.Raw();
  return asset != nullptr;
}

Object* FindKeyIn(const LayoutFile& file, SceneObject& root, std::string_view key) {
  size_t slash = key.find('/');
  if (slash == key.npos) {
    auto found = file.Keys.find(key);
    return found == file.Keys.end() ? nullptr : found->second.In(root);
  }
  auto used = file.Used.find(key.substr(0, slash));
  auto* inner = used == file.Used.end() ? nullptr : dynamic_cast<SceneObject*>(used->second.first.In(root));
  return inner ? FindKeyIn(*used->second.second, *inner, key.substr(slash + 1)) : nullptr;
}

}  // namespace engine::detail
