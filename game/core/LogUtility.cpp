/*
 * Puts the calling method and line in front of log messages, colours them and hands them to the
 * engine's log. The three log functions send the message, and the tag if there is one, through the
 * formatters, which return it unchanged when decoration is off. The location is captured at the
 * outermost call and must be passed on; a formatter called without it would name the log function
 * instead.
 */
#include "game/core/LogUtility.h"

#include <cstdlib>

#include "engine/app/App.h"
#include "engine/files/Log.h"
#include "game/core/StringExtensions.h"

namespace Corvane::Framework::LogUtility {

namespace {

bool IsDecorated() { return IsCorvaneFormat && engine::App::IsDevelopment(); }

// Terminals that tell their colours do it as "foreground;background"; the first seven backgrounds are dark.
bool IsOnDark() {
  // Read once, at the first call; later changes of the variable go unnoticed.
  static const bool isDark = [] {
    const char* colors = std::getenv("COLORFGBG");
    std::string_view background = colors ? colors : "";
    // Without a semicolon rfind gives npos, and npos + 1 wraps to 0, so the whole text stays.
    background.remove_prefix(background.rfind(';') + 1);
    // This compares text, so the length check is needed: "15" would also sort before "7".
    return background.size() == 1 && background < "7";
  }();
  return isDark;
}

std::string GetMessageColor(std::string_view message) {
  std::string color = IsOnDark() ? "lightblue" : "navy";
  return "<color=" + color + ">" + std::string(message) + "</color>";
}

// "void Shop::Panel::Open(int)" → "Shop.Panel.Open"
std::string GetMethodFullName(std::string_view signature) {
  // Ending at the first parenthesis also drops what follows it, such as a lambda inside the
  // method.
  std::string name(signature.substr(0, signature.find('(')));
  size_t depth = 0;
  size_t start = 0;
  for (size_t i = 0; i < name.size(); i++) {
    if (name[i] == '<') depth++;
    if (name[i] == '>' && depth > 0) depth--;
    // Spaces within template arguments do not count: "std::map<int, int> Shop::Get(int)" gives
    // "Shop.Get".
    if (name[i] == ' ' && depth == 0) start = i + 1;
  }
  // Must come before the colons are replaced, or the pattern would no longer match.
  name = StringExtensions::Replace(std::string_view(name).substr(start), "{anonymous}::", "");
  return StringExtensions::Replace(name, "::", ".");
}

}  // namespace

void Log(std::string_view message, Location from) { engine::Log::Info(GetFormattedMessage(message, from)); }

void LogWarning(std::string_view message, std::string_view tag, Location from) {
  engine::Log::Warning(GetFormattedMessage(message, from), GetFormattedTag(tag));
}

void LogError(std::string_view message, std::string_view tag, Location from) {
  engine::Log::Error(GetFormattedMessage(message, from), GetFormattedTag(tag));
}

std::string GetFormattedMessage(std::string_view message, Location from) {
  if (!IsDecorated()) return std::string(message);
  std::string place = GetMethodFullName(from.function_name()) + "(" + std::to_string(from.line()) + ")";
  // Asks for the pointer, not the length: "" still gets the separator.
  return GetMessageColor(message.data() ? place + " : " + std::string(message) : place);
}

std::string GetFormattedTag(std::string_view tag) {
  return IsDecorated() ? GetMessageColor("[" + std::string(tag) + "]") : std::string(tag);
}

}  // namespace Corvane::Framework::LogUtility
