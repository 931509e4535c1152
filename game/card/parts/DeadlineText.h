#pragma once
#include <optional>
#include <string>

#include "engine/engine.h"
#include "game/card/fwd.h"

// The end of an offer, as the server sends it.
namespace DeadlineText {

// "2021/04/01(木)12:00"; "" for a text that is no time.
std::string Format(const std::string& dateTime);
// The same with " まで".
std::string Until(const std::string& dateTime);
// By the server's clock. What has no time has no end.
bool HasPassed(const std::string& dateTime);

}  // namespace DeadlineText
