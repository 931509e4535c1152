/*
 * Shrinks pictures as they are added and lays them out later in a grid, each with a caption below
 * it. Add keeps only the small copy, so the sheet never holds a picture at full size. Page picks
 * the entries of one page, sizes the sheet by their number, and copies pictures and captions into
 * their cells.
 */
#include "engine/testing/ContactSheet.h"

#include <algorithm>

#include "engine/text/Font.h"
#include "engine/text/FontFace.h"
#include "engine/text/TextShape.h"

namespace engine::detail {

namespace {

constexpr int Columns = 3;
constexpr int CellWidth = 569, CellHeight = 320, CaptionHeight = 26, Gap = 8;
constexpr uint8_t Paper = 32;  // of each channel

// Each pixel is the mean of those that it stands for.
Picture Shrunk(const Picture& picture) {
  // The 1.0f keeps small pictures from growing. One of 1138 by 640 gets min(1, 0.5, 0.5) and
  // becomes 569 by 320.
  float scale = std::min({1.0f, float{CellWidth} / picture.Width, float{CellHeight} / picture.Height});
  Picture small{std::max(1, static_cast<int>(picture.Width * scale)),
                std::max(1, static_cast<int>(picture.Height * scale))};
  for (int y = 0; y < small.Height; y++) {
    // Neighbours share their bounds, so each source row counts once: 5 rows shrunk to 2 are split
    // into 0 to 2 and 2 to 5. As the copy is never the larger one, no block of a picture with
    // pixels is empty and `count` is not zero.
    int top = y * picture.Height / small.Height, bottom = (y + 1) * picture.Height / small.Height;
    for (int x = 0; x < small.Width; x++) {
      int left = x * picture.Width / small.Width, right = (x + 1) * picture.Width / small.Width;
      int sums[3] = {}, count = (bottom - top) * (right - left);
      for (int row = top; row < bottom; row++) {
        const uint8_t* from = picture.At(left, row);
        for (int column = left; column < right; column++, from += 4) {
          for (int channel = 0; channel < 3; channel++) sums[channel] += from[channel];
        }
      }
      for (int channel = 0; channel < 3; channel++) small.At(x, y)[channel] = sums[channel] / count;
    }
  }
  return small;
}

void WriteCaption(Picture& page, const std::string& caption, int left, int baseline) {
  constexpr float size = 16;
  float pen = 0;
  for (const ShapedGlyph& glyph : ShapeText(caption, false, Font::Default()->Faces()).Glyphs) {
    // A caption that is too long is cut here, before it can run into the next cell: no letter
    // starts beyond 569 - 32 = 537.
    if (pen + 2 * size > CellWidth) return;
    GlyphImage letter = glyph.Face->Draw(glyph.Glyph, size, 0);
    for (int y = 0; y < letter.Height; y++) {
      for (int x = 0; x < letter.Width; x++) {
        int column = std::clamp(left + static_cast<int>(pen) + letter.Left + x, 0, page.Width - 1);
        uint8_t* pixel = page.At(column, std::clamp(baseline - letter.Top + y, 0, page.Height - 1));
        // The brighter value wins, so the dark edge of a letter's image does not wipe out the
        // letter before it.
        std::fill_n(pixel, 3, std::max(*pixel, letter.Pixels[(y * letter.Width + x) * 4]));
      }
    }
    pen += glyph.Advance * size;
  }
}

}  // namespace

void ContactSheet::Add(const Picture& picture, std::string caption) {
  _entries.push_back({Shrunk(picture), std::move(caption)});
}

Picture ContactSheet::Page(size_t page) const {
  size_t first = page * PicturesOfPage;
  // `page` must be below PageCount(), because the subtraction is unsigned. With 14 entries, page 1
  // starts at 12 and holds 2.
  int count = static_cast<int>(std::min(PicturesOfPage, _entries.size() - first));
  constexpr int across = CellWidth + Gap, down = CellHeight + CaptionHeight;
  // Five pictures take three columns and two rows: 8 + 3 * 577 = 1739 by 8 + 2 * 346 = 700.
  Picture sheet{Gap + std::min(count, Columns) * across, Gap + (count + Columns - 1) / Columns * down};
  std::ranges::fill(sheet.Data, Paper);
  for (int i = 0; i < count; i++) {
    const auto& [picture, caption] = _entries[first + i];
    int left = Gap + i % Columns * across, top = Gap + i / Columns * down;
    for (int y = 0; y < picture.Height; y++) {
      std::copy_n(picture.At(0, y), picture.Width * 4, sheet.At(left, top + y));
    }
    WriteCaption(sheet, caption, left, top + CellHeight + 17);
  }
  return sheet;
}

}  // namespace engine::detail
