/*
 * Keeps tallies by name for a player, one set for each kind of period. Nothing has to reset them
 * when a period ends: a set carries the number of the period it was counted in, a write under
 * another number starts it afresh, and a read under another number gives 0.
 */
#include "server/core/player/Counters.h"

#include <climits>

#include "server/core/Call.h"

namespace server {

namespace {

struct PeriodCounts {
  int Number = 0;  // of the day, week or month that they belong to
  std::map<std::string, int> Counts;
  FIELDS(Number, Counts)
};

struct Counters {
  std::map<std::string, PeriodCounts> Periods;  // by name
  FIELDS(Periods)
};

int RunningNumber(const Calendar& calendar, Period period) {
  switch (period) {
    case Period::Day:
      return calendar.Day;
    case Period::Week:
      return calendar.Week;
    case Period::Month:
      return calendar.Month;
    default:
      return 0;
  }
}

}  // namespace

void Count(Call& call, const std::string& counter, int amount) { Count(call, counter, amount, call.Now); }

void Count(Call& call, const std::string& counter, int amount, engine::DateTime time) {
  Require(amount >= 0, "no such amount");
  if (amount == 0) return;
  const Calendar then(time);
  for (Period period : engine::EnumValues<Period>()) {
    const int running = RunningNumber(call.Calendar, period);
    // Something done yesterday, but in this week, adds to Week and not to Day. Ever has the number
    // 0 on both sides, so it counts at any time.
    if (RunningNumber(then, period) != running) continue;
    PeriodCounts& counts = call.Edit<Counters>().Periods[engine::NameOf(period)];
    // This also drops the counts of the period before.
    if (counts.Number != running) counts = {running};
    int& count = counts.Counts[counter];
    // Adds no more than the room left, so the sum cannot overflow: at INT_MAX - 3, an amount of 5
    // adds 3.
    count += std::min(amount, INT_MAX - count);
  }
  OnCount::Run(call, counter, amount);
}

int CountOf(Call& call, const std::string& counter, Period period) {
  auto& periods = call.Mine<Counters>().Periods;
  auto counts = periods.find(engine::NameOf(period));
  if (counts == periods.end() || counts->second.Number != RunningNumber(call.Calendar, period)) return 0;
  auto count = counts->second.Counts.find(counter);
  return count == counts->second.Counts.end() ? 0 : count->second;
}

}  // namespace server
