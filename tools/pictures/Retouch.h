#pragma once
#include "tools/content/Picture.h"

namespace pictures {

// Pixels from the top left; right and bottom are the first outside.
struct Box {
  int Left = 0, Top = 0, Right = 0, Bottom = 0;

  int Width() const { return Right - Left; }
  int Height() const { return Bottom - Top; }
};

// Around all that can be seen; empty when there is nothing.
Box VisibleBox(const content::Picture& picture);
content::Picture Cropped(const content::Picture& picture, const Box& box);
// Each pixel is the mean of a square of that side. Colours count by their alpha, so that no rim appears; those that a
// camera has drawn on nothing are multiplied by it already.
content::Picture Shrunk(const content::Picture& picture, int side, bool isMultiplied);

}  // namespace pictures
