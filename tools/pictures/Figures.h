#pragma once
#include <filesystem>
#include <map>

#include "tools/pictures/Sitting.h"

namespace pictures {

// What tools/characters has made. A sitting is given only the part that its hash covers, so that a photo cannot depend
// on anything else.
class Figures {
public:
  explicit Figures(std::filesystem::path folder);

  std::string HashFor(const Sitting& sitting) const;
  // Fills an empty folder on the same device with content in which those bundles ship with the game.
  void Lend(const Sitting& sitting, const std::filesystem::path& content) const;

private:
  std::vector<std::string> BundlesFor(const Sitting& sitting) const;

  const std::filesystem::path _folder;
  std::string _resourcesHash;
  std::map<std::string, std::string> _hashes;  // of the bundles
};

}  // namespace pictures
