/*
 * Covers both sides of the first unit border, fractions and the largest unit.
 */
#include "game/boot/ReadableSize.h"

#include <gtest/gtest.h>

TEST(ReadableSizeTest, TakesTheLargestUnitWithThreeDecimals) {
  struct Case {
    int64_t Bytes;
    std::string Text;
  };
  // 1234567890 shrinks to 1177 in two divisions, and 1177 / 1024 rounds to 1.149.
  const Case cases[] = {{0, "0 B"},          {1023, "1023 B"},         {1024, "1 KB"},     {1536, "1.5 KB"},
                        {52428800, "50 MB"}, {1234567890, "1.149 GB"}, {1ll << 60, "1 EB"}};
  for (const Case& one : cases) EXPECT_EQ(ReadableSize(one.Bytes), one.Text);
}
