#pragma once
#include <array>
#include <filesystem>
#include <string>
#include <vector>

#include "tools/content/Picture.h"

namespace content {

// One entry of the table that the renderer reads.
struct AtlasSprite {
  std::string Name;
  std::filesystem::path Drawn;
  std::array<float, 4> Border{};           // units: left, bottom, right, top
  std::array<float, 2> Pivot{0.5f, 0.5f};  // from the bottom left, 0…1
  float Scale = 2;                         // pixels for one unit
  bool IsFirst = false;                    // shown at the start
  int Width = 0, Height = 0;               // pixels
  int Page = 0, X = 0, Y = 0;              // pixels from the top left
};

struct AtlasPage {
  int Width = 0, Height = 0;
};

inline constexpr int PageSize = 2048;
inline constexpr int FirstPageSize = 1024;
inline constexpr int Padding = 2;

// Gives each sprite its place and returns the pages. Each folder has pages of its own, since a page is in
// memory as long as one of its sprites is shown. What the start shows has the first one, which is small: the first
// picture waits for it. The kit's "ui" and "icon", which are on every screen, share the next.
std::vector<AtlasPage> Arrange(std::vector<AtlasSprite>& sprites);

// The table as JSON.
std::string Table(const std::vector<AtlasSprite>& sprites, size_t pageCount);

}  // namespace content
