#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Scene.h"

namespace engine {

class TextAsset : public Asset {
public:
  explicit TextAsset(std::string text = "") : _text(std::move(text)) {}
  const std::string& Text() const { return _text; }

private:
  std::string _text;
};

// Assets that a layout file describes: derive, list the fields, REGISTER. The root tag is the class.
class DataAsset : public Asset {
public:
  // All listed members are filled.
  virtual void OnLoaded() {}
};

namespace detail {

// A kind of asset read from files: `extensions` as ".png;.jpg". The loader gets the resource's path and the file's and
// gives none when the file is broken, having said so in the log. With no extension it is asked for every path and gets
// no file: for what lies in common pages.
using AssetLoaderFunction = Ref<Asset> (*)(const std::string& path, const std::string& file);
struct LoaderEntry {
  LoaderEntry(std::string_view typeName, std::string_view extensions, AssetLoaderFunction load);
};
template <class T>
LoaderEntry RegisterLoader(std::string_view extensions, AssetLoaderFunction load) {
  return LoaderEntry(TypeName<T>(), extensions, load);
}

Ref<Asset> LoadAsset(std::string_view typeName, const std::string& path);
// The prototype's root object, or its component of the named class.
Ref<SceneObject> LoadTemplate(const std::string& path);
Ref<Component> LoadTemplateComponent(const std::string& path, std::string_view typeName);
std::vector<Ref<Asset>> LoadAllAssets(std::string_view typeName);
std::vector<Ref<SceneObject>> LoadAllTemplates(std::string_view typeName);
// Runs `load` in a later frame. A picture of that path has been decoded on a pool thread by then.
void LoadLater(std::string_view typeName, const std::string& path, std::function<void()> load);
void ReleaseUnusedAssets();
void ForgetAssets();

// The full name of a file below the content folder; "" when it is missing or the name leads out of the folder.
std::string ContentFile(const std::string& name);
// The files of a folder of the content and all below, without their extension, in order.
std::vector<std::string> ContentPaths(const std::string& folder, std::string_view extension);

template <class T>
concept IsComponent = std::is_base_of_v<Component, T>;

}  // namespace detail

// Below the content's Resources folder; path = folder + name, no extension, letter case counts. A missing one, or one
// of another kind, gives none and is asked again at the next read.
namespace Resources {

template <class T>
Ref<T> Load(const std::string& path) {
  if constexpr (std::is_same_v<T, SceneObject>) {
    return detail::LoadTemplate(path);
  } else if constexpr (detail::IsComponent<T>) {
    auto found = detail::LoadTemplateComponent(path, TypeName<T>());
    return found ? Ref<T>(static_cast<T*>(found.Get())) : Ref<T>();
  } else {
    return As<T>(detail::LoadAsset(TypeName<T>(), path));
  }
}

template <class T>
engine::Load<T> LoadAsync(const std::string& path) {
  engine::Load<T> load;
  detail::LoadLater(TypeName<T>(), path, [load, path] { load.Finish(Load<T>(path)); });
  return load;
}

// Every resource of that kind, in the order of their paths.
template <class T>
std::vector<Ref<T>> LoadAll() {
  std::vector<Ref<T>> all;
  if constexpr (std::is_same_v<T, SceneObject> || detail::IsComponent<T>) {
    for (auto& object : detail::LoadAllTemplates(TypeName<T>())) {
      if constexpr (std::is_same_v<T, SceneObject>) {
        all.push_back(object);
      } else if (Ref<T> component = object->template Get<T>()) {
        all.push_back(component);
      }
    }
  } else {
    for (auto& asset : detail::LoadAllAssets(TypeName<T>())) all.push_back(As<T>(asset));
  }
  return all;
}

}  // namespace Resources
}  // namespace engine
