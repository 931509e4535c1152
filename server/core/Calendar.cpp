/*
 * Counts days, weeks and months from the start of 2024 and finds the bounds of those around a
 * moment.
 */
#include "server/core/Calendar.h"

#include <cmath>

namespace server {

namespace {

constexpr int FirstYear = 2024;
constexpr engine::TimeSpan WeekChange(5, 0, 0);

}  // namespace

Calendar::Calendar(engine::DateTime now) {
  using engine::TimeSpan;
  const engine::DateTime first(FirstYear, 1, 1);
  Day = static_cast<int>(std::floor((now - first).TotalDays()));
  // Taking off five hours first keeps Monday, 2024-01-08 at 4:59 in week 0; at 5:00 week 1 begins.
  Week = static_cast<int>(std::floor((now - first - WeekChange).TotalDays() / 7));
  Month = (now.Year() - FirstYear) * 12 + now.Month() - 1;
  DayStart = now.Date();
  DayEnd = DayStart + TimeSpan::FromDays(1);
  WeekStart = first + WeekChange + TimeSpan::FromDays(7 * Week);
  WeekEnd = WeekStart + TimeSpan::FromDays(7);
  // This is the 32nd day counted from the month's start, which lies in the next month however long
  // this one is.
  engine::DateTime nextMonth = DayStart + TimeSpan::FromDays(32 - now.Day());
  MonthEnd = engine::DateTime(nextMonth.Year(), nextMonth.Month(), 1);
}

std::string TimeText(engine::DateTime time) {
  return time == engine::DateTime::Min ? "" : time.Format("yyyy-MM-dd HH:mm:ss");
}

}  // namespace server
