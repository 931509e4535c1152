/*
 * Turns a placed text into quads. Within the vertices that a text adds, each visible 16-bit unit
 * owns six at its own index, drawn or not, so that others can find a character by its number.
 * Further glyphs of the same character and the halos have no slot and follow behind all of them.
 * Add walks through styles and lines with two cursors that only move forward, so glyphs must come
 * in the order of their characters.
 */
#include "engine/text/TextMesh.h"

#include <algorithm>
#include <cmath>

#include "engine/text/GlyphPages.h"
#include "engine/text/TextShape.h"

namespace engine::detail {

namespace {

constexpr size_t VerticesOfCharacter = 6;

float Brightness(Color color) { return 0.3f * color.R + 0.59f * color.G + 0.11f * color.B; }

// Near enough to what contrasts are reckoned with.
float Luminance(Color color) {
  return 0.2126f * color.R * color.R + 0.7152f * color.G * color.G + 0.0722f * color.B * color.B;
}

// Red has to be more than twice as strong as either other part, so orange tones and dim blues are
// left alone.
bool IsRed(Color color) { return color.R > 2 * std::max(color.G, color.B); }

// A dark text stands on a light ground, where light words would fade. A light one stands on the night, where the red of
// a warning on paper is too dim.
Color Legible(Color word, Color text) {
  // In a dark text #80ff40, with a brightness of 0.77, is scaled by 0.45 / 0.77. In a light one
  // #d9364f has a luminance of 0.193 and takes three steps of 5% towards white to pass 0.24. The
  // loop ends because white itself has a luminance of 1. The word keeps its alpha either way.
  constexpr float darkText = 0.35f, lightest = 0.45f, lightText = 0.7f, dim = 0.2f, clear = 0.24f;
  float brightness = Brightness(word), textBrightness = Brightness(text);
  if (textBrightness <= darkText && brightness > lightest) return (word * (lightest / brightness)).WithAlpha(word.A);
  if (textBrightness >= lightText && IsRed(word) && Luminance(word) < dim) {
    while (Luminance(word) < clear) word = Lerp(word, Color::White().WithAlpha(word.A), 0.05f);
  }
  return word;
}

class MeshBuilder {
public:
  MeshBuilder(UiMesh& mesh, const ShapedText& text, const TextLayout& layout, const TextPaint& paint)
      : _mesh(mesh), _text(text), _layout(layout), _paint(paint), _style(text.Styles.begin()) {}

  void Build() {
    // Cutting here rather than in the layout lets a text appear letter by letter while each letter
    // keeps its place.
    int count = std::clamp(_paint.VisibleLength, 0, static_cast<int>(_text.Text.size()));
    size_t start = _mesh.Vertices.size();
    // Has to be asked before anything is added, as the first quad creates a part.
    bool isFirst = _mesh.Parts.empty();
    std::vector<const ShapedGlyph*> further;
    int last = -1;
    for (const ShapedGlyph& glyph : _text.Glyphs) {
      if (glyph.Character >= count) break;
      if (glyph.Character == last) {
        further.push_back(&glyph);
        continue;
      }
      last = glyph.Character;
      // Pads the slots of units without a glyph, and that of a former glyph without a picture, so
      // that this quad starts at its own index.
      Fill(start + last * VerticesOfCharacter);
      Add(glyph, 0);
    }
    // Completes the slots up to count × 6. Only then may quads without a slot follow, or they
    // would shift the characters after them.
    Fill(start + count * VerticesOfCharacter);
    AddFurther(further);
    for (const Halo& halo : _halos) {
      _mesh.Use(halo.Drawn.Page, UiMeshKind::Glyphs);
      // The halo's colour goes where an outline's would, and the fill is 0, so nothing but the
      // glow is drawn.
      _mesh.AddQuad(PlaceOf(halo.Drawn, halo.Pen), halo.Drawn.Uv, 0, PackColor(halo.Color));
    }
    // The first part would begin at the first drawn quad. With a tag of 11 units in front that is
    // 66 vertices late, so it is moved back to take in the empty slots.
    if (isFirst && !_mesh.Parts.empty()) _mesh.Parts.front().First = start;
  }

private:
  struct Halo {
    PageGlyph Drawn;
    Vec2 Pen;
    engine::Color Color;
  };

  // From the pen in pixels to units.
  Rect PlaceOf(const PageGlyph& drawn, Vec2 pen) const {
    float scale = _layout.PixelsPerUnit;
    return {(pen.x + drawn.Place.X) / scale, (pen.y + drawn.Place.Y) / scale, drawn.Place.Width / scale,
            drawn.Place.Height / scale};
  }

  // Characters that show nothing.
  void Fill(size_t vertices) {
    if (_mesh.Vertices.size() < vertices) _mesh.Vertices.resize(vertices);
  }

  void AddFurther(const std::vector<const ShapedGlyph*>& glyphs) {
    // These glyphs start again at the front of the text, so both cursors must go back.
    _style = _text.Styles.begin();
    _line = 0;
    float pen = 0;
    int last = -1;
    for (const ShapedGlyph* glyph : glyphs) {
      // A further glyph is never the first of its character, so the element before it in the
      // text's glyphs exists and belongs to the same character. With advances of 0.5 and 0.3 the
      // second glyph stands at 0.5 and the third at 0.8.
      const ShapedGlyph& before = *(glyph - 1);
      pen = (glyph->Character == last ? pen : 0) + before.Advance;
      last = glyph->Character;
      Add(*glyph, pen);
    }
  }

  // `pen` in font sizes from the left of the character.
  void Add(const ShapedGlyph& glyph, float pen) {
    while (_style + 1 != _text.Styles.end() && (_style + 1)->First <= glyph.Character) ++_style;
    while (_line + 1 < _layout.Lines.size() && _layout.Lines[_line + 1].First <= glyph.Character) _line++;
    float size = _style->Size > 0 ? _style->Size : _paint.FontSize;
    float scale = _layout.PixelsPerUnit;
    // Asked for in pixels, so the picture has the size in which it is shown; PlaceOf turns its
    // measures back into units.
    const PageGlyph& drawn = FindGlyph(*glyph.Face, glyph.Glyph, size * scale, _paint.OutlineWidth * scale);
    if (!drawn.Page) return;

    const TextLayout::Character& character = _layout.Characters[glyph.Character];
    float baseline = _layout.Lines[_line].Baseline;
    // Whole pixels keep letters crisp.
    float x = std::round((character.Left + (pen + glyph.X) * size) * scale);
    float y = std::round((baseline + glyph.Y * size) * scale);
    Rect place = PlaceOf(drawn, {x, y});
    _mesh.Use(drawn.Page, UiMeshKind::Glyphs);
    Color color = _paint.Color;
    // The alphas are multiplied, so a coloured word fades together with its text: 0.5 in a text of
    // 0.5 gives 0.25. Outline and halo follow in the same way.
    if (_style->HasColor) color = Legible(_style->Color, color).WithAlpha(_style->Color.A * color.A);
    Color outline = _paint.OutlineColor.WithAlpha(_paint.OutlineColor.A * color.A);
    _mesh.AddQuad(place, drawn.Uv, PackColor(color), _paint.OutlineWidth > 0 ? PackColor(outline) : 0);
    // Must come directly after AddQuad, since Tint recolours the last six vertices of the mesh.
    if (_paint.Corners) Tint(color, Rect(character.Left, baseline - Descent * size, character.Advance, size));
    if (_paint.HaloColor.A <= 0) return;
    const PageGlyph& halo = FindHalo(*glyph.Face, glyph.Glyph, size * scale);
    // Kept for later: a halo added now would take the slot of the next character.
    if (halo.Page) _halos.push_back({halo, {x, y}, _paint.HaloColor.WithAlpha(_paint.HaloColor.A * color.A)});
  }

  // Blends by the place in the character's square, so that small letters take part of the colours only.
  void Tint(Color color, Rect square) {
    const TextCorners& corners = *_paint.Corners;
    for (auto vertex = _mesh.Vertices.end() - VerticesOfCharacter; vertex != _mesh.Vertices.end(); ++vertex) {
      // A character without advance has a square without width, so it takes the left colours
      // instead of dividing by 0.
      float right = square.Width > 0 ? (vertex->Position.x - square.X) / square.Width : 0;
      float up = (vertex->Position.y - square.Y) / square.Height;
      Color top = Lerp(corners.TopLeft, corners.TopRight, right);
      Color bottom = Lerp(corners.BottomLeft, corners.BottomRight, right);
      vertex->Color = PackColor(color * Lerp(bottom, top, up));
    }
  }

  // The same reach below the baseline from which MiddleOverBaseline follows: (0.88 − 0.12) / 2 =
  // 0.38. Changing one alone would shift the colours against the letters.
  static constexpr float Descent = 0.12f;

  UiMesh& _mesh;
  const ShapedText& _text;
  const TextLayout& _layout;
  const TextPaint& _paint;
  std::vector<TextStyle>::const_iterator _style;
  size_t _line = 0;
  std::vector<Halo> _halos;
};

}  // namespace

void BuildTextMesh(UiMesh& mesh, const ShapedText& text, const TextLayout& layout, const TextPaint& paint) {
  MeshBuilder(mesh, text, layout, paint).Build();
}

}  // namespace engine::detail
