#pragma once
#include "engine/stream/Routine.h"
#include "game/puppet/assets/AssetBundleCache.h"
#include "game/puppet/assets/RackBase.h"

namespace Corvane::Core3d {

class DataRackBase;
class RequestDataRackBase;

// Fills the racks of a dresser. A rack goes by its RackName.
class RackCache {
public:
  explicit RackCache(Dresser& dresser) : _dresser(dresser) {}

  // All presets, then the weapons and what the request racks load ahead. It answers once, with the racks that failed.
  void PerformLoadAll(ErrorCallback callback);
  // One rack a frame. `progress` hears of each that has its presets.
  void LoadPresetAllAsync(ErrorCallback action, engine::CallbackOf<const std::string&> progress = {});
  // No answer for a name that is no data rack's.
  void LoadPreset(const std::string& rackName, ErrorCallback callback);
  void PerformLoad(const std::string& rackName, ErrorCallback callback);
  void LoadWeaponRackFromWebRequest(ErrorCallback callback);

  void ChangeRequestDataRackLatency(float latency);
  // Empties all racks; loads that run never answer.
  void Clear();

private:
  class Summary;

  // Those without bundles of their own first.
  std::vector<DataRackBase*> DataRacks() const;
  std::vector<RequestDataRackBase*> RequestDataRacks() const;
  // What is told through it is dropped after a Clear.
  ErrorCallback UntilCleared(std::function<void(const std::string&)> handler);
  static engine::Routine LoadPresetAll(Dresser& host, RackCache* cache, ErrorCallback callback,
                                       engine::CallbackOf<const std::string&> progress);
  void LoadBundles(ErrorCallback callback);

  Dresser& _dresser;
  AssetBundleCache<StaticRackBase> _staticRack{Dresser::Folder::Rack};
  bool _isPerformLoad = false;
  int _clearCount = 0;
};

}  // namespace Corvane::Core3d
