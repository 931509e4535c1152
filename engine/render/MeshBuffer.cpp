/*
 * Keeps meshes in OpenGL buffers and draws ranges of their corners. A MeshBuffer holds everything
 * for a mesh at rest; a PosedBuffer holds just the bent places of one renderer and reads looks and
 * triangles from the MeshBuffer it is drawn with. Both remember the graphics session that made
 * their names and make new ones when it has changed. For a PosedBuffer the order is Write, fill,
 * Finish, Draw.
 */
#include "engine/render/MeshBuffer.h"

#include <epoxy/gl.h>

#include <cstddef>

#include "engine/render/Graphics.h"

namespace engine::detail {

namespace {

// What is the same in all poses.
struct LookOfVertex {
  // Describe reads Uv and Shine as one attribute of four floats, and Light and Line as one of two,
  // so each pair must stay together.
  Vec2 Uv, Shine;
  float Light, Line;
};

// Refers to the buffer that is bound to GL_ARRAY_BUFFER at the time of the call.
void Attribute(unsigned place, int size, size_t stride, size_t offset) {
  glEnableVertexAttribArray(place);
  glVertexAttribPointer(place, size, GL_FLOAT, GL_FALSE, static_cast<GLsizei>(stride), reinterpret_cast<void*>(offset));
}

template <class T>
void Fill(unsigned buffer, const std::vector<T>& list) {
  glBindBuffer(GL_ARRAY_BUFFER, buffer);
  glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(list.size() * sizeof(T)), list.data(), GL_STATIC_DRAW);
}

void DrawCorners(int first, int count) {
  // OpenGL wants bytes: corner 30 starts at 120.
  glDrawElements(GL_TRIANGLES, count, GL_UNSIGNED_INT, reinterpret_cast<void*>(first * sizeof(int)));
}

}  // namespace

MeshBuffer::~MeshBuffer() {
  // Names from an older session may now belong to something else, so they are not deleted.
  if (!IsCurrent()) return;
  for (unsigned buffer : {_resting, _looks, _triangles}) glDeleteBuffers(1, &buffer);
  glDeleteVertexArrays(1, &_layout);
}

bool MeshBuffer::IsCurrent() const { return _layout && _session == Graphics::Session(); }

void MeshBuffer::Describe(unsigned places) const {
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, _triangles);
  glBindBuffer(GL_ARRAY_BUFFER, places);
  Attribute(0, 3, sizeof(PlacedVertex), offsetof(PlacedVertex, Position));
  Attribute(1, 3, sizeof(PlacedVertex), offsetof(PlacedVertex, Normal));
  Attribute(2, 3, sizeof(PlacedVertex), offsetof(PlacedVertex, Outward));
  glBindBuffer(GL_ARRAY_BUFFER, _looks);
  Attribute(3, 4, sizeof(LookOfVertex), offsetof(LookOfVertex, Uv));
  Attribute(4, 2, sizeof(LookOfVertex), offsetof(LookOfVertex, Light));
}

void MeshBuffer::Write(const MeshData& mesh, const std::vector<PlacedVertex>& resting) {
  if (!IsCurrent()) {
    static int made = 0;
    // Starts at 1, so a PosedBuffer with _described 0 matches no mesh.
    _serial = ++made;
    _session = Graphics::Session();
    for (unsigned* buffer : {&_resting, &_looks, &_triangles}) glGenBuffers(1, buffer);
    glGenVertexArrays(1, &_layout);
    glBindVertexArray(_layout);
    // Once is enough, since Fill replaces the contents and keeps the names.
    Describe(_resting);
  }
  std::vector<LookOfVertex> looks;
  for (size_t i = 0; i < resting.size(); i++) {
    VertexLook look = mesh.Looks.empty() ? VertexLook() : mesh.Looks[i];
    looks.push_back({mesh.Uv.empty() ? Vec2() : mesh.Uv[i], look.Shine, look.Light, look.Line});
  }
  // The levels follow in order, as the corner numbers given to Draw count through all of them.
  std::vector<int> corners = mesh.Triangles;
  for (auto& level : mesh.Coarse) corners.insert(corners.end(), level.Triangles.begin(), level.Triangles.end());
  Fill(_resting, resting);
  Fill(_looks, looks);
  Fill(_triangles, corners);
}

void MeshBuffer::Draw(int first, int count) const {
  glBindVertexArray(_layout);
  DrawCorners(first, count);
}

PosedBuffer::~PosedBuffer() {
  if (!IsCurrent()) return;
  glDeleteBuffers(1, &_places);
  glDeleteVertexArrays(1, &_layout);
}

bool PosedBuffer::IsCurrent() const { return _layout && _session == Graphics::Session(); }

PlacedVertex* PosedBuffer::Write(size_t count) {
  if (!IsCurrent()) {
    _session = Graphics::Session();
    // Zero makes the code below allocate storage, and the next Draw describe the new layout.
    _capacity = _described = 0;
    glGenBuffers(1, &_places);
    glGenVertexArrays(1, &_layout);
  }
  glBindBuffer(GL_ARRAY_BUFFER, _places);
  auto bytes = static_cast<GLsizeiptr>(count * sizeof(PlacedVertex));
  // Storage grows but does not shrink; a smaller count uses its beginning.
  if (count > _capacity) {
    _capacity = count;
    glBufferData(GL_ARRAY_BUFFER, bytes, nullptr, GL_STREAM_DRAW);
  }
  // Giving up the old contents spares the driver a wait for draws that still read them. The result
  // is null when mapping fails.
  return static_cast<PlacedVertex*>(
      glMapBufferRange(GL_ARRAY_BUFFER, 0, bytes, GL_MAP_WRITE_BIT | GL_MAP_INVALIDATE_BUFFER_BIT));
}

// Unmaps what is bound now, so no other array buffer may be bound after Write.
void PosedBuffer::Finish() { glUnmapBuffer(GL_ARRAY_BUFFER); }

void PosedBuffer::Draw(const MeshBuffer& mesh, int first, int count) {
  glBindVertexArray(_layout);
  // Describe changes the bound layout, so the binding above has to come first.
  if (std::exchange(_described, mesh._serial) != mesh._serial) mesh.Describe(_places);
  DrawCorners(first, count);
}

}  // namespace engine::detail
