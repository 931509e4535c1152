#pragma once
#include <string>

#include "engine/files/DateTime.h"

namespace server {

// Where a moment lies. The day changes at 0:00, the week on Monday at 5:00, both in local time.
struct Calendar {
  explicit Calendar(engine::DateTime now);

  int Day, Week;                                                    // since Monday, 2024-01-01
  int Month;                                                        // since January of that year
  engine::DateTime DayStart, DayEnd, WeekStart, WeekEnd, MonthEnd;  // an end is the start of the next
};

// As answers hold times; the client reads them in its own time zone, which is the server's. Empty for no time.
std::string TimeText(engine::DateTime time);

}  // namespace server
