#pragma once
#include <string>
#include <string_view>

// What the system's own files and the graphics library say.
namespace engine::detail {

// "" when there is no such file.
std::string FirstLine(const std::string& path);
// The rest of the first line that begins with the key.
std::string ValueIn(const std::string& path, std::string_view key);

struct GraphicsFacts {
  bool HasContext = false;  // else all below is empty
  std::string Name;
  std::string Vendor;
  std::string Version;
  std::string ShaderVersion;
  int LibraryVersion = 0;  // 33 = 3.3
  int TextureSize = 0;
  int CubemapSize = 0;
  int TargetCount = 0;
  int SampleCount = 0;
};
// Of the context that draws; on the game thread.
GraphicsFacts ReadGraphicsFacts();

}  // namespace engine::detail
