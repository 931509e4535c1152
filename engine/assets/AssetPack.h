#pragma once
#include <string>
#include <string_view>
#include <vector>

// The form in which a bundle is downloaded. Numbers have 32 bits, the lowest byte first: "PACK", the version, the count
// of files; for each file the length of its name, that of its content and the name; then the contents.
namespace engine {

struct PackedFile {
  std::string Name;  // with "/" between folders
  std::string_view Content;
};

std::string WritePack(const std::vector<PackedFile>& files);
// The contents lie in `bytes`. Throws ParseError when a length does not fit or a name leads out of the bundle.
std::vector<PackedFile> ReadPack(std::string_view bytes);

}  // namespace engine
