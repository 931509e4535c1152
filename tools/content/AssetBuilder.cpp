/*
 * Collects files in memory and then writes them as downloads with an index. Add sorts each file
 * into a bundle or a resource, or notes a fault; the rules of the tags table are only stored, and
 * are applied in Write, so the table may come before or after the files it speaks of. Write first
 * makes the twins, then writes each download below a folder named after its hash, and puts the
 * index in place last, when all that it names is there.
 */
#include "tools/content/AssetBuilder.h"

#include <sstream>
#include <stdexcept>

#include "engine/assets/AssetPack.h"
#include "engine/files/Sha256.h"
#include "tools/content/WriteFile.h"

namespace fs = std::filesystem;

namespace content {
namespace {

// Names become parts of addresses and of the index.
constexpr const char* AllowedInNames = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_-.@";

// Only a star at the end counts: "moon*" fits "moon" and "moonlight", while "moon" fits nothing
// but itself.
bool Fits(const std::string& name, const std::string& pattern) {
  return pattern.ends_with('*') ? name.starts_with(pattern.substr(0, pattern.size() - 1)) : name == pattern;
}

}  // namespace

void AssetBuilder::Add(const fs::path& name, std::string content) {
  if (name == "tags.csv") return ReadRules(content);
  std::vector<std::string> parts;
  for (const fs::path& part : name) parts.push_back(part);
  bool isBundle = parts.size() > 1 && parts[0] == "Bundles", isResource = parts.size() == 2 && parts[0] == "Resources";
  // A bundle made of a single file loses its ending, a resource keeps it: "Bundles/moon.png" gives
  // "moon", "Resources/moon.mp4" gives "moon.mp4". For longer paths the second part is the name,
  // and for a path of one part the index falls back to 0.
  std::string asset = isBundle && parts.size() == 2 ? fs::path(parts[1]).stem().string() : parts[parts.size() > 1];
  if (!isBundle && !isResource) {
    _faults.push_back(name.string() + ": is neither in Bundles nor in Resources");
  } else if (asset.find_first_not_of(AllowedInNames) != asset.npos) {
    _faults.push_back(name.string() + ": the name of a download has only letters, digits and _ - . @");
  } else if (isResource) {
    _resources[asset] = std::move(content);
  } else {
    // "Bundles/moon/a/b.png" is kept in the bundle "moon" as "a/b.png", with forward slashes on
    // every platform.
    fs::path inside = parts.size() == 2 ? fs::path(parts[1]) : name.lexically_relative(fs::path(parts[0]) / parts[1]);
    _bundles[asset][inside.generic_string()] = std::move(content);
  }
}

void AssetBuilder::ReadRules(const std::string& csv) {
  std::istringstream lines(csv);
  std::string line;
  std::getline(lines, line);  // the names of the columns
  while (std::getline(lines, line)) {
    // A row may have fewer cells than four; those missing stay empty, which for Twin means that no
    // twin is made.
    std::istringstream cells(line);
    Rule rule;
    std::getline(cells, rule.Name, ',');
    std::getline(cells, rule.Tags, ',');
    std::getline(cells, rule.Dependencies, ',');
    std::getline(cells, rule.Twin, ',');
    _rules.push_back(std::move(rule));
  }
}

void AssetBuilder::AddTwins() {
  // Twins are gathered apart, so that the loop does not add to the map it walks through.
  decltype(_bundles) twins;
  for (const Rule& rule : _rules) {
    for (const auto& [name, files] : _bundles) {
      // Every name ends with an empty string, so a rule without a twin does nothing here. The same
      // test keeps a name that already has the ending from getting it twice.
      if (Fits(name, rule.Name) && !name.ends_with(rule.Twin)) twins[name + rule.Twin] = files;
    }
  }
  _bundles.merge(twins);  // one that has files of its own keeps them
}

std::string AssetBuilder::FindLists(const std::string& name) const {
  std::string tags, dependencies;
  for (const Rule& rule : _rules) {
    if (!Fits(name, rule.Name)) continue;
    // All fitting rules add up, in the order of the table: "a b" from one and "c" from another
    // give "a b c".
    tags += (tags.empty() ? "" : " ") + rule.Tags;
    dependencies += (dependencies.empty() ? "" : " ") + rule.Dependencies;
  }
  return tags + "," + dependencies;
}

std::string AssetBuilder::WriteDownload(const fs::path& folder, const std::string& name, const std::string& bytes) {
  // A new version has a new address: a player who still has the old index gets the old one or none.
  std::string hash = engine::Sha256(bytes);
  // The address follows from the content, so a file of the right size that is already there is
  // taken as finished; one of another size is written again.
  fs::path address = fs::path(hash.substr(0, 16)) / name, file = folder / address;
  _made.insert(address);
  if (!fs::exists(file) || fs::file_size(file) != bytes.size()) {
    fs::create_directories(file.parent_path());
    WriteFile(file, bytes);
  }
  return FindLists(name) + "," + std::to_string(bytes.size()) + "," + hash + "," + address.generic_string() + "\n";
}

std::set<fs::path> AssetBuilder::Write(const fs::path& folder) {
  AddTwins();
  // The order of the columns must match the rows: Write adds name and kind, FindLists tags and
  // dependencies, and WriteDownload the rest.
  std::string index = "name,kind,tags,dependencies,size,hash,address\n";
  for (const auto& [name, files] : _bundles) {
    std::vector<engine::PackedFile> packed;
    for (const auto& [inside, content] : files) packed.push_back({inside, content});
    index += name + ",Bundle," + WriteDownload(folder, name, engine::WritePack(packed));
  }
  for (const auto& [name, content] : _resources) index += name + ",Resource," + WriteDownload(folder, name, content);
  fs::create_directories(folder);
  // The running server must not send half of it.
  fs::path fresh = folder / "index.csv.new";
  WriteFile(fresh, index);
  fs::rename(fresh, folder / "index.csv");
  _made.insert("index.csv");
  return _made;
}

}  // namespace content
