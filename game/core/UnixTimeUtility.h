#pragma once
#include <cstdint>

#include "engine/files/DateTime.h"
#include "game/core/fwd.h"

// Times as numbers since 1970-01-01 UTC.
namespace Corvane::Framework::UnixTimeUtility {

extern const engine::DateTime UnixEpoch;

namespace Second {
int64_t Now();
int64_t FromDateTime(const engine::DateTime& dateTime);
// In local time.
engine::DateTime FromUnixTime(int64_t unixTime);
}  // namespace Second

namespace MilliSecond {
int64_t Now();
int64_t FromDateTime(const engine::DateTime& dateTime);
// In local time, without the milliseconds.
engine::DateTime FromUnixTime(int64_t unixTime);
}  // namespace MilliSecond

}  // namespace Corvane::Framework::UnixTimeUtility
