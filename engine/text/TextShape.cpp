/*
 * Turns UTF-8 text into glyphs with HarfBuzz. ShapeText makes 16-bit units of it, blanks out
 * control characters and markup in place, and shapes each run between such gaps and line breaks.
 * Shaping::Shape and Take call each other to hand what one face lacks to the next, appending to
 * one list in text order. GroupDigits works on the finished glyphs and leaves the units alone.
 */
#include "engine/text/TextShape.h"

#include <hb.h>

#include <algorithm>
#include <memory>

#include "engine/text/FontFace.h"
#include "engine/text/Utf16.h"

namespace engine::detail {

namespace {

// Counts calls, not different texts; the comma that GroupDigits shapes is counted too.
int shapedTexts = 0;

class Shaping {
public:
  Shaping(ShapedText& shaped, const std::vector<FontFace*>& faces) : _shaped(shaped), _faces(faces) {}

  // Shapes the units from…end with one face, and what that lacks with the next.
  void Shape(size_t from, size_t end, size_t face = 0) {
    BufferPointer buffer(hb_buffer_create());
    // Clusters keep the order of the text and marks are not merged into their base from the start,
    // so that Take can use a cluster as the border of a run.
    hb_buffer_set_cluster_level(buffer.get(), HB_BUFFER_CLUSTER_LEVEL_MONOTONE_CHARACTERS);
    hb_buffer_set_direction(buffer.get(), HB_DIRECTION_LTR);
    hb_buffer_set_script(buffer.get(), HB_SCRIPT_HAN);
    static const hb_language_t japanese = hb_language_from_string("ja", -1);
    hb_buffer_set_language(buffer.get(), japanese);
    auto* units = reinterpret_cast<const uint16_t*>(_shaped.Text.data());
    // The whole text goes in with an offset, so clusters are indices into Text rather than into
    // the run.
    hb_buffer_add_utf16(buffer.get(), units, static_cast<int>(_shaped.Text.size()), static_cast<unsigned>(from),
                        static_cast<int>(end - from));
    // Without ligatures each character has a letter of its own, and typing changes none that stands.
    static const hb_feature_t features[] = {{HB_TAG('l', 'i', 'g', 'a'), 0, 0, HB_FEATURE_GLOBAL_END},
                                            {HB_TAG('c', 'l', 'i', 'g'), 0, 0, HB_FEATURE_GLOBAL_END}};
    hb_shape(_faces[face]->Shaper(), buffer.get(), features, std::size(features));
    Take(buffer.get(), end, face);
  }

private:
  struct DestroyBuffer {
    void operator()(hb_buffer_t* buffer) const { hb_buffer_destroy(buffer); }
  };
  using BufferPointer = std::unique_ptr<hb_buffer_t, DestroyBuffer>;

  void Take(hb_buffer_t* buffer, size_t end, size_t face) {
    unsigned count = 0;
    const hb_glyph_info_t* glyphs = hb_buffer_get_glyph_infos(buffer, &count);
    const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, &count);
    constexpr float unit = 1 / FontFace::UnitsPerSize;
    // The last face keeps its glyph 0 for what no face has, which also ends the recursion.
    bool isLastFace = face + 1 == _faces.size();
    for (unsigned i = 0; i < count;) {
      if (glyphs[i].codepoint == 0 && !isLastFace) {
        // Neighbours that are missing too go along in one run. With clusters 4 to 8 and glyph 0 at
        // 5 and 6, the next face shapes the units from 5 up to 7.
        unsigned next = i + 1;
        while (next < count && (glyphs[next].codepoint == 0 || glyphs[next].cluster == glyphs[i].cluster)) next++;
        Shape(glyphs[i].cluster, next < count ? glyphs[next].cluster : end, face + 1);
        i = next;
        continue;
      }
      _shaped.Glyphs.push_back({_faces[face], glyphs[i].codepoint, static_cast<int>(glyphs[i].cluster),
                                static_cast<float>(places[i].x_advance) * unit,
                                static_cast<float>(places[i].x_offset) * unit,
                                static_cast<float>(places[i].y_offset) * unit});
      i++;
    }
  }

  ShapedText& _shaped;
  const std::vector<FontFace*>& _faces;
};

bool IsDigit(char16_t c) { return c >= u'0' && c <= u'9'; }

// Whether three, six, … digits of a number follow.
bool EndsGroup(const std::u16string& text, size_t at) {
  if (!IsDigit(text[at])) return false;
  size_t end = at + 1, first = at;
  while (end < text.size() && IsDigit(text[end])) end++;
  while (first > 0 && IsDigit(text[first - 1])) first--;
  // Digits behind a point, as in 3.14159, get no commas; first > 1 also guards the look two units
  // back.
  bool isFraction = first > 1 && text[first - 1] == u'.' && IsDigit(text[first - 2]);
  bool isYear = end < text.size() && text[end] == u'年';
  // In 1234567 the count from `at` to the end is 7 at the 1 and 4 at the 4, both 1 more than a
  // multiple of three, which gives 1,234,567. The last digit, with a count of 1, is left out.
  return end - at > 1 && (end - at) % 3 == 1 && !isFraction && !isYear;
}

}  // namespace

ShapedText ShapeText(std::string_view text, bool hasMarkup, const std::vector<FontFace*>& faces) {
  shapedTexts++;
  ShapedText shaped;
  shaped.Text = ToUtf16(text);
  // Tabs have to become spaces before the next step, which would turn them into 0. Both replace
  // unit by unit, so places stay the same.
  std::replace(shaped.Text.begin(), shaped.Text.end(), u'\t', u' ');
  std::replace_if(
      shaped.Text.begin(), shaped.Text.end(), [](char16_t c) { return c < u' ' && c != u'\n'; }, u'\0');
  shaped.Styles = hasMarkup ? ParseMarkup(shaped.Text) : std::vector<TextStyle>{{}};
  // Shape begins with face 0, so without faces there are only units and styles.
  if (faces.empty()) return shaped;

  shaped.Glyphs.reserve(shaped.Text.size());
  Shaping shaping(shaped, faces);
  auto isSeparator = [](char16_t c) { return c == u'\0' || c == u'\n'; };
  for (auto from = shaped.Text.begin();;) {
    from = std::find_if_not(from, shaped.Text.end(), isSeparator);
    if (from == shaped.Text.end()) return shaped;
    auto end = std::find_if(from, shaped.Text.end(), isSeparator);
    shaping.Shape(from - shaped.Text.begin(), end - shaped.Text.begin());
    from = end;
  }
}

void GroupDigits(ShapedText& shaped, const std::vector<FontFace*>& faces) {
  std::vector<ShapedGlyph> comma;
  // Backwards, an insertion moves only glyphs already seen. Forwards, the new comma would come
  // next and, carrying the digit's index, ask for another one.
  for (size_t i = shaped.Glyphs.size(); i-- > 0;) {
    int digit = shaped.Glyphs[i].Character;
    if (!EndsGroup(shaped.Text, digit)) continue;
    if (comma.empty()) comma = ShapeText(",", false, faces).Glyphs;
    for (ShapedGlyph& glyph : comma) glyph.Character = digit;
    shaped.Glyphs.insert(shaped.Glyphs.begin() + i + 1, comma.begin(), comma.end());
  }
}

int ShapedTexts() { return shapedTexts; }

}  // namespace engine::detail
