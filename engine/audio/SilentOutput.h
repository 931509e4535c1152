#pragma once
#include "engine/audio/Voice.h"

namespace engine::detail {

// Every sound runs by the unscaled clock and ends after its length; none is heard.
class SilentOutput : public SoundOutput {
public:
  bool IsReady() const override { return true; }
  bool NeedsSamples() const override { return false; }
  std::shared_ptr<Voice> Start(std::shared_ptr<const SoundClip> clip, const VoiceSettings& settings, double time,
                               double delay) override;
};

}  // namespace engine::detail
