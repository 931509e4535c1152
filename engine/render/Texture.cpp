#include "engine/render/Texture.h"

#include <epoxy/gl.h>

#include <cstring>

#include "engine/render/Graphics.h"
#include "engine/render/PictureFile.h"
#include "engine/render/SolidBlocks.h"
#include "engine/render/TextureLevels.h"

namespace engine {

namespace {

// Names are bound there for changes, where no shader reads.
void Bind(unsigned texture) {
  glActiveTexture(GL_TEXTURE15);
  glBindTexture(GL_TEXTURE_2D, texture);
}

// All channels at once: each product lies in 16 bits of its own.
uint32_t Multiply(uint32_t pair, uint32_t alpha) {
  uint32_t product = (pair & 0x00ff00ff) * alpha + 0x00800080;
  return (product + (product >> 8 & 0x00ff00ff)) >> 8 & 0x00ff00ff;
}

// Blue lowest, since software drivers fill fastest from that order.
uint32_t ToPicture(uint32_t pixel) {
  uint32_t alpha = pixel >> 24;
  if (alpha == 0) return 0;
  uint32_t redBlue = (pixel & 0x00ff0000) >> 16 | (pixel & 0x000000ff) << 16;
  if (alpha == 255) return redBlue | (pixel & 0xff00ff00);
  return Multiply(redBlue, alpha) | Multiply(pixel >> 8 & 0x000000ff, alpha) << 8 | alpha << 24;
}

// Of the bound one.
void FillSmallerLevels(const Texture& texture) {
  detail::MakeSmallerLevels(texture.Width(), texture.Height());
  // Only the next larger level is read: as sharp and as quick as without.
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_NEAREST);
  glTexParameterf(GL_TEXTURE_2D, GL_TEXTURE_LOD_BIAS, -0.5f);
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
  detail::NoteSolidParts(*this, {});
  if (_graphicsId && _session == detail::Graphics::Session()) glDeleteTextures(1, &_graphicsId);
}

void Texture::Write(int x, int y, int width, int height, const uint8_t* pixels) {
  if (x < 0 || y < 0 || width <= 0 || height <= 0 || x + width > _width || y + height > _height) return;
  CountChange();
  if (_graphicsId && _session == detail::Graphics::Session()) return Send(x, y, width, height, pixels);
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
  const detail::FileTexture* file = detail::FileTexture::From(*this);
  if (file) file->NoteDrawn();
  if (_session == detail::Graphics::Session()) return _graphicsId;
  if (file) _pixels = file->Read();
  if (_pixels.empty()) return 0;  // of an earlier session
  _session = detail::Graphics::Session();
  _isGlyphs = asGlyphs;
  glGenTextures(1, &_graphicsId);
  Bind(_graphicsId);
  int height = _isGlyphs ? _height * 2 : _height;
  bool hasSmallerLevels = file && file->HasSmallerLevels();
  // First of all, since it tells the driver whether to keep room for smaller levels.
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, hasSmallerLevels ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR);
  // An unsized format lets the driver take over the order of the colours.
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, _width, height, 0, GL_BGRA, GL_UNSIGNED_BYTE, nullptr);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  Send(0, 0, _width, _height, _pixels.data());
  _pixels = std::vector<uint8_t>();  // gives the memory back, which clearing would not
  if (hasSmallerLevels) FillSmallerLevels(*this);
  return _graphicsId;
}

void detail::AddSmallerLevels(const Texture& texture) {
  const FileTexture* file = FileTexture::From(texture);
  if (file) file->SetSmallerLevels();
  if (file && !file->IsInMemory()) return;
  unsigned id = texture.GraphicsId();
  if (!id) return;
  Bind(id);
  FillSmallerLevels(texture);
}

void Texture::Send(int x, int y, int width, int height, const uint8_t* pixels) const {
  Bind(_graphicsId);
  constexpr int mostPixels = 1 << 14;  // converted in pieces that stay in the processor's cache
  int rows = std::max(1, mostPixels / width);
  std::vector<uint32_t> converted(static_cast<size_t>(std::min(rows, height)) * width);
  auto send = [&](int top, auto convert) {
    for (int row = 0; row < height; row += rows) {
      int count = std::min(rows, height - row);
      const uint8_t* from = pixels + static_cast<size_t>(row) * width * 4;
      for (int i = 0; i < count * width; i++) {
        uint32_t pixel;
        std::memcpy(&pixel, from + i * 4, sizeof(pixel));
        converted[i] = convert(pixel);
      }
      glTexSubImage2D(GL_TEXTURE_2D, 0, x, top + y + row, width, count, GL_BGRA, GL_UNSIGNED_BYTE, converted.data());
    }
  };
  if (_isGlyphs) {
    constexpr uint32_t allChannels = 0x01010101;
    send(0, [](uint32_t pixel) { return (pixel & 255) * allChannels; });
    send(_height, [](uint32_t pixel) { return (pixel >> 8 & 255) * allChannels; });
  } else {
    send(0, ToPicture);
    bool isWhole = width == _width && height == _height;
    detail::NoteSolidParts(*this, isWhole ? detail::SolidBlocks(width, height, pixels) : detail::SolidBlocks());
  }
}

}  // namespace engine
