/*
 * Opens font files and reads them through two libraries: HarfBuzz supplies glyph numbers, advances
 * and line heights, FreeType draws the letters. Open keeps one FontFace for each path and lets
 * both libraries work on the same bytes. Draw uses the process-wide library and stroker of
 * TheDrawer, and each face remembers the size it was last set to.
 */
#include "engine/text/FontFace.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H
#include <hb-ot.h>

#include <cmath>
#include <map>
#include <memory>

namespace engine::detail {

namespace {

struct Drawer {
  FT_Library Library = nullptr;
  FT_Stroker Stroker = nullptr;
  Drawer() {
    FT_Init_FreeType(&Library);
    FT_Stroker_New(Library, &Stroker);
  }
};
Drawer& TheDrawer() {
  static Drawer drawer;
  return drawer;
}

// FreeType counts in 64ths of a pixel: 12.5 becomes 800.
FT_F26Dot6 ToFixed(float pixels) { return std::lround(pixels * 64); }

struct DestroyGlyph {
  void operator()(FT_Glyph glyph) const { FT_Done_Glyph(glyph); }
};
using GlyphPointer = std::unique_ptr<FT_GlyphRec, DestroyGlyph>;

// The filled shape of the letter with a border around it.
GlyphPointer DrawBorder(FT_GlyphSlot letter, float width) {
  FT_Glyph glyph = nullptr;
  // Takes a copy, so the letter in the slot keeps its outline for its own rendering.
  if (FT_Get_Glyph(letter, &glyph) != 0) return {};
  FT_Stroker stroker = TheDrawer().Stroker;
  FT_Stroker_Set(stroker, ToFixed(width), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
  bool isDrawn = FT_Glyph_StrokeBorder(&glyph, stroker, false, true) == 0 &&
                 FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true) == 0;
  // Ownership starts only here because both calls above replace the glyph and destroy the old one.
  // Whatever the pointer holds now is freed once, also after a failure.
  GlyphPointer border(glyph);
  return isDrawn ? std::move(border) : nullptr;
}

void Copy(const FT_Bitmap& bitmap, int left, int top, GlyphImage& image, int channel) {
  for (unsigned row = 0; row < bitmap.rows; row++) {
    // Rows lie `pitch` bytes apart, which can be more than the width.
    const uint8_t* source = bitmap.buffer + static_cast<int>(row) * bitmap.pitch;
    // Tops count upwards and rows downwards: with an image top of 12 and a bitmap top of 10, the
    // first row lands in row 2. The image must enclose the bitmap, as nothing is clipped.
    int targetRow = image.Top - top + static_cast<int>(row);
    uint8_t* target = &image.Pixels[(static_cast<size_t>(targetRow) * image.Width + left - image.Left) * 4 + channel];
    for (unsigned column = 0; column < bitmap.width; column++) target[column * 4] = source[column];
  }
}

}  // namespace

FontFace* FontFace::Open(const std::string& path) {
  static auto& opened = *new std::map<std::string, FontFace*>();
  // The entry is made before the file is tried, so a failed path stays null and isn't tried again.
  auto [at, isNew] = opened.try_emplace(path);
  if (!isNew) return at->second;

  hb_blob_t* file = hb_blob_create_from_file_or_fail(path.c_str());
  if (!file) return nullptr;
  unsigned size = 0;
  auto* data = reinterpret_cast<const FT_Byte*>(hb_blob_get_data(file, &size));
  FT_Face drawer = nullptr;
  // FreeType doesn't copy the bytes, so the blob must outlive the face and is released only on
  // failure.
  if (FT_New_Memory_Face(TheDrawer().Library, data, size, 0, &drawer) != 0) {
    hb_blob_destroy(file);
    return nullptr;
  }
  hb_face_t* face = hb_face_create(file, 0);
  hb_font_t* shaper = hb_font_create(face);
  // Drops only this method's hold; the font keeps its own reference to the face.
  hb_face_destroy(face);
  hb_font_set_scale(shaper, UnitsPerSize, UnitsPerSize);
  // The map already contains this path, so ids start at 1. Failed paths count too, which may leave
  // gaps but never gives an id twice.
  at->second = new FontFace(shaper, drawer, static_cast<int>(opened.size()));
  return at->second;
}

FontFace::FontFace(hb_font_t* shaper, FT_FaceRec_* drawer, int id) : _shaper(shaper), _drawer(drawer), _id(id) {
  hb_font_extents_t extents{};
  hb_font_get_h_extents(shaper, &extents);
  // The descender is negative below the baseline, so subtracting it adds: 0.9 + 0.2 + 0.1 gives
  // 1.2.
  _lineHeight = static_cast<float>(extents.ascender - extents.descender + extents.line_gap) / UnitsPerSize;
}

uint32_t FontFace::GlyphOf(char32_t character) const {
  hb_codepoint_t glyph = 0;
  return hb_font_get_nominal_glyph(_shaper, character, &glyph) ? glyph : 0;
}

float FontFace::Advance(uint32_t glyph) const {
  return static_cast<float>(hb_font_get_glyph_h_advance(_shaper, glyph)) / UnitsPerSize;
}

GlyphImage FontFace::Draw(uint32_t glyph, float size, float outline) {
  FT_F26Dot6 fixedSize = ToFixed(size);
  // At 72 dots per inch a point is a pixel. The size is remembered only on success, so a failed
  // one is tried again.
  if (fixedSize != _drawnSize && FT_Set_Char_Size(_drawer, 0, fixedSize, 72, 72) == 0) _drawnSize = fixedSize;
  // Light hinting moves stems to whole rows and leaves the widths alone.
  GlyphImage image;
  if (FT_Load_Glyph(_drawer, glyph, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT) != 0) return image;
  FT_GlyphSlot letter = _drawer->glyph;
  // A space has no points and gives an empty image.
  if (letter->format != FT_GLYPH_FORMAT_OUTLINE || letter->outline.n_points == 0) return image;
  // The border must be made before FT_Render_Glyph, which turns the slot's outline into a bitmap.
  GlyphPointer outlined = outline > 0 ? DrawBorder(letter, outline) : nullptr;
  if (FT_Render_Glyph(letter, FT_RENDER_MODE_NORMAL) != 0) return image;

  // The border lies around the letter.
  auto* border = reinterpret_cast<FT_BitmapGlyph>(outlined.get());
  const FT_Bitmap& largest = border ? border->bitmap : letter->bitmap;
  image.Left = border ? border->left : letter->bitmap_left;
  image.Top = border ? border->top : letter->bitmap_top;
  image.Width = static_cast<int>(largest.width);
  image.Height = static_cast<int>(largest.rows);
  image.Pixels.resize(static_cast<size_t>(image.Width) * image.Height * 4);
  Copy(letter->bitmap, letter->bitmap_left, letter->bitmap_top, image, 0);
  // Without a border, green stays at the zeros from resize.
  if (border) Copy(border->bitmap, border->left, border->top, image, 1);
  return image;
}

}  // namespace engine::detail
