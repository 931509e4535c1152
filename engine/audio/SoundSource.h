#pragma once
#include <string>

#include "engine/audio/VoiceComponent.h"
#include "engine/object/OrderedMap.h"

namespace engine {

class Playback;

enum class SoundStatus { Stopped, Preparing, Playing, Ended, Error };

// Plays a cue of a sheet.
class SoundSource : public VoiceComponent {
public:
  const std::string& Sheet() const { return _sheet; }
  void SetSheet(std::string name) { _sheet = std::move(name); }
  const std::string& Cue() const { return _cue; }
  void SetCue(std::string name) { _cue = std::move(name); }
  // A paused sound counts as playing.
  SoundStatus Status() const;
  // Seconds from the beginning of the cue; 0 when nothing plays.
  double Time() const;

  // From the beginning or the next entry of the cue, in place of what it played. None for an unknown sheet or cue,
  // which ends at once.
  Ref<Playback> Start();
  void Stop();
  void Pause(bool isPaused) { SetPaused(isPaused); }

  // These two choose among the layers of a cue (CueLayer). A control counts at once.
  void SetControl(const std::string& name, float value);
  // Counts from the next start on, for what plays already from Update on.
  void SetSelector(const std::string& selector, const std::string& label);
  void Update(const Ref<Playback>& playback);
  void SetCategory(const std::string& name);
  void UnsetCategory() { SetCategory(""); }

private:
  void OnAudible() override;

  std::string _sheet;
  std::string _cue;
  OrderedMap<std::string, std::string> _selectors;
  SoundStatus _silentStatus = SoundStatus::Stopped;  // while there is no voice
  FIELDS_ON(VoiceComponent, AS(Sheet, _sheet), AS(Cue, _cue))
};

}  // namespace engine
