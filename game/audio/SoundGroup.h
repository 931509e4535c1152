#pragma once
#include "game/audio/fwd.h"

namespace Corvane::Framework {

// The players of one kind of sound: music, effects or voices. Stands in until there is sound: it keeps what is set.
class SoundGroup {
public:
  bool IsMute() const { return _isMute; }
  void SetIsMute(bool isMute) { _isMute = isMute; }
  void ForceStopAll() {}

private:
  bool _isMute = false;
};

}  // namespace Corvane::Framework
