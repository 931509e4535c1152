/*
 * Keeps a length of time as one signed count of microseconds, from which the parts, totals, sums
 * and comparisons are worked out. Days and minutes given as fractions pass through FromSeconds,
 * which rounds and limits them, while the constructors take whole parts.
 */
#pragma once
#include <compare>
#include <cstdint>

namespace engine {

// A length of time, also a negative one, to the microsecond.
class TimeSpan {
public:
  constexpr TimeSpan() = default;
  // Three numbers begin with hours, four or five with days.
  constexpr TimeSpan(int hours, int minutes, int seconds) : TimeSpan(0, hours, minutes, seconds) {}
  // Parts may exceed their usual range or be negative: 90 minutes become 1 h 30 min. The LL
  // factors make the products 64 bits wide.
  constexpr TimeSpan(int days, int hours, int minutes, int seconds, int milliseconds = 0)
      : _microseconds(((days * 24LL + hours) * 3600 + minutes * 60LL + seconds) * 1000000 + milliseconds * 1000LL) {}
  static TimeSpan FromDays(double days) { return FromSeconds(days * 86400); }
  static TimeSpan FromMinutes(double minutes) { return FromSeconds(minutes * 60); }
  static TimeSpan FromSeconds(double seconds);
  static constexpr TimeSpan FromMicroseconds(int64_t microseconds) {
    TimeSpan span;
    span._microseconds = microseconds;
    return span;
  }

  // Parts: 26 h 3 min has Days 1, Hours 2, Minutes 3. All bear the sign of the whole.
  constexpr int Days() const { return static_cast<int>(_microseconds / 86400000000); }
  // Division cuts towards zero and % keeps the sign: -90 min has Hours -1 and Minutes -30.
  constexpr int Hours() const { return static_cast<int>(_microseconds / 3600000000 % 24); }
  constexpr int Minutes() const { return static_cast<int>(_microseconds / 60000000 % 60); }
  constexpr int Seconds() const { return static_cast<int>(_microseconds / 1000000 % 60); }
  // What is below a millisecond is dropped.
  constexpr int Milliseconds() const { return static_cast<int>(_microseconds / 1000 % 1000); }
  // The whole in one unit, with its fraction.
  constexpr double TotalDays() const { return _microseconds / 86400e6; }
  constexpr double TotalHours() const { return _microseconds / 3600e6; }
  constexpr double TotalMinutes() const { return _microseconds / 60e6; }
  constexpr double TotalSeconds() const { return _microseconds / 1e6; }
  constexpr int64_t TotalMicroseconds() const { return _microseconds; }

  constexpr TimeSpan operator+(TimeSpan o) const { return FromMicroseconds(_microseconds + o._microseconds); }
  constexpr TimeSpan operator-(TimeSpan o) const { return FromMicroseconds(_microseconds - o._microseconds); }
  constexpr TimeSpan operator-() const { return FromMicroseconds(-_microseconds); }
  // Compares the single field and brings == with it.
  constexpr auto operator<=>(const TimeSpan&) const = default;

private:
  int64_t _microseconds = 0;
};

}  // namespace engine
