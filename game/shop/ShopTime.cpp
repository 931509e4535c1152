/*
 * Turns the end times and remaining seconds of the shops into an event and into text.
 */
#include "game/shop/ShopTime.h"

#include <algorithm>

#include "engine/files/DateTime.h"
#include "game/core/TimeUtility.h"
#include "game/core/define/Shop.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"

namespace ShopTime {

namespace {

using TimeUtility::TwoDigits;

// Cuts the fraction and lifts negatives to zero: 86399.5 gives 86399, and -3 gives 0.
engine::TimeSpan WholeSeconds(float seconds) { return engine::TimeSpan(0, 0, std::max(static_cast<int>(seconds), 0)); }

}  // namespace

engine::Stream<> TimeUp(engine::DateTime end) {
  DataManager& data = Common::Data();
  // The delay counts from the later of the two times, so a past end still waits its full length.
  return data.Reaches(std::max(end, data.Now()) + engine::TimeSpan::FromSeconds(Define::Shop::TimeUpDelayTime));
}

std::string CountdownText(float seconds) {
  engine::TimeSpan rest = WholeSeconds(seconds);
  if (rest.Days() > 0) return std::to_string(rest.Days()) + "日";
  if (rest.Hours() > 0) return TwoDigits(rest.Hours()) + "時間" + TwoDigits(rest.Minutes()) + "分";
  return TwoDigits(rest.Minutes()) + "分" + TwoDigits(rest.Seconds()) + "秒";
}

std::string ClockText(float seconds) {
  engine::TimeSpan rest = WholeSeconds(seconds);
  // Days go into the hours: 53 hours are 2 days and 5 hours, so 2 * 24 + 5 shows as "53".
  int hours = rest.Days() * 24 + rest.Hours();
  return (hours > 0 ? TwoDigits(hours) + ":" : "") + TwoDigits(rest.Minutes()) + ":" + TwoDigits(rest.Seconds());
}

}  // namespace ShopTime
