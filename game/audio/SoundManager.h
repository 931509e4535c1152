#pragma once
#include "game/audio/SoundGroup.h"
#include "game/framework/CorvaneSingletonBehaviour.h"

namespace Corvane::Framework {

// Plays music, sound effects and voices. Stands in until there is sound: ready at once, it says in the log what would
// be heard.
class SoundManager : public CorvaneSingletonBehaviour<SoundManager> {
public:
  // Sounds come from the game's own files, since the downloads are not there yet.
  bool UseStreamingAssets = false;

  void OnCreate() override;
  void OnInitialization() override;

  void PlayBgm(const std::string& resourceName);
  // With the juke box the name is a place whose sound is chosen there, else that of the sound.
  void PlaySe(const std::string& resource, bool useJukeBox = true);
  void PlayVoice(const std::string& location);
  void StopAll() {}

  SoundGroup& Bgm() { return _bgm; }
  SoundGroup& Se() { return _se; }
  SoundGroup& Voice() { return _voice; }

  // From the settings to the groups.
  void ApplyVolume() {}
  void ApplyMute() {}
  void ResetVolume() {}

  void UnloadVoiceCueSheets() {}
  // Those that nothing plays.
  void UnloadAllCueSheetSafe() {}

private:
  SoundGroup _bgm;
  SoundGroup _se;
  SoundGroup _voice;
  FIELDS_ON(SingletonBehaviour)
};

}  // namespace Corvane::Framework
