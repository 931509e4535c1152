/*
 * Compares and shortens times that come as text. Each text is parsed first, and a failed parse
 * gives a plain result instead of an error.
 */
#include "game/team/chat/ChatTimeUtility.h"

namespace ChatTimeUtility {

std::string GetDayOfWeek(engine::DateTime dateTime) { return dateTime.Format("ddd"); }

bool IsSameDay(const std::string& firstTime, const std::string& secondTime) {
  auto first = engine::DateTime::Parse(firstTime), second = engine::DateTime::Parse(secondTime);
  return first && second && first->Date() == second->Date();
}

std::string GetDisplayTime(const std::string& updateTime) {
  auto time = engine::DateTime::Parse(updateTime);
  if (!time) return updateTime;
  // Only today's times show hours. Other days, later ones included, lose them: 09:05 on 4 March
  // 2029 becomes 2029/03/04.
  return time->Format(time->Date() == engine::DateTime::Now().Date() ? "HH:mm" : "yyyy/MM/dd");
}

}  // namespace ChatTimeUtility
