/*
 * Makes the corner vertices of rectangles and streams them to OpenGL through one mapped buffer.
 * The order is Write, filling the memory it returns, Finish, then Draw for ranges of it. The
 * number from Graphics::Session tells whether the OpenGL names held here belong to the present
 * session: when it has changed, Write makes new ones, Draw does nothing and the destructor leaves
 * the old ones alone.
 */
#include "engine/render/QuadBuffer.h"

#include <epoxy/gl.h>

#include <algorithm>

#include "engine/render/Graphics.h"
#include "engine/ui/UiMesh.h"

namespace engine::detail {

namespace {

// Whatever is not a float is normalized, so a byte of 255 reaches the shader as 1. The layout and
// the buffer must be bound before, since OpenGL records both here.
void Attribute(unsigned place, int size, unsigned type, size_t offset) {
  glEnableVertexAttribArray(place);
  glVertexAttribPointer(place, size, type, type != GL_FLOAT, sizeof(QuadVertex), reinterpret_cast<void*>(offset));
}

}  // namespace

QuadVertex CornerVertex(Vec3 position, Vec2 corner, const Rect& uv, Color color) {
  // Drops the fraction: 0.5 becomes 32767. The part must lie in 0…1 to fit sixteen bits.
  auto share = [](float part) { return static_cast<uint16_t>(part * 65535); };
  return {position,
          {uv.X + corner.x * uv.Width, uv.Top() - corner.y * uv.Height},
          PackColor({color.R * color.A, color.G * color.A, color.B * color.A, color.A}),
          {share(corner.x), share(corner.y)}};
}

QuadBuffer::~QuadBuffer() {
  if (!_vertices || _session != Graphics::Session()) return;
  glDeleteBuffers(1, &_vertices);
  glDeleteVertexArrays(1, &_layout);
}

QuadVertex* QuadBuffer::Write(size_t count) {
  if (_session != Graphics::Session()) {
    _session = Graphics::Session();
    // The new buffer has no storage yet; 0 makes the check below allocate it.
    _capacity = 0;
    glGenVertexArrays(1, &_layout);
    glGenBuffers(1, &_vertices);
    glBindVertexArray(_layout);
    glBindBuffer(GL_ARRAY_BUFFER, _vertices);
    Attribute(0, 3, GL_FLOAT, offsetof(QuadVertex, Position));
    Attribute(1, 2, GL_FLOAT, offsetof(QuadVertex, Uv));
    Attribute(2, 4, GL_UNSIGNED_BYTE, offsetof(QuadVertex, Color));
    Attribute(3, 2, GL_UNSIGNED_SHORT, offsetof(QuadVertex, Place));
  }
  glBindBuffer(GL_ARRAY_BUFFER, _vertices);
  if (count > _capacity) {
    // Half as much again spares a new allocation each time the count grows a little: 100 asks for
    // 150.
    _capacity = std::max<size_t>(count + count / 2, 64);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(_capacity * sizeof(QuadVertex)), nullptr, GL_STREAM_DRAW);
  }
  // The old content is discarded, so all of the count must be written anew. OpenGL maps no empty
  // range, so the count must be at least 1.
  return static_cast<QuadVertex*>(glMapBufferRange(GL_ARRAY_BUFFER, 0,
                                                   static_cast<GLsizeiptr>(count * sizeof(QuadVertex)),
                                                   GL_MAP_WRITE_BIT | GL_MAP_INVALIDATE_BUFFER_BIT));
}

void QuadBuffer::Finish() {
  glBindBuffer(GL_ARRAY_BUFFER, _vertices);
  glUnmapBuffer(GL_ARRAY_BUFFER);
}

void QuadBuffer::Draw(size_t first, size_t count) const {
  if (_session != Graphics::Session()) return;
  // Software drivers cut longer draws in the middle of a rectangle and then fill all as triangles, at half the speed.
  constexpr size_t most = 4096 / VerticesOfQuad * VerticesOfQuad;
  glBindVertexArray(_layout);
  // A step is 4092 vertices, the largest multiple of 6 up to 4096: 6000 are drawn as 4092 and
  // 1908.
  for (size_t end = first + count; first < end; first += most) {
    glDrawArrays(GL_TRIANGLES, static_cast<GLint>(first), static_cast<GLsizei>(std::min(most, end - first)));
  }
}

}  // namespace engine::detail
