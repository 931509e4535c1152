#pragma once
#include <string>

#include "engine/object/Ref.h"
#include "game/audio/fwd.h"

namespace Corvane::Framework {

// The players of one kind of sound. Where no sheet is named, it is that which holds the cue.
class ISoundGroup {
public:
  virtual ~ISoundGroup() = default;

  // None when all players are busy: no running sound gives way.
  virtual engine::Ref<ISoundPlayer> Play(const std::string& cueSheet, const std::string& cueName, bool isLoop) = 0;
  // The sheet bears the name of the cue.
  virtual engine::Ref<ISoundPlayer> Play(const std::string& cueName, bool isLoop) = 0;
  virtual void Stop(const engine::Ref<ISoundPlayer>& player) = 0;
  virtual void Stop(const std::string& cueSheet, const std::string& cueName) = 0;
  virtual void StopAll(const std::string& cueSheet, const std::string& cueName) = 0;
  virtual void StopAll() = 0;
  // None when nothing plays it.
  virtual engine::Ref<ISoundPlayer> FindPlayer(const std::string& cueSheet, const std::string& cueName) = 0;
  virtual engine::Ref<ISoundPlayer> FindPlayer(const std::string& cueName) = 0;
  virtual bool IsMute() const = 0;
  virtual void ResetVolume() = 0;
};

}  // namespace Corvane::Framework
