#pragma once
#include <memory>
#include <vector>

#include "engine/object/Component.h"
#include "game/puppet/assets/Reference.h"

namespace Corvane::Core3d {

// All racks that puppets are built from; include the header of the one that you ask. Their routines run on it.
class Dresser : public engine::Component {
public:
  using Names = std::vector<std::string>;

  // Racks read the bundles that ship with the game instead of downloads.
  bool UseStreamingAssets = false;
  // The start-up loads every bundle that a preset names.
  bool AllowLoadingAllAssets = false;

  Dresser();
  ~Dresser() override;
  void OnRemove() override;

  // None when the resources lack it.
  engine::Ref<MaterialRack> Material();
  // None until it has been downloaded.
  const engine::Ref<WeaponRack>& Weapon() const { return _weapon; }
  void SetWeapon(const engine::Ref<WeaponRack>& weapon) { _weapon = weapon; }
  ProportionRack& Proportion();
  CharacterSetRack& CharacterSet();
  FacialExpressionsRack& FacialExpressions();
  HandRack& Hand();
  LookAtRack& LookAt();
  OneSkinRack& OneSkin();
  CostumeRack& Costume();
  MotionRack& Motion();
  HairRack& Hair();
  HeadRack& Head();
  PropRack& Prop();
  Core3d::Validator& Validator();

  // See RackCache.
  void PerformLoadAll(ErrorCallback callback);
  template <class T>
  void LoadPreset(ErrorCallback callback) {
    LoadPreset(T::RackName, std::move(callback));
  }
  template <class T>
  void PerformLoad(ErrorCallback callback) {
    PerformLoad(T::RackName, std::move(callback));
  }
  void LoadWeaponRackFromWebRequest(ErrorCallback callback);
  void PresetCacheClear();
  void ChangeRequestDataRackLatency(float latency);

  // See MotionRack.
  void DownloadMotion(const Names& motionList, ErrorCallback result, ProgressCallback progress = {});
  void DownloadSequentialMotion(const Names& sequentialMotionList, ErrorCallback result,
                                ProgressCallback progress = {});
  void DownloadProp(const std::string& propName, ErrorCallback result);
  void UnloadUnusedAssets();

  // The folders of the bundles, with a slash at the end: in the streaming folder, or on the server.
  enum class Folder { Mesh, Texture, Landscape, Motion, OneSkin, Hair, Face, Rack, Preset, Prop, ExHeadParts };
  std::string GetUrl(Folder folder, bool isLocal) const;
  std::string Url() const;
  void SetUrl(const std::string& url) { _url = url; }
  std::string StreamingAssetsPath() const;
  void SetStreamingAssetsPath(const std::string& path) { _streamingAssetsPath = path; }

private:
  struct Racks;

  void LoadPreset(const std::string& rackName, ErrorCallback callback);
  void PerformLoad(const std::string& rackName, ErrorCallback callback);

  std::string _url;                  // empty: the configured one
  std::string _streamingAssetsPath;  // empty: the engine's
  engine::Ref<MaterialRack> _materialRack;
  engine::Ref<WeaponRack> _weapon;
  std::unique_ptr<Racks> _racks;
  FIELDS(UseStreamingAssets, AllowLoadingAllAssets)
};

ENUM_NAMES(Dresser::Folder, Mesh, Texture, Landscape, Motion, OneSkin, Hair, Face, Rack, Preset, Prop, ExHeadParts)

}  // namespace Corvane::Core3d
