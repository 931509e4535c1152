#pragma once
#include <string>

#include "engine/fwd.h"

namespace ShopTime {

// Speaks once, a moment after that time of the server's clock, or after now if it is past: by then the server too has
// seen the end.
engine::Stream<> TimeUp(engine::DateTime end);

// "2日", "23時間59分", "09分05秒".
std::string CountdownText(float seconds);
// "05:30", "11:59:47".
std::string ClockText(float seconds);

}  // namespace ShopTime
