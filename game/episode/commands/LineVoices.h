#pragma once
#include "game/audio/ISoundPlayer.h"
#include "game/episode/EpisodeEngine.h"
#include "game/episode/managers/SoundFile.h"

namespace Corvane::EpisodeEngine {

// The voices of one line, each after its delay, and the mouths that move with them. All of it ends with Stop.
class LineVoices {
public:
  LineVoices(EpisodeEngine& episode, std::vector<SoundFile> voiceFiles, std::vector<std::string> actorIds);
  LineVoices(const LineVoices&) = delete;
  ~LineVoices() { _timers.Dispose(); }

  // At once for a line without a voice that is loaded.
  bool IsFinished() const;
  void Stop();

private:
  void Play(const SoundFile& voice);
  void SetSpeaking(bool isSpeaking);

  EpisodeEngine& _episode;
  std::vector<SoundFile> _voiceFiles;  // those that are loaded
  std::vector<std::string> _actorIds;
  size_t _startedCount = 0;
  std::vector<engine::Ref<Corvane::Framework::ISoundPlayer>> _players;
  engine::Subscriptions _timers;
};

}  // namespace Corvane::EpisodeEngine
