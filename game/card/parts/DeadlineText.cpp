/*
 * Parses the server's time text on each call, for display or for a check.
 */
#include "game/card/parts/DeadlineText.h"

#include "engine/files/DateTime.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"

namespace DeadlineText {

std::string Format(const std::string& dateTime) {
  auto end = engine::DateTime::Parse(dateTime);
  return end ? end->Format("yyyy/MM/dd(ddd)HH:mm") : "";
}

std::string Until(const std::string& dateTime) {
  std::string text = Format(dateTime);
  return text.empty() ? text : text + " まで";
}

bool HasPassed(const std::string& dateTime) {
  auto end = engine::DateTime::Parse(dateTime);
  // At the exact moment of the deadline this is still false, as only a later time counts.
  return end && Common::Data().Now() > *end;
}

}  // namespace DeadlineText
