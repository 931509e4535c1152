/*
 * Runs PCRE2 on UTF-8 texts. CodeOf keeps compiled patterns for each thread, and finding and
 * replacing both use them under one common step limit. A search that fails or gives up looks like
 * one without a match, whereas a pattern that does not compile throws.
 */
#include "engine/text/Pattern.h"

// Has to come before the header, which picks its 8-bit functions by it.
#define PCRE2_CODE_UNIT_WIDTH 8
#include <pcre2.h>

#include <functional>
#include <map>
#include <memory>
#include <stdexcept>

namespace engine {

namespace {

using Code = std::unique_ptr<pcre2_code, decltype(&pcre2_code_free)>;
using Match = std::unique_ptr<pcre2_match_data, decltype(&pcre2_match_data_free)>;

// A pattern that would try for ever gives up and counts as not found.
constexpr uint32_t MostSteps = 1000000;

PCRE2_SPTR Bytes(std::string_view text) { return reinterpret_cast<PCRE2_SPTR>(text.data()); }

pcre2_match_context* Limits() {
  static pcre2_match_context* limits = [] {
    auto* context = pcre2_match_context_create(nullptr);
    pcre2_set_match_limit(context, MostSteps);
    return context;
  }();
  return limits;
}

Code Compile(std::string_view pattern) {
  // The invalid-UTF option also switches UTF on, and broken bytes then match nothing instead of
  // failing the whole call.
  constexpr uint32_t Options = PCRE2_UCP | PCRE2_MATCH_INVALID_UTF | PCRE2_DOLLAR_ENDONLY;
  int error = 0;
  size_t place = 0;
  Code code(pcre2_compile(Bytes(pattern), pattern.size(), Options, &error, &place, nullptr), &pcre2_code_free);
  if (!code) throw std::invalid_argument("no pattern: " + std::string(pattern));
  return code;
}

const pcre2_code* CodeOf(std::string_view pattern) {
  thread_local std::map<std::string, Code, std::less<>> compiled;
  auto found = compiled.find(pattern);
  if (found == compiled.end()) {
    constexpr size_t MostKept = 100;
    // This frees the compiled patterns, so a pointer from CodeOf holds only until the next call on
    // the same thread.
    if (compiled.size() >= MostKept) compiled.clear();
    found = compiled.emplace(pattern, Compile(pattern)).first;
  }
  return found->second.get();
}

}  // namespace

// A match of no length still yields one group, an empty string, and so counts as found.
bool RegexMatch(std::string_view text, std::string_view pattern) { return !RegexFind(text, pattern).empty(); }

std::vector<std::string> RegexFind(std::string_view text, std::string_view pattern) {
  std::vector<std::string> groups;
  const pcre2_code* code = CodeOf(pattern);
  Match match(pcre2_match_data_create_from_pattern(code, nullptr), &pcre2_match_data_free);
  if (pcre2_match(code, Bytes(text), text.size(), 0, 0, match.get(), Limits()) < 0) return groups;
  const size_t* ends = pcre2_get_ovector_pointer(match.get());
  for (uint32_t i = 0; i < pcre2_get_ovector_count(match.get()); i++, ends += 2) {
    // A group that took no part becomes an empty string, so that the later ones keep their
    // numbers.
    groups.emplace_back(ends[0] == PCRE2_UNSET ? std::string_view() : text.substr(ends[0], ends[1] - ends[0]));
  }
  return groups;
}

std::string RegexReplace(std::string_view text, std::string_view pattern, std::string_view replacement) {
  constexpr uint32_t Options = PCRE2_SUBSTITUTE_GLOBAL | PCRE2_SUBSTITUTE_LITERAL | PCRE2_SUBSTITUTE_OVERFLOW_LENGTH;
  const pcre2_code* code = CodeOf(pattern);
  std::string result(text.size() + 1, '\0');
  size_t size = 0;
  auto replace = [&] {
    // Goes in as the room and comes out as the length, so it is set anew for each try. "aaa" with
    // a 14-byte replacement for each "a" has room for 4, learns that it needs 43 with the final
    // zero, and ends at 42.
    size = result.size();
    return pcre2_substitute(code, Bytes(text), text.size(), 0, Options, nullptr, Limits(), Bytes(replacement),
                            replacement.size(), reinterpret_cast<PCRE2_UCHAR*>(result.data()), &size);
  };
  int count = replace();
  if (count == PCRE2_ERROR_NOMEMORY) {  // then the size is the one needed
    result.resize(size);
    count = replace();
  }
  // After any other error, such as reaching the step limit, the text comes back unchanged.
  if (count < 0) return std::string(text);
  result.resize(size);
  return result;
}

}  // namespace engine
