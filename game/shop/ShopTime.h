#pragma once
#include <optional>
#include <string>

namespace ShopTime {

// By the server's clock; below 0 once it has passed. None for a text that is no time.
std::optional<float> SecondsUntil(const std::string& dateTime);
// Speaks once, a moment after those seconds: by then the server too has seen the end.
engine::Stream<int64_t> TimeUp(float seconds);

// "2日", "23時間59分", "09分05秒".
std::string CountdownText(float seconds);
// "05:30", "11:59:47".
std::string ClockText(float seconds);

}  // namespace ShopTime
