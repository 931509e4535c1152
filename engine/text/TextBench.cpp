// Shaping a page of 600 Japanese characters and drawing its letters, beside the libraries alone.
#include <benchmark/benchmark.h>
#include <ft2build.h>
#include FT_FREETYPE_H
#include <hb.h>

#include "engine/text/Font.h"
#include "engine/text/FontFace.h"
#include "engine/text/TextLayout.h"
#include "engine/text/TextShape.h"

namespace engine::detail {
namespace {

constexpr float Size = 18;
// Used by all benchmarks here but ShapeAndBreakLines, which takes the faces of the default font.
constexpr const char* FontFile = "/usr/share/fonts/opentype/mplus/Mplus1-Medium.otf";

std::string Page() {
  std::string page;
  for (int i = 0; i < 20; i++) page += "星の降る丘に、古い塔が一本だけ残っていた。旅の札使いは門の前。\n";
  return page;
}

void ShapeAndBreakLines(benchmark::State& state) {
  // Built before the loop, so that only shaping and placing are timed.
  std::string page = Page();
  for (auto _ : state) {
    ShapedText shaped = ShapeText(page, true, Font::Default()->Faces());
    // A width of 540 at size 18 has room for 30 full-width characters, one fewer than a line of
    // the page holds.
    benchmark::DoNotOptimize(PlaceText(shaped, {Size, 1.5f, TextAlign::UpperLeft, Rect(0, 0, 540, 800), true}));
  }
}
BENCHMARK(ShapeAndBreakLines)->Unit(benchmark::kMicrosecond);

void ShapeWithTheLibraryAlone(benchmark::State& state) {
  std::string page = Page();
  // Fetched outside the loop, which keeps opening the font out of the measurement.
  hb_font_t* shaper = FontFace::Open(FontFile)->Shaper();
  for (auto _ : state) {
    // Creating and destroying the buffer is part of each timed round.
    hb_buffer_t* buffer = hb_buffer_create();
    hb_buffer_add_utf8(buffer, page.data(), static_cast<int>(page.size()), 0, -1);
    // Fills in script, direction and language, which hb_shape needs.
    hb_buffer_guess_segment_properties(buffer);
    hb_shape(shaper, buffer, nullptr, 0);
    hb_buffer_destroy(buffer);
  }
}
BENCHMARK(ShapeWithTheLibraryAlone)->Unit(benchmark::kMicrosecond);

// Kanji, about as many as a page has different ones.
constexpr uint32_t FirstGlyph = 2000, LastGlyph = 2240;

// Each round draws 2240 - 2000 = 240 glyphs and counts the call of Open for each of them.
void DrawLetters(benchmark::State& state) {
  for (auto _ : state) {
    for (uint32_t glyph = FirstGlyph; glyph < LastGlyph; glyph++)
      benchmark::DoNotOptimize(FontFace::Open(FontFile)->Draw(glyph, Size, 0));
  }
}
BENCHMARK(DrawLetters)->Unit(benchmark::kMicrosecond);

// Library and face are set up before the loop, so the rounds time just loading and rendering, over
// the same glyph numbers as DrawLetters.
void DrawWithTheLibraryAlone(benchmark::State& state) {
  FT_Library library;
  FT_Face face;
  FT_Init_FreeType(&library);
  FT_New_Face(library, FontFile, 0, &face);
  FT_Set_Pixel_Sizes(face, 0, static_cast<int>(Size));
  for (auto _ : state) {
    for (uint32_t glyph = FirstGlyph; glyph < LastGlyph; glyph++)
      FT_Load_Glyph(face, glyph, FT_LOAD_RENDER | FT_LOAD_TARGET_LIGHT);
  }
  // Also frees the faces opened from this library.
  FT_Done_FreeType(library);
}
BENCHMARK(DrawWithTheLibraryAlone)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace engine::detail
