/*
 * Reads the bound texture back from the graphics library, halves it on the processor again and
 * again, and uploads each result as its next level.
 */
#include "engine/render/TextureLevels.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <cstdint>
#include <vector>

namespace engine::detail {

namespace {

// The mean of four, channel by channel: two of them at once, each in 16 bits of its own.
uint32_t Mean(uint32_t a, uint32_t b, uint32_t c, uint32_t d) {
  // The 2 in each field rounds to the nearest: 0, 0, 1, 1 give (2 + 2) / 4 = 1. A sum reaches 4 *
  // 255 + 2 = 1022 at most, so no field runs into its neighbour.
  constexpr uint32_t pair = 0x00ff00ff, half = 0x00020002;
  uint32_t low = (a & pair) + (b & pair) + (c & pair) + (d & pair) + half;
  uint32_t high = (a >> 8 & pair) + (b >> 8 & pair) + (c >> 8 & pair) + (d >> 8 & pair) + half;
  return (low >> 2 & pair) | (high >> 2 & pair) << 8;
}

}  // namespace

// The sizes must be those of level 0, which is read whole into a buffer made from them.
void MakeSmallerLevels(int width, int height) {
  constexpr int smallest = 5;  // 1/32 of the picture
  std::vector<uint32_t> pixels(static_cast<size_t>(width) * height), smaller;
  glGetTexImage(GL_TEXTURE_2D, 0, GL_BGRA, GL_UNSIGNED_BYTE, pixels.data());
  int level = 0;
  while (level < smallest && std::max(width, height) > 1) {
    int nextWidth = std::max(width / 2, 1), nextHeight = std::max(height / 2, 1);
    smaller.resize(static_cast<size_t>(nextWidth) * nextHeight);
    for (int y = 0; y < nextHeight; y++) {
      const uint32_t* row = &pixels[static_cast<size_t>(2 * y) * width];
      // Just a height of 1 lacks a second row. Other odd heights lose their last one: 5 becomes 2.
      const uint32_t* below = 2 * y + 1 < height ? row + width : row;
      uint32_t* to = &smaller[static_cast<size_t>(y) * nextWidth];
      for (int x = 0; x < nextWidth; x++) {
        int left = 2 * x, right = std::min(left + 1, width - 1);
        to[x] = Mean(row[left], row[right], below[left], below[right]);
      }
    }
    width = nextWidth;
    height = nextHeight;
    pixels.swap(smaller);
    glTexImage2D(GL_TEXTURE_2D, ++level, GL_RGBA, width, height, 0, GL_BGRA, GL_UNSIGNED_BYTE, pixels.data());
  }
  // Without this limit a chain that stops before 1 by 1 would count as incomplete.
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, level);
}

}  // namespace engine::detail
