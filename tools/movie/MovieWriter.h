#pragma once
#include <filesystem>
#include <memory>
#include <vector>

#include "tools/content/Picture.h"

namespace content {

// Writes an MP4 file. All throw with the reason.
class MovieWriter {
public:
  static constexpr int FrameRate = 24;

  // The sound holds pairs (left, right) from −1 to 1; it may be empty.
  MovieWriter(const std::filesystem::path& file, int width, int height, std::vector<float> sound, int soundRate);
  ~MovieWriter();

  void Add(const Picture& frame);
  void Finish();

private:
  struct State;
  std::unique_ptr<State> _state;
};

}  // namespace content
