#pragma once
#include <string>

#include "engine/files/DateTime.h"

namespace ChatTimeUtility {

// One kanji.
std::string GetDayOfWeek(engine::DateTime dateTime);
// False when either text is no time.
bool IsSameDay(const std::string& firstTime, const std::string& secondTime);
// "09:05" for a time of today, else "2030/01/02"; a text that is no time stays as it is.
std::string GetDisplayTime(const std::string& updateTime);

}  // namespace ChatTimeUtility
