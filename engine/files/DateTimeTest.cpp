/*
 * Tests DateTime's parsing, formatting, clock changes, limits and replaceable clock, and the parts
 * and totals of TimeSpan. Tests whose results depend on the device's zone hold a TimeZone object,
 * which sets TZ for the process until the end of the test.
 */
#include "engine/files/DateTime.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

using namespace engine;

namespace {

class TimeZone {
public:
  explicit TimeZone(const char* zone) {
    setenv("TZ", zone, 1);
    // The C library has to read TZ again, since localtime_r need not do so by itself.
    tzset();
  }
  ~TimeZone() {
    unsetenv("TZ");
    tzset();
  }
};

constexpr const char* Pattern = "yyyy-MM-dd HH:mm:ss";

}  // namespace

TEST(DateTime, ReadsTheFormsOfTheServer) {
  // POSIX counts zones west of UTC, so "JST-9" is 9 hours ahead.
  TimeZone japan("JST-9");
  struct Case {
    const char *Text, *Expected;
  };
  for (auto& [text, expected] : {
           // Texts without a zone keep their time, those with one move to Japan's: 18:04:09Z turns
           // into 03:04:09 of the next day. The last case would pass into the year 10000 and stops
           // at the last moment instead.
           Case{"2021-03-05", "2021-03-05 00:00:00"},
           {"2021/03/05 18:04", "2021-03-05 18:04:00"},
           {" 2021-3-5 8:04:09 ", "2021-03-05 08:04:09"},
           {"2021/03", "2021-03-01 00:00:00"},
           {"2021-03-05T18:04:09.123", "2021-03-05 18:04:09"},
           {"2021-03-05T18:04:09Z", "2021-03-06 03:04:09"},
           {"2021-03-05T18:04:09.1234567+09:00", "2021-03-05 18:04:09"},
           {"2021-03-05 18:04:09 -0130", "2021-03-06 04:34:09"},
           {"2024-02-29", "2024-02-29 00:00:00"},
           {"0001-01-01 00:00:00", "0001-01-01 00:00:00"},
           {"9999-12-31T23:59:59Z", "9999-12-31 23:59:59"},
       }) {
    auto date = DateTime::Parse(text);
    ASSERT_TRUE(date) << text;
    EXPECT_EQ(date->Format(Pattern), expected) << text;
  }
  // Besides impossible dates, these are mixed separators, an hour without minutes, signs left over
  // at the end, a zone hour of one digit and one above 23.
  for (const char* wrong :
       {"", " ", "abc", "2021", "2021-13-01", "2021-02-29", "2021-00-01", "2021-01-00", "0000-01-01", "2021-03/05",
        "2021-03-05 25:00", "2021-03-05 18", "2021-03-05 18:60", "2021-03-05x", "2021-03-05 18:04:09 +9x",
        "2021-03-05 18:04+99", "99999-01-01", "-2021-01-01"}) {
    EXPECT_FALSE(DateTime::Parse(wrong)) << wrong;
  }
}

TEST(DateTime, FormatsWithJapaneseWeekdays) {
  DateTime friday(2021, 3, 5, 18, 0, 7);
  EXPECT_EQ(friday.Format("yyyy/MM/dd(ddd)HH:mm まで"), "2021/03/05(金)18:00 まで");
  EXPECT_EQ(friday.DayOfWeek(), 5);
  // Two days after a Friday is a Sunday, the first entry of the weekday table.
  EXPECT_EQ((friday + TimeSpan::FromDays(2)).Format("ddd"), "日");
  EXPECT_EQ(DateTime::Min.Format(Pattern), "0001-01-01 00:00:00");
  EXPECT_THROW(DateTime(2021, 2, 30), std::out_of_range);
  EXPECT_THROW(DateTime(2021, 2, 3, 24), std::out_of_range);
}

TEST(DateTime, ComparesMomentsAcrossTheTwoClocks) {
  // One hour ahead in winter and two in summer, from the last Sunday of March to the last of
  // October.
  TimeZone europe("CET-1CEST,M3.5.0,M10.5.0/3");
  DateTime winter(2021, 1, 1, 12), summer(2021, 7, 1, 12);
  EXPECT_EQ(winter.ToUtc().Hour(), 11);
  EXPECT_EQ(summer.ToUtc().Hour(), 10);
  EXPECT_EQ(summer.ToUtc(), summer);
  EXPECT_EQ(summer.ToUtc().ToLocal().Hour(), 12);
  // Noon in summer is 10:00 UTC, one minute after the value on the left.
  EXPECT_LT(DateTime::Utc(2021, 7, 1, 9, 59), summer);
  EXPECT_EQ((summer - DateTime::Utc(1970, 1, 1)).TotalSeconds(), 1625133600);
  // An hour before and after the clocks were put forward
  EXPECT_EQ(DateTime(2021, 3, 28, 1, 30).ToUtc().Format("HH:mm"), "00:30");
  // The local clock skips the hour from 02:00 to 03:00, so these two times lie only one hour
  // apart.
  EXPECT_EQ(DateTime(2021, 3, 28, 3, 30).ToUtc().Format("HH:mm"), "01:30");
}

TEST(DateTime, StopsAtItsFirstAndLastMoment) {
  EXPECT_EQ(DateTime::Min - TimeSpan(1, 0, 0), DateTime::Min);
  // Far more than 64 bits of microseconds can hold; a sum that wrapped round would not end in
  // 9999.
  EXPECT_EQ((DateTime(2021, 1, 1) + TimeSpan::FromSeconds(1e30)).Year(), 9999);
  EXPECT_EQ(DateTime(2021, 1, 1) + TimeSpan::FromSeconds(-1e30), DateTime::Min);
}

TEST(DateTime, NowFollowsTheClockThatIsSet) {
  TimeZone japan("JST-9");
  // The mark in the number parts seconds from microseconds: 1614934800 is 09:00 UTC, 18:00 in
  // Japan, and half a second follows.
  detail::SetClockSource([]() -> int64_t { return 1614934800'500000; });
  DateTime now = DateTime::Now();
  // Gives the device's clock back, which the last comparison and later tests rely on.
  detail::SetClockSource(nullptr);
  EXPECT_EQ(now.Format(Pattern), "2021-03-05 18:00:00");
  EXPECT_EQ(now.Millisecond(), 500);
  EXPECT_GT(DateTime::Now(), now);
}

TEST(TimeSpan, HasPartsAndTotals) {
  // 26 hours carry over into 1 day and 2 hours, while the totals keep the whole span: 26 * 60 + 3
  // = 1563 minutes and 4.9 seconds.
  TimeSpan span = TimeSpan(26, 3, 4) + TimeSpan::FromSeconds(0.9);
  EXPECT_EQ(span.Days(), 1);
  EXPECT_EQ(span.Hours(), 2);
  EXPECT_EQ(span.Minutes(), 3);
  EXPECT_EQ(span.Seconds(), 4);
  EXPECT_EQ(span.Milliseconds(), 900);
  EXPECT_DOUBLE_EQ(span.TotalMinutes(), 1563 + 4.9 / 60);
  // After negation the parts carry the sign themselves.
  EXPECT_EQ((-span).Hours(), -2);
  EXPECT_EQ((-span).Milliseconds(), -900);
  EXPECT_DOUBLE_EQ((-span).TotalSeconds(), -93784.9);
  EXPECT_LT(-span, TimeSpan());
}
