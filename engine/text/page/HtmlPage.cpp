/*
 * Lays out and draws HTML pages with litehtml. Container owns the litehtml document and answers
 * its callbacks: reading the HTML makes elements and fonts, Arrange lays them out for the width of
 * a window, and Height, Draw and LinkAt use that layout, so Arrange comes before them. Words are
 * measured with ShapeText, and drawing goes to a PagePainter that lives only as long as one Draw.
 * Reading, layout and clicks run inside Try, which puts a fixed page in place of one that takes
 * too much work.
 */
#include "engine/text/page/HtmlPage.h"

#include <litehtml/litehtml.h>

// It needs the one above.
#include <litehtml/url.h>

#include <cmath>
#include <unordered_map>

#include "engine/text/LineBreak.h"
#include "engine/text/TextLayout.h"
#include "engine/text/TextShape.h"
#include "engine/text/Utf16.h"
#include "engine/text/page/PageElements.h"
#include "engine/text/page/PagePainter.h"
#include "engine/text/page/PageStyle.h"
#include "engine/text/page/TameHtml.h"

namespace engine::detail {

namespace {

constexpr int DefaultFontSize = 16;
constexpr float LineHeight = 1.2f;  // where the page sets none, in font sizes
constexpr int BoldFrom = 600;
// Bounds the tiles of one background and the dashes of one edge, however small these are against
// the box.
constexpr int MostTiles = 1000;
constexpr int LongestSide = 10000;  // of a picture, in units

// litehtml holds it as a plain number: create_font makes it, delete_font destroys it, and FontOf
// turns the number back.
struct PageFont {
  Ref<Font> Face;
  float Size;
  unsigned Decoration;
  // By text, in whole units. Face and size of a font do not change, so a width stays valid as long
  // as the font.
  std::unordered_map<std::string, int> Widths;
};

Color ToColor(litehtml::web_color color) {
  auto part = [](litehtml::byte value) { return static_cast<float>(value) / 255; };
  return {part(color.red), part(color.green), part(color.blue), part(color.alpha)};
}

Rect ToRect(const litehtml::position& place) {
  return {static_cast<float>(place.x), static_cast<float>(place.y), static_cast<float>(place.width),
          static_cast<float>(place.height)};
}

PagePainter::Radii ToRadii(const litehtml::border_radiuses& radii) {
  auto corner = [](int x, int y) { return Vec2(static_cast<float>(x), static_cast<float>(y)); };
  return {corner(radii.top_left_x, radii.top_left_y), corner(radii.top_right_x, radii.top_right_y),
          corner(radii.bottom_right_x, radii.bottom_right_y), corner(radii.bottom_left_x, radii.bottom_left_y)};
}

std::string NumberOf(const litehtml::list_marker& marker) {
  static const std::map<litehtml::list_style_type, std::u16string_view> letters = {
      {litehtml::list_style_type_lower_alpha, u"abcdefghijklmnopqrstuvwxyz"},
      {litehtml::list_style_type_lower_latin, u"abcdefghijklmnopqrstuvwxyz"},
      {litehtml::list_style_type_upper_alpha, u"ABCDEFGHIJKLMNOPQRSTUVWXYZ"},
      {litehtml::list_style_type_upper_latin, u"ABCDEFGHIJKLMNOPQRSTUVWXYZ"},
      {litehtml::list_style_type_hiragana, u"あいうえおかきくけこさしすせそたちつてとなにぬねの"},
      {litehtml::list_style_type_katakana, u"アイウエオカキクケコサシスセソタチツテトナニヌネノ"},
      {litehtml::list_style_type_hiragana_iroha, u"いろはにほへとちりぬるをわかよたれそつねならむ"},
      {litehtml::list_style_type_katakana_iroha, u"イロハニホヘトチリヌルヲワカヨタレソツネナラム"},
      {litehtml::list_style_type_cjk_ideographic, u"一二三四五六七八九"},
  };
  auto found = letters.find(marker.marker_type);
  // Letters are used only as far as the list goes: in lower alpha 3 becomes "c." and 27 becomes
  // "27.". Each letter is one 16-bit unit, so the index picks it directly.
  bool isLetter = found != letters.end() && marker.index >= 1 && marker.index <= static_cast<int>(found->second.size());
  return (isLetter ? FromUtf16(found->second.substr(marker.index - 1, 1)) : std::to_string(marker.index)) + ".";
}

}  // namespace

class HtmlPage::Container final : public litehtml::document_container {
public:
  Container(const std::string& html, const std::string& url, PictureSource& pictures) : _pictures(pictures), _url(url) {
    _context.load_master_stylesheet(PageStyle);
    // Reading already calls back into this object and applies the master style sheet, so the sheet
    // and the members have to be ready.
    Try([&] { Read(TameHtml(html)); });
  }
  // The document calls delete_font as it goes, so it is released before any member dies.
  ~Container() { _document = nullptr; }  // it gives its fonts back

  void Arrange(Vec2 window) {
    // Set before the layout, since Place and the callbacks for the window and the media read it.
    _window = window;
    Try([this] { Place(); });
  }
  float Height() const { return static_cast<float>(_document->height()); }

  void Draw(UiMesh& mesh, float top, float bottom, float scale) {
    PagePainter painter(mesh, scale);
    // The drawing and clipping callbacks reach the painter through this pointer, which must not
    // outlive the local painter.
    _painter = &painter;
    litehtml::position part(0, static_cast<int>(top), static_cast<int>(_window.x), static_cast<int>(bottom - top));
    _document->draw(0, 0, 0, &part);
    _painter = nullptr;
  }

  std::string LinkAt(Vec2 place) {
    // A press and a release are played at the place; if they hit a link, litehtml calls
    // on_anchor_click, which fills _link. Cleared first, it stays empty where there is none,
    // instead of keeping the last one.
    _link.clear();
    int x = static_cast<int>(place.x), y = static_cast<int>(place.y);
    litehtml::position::vector changed;
    Try([&] {
      _document->on_lbutton_down(x, y, x, y, changed);
      _document->on_lbutton_up(x, y, x, y, changed);
    });
    return _link;
  }

  litehtml::uint_ptr create_font(const char*, int size, int weight, litehtml::font_style, unsigned decoration,
                                 litehtml::font_metrics* metrics) override {
    // Keeps sizes set by the page within 1 to 200. Family and slant are ignored: the default font
    // serves everything, in its bold form from weight 600.
    size = std::clamp(size, 1, 200);
    Ref<Font> face = Font::Default();
    auto* font = new PageFont{weight >= BoldFrom ? face->Bold() : face, static_cast<float>(size), decoration, {}};
    metrics->height = static_cast<int>(std::round(font->Size * LineHeight));
    // The middle of the letters lies in the middle of the line, half a line height over its
    // bottom; what the baseline lies below that middle is taken off, and the rest is the descent.
    metrics->descent = static_cast<int>(std::round(font->Size * (LineHeight / 2 - MiddleOverBaseline)));
    // Taken as the remainder, so that ascent and descent add up to the height after rounding. At
    // size 16 the height is 19.
    metrics->ascent = metrics->height - metrics->descent;
    metrics->x_height = size / 2;
    // Without this an underline would have gaps between the words.
    metrics->draw_spaces = decoration != 0;
    return reinterpret_cast<litehtml::uint_ptr>(font);
  }
  void delete_font(litehtml::uint_ptr font) override { delete &FontOf(font); }

  int text_width(const char* text, litehtml::uint_ptr handle) override {
    PageFont& font = FontOf(handle);
    // Layout asks for the same words again and again; only a new one is shaped.
    auto [known, isNew] = font.Widths.try_emplace(text);
    if (isNew) {
      float width = 0;
      for (const ShapedGlyph& glyph : ShapeText(text, false, font.Face->Faces()).Glyphs) width += glyph.Advance;
      // Rounded up so that a word never gets less room than it needs. The 0.01 takes away noise of
      // the sum: 48.00001 stays 48 instead of becoming 49.
      known->second = static_cast<int>(std::ceil(width * font.Size - 0.01f));
    }
    return known->second;
  }

  void draw_text(litehtml::uint_ptr, const char* text, litehtml::uint_ptr handle, litehtml::web_color webColor,
                 const litehtml::position& position) override {
    PageFont& font = FontOf(handle);
    Color color = ToColor(webColor);
    Rect place = ToRect(position);
    _painter->Text(text, *font.Face, font.Size, place, color);
    auto line = [&](unsigned decoration, float overMiddle) {
      if (!(font.Decoration & decoration)) return;
      // y grows downward, so a negative distance lies below the middle. At size 16 in a box 19
      // high from y 0, the middle is 9.5, the underline is at 17.5 and the overline at 0.7, each 1
      // thick.
      float y = place.Center().y - overMiddle * font.Size;
      _painter->Fill({place.X, y, place.Width, font.Size / 16}, color);
    };
    line(litehtml::font_decoration_underline, -0.5f);
    line(litehtml::font_decoration_linethrough, 0);
    line(litehtml::font_decoration_overline, 0.55f);
  }

  void draw_list_marker(litehtml::uint_ptr, const litehtml::list_marker& marker) override {
    Rect place = ToRect(marker.pos);
    Color color = ToColor(marker.color);
    PagePainter::Radii round;
    // Radii of half the size make a disc or ring of the square.
    round.TopLeft = round.TopRight = round.BottomLeft = round.BottomRight = place.Size() / 2;
    switch (marker.marker_type) {
      case litehtml::list_style_type_disc:
        return _painter->Fill(place, round, color);
      case litehtml::list_style_type_circle:
        return _painter->Frame(place, round, 1, color);
      case litehtml::list_style_type_square:
        return _painter->Fill(place, color);
      default:
        break;
    }
    if (!marker.font) return;
    // The number ends where the text begins.
    std::string number = NumberOf(marker);
    float width = static_cast<float>(text_width(number.c_str(), marker.font));
    PageFont& font = FontOf(marker.font);
    _painter->Text(number, *font.Face, font.Size, {place.Right() - width, place.Y, width, place.Height}, color);
  }

  void draw_background(litehtml::uint_ptr, const litehtml::background_paint& background) override {
    if (background.image.empty()) {
      return _painter->Fill(ToRect(background.clip_box), ToRadii(background.border_radius), ToColor(background.color));
    }
    Ref<Texture> picture = _pictures.Find(AddressOf(background.image, background.baseurl));
    litehtml::size size = background.image_size;
    // A picture that has not come yet draws nothing. The sizes must be above 0, as DrawTiles
    // divides by them.
    if (!picture || size.width <= 0 || size.height <= 0) return;
    // Tiles may stick out of the box on each side, so they are cut at its edges.
    _painter->PushClip(ToRect(background.clip_box));
    DrawTiles(picture, background);
    _painter->PopClip();
  }

  void draw_borders(litehtml::uint_ptr, const litehtml::borders& borders, const litehtml::position& position,
                    bool) override {
    Rect place = ToRect(position);
    PagePainter::Radii radii = ToRadii(borders.radius);
    // A rounded border is one frame in the width and colour of the left edge. Where left and top
    // differ in width, the straight edges below are drawn instead.
    if (radii.IsRound() && borders.left.width > 0 && borders.left.width == borders.top.width) {
      return _painter->Frame(place, radii, static_cast<float>(borders.left.width), ToColor(borders.left.color));
    }
    float left = WidthOf(borders.left), right = WidthOf(borders.right);
    float top = WidthOf(borders.top), bottom = WidthOf(borders.bottom);
    DrawEdge(borders.top, {place.X, place.Y, place.Width, top});
    // With y growing downward, Top() is the lower edge on the page. Top and bottom take the full
    // width and the sides only the height between them, so no corner is painted twice: in a box 50
    // high with borders of 2, the sides are 46 high.
    DrawEdge(borders.bottom, {place.X, place.Top() - bottom, place.Width, bottom});
    DrawEdge(borders.left, {place.X, place.Y + top, left, place.Height - top - bottom});
    DrawEdge(borders.right, {place.Right() - right, place.Y + top, right, place.Height - top - bottom});
  }

  // Asked for by the same resolved address with which get_image_size and draw_background look it
  // up later.
  void load_image(const char* source, const char* base, bool) override { _pictures.Ask(AddressOf(source, base)); }
  void get_image_size(const char* source, const char* base, litehtml::size& size) override {
    Ref<Texture> picture = _pictures.Find(AddressOf(source, base));
    if (!picture) {
      // Looked up by the source as the tag has it, like KeepRoom stores it. A picture without an
      // announced size gets an empty entry and measures 0 by 0 until it has come.
      size = _announcedSizes[source];
      return;
    }
    size.width = picture->Width();
    size.height = picture->Height();
  }

  // A word ends where a line may: each kana or kanji is one, with the punctuation that clings to it.
  void split_text(const char* text, const std::function<void(const char*)>& onWord,
                  const std::function<void(const char*)>& onSpace) override {
    std::string word;
    auto endWord = [&] {
      if (!word.empty()) onWord(word.c_str());
      word.clear();
    };
    std::string_view rest = text;
    char32_t last = 0;
    for (size_t place = 0; place < rest.size();) {
      // Wrong bytes come back as U+FFFD, so the words handed on are valid UTF-8 even if the text
      // is not.
      char32_t sign = NextSign(rest, place);
      // Each blank or control character ends the word and is handed on by itself; below 0x80, it
      // fits into one char.
      if (sign <= U' ') {
        endWord();
        char space[] = {static_cast<char>(sign), 0};
        onSpace(space);
        continue;
      }
      // The last sign counts only within a word, so the one from before a blank is never compared.
      if (!word.empty() && CanBreakBetween(last, sign)) endWord();
      AppendSign(word, sign);
      last = sign;
    }
    endWord();
  }

  void on_anchor_click(const char* url, const litehtml::element::ptr&) override { _link = AddressOf(url, nullptr); }
  // Resolved against the address so far, so the page may name a relative base. Later links and
  // pictures without a base of their own start from it.
  void set_base_url(const char* url) override { _url = AddressOf(url, nullptr); }
  void get_client_rect(litehtml::position& window) const override {
    window = litehtml::position(0, 0, static_cast<int>(_window.x), static_cast<int>(_window.y));
  }
  // Each clip is pushed as a plain rectangle and taken away by del_clip, so the two must come in
  // pairs.
  void set_clip(const litehtml::position& place, const litehtml::border_radiuses&, bool, bool) override {
    _painter->PushClip(ToRect(place));
  }
  void del_clip() override { _painter->PopClip(); }
  // 96 pixels and 72 points to the inch make 4/3, in line with the resolution of 96 given below.
  // Whole numbers round down: 10 points are 13 pixels.
  int pt_to_px(int points) const override { return points * 4 / 3; }
  int get_default_font_size() const override { return DefaultFontSize; }
  const char* get_default_font_name() const override { return "default"; }
  void get_media_features(litehtml::media_features& media) const override {
    media.type = litehtml::media_type_screen;
    media.width = media.device_width = static_cast<int>(_window.x);
    media.height = media.device_height = static_cast<int>(_window.y);
    media.color = 8;
    media.resolution = 96;
  }
  void get_language(std::string& language, std::string& culture) const override {
    language = "ja";
    culture = "ja-JP";
  }
  void transform_text(std::string& text, litehtml::text_transform transform) override {
    bool isFirst = true;
    // Changes ASCII letters only. The bytes of longer UTF-8 signs are in neither range and pass
    // unchanged, so going byte by byte breaks no sign.
    for (char& c : text) {
      bool isLower = transform == litehtml::text_transform_lowercase;
      bool isUpper = transform == litehtml::text_transform_uppercase ||
                     (transform == litehtml::text_transform_capitalize && isFirst);
      if (isUpper && c >= 'a' && c <= 'z') c = static_cast<char>(c - 'a' + 'A');
      if (isLower && c >= 'A' && c <= 'Z') c = static_cast<char>(c - 'A' + 'a');
      isFirst = false;
    }
  }

  std::shared_ptr<litehtml::element> create_element(const char* tag, const litehtml::string_map& attributes,
                                                    const std::shared_ptr<litehtml::document>& document) override {
    // Noted before the element is made, so the size is known when the layout first asks for it.
    if (std::string_view(tag) == "img") KeepRoom(attributes);
    return MakePageElement(tag, document, _work);
  }

  // A page of the game is text and pictures: its title, style sheets of other files and the shape of the pointer say
  // nothing here.
  void set_caption(const char*) override {}
  void link(const std::shared_ptr<litehtml::document>&, const litehtml::element::ptr&) override {}
  void import_css(std::string&, const std::string&, std::string&) override {}
  void set_cursor(const char*) override {}

private:
  // A picture whose tag names its width and height has that shape before it has come, also at another width.
  void KeepRoom(const litehtml::string_map& attributes) {
    auto numberOf = [&](const char* name) {
      auto found = attributes.find(name);
      // A missing attribute, or one that does not begin with a number, gives 0.
      return found != attributes.end() ? std::clamp(std::atoi(found->second.c_str()), 0, LongestSide) : 0;
    };
    auto source = attributes.find("src");
    litehtml::size size;
    size.width = numberOf("width");
    size.height = numberOf("height");
    // One side alone says nothing about the shape, so both have to be above 0.
    if (source != attributes.end() && size.width > 0 && size.height > 0) _announcedSizes[source->second] = size;
  }

  // In place of a page that is too much work another one says that it cannot be shown.
  template <class F>
  void Try(const F& work) {
    // Each piece of work begins a new count, and so does the page put in its place, which would
    // otherwise start with the count of the one that failed.
    _work.Begin();
    try {
      work();
    } catch (const PageWork::TooMuch&) {
      _work.Begin();
      // The new document replaces the old one for all later calls too. It is laid out at once, as
      // the failure may have come during a layout or a click. A TooMuch thrown here is not caught
      // again, so FailedPage has to stay simple.
      Read(FailedPage);
      Place();
    }
  }
  // The document keeps pointers to this container and to the context, so both have to outlive it.
  void Read(const std::string& html) { _document = litehtml::document::createFromUTF8(html.c_str(), this, &_context); }
  // At least one unit wide, even for a window without width.
  void Place() { _document->render(std::max(1, static_cast<int>(_window.x))); }

  static PageFont& FontOf(litehtml::uint_ptr handle) { return *reinterpret_cast<PageFont*>(handle); }
  // An edge that is not seen takes no room either, so the others reach into its place.
  static float WidthOf(const litehtml::border& border) {
    bool isSeen = border.style != litehtml::border_style_none && border.style != litehtml::border_style_hidden;
    return isSeen ? static_cast<float>(border.width) : 0;
  }

  std::string AddressOf(const char* address, const char* base) const {
    // The base given by the caller wins; if it is null or empty, the address of the page is the
    // start.
    litehtml::url start(base && *base ? std::string(base) : _url);
    return litehtml::resolve(start, litehtml::url(address ? address : "")).string();
  }
  std::string AddressOf(const std::string& address, const std::string& base) const {
    return AddressOf(address.c_str(), base.c_str());
  }

  void DrawEdge(const litehtml::border& border, Rect place) {
    // Leaves out unseen edges and the sides of a box that has no height left between top and
    // bottom. From here on the thickness is above 0, which the division by the dash below needs.
    if (place.Width <= 0 || place.Height <= 0) return;
    Color color = ToColor(border.color);
    bool isDotted = border.style == litehtml::border_style_dotted,
         isDashed = border.style == litehtml::border_style_dashed;
    if (!isDotted && !isDashed) return _painter->Fill(place, color);
    float thickness = static_cast<float>(border.width), dash = isDotted ? thickness : 3 * thickness;
    bool isFlat = place.Width > place.Height;
    float length = isFlat ? place.Width : place.Height;
    // Dashes and gaps are equally long. A dashed edge of length 100 and thickness 2 has dashes of
    // 6 every 12 units: 8 whole steps and one more, which begins at 96 and is cut at 100.
    int count = std::min(MostTiles, static_cast<int>(length / (2 * dash)) + 1);
    for (int i = 0; i < count; i++) {
      float start = static_cast<float>(i) * 2 * dash, end = std::min(start + dash, length);
      _painter->Fill(isFlat ? Rect(place.X + start, place.Y, end - start, place.Height)
                            : Rect(place.X, place.Y + start, place.Width, end - start),
                     color);
    }
  }

  void DrawTiles(const Ref<Texture>& picture, const litehtml::background_paint& background) {
    float width = static_cast<float>(background.image_size.width);
    float height = static_cast<float>(background.image_size.height);
    Rect box = ToRect(background.clip_box);
    float x = static_cast<float>(background.position_x), y = static_cast<float>(background.position_y);
    bool isAcross = background.repeat == litehtml::background_repeat_repeat ||
                    background.repeat == litehtml::background_repeat_repeat_x;
    bool isDown = background.repeat == litehtml::background_repeat_repeat ||
                  background.repeat == litehtml::background_repeat_repeat_y;
    // Moves the start by whole tiles to the last one that begins at or before the edge of the box.
    // With x 30, a box from 5 and tiles of 10, it goes back 3 tiles to 0; a start far to the left
    // moves forward in the same way.
    if (isAcross) x -= std::ceil((x - box.X) / width) * width;
    if (isDown) y -= std::ceil((y - box.Y) / height) * height;
    // Counted from the moved start, so that the last tile reaches the far edge: from 0 to a right
    // edge at 45 it takes 5 tiles of 10. Without repetition there is the one tile at its own
    // place.
    int columns = isAcross ? static_cast<int>(std::ceil((box.Right() - x) / width)) : 1;
    int rows = isDown ? static_cast<int>(std::ceil((box.Top() - y) / height)) : 1;
    // A single loop goes row by row from the top left, so that the limit holds for the whole area
    // rather than for each row.
    for (int i = 0; i < std::min(columns * rows, MostTiles); i++) {
      float column = static_cast<float>(i % columns), row = static_cast<float>(i / columns);
      _painter->Picture(picture, {x + column * width, y + row * height, width, height});
    }
  }

  // Not owned: the source has to outlive the page.
  PictureSource& _pictures;
  std::string _url;
  std::string _link;
  Vec2 _window;
  // Shared with the elements that MakePageElement makes, so it must live as long as the document.
  PageWork _work;
  // Declared before the document, which refers to it.
  litehtml::context _context;
  litehtml::document::ptr _document;
  std::unordered_map<std::string, litehtml::size> _announcedSizes;  // by the source in the tag
  PagePainter* _painter = nullptr;                                  // while it draws
};

HtmlPage::HtmlPage(const std::string& html, const std::string& url, PictureSource& pictures)
    : _container(std::make_unique<Container>(html, url, pictures)) {}
// Defined here, where Container is complete, as the unique_ptr needs it to delete one.
HtmlPage::~HtmlPage() = default;

void HtmlPage::Arrange(Vec2 window) { _container->Arrange(window); }
float HtmlPage::Height() const { return _container->Height(); }
void HtmlPage::Draw(UiMesh& mesh, float top, float bottom, float scale) { _container->Draw(mesh, top, bottom, scale); }
std::string HtmlPage::LinkAt(Vec2 place) { return _container->LinkAt(place); }

}  // namespace engine::detail
