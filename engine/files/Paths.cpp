/*
 * Works out the app's folders from its options and from where the program lies. The one state is
 * the temporary data folder, made under the mutex by the first Data call that needs it and removed
 * by the module's end.
 */
#include "engine/files/Paths.h"

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <mutex>

#include "engine/app/Frame.h"
#include "engine/files/Files.h"

namespace engine::Paths {

namespace {

std::mutex mutex;
std::string temporary;

void RemoveTemporary() {
  std::lock_guard lock(mutex);
  std::error_code ignored;
  if (!temporary.empty()) std::filesystem::remove_all(temporary, ignored);
  // The next run then makes its own.
  temporary.clear();
}

// Ends after everything that still saves something.
detail::Module pathsModule(detail::Module::Paths, nullptr, RemoveTemporary);

}  // namespace

std::string Streaming() { return App::Options().ContentPath + "/Streaming"; }

std::optional<std::string> InStreaming(std::string_view address) {
  if (address.starts_with("file://")) address.remove_prefix(7);
  std::string root = Streaming();
  // The slash keeps out neighbours such as /c/StreamingOld.
  if (!address.starts_with(root + "/")) return {};
  address.remove_prefix(root.size());
  // Only slashes left gives npos, which min turns into the whole length.
  address.remove_prefix(std::min(address.find_first_not_of('/'), address.size()));
  return SafePath(root, address);
}

std::string Data() {
  const std::string& chosen = App::Options().DataPath;
  if (!chosen.empty()) return chosen;
  std::lock_guard lock(mutex);
  if (temporary.empty()) {
    std::string pattern = (std::filesystem::temp_directory_path() / "client-XXXXXX").string();
    // mkdtemp puts the real name into the pattern. If it fails, the result is empty and the next
    // call tries again.
    if (mkdtemp(pattern.data())) temporary = pattern;
  }
  return temporary;
}

std::string BuiltContent() {
  std::error_code ignored;
  // /p/build/bin/app gives /p/build/content, and Project makes /p of that.
  return std::filesystem::read_symlink("/proc/self/exe", ignored).parent_path().parent_path() / "content";
}

std::string Project() { return std::filesystem::path(BuiltContent()).parent_path().parent_path(); }

}  // namespace engine::Paths
