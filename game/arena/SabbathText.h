#pragma once
#include <string>

#include "game/arena/fwd.h"

// What the arena says of its records.
namespace SabbathText {

// "2日", and within the last day "05時間09分".
std::string TimeLeft(float seconds);

// What a streak gives just now, or how one comes about.
std::string StreakInfo(const OpponentListRecord& list);
// Why an opponent cannot be fought again; a limit below 1 is unknown.
std::string OverLoseLimit(int limit);

// A refresh of the list.
std::string RefreshRest(int seconds);
std::string FreeRefreshQuestion(int leftCount, bool endsStreak);
std::string PaidRefreshWarning(bool endsStreak);

// The place that a weekly reward asks for.
std::string PlaceCondition(int minRanking, int maxRanking);

}  // namespace SabbathText
