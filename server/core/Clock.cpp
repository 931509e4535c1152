#include "server/core/Clock.h"

#include "server/core/Call.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Players.h"

namespace server {

namespace {

// Of the last action, by player; without a key, of the world.
struct LastTurn {
  int Day = 0, Week = 0;
  FIELDS(Day, Week)
};

// Whether a day has begun, the very first too.
template <class OnDay, class OnWeek>
bool Turn(Call& call, std::string_view key) {
  const LastTurn now{call.Calendar.Day, call.Calendar.Week};
  const LastTurn* stored = call.Store.Find<LastTurn>(key);
  const LastTurn last = stored ? *stored : now;
  if (stored && last.Day == now.Day && last.Week == now.Week) return false;
  call.Store.Edit<LastTurn>(key) = now;
  if (last.Day != now.Day) OnDay::Run(call);
  if (last.Week != now.Week) OnWeek::Run(call);
  return !stored || last.Day != now.Day;
}

}  // namespace

void TurnClock(Call& call) {
  Call& world = call.For("");
  bool isNewWorld = !call.Store.Find<LastTurn>("");
  Turn<OnWorldDay, OnWorldWeek>(world, "");
  if (isNewWorld) PeopleWorld(world);
  if (!call.HasPlayer()) return;
  if (Turn<OnPlayerDay, OnPlayerWeek>(call, call.UserId())) Count(call, Counter::Login);
  BeforeRule::Run(call);
}

}  // namespace server
