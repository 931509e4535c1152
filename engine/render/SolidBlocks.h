#pragma once
#include <cstdint>
#include <vector>

#include "engine/math/Vectors.h"
#include "engine/render/Texture.h"

namespace engine::detail {

// Where a picture is opaque, in blocks of 8 × 8 pixels.
class SolidBlocks {
public:
  SolidBlocks() = default;
  // Four bytes a pixel, alpha last.
  SolidBlocks(int width, int height, const uint8_t* pixels);

  bool IsEmpty() const { return _blocks.empty(); }
  // `part` in shares of the picture, from its top left.
  bool Hold(Rect part) const;

private:
  int _width = 0, _height = 0;  // of the picture
  std::vector<bool> _blocks;
};

void NoteSolidParts(const Texture& texture, SolidBlocks blocks);
// Whether that part of it hides all that lies below. Large areas are then drawn without blending: a software driver
// takes an eighth of the time for them.
bool IsSolid(const Texture& texture, Rect part);

}  // namespace engine::detail
