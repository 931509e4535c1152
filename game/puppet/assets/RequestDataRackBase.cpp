/*
 * Downloads all bundles that a rack's presets name, in up to RetryCount + 1 attempts. PerformLoad
 * starts the routine; each attempt sends every request at once, and the answers meet in a shared
 * tally that AwaitTally watches frame by frame.
 */
#include "game/puppet/assets/RequestDataRackBase.h"

#include "engine/app/Time.h"

namespace Corvane::Core3d {

void RequestDataRackBase::PerformLoad(ErrorCallback callback) {
  if (!Dresser().AllowLoadingAllAssets) return callback("");
  if (_isPerformLoad) return callback(Name + " perform loading now...");
  _isPerformLoad = true;
  ClearRequestIndex();
  engine::Run download = engine::Start(Dresser(), DownloadRequest(Dresser(), this, std::move(callback)));
  // One that has ended inside the call may have been followed by the next already.
  if (download.IsRunning()) _download = download;
}

void RequestDataRackBase::Clear() {
  DataRackBase::Clear();
  // Stopped before the flag is reset, so the old routine cannot answer or touch the state of a
  // load that follows.
  _download.Stop();
  _isPerformLoad = false;
  _finishNotification = {};
  ClearRequestIndex();
}

engine::Routine RequestDataRackBase::AwaitTally(Core3d::Dresser&, std::shared_ptr<Tally> tally,
                                                RequestDataRackBase* rack) {
  while (tally->Done < tally->Total && tally->Idle < rack->Latency) {
    tally->Idle += engine::Time::Delta();
    co_await engine::NextFrame();
  }
}

// What an earlier attempt has loaded answers at once in the next.
engine::Routine RequestDataRackBase::DownloadRequest(Core3d::Dresser& host, RequestDataRackBase* rack,
                                                     ErrorCallback callback) {
  std::string result;
  for (int retry = 0; retry <= rack->RetryCount; retry++) {
    std::vector<Batch> batches = rack->ListRequests();
    auto tally = std::make_shared<Tally>();
    auto failures = std::make_shared<Names>(batches.size());
    for (size_t i = 0; i < batches.size(); i++) {
      for (const Batch::Request& request : batches[i].Requests) {
        auto count = [=, name = batches[i].ReportsNames ? "[" + request.Name + "]" : ""](const std::string& error) {
          // A failure raises neither Done nor resets Idle, so one failed bundle keeps the attempt
          // waiting until Latency has passed since the last success. With 2 of 3 done, it then
          // counts as failed and is repeated.
          if (!error.empty()) return void((*failures)[i] += name.empty() ? error : name);
          tally->Done++;
          tally->Idle = 0;
        };
        tally->Total++;
        request.Send({host, count});
      }
    }
    co_await AwaitTally(host, tally, rack);
    result = tally->Done == tally->Total ? "" : rack->Name + " download failed...";
    if (result.empty()) break;
    for (size_t i = 0; i < batches.size(); i++) {
      if (batches[i].ReportsNames || !(*failures)[i].empty()) result += batches[i].Label + (*failures)[i];
    }
  }
  // The state is reset before anyone is told, so a listener may call PerformLoad again at once.
  // The exchange likewise leaves a new subject for those who subscribe meanwhile.
  rack->_isPerformLoad = false;
  rack->_download = {};
  std::exchange(rack->_finishNotification, {}).Next(result);
  callback(result);
}

}  // namespace Corvane::Core3d
