#pragma once
#include <optional>
#include <string>

namespace ShopTime {

// By the server's clock; below 0 once it has passed. None for a text that is no time.
std::optional<float> SecondsUntil(const std::string& dateTime);
// These two go by the date, so that they are right after the computer has slept.
// In each frame the seconds that are left, until they are over.
engine::Stream<float> Countdown(float seconds);
// Speaks once, a moment after those seconds: by then the server too has seen the end.
engine::Stream<> TimeUp(float seconds);

// "2日", "23時間59分", "09分05秒".
std::string CountdownText(float seconds);
// "05:30", "11:59:47".
std::string ClockText(float seconds);

}  // namespace ShopTime
