#pragma once
#include <string>
#include <vector>

#include "engine/render/Png.h"

namespace engine::detail {

// Many pictures at a glance: small, in rows, each with its caption.
class ContactSheet {
public:
  static constexpr size_t PicturesOfPage = 12;

  void Add(const Picture& picture, std::string caption);
  size_t PageCount() const { return (_entries.size() + PicturesOfPage - 1) / PicturesOfPage; }
  Picture Page(size_t page) const;

private:
  struct Entry {
    Picture Small;
    std::string Caption;
  };
  std::vector<Entry> _entries;
};

}  // namespace engine::detail
