#include "engine/render/Texture.h"

#include <epoxy/gl.h>

#include "engine/render/Graphics.h"

namespace engine {

namespace {

// Names are bound there for changes, where no shader reads.
void Bind(unsigned texture) {
  glActiveTexture(GL_TEXTURE15);
  glBindTexture(GL_TEXTURE_2D, texture);
}

uint8_t Multiply(uint8_t value, uint8_t alpha) { return static_cast<uint8_t>((value * alpha + 127) / 255); }

// Blue first, since software drivers fill fastest from that order.
void ToPicture(uint8_t* to, const uint8_t* from, int count) {
  for (int i = 0; i < count; i++, to += 4, from += 4) {
    uint8_t alpha = from[3];
    to[0] = Multiply(from[2], alpha);
    to[1] = Multiply(from[1], alpha);
    to[2] = Multiply(from[0], alpha);
    to[3] = alpha;
  }
}

void ToWhite(uint8_t* to, const uint8_t* from, int count, int channel) {
  for (int i = 0; i < count * 4; i++) to[i] = from[(i & ~3) + channel];
}

}  // namespace

Ref<Texture> Texture::New(int width, int height, std::vector<uint8_t> pixels) {
  auto* texture = new Texture();
  texture->_width = std::max(width, 1);
  texture->_height = std::max(height, 1);
  if (detail::Graphics::IsOn()) {
    texture->_pixels = std::move(pixels);
    texture->_pixels.resize(static_cast<size_t>(texture->_width) * texture->_height * 4);
  }
  return texture;
}

Texture::~Texture() {
  if (_graphicsId && _session == detail::Graphics::Session()) glDeleteTextures(1, &_graphicsId);
}

void Texture::Write(int x, int y, int width, int height, const uint8_t* pixels) {
  if (x < 0 || y < 0 || width <= 0 || height <= 0 || x + width > _width || y + height > _height) return;
  if (_graphicsId && _session == detail::Graphics::Session()) return Send(x, y, width, height, pixels, width);
  if (_pixels.empty()) return;
  for (int row = 0; row < height; row++) {
    size_t place = (static_cast<size_t>(y + row) * _width + x) * 4;
    std::copy_n(pixels + static_cast<size_t>(row) * width * 4, width * 4, _pixels.begin() + place);
  }
}

unsigned Texture::GraphicsId() const { return Upload(false); }
unsigned Texture::GlyphsId() const { return Upload(true); }

unsigned Texture::Upload(bool asGlyphs) const {
  if (!detail::Graphics::IsOn()) return 0;
  if (_session == detail::Graphics::Session()) return _graphicsId;
  if (_pixels.empty()) return 0;  // of an earlier session
  _session = detail::Graphics::Session();
  _isGlyphs = asGlyphs;
  glGenTextures(1, &_graphicsId);
  Bind(_graphicsId);
  int height = _isGlyphs ? _height * 2 : _height;
  // An unsized format lets the driver take over the order of the colours.
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, _width, height, 0, GL_BGRA, GL_UNSIGNED_BYTE, nullptr);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  Send(0, 0, _width, _height, _pixels.data(), _width);
  _pixels = {};
  return _graphicsId;
}

void Texture::Send(int x, int y, int width, int height, const uint8_t* pixels, int stride) const {
  Bind(_graphicsId);
  constexpr int mostPixels = 1 << 16;  // converted in pieces that stay in the processor's cache
  int rows = std::max(1, mostPixels / width);
  std::vector<uint8_t> converted(static_cast<size_t>(std::min(rows, height)) * width * 4);
  auto send = [&](int offset, auto convert) {
    for (int row = 0; row < height; row += rows) {
      int count = std::min(rows, height - row);
      for (int i = 0; i < count; i++) {
        convert(&converted[static_cast<size_t>(i) * width * 4], pixels + static_cast<size_t>(row + i) * stride * 4);
      }
      glTexSubImage2D(GL_TEXTURE_2D, 0, x, offset + y + row, width, count, GL_BGRA, GL_UNSIGNED_BYTE, converted.data());
    }
  };
  if (_isGlyphs) {
    send(0, [&](uint8_t* to, const uint8_t* from) { ToWhite(to, from, width, 0); });
    send(_height, [&](uint8_t* to, const uint8_t* from) { ToWhite(to, from, width, 1); });
  } else {
    send(0, [&](uint8_t* to, const uint8_t* from) { ToPicture(to, from, width); });
  }
}

}  // namespace engine
