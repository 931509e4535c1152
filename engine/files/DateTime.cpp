/*
 * Implements DateTime as a count of microseconds since the first day of year 1, plus a flag for
 * whether it shows UTC or the device's clock. Calendar parts are worked out from the count by
 * std::chrono, and clock changes go through the C library's time zone. Parse passes one DateReader
 * through ReadDate, ReadTime and ReadZone, which have to run in the order of the text. Checked
 * calendar dates go through MakeTime, while results of arithmetic go through the clamping
 * constructor.
 */
#include "engine/files/DateTime.h"

#include <algorithm>
#include <atomic>
#include <charconv>
#include <chrono>
#include <cstdio>
#include <ctime>
#include <stdexcept>

namespace engine {

namespace {

using namespace std::chrono;

constexpr sys_days FirstDay = sys_days(year(1) / January / 1);
// One microsecond before the year 10000: 9999-12-31 23:59:59.999999.
constexpr TimeSpan LastMoment =
    TimeSpan::FromMicroseconds(duration_cast<microseconds>(sys_days(year(10000) / January / 1) - FirstDay).count() - 1);
constexpr TimeSpan UnixStart =
    TimeSpan::FromMicroseconds(duration_cast<microseconds>(sys_days(year(1970) / January / 1) - FirstDay).count());

std::atomic<detail::ClockSource> clockSource = nullptr;

year_month_day DateOf(TimeSpan sinceStart) { return FirstDay + days(sinceStart.Days()); }

// What the device's clock is ahead of UTC at a moment of UTC.
TimeSpan LocalOffset(TimeSpan sinceStart) {
  std::time_t seconds = static_cast<std::time_t>((sinceStart - UnixStart).TotalMicroseconds() / 1000000);
  std::tm parts{};
  localtime_r(&seconds, &parts);
  // tm_gmtoff is in seconds east of UTC and includes the summer time in force at that moment.
  return TimeSpan(0, 0, static_cast<int>(parts.tm_gmtoff));
}

std::optional<TimeSpan> MakeTime(int year, int month, int day, TimeSpan time) {
  year_month_day date{std::chrono::year(year), std::chrono::month(month), std::chrono::day(day)};
  // Number's -1 for a missing part is refused here, so ReadDate passes its parts on unchecked.
  // ok() knows the leap years: 2024-02-29 passes, 2021-02-29 does not.
  if (year < 1 || year > 9999 || month < 1 || day < 1 || !date.ok()) return std::nullopt;
  return TimeSpan((sys_days(date) - FirstDay).count(), 0, 0, 0) + time;
}

TimeSpan CheckedTime(int year, int month, int day, int hour, int minute, int second, int millisecond) {
  auto isWithin = [](int value, int count) { return value >= 0 && value < count; };
  bool isTime = isWithin(hour, 24) && isWithin(minute, 60) && isWithin(second, 60) && isWithin(millisecond, 1000);
  auto time = MakeTime(year, month, day, TimeSpan(0, hour, minute, second, millisecond));
  if (!isTime || !time) throw std::out_of_range("no such day or time");
  return *time;
}

// Takes the parts of a date text from its front.
class DateReader {
public:
  explicit DateReader(std::string_view text) : _rest(text) {}
  bool IsAtEnd() const { return _rest.empty(); }
  // Moves on only when the sign matches, so that callers can try one alternative after another.
  bool Take(char sign) {
    if (!_rest.starts_with(sign)) return false;
    _rest.remove_prefix(1);
    return true;
  }
  void SkipSpaces() {
    while (Take(' ')) {
    }
  }
  // -1 without a number of that many digits below the limit.
  int Number(size_t leastDigits, size_t mostDigits, int limit) {
    int value = -1;
    size_t digits = std::min(_rest.find_first_not_of("0123456789"), _rest.size());
    // The whole run of digits is measured, so "99999" is refused as a year instead of being read
    // as 9999 with a rest.
    if (digits < leastDigits || digits > mostDigits) return -1;
    std::from_chars(_rest.data(), _rest.data() + digits, value);
    _rest.remove_prefix(digits);
    return value < limit ? value : -1;
  }
  int Microseconds() {
    int value = 0;
    // The unit falls to 0 after six digits: "1234567" gives 123456, and the seventh digit is taken
    // off without adding anything.
    for (int unit = 100000; !_rest.empty() && _rest[0] >= '0' && _rest[0] <= '9'; unit /= 10, _rest.remove_prefix(1)) {
      value += (_rest[0] - '0') * unit;
    }
    return value;
  }

private:
  std::string_view _rest;
};

std::optional<TimeSpan> ReadDate(DateReader& reader) {
  int year = reader.Number(4, 4, 10000);
  char separator = reader.Take('/') ? '/' : '-';
  if (separator == '-' && !reader.Take('-')) return std::nullopt;
  int month = reader.Number(1, 2, 13);
  // Only the separator seen before the month is accepted. In "2021-03/05" the day falls back to 1
  // and "/05" stays unread, at which Parse then gives up.
  int day = reader.Take(separator) ? reader.Number(1, 2, 32) : 1;
  return MakeTime(year, month, day, {});
}

std::optional<TimeSpan> ReadTime(DateReader& reader) {
  int hour = reader.Number(1, 2, 24);
  // An hour alone is no time, so missing minutes count as an error while missing seconds count as
  // 0.
  int minute = reader.Take(':') ? reader.Number(2, 2, 60) : -1;
  int second = reader.Take(':') ? reader.Number(2, 2, 60) : 0;
  if (hour < 0 || minute < 0 || second < 0) return std::nullopt;
  int microseconds = reader.Take('.') ? reader.Microseconds() : 0;
  return TimeSpan(hour, minute, second) + TimeSpan::FromMicroseconds(microseconds);
}

// "Z", "+09:00", "+0900" or "+09"
std::optional<TimeSpan> ReadZone(DateReader& reader) {
  if (reader.Take('Z')) return TimeSpan();
  bool isEast = reader.Take('+');
  if (!isEast && !reader.Take('-')) return std::nullopt;
  int hours = reader.Number(2, 4, 2400), minutes = 0;
  // Hours and minutes written together arrive as one number: "0130" is 130, which splits into 30
  // minutes and 1 hour. The minutes must be taken first, since the next step overwrites the
  // number.
  if (hours >= 100) {
    minutes = hours % 100;
    hours /= 100;
  } else if (reader.Take(':')) {
    minutes = reader.Number(2, 2, 60);
  }
  // Catches Number's -1 as well as offsets such as +99.
  if (hours < 0 || hours > 23 || minutes < 0 || minutes > 59) return std::nullopt;
  TimeSpan offset(hours, minutes, 0);
  return isEast ? offset : -offset;
}

}  // namespace

void detail::SetClockSource(ClockSource source) { clockSource = source; }

// The clamp keeps sums and zone shifts inside the supported years, so the calendar methods never
// meet a negative count.
DateTime::DateTime(TimeSpan sinceStart, bool isUtc)
    : _sinceStart(std::clamp(sinceStart, TimeSpan(), LastMoment)), _isUtc(isUtc) {}

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second, int millisecond)
    : _sinceStart(CheckedTime(year, month, day, hour, minute, second, millisecond)) {}

DateTime DateTime::Utc(int year, int month, int day, int hour, int minute, int second, int millisecond) {
  return DateTime(CheckedTime(year, month, day, hour, minute, second, millisecond), true);
}

DateTime DateTime::Now() { return UtcNow().ToLocal(); }

DateTime DateTime::UtcNow() {
  // Copied once, so that the pointer tested is also the one called if another thread changes it in
  // between.
  detail::ClockSource source = clockSource;
  int64_t now = source ? source() : duration_cast<microseconds>(system_clock::now().time_since_epoch()).count();
  return DateTime(UnixStart + TimeSpan::FromMicroseconds(now), true);
}

DateTime DateTime::ToLocal() const { return _isUtc ? DateTime(_sinceStart + LocalOffset(_sinceStart), false) : *this; }

DateTime DateTime::ToUtc() const {
  if (_isUtc) return *this;
  // The offset belongs to the moment that is looked for: the first guess is off by a summer hour at most.
  TimeSpan guess = _sinceStart - LocalOffset(_sinceStart);
  // Take Central Europe on 2021-03-28, when clocks jump from 02:00 to 03:00. Local 01:30 read as
  // UTC has an offset of 2 hours, so the guess is 23:30 of the day before. There the offset is 1
  // hour, which gives the right 00:30 UTC.
  return DateTime(_sinceStart - LocalOffset(guess), true);
}

std::optional<DateTime> DateTime::Parse(std::string_view text) {
  constexpr std::string_view Spaces = " \t\r\n";
  size_t first = text.find_first_not_of(Spaces);
  if (first == text.npos) return std::nullopt;
  DateReader reader(text.substr(first, text.find_last_not_of(Spaces) - first + 1));
  auto date = ReadDate(reader);
  if (!date) return std::nullopt;
  // A text without a zone is taken to show the device's clock, hence false.
  if (reader.IsAtEnd()) return DateTime(*date, false);

  if (!reader.Take('T') && !reader.Take(' ')) return std::nullopt;
  reader.SkipSpaces();
  auto time = ReadTime(reader);
  if (!time) return std::nullopt;
  if (reader.IsAtEnd()) return DateTime(*date + *time, false);

  reader.SkipSpaces();
  auto zone = ReadZone(reader);
  // Anything left behind the zone makes the whole text invalid.
  if (!zone || !reader.IsAtEnd()) return std::nullopt;
  // Subtracting the offset gives UTC: 18:04:09 -0130 is 19:34:09 UTC, which a device in Japan
  // shows as 04:34:09 the next day.
  return DateTime(*date + *time - *zone, true).ToLocal();
}

std::string DateTime::Format(std::string_view pattern) const {
  constexpr const char* Weekdays[] = {"日", "月", "火", "水", "木", "金", "土"};
  struct Part {
    std::string_view Name;
    int (DateTime::*Value)() const;
  };
  constexpr Part Parts[] = {{"yyyy", &DateTime::Year}, {"MM", &DateTime::Month},  {"dd", &DateTime::Day},
                            {"HH", &DateTime::Hour},   {"mm", &DateTime::Minute}, {"ss", &DateTime::Second}};
  std::string text;
  while (!pattern.empty()) {
    // Has to come before the table, where "dd" would match first and leave a stray "d".
    if (pattern.starts_with("ddd")) {
      text += Weekdays[DayOfWeek()];
      pattern.remove_prefix(3);
      continue;
    }
    auto part = std::find_if(std::begin(Parts), std::end(Parts), [&](auto& p) { return pattern.starts_with(p.Name); });
    if (part == std::end(Parts)) {
      // Copying single bytes keeps UTF-8 text whole, since the names in the table are plain ASCII
      // and cannot match inside a longer character.
      text += pattern.front();
      pattern.remove_prefix(1);
      continue;
    }
    std::string digits = std::to_string((this->*part->Value)());
    // Pads with zeros to the width of the name, so year 1 becomes "0001". The subtraction cannot
    // go below zero, because years end at 9999 and the other parts have two digits at most.
    text.append(part->Name.size() - digits.size(), '0').append(digits);
    pattern.remove_prefix(part->Name.size());
  }
  return text;
}

int DateTime::Year() const { return static_cast<int>(DateOf(_sinceStart).year()); }
int DateTime::Month() const { return static_cast<int>(static_cast<unsigned>(DateOf(_sinceStart).month())); }
int DateTime::Day() const { return static_cast<int>(static_cast<unsigned>(DateOf(_sinceStart).day())); }
// c_encoding counts from Sunday = 0, the order of Weekdays in Format.
int DateTime::DayOfWeek() const { return static_cast<int>(weekday(FirstDay + days(_sinceStart.Days())).c_encoding()); }
TimeSpan DateTime::TimeOfDay() const { return _sinceStart - TimeSpan(_sinceStart.Days(), 0, 0, 0); }

DateTime DateTime::operator+(TimeSpan span) const {
  // The span may be as long as 64 bits allow.
  TimeSpan room = span < TimeSpan() ? -_sinceStart : LastMoment - _sinceStart;
  // room is the distance to the border on the span's side. Limiting the span before adding keeps
  // the sum from overflowing, which the constructor's clamp would notice too late.
  return DateTime(_sinceStart + (span < TimeSpan() ? std::max(span, room) : std::min(span, room)), _isUtc);
}

TimeSpan DateTime::operator-(const DateTime& other) const {
  // Values on different clocks meet in UTC; ToUtc hands back unchanged the one that is there
  // already.
  if (_isUtc == other._isUtc) return _sinceStart - other._sinceStart;
  return ToUtc()._sinceStart - other.ToUtc()._sinceStart;
}

}  // namespace engine
