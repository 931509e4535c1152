/*
 * Passes requests for faces and head pieces on to their caches, and gathers from the three lists
 * of heads the names that belong to each cache.
 */
#include "game/puppet/assets/HeadRack.h"

#include "game/core/GenericUtility.h"
#include "game/puppet/model/face/FaceSet.h"
#include "game/puppet/model/parts/ExHeadPartsSet.h"

namespace Corvane::Core3d {

void HeadRack::LoadFaceFromWebRequest(const std::string& fileName, const std::string& assetName,
                                      LoadCallback<FaceSet> action) {
  _face.Request(fileName, assetName, std::move(action));
}

void HeadRack::LoadExHeadPartsFromWebRequest(const std::string& fileName, const std::string& assetName,
                                             LoadCallback<ExHeadPartsSet> action) {
  _exHeadParts.Request(fileName, assetName, std::move(action));
}

std::vector<HeadRack::Batch> HeadRack::ListRequests() {
  Names faces, parts;
  // Pointers, since a braced list of the lists themselves would copy each of them.
  for (const List* list : {&Simples(), &Bursts(), &Facials()}) {
    GenericUtility::AddRangeUnique(faces, NamesOf(*list, &HeadData::Entity::Face));
    GenericUtility::AddRangeUnique(parts, NamesOf(*list, &HeadData::Entity::ExHeadParts));
  }
  // Both kinds share one batch, each paired with the cache that its names belong to.
  return {Batch{"-face set:"}.Add(_face, faces).Add(_exHeadParts, parts)};
}

}  // namespace Corvane::Core3d
