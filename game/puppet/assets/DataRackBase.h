#pragma once
#include "game/puppet/assets/RackBase.h"

namespace Corvane::Core3d {

// A rack of presets: named records that come in one asset. See PresetRack for what they have in common.
class DataRackBase : public RackBase {
public:
  static constexpr const char* DataPath = "/Resources/Export/";

  // As error texts call it.
  const std::string Name;
  // Of the preset's bundle, and of the asset in it.
  const std::string AssetBundleName;

  void Clear() override { ClearPresetIndex(); }
  // Drops what the rack has worked out from its presets.
  virtual void ClearPresetIndex() {}
  // Whether it has its presets.
  virtual bool Cached() const = 0;
  // Answers inside the call when it has them; after a failure it stays as it was.
  virtual void LoadPresetFromWebRequest(ErrorCallback callback) = 0;
  // Reads the presets from the JSON export in the data folder, for trying them without building a bundle.
  virtual void Load() = 0;

protected:
  DataRackBase(std::string name, std::string assetBundleName)
      : Name(std::move(name)), AssetBundleName(std::move(assetBundleName)) {}

  // A file below the data folder, which it replaces. False after a failure, which is logged.
  virtual bool Save(const std::string& path, const std::string& text);

  // Over what `holder` holds. A failure is logged.
  void Load(const std::string& fileName, const engine::TypeInfo& type, void* holder);
  // Logs an entry that no pick can reach, since an earlier one has its name.
  void CheckNames(const std::string& listName, const std::vector<std::string>& names) const;
};

}  // namespace Corvane::Core3d
