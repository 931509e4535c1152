/*
 * Keeps the calls of each service as text and writes them to the log. Record builds both lines
 * side by side: the kept one is complete, the logged one has "***" for each secret argument.
 */
#include "engine/services/Recorder.h"

#include <deque>
#include <map>

#include "engine/app/App.h"
#include "engine/files/Log.h"

namespace engine {

namespace {

constexpr size_t KeptCalls = 1000;
// The transparent comparison lets Calls look up a string_view without making a string.
std::map<std::string, std::deque<std::string>, std::less<>> calls;
const App::OnShutdown resetCalls([] { calls.clear(); });

}  // namespace

std::vector<std::string> Recorder::Calls(std::string_view service) {
  auto found = calls.find(service);
  // An unknown service gives an empty list and gets no entry in the map.
  if (found == calls.end()) return {};
  return {found->second.begin(), found->second.end()};
}

detail::Argument detail::Secret(std::string text) {
  Argument argument(std::move(text));
  argument.IsSecret = true;
  return argument;
}

void detail::Record(std::string_view service, std::string_view call, std::initializer_list<Argument> arguments) {
  std::string line(call), masked(call);
  // The first argument brings the opening bracket and the others a comma. Without arguments no
  // bracket is written, so the end has to be "()".
  const char* separator = "(";
  for (const Argument& argument : arguments) {
    line.append(separator).append(argument.Text);
    masked.append(separator).append(argument.IsSecret ? "***" : argument.Text);
    separator = ", ";
  }
  const char* end = arguments.size() == 0 ? "()" : ")";
  Log::Info(std::string(service) + ": " + masked + end);
  std::deque<std::string>& kept = calls[std::string(service)];
  kept.push_back(line + end);
  // Call 1001 pushes out the first, for each service on its own.
  if (kept.size() > KeptCalls) kept.pop_front();
}

}  // namespace engine
