/*
 * Measures, cuts and scales pictures of four bytes a pixel, alpha last. The functions share no
 * state and return new values, so the picture passed in stays as it was. A box from VisibleBox
 * fits Cropped, which needs one that lies inside the picture.
 */
#include "tools/pictures/Retouch.h"

#include <algorithm>

namespace pictures {

Box VisibleBox(const content::Picture& picture) {
  // Starts inside out, so that the first visible pixel sets all four edges. Bottom stays 0 only if
  // there is none.
  Box box{picture.Width, picture.Height, 0, 0};
  for (int y = 0; y < picture.Height; y++) {
    for (int x = 0; x < picture.Width; x++) {
      if (picture.At(x, y)[3] == 0) continue;
      box = {std::min(box.Left, x), std::min(box.Top, y), std::max(box.Right, x + 1), y + 1};
    }
  }
  return box.Bottom == 0 ? Box() : box;
}

content::Picture Cropped(const content::Picture& picture, const Box& box) {
  content::Picture part(box.Width(), box.Height());
  for (int y = 0; y < part.Height; y++) std::copy_n(picture.At(box.Left, box.Top + y), 4 * part.Width, part.At(0, y));
  return part;
}

content::Picture Shrunk(const content::Picture& picture, int side, bool isMultiplied) {
  content::Picture small(picture.Width / side, picture.Height / side);
  for (int y = 0; y < small.Height; y++) {
    for (int x = 0; x < small.Width; x++) {
      int colors[3] = {}, alpha = 0;
      for (int v = 0; v < side; v++) {
        const uint8_t* pixel = picture.At(x * side, y * side + v);
        for (int u = 0; u < side; u++, pixel += 4) {
          // Multiplied colours get their full strength back from the division by alpha below: 64
          // at alpha 128 becomes (64 * 255 + 64) / 128 = 128.
          for (int c = 0; c < 3; c++) colors[c] += pixel[c] * (isMultiplied ? 255 : pixel[3]);
          alpha += pixel[3];
        }
      }
      if (alpha == 0) continue;
      uint8_t* mean = small.At(x, y);
      for (int c = 0; c < 3; c++) mean[c] = static_cast<uint8_t>(std::min(255, (colors[c] + alpha / 2) / alpha));
      mean[3] = static_cast<uint8_t>((alpha + side * side / 2) / (side * side));
    }
  }
  return small;
}

}  // namespace pictures
