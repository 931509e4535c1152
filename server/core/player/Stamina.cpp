/*
 * Keeps two bars of points that refill with time, without a timer. A stored bar holds its points
 * and the moment from which the next one counts, and PresentBar works out on each reading what has
 * fallen due. Reading stores nothing; SpendStamina and AddStamina write the bar back through
 * ChangeBar.
 */
#include "server/core/player/Stamina.h"

#include <algorithm>

#include "server/core/Call.h"
#include "server/core/player/Levels.h"

namespace server {

namespace {

struct StaminaRule {
  int Limit;  // at level 1
  int LimitByLevel;
  // The cap for points that are added; the clock itself fills only up to the limit.
  int Most;
  int Interval;  // seconds
};

StaminaRule RuleOf(const Catalogue& catalogue, StaminaKind kind) {
  auto number = [&](const char* id) { return catalogue.Number(id); };
  if (kind == StaminaKind::Arena) return {number("arena.stamina"), 0, 99, number("arena.stamina_minutes") * 60};
  return {number("quest.stamina"), 1, 999, number("quest.stamina_minutes") * 60};
}

struct StaminaBar {
  int Points = 0;
  engine::DateTime Since;  // the next point counts from here; a new bar has had all the time in the world
  FIELDS(Points, Since)
};

struct StaminaBars {
  StaminaBar Quest, Arena;
  FIELDS(Quest, Arena)
};

// A pointer to member lets the same choice serve for reading through Mine and writing through
// Edit.
StaminaBar StaminaBars::*BarOf(StaminaKind kind) {
  return kind == StaminaKind::Quest ? &StaminaBars::Quest : &StaminaBars::Arena;
}

int StaminaLimit(Call& call, StaminaKind kind) {
  const StaminaRule rule = RuleOf(call.Catalogue, kind);
  // A quest limit of 50 at level 1 is 59 at level 10.
  return rule.Limit + rule.LimitByLevel * (LevelOf(call) - 1);
}

// With the points that have fallen due.
StaminaBar PresentBar(Call& call, StaminaKind kind) {
  StaminaBar bar = call.Mine<StaminaBars>().*BarOf(kind);
  // Points may stand above the limit; then nothing is missing and nothing falls due.
  int interval = RuleOf(call.Catalogue, kind).Interval, missing = std::max(StaminaLimit(call, kind) - bar.Points, 0);
  if (bar.Since > call.Now) bar.Since = call.Now;  // the clock was set back
  // Capped while still a double, since the time of a new bar may give more points than an int
  // holds.
  int due = static_cast<int>(std::min<double>((call.Now - bar.Since).TotalSeconds() / interval, missing));
  // Since moves by whole intervals only. With an interval of 300 seconds, 700 seconds bring 2
  // points and leave 100 seconds towards the third.
  return {bar.Points + due, bar.Since + engine::TimeSpan(0, 0, due * interval)};
}

void ChangeBar(Call& call, StaminaKind kind, int change) {
  StaminaBar bar = PresentBar(call, kind);
  // Time spent at a full bar must not count, or spent points would come back at once.
  if (bar.Points >= StaminaLimit(call, kind)) bar.Since = call.Now;
  // With Most at 99, adding 10 to 95 gives 99.
  bar.Points += std::min(change, RuleOf(call.Catalogue, kind).Most - bar.Points);
  call.Edit<StaminaBars>().*BarOf(kind) = bar;
}

}  // namespace

CommonHeaderStaminaResponse StaminaOf(Call& call, StaminaKind kind) {
  const StaminaBar bar = PresentBar(call, kind);
  const StaminaRule rule = RuleOf(call.Catalogue, kind);
  return {.Stamina = bar.Points,
          .Max = StaminaLimit(call, kind),
          .RecoverMax = rule.Most,
          .RecoveredTime = TimeText(bar.Since),
          .RecoverInterval = rule.Interval};
}

void SpendStamina(Call& call, StaminaKind kind, int amount) {
  // A negative amount would add points.
  Require(amount >= 0 && amount <= PresentBar(call, kind).Points, "too little stamina");
  ChangeBar(call, kind, -amount);
}

void AddStamina(Call& call, StaminaKind kind, int amount) {
  Require(amount >= 0, "no such amount");
  ChangeBar(call, kind, amount);
}

}  // namespace server
