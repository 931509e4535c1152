#include "engine/text/TextLayout.h"

#include <gtest/gtest.h>

#include "engine/text/Font.h"
#include "engine/text/TextShape.h"
#include "engine/text/Utf16.h"

namespace engine {
namespace {

constexpr float Size = 10;

TextLayout Place(std::string_view text, float width, TextAlign align = TextAlign::UpperLeft, bool wrap = true) {
  detail::TextFrame frame{Size, 2, align, Rect(0, 0, width, 100), wrap};
  return detail::PlaceText(detail::ShapeText(text, true, Font::Default()->Faces()), frame);
}

// The lines with "|" between them.
std::string Broken(std::string_view text, int characters) {
  TextLayout layout = Place(text, static_cast<float>(characters) * Size);
  std::string result;
  for (size_t i = 0; i < layout.Lines.size(); i++) {
    int first = layout.Lines[i].First;
    // First counts 16-bit units while the text is UTF-8, so both length and parts are taken in
    // UTF-16. The tags of the markup therefore appear in the result.
    int end = i + 1 < layout.Lines.size() ? layout.Lines[i + 1].First : Utf16Length(text);
    result += (i > 0 ? "|" : "") + Utf16Sub(text, first, end - first);
  }
  return result;
}

TEST(TextLayout, BreaksLinesAsJapaneseReadersExpect) {
  struct Case {
    const char* Text;
    int Characters;  // that fit on a line
    const char* Lines;
  };
  // In the second text 。 is the fifth letter but may not start a line, so 札 goes down with it.
  // Blanks may hang over the edge, as after 札を. A word that is too long for a line is cut where it
  // is full, and a width of 0 still takes one letter for each line.
  for (const Case& c : std::vector<Case>{
           {"魔法の札を集めよう", 4, "魔法の札|を集めよ|う"},
           {"魔法の札。集めよう", 4, "魔法の|札。集め|よう"},
           {"あいう）」。えお", 4, "あい|う）」。|えお"},
           {"まほうしょ", 3, "まほう|しょ"},
           {"ゲットしちゃった", 3, "ゲット|し|ちゃっ|た"},
           {"レアカード", 3, "レア|カード"},
           {"これは「札」だ", 4, "これは|「札」だ"},
           {"そうか……ね", 4, "そうか|……ね"},
           {"この Home へ", 4, "この |Home |へ"},
           {"残り1,204個", 3, "残り|1,204|個"},
           {"It’s Wi-Fi", 3, "It’s |Wi-Fi"},
           {"Communication", 4, "Commu|nication"},
           {"。。。。。。", 4, "。。。。|。。"},
           {"札\n\n札", 4, "札\n|\n|札"},
           {"札を　　　　　引く", 4, "札を　　　　　|引く"},
           {"あい<color=red>う。</color>え", 3, "あい<color=red>|う。</color>え"},
           {"𠮷野家𠮷", 3, "𠮷野家|𠮷"},
           {"か\u3099か\u3099か\u3099", 2, "か\u3099か\u3099|か\u3099"},
           {"", 4, ""},
           {"広い", 0, "広|い"},
       }) {
    EXPECT_EQ(Broken(c.Text, c.Characters), c.Lines);
  }
}

TEST(TextLayout, CountsCharactersIn16BitUnits) {
  TextLayout layout = Place("𠮷<size=20>a</size>\n札", 100);
  // 2 for the surrogate pair, 9 and 7 for the tags around a, 1 each for a, the line break and 札,
  // and 1 for the end: 22. So a is at 11, the break at 19 and 札 at 20.
  ASSERT_EQ(layout.Characters.size(), 2 + 9 + 1 + 7 + 1 + 1 + 1u);
  EXPECT_EQ(layout.Characters[0].Advance, Size);
  EXPECT_EQ(layout.Characters[1].Advance, 0);
  EXPECT_EQ(layout.Characters[2].Advance, 0);
  EXPECT_FLOAT_EQ(layout.Characters[11].Advance, Font::Default()->Advance('a', 20));
  EXPECT_EQ(layout.Lines[1].First, 20);
  EXPECT_EQ(layout.Characters[20].Left, 0);
  EXPECT_EQ(layout.Characters[21].Left, Size);
  EXPECT_EQ(layout.LineOf(19), 0);
  EXPECT_EQ(layout.LineOf(20), 1);
}

TEST(TextLayout, AlignsInItsRectangle) {
  // The first line is 30 wide, which leaves 70 to its left when right-aligned and 35 when centred.
  // Two lines are 40 high: their top is at 100, 70 or 40.
  for (auto [align, left, top] : std::vector<std::tuple<TextAlign, float, float>>{
           {TextAlign::UpperLeft, 0, 100},
           {TextAlign::UpperCenter, 35, 100},
           {TextAlign::MiddleRight, 70, 70},
           {TextAlign::LowerLeft, 0, 40},
           {TextAlign::LowerRight, 70, 40},
       }) {
    TextLayout layout = Place("三文字\n札", 100, align);
    EXPECT_FLOAT_EQ(layout.Lines[0].Left, left) << NameOf(align);
    EXPECT_FLOAT_EQ(layout.Lines[0].Top, top) << NameOf(align);
    EXPECT_FLOAT_EQ(layout.Lines[1].Top, top - 20) << NameOf(align);
  }
}

TEST(TextLayout, TheLargestLettersMakeTheHeightOfALine) {
  TextLayout layout = Place("小<size=30>大</size>小\n<size=5>\n小</size>", 1000);
  ASSERT_EQ(layout.Lines.size(), 3u);
  // 大 at 30 makes 60. The second line holds just a tag and a line break of size 5, which makes 10,
  // as does the small letter in the third.
  EXPECT_EQ(layout.Lines[0].Height, 60);
  EXPECT_EQ(layout.Lines[1].Height, 10);
  EXPECT_EQ(layout.Lines[2].Height, 10);
}

TEST(TextLayout, AWidthThatWasMeasuredHoldsTheText) {
  for (const char* text : {"魔法 AVATAR 1,204", "HP 1,320 / 2,000", "い！？ To, W. fi"}) {
    // Measured without wrapping, so the width of 0 plays no part here. Below, the text wraps at
    // exactly this width, where rounding alone could break it but for the small allowance in the
    // limit.
    float width = detail::SizeOf(Place(text, 0, TextAlign::UpperLeft, false)).x;
    EXPECT_EQ(Place(text, width).Lines.size(), 1u) << text;
  }
}

}  // namespace
}  // namespace engine
