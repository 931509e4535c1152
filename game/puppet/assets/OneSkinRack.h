/*
 * Gives out skin entries and element colours from the preset data, and loads the meshes that the
 * entries name. An entry is only data: picking one does not request its mesh, which comes through
 * LoadOneSkinFromWebRequest or through the batch of ListRequests.
 */
#pragma once
#include "game/puppet/assets/OneSkinData.h"
#include "game/puppet/assets/PresetRack.h"
#include "game/puppet/assets/RequestDataRackBase.h"

namespace Corvane::Core3d {

// The skins of creatures, and the colours of the elements. A pick takes a name or an index.
class OneSkinRack : public PresetRack<OneSkinData, RequestDataRackBase> {
public:
  static constexpr const char* RackName = "OneSkinRack";
  using Entity = engine::Rec<OneSkinData::Entity>;

  OneSkinRack() : PresetRack(RackName, "oneskindata", "OneSkinData.json") {}

  // The key goes on to PickEntry as it is, so the overloads there decide which types are accepted,
  // and another type fails to compile. The picks below work alike.
  Entity PickUpSiren(const auto& key) const { return PickEntry(Data().Sirens, key); }
  Entity PickUpArachne(const auto& key) const { return PickEntry(Data().Arachne, key); }
  Entity PickUpDrake(const auto& key) const { return PickEntry(Data().Drake, key); }
  Entity PickUpBit(const auto& key) const { return PickEntry(Data().Bit, key); }
  Entity PickUpOmnis(const auto& key) const { return PickEntry(Data().Omnis, key); }
  Entity PickUpAwabi(const auto& key) const { return PickEntry(Data().Awabi, key); }
  // These are the names that a pick takes, not those of the meshes.
  Names GetSirensList() const { return NamesOf(Data().Sirens); }
  Names GetArachnesList() const { return NamesOf(Data().Arachne); }
  Names GetDrakesList() const { return NamesOf(Data().Drake); }
  Names GetBitsList() const { return NamesOf(Data().Bit); }
  Names GetOmnisList() const { return NamesOf(Data().Omnis); }
  Names GetAwabiList() const { return NamesOf(Data().Awabi); }

  engine::Rec<CostumeColorParameter> GetAttributeColor(const std::string& key) const {
    return PickEntry(Data().AttributeColors, key);
  }
  // Makes a parameter from the name alone and does not look into the table, unlike
  // GetAttributeColor.
  static engine::Rec<CostumeColorParameter> CreateColorParameter(const std::string& parameterName) {
    return CostumeColorParameter::Create(parameterName);
  }

  void LoadOneSkinFromWebRequest(const std::string& fileName, const std::string& assetName,
                                 LoadCallback<OneSkinMeshSet> action);
  // Empties the mesh cache only; the preset entries stay and can still be picked.
  void ClearRequestIndex() override { _mesh.Clear(); }

private:
  std::vector<Batch> ListRequests() override;

  AssetBundleCache<OneSkinMeshSet> _mesh{Dresser::Folder::OneSkin, ".abo"};
};

}  // namespace Corvane::Core3d
