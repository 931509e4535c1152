/*
 * Requests hair sets through the rack's cache and lists the names of those that the presets
 * mention.
 */
#include "game/puppet/assets/HairRack.h"

#include "game/core/GenericUtility.h"
#include "game/puppet/model/hair/HairSet.h"

namespace Corvane::Core3d {

void HairRack::LoadHairFromWebRequest(const std::string& fileName, const std::string& assetName,
                                      LoadCallback<HairSet> action) {
  _hair.Request(fileName, assetName, std::move(action));
}

std::vector<HairRack::Batch> HairRack::ListRequests() {
  Names names;
  for (auto& style : MagicalGirls()) {
    // Magical girls contribute their burst and facial hair but not Simple, which is read for the
    // enemies below.
    for (const Entity& hair : style->Item) GenericUtility::AddRangeUnique(names, Names{hair->Burst, hair->Facial});
  }
  for (auto& style : HumanoidEnemies()) {
    GenericUtility::AddRangeUnique(names, NamesOf(style->Item, &HairData::Entity::Simple));
  }
  return {Batch{"-hair set:"}.Add(_hair, names)};
}

}  // namespace Corvane::Core3d
