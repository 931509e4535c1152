/*
 * Converts between engine times and Unix numbers by way of the distance from UnixEpoch.
 * MilliSecond builds on Second, so both share one way of counting seconds.
 */
#include "game/core/UnixTimeUtility.h"

namespace Corvane::Framework::UnixTimeUtility {

const engine::DateTime UnixEpoch = engine::DateTime::Utc(1970, 1, 1);

int64_t Second::Now() { return FromDateTime(engine::DateTime::UtcNow()); }

int64_t Second::FromDateTime(const engine::DateTime& dateTime) {
  // Integer division drops the fraction: 1900000 microseconds give 1.
  return (dateTime - UnixEpoch).TotalMicroseconds() / 1000000;
}

engine::DateTime Second::FromUnixTime(int64_t unixTime) {
  return (UnixEpoch + engine::TimeSpan::FromMicroseconds(unixTime * 1000000)).ToLocal();
}

int64_t MilliSecond::Now() { return FromDateTime(engine::DateTime::UtcNow()); }

int64_t MilliSecond::FromDateTime(const engine::DateTime& dateTime) {
  // Puts back the milliseconds that the whole seconds have lost: 1 * 1000 + 900 = 1900.
  return Second::FromDateTime(dateTime) * 1000 + dateTime.Millisecond();
}

engine::DateTime MilliSecond::FromUnixTime(int64_t unixTime) { return Second::FromUnixTime(unixTime / 1000); }

}  // namespace Corvane::Framework::UnixTimeUtility
