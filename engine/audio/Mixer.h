#pragma once
#include "engine/audio/Voice.h"

namespace engine::detail {

class MixerDevice;
class MixerVoice;

// Makes sounds heard. Their time passes as in the silent output, so that the game runs the same with and without a
// sound device; the mixer follows it.
class Mixer : public SoundOutput {
public:
  // None when the machine has no sound device. With `isLoopback` it needs none and keeps what it plays.
  static std::unique_ptr<Mixer> Open(bool isLoopback);
  ~Mixer() override;

  bool IsReady() const override { return true; }
  bool NeedsSamples() const override { return true; }
  std::shared_ptr<Voice> Start(std::shared_ptr<const SoundClip> clip, const VoiceSettings& settings, double time,
                               double delay) override;
  void Update(double seconds) override;
  std::vector<float> TakeRendered();

private:
  explicit Mixer(std::shared_ptr<MixerDevice> device) : _device(std::move(device)) {}

  std::shared_ptr<MixerDevice> _device;
  std::vector<std::weak_ptr<MixerVoice>> _voices;
};

}  // namespace engine::detail
