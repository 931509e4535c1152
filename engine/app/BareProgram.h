/*
 * Builds a GL program from the bodies of a vertex and a fragment shader.
 */
#pragma once
#include <epoxy/gl.h>

#include <string>

namespace engine {

// For benchmarks that draw without the engine.
inline unsigned BareProgram(const std::string& vertex, const std::string& fragment) {
  unsigned program = glCreateProgram();
  for (auto [kind, body] : {std::pair{GL_VERTEX_SHADER, vertex}, {GL_FRAGMENT_SHADER, fragment}}) {
    // GL joins both strings, and the version has to come first, so a body must not bring its own.
    const char* texts[] = {"#version 330\n", body.c_str()};
    unsigned shader = glCreateShader(kind);
    glShaderSource(shader, 2, texts, nullptr);
    glCompileShader(shader);
    glAttachShader(program, shader);
  }
  glLinkProgram(program);
  return program;
}

}  // namespace engine
