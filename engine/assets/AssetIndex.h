#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/net/WebRequest.h"
#include "engine/reflect/Enum.h"

namespace engine {

// A bundle holds assets that are loaded by name; a resource is a file for others to read, a sound or a movie.
enum class AssetKind { Bundle, Resource };
ENUM_NAMES(AssetKind, Bundle, Resource)

struct AssetEntry {
  std::string Name;
  AssetKind Kind{};
  std::vector<std::string> Tags;
  std::vector<std::string> Dependencies;  // bundles whose assets this one uses
  int64_t Size = 0;                       // bytes of the download
  std::string Hash;                       // SHA-256 of the download
  std::string Address;                    // below that of the index
};

// All that can be downloaded. Names ignore case; lists of them keep the order of the index.
class AssetIndex {
public:
  // A table (CSV) with the columns name, kind, tags, dependencies, size, hash and address, whose lists have a blank
  // between two names. A broken row is logged and left out; without the columns it throws ParseError.
  static AssetIndex Read(std::string_view csv);

  const std::vector<AssetEntry>& Entries() const { return _entries; }
  const AssetEntry* Find(AssetKind kind, std::string_view name) const;
  std::vector<std::string> Names(AssetKind kind) const;
  std::vector<std::string> NamesByTags(AssetKind kind, const std::vector<std::string>& tags,
                                       bool withDependencies) const;
  // The entry first, then all that it needs, directly or not.
  std::vector<const AssetEntry*> WithDependencies(const AssetEntry& entry) const;

private:
  void Add(AssetEntry entry);

  std::vector<AssetEntry> _entries;
  std::map<AssetKind, std::map<std::string, size_t, IgnoreCase>> _places;
};

}  // namespace engine
