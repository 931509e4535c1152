/*
 * Runs a limited number of downloads at once and answers everyone who asked for the same address.
 * Add joins a job or makes one, StartNext sends requests while there is room, and Step watches
 * them each frame. When a request is done, its bytes go to a worker through Keep, and Finish
 * removes the job and tells its listeners. Callbacks hold a job by its list iterator, which stays
 * valid until Finish erases it.
 */
#include "engine/assets/DownloadQueue.h"

#include "engine/app/Frame.h"
#include "engine/app/Time.h"
#include "engine/net/WebRequest.h"
#include "engine/stream/Sources.h"

namespace engine::detail {

namespace {

// Leaves connections to the same server free for the game's own requests, and bounds what lies in memory.
constexpr int MostAtATime = 8;
constexpr double LongestStandstill = 20;  // seconds without a single byte

struct Listener {
  DownloadQueue::Done Done;
  DownloadQueue::Progress Progress;
};

// One that throws leaves the others their turn.
template <class F, class V>
void Tell(const F& listener, const V& value) {
  try {
    if (listener) listener(value);
  } catch (...) {
    ReportException(nullptr);
  }
}

}  // namespace

struct DownloadQueue::Job {
  Download Order;
  std::vector<Listener> Listeners;
  Ref<WebRequest> Request;  // none until its turn comes
  bool IsArrived = false;
  float Received = 0;  // 0…1
  double MovedAt = 0;  // unscaled time
};

DownloadQueue::DownloadQueue() = default;
DownloadQueue::~DownloadQueue() {
  if (_steps) _steps->Dispose();
}

void DownloadQueue::Add(Download download, Done done, Progress progress) {
  // The end iterator only fills the new entry until the job exists. For a known address the first
  // order's Size and Keep stay in force; the newcomer adds only its listener.
  auto [known, isNew] = _places.try_emplace(download.Url, _jobs.end());
  if (isNew) known->second = _jobs.insert(_jobs.end(), Job{.Order = download});
  Place job = known->second;
  job->Listeners.push_back({std::move(done), std::move(progress)});
  // Splicing moves the job without making its iterator invalid. It also brings forward a job that
  // was waiting without hurry, but stops none that runs.
  if (download.IsUrgent) _jobs.splice(_jobs.begin(), _jobs, job);
  StartNext();
  if (!_steps) _steps = EachFrame([this] { return Step(); });
}

void DownloadQueue::StartNext() {
  for (Place job = _jobs.begin(); _running < MostAtATime && job != _jobs.end(); ++job) {
    if (job->Request) continue;
    _running++;
    job->Request = WebRequest::New("GET", job->Order.Url);
    job->Request->SetSizeLimit(job->Order.Size);
    job->Request->Send();
    job->MovedAt = Time::UnscaledNow();
  }
}

bool DownloadQueue::Step() {
  for (Place job = _jobs.begin(); job != _jobs.end(); ++job) {
    // An arrived job stays in the list until Finish; without this check the next frame would hand
    // it on a second time.
    if (job->Request && !job->IsArrived) Watch(job);
  }
  StartNext();
  // Add starts the steps only when _steps is empty, so it must be cleared for the next download to
  // be watched.
  if (_jobs.empty()) _steps.reset();
  return !_jobs.empty();
}

void DownloadQueue::Watch(Place job) {
  float received = job->Request->DownloadProgress();
  if (received != job->Received) {
    job->Received = received;
    job->MovedAt = Time::UnscaledNow();
    // The request tells a fraction, the listeners want bytes: 0.25 of an order of 1000 bytes is
    // 250.
    int64_t bytes = static_cast<int64_t>(double{received} * static_cast<double>(job->Order.Size));
    std::vector<Listener> listeners = job->Listeners;  // one of them may add another
    for (const Listener& listener : listeners) Tell(listener.Progress, bytes);
  }
  if (!job->Request->IsDone()) {
    // The job stays in place after Abort; a later step ends it once the request says that it is
    // done.
    if (Time::UnscaledNow() - job->MovedAt > LongestStandstill) job->Request->Abort();
    return;
  }
  job->IsArrived = true;
  if (job->Request->Error().empty()) return Keep(job);
  Arrive([this, job] { Finish(job, {AssetError::Network, job->Request->Error()}); });
}

// The job still counts as running while a worker has its bytes, so slow keeping holds back new
// requests and no more than eight answers lie in memory.
void DownloadQueue::Keep(Place job) {
  // The request holds the bytes until the job has ended.
  auto keep = [keep = job->Order.Keep, bytes = &job->Request->Bytes()] { return keep(*bytes); };
  RunOnWorker(keep).Subscribe(
      App::Owner(), [this, job](const AssetError& error) { Finish(job, error); },
      [this, job](std::exception_ptr error) {
        // What Keep throws becomes an error for the listeners; otherwise the job would never end
        // and its place would stay taken.
        Finish(job, {AssetError::Broken, ErrorText(error)});
      });
}

// The job is gone before anyone is told, so a listener that adds the same address again gets a new
// download. The free place is filled by the next Step or Add.
void DownloadQueue::Finish(Place job, const AssetError& error) {
  std::vector<Listener> listeners = std::move(job->Listeners);
  _running--;
  _places.erase(job->Order.Url);
  _jobs.erase(job);
  for (const Listener& listener : listeners) Tell(listener.Done, error);
}

}  // namespace engine::detail
