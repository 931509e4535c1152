#pragma once
#include <cstdint>
#include <functional>
#include <string>

namespace engine::detail {

struct MovieHeader {
  double Length = 0;  // seconds, above 0
  int64_t FrameCount = 0;
  float FrameRate = 0;
};

// Up to `count` bytes of the file from that place on.
using ReadAt = std::function<std::string(uint64_t place, size_t count)>;

// From the header of an MP4 file, wherever in the file it stands. Throws ParseError.
MovieHeader ReadMovieHeader(const ReadAt& read);

}  // namespace engine::detail
