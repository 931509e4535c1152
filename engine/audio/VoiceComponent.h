#pragma once
#include <memory>

#include "engine/object/Component.h"

namespace engine {

namespace detail {
class Voice;
struct VoiceSettings;
}  // namespace detail

// What plays one sound at a time, by the unscaled clock; it goes on while its object is inactive.
class VoiceComponent : public Component {
public:
  ~VoiceComponent() override;

  float Volume() const { return _volume; }
  void SetVolume(float volume);
  // Not clamped: 1 as recorded, 2 twice as fast, −1 backwards.
  float Pitch() const { return _pitch; }
  void SetPitch(float pitch);
  // For sounds without a loop of their own.
  bool Loop() const { return _loop; }
  void SetLoop(bool loop);
  bool IsPaused() const;

  void OnFieldsSet() override { Apply(); }
  void OnRemove() override { Silence(); }

protected:
  VoiceComponent();
  void SetPaused(bool isPaused);
  void Silence();
  // Hands the present values to what plays.
  void Apply();
  // Once for each voice, when it first has a volume.
  virtual void OnAudible() {}

  std::unique_ptr<detail::VoiceSettings> _settings;
  std::shared_ptr<detail::Voice> _voice;  // stays after the end of the sound

private:
  float _volume = 1;
  float _pitch = 1;
  bool _loop = false;
  bool _wasAudible = false;
  FIELDS(AS(Volume, _volume), AS(Pitch, _pitch), AS(Loop, _loop))
};

}  // namespace engine
