/*
 * Checks finding and replacing on Japanese texts, a broken byte, groups that catch nothing and a
 * pattern that backtracks without end.
 */
#include "engine/text/Pattern.h"

#include <gtest/gtest.h>

#include <stdexcept>

using namespace engine;

TEST(Pattern, MatchesAsJapaneseTextsNeedIt) {
  struct Case {
    const char *Text, *Pattern;
    bool Matches;
  };
  for (auto& [text, pattern, matches] :
       {Case{"12345678", "^[0-9]{8}$", true}, Case{"１２３４５６７８", "^[0-9]{8}$", false},
        Case{"12345678\n", "^[0-9]{8}$", false}, Case{"icon--r", "(--r$)|(--Rpart--)", true},
        Case{"かなカナ漢字ー", "^\\w+$", true}, Case{"か な", "^\\w+$", false}, Case{"　", "^\\s$", true},
        Case{"漢", "^.$", true}, Case{"a\xFF", "a", true}}) {
    EXPECT_EQ(RegexMatch(text, pattern), matches) << text << " " << pattern;
  }
  EXPECT_THROW(RegexMatch("a", "(a"), std::invalid_argument);
}

TEST(Pattern, FindsGroupsAndReplacesEveryMatch) {
  // The "(x)?" takes no part, yet leaves an empty last entry.
  EXPECT_EQ(RegexFind("鍵=値; b=2", "(\\w+)=(\\w+)(x)?"), (std::vector<std::string>{"鍵=値", "鍵", "値", ""}));
  EXPECT_TRUE(RegexFind("abc", "[0-9]").empty());
  EXPECT_EQ(RegexReplace("　 a b　\n", "^\\s+|\\s+\\z", ""), "a b");
  // Five line breaks become three; the three at the end are too few to match.
  EXPECT_EQ(RegexReplace("a\n\n\n\n\nb\n\n\n", "\n{4,}", "\n\n\n"), "a\n\n\nb\n\n\n");
  // The result outgrows the first buffer, which forces the second try.
  EXPECT_EQ(RegexReplace("aaa", "a", "$1漢字漢字"), "$1漢字漢字$1漢字漢字$1漢字漢字");
  EXPECT_EQ(RegexReplace("", "^", "x"), "x");
}

TEST(Pattern, GivesUpOnPatternsThatNeverEnd) {
  // The nested repeats can split the letters in exponentially many ways, and the "!" defeats each;
  // the step limit ends the search.
  EXPECT_FALSE(RegexMatch("aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa!", "^(a+)+$"));
}
