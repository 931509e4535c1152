/*
 * Checks both directions of the colour text, with short forms compared to their long ones.
 */
#include "engine/math/Color.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Color, ReadsAndWritesHexadecimalDigits) {
  EXPECT_EQ(ParseColor("#ff8800"), Color(1, 136 / 255.0f, 0));
  EXPECT_EQ(ParseColor("#FF880033"), Color(1, 136 / 255.0f, 0, 0.2f));
  EXPECT_EQ(ParseColor("#f80"), ParseColor("#ff8800"));
  EXPECT_EQ(ParseColor("#F803"), ParseColor("#ff880033"));
  EXPECT_EQ(ParseColor("red"), Color(1, 0, 0));
  // Among them are lengths between the accepted ones, a digit too many, a sign and digits without
  // "#".
  for (const char* wrong :
       {"", "#", "#ff", "#ff880", "#f8z", "#ff88zz", "#ff8800112", "ff8800", "reddish", "#-f8800"}) {
    EXPECT_FALSE(ParseColor(wrong)) << wrong;
  }
  EXPECT_EQ(ColorHex({1, 136 / 255.0f, 0, 0.2f}), "FF880033");
  // 0.5 * 255 is 127.5, which goes to the even 128, or 80.
  EXPECT_EQ(ColorHex({7, -1, 0.5f, 1}), "FF0080FF");
}
