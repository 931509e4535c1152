#include "engine/text/page/HtmlPage.h"

#include <gtest/gtest.h>

#include <random>

#include "engine/text/page/PageStyle.h"
#include "engine/text/page/TameHtml.h"
#include "engine/ui/UiMesh.h"

namespace engine::detail {
namespace {

class NoPictures : public PictureSource {
public:
  void Ask(const std::string& url) override { Asked.push_back(url); }
  Ref<Texture> Find(const std::string&) const override { return {}; }
  std::vector<std::string> Asked;
};

float HeightOf(const std::string& html, float width) {
  NoPictures pictures;
  HtmlPage page("<body style='margin:0;line-height:20px'>" + html, "", pictures);
  page.Arrange({width, 1});
  return page.Height();
}

TEST(HtmlPage, BreaksLinesAsLabelsDo) {
  // Each of the nine characters is 16 wide, so a width of 144 holds them in one line, and 128
  // pushes the ninth into a second.
  EXPECT_EQ(HeightOf("魔法の札を集めよう", 16 * 9), 20);
  EXPECT_EQ(HeightOf("魔法の札を集めよう", 16 * 8), 40);
  EXPECT_EQ(HeightOf("魔法の札。", 16 * 4), 40);  // not the full stop alone
  // The paragraph fills the width with its four characters, and the text after it starts a line of
  // its own: 2 * 20 = 40.
  EXPECT_EQ(HeightOf("<p style='margin:0'>魔法の札</p>Home", 16 * 4), 40);
}

TEST(HtmlPage, FindsLinksAndPictures) {
  NoPictures pictures;
  // The link is a block 50 high at the top, so the place at y = 10 hits it and the one at y = 100
  // lies below it.
  HtmlPage page("<body style='margin:0'><a href='/help?a=1' style='display:block;height:50px'>x</a><img src=a.png>",
                "https://example.com/news/page.html", pictures);
  page.Arrange({300, 300});
  // A leading slash replaces the whole path of the page's address and keeps the query; without
  // one, as for the picture, only page.html is replaced.
  EXPECT_EQ(page.LinkAt({10, 10}), "https://example.com/help?a=1");
  EXPECT_EQ(page.LinkAt({10, 100}), "");
  EXPECT_EQ(pictures.Asked, std::vector<std::string>{"https://example.com/news/a.png"});
}

TEST(HtmlPage, KeepsRoomForPicturesThatNameTheirSize) {
  struct Case {
    const char* Attributes;
    float Height;
  };
  // The class stretches the picture to the full 600. A named size of 300 x 90 then gives the
  // ratio, and the height becomes 90 * 600 / 300 = 180. A negative width or no size at all leaves
  // no ratio, and with no texture either the height is 0.
  for (const Case& test : {Case{"width=300 height=90 style='display:block'", 90},
                           {"width=300 height=90 class=wide", 180},
                           {"width=-5 height=90 class=wide", 0},
                           {"class=wide", 0}}) {
    const std::string style = "<style>.wide{display:block;width:100%;height:auto}</style>";
    EXPECT_EQ(HeightOf(style + "<img src=a.png " + test.Attributes + ">", 600), test.Height) << test.Attributes;
  }
}

TEST(HtmlPage, LeavesOutScriptsAndBottomlessTags) {
  // A script ends at its own closing tag, in either case of letters and with a space before the
  // bracket, not at other tags or quotes inside it. A comment stays as it is.
  EXPECT_EQ(TameHtml("a<script>if (a</b>) \"</div>\"</SCRIPT >b<!-- <b> -->"), "ab<!-- <b> -->");
  EXPECT_EQ(TameHtml("1 < 2 <"), "1 < 2 <");
  std::string deep;
  // A tag has 15 characters, so 5000 make 75000, and fewer than 2000 left means that 133 at most
  // have stayed. The bracket in the quoted title must not count as the end of the tag.
  for (int i = 0; i < 5000; i++) deep += "<div title='>'>";
  EXPECT_LT(TameHtml(deep).size(), 2000u);
  EXPECT_EQ(HeightOf(deep + "x", 100), 20);
}

// Each of them kept the library busy for seconds, some for hours.
TEST(HtmlPage, GivesUpOnPagesThatWouldNeverEnd) {
  auto times = [](int count, const std::string& text) {
    std::string all;
    while (count-- > 0) all += text;
    return all;
  };
  NoPictures pictures;
  // The height to expect is measured on FailedPage alone, without the body that HeightOf adds,
  // since giving up replaces the page as a whole.
  HtmlPage failed(FailedPage, "", pictures);
  failed.Arrange({300, 1});
  // At a doubling for each table, 30 nested ones come to about a billion placings, and 8 still go
  // 256 times over 250 paragraphs. The last page tries a selector of 30 parts on 90 nested blocks,
  // which can be matched in a vast number of ways.
  for (const std::string& page : {times(30, "<table><tr><td>") + "x", times(30, "<div style='display:table'>") + "x",
                                  times(8, "<table><tr><td>") + times(250, "<p>利用規約をお読みください。</p>"),
                                  "<style>" + times(30, "div ") + "{color:red}</style>" + times(90, "<div>") + "x"}) {
    EXPECT_EQ(HeightOf(page, 300), failed.Height()) << page.substr(0, 50);
  }
  EXPECT_EQ(TameHtml("<style>" + times(8000, "a ") + "{}</style>b"), "b");
  const std::string terms = times(160000, "星");
  // The character takes three bytes in UTF-8: 480000 bytes pass unchanged, and twice as many give
  // the failed page.
  EXPECT_EQ(TameHtml(terms), terms);
  EXPECT_EQ(TameHtml(terms + terms), FailedPage);
  // A list of short selectors with a long data address in the rule must pass untouched, so length
  // inside the braces does not count against a style.
  const std::string plain = "<style>p,a b{background:url(data:image/png;base64," + times(300, "A") + ")}</style>b";
  EXPECT_EQ(TameHtml(plain), plain);
}

// Nothing is compared here: the test passes if no page crashes, throws or hangs. The seed alone
// decides the changes, so a page that fails can be made again from its number.
TEST(HtmlPage, SurvivesBrokenPages) {
  const std::string whole =
      "<style>.a:not(b) > c{border:1px dashed red;border-radius:5px}</style><h1>利用規約</h1><ol><li>一<li>二</ol>"
      "<table border=1><tr><td colspan=2>金貨<td align=right>1,204</table><div class=a style='float:left;width:50%;"
      "overflow:hidden;background:url(x) repeat'><a href='https://example.com/'>札</a></div>";
  const char* const parts[] = {"<table>",
                               "</table>",
                               "<td colspan=99999999>",
                               "<div style='position:fixed'>",
                               "</div>",
                               "<li>",
                               "<p style='font-size:9999999px'>",
                               "\"",
                               "&#xD800;",
                               "\xFF\xFE",
                               "<style>*{",
                               "}",
                               "99999999999%",
                               "<b>",
                               "<img width=-5 height=9999999>",
                               ">"};
  NoPictures pictures;
  for (unsigned seed = 0; seed < 500; seed++) {
    std::mt19937 random(seed);
    std::string html = whole;
    for (unsigned changes = random() % 20; changes > 0; changes--) {
      // The place may be the very end, where both erase and insert are still allowed; one further
      // and they would throw.
      size_t at = random() % (html.size() + 1);
      switch (random() % 3) {
        case 0:
          html.erase(at, random() % 30);
          break;
        case 1:
          html.insert(at, html.substr(random() % (html.size() + 1), random() % 100));
          break;
        default:
          html.insert(at, parts[random() % std::size(parts)]);
      }
    }
    HtmlPage page(html, "https://example.com/", pictures);
    // The width runs from 0 to 599, so a window with no width at all is tried too.
    page.Arrange({static_cast<float>(random() % 600), 300});
    UiMesh mesh;
    page.Draw(mesh, 0, 600, 1);
    page.LinkAt({static_cast<float>(random() % 600), static_cast<float>(random() % 600)});
  }
}

}  // namespace
}  // namespace engine::detail
