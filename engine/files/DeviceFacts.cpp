/*
 * Searches text files line by line and asks the current OpenGL context for its properties; a
 * missing file or context gives empty values.
 */
#include "engine/files/DeviceFacts.h"

#include <SDL.h>
#include <epoxy/egl.h>
#include <epoxy/gl.h>

#include <fstream>

namespace engine::detail {

namespace {

// epoxy_has_egl has to come first: epoxy ends the program when an EGL function is called without
// the library.
bool HasContext() { return SDL_GL_GetCurrentContext() || (epoxy_has_egl() && eglGetCurrentContext()); }

std::string GraphicsText(GLenum name) {
  const GLubyte* text = glGetString(name);
  // glGetString gives null on an error, and no string may be made from that.
  return text ? reinterpret_cast<const char*>(text) : "";
}

int GraphicsNumber(GLenum name) {
  GLint value = 0;
  glGetIntegerv(name, &value);
  return value;
}

}  // namespace

// Every line begins with the empty key, so the first one is returned.
std::string FirstLine(const std::string& path) { return ValueIn(path, ""); }

std::string ValueIn(const std::string& path, std::string_view key) {
  std::ifstream file(path);
  for (std::string line; std::getline(file, line);) {
    if (!line.starts_with(key)) continue;
    line.erase(0, key.size());
    // Device-tree texts end in a zero byte, hence the explicit length 3. For a line of blanks
    // alone npos + 1 wraps to 0 and empties it.
    line.resize(line.find_last_not_of(std::string_view(" \t\0", 3)) + 1);
    return line;
  }
  return "";
}

GraphicsFacts ReadGraphicsFacts() {
  if (!HasContext()) return {};
  GraphicsFacts facts;
  facts.HasContext = true;
  facts.Name = GraphicsText(GL_RENDERER);
  facts.Vendor = GraphicsText(GL_VENDOR);
  facts.Version = GraphicsText(GL_VERSION);
  facts.ShaderVersion = GraphicsText(GL_SHADING_LANGUAGE_VERSION);
  facts.LibraryVersion = epoxy_gl_version();
  facts.TextureSize = GraphicsNumber(GL_MAX_TEXTURE_SIZE);
  facts.CubemapSize = GraphicsNumber(GL_MAX_CUBE_MAP_TEXTURE_SIZE);
  facts.TargetCount = GraphicsNumber(GL_MAX_DRAW_BUFFERS);
  facts.SampleCount = GraphicsNumber(GL_MAX_SAMPLES);
  return facts;
}

}  // namespace engine::detail
