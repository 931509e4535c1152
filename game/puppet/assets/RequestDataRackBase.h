#pragma once
#include <functional>

#include "engine/stream/Routine.h"
#include "game/puppet/assets/AssetBundleCache.h"
#include "game/puppet/assets/DataRackBase.h"

namespace Corvane::Core3d {

// A rack whose presets name further bundles, which it downloads when they are asked for, and keeps.
class RequestDataRackBase : public DataRackBase {
public:
  // Seconds without a success after which a download of many bundles gives up.
  float Latency = 300;
  int RetryCount = 3;

  // Loads all of its bundles anew where the dresser allows that; elsewhere it reports success at once.
  void PerformLoad(ErrorCallback callback);
  bool IsPerformLoad() const { return _isPerformLoad; }
  // Tells the error text of the present PerformLoad, or of the next one, and nothing of those behind it.
  engine::Stream<std::string> FinishNotification() const { return _finishNotification; }
  // Empties the caches.
  virtual void ClearRequestIndex() = 0;
  void ClearPresetIndex() override { ClearRequestIndex(); }
  // A PerformLoad that runs never answers.
  void Clear() override;
  using DataRackBase::Load;

protected:
  using Names = std::vector<std::string>;

  // Bundles whose failures are reported under one label.
  struct Batch {
    struct Request {
      std::string Name;
      std::function<void(ErrorCallback)> Send;
    };
    std::string Label;
    std::vector<Request> Requests = {};
    bool ReportsNames = false;  // in place of the error texts, and the label even without any

    template <class T, class Asset>
    Batch& Add(AssetBundleCache<T, Asset>& cache, const Names& names);
  };
  // How far a download of many bundles has come.
  struct Tally {
    int Total = 0;
    int Done = 0;
    float Idle = 0;  // seconds since the last success
  };

  using DataRackBase::DataRackBase;

  // Every bundle that the presets name.
  virtual std::vector<Batch> ListRequests() = 0;
  // Until all is done or nothing has succeeded for too long; no frame passes when all is done already.
  static engine::Routine AwaitTally(Core3d::Dresser& host, std::shared_ptr<Tally> tally, RequestDataRackBase* rack);

private:
  static engine::Routine DownloadRequest(Core3d::Dresser& host, RequestDataRackBase* rack, ErrorCallback callback);

  bool _isPerformLoad = false;
  engine::Subject<std::string> _finishNotification;
  engine::Run _download;
};

template <class T, class Asset>
RequestDataRackBase::Batch& RequestDataRackBase::Batch::Add(AssetBundleCache<T, Asset>& cache, const Names& names) {
  for (const std::string& name : names) {
    auto send = [&cache, name](ErrorCallback done) {
      cache.Request(name, name, {Dresser(), [done](const std::string& error, const engine::Ref<T>&) { done(error); }});
    };
    if (!name.empty()) Requests.push_back({name, send});
  }
  return *this;
}

}  // namespace Corvane::Core3d
