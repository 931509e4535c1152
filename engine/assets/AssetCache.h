#pragma once
#include <cstdint>
#include <memory>
#include <mutex>
#include <shared_mutex>
#include <string>

#include "engine/assets/AssetError.h"
#include "engine/assets/AssetIndex.h"

namespace engine::detail {

// The downloads on this device, each under its hash; bundles lie there unpacked, as the loaders of assets read them.
// Callable on any thread.
class AssetCache {
public:
  explicit AssetCache(std::string folder);
  // In bytes, 0 = as much as the device holds.
  void SetSizeLimit(int64_t bytes);

  // Of the file, or of the bundle's folder.
  std::string PathOf(const AssetEntry& entry) const;
  bool Has(const AssetEntry& entry) const;
  // Takes the bytes when size and hash are right. Whatever happens meanwhile, a file is there as a whole or not at all.
  // When room is short, what `index` does not name goes first.
  AssetError Keep(const AssetEntry& entry, const std::string& bytes, const std::shared_ptr<const AssetIndex>& index);
  // The same for what no index names: the entry's hash is only its name here, and the caller has checked the bytes.
  AssetError Store(const AssetEntry& entry, const std::string& bytes);
  // What cannot be deleted is moved aside; false when that fails, too.
  bool Clean();

private:
  bool Write(const AssetEntry& entry, const std::string& bytes);
  bool Unpack(const std::string& path, const std::string& bytes);
  // Counts the bytes as used when they fit.
  bool Reserve(int64_t bytes);
  void Free(int64_t bytes);
  bool HasDeviceRoom(int64_t bytes) const;
  bool BeginAnew();
  void RemoveOld(const std::shared_ptr<const AssetIndex>& index);

  const std::string _folder;
  std::shared_mutex _files;  // shared by those who write, owned by who deletes
  std::mutex _mutex;         // of all below
  int64_t _sizeLimit = 0;
  int64_t _used = 0;                          // bytes, counted while there is a limit
  std::shared_ptr<const AssetIndex> _spared;  // all that it does not name is gone
};

}  // namespace engine::detail
