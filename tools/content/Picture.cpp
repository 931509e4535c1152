/*
 * Works directly on pixels of four bytes with the alpha last: one function fills in colour under
 * transparent pixels and leaves their alpha alone, the other copies a picture into a page.
 */
#include "tools/content/Picture.h"

#include <algorithm>
#include <cstring>

namespace content {

void SpreadColors(Picture& picture) {
  constexpr int reach = 4;  // pixels; the smallest scale on screen mixes no more
  std::vector<uint8_t> isColored(size_t(picture.Width) * picture.Height);
  for (size_t i = 0; i < isColored.size(); i++) isColored[i] = picture.Data[4 * i + 3] > 0;
  for (int step = 0; step < reach; step++) {
    // Each step reads the state from before it. Otherwise a colour just filled in would be carried
    // on along the row, and one step would reach further than one pixel.
    std::vector<uint8_t> before = isColored;
    for (int y = 0; y < picture.Height; y++) {
      for (int x = 0; x < picture.Width; x++) {
        if (before[size_t(y) * picture.Width + x]) continue;
        int sum[3] = {}, count = 0;
        for (int v = std::max(0, y - 1); v <= std::min(picture.Height - 1, y + 1); v++) {
          for (int u = std::max(0, x - 1); u <= std::min(picture.Width - 1, x + 1); u++) {
            if (!before[size_t(v) * picture.Width + u]) continue;
            for (int c = 0; c < 3; c++) sum[c] += picture.At(u, v)[c];
            count++;
          }
        }
        // No neighbour has a colour yet: a later step may reach this pixel, and the mean would
        // divide by zero.
        if (count == 0) continue;
        for (int c = 0; c < 3; c++) picture.At(x, y)[c] = static_cast<uint8_t>(sum[c] / count);
        isColored[size_t(y) * picture.Width + x] = 1;
      }
    }
  }
}

void Place(const Picture& picture, Picture& page, int x, int y, int padding) {
  // The page must have room for the padding on all sides, as nothing is cut off here. With width
  // 20 and padding 2 the columns run from -2 to 21, and 20 and 21 repeat column 19.
  for (int row = -padding; row < picture.Height + padding; row++) {
    for (int column = -padding; column < picture.Width + padding; column++) {
      const uint8_t* source =
          picture.At(std::clamp(column, 0, picture.Width - 1), std::clamp(row, 0, picture.Height - 1));
      std::memcpy(page.At(x + column, y + row), source, 4);
    }
  }
}

}  // namespace content
