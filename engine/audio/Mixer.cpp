/*
 * Starts sounds as voices on one shared device and moves both on with each update, the device
 * first and then the voices. The caller owns the voices: the mixer holds weak pointers, and Update
 * forgets those whose voice is gone.
 */
#include "engine/audio/Mixer.h"

#include "engine/audio/MixerDevice.h"
#include "engine/audio/MixerVoice.h"

namespace engine::detail {

std::unique_ptr<Mixer> Mixer::Open(bool isLoopback) {
  std::shared_ptr<MixerDevice> device = MixerDevice::Open(isLoopback);
  return device ? std::unique_ptr<Mixer>(new Mixer(std::move(device))) : nullptr;
}

// Voices and buffers may hold the device for longer, so it is closed here and not left to its last
// owner.
Mixer::~Mixer() { _device->Close(); }

std::shared_ptr<Voice> Mixer::Start(std::shared_ptr<const SoundClip> clip, const VoiceSettings& settings, double time,
                                    double delay) {
  auto voice = std::make_shared<MixerVoice>(_device, std::move(clip), settings, time, delay);
  _voices.push_back(voice);
  return voice;
}

void Mixer::Update(double seconds) {
  _device->Update(seconds);
  std::erase_if(_voices, [](const std::weak_ptr<MixerVoice>& kept) {
    std::shared_ptr<MixerVoice> voice = kept.lock();
    if (voice) voice->Follow();
    return !voice;
  });
}

std::vector<float> Mixer::TakeRendered() { return std::exchange(_device->Rendered, {}); }

}  // namespace engine::detail
