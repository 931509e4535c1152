/*
 * Finds a head's hair in two steps, first the style and then the entry within it, and keeps
 * requested hair sets in a cache of its own. An entry holds only names; the sets themselves come
 * through LoadHairFromWebRequest, and ListRequests gathers the names for the base class.
 */
#pragma once
#include "game/puppet/assets/HairData.h"
#include "game/puppet/assets/PresetRack.h"
#include "game/puppet/assets/RequestDataRackBase.h"

namespace Corvane::Core3d {

// The hair sets, by the style of a costume and then the name or index of a head's hair.
class HairRack : public PresetRack<HairData, RequestDataRackBase> {
public:
  static constexpr const char* RackName = "HairRack";
  using Entity = engine::Rec<HairData::Entity>;
  using Styles = PresetList<HairData::HairStyleEntity>;

  HairRack() : PresetRack(RackName, "hairdata", "HairData.json") {}

  const Styles& MagicalGirls() const { return Data().MagicalGirls; }
  const Styles& HumanoidEnemies() const { return Data().HumanoidEnemies; }
  // The key's type is left open, so that a name and an index both reach the matching PickEntry.
  Entity PickUpMagicalGirlHair(const std::string& hairType, const auto& key) const {
    return PickEntry(PickEntry(MagicalGirls(), hairType)->Item, key);
  }
  Entity PickUpHumanoidEnemiyHair(const std::string& hairType, const auto& key) const {
    return PickEntry(PickEntry(HumanoidEnemies(), hairType)->Item, key);
  }

  void LoadHairFromWebRequest(const std::string& fileName, const std::string& assetName, LoadCallback<HairSet> action);
  void ClearRequestIndex() override { _hair.Clear(); }

private:
  std::vector<Batch> ListRequests() override;

  AssetBundleCache<HairSet> _hair{Dresser::Folder::Hair, ".abh"};
};

}  // namespace Corvane::Core3d
