#pragma once
#include "game/puppet/assets/PresetRack.h"
#include "game/puppet/assets/PropData.h"
#include "game/puppet/assets/RequestDataRackBase.h"

namespace Corvane::Core3d {

// What characters hold, and what episodes put into a scene.
class PropRack : public PresetRack<PropData, RequestDataRackBase> {
public:
  static constexpr const char* RackName = "PropRack";

  PropRack() : PresetRack(RackName, "propdata", "PropData.json") {}

  const PresetList<PropData::Entity>& Prop() const { return Data().Prop; }
  engine::Rec<PropData::Entity> PickUpProp(const std::string& key) const { return PickEntry(Prop(), key); }

  // The template, which all share.
  void LoadPropFromWebRequest(const std::string& fileName, const std::string& assetName, LoadCallback<PropSet> action);
  // A copy that belongs to the caller and is yet to be built; none for an unknown name and after a failed download.
  // No copy is made for a host that is gone.
  void CreateProp(engine::Component& host, const std::string& propName,
                  engine::CallbackOf<engine::Ref<PropSet>> callback);
  void ClearRequestIndex() override { _prop.Clear(); }

private:
  std::vector<Batch> ListRequests() override;

  AssetBundleCache<PropSet> _prop{Dresser::Folder::Prop};
};

}  // namespace Corvane::Core3d
