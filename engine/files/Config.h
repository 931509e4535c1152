#pragma once
#include <string>
#include <string_view>

// End points, keys and tokens. They stand in a file of lines "key = value", never in the source; "#" begins a comment
// line. The app reads settings.txt in its data folder when it starts. Callable on any thread; no value is ever logged.
namespace engine::Config {

// "" for a key that is not set.
std::string Text(std::string_view key);
// Takes the place of what the file says, for options of the command line and tests.
void Set(std::string key, std::string value);
// Adds the settings of another file; what has been set by hand stays. False when it cannot be read.
bool Load(const std::string& path);

}  // namespace engine::Config
