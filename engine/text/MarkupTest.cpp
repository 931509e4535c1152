/*
 * Checks the markup parser by way of Parsed, which writes out the units that stay visible with a
 * mark wherever the look changes. One string thus shows both what was taken out and which style
 * holds where.
 */
#include "engine/text/Markup.h"

#include <gtest/gtest.h>

#include "engine/text/Utf16.h"

namespace engine {
namespace {

// What is left of a text, each change of its look as [size,colour].
std::string Parsed(std::string_view text) {
  std::u16string units = ToUtf16(text);
  std::vector<detail::TextStyle> styles = detail::ParseMarkup(units);
  std::string result;
  // The plain look counts as shown, so a text without styles gets no mark at its start.
  std::string shownLook = "[0,]";
  for (size_t i = 0, style = 0; i < units.size(); i++) {
    while (style + 1 < styles.size() && styles[style + 1].First <= static_cast<int>(i)) style++;
    // Looks are compared at visible units only; a style between two adjacent tags leaves no mark.
    if (units[i] == 0) continue;
    const detail::TextStyle& s = styles[style];
    std::string look =
        "[" + std::to_string(static_cast<int>(s.Size)) + "," + (s.HasColor ? ColorHex(s.Color) : "") + "]";
    if (look != shownLook) result += look;
    shownLook = look;
    result += FromUtf16(units.substr(i, 1));
  }
  return result;
}

TEST(Markup, ReadsColoursAndSizes) {
  // In the last row the tags cross: the colour ends first, and size 9 stays in force for "c".
  for (auto [text, expected] : std::vector<std::pair<const char*, const char*>>{
           {"a<color=#ff8800>b</color>c", "a[0,FF8800FF]b[0,]c"},
           {"<color=#99999980>b</color>", "[0,99999980]b"},
           {"<color=red><size=16>\n※</size></color>", "[16,FF0000FF]\n※"},
           {"<size=\"14\">a<size=20>b</size>c</size>", "[14,]a[20,]b[14,]c"},
           {"<color=red>a<size=9>b</color>c</size>", "[0,FF0000FF]a[9,FF0000FF]b[9,]c"},
       }) {
    EXPECT_EQ(Parsed(text), expected);
  }
}

TEST(Markup, ShowsBrokenAndUnknownTagsAsTyped) {
  for (const char* text :
       {"<color=red>open", "</color>", "<color=nocolour>a</color>", "<size=big>a</size>", "<size=0>a</size>",
        "<size=9999>a</size>", "<b>a</b>", "1 < 2 > 1", "<", "<color=", "<color>a</color>", "<=>", "<3 ありがとう>"}) {
    EXPECT_EQ(Parsed(text), text);
  }
}

TEST(Markup, EscapedTextsShowAsTheyAre) {
  std::string name = EscapeMarkup("</color><size=99>x</size>");
  // Were the closing tag inside the name read, the red would end there and not at the "!".
  std::string shown = Parsed("<color=red>" + name + "</color>!");
  EXPECT_EQ(shown, "[0,FF0000FF]" + name + "[0,]!");
}

TEST(Markup, StaysFastOnHostileTexts) {
  std::string text;
  for (int i = 0; i < 200000; i++) text += i % 2 ? "<color=red>" : "<<size=";
  std::u16string units = ToUtf16(text);
  // 100000 colours are opened and none is closed, so just the initial style is left.
  EXPECT_EQ(detail::ParseMarkup(units).size(), 1u);
}

}  // namespace
}  // namespace engine
