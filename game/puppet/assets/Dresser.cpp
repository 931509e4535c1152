/*
 * Owns the racks and is the one place to reach them. Loading and clearing of presets go through
 * the RackCache, while motion and prop downloads go straight to their racks. The material rack is
 * different: it is an asset, loaded when first asked for. The end of the code works out the
 * addresses of asset folders, local or remote.
 */
#include "game/puppet/assets/Dresser.h"

#include "engine/files/Config.h"
#include "engine/files/Paths.h"
#include "engine/object/Scene.h"
#include "game/core/StringExtensions.h"
#include "game/puppet/assets/RackCache.h"
#include "game/puppet/assets/Racks.h"
#include "game/puppet/assets/Validator.h"

namespace Corvane::Core3d {

REGISTER(Dresser);
// What the racks read from files.
REGISTER(CharacterSetData);
REGISTER(CostumeData);
REGISTER(FacialExpressionsData);
REGISTER(HairData);
REGISTER(HandData);
REGISTER(HeadData);
REGISTER(LookAtData);
REGISTER(MaterialRack);
REGISTER(MotionData);
REGISTER(OneSkinData);
REGISTER(PropData);
REGISTER(ProportionData);
REGISTER(WeaponRack);

// Members are built in this order, so the cache comes after all the racks and is destroyed before
// them. While it is being built the dresser's _racks is not yet set, so the cache's constructor
// must not ask the dresser for a rack.
struct Dresser::Racks {
  explicit Racks(Dresser& dresser) : Cache(dresser) {}

  ProportionRack Proportion;
  CharacterSetRack CharacterSet;
  FacialExpressionsRack FacialExpressions;
  HandRack Hand;
  LookAtRack LookAt;
  OneSkinRack OneSkin;
  CostumeRack Costume;
  MotionRack Motion;
  HairRack Hair;
  HeadRack Head;
  PropRack Prop;
  // Qualified, because the member has the same name as its type.
  Core3d::Validator Validator;
  RackCache Cache;
};

Dresser::Dresser() : _racks(std::make_unique<Racks>(*this)) {}
// Defined here because the unique_ptr needs the complete Racks type to delete it.
Dresser::~Dresser() = default;

// Clears the caches and lets go of the two rack assets. The other racks themselves stay until the
// destructor.
void Dresser::OnRemove() {
  PresetCacheClear();
  _materialRack = nullptr;
  _weapon = nullptr;
}

engine::Ref<MaterialRack> Dresser::Material() {
  // If the load yields nothing, the next call tries again.
  if (!_materialRack) _materialRack = engine::Resources::Load<MaterialRack>("3dCore/Prefab/Rack/MaterialRack");
  return _materialRack;
}

// These references are good only as long as the dresser lives.
ProportionRack& Dresser::Proportion() { return _racks->Proportion; }
CharacterSetRack& Dresser::CharacterSet() { return _racks->CharacterSet; }
FacialExpressionsRack& Dresser::FacialExpressions() { return _racks->FacialExpressions; }
HandRack& Dresser::Hand() { return _racks->Hand; }
LookAtRack& Dresser::LookAt() { return _racks->LookAt; }
OneSkinRack& Dresser::OneSkin() { return _racks->OneSkin; }
CostumeRack& Dresser::Costume() { return _racks->Costume; }
MotionRack& Dresser::Motion() { return _racks->Motion; }
HairRack& Dresser::Hair() { return _racks->Hair; }
HeadRack& Dresser::Head() { return _racks->Head; }
PropRack& Dresser::Prop() { return _racks->Prop; }
Validator& Dresser::Validator() { return _racks->Validator; }

void Dresser::PerformLoadAll(ErrorCallback callback) { _racks->Cache.PerformLoadAll(std::move(callback)); }
void Dresser::LoadPreset(const std::string& rackName, ErrorCallback callback) {
  _racks->Cache.LoadPreset(rackName, std::move(callback));
}
void Dresser::PerformLoad(const std::string& rackName, ErrorCallback callback) {
  _racks->Cache.PerformLoad(rackName, std::move(callback));
}
void Dresser::LoadWeaponRackFromWebRequest(ErrorCallback callback) {
  _racks->Cache.LoadWeaponRackFromWebRequest(std::move(callback));
}
void Dresser::PresetCacheClear() { _racks->Cache.Clear(); }
void Dresser::ChangeRequestDataRackLatency(float latency) { _racks->Cache.ChangeRequestDataRackLatency(latency); }

void Dresser::DownloadMotion(const Names& motionList, ErrorCallback result, ProgressCallback progress) {
  Motion().DownloadMotion(motionList, std::move(result), std::move(progress));
}

void Dresser::DownloadSequentialMotion(const Names& sequentialMotionList, ErrorCallback result,
                                       ProgressCallback progress) {
  Motion().DownloadSequentialMotion(sequentialMotionList, std::move(result), std::move(progress));
}

void Dresser::DownloadProp(const std::string& propName, ErrorCallback result) {
  // An unknown name is answered inside the call, without a request.
  if (!Prop().PickUpProp(propName).Has()) return result("prop not found " + propName);
  // The prop itself is dropped here and only the error text is passed on, because the caller wants
  // it fetched, not handed over.
  auto answer = [result](const std::string& error, const engine::Ref<PropSet>&) { result(error); };
  Prop().LoadPropFromWebRequest(propName, propName, {*this, answer});
}

void Dresser::UnloadUnusedAssets() { engine::ReleaseUnreferenced(); }

// For a folder named Mesh the local form ends in /AssetBundle/Mesh/ and the remote one in mesh/,
// as only the remote name is put in lower case. No slash is put between Url() and the name.
std::string Dresser::GetUrl(Folder folder, bool isLocal) const {
  const std::string& name = engine::NameOf(folder);
  return (isLocal ? StreamingAssetsPath() + "/AssetBundle/" + name : Url() + StringExtensions::ToLower(name)) + "/";
}

// A set _url replaces the whole address, path included, so it has to end with a slash as the
// default does.
std::string Dresser::Url() const {
  return _url.empty() ? engine::Config::Text("EndPoint") + "/webgl/a2.01/asset/" : _url;
}

// Must not end with a slash, since GetUrl adds one in front of AssetBundle.
std::string Dresser::StreamingAssetsPath() const {
  return _streamingAssetsPath.empty() ? engine::Paths::Streaming() : _streamingAssetsPath;
}

}  // namespace Corvane::Core3d
