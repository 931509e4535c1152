/*
 * Offers the costume presets by name or index and loads the meshes and textures that an entry
 * names. The base class is given the bundle and the JSON export to read presets from, while two
 * caches of its own serve the requests for assets.
 */
#pragma once
#include "game/puppet/assets/CostumeData.h"
#include "game/puppet/assets/PresetRack.h"
#include "game/puppet/assets/RequestDataRackBase.h"

namespace Corvane::Core3d {

// The costumes, with their meshes and the recipes of their materials.
class CostumeRack : public PresetRack<CostumeData, RequestDataRackBase> {
public:
  // Static, so that a caller can name the rack without having one.
  static constexpr const char* RackName = "CostumeRack";
  using Entity = engine::Rec<CostumeData::Entity>;

  CostumeRack() : PresetRack(RackName, "costumedata", "CostumeData.json") {}

  const PresetList<CostumeData::Entity>& Item() const { return Data().Item; }
  Entity PickUp(const std::string& key) const { return PickEntry(Item(), key); }
  Entity PickUp(int index) const { return PickEntry(Item(), index); }
  Names GetList() const { return NamesOf(Item()); }
  // The new set belongs to no costume until it is added to an entry's list.
  static engine::Rec<CostumeColorParameter> CreateColorParameter(const std::string& parameterName) {
    return CostumeColorParameter::Create(parameterName);
  }

  void LoadMeshFromWebRequest(const std::string& fileName, const std::string& assetName,
                              LoadCallback<CostumeMeshSet> action);
  void LoadTextureFromWebRequest(const std::string& fileName, const std::string& assetName,
                                 LoadCallback<MaterialHangar> action);
  // Empties the two request caches and leaves the presets alone.
  void ClearRequestIndex() override;

private:
  std::vector<Batch> ListRequests() override;

  // Each cache has its own folder and suffix, which keeps a mesh and a texture of the same name
  // apart.
  AssetBundleCache<CostumeMeshSet> _mesh{Dresser::Folder::Mesh, ".abm"};
  AssetBundleCache<MaterialHangar> _texture{Dresser::Folder::Texture, ".abt"};
};

}  // namespace Corvane::Core3d
