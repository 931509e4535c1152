#pragma once
#include "engine/math/Vectors.h"
#include "engine/render/Texture.h"

namespace engine::detail {

class FontFace;

// A letter on one of the textures that all texts share.
struct PageGlyph {
  Ref<Texture> Page;  // none for blanks
  Rect Uv;
  // In pixels from the pen, y up.
  Rect Place;
};

// Draws the letter at its first use. Size and outline in pixels.
const PageGlyph& FindGlyph(FontFace& face, uint32_t glyph, float size, float outline);
// The soft light around the letter, in the place of an outline and without the letter itself.
const PageGlyph& FindHalo(FontFace& face, uint32_t glyph, float size);

}  // namespace engine::detail
