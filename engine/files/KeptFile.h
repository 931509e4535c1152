#pragma once
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>

// What only this device holds and nobody can make anew, such as the key to the player's account.
namespace engine {

// Such a file is there and cannot be used. It stays as it is, and the app does not begin anew without it: App::Start
// throws this.
class KeptFileError : public std::runtime_error {
public:
  // The message is the path and that text.
  KeptFileError(std::string path, const std::string& reason);
  const std::string Path;
};

// None only when nothing stands there. A text loses the byte-order mark that some editors write.
// Throws KeptFileError for all else that keeps it from being read: another owner, a folder, a broken link, a bad disk.
std::optional<std::string> ReadKept(const std::string& path);
// Makes the file, private and as a whole, unless another process was first. False when there is none afterwards.
bool MakeKept(const std::string& path, std::string_view text);

}  // namespace engine
