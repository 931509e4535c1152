/*
 * Reads the table of assets from CSV and answers lookups by kind, name and tag. Read finds the
 * columns by the names in the first row, checks each further row and passes it to Add, which
 * appends the entry and notes its position under kind and name. Lookups go through these
 * positions, and dependencies are followed from entry to entry by bundle name.
 */
#include "engine/assets/AssetIndex.h"

#include <algorithm>
#include <charconv>
#include <iterator>
#include <set>
#include <sstream>

#include "engine/files/Csv.h"
#include "engine/files/Hex.h"
#include "engine/files/Log.h"
#include "engine/files/ParseError.h"

namespace engine {

namespace {

constexpr int64_t MostBytes = int64_t{1} << 31;  // a download passes through the memory

std::vector<std::string> Split(const std::string& list) {
  // Splits at any run of whitespace; an empty cell gives an empty list.
  std::istringstream text(list);
  return {std::istream_iterator<std::string>(text), {}};
}

int64_t ReadSize(const std::string& text) {
  int64_t size = -1;
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), size);
  // The whole text must be the number: "12kb" stops early and is refused, as is a value too large
  // for 64 bits.
  bool isNumber = error == std::errc() && end == text.data() + text.size();
  if (!isNumber || size < 0 || size > MostBytes) throw ParseError("no size: " + text);
  return size;
}

// It names the file in the cache.
const std::string& CheckHash(const std::string& text) {
  // AssetCache compares the first 64 characters of file names with the hash, so another length
  // would never match there.
  if (text.size() != 64 || text.find_first_not_of(HexDigits) != text.npos) throw ParseError("no hash");
  return text;
}

AssetKind ReadKind(const std::string& text) {
  auto kind = ParseEnum<AssetKind>(text);
  if (!kind) throw ParseError("no kind of asset: " + text);
  return *kind;
}

}  // namespace

AssetIndex AssetIndex::Read(std::string_view csv) {
  auto rows = ParseCsv(csv);
  // A missing column throws out of Read and ends it, whereas a bad row further down is only logged
  // and skipped.
  auto columnOf = [&](std::string_view name) -> size_t {
    if (rows.empty()) throw ParseError("an empty index");
    auto found = std::find(rows[0].begin(), rows[0].end(), name);
    if (found == rows[0].end()) throw ParseError("an index without the column " + std::string(name));
    return found - rows[0].begin();
  };
  size_t name = columnOf("name"), kind = columnOf("kind"), tags = columnOf("tags"), size = columnOf("size"),
         dependencies = columnOf("dependencies"), hash = columnOf("hash"), address = columnOf("address");
  AssetIndex index;
  for (size_t i = 1; i < rows.size(); i++) {
    const auto& row = rows[i];
    try {
      // Must come before the cells are read, since a short row would be indexed past its end.
      if (row.size() != rows[0].size()) throw ParseError("the row has another length than the first");
      index.Add({.Name = row[name],
                 .Kind = ReadKind(row[kind]),
                 .Tags = Split(row[tags]),
                 .Dependencies = Split(row[dependencies]),
                 .Size = ReadSize(row[size]),
                 .Hash = CheckHash(row[hash]),
                 .Address = row[address]});
    } catch (const ParseError& error) {
      // Counted from one with the header as row 1, so the first asset is row 2.
      Log::Error("asset index, row " + std::to_string(i + 1) + ": " + error.what());
    }
  }
  return index;
}

void AssetIndex::Add(AssetEntry entry) {
  if (entry.Name.empty()) throw ParseError("no name");
  // Notes the position that push_back fills next. A name has to be unique within its kind only; a
  // taken one throws before anything is appended, so positions and entries stay in step.
  if (!_places[entry.Kind].try_emplace(entry.Name, _entries.size()).second) {
    throw ParseError("the name " + entry.Name + " is taken");
  }
  _entries.push_back(std::move(entry));
}

const AssetEntry* AssetIndex::Find(AssetKind kind, std::string_view name) const {
  auto places = _places.find(kind);
  if (places == _places.end()) return nullptr;
  auto found = places->second.find(name);
  // Points into _entries, so an Add that makes it grow can leave the pointer dangling.
  return found == places->second.end() ? nullptr : &_entries[found->second];
}

std::vector<std::string> AssetIndex::Names(AssetKind kind) const {
  std::vector<std::string> names;
  for (const AssetEntry& entry : _entries) {
    if (entry.Kind == kind) names.push_back(entry.Name);
  }
  return names;
}

std::vector<std::string> AssetIndex::NamesByTags(AssetKind kind, const std::vector<std::string>& tags,
                                                 bool withDependencies) const {
  std::set<const AssetEntry*> chosen;
  for (const AssetEntry& entry : _entries) {
    auto isWanted = [&](const std::string& tag) { return std::find(tags.begin(), tags.end(), tag) != tags.end(); };
    // One shared tag is enough. An entry without tags is never chosen, nor is anything when `tags`
    // is empty.
    if (entry.Kind != kind || std::none_of(entry.Tags.begin(), entry.Tags.end(), isWanted)) continue;
    chosen.insert(&entry);
    if (!withDependencies) continue;
    // Dependencies are bundles whatever `kind` is, so the result can hold names of another kind.
    // The set keeps each entry once.
    for (const AssetEntry* needed : WithDependencies(entry)) chosen.insert(needed);
  }
  std::vector<std::string> names;  // the entries lie in one block, so their pointers keep the order
  for (const AssetEntry* entry : chosen) names.push_back(entry->Name);
  return names;
}

std::vector<const AssetEntry*> AssetIndex::WithDependencies(const AssetEntry& entry) const {
  std::vector<const AssetEntry*> all{&entry};
  // The list grows while it is walked, hence the index instead of iterators. If A needs B, and B
  // needs A and C, the result is A, B, C.
  for (size_t i = 0; i < all.size(); i++) {
    for (const std::string& name : all[i]->Dependencies) {
      const AssetEntry* needed = Find(AssetKind::Bundle, name);
      // Names that no bundle has are passed over, and the search for known entries is what ends a
      // circle of dependencies.
      if (needed && std::find(all.begin(), all.end(), needed) == all.end()) all.push_back(needed);
    }
  }
  return all;
}

}  // namespace engine
