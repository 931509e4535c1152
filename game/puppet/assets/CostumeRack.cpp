/*
 * Fetches costume meshes and material recipes through two separate request caches. A further cache
 * would have to join both ClearRequestIndex and ListRequests.
 */
#include "game/puppet/assets/CostumeRack.h"
#include "game/puppet/model/humanoid/CostumeMeshSet.h"
#include "game/puppet/model/material/MaterialHangar.h"

namespace Corvane::Core3d {

// The callback is handed on to the cache, which decides when it answers.
void CostumeRack::LoadMeshFromWebRequest(const std::string& fileName, const std::string& assetName,
                                         LoadCallback<CostumeMeshSet> action) {
  _mesh.Request(fileName, assetName, std::move(action));
}

void CostumeRack::LoadTextureFromWebRequest(const std::string& fileName, const std::string& assetName,
                                            LoadCallback<MaterialHangar> action) {
  _texture.Request(fileName, assetName, std::move(action));
}

void CostumeRack::ClearRequestIndex() {
  _mesh.Clear();
  _texture.Clear();
}

// Each batch pairs a cache with the names that the present costume entries mention, so the list
// changes with the presets.
std::vector<CostumeRack::Batch> CostumeRack::ListRequests() {
  return {Batch{"-mesh set:"}.Add(_mesh, NamesOf(Item(), &CostumeData::Entity::MeshName)),
          Batch{"-texture set:"}.Add(_texture, NamesOf(Item(), &CostumeData::Entity::TextureName))};
}

}  // namespace Corvane::Core3d
