/*
 * Brings the index, and the files that it lists, from the server into the cache. UpdateIndex
 * downloads the index; FinishUpdate puts it into the stock or, while there is none, plans another
 * try. Fetch turns an order into downloads whose bytes go to the cache, and answers once for all
 * of them. Stock gives out a copy made under the mutex, so its holder keeps the same index even
 * when SetIndex brings another.
 */
#include "engine/assets/AssetSupply.h"

#include <numeric>

#include "engine/app/Frame.h"
#include "engine/stream/Sources.h"

namespace engine::detail {

namespace {

// The index is not listed anywhere with its size, so its download gets this fixed limit of
// 67,108,864 bytes.
constexpr int64_t MostIndexBytes = 64 << 20;

// What several downloads have come to.
struct Sum {
  int Left = 1;  // the order itself: it is answered in a later frame although all is there
  AssetError Error;
  std::vector<int64_t> Received;
  int64_t All = 0;
};

}  // namespace

const AssetEntry* AssetStock::Find(AssetKind kind, const std::string& name) const {
  return Index ? Index->Find(kind, name) : nullptr;
}

bool AssetStock::Has(AssetKind kind, const std::string& name) const {
  const AssetEntry* entry = Find(kind, name);
  return entry && Cache->Has(*entry);
}

AssetSupply::AssetSupply(const std::string& cacheFolder) { _stock.Cache = std::make_shared<AssetCache>(cacheFolder); }

AssetStock AssetSupply::Stock() const {
  std::lock_guard lock(_mutex);
  return _stock;
}

void AssetSupply::SetIndex(std::shared_ptr<const AssetIndex> index) {
  std::lock_guard lock(_mutex);
  _stock.Index = std::move(index);
}

void AssetSupply::SetUp(std::string address, int64_t sizeLimit) {
  _address = std::move(address);
  _stock.Cache->SetSizeLimit(sizeLimit);
}

void AssetSupply::UpdateIndex(Done done) {
  std::vector<Done>& waiting = _updates[_address];
  waiting.push_back(std::move(done));
  // Only the first caller for an address starts a download; later ones wait in the same list for
  // its result.
  if (waiting.size() > 1) return;
  auto fresh = std::make_shared<AssetIndex>();
  Download download{.Url = _address + "index.csv", .Size = MostIndexBytes, .IsUrgent = true};
  // Filled on a pool thread and put into the stock only after that, so nobody meets a half-read
  // index. If Read throws, the queue hands on an error and the stock keeps what it had.
  download.Keep = [fresh](const std::string& bytes) {
    *fresh = AssetIndex::Read(bytes);
    return AssetError();
  };
  // The address is copied because SetUp may change _address before the answer comes; FinishUpdate
  // compares the two.
  _downloads.Add(std::move(download),
                 [this, fresh, address = _address](const AssetError& error) { FinishUpdate(address, fresh, error); });
}

void AssetSupply::FinishUpdate(const std::string& address, std::shared_ptr<const AssetIndex> index,
                               const AssetError& error) {
  bool isPresent = address == _address;  // else the kit has gone over to another server meanwhile
  if (isPresent && !error) {
    SetIndex(std::move(index));
    _delay = {};
  } else if (isPresent && !Stock().Index) {
    float delay = _delay.Next();
    if (LogFilter <= LogLevel::Warning) Log::Warning("no asset index: " + error.Text());
    if (_retry) _retry->Dispose();
    _retry = After(delay, Clock::Unscaled, [this] {
      // Another update may have brought an index during the wait.
      if (!Stock().Index) UpdateIndex([](const AssetError&) {});
    });
  }
  // Taken out before the calls, so that a listener who asks for an update again starts a new
  // download instead of joining a list that is being answered.
  std::vector<Done> waiting = std::move(_updates[address]);
  _updates.erase(address);
  for (const Done& done : waiting) done(error);
}

void AssetSupply::Fetch(const Order& order, Done done, Progress progress) {
  AssetStock stock = Stock();
  auto sum = std::make_shared<Sum>();
  // Shared by all downloads of the order. It keeps the first error, lets the others go on and
  // calls `done` when the last has ended.
  auto finishOne = [sum, done](const AssetError& error) {
    if (error && !sum->Error) sum->Error = error;
    if (--sum->Left == 0) done(sum->Error);
  };
  for (const AssetEntry* entry : order.Entries) {
    if (!order.IsFresh && stock.Cache->Has(*entry)) continue;
    size_t place = sum->Received.size();
    sum->Received.push_back(0);
    sum->All += entry->Size;
    sum->Left++;
    Download download{.Url = UrlOf(*entry), .Size = entry->Size, .IsUrgent = order.IsUrgent};
    // The captured stock holds its index and cache until the bytes are kept, even if the index is
    // replaced meanwhile.
    download.Keep = [stock, entry](const std::string& bytes) { return stock.Cache->Keep(*entry, bytes, stock.Index); };
    auto report = [sum, place, progress](int64_t received) {
      // `received` is the total of this one file so far, not a step, so it replaces the old value
      // and the sum is made anew.
      sum->Received[place] = received;
      progress(std::accumulate(sum->Received.begin(), sum->Received.end(), int64_t{0}), sum->All);
    };
    _downloads.Add(std::move(download), finishOne, progress ? DownloadQueue::Progress(report) : nullptr);
  }
  // Takes away the one with which Left began. Two downloads make it 3, and this call is the third
  // to count down; with nothing to download it alone brings the answer.
  Arrive([finishOne] { finishOne({}); });
}

}  // namespace engine::detail
