/*
 * Keeps, for textures whose pixels were sent whole, which blocks are fully opaque, in one table
 * keyed by the texture's address. Texture fills it on upload, and drops the entry after a partial
 * write and in its destructor, so that a later texture at the same address does not inherit it. A
 * texture without an entry counts as not solid.
 */
#include "engine/render/SolidBlocks.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <unordered_map>

namespace engine::detail {

namespace {

constexpr int Side = 8;

// Rounds up: 20 pixels make 3 blocks, the last only 4 wide.
int CountOf(int pixels) { return (pixels + Side - 1) / Side; }

std::unordered_map<const Texture*, SolidBlocks>& Known() {
  static auto* known = new std::unordered_map<const Texture*, SolidBlocks>();  // textures may end after all else
  return *known;
}

}  // namespace

SolidBlocks::SolidBlocks(int width, int height, const uint8_t* pixels) : _width(width), _height(height) {
  int columns = CountOf(width);
  _blocks.assign(static_cast<size_t>(columns) * CountOf(height), true);
  std::vector<uint32_t> row(width);
  for (int y = 0; y < height; y++) {
    std::memcpy(row.data(), pixels + static_cast<size_t>(y) * width * 4, static_cast<size_t>(width) * 4);
    for (int column = 0; column < columns; column++) {
      // The top byte stays 255 only if each pixel of this stretch has full alpha. One failing row
      // is enough to clear the block.
      uint32_t all = 0xffffffff;
      for (int x = column * Side, end = std::min(x + Side, width); x < end; x++) all &= row[x];
      if (all >> 24 != 255) _blocks[static_cast<size_t>(y / Side) * columns + column] = false;
    }
  }
}

bool SolidBlocks::Hold(Rect part) const {
  // Shares rarely turn back into whole pixels: a start at 7.999 still counts as pixel 8, an end at
  // 16.001 as 16, so neither pulls in a neighbouring block.
  constexpr float rounding = 0.01f;
  auto first = [](float place) { return std::max(static_cast<int>(std::floor(place + rounding)) / Side, 0); };
  auto last = [](float place, int length) {
    return std::min(static_cast<int>(std::ceil(place - rounding)) - 1, length - 1) / Side;
  };
  if (_blocks.empty()) return false;
  auto width = static_cast<float>(_width), height = static_cast<float>(_height);
  for (int y = first(part.Y * height); y <= last(part.Top() * height, _height); y++) {
    for (int x = first(part.X * width); x <= last(part.Right() * width, _width); x++) {
      if (!_blocks[static_cast<size_t>(y) * CountOf(_width) + x]) return false;
    }
  }
  return true;
}

void NoteSolidParts(const Texture& texture, SolidBlocks blocks) {
  if (blocks.IsEmpty()) {
    Known().erase(&texture);
  } else {
    Known()[&texture] = std::move(blocks);
  }
}

bool IsSolid(const Texture& texture, Rect part) {
  if (!texture.GraphicsId()) return false;  // which reads the picture
  auto known = Known().find(&texture);
  return known != Known().end() && known->second.Hold(part);
}

}  // namespace engine::detail
