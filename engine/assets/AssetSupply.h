#pragma once
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include "engine/assets/AssetCache.h"
#include "engine/assets/AssetIndex.h"
#include "engine/assets/DownloadQueue.h"
#include "engine/assets/RetryDelay.h"
#include "engine/files/Log.h"

namespace engine::detail {

// What can be downloaded, and what of it is here.
struct AssetStock {
  std::shared_ptr<const AssetIndex> Index;  // null until it has come
  std::shared_ptr<AssetCache> Cache;

  const AssetEntry* Find(AssetKind kind, const std::string& name) const;
  bool Has(AssetKind kind, const std::string& name) const;
};

// The road from the server into the cache.
class AssetSupply {
public:
  using Done = std::function<void(const AssetError&)>;  // with a later frame's arrivals
  using Progress = std::function<void(int64_t received, int64_t all)>;
  struct Order {
    std::vector<const AssetEntry*> Entries;
    bool IsUrgent = false;
    bool IsFresh = false;  // although it is in the cache
  };

  explicit AssetSupply(const std::string& cacheFolder);

  // On any thread.
  AssetStock Stock() const;

  // `address`: of the folder that holds the index, with a slash at the end. `sizeLimit`: see AssetCache.
  void SetUp(std::string address, int64_t sizeLimit);
  void ForgetIndex() { SetIndex(nullptr); }
  void UpdateIndex(Done done);
  void Fetch(const Order& order, Done done, Progress progress);
  std::string UrlOf(const AssetEntry& entry) const { return _address + entry.Address; }

  LogLevel LogFilter = LogLevel::Info;

private:
  void SetIndex(std::shared_ptr<const AssetIndex> index);
  void FinishUpdate(const std::string& address, std::shared_ptr<const AssetIndex> index, const AssetError& error);

  mutable std::mutex _mutex;
  AssetStock _stock;
  std::string _address;
  DownloadQueue _downloads;
  std::map<std::string, std::vector<Done>> _updates;  // under way, by address
  RetryDelay _delay;
  std::shared_ptr<Link> _retry;
};

}  // namespace engine::detail
