#pragma once
#include <cstdint>
#include <string>
#include <vector>

struct hb_font_t;
struct FT_FaceRec_;

namespace engine::detail {

// A drawn letter: four bytes a pixel, its coverage in red, that of its outline in green.
struct GlyphImage {
  int Left = 0;  // from the pen to the first column
  int Top = 0;   // from the baseline up to the first row
  int Width = 0;
  int Height = 0;
  std::vector<uint8_t> Pixels;
};

// One font file. Lengths are in font sizes. Opened files stay for the life of the process.
class FontFace {
public:
  // Null when the file is missing or no font.
  static FontFace* Open(const std::string& path);
  FontFace(const FontFace&) = delete;
  FontFace& operator=(const FontFace&) = delete;

  int Id() const { return _id; }
  float LineHeight() const { return _lineHeight; }
  // 0 = the font lacks the character.
  uint32_t GlyphOf(char32_t character) const;
  float Advance(uint32_t glyph) const;
  // For shaping; its unit is a font size / UnitsPerSize.
  hb_font_t* Shaper() const { return _shaper; }
  static constexpr float UnitsPerSize = 1 << 16;

  // In pixels; an outline of 0 draws none.
  GlyphImage Draw(uint32_t glyph, float size, float outline);

private:
  FontFace(hb_font_t* shaper, FT_FaceRec_* drawer, int id);

  hb_font_t* _shaper;
  FT_FaceRec_* _drawer;
  int _id;
  float _lineHeight;
  long _drawnSize = 0;
};

}  // namespace engine::detail
