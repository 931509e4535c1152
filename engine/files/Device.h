#pragma once
#include <string>

#include "engine/object/OrderedMap.h"

// The machine that the game runs on.
namespace engine::Device {

std::string Name();
std::string Model();
// The operating system as it calls itself.
std::string OsText();
// The first number of its version; 0 when it tells none.
int OsVersion();
// Always the same on this machine, and of no use to others; "" when the machine has no id. Never in the log.
std::string Id();
// "" without graphics.
std::string GraphicsName();
// All that a developer may ask, for the log: label and value. The id is masked.
OrderedMap<std::string, std::string> Report();

}  // namespace engine::Device
