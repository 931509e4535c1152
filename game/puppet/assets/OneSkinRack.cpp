/*
 * Requests creature meshes through one cache and gathers four of the creature lists into a single
 * batch of requests.
 */
#include "game/puppet/assets/OneSkinRack.h"
#include "game/puppet/model/creature/OneSkinMeshSet.h"

namespace Corvane::Core3d {

void OneSkinRack::LoadOneSkinFromWebRequest(const std::string& fileName, const std::string& assetName,
                                            LoadCallback<OneSkinMeshSet> action) {
  _mesh.Request(fileName, assetName, std::move(action));
}

// Drakes and bits come only when they are asked for.
std::vector<OneSkinRack::Batch> OneSkinRack::ListRequests() {
  Batch batch{"-one skin:"};
  for (auto* list : {&Data().Sirens, &Data().Arachne, &Data().Omnis, &Data().Awabi}) {
    // The cache is asked for mesh names, not for the entry names that the picks use.
    batch.Add(_mesh, NamesOf(*list, &OneSkinData::Entity::MeshName));
  }
  return {batch};
}

}  // namespace Corvane::Core3d
