#pragma once
#include <string>

#include "engine/files/DateTime.h"
#include "engine/reflect/Enum.h"
#include "server/core/Hook.h"

// What players have done, for missions. Who does a thing counts it, and knows no mission.
namespace server {

// Any other name works as well. The core counts Login (once a day), Level and the stages of MarkCleared.
namespace Counter {
inline constexpr const char* Login = "login";
inline constexpr const char* Level = "level";  // in all, it is the player's level
inline constexpr const char* Win = "win";
inline constexpr const char* Enhance = "enhance";
inline constexpr const char* Skill = "skill";
inline constexpr const char* LimitBreak = "limit_break";
inline constexpr const char* Draw = "draw";
inline constexpr const char* RunePolish = "rune_polish";
inline constexpr const char* RuneMake = "rune_make";
inline constexpr const char* Read = "read";
inline constexpr const char* Arena = "arena";
inline constexpr const char* Raid = "raid";
inline constexpr const char* Chat = "chat";
inline constexpr const char* Buy = "buy";
inline constexpr const char* EventPoint = "event_point";
}  // namespace Counter

enum class Period { Ever, Day, Week, Month };
ENUM_NAMES(Period, Ever, Day, Week, Month)

// Refuses an amount below 0. A count stops at the largest int.
void Count(Call& call, const std::string& counter, int amount = 1);
// For what was done at an earlier time: it counts only in the periods that have run since then.
void Count(Call& call, const std::string& counter, int amount, engine::DateTime time);
// Within the period that is running. Limits can be kept so too: CountOf(call, "goods:12", Period::Week).
int CountOf(Call& call, const std::string& counter, Period period = Period::Ever);

// After each count: (counter, amount).
using OnCount = Hook<struct CountTag, const std::string&, int>;

}  // namespace server
