/*
 * Passes calls on to a voice that it does not keep alive; once that is gone, the block is 0 and a
 * choice is ignored.
 */
#include "engine/audio/Playback.h"

#include "engine/audio/Voice.h"

namespace engine {

int Playback::Block() const {
  auto voice = _voice.lock();
  return voice ? voice->Block() : 0;
}

void Playback::SetNextBlock(int index) {
  if (auto voice = _voice.lock()) voice->SetNextBlock(index);
}

}  // namespace engine
