#pragma once
#include <filesystem>
#include <functional>
#include <string>

namespace pictures {

// Folders of finished work, each named after a hash of all that decides how it looks. All checkouts of a user share it,
// one at a time: it lies where PICTURE_CACHE says, or else in ~/.cache/lumiveil/pictures.
class PictureCache {
public:
  // Waits for those who use it now.
  PictureCache();

  std::filesystem::path PathOf(const std::string& recipe) const;
  // Asking counts as a use.
  static bool Has(const std::filesystem::path& entry);
  // The entry is there as a whole or not at all.
  static void Make(const std::filesystem::path& entry, const std::function<void(const std::filesystem::path&)>& fill);
  // What nobody has used for two weeks.
  void RemoveOld() const;

private:
  std::filesystem::path _folder;
};

}  // namespace pictures
