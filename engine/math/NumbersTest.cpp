/*
 * Checks clamping, rounding and both directions of number text, mostly with tables of edge cases.
 * Each text is read as a float and as an int, since many fit only one of them.
 */
#include "engine/math/Numbers.h"

#include <gtest/gtest.h>

#include <limits>

using namespace engine;

namespace {
constexpr float Infinite = std::numeric_limits<float>::infinity();
constexpr float NotANumber = std::numeric_limits<float>::quiet_NaN();
}  // namespace

TEST(Numbers, ClampsToTheLowerBoundWhenTheBoundsCross) {
  EXPECT_EQ(Clamp(5, 0, 3), 3);
  EXPECT_EQ(Clamp(-5, 0, 3), 0);
  // The upper bound first cuts 5 to 1, then the lower one lifts it to 3.
  EXPECT_EQ(Clamp(5, 3, 1), 3);
  EXPECT_EQ(Clamp(0.5f, 0, 1), 0.5f);
}

TEST(Numbers, CutsAndRounds) {
  struct Case {
    double Value;
    int Cut;
  };
  // The limits are open and lie one beyond the int range, so fractions that cut to the largest or
  // least int still count. The least int is written as a subtraction because 2147483648 is no int
  // literal.
  for (auto [value, cut] :
       {Case{1.9, 1}, Case{-1.9, -1}, Case{2147483647.5, 2147483647}, Case{-2147483648.5, -2147483647 - 1},
        Case{2147483648.0, 0}, Case{-2147483649.0, 0}, Case{NotANumber, 0}, Case{Infinite, 0}, Case{-Infinite, 0}}) {
    EXPECT_EQ(ToInt(value), cut) << value;
  }
  EXPECT_EQ(RoundEven(0.5f), 0);
  EXPECT_EQ(RoundEven(1.5f), 2);
  EXPECT_EQ(RoundEven(-2.5), -2);
  EXPECT_EQ(RoundEven(2.51), 3);
}

TEST(Numbers, WritesSevenDigits) {
  struct Case {
    float Value;
    const char* Text;
  };
  // 9999999.5f is already 10000000 as a float: the single digit 1 is left after trimming and gets
  // seven zeros.
  for (auto& [value, text] : {Case{0, "0"}, Case{-0.0f, "0"}, Case{1.5f, "1.5"}, Case{0.1f, "0.1"}, Case{100, "100"},
                              Case{-2.25f, "-2.25"}, Case{1 / 3.0f, "0.3333333"}, Case{12345678, "12345680"},
                              Case{9999999.5f, "10000000"}, Case{0.00012f, "0.00012"}, Case{123.4567f, "123.4567"},
                              Case{NotANumber, "NaN"}, Case{-Infinite, "-Infinity"}}) {
    EXPECT_EQ(ToText(value), text);
  }
}

TEST(Numbers, ReadsWholeTextsOnly) {
  struct Case {
    const char* Text;
    std::optional<float> Float;
    std::optional<int> Int;
  };
  // "nan", "inf" and "0x10" contain letters that ParseFloat refuses before reading. 3000000000
  // exceeds an int but not a float.
  for (auto& [text, fraction, whole] :
       {Case{"12", 12, 12}, Case{" -7\t", -7, -7}, Case{"+7", 7, 7}, Case{"1.5", 1.5f, {}}, Case{".5", 0.5f, {}},
        Case{"-1e2", -100, {}}, Case{"", {}, {}}, Case{" ", {}, {}}, Case{"+-1", {}, {}}, Case{"1 2", {}, {}},
        Case{"12x", {}, {}}, Case{"1,5", {}, {}}, Case{"nan", {}, {}}, Case{"inf", {}, {}}, Case{"0x10", {}, {}},
        Case{"3000000000", 3e9f, {}}, Case{"1e60", {}, {}}, Case{"1e-60", 0, {}}}) {
    EXPECT_EQ(ParseFloat(text), fraction) << text;
    EXPECT_EQ(ParseInt(text), whole) << text;
  }
}
