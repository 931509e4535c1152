#pragma once
#include "game/audio/WavePlayback.h"

namespace ScriptEngine {

// Plays one wave for a script, beside the sound service. It brings its audio source along.
class AudioPlayer : public engine::Component, public WavePlayback {
public:
  static engine::Ref<AudioPlayer> Create(const std::string& name, const engine::Ref<engine::Transform>& parent = {});

  void OnCreate() override;
  void OnUpdate() override { Step(); }
  engine::AudioSource& Source() const override;

private:
  void Complete() override { std::exchange(CallBack, {})(); }

  FIELDS(_masterVolume, _volume, LoopStartTime, LoopEndTime)
};

}  // namespace ScriptEngine
