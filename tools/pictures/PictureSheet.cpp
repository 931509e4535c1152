/*
 * Lays the pictures of a folder out in rows on one opaque sheet. It collects and sorts the files
 * by size, shrinks them in parallel, and then goes through them one by one, lengthening the sheet
 * whenever a new row begins.
 */
#include "tools/pictures/PictureSheet.h"

#include "tools/content/InParallel.h"
#include "tools/pictures/Retouch.h"

namespace fs = std::filesystem;

namespace pictures {

// Blends by the alpha of the upper picture and leaves that of the sheet alone. A value of 100 with
// alpha 128 over 200 gives 200 - 50 = 150. The sheet must already be large enough.
static void PaintOver(content::Picture& sheet, const content::Picture& picture, int left, int top) {
  for (int y = 0; y < picture.Height; y++) {
    for (int x = 0; x < picture.Width; x++) {
      const uint8_t* above = picture.At(x, y);
      uint8_t* below = sheet.At(left + x, top + y);
      for (int c = 0; c < 3; c++) below[c] = static_cast<uint8_t>(below[c] + (above[c] - below[c]) * above[3] / 255);
    }
  }
}

void WriteSheet(const fs::path& folder, const fs::path& png) {
  constexpr int width = 2200, gap = 2, smallest = 192, highest = 240;
  constexpr uint8_t ground[] = {0xD9, 0xD2, 0xF0, 0xFF};  // light: a dark rim would show
  std::vector<std::pair<std::pair<int, int>, fs::path>> files;
  for (const fs::path& file : fs::recursive_directory_iterator(folder)) {
    if (file.extension() != ".png") continue;
    if (auto size = content::SizeOfPng(file); size.second >= smallest) files.emplace_back(size, file);
  }
  // By size and then by path, which also makes the result independent of the order in which the
  // folder is read.
  std::ranges::sort(files);
  std::vector<content::Picture> cells(files.size());
  content::InParallel(files.size(), [&](size_t i) {
    // The divisor is the height over 240, rounded up, but at least 2: a height of 192 gives 2, 960
    // gives 4 and 961 gives 5.
    cells[i] = Shrunk(content::ReadPng(files[i].second), std::max(2, (files[i].first.second - 1) / highest + 1), false);
  });

  content::Picture sheet(width, 1);
  for (size_t i = 0, left = width, top = 0; i < cells.size(); left += cells[i++].Width + gap) {
    // Since left starts at the full width, the first picture opens a row by the first condition,
    // and files[i - 1] is not reached for i = 0. A new size opens a row too, so one height serves
    // the whole row.
    if (left + cells[i].Width > width || files[i].first != files[i - 1].first) {
      left = 0;
      top = i == 0 ? 0 : sheet.Height;
      sheet.Height = static_cast<int>(top) + cells[i].Height + gap;
      // For the first row this drops the line of pixels that the sheet was created with, so that
      // the ground covers everything.
      sheet.Data.resize(4 * top * width);
      while (sheet.Data.size() < 4u * width * sheet.Height) sheet.Data.insert(sheet.Data.end(), ground, ground + 4);
    }
    PaintOver(sheet, cells[i], static_cast<int>(left), static_cast<int>(top));
  }
  content::WritePng(png, sheet);
}

}  // namespace pictures
