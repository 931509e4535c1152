#include "engine/render/MeshBuffer.h"

#include <epoxy/gl.h>

#include <cstddef>

#include "engine/render/Graphics.h"

namespace engine::detail {

namespace {

void Attribute(unsigned place, int size, unsigned type, size_t offset) {
  glEnableVertexAttribArray(place);
  glVertexAttribPointer(place, size, type, type != GL_FLOAT, sizeof(MeshVertex), reinterpret_cast<void*>(offset));
}

}  // namespace

MeshBuffer::~MeshBuffer() {
  if (!_vertices || !IsCurrent()) return;
  for (unsigned buffer : {_vertices, _triangles}) glDeleteBuffers(1, &buffer);
  for (unsigned layout : {_surface, _lines}) glDeleteVertexArrays(1, &layout);
}

bool MeshBuffer::IsCurrent() const { return _session == Graphics::Session(); }

void MeshBuffer::Make() {
  _session = Graphics::Session();
  glGenBuffers(1, &_vertices);
  glGenBuffers(1, &_triangles);
  for (unsigned* layout : {&_surface, &_lines}) {
    glGenVertexArrays(1, layout);
    glBindVertexArray(*layout);
    glBindBuffer(GL_ARRAY_BUFFER, _vertices);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, _triangles);
    Attribute(0, 3, GL_FLOAT, layout == &_lines ? offsetof(MeshVertex, Line) : offsetof(MeshVertex, Position));
    Attribute(1, 2, GL_FLOAT, offsetof(MeshVertex, Uv));
    Attribute(2, 4, GL_UNSIGNED_BYTE, offsetof(MeshVertex, Normal));
    Attribute(3, 2, GL_UNSIGNED_SHORT, offsetof(MeshVertex, Shine));
  }
}

void MeshBuffer::Write(const std::vector<MeshVertex>& vertices, const std::vector<int>& triangles, bool isNewMesh) {
  if (!IsCurrent()) {
    Make();
    isNewMesh = true;
  }
  auto bytes = [](const auto& list) { return static_cast<GLsizeiptr>(list.size() * sizeof(list[0])); };
  glBindVertexArray(_surface);
  glBindBuffer(GL_ARRAY_BUFFER, _vertices);
  glBufferData(GL_ARRAY_BUFFER, bytes(vertices), vertices.data(), GL_STREAM_DRAW);
  if (isNewMesh) glBufferData(GL_ELEMENT_ARRAY_BUFFER, bytes(triangles), triangles.data(), GL_STATIC_DRAW);
}

void MeshBuffer::Draw(int first, int count, bool lines) const {
  glBindVertexArray(lines ? _lines : _surface);
  glDrawElements(GL_TRIANGLES, count, GL_UNSIGNED_INT, reinterpret_cast<void*>(first * sizeof(int)));
}

}  // namespace engine::detail
