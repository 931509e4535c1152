/*
 * Fills the dresser's racks in two stages: first the presets of the data racks, then, if none
 * failed, the weapon rack and the bundles of the request racks. Each stage hands its answers to a
 * summary, which calls back once nothing is pending; an empty text means success throughout. Clear
 * empties the racks and raises a count, by which a full load still under way recognises that its
 * answers are no longer wanted.
 */
#include "game/puppet/assets/RackCache.h"

#include "game/core/LogUtility.h"
#include "game/puppet/assets/RackBase.h"
#include "game/puppet/assets/Racks.h"

namespace Corvane::Core3d {

// Waits for several racks, and names those that failed in the order in which it was given them.
class RackCache::Summary {
public:
  struct Wording {
    std::string Start, Before, After;
  };

  Summary(Wording wording, ErrorCallback callback) : _wording(std::move(wording)), _callback(std::move(callback)) {}

  // Every name has to be given before the first report, or the callback would come while racks are
  // still missing.
  void Expect(const std::string& rackName) { _isPending[rackName] = true; }

  // A rack that came is removed and one that failed stays as false, so what is left at the end are
  // the failures. If A fails while B is pending, nothing happens yet; once B comes, the text is
  // the start followed by A in its wording. Each rack may report only once, because a further
  // report with nothing pending would call back again.
  void Report(const std::string& rackName, const std::string& error) {
    if (error.empty()) {
      _isPending.Remove(rackName);
    } else {
      LogUtility::LogWarning(rackName + ": " + error);
      _isPending[rackName] = false;
    }
    std::string failed;
    for (auto& [name, isPending] : _isPending) {
      if (isPending) return;
      failed += _wording.Before + name + _wording.After;
    }
    _callback(failed.empty() ? "" : _wording.Start + failed);
  }

private:
  Wording _wording;
  ErrorCallback _callback;
  engine::OrderedMap<std::string, bool> _isPending;  // false: it has failed
};

std::vector<DataRackBase*> RackCache::DataRacks() const {
  std::vector<DataRackBase*> racks{&_dresser.Proportion(), &_dresser.CharacterSet(), &_dresser.FacialExpressions(),
                                   &_dresser.Hand(), &_dresser.LookAt()};
  // Request racks have presets as well, so they belong to both lists.
  for (RequestDataRackBase* rack : RequestDataRacks()) racks.push_back(rack);
  return racks;
}

std::vector<RequestDataRackBase*> RackCache::RequestDataRacks() const {
  return {&_dresser.Costume(), &_dresser.Motion(), &_dresser.OneSkin(),
          &_dresser.Hair(),    &_dresser.Head(),   &_dresser.Prop()};
}

// Remembers the count of clearings at the time of the call: a handler made at count 3 is dropped
// without a word when its answer comes at count 4.
ErrorCallback RackCache::UntilCleared(std::function<void(const std::string&)> handler) {
  return {_dresser, [=, this, count = _clearCount](const std::string& error) {
            if (count == _clearCount) handler(error);
          }};
}

void RackCache::PerformLoadAll(ErrorCallback callback) {
  // A second call during a load gets this error at once and leaves the running load alone.
  if (std::exchange(_isPerformLoad, true)) return callback("RackCache perform loading now...");
  ErrorCallback finish = UntilCleared([=, this](const std::string& error) {
    // Reset before the callback, so that the callback itself may start the next load.
    _isPerformLoad = false;
    callback(error);
  });
  LoadPresetAllAsync(
      UntilCleared([=, this](const std::string& error) { error.empty() ? LoadBundles(finish) : finish(error); }));
}

void RackCache::LoadPresetAllAsync(ErrorCallback action, engine::CallbackOf<const std::string&> progress) {
  engine::Start(_dresser, LoadPresetAll(_dresser, this, std::move(action), std::move(progress)));
}

engine::Routine RackCache::LoadPresetAll(Dresser& host, RackCache* cache, ErrorCallback callback,
                                         engine::CallbackOf<const std::string&> progress) {
  auto summary = std::make_shared<Summary>(Summary::Wording{"preset loading error...", "-[", "]"}, callback);
  std::vector<DataRackBase*> racks = cache->DataRacks();
  // Done in a loop of its own, since the loads below start over several frames and an early answer
  // must find the others pending.
  for (DataRackBase* rack : racks) summary->Expect(rack->Name);
  for (DataRackBase* rack : racks) {
    auto check = [=](const std::string& error) {
      if (error.empty()) progress(rack->Name);
      summary->Report(rack->Name, error);
    };
    rack->LoadPresetFromWebRequest({host, check});
    // Spreads the start of the loads, one rack a frame; it does not wait for the rack to arrive.
    co_await engine::NextFrame();
  }
}

void RackCache::LoadBundles(ErrorCallback callback) {
  auto summary = std::make_shared<Summary>(Summary::Wording{"loading error...", "", ""}, callback);
  auto verify = [&](const std::string& rackName) -> ErrorCallback {
    // Copies the name and the shared summary, because this callback outlives the function; the
    // summary lives until the last of them is gone.
    return {_dresser, [=](const std::string& error) { summary->Report(rackName, error); }};
  };
  // The weapon rack is not among the request racks, so it is expected and loaded separately.
  summary->Expect(WeaponRack::RackName);
  for (RequestDataRackBase* rack : RequestDataRacks()) summary->Expect(rack->Name);
  LoadWeaponRackFromWebRequest(verify(WeaponRack::RackName));
  for (RequestDataRackBase* rack : RequestDataRacks()) rack->PerformLoad(verify(rack->Name));
}

void RackCache::LoadPreset(const std::string& rackName, ErrorCallback callback) {
  for (DataRackBase* rack : DataRacks()) {
    if (rack->Name == rackName) return rack->LoadPresetFromWebRequest(std::move(callback));
  }
  LogUtility::LogError(rackName + " is not in preset designation...");
}

void RackCache::PerformLoad(const std::string& rackName, ErrorCallback callback) {
  for (RequestDataRackBase* rack : RequestDataRacks()) {
    if (rack->Name == rackName) return rack->PerformLoad(std::move(callback));
  }
  callback(rackName + " is not in perform load designation...");
}

void RackCache::LoadWeaponRackFromWebRequest(ErrorCallback callback) {
  auto install = [=, this](const std::string& error, const engine::Ref<StaticRackBase>& rack) {
    if (!error.empty()) return callback(error);
    // A file that holds another kind of rack gives none here; the dresser then keeps the weapon
    // rack it has, and the load is reported as failed.
    engine::Ref<WeaponRack> weapons = engine::As<WeaponRack>(rack);
    if (weapons) _dresser.SetWeapon(weapons);
    callback(weapons ? "" : NullError(WeaponRack::FileName));
  };
  _staticRack.Request(WeaponRack::FileName, WeaponRack::FileName, {_dresser, install});
}

void RackCache::ChangeRequestDataRackLatency(float latency) {
  for (RequestDataRackBase* rack : RequestDataRacks()) rack->Latency = latency;
}

void RackCache::Clear() {
  for (DataRackBase* rack : DataRacks()) rack->Clear();
  if (_dresser.Weapon()) _dresser.Weapon()->Clear();
  _staticRack.Clear();
  // The callback that would reset this is dropped by the new count, so without this line no full
  // load could start again.
  _isPerformLoad = false;
  _clearCount++;
}

}  // namespace Corvane::Core3d
