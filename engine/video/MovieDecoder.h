#pragma once
#include <memory>
#include <optional>
#include <string>

#include "engine/render/Png.h"

namespace engine::detail {

struct SoundClip;

// Takes the pictures and the sound out of an MP4 file. Used by one thread at a time.
class MovieDecoder {
public:
  // The content of a file, or its path when `isPath`. Throws ParseError.
  MovieDecoder(std::string file, bool isPath);
  ~MovieDecoder();

  // What is to be seen at that time, none when it is what was read last or the file is broken there. Fast going
  // forwards.
  std::optional<Picture> Read(double time);
  // All of the sound, null without one.
  std::shared_ptr<const SoundClip> ReadSound();

private:
  struct State;
  std::unique_ptr<State> _state;
};

}  // namespace engine::detail
