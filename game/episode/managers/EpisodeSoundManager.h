#pragma once
#include "game/audio/ISoundPlayer.h"
#include "game/episode/managers/EpisodeManager.h"
#include "game/episode/managers/SoundFile.h"

namespace Corvane::EpisodeEngine {

// Loops of random sounds, and the voices of loops and skeletons, which fall silent under a spoken line.
class EpisodeSoundManager : public EpisodeManager {
public:
  enum class VoiceSource { Loop, Skeleton };

  static constexpr const char* CategoryEpisodeMessageVoice = "Episode_MessageVoice";
  static constexpr const char* CategoryEpisodeSpineVoice = "Episode_SpineVoice";

  void OnUpdate() override;
  void OnRemove() override;

  // In place of the loop of that id. Each interval plays one voice and one effect.
  void StartLoopSound(const std::string& id, std::vector<SoundFile> voiceFiles, std::vector<SoundFile> seFiles,
                      float interval);
  // All for an empty id.
  void StopLoopSound(const std::string& id);
  // Both after the file's delay; a voice in place of the last of its source.
  void PlayVoice(const SoundFile& sound, VoiceSource source);
  void PlaySe(const SoundFile& se);

protected:
  void OnInitialize() override { _isAttached = true; }

private:
  void AfterDelay(float seconds, engine::Action play);
  void SetSpineVolume(float volume);

  bool _isAttached = false;
  bool _isPlayingMessageVoice = false;
  float _spineEventCategoryVolume = 1;
  ScriptEngine::TweenPtr _spineEventCategoryVolumeTween;
  std::map<std::string, engine::SubscriptionSlot> _loops;
  std::map<VoiceSource, SoundFile> _lastVoices;
  FIELDS_ON(EpisodeManager)
};

}  // namespace Corvane::EpisodeEngine
