/*
 * Looks up heads by name in three separate lists and requests the models that they mention. A
 * head's entry holds only names: Face goes with the face cache and ExHeadParts with the cache of
 * head pieces, while Hair refers to the entries of another rack. ListRequests goes through all
 * three lists.
 */
#pragma once
#include "game/puppet/assets/HeadData.h"
#include "game/puppet/assets/PresetRack.h"
#include "game/puppet/assets/RequestDataRackBase.h"

namespace Corvane::Core3d {

// The heads of humanoid puppets, with their faces and the head pieces of the ex look.
class HeadRack : public PresetRack<HeadData, RequestDataRackBase> {
public:
  // Also the name under which Dresser's templates ask for this rack.
  static constexpr const char* RackName = "HeadRack";
  using Entity = engine::Rec<HeadData::Entity>;
  using List = PresetList<HeadData::Entity>;

  HeadRack() : PresetRack(RackName, "headdata", "HeadData.json") {}

  const List& Simples() const { return Data().Simples; }
  const List& Bursts() const { return Data().Bursts; }
  const List& Facials() const { return Data().Facials; }
  Entity PickUpSimple(const std::string& key) const { return PickEntry(Simples(), key); }
  Entity PickUpBurst(const std::string& key) const { return PickEntry(Bursts(), key); }
  Entity PickUpFacial(const std::string& key) const { return PickEntry(Facials(), key); }

  void LoadFaceFromWebRequest(const std::string& fileName, const std::string& assetName, LoadCallback<FaceSet> action);
  void LoadExHeadPartsFromWebRequest(const std::string& fileName, const std::string& assetName,
                                     LoadCallback<ExHeadPartsSet> action);
  // The head pieces stay.
  void ClearRequestIndex() override { _face.Clear(); }

private:
  std::vector<Batch> ListRequests() override;

  // Faces and head pieces have a cache each because they differ in type, folder and suffix;
  // clearing one leaves the other as it is.
  AssetBundleCache<FaceSet> _face{Dresser::Folder::Face, ".abf"};
  AssetBundleCache<ExHeadPartsSet> _exHeadParts{Dresser::Folder::ExHeadParts};
};

}  // namespace Corvane::Core3d
