#pragma once
#include <litehtml/litehtml.h>

namespace engine::detail {

// What the library may do for a page at one go, some 40 ms. Each table in a table doubles its work, as does each part
// of a selector that fits many ancestors, so that a page of a few lines could keep it busy for hours.
class PageWork {
public:
  struct TooMuch {};

  void Begin() { _steps = 0; }
  void Add(size_t steps) {
    if ((_steps += steps) > MostSteps) throw TooMuch();
  }

private:
  static constexpr size_t MostSteps = 1500000;
  size_t _steps = 0;
};

// Null where the library's own element will do.
litehtml::element::ptr MakePageElement(std::string_view tag, const litehtml::document::ptr& document, PageWork& work);

}  // namespace engine::detail
