#pragma once
#include <cstddef>
#include <cstdint>

#include "engine/math/Color.h"
#include "engine/math/Vectors.h"

namespace engine::detail {

// Of pictures and letters, as the shaders read it.
struct QuadVertex {
  Vec3 Position;  // in the world
  Vec2 Uv;
  uint32_t Color = 0;          // red lowest, multiplied by its alpha
  uint16_t Place[2] = {0, 0};  // in the rectangle, 0…65535 from the bottom left
};
// Two triangles each, so that the vertices of a rectangle come in sixes.
inline constexpr size_t VerticesOfQuad = 6;
// Their places in it, 0…1 from the bottom left.
inline constexpr Vec2 CornersOfQuad[VerticesOfQuad] = {{0, 1}, {1, 1}, {1, 0}, {0, 1}, {1, 0}, {0, 0}};
// At a corner of a rectangle that shows the part `uv` of its texture.
QuadVertex CornerVertex(Vec3 position, Vec2 corner, const Rect& uv, engine::Color color);

// Vertices on the graphics side. They stay until the next Write.
class QuadBuffer {
public:
  QuadBuffer() = default;
  QuadBuffer(const QuadBuffer&) = delete;
  QuadBuffer& operator=(const QuadBuffer&) = delete;
  ~QuadBuffer();

  // Room for that many vertices, to be filled in order and closed by Finish.
  QuadVertex* Write(size_t count);
  void Finish();
  void Draw(size_t first, size_t count) const;

private:
  unsigned _vertices = 0;
  unsigned _layout = 0;
  size_t _capacity = 0;
  int _session = 0;
};

}  // namespace engine::detail
