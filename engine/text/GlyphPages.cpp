/*
 * Keeps drawn letters on texture pages, so that a letter asked for again with the same face, size
 * and outline needn't be drawn again. Find looks up a packed key; on a miss it draws the letter or
 * its halo, and Place copies the image to a shelf on the current page. When the pages run out,
 * StartPage forgets all entries, so a reference returned by Find must not be held across later
 * searches.
 */
#include "engine/text/GlyphPages.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <unordered_map>

#include "engine/app/App.h"
#include "engine/text/FontFace.h"

namespace engine::detail {

namespace {

constexpr int PageSize = 1024;
constexpr int FirstPageSize = 512;  // the first picture waits for it
constexpr int Gap = 1;              // keeps neighbours out of a stretched letter
constexpr float LargestSize = 256;  // larger letters are stretched
constexpr int MostPages = 4;
constexpr uint64_t StepsOfHalo = 0xfff;  // stands for the outline in its key

struct Shelf {
  int Top, Height, Right;
};

// Each of `count` values that lie `step` apart becomes the mean of those within reach.
void BlurLine(uint8_t* first, int count, int step, int reach) {
  // Running sums make each mean a single subtraction, and they keep the old values while the line
  // is overwritten.
  std::vector<int> sums(count + 1);
  for (int i = 0; i < count; i++) sums[i + 1] = sums[i] + first[i * step];
  for (int i = 0; i < count; i++) {
    // The window is cut at the ends but the divisor stays, so what lies outside counts as zero.
    // With a reach of 1, 0 90 0 becomes 30 30 30.
    int sum = sums[std::min(i + reach + 1, count)] - sums[std::max(i - reach, 0)];
    first[i * step] = static_cast<uint8_t>(sum / (2 * reach + 1));
  }
}

// A bold outline, blurred.
GlyphImage DrawHalo(FontFace& face, uint32_t glyph, float size) {
  constexpr int blurs = 2;
  // Each blur spreads by `reach`, so the margin has room for both: size 36 gives a reach of 4 and
  // a margin of 8.
  int reach = static_cast<int>(std::ceil(size / 9)), margin = blurs * reach;
  GlyphImage bold = face.Draw(glyph, size, size / 14);
  if (bold.Width == 0) return bold;
  GlyphImage halo{bold.Left - margin, bold.Top + margin, bold.Width + 2 * margin, bold.Height + 2 * margin, {}};
  halo.Pixels.resize(static_cast<size_t>(halo.Width) * halo.Height * 4);
  auto green = [](GlyphImage& image, int x, int y) { return &image.Pixels[(y * image.Width + x) * 4 + 1]; };
  for (int y = 0; y < bold.Height; y++) {
    for (int x = 0; x < bold.Width; x++) *green(halo, x + margin, y + margin) = *green(bold, x, y);
  }
  for (int i = 0; i < blurs; i++) {
    // Rows first, with neighbours 4 bytes apart, then columns, with neighbours a whole row apart.
    for (int y = 0; y < halo.Height; y++) BlurLine(green(halo, 0, y), halo.Width, 4, reach);
    for (int x = 0; x < halo.Width; x++) BlurLine(green(halo, x, 0), halo.Height, halo.Width * 4, reach);
  }
  return halo;
}

class GlyphPages {
public:
  // No outline = its halo.
  const PageGlyph& Find(FontFace& face, uint32_t glyph, float size, std::optional<float> outline) {
    static const PageGlyph invisible;
    if (size < 1) return invisible;
    // Steps of a quarter: an outline that grows does not fill the pages.
    auto outlineSteps = outline ? static_cast<uint64_t>(std::lround(std::min(*outline, size) * 4)) : StepsOfHalo;
    auto sizeSteps = static_cast<uint64_t>(std::lround(size * 64));
    // From the top: 8 bits of face id, 12 of outline, 24 of size and 20 of glyph. A part that
    // outgrew its bits would run into the next and mix up letters.
    uint64_t key = static_cast<uint64_t>(face.Id()) << 56 | outlineSteps << 44 | sizeSteps << 20 | glyph;
    auto found = _glyphs.find(key);
    if (found != _glyphs.end()) return found->second;
    // A size of 512 is drawn at 256 with half the outline, and Place doubles the measures again.
    float stretch = std::max(1.0f, size / LargestSize), width = static_cast<float>(outlineSteps) / 4;
    PageGlyph drawn = Place(
        outline ? face.Draw(glyph, size / stretch, width / stretch) : DrawHalo(face, glyph, size / stretch), stretch);
    // Stored only after Place, which may clear the map when it starts a page.
    return _glyphs[key] = drawn;
  }

private:
  PageGlyph Place(const GlyphImage& image, float stretch) {
    // An image without pixels, or too large for a page, gives an empty entry; it is stored too, so
    // the letter isn't drawn again.
    if (image.Width == 0 || image.Width >= PageSize || image.Height >= PageSize) return {};

    PageGlyph result;
    // Must come before `_page` is read, since it may start a new page.
    Shelf& shelf = FindShelf(image.Width + Gap, image.Height + Gap);
    result.Page = _page;
    _page->Write(shelf.Right, shelf.Top, image.Width, image.Height, image.Pixels.data());
    auto part = [&](int pixels) { return static_cast<float>(pixels) / static_cast<float>(_page->Width()); };
    result.Uv = {part(shelf.Right), part(shelf.Top), part(image.Width), part(image.Height)};
    // The lower edge is measured from the baseline: a top of 10 and a height of 12 give -2.
    result.Place = {image.Left * stretch, (image.Top - image.Height) * stretch, image.Width * stretch,
                    image.Height * stretch};
    shelf.Right += image.Width + Gap;
    return result;
  }

  // Letters of like height stand beside each other.
  Shelf& FindShelf(int width, int height) {
    for (Shelf& shelf : _shelves) {
      // A letter 20 high accepts shelves from 20 to 25, which limits the space wasted above it.
      if (shelf.Height >= height && shelf.Height <= height + height / 4 && shelf.Right + width <= _page->Width())
        return shelf;
    }
    int top = _shelves.empty() ? Gap : _shelves.back().Top + _shelves.back().Height;
    if (!_page || std::max(top + height, Gap + width) > _page->Width()) {
      // Only the first page may be small, and only if the letter fits on it.
      StartPage(_page || std::max(width, height) + Gap > FirstPageSize ? PageSize : FirstPageSize);
      top = Gap;
    }
    // An eighth of spare height lets slightly taller letters join: 24 opens a shelf of 27 if the
    // page has room.
    return _shelves.emplace_back(Shelf{top, std::min(height + height / 8, _page->Width() - top), Gap});
  }

  void StartPage(int size) {
    // Texts that stand keep the pages they use.
    if (++_pageCount > MostPages) {
      // Starting a fifth page empties the lookup, and letters asked for again are drawn anew.
      _glyphs.clear();
      _pageCount = 1;
    }
    _shelves.clear();
    _page = Texture::New(size, size, std::vector<uint8_t>(size_t{4} * size * size));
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
// Releases the textures and entries along with the app.
const App::OnShutdown resetPages([] { Pages() = {}; });

}  // namespace

const PageGlyph& FindGlyph(FontFace& face, uint32_t glyph, float size, float outline) {
  return Pages().Find(face, glyph, size, outline);
}

const PageGlyph& FindHalo(FontFace& face, uint32_t glyph, float size) { return Pages().Find(face, glyph, size, {}); }

}  // namespace engine::detail
