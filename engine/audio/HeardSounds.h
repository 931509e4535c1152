#pragma once
#include <string>
#include <vector>

namespace engine::detail {

struct HeardSound {
  std::string Sheet, Cue;
};

// For tests, which also empty it: the latest cues that were loaded, started and louder than nothing, in that order.
// Kept with a manual clock only.
std::vector<HeardSound>& HeardSounds();
void NoteHeard(HeardSound sound);

}  // namespace engine::detail
