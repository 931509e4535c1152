#pragma once
#include <memory>

#include "engine/object/Object.h"

namespace engine {

namespace detail {
class Voice;
}

// One start of a sound source.
class Playback : public Asset {
public:
  explicit Playback(std::weak_ptr<detail::Voice> voice) : _voice(std::move(voice)) {}
  // The block that plays now; 0 when the sound is over or has no blocks.
  int Block() const;
  // Goes on there at the end of the present block.
  void SetNextBlock(int index);

private:
  std::weak_ptr<detail::Voice> _voice;
};

}  // namespace engine
