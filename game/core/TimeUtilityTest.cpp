/*
 * Checks the time, Unix time, short number and rounding helpers with fixed values, so no result
 * depends on the current time.
 */
#include "game/core/TimeUtility.h"

#include <gtest/gtest.h>

#include "game/core/MetricPrefixUtility.h"
#include "game/core/RoundUtility.h"
#include "game/core/UnixTimeUtility.h"

namespace {

using engine::DateTime;
using engine::TimeSpan;

TEST(TimeUtilityTest, RemainingTime) {
  const std::pair<TimeSpan, const char*> cases[] = {
      {TimeSpan(0, 26, 3, 4, 900), "26:03:04"}, {TimeSpan(0, 0, 5), "00:00:05"},
      {TimeSpan(125, 0, 0), "125:00:00"},       {TimeSpan(), "00:00:00"},
      {TimeSpan(0, 0, -5), "00:00:00"},
  };
  for (auto& [span, text] : cases) EXPECT_EQ(TimeUtility::ConvertToRemainingTime(span), text);
  DateTime noon(2024, 1, 1, 12);
  EXPECT_TRUE(TimeUtility::IsBetween(noon, noon, noon));
  EXPECT_FALSE(TimeUtility::IsBetween(noon, noon + TimeSpan(0, 0, 1), noon + TimeSpan(1, 0, 0)));
}

// The time lies 1.9 seconds after the epoch: whole seconds give 1, milliseconds 1 * 1000 + 900.
// Its local form is the same instant and must give the same number. On the way back 1999
// milliseconds become one second.
TEST(TimeUtilityTest, UnixTimes) {
  DateTime time = DateTime::Utc(1970, 1, 1, 0, 0, 1, 900);
  EXPECT_EQ(UnixTimeUtility::Second::FromDateTime(time), 1);
  EXPECT_EQ(UnixTimeUtility::MilliSecond::FromDateTime(time), 1900);
  EXPECT_EQ(UnixTimeUtility::Second::FromDateTime(time.ToLocal()), 1);
  EXPECT_EQ(UnixTimeUtility::Second::FromUnixTime(1700000000), DateTime::Utc(2023, 11, 14, 22, 13, 20));
  EXPECT_FALSE(UnixTimeUtility::Second::FromUnixTime(0).IsUtc());
  EXPECT_EQ(UnixTimeUtility::MilliSecond::FromUnixTime(1999), DateTime::Utc(1970, 1, 1, 0, 0, 1));
}

// The shortening starts above a million and not at it: 1000000 stays whole and 1000001 becomes
// "1000K". The same holds for "M" above a thousand million. The digits are cut, and negative
// numbers stay whole.
TEST(MetricPrefixUtilityTest, ShortNumbers) {
  const std::pair<int, const char*> cases[] = {
      {999999, "999999"},       {1000000, "1000000"},  {1000001, "1000K"}, {1234567, "1234K"},
      {1000000000, "1000000K"}, {1234567890, "1234M"}, {0, "0"},           {-1234567, "-1234567"},
  };
  for (auto& [value, text] : cases) EXPECT_EQ(MetricPrefixUtility::Convert(value), text);
}

TEST(RoundUtilityTest, CutsTowardZero) {
  EXPECT_FLOAT_EQ(RoundUtility::ToRoundDown(1.239f, 2), 1.23f);
  // Rounding down to the next lower number would give -1.24 here.
  EXPECT_FLOAT_EQ(RoundUtility::ToRoundDown(-1.239f, 2), -1.23f);
}

}  // namespace
