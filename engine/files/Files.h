#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <system_error>

// Callable on any thread; nothing here throws.
namespace engine {

// None when there is no such file or it cannot be read; KeptFile.h tells these two apart. A text loses the byte-order
// mark that some editors write.
std::optional<std::string> ReadText(const std::string& path);
std::optional<std::string> ReadBytes(const std::string& path);
// Replace the file as a whole, so that nobody ever reads half of it; missing folders are made. False: the old file
// stands as it was.
bool WriteText(const std::string& path, std::string_view text);
bool WriteBytes(const std::string& path, std::string_view bytes);
// Like WriteText, for what must survive a power cut and is nobody else's business.
bool WritePrivate(const std::string& path, std::string_view text);
bool FileExists(const std::string& path);
// With all that are missing above it.
std::error_code MakeFolder(const std::string& path);

// The only way from a name of a server, script, table or pack to a file: none for an absolute name, one with ".." or a
// backslash, and one that a symbolic link leads out of the root.
std::optional<std::string> SafePath(const std::string& root, std::string_view name);

// Who starts the game once as root finds her files her own afterwards: all that is made here has its folder's owner.
namespace detail {
void LeaveToFolderOwner(int file, const std::string& path);
}

}  // namespace engine
