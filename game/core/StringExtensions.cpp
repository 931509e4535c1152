/*
 * Works on UTF-8 text while measuring it in UTF-16 units, so limits hold for what is counted and
 * not for bytes. Searching, cutting out and trimming go by whole byte sequences. ReplaceEmpty is
 * built on Replace, and Trim on TrimStart and TrimEnd, which both check their values first.
 */
#include "game/core/StringExtensions.h"

#include <algorithm>
#include <filesystem>
#include <stdexcept>

#include "engine/text/Utf16.h"

namespace StringExtensions {

namespace {

// An empty value must not get through: each text starts and ends with it, and the trimming loops
// would remove nothing for ever. A character of two units, such as an emoji, is refused too.
void CheckCharacters(const std::vector<std::string>& values) {
  for (const std::string& value : values) {
    if (engine::Utf16Length(value) != 1) throw std::invalid_argument("\"" + value + "\" is not one character");
  }
}

}  // namespace

std::string ReplaceOverLength(std::string_view self, int maxCount) {
  if (engine::Utf16Length(self) <= maxCount) return std::string(self);
  // The dots come on top of the limit: five characters cut at 3 give a text of six units.
  return engine::Utf16Cut(self, maxCount) + "...";
}

std::string Replace(std::string_view self, std::string_view oldValue, std::string_view newValue) {
  std::string text;
  size_t start = 0;
  // An empty oldValue skips the search and leaves the text as it is. The search resumes behind
  // each match, so newValue may contain oldValue without being replaced again.
  for (size_t found; !oldValue.empty() && (found = self.find(oldValue, start)) != std::string_view::npos;) {
    text.append(self.substr(start, found - start)).append(newValue);
    start = found + oldValue.size();
  }
  return text.append(self.substr(start));
}

std::string ReplaceEmpty(std::string_view self, const std::vector<std::string>& oldValues) {
  std::string text(self);
  // Order matters, since each pass searches the result of the one before.
  for (const std::string& oldValue : oldValues) text = Replace(text, oldValue, "");
  return text;
}

std::string ToLower(std::string text) {
  for (char& c : text) {
    // The bytes of multi-byte UTF-8 characters lie outside A to Z and stay untouched.
    if (c >= 'A' && c <= 'Z') c += 'a' - 'A';
  }
  return text;
}

std::vector<std::string> Split(std::string_view self, char separator) {
  std::vector<std::string> parts;
  size_t start = 0;
  for (size_t found; (found = self.find(separator, start)) != std::string_view::npos; start = found + 1) {
    parts.emplace_back(self.substr(start, found - start));
  }
  // What follows the last separator, or the whole text without one; after a closing separator this
  // is an empty part.
  parts.emplace_back(self.substr(start));
  return parts;
}

std::string Trim(std::string_view self, const std::vector<std::string>& values) {
  return TrimEnd(TrimStart(self, values), values);
}

std::string TrimStart(std::string_view self, const std::vector<std::string>& values) {
  CheckCharacters(values);
  auto leads = [&](const std::string& value) { return self.starts_with(value); };
  // Each round starts again from the first value, so the values may lead the text in any order and
  // number. The initial values.begin() only gives the iterator its type.
  for (auto it = values.begin(); (it = std::find_if(values.begin(), values.end(), leads)) != values.end();) {
    self.remove_prefix(it->size());
  }
  return std::string(self);
}

std::string TrimEnd(std::string_view self, const std::vector<std::string>& values) {
  CheckCharacters(values);
  auto ends = [&](const std::string& value) { return self.ends_with(value); };
  for (auto it = values.begin(); (it = std::find_if(values.begin(), values.end(), ends)) != values.end();) {
    self.remove_suffix(it->size());
  }
  return std::string(self);
}

// Only the last extension goes: "a/b.tar.gz" gives "b.tar".
std::string GetFileNameWithoutExtension(std::string_view self) { return std::filesystem::path(self).stem(); }
std::string GetDirectoryName(std::string_view self) { return std::filesystem::path(self).parent_path(); }

// The maximum comes before the minimum.
bool Range(std::string_view text, int maxlength, int minlength) {
  int length = engine::Utf16Length(text);
  return minlength <= length && length <= maxlength;
}

}  // namespace StringExtensions
