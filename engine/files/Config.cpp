/*
 * Keeps settings as text in two maps under one mutex: what files say and what was set by hand.
 * Text looks through the second kind first, so the order of Set and Load does not matter. The
 * module object hands LoadOwnFile and Forget to the app.
 */
#include "engine/files/Config.h"

#include <map>
#include <mutex>

#include "engine/app/Frame.h"
#include "engine/files/Files.h"
#include "engine/files/Log.h"

namespace engine::Config {

namespace {

using Settings = std::map<std::string, std::string, std::less<>>;
std::mutex mutex;
Settings fromFile;
Settings byHand;

std::string_view Trim(std::string_view text) {
  constexpr std::string_view blanks = " \t\r";
  size_t from = text.find_first_not_of(blanks);
  if (from == text.npos) return {};
  return text.substr(from, text.find_last_not_of(blanks) - from + 1);
}

// Load holds the mutex during this call, so nothing called from here may go back to Text or Set.
void ReadLine(std::string_view line, const std::string& place) {
  line = Trim(line);
  if (line.empty() || line.front() == '#') return;
  size_t sign = line.find('=');
  // The message names the place but not the line, which keeps a mistyped secret out of the log.
  if (sign == line.npos) return Log::Error(place + ": expected \"key = value\"");
  // The first sign splits the line, so a value may hold more of them: "a = b=c" gives "b=c". A
  // repeated key takes its last value.
  fromFile.insert_or_assign(std::string(Trim(line.substr(0, sign))), std::string(Trim(line.substr(sign + 1))));
}

void LoadOwnFile(const AppOptions& options) {
  std::string path = options.DataPath + "/settings.txt";
  if (!options.DataPath.empty() && FileExists(path)) Load(path);
}

void Forget() {
  std::lock_guard lock(mutex);
  fromFile.clear();
  byHand.clear();
}

detail::Module configModule(detail::Module::Config, LoadOwnFile, Forget);

}  // namespace

std::string Text(std::string_view key) {
  std::lock_guard lock(mutex);
  for (const Settings* settings : {&byHand, &fromFile}) {
    if (auto found = settings->find(key); found != settings->end()) return found->second;
  }
  return {};
}

void Set(std::string key, std::string value) {
  std::lock_guard lock(mutex);
  byHand.insert_or_assign(std::move(key), std::move(value));
}

bool Load(const std::string& path) {
  std::optional<std::string> text = ReadText(path);
  if (!text) return false;
  std::lock_guard lock(mutex);
  std::string_view rest = *text;
  for (int number = 1; !rest.empty(); number++) {
    // Without a further line break, find gives npos and the line reaches to the end of the text.
    size_t end = std::min(rest.find('\n'), rest.size());
    ReadLine(rest.substr(0, end), path + ":" + std::to_string(number));
    rest.remove_prefix(std::min(end + 1, rest.size()));
  }
  return true;
}

}  // namespace engine::Config
