#pragma once
#include <memory>
#include <string>

#include "engine/reflect/ClassInfo.h"
#include "engine/object/Component.h"

namespace engine {

class Playback;

namespace detail {
class Voice;
struct VoiceSettings;
}  // namespace detail

enum class SoundStatus { Stopped, Preparing, Playing, Ended, Error };

// Plays one cue of a sheet at a time; goes on while its object is inactive.
class SoundSource : public Component {
public:
  SoundSource();
  ~SoundSource() override;

  const std::string& Sheet() const { return _sheet; }
  void SetSheet(std::string name) { _sheet = std::move(name); }
  const std::string& Cue() const { return _cue; }
  void SetCue(std::string name) { _cue = std::move(name); }
  float Volume() const { return _volume; }
  void SetVolume(float volume);
  // 1 = as recorded, 0.5 = half as fast.
  float Pitch() const { return _pitch; }
  void SetPitch(float pitch);
  // For cues without a loop of their own.
  bool Loop() const { return _loop; }
  void SetLoop(bool loop);
  SoundStatus Status() const;

  // From the beginning, in place of what it played. None for an unknown sheet or cue, which ends at once.
  Ref<Playback> Start();
  void Stop();
  void Pause(bool isPaused);
  bool IsPaused() const;

  void SetControl(const std::string& name, float value);
  // Counts from the next start on, or for a running sound from Update on.
  void SetSelector(const std::string& selector, const std::string& label);
  void Update(const Ref<Playback>& playback);
  void SetCategory(const std::string& name);
  void UnsetCategory();

  void OnFieldsSet() override { Apply(); }
  void OnRemove() override { Stop(); }

private:
  void Apply();

  std::string _sheet;
  std::string _cue;
  float _volume = 1;
  float _pitch = 1;
  bool _loop = false;
  SoundStatus _lastStatus = SoundStatus::Stopped;  // without a voice
  std::unique_ptr<detail::VoiceSettings> _settings;
  std::shared_ptr<detail::Voice> _voice;
  FIELDS(AS(Sheet, _sheet), AS(Cue, _cue), AS(Volume, _volume), AS(Pitch, _pitch), AS(Loop, _loop))
};

}  // namespace engine
