/*
 * Formats each line once and hands it to two stores: the latest lines that passed the filter, and
 * the first errors whatever the filter says. One mutex guards both stores and keeps printed lines
 * in order; the filter is atomic and read without it. TakeErrors empties the second store,
 * ClearLines only the first.
 */
#include "engine/files/Log.h"

#include <atomic>
#include <cstdio>
#include <deque>
#include <mutex>
#include <utility>

#include "engine/app/App.h"
#include "engine/files/LogNotice.h"
#include "engine/files/LoggedErrors.h"

namespace engine::Log {

namespace {

constexpr size_t KeptLines = 2000;
std::mutex mutex;
std::deque<std::string>& Kept() {
  static auto* lines = new std::deque<std::string>();  // threads may still speak while the process ends
  return *lines;
}
// Like Kept, to be used only while the mutex is held.
std::vector<std::string>& Errors() {
  static auto* errors = new std::vector<std::string>();
  return *errors;
}
std::atomic<LogLevel> filter = LogLevel::Info;
// The title hears errors only; the next run begins with all.
const App::OnShutdown resetFilter([] { filter = LogLevel::Info; });

// passes is separate from the level so that Notice can get by the filter. An error that does not
// pass is stored but not printed.
void Write(LogLevel level, std::string_view name, std::string_view text, std::string_view tag, bool passes) {
  if (!passes && level != LogLevel::Error) return;
  std::string line(name);
  if (!tag.empty()) line.append(" [").append(tag).append("]");
  line.append(" ").append(text);
  std::lock_guard lock(mutex);
  // When full, later errors are dropped until TakeErrors is called; the first ones tell more about
  // a cause.
  if (level == LogLevel::Error && Errors().size() < KeptLines) Errors().push_back(line);
  if (!passes) return;
  // Outside development, info lines are kept but not printed.
  if (App::IsDevelopment() || level > LogLevel::Info) std::fprintf(stderr, "%s\n", line.c_str());
  Kept().push_back(std::move(line));
  if (Kept().size() > KeptLines) Kept().pop_front();
}

void Write(LogLevel level, std::string_view name, std::string_view text, std::string_view tag) {
  Write(level, name, text, tag, level >= filter);
}

}  // namespace

void Info(std::string_view text) { Write(LogLevel::Info, "info", text, ""); }
void Warning(std::string_view text, std::string_view tag) { Write(LogLevel::Warning, "warning", text, tag); }
void Error(std::string_view text, std::string_view tag) { Write(LogLevel::Error, "error", text, tag); }
void Notice(std::string_view text, std::string_view tag) { Write(LogLevel::Warning, "notice", text, tag, true); }
void SetFilter(LogLevel level) { filter = level; }
LogLevel Filter() { return filter; }

std::vector<std::string> Lines() {
  std::lock_guard lock(mutex);
  return {Kept().begin(), Kept().end()};
}

std::vector<std::string> TakeErrors() {
  std::lock_guard lock(mutex);
  // Taken and emptied under one lock, so no error gets lost in between.
  return std::exchange(Errors(), {});
}

void ClearLines() {
  std::lock_guard lock(mutex);
  Kept().clear();
}

}  // namespace engine::Log
