#pragma once
#include <string>
#include <vector>

namespace Corvane::EpisodeEngine {

struct SoundFile {
  std::string CueSheetName, CueName;
  float Delay = 0;  // seconds
};

// A random one that moves to the list's end, where it is not drawn the next time. None of an empty list.
const SoundFile* DrawNext(std::vector<SoundFile>& files);

}  // namespace Corvane::EpisodeEngine
