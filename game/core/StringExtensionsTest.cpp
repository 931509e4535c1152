/*
 * Pins down the text helpers at their edges: characters of two UTF-16 units, empty input,
 * neighbouring matches and values that are refused.
 */
#include "game/core/StringExtensions.h"

#include <gtest/gtest.h>

namespace {

// The emoji counts as two: "a😀b" has 4 units and is cut at 3, just behind the emoji, and "あ😀" has
// 3.
TEST(StringExtensionsTest, LengthsAreIn16BitUnits) {
  EXPECT_EQ(StringExtensions::ReplaceOverLength("あいうえお", 5), "あいうえお");
  EXPECT_EQ(StringExtensions::ReplaceOverLength("あいうえお", 3), "あいう...");
  EXPECT_EQ(StringExtensions::ReplaceOverLength("a😀b", 3), "a😀...");
  EXPECT_TRUE(StringExtensions::Range("あ😀", 3));
  EXPECT_FALSE(StringExtensions::Range("あ😀", 2));
  EXPECT_FALSE(StringExtensions::Range("", 3));
  EXPECT_TRUE(StringExtensions::Range("", 3, 0));
}

TEST(StringExtensionsTest, ReplacesAndSplits) {
  EXPECT_EQ(StringExtensions::Replace("aXXbX", "X", "--"), "a----b--");
  // An empty search text changes nothing.
  EXPECT_EQ(StringExtensions::Replace("abc", "", "-"), "abc");
  // One after another: what the first leaves joined is there for the second.
  EXPECT_EQ(StringExtensions::ReplaceEmpty("a-b+-c", {"-", "b+c"}), "a");
  EXPECT_EQ(StringExtensions::Split("a//b", '/'), (std::vector<std::string>{"a", "", "b"}));
  EXPECT_EQ(StringExtensions::Split("", '/'), std::vector<std::string>{""});
}

TEST(StringExtensionsTest, TrimsSingleCharacters) {
  // The space between the two letters stays, as trimming stops at the first character that is not
  // listed.
  EXPECT_EQ(StringExtensions::Trim("　、 あ い、　", {"　", "、", " "}), "あ い");
  EXPECT_EQ(StringExtensions::TrimStart("xxaxx", {"x"}), "axx");
  EXPECT_EQ(StringExtensions::TrimEnd("xxaxx", {"x"}), "xxa");
  // Refused for its length, although the text does begin and end with it.
  EXPECT_THROW(StringExtensions::Trim("abab", {"ab"}), std::invalid_argument);
}

}  // namespace
