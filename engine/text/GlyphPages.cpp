#include "engine/text/GlyphPages.h"

#include <algorithm>
#include <cmath>
#include <unordered_map>

#include "engine/app/Frame.h"
#include "engine/text/FontFace.h"

namespace engine::detail {

namespace {

constexpr int PageSize = 1024;
constexpr int Gap = 1;              // keeps neighbours out of a stretched letter
constexpr float LargestSize = 256;  // larger letters are stretched
constexpr int MostPages = 8;

struct Shelf {
  int Top, Height, Right;
};

class GlyphPages {
public:
  const PageGlyph& Find(FontFace& face, uint32_t glyph, float size, float outline) {
    static const PageGlyph invisible;
    if (size < 1) return invisible;
    // Steps of a quarter: an outline that grows does not fill the pages.
    auto outlineSteps = static_cast<uint64_t>(std::lround(std::min(outline, size) * 4));
    auto sizeSteps = static_cast<uint64_t>(std::lround(size * 64));
    uint64_t key = static_cast<uint64_t>(face.Id()) << 56 | outlineSteps << 44 | sizeSteps << 20 | glyph;
    auto found = _glyphs.find(key);
    if (found != _glyphs.end()) return found->second;
    PageGlyph drawn = Draw(face, glyph, size, static_cast<float>(outlineSteps) / 4);
    return _glyphs[key] = drawn;
  }

private:
  PageGlyph Draw(FontFace& face, uint32_t glyph, float size, float outline) {
    float stretch = std::max(1.0f, size / LargestSize);
    GlyphImage image = face.Draw(glyph, size / stretch, outline / stretch);
    if (image.Width == 0 || image.Width >= PageSize || image.Height >= PageSize) return {};

    PageGlyph result;
    Shelf& shelf = FindShelf(image.Width + Gap, image.Height + Gap);
    result.Page = _page;
    _page->Write(shelf.Right, shelf.Top, image.Width, image.Height, image.Pixels.data());
    auto part = [](int pixels) { return static_cast<float>(pixels) / PageSize; };
    result.Uv = {part(shelf.Right), part(shelf.Top), part(image.Width), part(image.Height)};
    result.Place = {image.Left * stretch, (image.Top - image.Height) * stretch, image.Width * stretch,
                    image.Height * stretch};
    shelf.Right += image.Width + Gap;
    return result;
  }

  // Letters of like height stand beside each other.
  Shelf& FindShelf(int width, int height) {
    for (Shelf& shelf : _shelves) {
      if (shelf.Height >= height && shelf.Height <= height + height / 4 && shelf.Right + width <= PageSize)
        return shelf;
    }
    int top = _shelves.empty() ? Gap : _shelves.back().Top + _shelves.back().Height;
    if (!_page || top + height > PageSize) {
      StartPage();
      top = Gap;
    }
    return _shelves.emplace_back(Shelf{top, std::min(height + height / 8, PageSize - top), Gap});
  }

  void StartPage() {
    // Texts that stand keep the pages they use.
    if (++_pageCount > MostPages) {
      _glyphs.clear();
      _pageCount = 1;
    }
    _shelves.clear();
    _page = Texture::New(PageSize, PageSize, std::vector<uint8_t>(PageSize * PageSize * 4));
  }

  std::unordered_map<uint64_t, PageGlyph> _glyphs;
  std::vector<Shelf> _shelves;  // of the last page
  Ref<Texture> _page;
  int _pageCount = 0;
};

GlyphPages& Pages() {
  static GlyphPages pages;
  return pages;
}
const Module glyphPages(60, nullptr, [] { Pages() = {}; });

}  // namespace

const PageGlyph& FindGlyph(FontFace& face, uint32_t glyph, float size, float outline) {
  return Pages().Find(face, glyph, size, outline);
}

}  // namespace engine::detail
