#pragma once
#include "game/audio/WavePlayback.h"
#include "game/framework/component/ComponentUiBase.h"

// Plays one wave beside the sound service, in layouts that place it. It needs an audio source on its object.
class AudioPlayer : public ComponentUiBase, public WavePlayback {
public:
  static engine::Ref<AudioPlayer> Create(const std::string& name, const engine::Ref<engine::Transform>& parent = {});

  void OnInitialization() override;
  engine::AudioSource& Source() const override;

private:
  mutable engine::Ref<engine::AudioSource> _source;
  FIELDS_ON(ComponentUiBase, _masterVolume, _volume, LoopStartTime, LoopEndTime)
};
