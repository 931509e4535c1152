/*
 * Keeps one list of heard cues for the whole process, at most 1000 long by dropping the oldest,
 * and empties it when the app shuts down.
 */
#include "engine/audio/HeardSounds.h"

#include "engine/app/App.h"

namespace engine::detail {

namespace {

std::vector<HeardSound> heardSounds;
const App::OnShutdown resetHeardSounds([] { heardSounds.clear(); });

}  // namespace

std::vector<HeardSound>& HeardSounds() { return heardSounds; }

void NoteHeard(HeardSound sound) {
  constexpr size_t most = 1000;
  if (!App::Options().ManualClock) return;
  if (heardSounds.size() == most) heardSounds.erase(heardSounds.begin());
  heardSounds.push_back(std::move(sound));
}

}  // namespace engine::detail
