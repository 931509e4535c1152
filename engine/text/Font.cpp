/*
 * Turns a family and a weight into an ordered list of faces and measures characters with them.
 * OnLoaded fills the list, the wanted face or its default first and the complete one behind it.
 * Advance asks the faces in that order, while LineHeight goes by the first alone. New calls
 * OnLoaded itself once the names are set.
 */
#include "engine/text/Font.h"

#include "engine/app/App.h"
#include "engine/files/Log.h"
#include "engine/text/FontFace.h"

namespace engine {

REGISTER(Font);

namespace {

constexpr const char* FontFolder = "/usr/share/fonts/";
constexpr const char* DefaultFamily = "opentype/mplus/Mplus1";
constexpr const char* DefaultWeight = "Medium";
constexpr const char* BoldWeight = "Bold";
constexpr const char* CompleteFamily = "opentype/noto/NotoSansCJK";

detail::FontFace* OpenFace(const std::string& family, const std::string& weight) {
  // The first ending that opens wins.
  for (const char* ending : {".otf", ".ttf", ".ttc"}) {
    if (auto* face = detail::FontFace::Open(FontFolder + family + "-" + weight + ending)) return face;
  }
  return nullptr;
}

Ref<Font>& KeptDefault() {
  static Ref<Font> font;
  return font;
}
// Lets go of the default font with the app; the next call of Default makes a new one.
const App::OnShutdown resetDefault([] { KeptDefault() = {}; });

}  // namespace

Ref<Font> Font::New(std::string family, std::string weight) {
  auto* font = new Font();
  font->_family = std::move(family);
  font->_weight = std::move(weight);
  font->OnLoaded();
  return font;
}

const Ref<Font>& Font::Default() {
  if (!KeptDefault()) KeptDefault() = New(DefaultFamily, DefaultWeight);
  return KeptDefault();
}

void Font::OnLoaded() {
  // Cleared first, so that loading again replaces the faces.
  _faces.clear();
  auto* face = OpenFace(_family, _weight);
  if (!face) {
    Log::Error("no font file for " + _family + "-" + _weight);
    face = OpenFace(DefaultFamily, DefaultWeight);
  }
  // The complete font has fewer weights.
  auto* complete = OpenFace(CompleteFamily, _weight);
  if (!complete) complete = OpenFace(CompleteFamily, "Regular");
  for (auto* found : {face, complete}) {
    if (found) _faces.push_back(found);
  }
}

Ref<Font> Font::Bold() const {
  // Made on first request and then kept. A font that is already bold returns itself.
  if (!_bold && _weight != BoldWeight) _bold = New(_family, BoldWeight);
  return _bold ? _bold : Ref<Font>(const_cast<Font*>(this));
}

float Font::Advance(char32_t character, float size) const {
  if (character < U' ') return 0;  // line breaks
  for (detail::FontFace* face : _faces) {
    uint32_t glyph = face->GlyphOf(character);
    // The last face answers even without the character, with the width of its glyph 0.
    if (glyph != 0 || face == _faces.back()) return face->Advance(glyph) * size;
  }
  return 0;
}

float Font::LineHeight() const { return _faces.empty() ? 1.5f : _faces.front()->LineHeight(); }

}  // namespace engine
