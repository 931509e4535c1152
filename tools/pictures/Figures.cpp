/*
 * Picks from a folder of figure files the bundles that a sitting needs, gives a hash of them and
 * links them into another folder. The constructor reads and hashes everything once; after that
 * HashFor only joins stored hashes. BundlesFor decides for both HashFor and Lend, so the hash
 * covers what is lent, but for the list of motions.
 */
#include "tools/pictures/Figures.h"

#include <set>

#include "engine/files/Sha256.h"
#include "game/puppet/assets/Dresser.h"
#include "tools/content/InParallel.h"
#include "tools/content/ReadFile.h"

namespace fs = std::filesystem;

namespace pictures {
namespace {

constexpr const char *FigureBundles = "Assets/Bundles", *FigureResources = "Resources/3dCore";

std::string HashOfFolder(const fs::path& folder) {
  std::string all;
  // The set sorts the paths, since a directory is listed in no fixed order and the hash must not
  // depend on it.
  for (const fs::path& file : std::set<fs::path>(fs::recursive_directory_iterator(folder), {})) {
    if (fs::is_regular_file(file))
      all += file.lexically_relative(folder).string() + engine::Sha256(content::ReadFile(file));
  }
  return engine::Sha256(all);
}

bool IsNeeded(const fs::path& bundle, const Sitting& sitting) {
  const std::string name = bundle.stem(), kind = bundle.extension();
  // Underscores on both sides keep a character 12 from matching 123; the one added to the name
  // lets it stand at the end.
  if (kind == ".abf" || kind == ".abh") return (name + "_").find("_" + sitting.Character + "_") != name.npos;
  return name == sitting.Costume || name == sitting.Motion || name == sitting.Held || name == "weaponrack" ||
         name.ends_with("data");
}

// Hard links need both folders on one file system, and a write into a linked file would change the
// original.
void LinkFolder(const fs::path& from, const fs::path& to) {
  fs::create_directories(to);
  fs::copy(from, to, fs::copy_options::recursive | fs::copy_options::create_hard_links);
}

}  // namespace

Figures::Figures(fs::path folder)
    : _folder(std::move(folder)), _resourcesHash(HashOfFolder(_folder / FigureResources)) {
  const std::vector<fs::path> bundles(fs::directory_iterator(_folder / FigureBundles), {});
  // Makes all entries first, so that the parallel calls below each fill their own and never
  // insert.
  for (const fs::path& bundle : bundles) _hashes[bundle.filename()];
  content::InParallel(bundles.size(), [&](size_t i) { _hashes.at(bundles[i].filename()) = HashOfFolder(bundles[i]); });
}

std::vector<std::string> Figures::BundlesFor(const Sitting& sitting) const {
  std::vector<std::string> names;
  for (const auto& [name, hash] : _hashes) {
    if (IsNeeded(name, sitting)) names.push_back(name);
  }
  return names;
}

std::string Figures::HashFor(const Sitting& sitting) const {
  std::string all = _resourcesHash;
  for (const std::string& name : BundlesFor(sitting)) {
    // It only lists the motions: a new one changes no photo.
    if (name != "motiondata") all += name + _hashes.at(name);
  }
  return engine::Sha256(all);
}

void Figures::Lend(const Sitting& sitting, const fs::path& content) const {
  using Folder = Corvane::Core3d::Dresser::Folder;
  LinkFolder(_folder / FigureResources, content / FigureResources);
  const fs::path shipped = content / "Streaming/AssetBundle";
  for (const std::string& name : BundlesFor(sitting))
    LinkFolder(_folder / FigureBundles / name, shipped / "all" / name);
  for (int i = 0; i <= static_cast<int>(Folder::ExHeadParts); i++) {
    // The target is relative to the link's own folder, so each name leads to the folder "all"
    // beside it.
    fs::create_directory_symlink("all", shipped / engine::NameOf(static_cast<Folder>(i)));
  }
}

}  // namespace pictures
