/*
 * Collects callbacks from every thread in one locked queue and runs them on the thread that calls
 * RunArrivals, once the frame that asked for them is over. Work given to OnPoolThread runs on a
 * pool thread; its answer then enters the same queue with the frame and place noted when the
 * question was put. Pending objects count what is still under way, and a settling RunArrivals
 * waits on that count before it takes what is due.
 */
#include "engine/app/Arrivals.h"

#include <atomic>
#include <chrono>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>
#include <tuple>
#include <vector>

#include "engine/app/Frame.h"
#include "engine/stream/Sources.h"

namespace engine::detail {

namespace {

struct Arrival {
  Action Run;
  int64_t AskedIn;
  int64_t Place;
};

struct Queue {
  std::mutex Mutex;
  std::condition_variable Changed;
  std::vector<Arrival> Arrived;
  int Pending = 0;
  int GivenUp = 0;  // of those, by a frame that has waited long enough
};

Queue& Shared() {
  static Queue* queue = new Queue();  // threads may still speak while the process ends
  return *queue;
}

class WorkerPool {
public:
  void Add(Action work) {
    std::lock_guard lock(_mutex);
    // Threads start with the first job, and again with the first one after Stop, which leaves the
    // list empty.
    if (_threads.empty()) {
      _isStopping = false;
      // hardware_concurrency may return 0 when it does not know, which gives 2 threads here; 16
      // cores give 8.
      unsigned count = std::clamp(std::thread::hardware_concurrency(), 2u, 8u);
      for (unsigned i = 0; i < count; i++) _threads.emplace_back([this] { Work(); });
    }
    _jobs.push_back(std::move(work));
    _changed.notify_one();
  }
  void Stop() {
    std::vector<std::thread> threads;
    {
      std::lock_guard lock(_mutex);
      _isStopping = true;
      // Swapped out under the lock but joined after it: a worker needs the mutex to wake up and
      // end, so joining with it held would never return.
      threads.swap(_threads);
    }
    _changed.notify_all();
    for (auto& thread : threads) thread.join();
  }

private:
  void Work() {
    while (true) {
      Action job;
      {
        std::unique_lock lock(_mutex);
        _changed.wait(lock, [this] { return _isStopping || !_jobs.empty(); });
        // Stopping alone does not end a thread: jobs still queued are run first.
        if (_jobs.empty()) return;
        job = std::move(_jobs.front());
        _jobs.pop_front();
      }
      job();
    }
  }

  std::mutex _mutex;
  std::condition_variable _changed;
  std::deque<Action> _jobs;
  std::vector<std::thread> _threads;
  bool _isStopping = false;
};

WorkerPool& Workers() {
  static WorkerPool* pool = new WorkerPool();
  return *pool;
}

void Count(int change) {
  Queue& queue = Shared();
  std::lock_guard lock(queue.Mutex);
  queue.Pending += change;
  // Lowers what was given up along with the count. With 3 pending and given up, one that ends
  // leaves 2 and 2, so the next question makes 3 against 2 and is waited for again.
  queue.GivenUp = std::min(queue.GivenUp, queue.Pending);
  queue.Changed.notify_all();
}

}  // namespace

void Arrive(std::function<void()> arrival, int64_t askedIn) { Arrive(std::move(arrival), askedIn, 0); }

void Arrive(std::function<void()> arrival, int64_t askedIn, int64_t place) {
  Queue& queue = Shared();
  std::lock_guard lock(queue.Mutex);
  queue.Arrived.push_back({std::move(arrival), askedIn, place});
}

int64_t NextPlace() {
  static std::atomic<int64_t> last = 0;
  return ++last;
}

Pending::Pending() { Count(1); }
Pending::Pending(Pending&& other) noexcept : _isCounted(std::exchange(other._isCounted, false)) {}
Pending& Pending::operator=(Pending&& other) noexcept {
  std::swap(_isCounted, other._isCounted);
  return *this;
}
Pending::~Pending() {
  if (_isCounted) Count(-1);
}

void RunArrivals(bool settles) {
  // A window's pictures come all at once: what takes longer than this waits for the next frame.
  constexpr std::chrono::milliseconds enough(10);
  constexpr std::chrono::minutes hopeless(1);
  Queue& queue = Shared();
  std::vector<Arrival> arrived;
  {
    std::unique_lock lock(queue.Mutex);
    if (settles && !queue.Changed.wait_for(lock, hopeless, [&] { return queue.Pending <= queue.GivenUp; })) {
      Log::Error("a frame waited a minute for what did not come");
      queue.GivenUp = queue.Pending;
    }
    // Strictly earlier: what frame 5 asked runs in frame 6 at the soonest, even if the answer is
    // already there.
    auto isDue = [](const Arrival& arrival) { return arrival.AskedIn < Time::FrameCount(); };
    auto later = std::stable_partition(queue.Arrived.begin(), queue.Arrived.end(), isDue);
    arrived.assign(std::make_move_iterator(queue.Arrived.begin()), std::make_move_iterator(later));
    queue.Arrived.erase(queue.Arrived.begin(), later);
  }
  // Stable, because arrivals without a place all have 0 and must keep the order in which they were
  // queued.
  std::ranges::stable_sort(arrived, {},
                           [](const Arrival& arrival) { return std::tie(arrival.AskedIn, arrival.Place); });
  auto next = arrived.begin();
  auto start = std::chrono::steady_clock::now();
  while (next != arrived.end()) {
    try {
      // Moves on before the call, so that a callback that throws is not put back and run again. No
      // lock is held here, which lets a callback call Arrive itself.
      next++->Run();
    } catch (...) {
      ReportException(nullptr);
    }
    // Checked after a run, so even a slow callback gets its turn and the queue shrinks in each
    // frame.
    if (!settles && std::chrono::steady_clock::now() - start > enough) break;
  }
  // What is left goes in front of anything queued meanwhile, to keep its turn.
  std::lock_guard lock(queue.Mutex);
  queue.Arrived.insert(queue.Arrived.begin(), std::make_move_iterator(next), std::make_move_iterator(arrived.end()));
}

void ClearArrivals() {
  Queue& queue = Shared();
  std::vector<Arrival> dropped;  // destroyed outside of the lock
  std::lock_guard lock(queue.Mutex);
  dropped.swap(queue.Arrived);
}

void OnPoolThread(Action work, Action arrived) {
  auto pending = std::make_shared<Pending>();
  Workers().Add([work = std::move(work), arrived = std::move(arrived), pending, asked = Time::FrameCount(),
                 place = NextPlace()]() mutable {
    work();
    // Queued before the count drops. The other way round, a settling frame could see nothing
    // pending and miss this answer.
    Arrive(std::move(arrived), asked, place);
    pending.reset();
  });
}

void StopWorkers() { Workers().Stop(); }

}  // namespace engine::detail
