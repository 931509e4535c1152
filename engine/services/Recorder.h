#pragma once
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Services outside of the game are recorders here: every call becomes a line such as "SetUserId(12345678)" that tests
// read, and a line of the log in which ids, tokens and addresses are masked.
namespace Recorder {

// The latest calls of "analytics", "attribution", "crash", "push", "notifications", "sign-in", "browser", "clipboard" …
std::vector<std::string> Calls(std::string_view service);

}  // namespace Recorder

namespace detail {

struct Argument {
  Argument(std::string text) : Text(std::move(text)) {}
  std::string Text;
  bool IsSecret = false;
};
Argument Secret(std::string text);

void Record(std::string_view service, std::string_view call, std::initializer_list<Argument> arguments = {});

}  // namespace detail
}  // namespace engine
