#pragma once
#include "game/net/records/Kinds.h"
#include "server/core/Call.h"

namespace server {

// Of what ranks players by the week, like the team raid: it runs until two hours before the week changes, is counted
// for one and shows its results in the last.
inline QuestSelectorQuestScheduleKind WeeklyScheduleOf(const Call& call) {
  using enum QuestSelectorQuestScheduleKind;
  double hoursLeft = (call.Calendar.WeekEnd - call.Now).TotalSeconds() / 3600;
  return hoursLeft > 2 ? InPeriod : hoursLeft > 1 ? InAggregate : InResultAnnouncement;
}

}  // namespace server
