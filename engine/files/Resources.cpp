/*
 * Finds, loads and remembers assets by type name and path, and takes templates out of layout
 * files. LoaderEntry objects fill a table of loaders; a type without a loader is looked for in the
 * data of a layout file. LoadAsset hands LoadHere to SearchFolders, and LoadHere asks the known
 * assets of the current folder before it loads and stores. The functions for whole kinds list the
 * paths of the content first and then load each one in the same way.
 */
#include "engine/files/Resources.h"

#include <algorithm>
#include <filesystem>
#include <map>

#include "engine/app/Frame.h"
#include "engine/files/AssetPlace.h"
#include "engine/files/Files.h"
#include "engine/files/Log.h"
#include "engine/layout/LayoutFile.h"

namespace engine::detail {

namespace {

// TypeName is a view, so the name given to LoaderEntry has to outlive the table.
struct Loader {
  std::string_view TypeName;
  std::vector<std::string> Extensions;
  AssetLoaderFunction Load;
};

// Static within the function, so the table exists for every LoaderEntry, in whatever order the
// files set up their globals.
std::vector<Loader>& Loaders() {
  static std::vector<Loader> loaders;
  return loaders;
}

// The pointer goes into the vector and holds only until the next registration.
const Loader* LoaderOf(std::string_view typeName) {
  for (auto& loader : Loaders()) {
    if (loader.TypeName == typeName) return &loader;
  }
  return nullptr;
}

// The first extension that yields an asset wins; a loader that gives none for its file lets the
// next extension have a try.
Ref<Asset> LoadFrom(const Loader& loader, const std::string& path) {
  for (auto& extension : loader.Extensions) {
    if (extension.empty() && !AssetPlace::Current().Folder().empty()) continue;  // only the content has common pages
    std::string file = extension.empty() ? "" : ContentFile("Resources/" + path + extension);
    if (file.empty() && !extension.empty()) continue;
    if (Ref<Asset> asset = loader.Load(path, file)) return asset;
  }
  return {};
}

Ref<Asset> LoadData(std::string_view typeName, const std::string& path) {
  bool isHere = !ContentFile("Resources/" + path + ".xml").empty();
  const LayoutFile* file = isHere ? LoadLayout(path) : nullptr;
  if (!file || !file->Data) return {};
  // A request for DataAsset itself takes data of every class.
  bool fits = typeName == TypeName<DataAsset>() || file->DataType->FindBase(typeName);
  return fits ? Ref<Asset>(file->Data) : Ref<Asset>();
}

// From the folder that is being read.
Ref<Asset> LoadHere(std::string_view typeName, const std::string& path) {
  // Holding the pointer keeps the map alive while the loader runs.
  std::shared_ptr<KnownAssets> assets = KnownAssetsOf(AssetPlace::Current().Folder());
  KnownAssets::key_type key(typeName, path);
  if (auto known = assets->find(key); known != assets->end()) {
    if (known->second) return known->second;
    assets->erase(known);  // destroyed by somebody
  }
  const Loader* loader = LoaderOf(typeName);
  Ref<Asset> asset = loader ? LoadFrom(*loader, path) : LoadData(typeName, path);
  if (asset) (*assets)[key] = asset;
  return asset;
}

Ref<Asset> LoadText(const std::string& path, const std::string& file) {
  auto* asset = new TextAsset(ReadBytes(file).value_or(""));
  // Without a slash rfind gives npos, and npos + 1 is 0: the whole path is the name. "texts/intro"
  // becomes "intro".
  asset->SetName(path.substr(path.rfind('/') + 1));
  return asset;
}

const LoaderEntry textLoader = RegisterLoader<TextAsset>(".txt;.csv;.json;.html", LoadText);

}  // namespace

// Splits ".png;.jpg" at 0 to 4 and 5 to 9; `from` is then 10, past the size of 9, and the loop
// ends. The <= lets an empty text through once, which gives the one empty extension that LoadFrom
// knows.
LoaderEntry::LoaderEntry(std::string_view typeName, std::string_view extensions, AssetLoaderFunction load) {
  Loader loader{typeName, {}, load};
  for (size_t from = 0; from <= extensions.size();) {
    size_t to = std::min(extensions.find(';', from), extensions.size());
    loader.Extensions.emplace_back(extensions.substr(from, to - from));
    from = to + 1;
  }
  Loaders().push_back(std::move(loader));
}

// While a bundle is current, "Resources/a.png" means "a.png" in the bundle's folder, with no
// second look in the content. Other names go to the content path.
std::string ContentFile(const std::string& name) {
  constexpr std::string_view resources = "Resources/";
  const std::string& bundle = AssetPlace::Current().Folder();
  bool isInBundle = !bundle.empty() && name.starts_with(resources);
  std::string file = isInBundle ? SafePath(bundle, name.substr(resources.size())).value_or("")
                                : SafePath(App::Options().ContentPath, name).value_or("");
  return FileExists(file) ? file : "";
}

// "ui/icon.png" below the folder becomes "ui/icon". A folder that cannot be opened gives an empty
// list, and an error on the way ends the walk with what was found so far.
std::vector<std::string> ContentPaths(const std::string& folder, std::string_view extension) {
  std::vector<std::string> paths;
  std::filesystem::path root = App::Options().ContentPath + "/" + folder;
  std::error_code error;
  for (auto it = std::filesystem::recursive_directory_iterator(root, error); it != decltype(it)();
       it.increment(error)) {
    if (error) break;
    if (it->path().extension() != extension) continue;
    paths.push_back(it->path().lexically_relative(root).replace_extension().generic_string());
  }
  // The directory iterator promises no order.
  std::sort(paths.begin(), paths.end());
  return paths;
}

Ref<Asset> LoadAsset(std::string_view typeName, const std::string& path) {
  return SearchFolders([&] { return LoadHere(typeName, path); });
}

Ref<SceneObject> LoadTemplate(const std::string& path) {
  const LayoutFile* file = LoadLayout(path);
  return file ? Ref<SceneObject>(file->Root) : Ref<SceneObject>();
}

Ref<Component> LoadTemplateComponent(const std::string& path, std::string_view typeName) {
  Ref<SceneObject> root = LoadTemplate(path);
  if (!root) return {};
  // Looks only at the root's own components, not at its children; the first that fits is taken.
  for (auto& component : root->Components()) {
    if (typeName == TypeName<Component>() || component->Class().FindBase(typeName)) return component.get();
  }
  return {};
}

std::vector<Ref<Asset>> LoadAllAssets(std::string_view typeName) {
  std::vector<Ref<Asset>> all;
  const Loader* loader = LoaderOf(typeName);
  for (auto& extension : loader ? loader->Extensions : std::vector<std::string>{".xml"}) {
    for (auto& path : ContentPaths("Resources", extension)) {
      if (!loader) {
        // The root tag names the class, so layouts of other kinds are passed over before they are
        // loaded.
        const ClassInfo* type = FindClass(RootTag(ContentFile("Resources/" + path + ".xml")));
        if (!type || !type->IsAsset || !type->FindBase(typeName)) continue;
      }
      if (Ref<Asset> asset = LoadAsset(typeName, path)) all.push_back(asset);
    }
  }
  return all;
}

std::vector<Ref<SceneObject>> LoadAllTemplates(std::string_view typeName) {
  std::vector<Ref<SceneObject>> all;
  for (auto& path : ContentPaths("Resources", ".xml")) {
    std::string tag = RootTag(ContentFile("Resources/" + path + ".xml"));
    const ClassInfo* type = FindClass(tag);
    // "Object" and "Use" pass without a class; any other tag must name a known class that is not
    // an asset.
    if (tag != "Object" && tag != "Use" && (!type || type->IsAsset)) continue;
    Ref<SceneObject> root = LoadTemplate(path);
    if (root && (typeName == TypeName<SceneObject>() || LoadTemplateComponent(path, typeName))) all.push_back(root);
  }
  return all;
}

// The map is swapped for an empty one before its assets go, so code that runs at their end meets
// an empty map and not one half cleared.
void ForgetAssets() { std::exchange(*KnownAssetsOf(""), {}).clear(); }

void ReleaseUnusedAssets() {
  // One reference is the map's own. An asset held by another that goes later in this pass stays
  // until the next call.
  std::erase_if(*KnownAssetsOf(""),
                [](auto& entry) { return !entry.second || entry.second.Raw().Link->References == 1; });
}

}  // namespace engine::detail
