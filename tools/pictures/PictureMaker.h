#pragma once
#include <mutex>

#include "tools/pictures/Figures.h"
#include "tools/pictures/PictureCache.h"
#include "tools/pictures/Programme.h"

namespace pictures {

// Makes what the cache lacks of the programme. The target then holds "files", which is laid out like the content, and
// "sheet.png".
class PictureMaker {
public:
  PictureMaker(const std::filesystem::path& content, const std::filesystem::path& figures,
               std::filesystem::path target);

  // A line for each order that failed; the others are in place.
  std::vector<std::string> Make();

private:
  std::filesystem::path PhotosOf(const Order& order) const;
  void TakePhotos();
  // The exit status of the process that it runs in.
  int HoldSitting(const Order& order, const std::filesystem::path& set) const;
  // The entries of the cache.
  std::vector<std::filesystem::path> MakePrints();
  void Deliver(const std::vector<std::filesystem::path>& prints) const;

  const std::filesystem::path _target;
  const std::string _version;
  const Programme _programme;
  const Figures _figures;
  const PictureCache _cache;
  std::vector<std::string> _faults;
  std::mutex _mutex;  // prints are made side by side
};

}  // namespace pictures
