#pragma once
#include <cstdint>
#include <string>

#include "engine/files/Resources.h"

namespace engine {

// Where downloads come from and how much of them is kept.
class AssetKitSettings : public DataAsset {
public:
  int AppId = 0;          // of the game at the service that delivers
  int Version = 1;        // of the list of downloads
  std::string EndPoint;   // the name of the setting that holds the server's address
  std::string Folder;     // on that server; it holds index.csv
  int64_t SizeLimit = 0;  // of the cache in bytes, 0 = as much as the device holds
  FIELDS(AppId, Version, EndPoint, Folder, SizeLimit)
};

}  // namespace engine
