/*
 * Holds the errors of the log against two lists that the whole program shares: texts that must
 * come and texts that may. TakeErrorFaults takes the logged lines, reports those that match
 * neither list, and then settles the expectations.
 */
#include "engine/testing/ExpectedErrors.h"

#include <algorithm>
#include <vector>

#include "engine/files/LoggedErrors.h"

namespace engine {

namespace {

std::vector<std::string> expectedErrors, toleratedErrors;

bool Holds(const std::string& line, const std::string& text) { return line.find(text) != line.npos; }

}  // namespace

void ExpectError(std::string text) { expectedErrors.push_back(std::move(text)); }
void TolerateError(std::string text) { toleratedErrors.push_back(std::move(text)); }

std::string TakeErrorFaults(bool isEnd) {
  std::string faults;
  std::vector<std::string> errors = Log::TakeErrors();
  for (const std::string& line : errors) {
    auto isMeant = [&](const std::string& text) { return Holds(line, text); };
    if (std::ranges::none_of(expectedErrors, isMeant) && std::ranges::none_of(toleratedErrors, isMeant)) {
      faults += "nobody expected: " + line + "\n";
    }
  }
  // This comes after the loop above, so one expectation can cover several lines. An unmet one
  // stays for the next call, unless this is the end.
  std::erase_if(expectedErrors, [&](const std::string& text) {
    if (std::ranges::any_of(errors, [&](auto& line) { return Holds(line, text); })) return true;
    if (isEnd) faults += "no error came that holds: " + text + "\n";
    return isEnd;
  });
  if (isEnd) toleratedErrors.clear();
  return faults;
}

}  // namespace engine
