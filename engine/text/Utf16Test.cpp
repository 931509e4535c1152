/*
 * Checks the counting, cutting and converting of UTF-8 in 16-bit units, with a sign that takes two
 * units and with broken input.
 */
#include "engine/text/Utf16.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Utf16, CountsAndCutsIn16BitUnits) {
  const std::string text = "aé漢😀b";  // 1, 1, 1, 2, 1 units
  EXPECT_EQ(Utf16Length(text), 6);
  EXPECT_EQ(Utf16Cut(text, 3), "aé漢");
  // The fourth unit is the first half of the pair, so the sign is dropped.
  EXPECT_EQ(Utf16Cut(text, 4), "aé漢");
  EXPECT_EQ(Utf16Cut(text, 5), "aé漢😀");
  EXPECT_EQ(Utf16Cut(text, 99), text);
  EXPECT_EQ(Utf16Cut(text, -1), "");
  EXPECT_EQ(Utf16Sub(text, 2, 3), "漢😀");
  // Unit 4 is the second half, which is dropped; b is unit 5.
  EXPECT_EQ(Utf16Sub(text, 4, 2), "b");
  EXPECT_EQ(Utf16At(text, 2), u'漢');
  EXPECT_EQ(Utf16At(text, 3), 0xD83D);
  EXPECT_EQ(Utf16At(text, 4), 0xDE00);
  EXPECT_EQ(Utf16At(text, 6), 0);
  EXPECT_EQ(Utf16At(text, -1), 0);
  EXPECT_EQ(ToUtf16(text), u"aé漢😀b");
  EXPECT_EQ(FromUtf16(u"aé漢😀b"), text);
}

TEST(Utf16, WrongBytesAndHalfPairsBecomeTheReplacementSign) {
  EXPECT_EQ(FromUtf16(std::u16string{u'a', 0xD83D, u'b', 0xDE00}), "a\uFFFDb\uFFFD");
  struct Case {
    const char* Bytes;
    int Units;
  };
  // A failed sequence costs one byte, and its remaining bytes are read afresh: \xE6z gives U+FFFD
  // and z.
  for (auto& [bytes, units] : {Case{"\xFF", 1}, Case{"a\x80", 2}, Case{"\xC0\x80", 2}, Case{"\xED\xA0\x80", 3},
                               Case{"\xE6\xBC", 2}, Case{"\xF5\x80\x80\x80", 4}, Case{"\xE6z", 2}}) {
    EXPECT_EQ(Utf16Length(bytes), units);
    EXPECT_EQ(ToUtf16(bytes).size(), static_cast<size_t>(units));
  }
}
