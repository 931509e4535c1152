#pragma once
#include <cstdint>
#include <vector>

#include "engine/math/Vectors.h"
#include "engine/object/Object.h"

namespace engine {

// A picture for drawing: 8 bits a channel, red first, the top row first, colours not multiplied by alpha.
class Texture : public Asset {
public:
  static Ref<Texture> New(int width, int height, std::vector<uint8_t> pixels);
  ~Texture() override;

  int Width() const { return _width; }
  int Height() const { return _height; }
  // Replaces a part, for pages that grow: glyphs, pages of HTML.
  void Write(int x, int y, int width, int height, const uint8_t* pixels);

  // For drawing code: the name that the graphics library knows it by, 0 without graphics. There colours are multiplied
  // by alpha.
  unsigned GraphicsId() const;
  // The same for a page of glyphs (see UiMesh): as a picture of twice the height, white letters above, their white
  // outlines below. A texture is either a picture or a page of glyphs.
  unsigned GlyphsId() const;
  // Counts the changes of its picture.
  int Version() const { return _version; }
  void CountChange() { _version++; }
  // A place (0…1) that is white, so that plain areas can be drawn along with its sprites; below 0 when there is none.
  Vec2 WhitePlace() const { return _whitePlace; }
  void SetWhitePlace(Vec2 place) { _whitePlace = place; }

protected:
  Texture() = default;
  int _width = 0;
  int _height = 0;
  mutable unsigned _graphicsId = 0;
  mutable int _session = 0;  // of the graphics in which the name was made
  int _version = 0;

private:
  unsigned Upload(bool asGlyphs) const;
  void Send(int x, int y, int width, int height, const uint8_t* pixels) const;

  mutable std::vector<uint8_t> _pixels;  // until they are on the graphics side
  mutable bool _isGlyphs = false;
  Vec2 _whitePlace{-1, -1};
};

// A part of a texture.
class Sprite : public Asset {
public:
  // The rectangle in pixels from the top left; the pivot from the bottom left, 0…1.
  static Ref<Sprite> New(const Ref<engine::Texture>& texture, engine::Rect rect, Vec2 pivot = {0.5f, 0.5f});

  const Ref<engine::Texture>& Texture() const { return _texture; }
  const engine::Rect& Rect() const { return _rect; }
  // In units of the layout: a sprite drawn at twice its size for sharpness still reports its size in the layout.
  Vec2 Size() const { return _size; }
  Vec2 Pivot() const { return _pivot; }
  // Left, bottom, right, top in units. With a border it is drawn in nine pieces.
  Vec4 Border() const { return _border; }
  void SetBorder(Vec4 border) { _border = border; }
  void SetSize(Vec2 size) { _size = size; }
  // Its place in the texture, 0…1 from the top left; nothing when the texture is gone.
  engine::Rect Uv() const;

private:
  Ref<engine::Texture> _texture;
  engine::Rect _rect;
  Vec2 _size, _pivot;
  Vec4 _border;
};

}  // namespace engine
