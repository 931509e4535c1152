#pragma once
#include <string>
#include <string_view>
#include <vector>

// Counts and lengths are in 16-bit units.
namespace StringExtensions {

inline bool IsNullOrEmpty(std::string_view value) { return value.empty(); }
// A longer text is cut there and ends in "...".
std::string ReplaceOverLength(std::string_view self, int maxCount);
// Every occurrence.
std::string Replace(std::string_view self, std::string_view oldValue, std::string_view newValue);
// Without any of the texts, which go one after another.
std::string ReplaceEmpty(std::string_view self, const std::vector<std::string>& oldValues);
// Of the letters A to Z.
std::string ToLower(std::string text);
// At least one part, empty ones too.
std::vector<std::string> Split(std::string_view self, char separator);

// Each value is one character; any other throws std::invalid_argument.
std::string Trim(std::string_view self, const std::vector<std::string>& values);
std::string TrimStart(std::string_view self, const std::vector<std::string>& values);
std::string TrimEnd(std::string_view self, const std::vector<std::string>& values);

std::string GetFileNameWithoutExtension(std::string_view self);
std::string GetDirectoryName(std::string_view self);
// Whether the length lies between the two, both included.
bool Range(std::string_view text, int maxlength, int minlength = 1);

}  // namespace StringExtensions
