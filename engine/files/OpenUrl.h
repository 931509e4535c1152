#pragma once
#include <string>
#include <vector>

namespace engine {

// Shows an http or https address in the player's browser; others are refused. Without a window no browser is started:
// Recorder::Calls("browser") tells what would have been opened. Returns false after an error.
bool OpenUrl(const std::string& url);

namespace detail {
// Starts the program with exactly these arguments, without a shell, and does not wait for it.
bool StartProgram(const std::vector<std::string>& arguments);
}  // namespace detail

}  // namespace engine
