#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/files/AssetPlace.h"
#include "engine/files/Resources.h"

namespace engine {

// A folder of assets: layouts, pictures, clips, texts, sounds. They load as those of the content do; what they name is
// looked for in the bundle, then in those that it needs, then in the content.
class Bundle : public Asset {
public:
  // The bundle's own folder first, then those of the bundles that it needs.
  Bundle(std::string name, std::vector<std::string> folders);

  // By the name of its file without extension, with or without folders, whatever the letter case. None when there is no
  // such asset of that class.
  template <class T>
  Ref<T> Load(std::string_view asset) const {
    std::string path = PathOf(asset);
    if (path.empty()) return {};
    detail::AssetPlaceScope scope({_folders, 0, true});
    return Resources::Load<T>(path);
  }
  bool Has(std::string_view asset) const { return !PathOf(asset).empty(); }
  // All that was taken from it ends for everybody.
  void DestroyAssets();

  const std::string& Folder() const { return _folders->front(); }

private:
  std::string PathOf(std::string_view asset) const;

  std::shared_ptr<const std::vector<std::string>> _folders;
  std::vector<std::shared_ptr<detail::KnownAssets>> _known;  // of these folders, so that others find the same assets
  std::vector<std::string> _paths;                           // without extension
};

}  // namespace engine
