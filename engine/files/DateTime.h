#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "engine/files/TimeSpan.h"

namespace engine {

// A day and a time of day of the years 1 to 9999, in the device's time zone unless IsUtc.
// Comparing and subtracting go by the moment, whichever of the two clocks the values show.
class DateTime {
public:
  static const DateTime Min;  // 0001-01-01 00:00:00: what stands for "no time"

  constexpr DateTime() = default;  // Min
  // Throws std::out_of_range for a day or time that does not exist.
  DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0, int millisecond = 0);
  static DateTime Utc(int year, int month, int day, int hour = 0, int minute = 0, int second = 0, int millisecond = 0);
  static DateTime Now();
  static DateTime UtcNow();

  // "yyyy-MM-dd" or "yyyy/MM/dd", with or without " HH:mm[:ss]", and ISO 8601; a month alone means its first day, and
  // leading zeros may be missing. A text with a time zone gives the device's time of that moment.
  static std::optional<DateTime> Parse(std::string_view text);
  // yyyy MM dd HH mm ss, and ddd = the weekday as one kanji; all else stands for itself.
  std::string Format(std::string_view pattern) const;

  int Year() const;
  int Month() const;
  int Day() const;
  int Hour() const { return TimeOfDay().Hours(); }
  int Minute() const { return TimeOfDay().Minutes(); }
  int Second() const { return TimeOfDay().Seconds(); }
  int Millisecond() const { return TimeOfDay().Milliseconds(); }
  int DayOfWeek() const;  // 0 = Sunday
  DateTime Date() const { return *this - TimeOfDay(); }
  TimeSpan TimeOfDay() const;

  bool IsUtc() const { return _isUtc; }
  DateTime ToUtc() const;
  DateTime ToLocal() const;

  // Stops at the first and the last moment of the years above.
  DateTime operator+(TimeSpan span) const;
  DateTime operator-(TimeSpan span) const { return *this + -span; }
  TimeSpan operator-(const DateTime& other) const;
  bool operator==(const DateTime& other) const { return *this - other == TimeSpan(); }
  auto operator<=>(const DateTime& other) const { return *this - other <=> TimeSpan(); }

private:
  DateTime(TimeSpan sinceStart, bool isUtc);
  TimeSpan _sinceStart;  // since Min, on the clock that the value shows
  bool _isUtc = false;
};

inline constexpr DateTime DateTime::Min{};

namespace detail {

// Microseconds since 1970-01-01 UTC. Null is the device's clock again.
using ClockSource = int64_t (*)();
void SetClockSource(ClockSource source);

}  // namespace detail
}  // namespace engine
