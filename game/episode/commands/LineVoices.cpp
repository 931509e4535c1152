/*
 * Plays the voices of a line on timers and moves the actors' mouths meanwhile. The constructor
 * sets up the timers; Play counts each start, and IsFinished compares that count with the loaded
 * voices.
 */
#include "game/episode/commands/LineVoices.h"

#include "game/audio/SoundGroup.h"
#include "game/audio/SoundManager.h"
#include "game/episode/actors/ActorManager.h"
#include "game/episode/managers/EpisodeSoundManager.h"
#include "game/framework/Common.h"

namespace Corvane::EpisodeEngine {

LineVoices::LineVoices(EpisodeEngine& episode, std::vector<SoundFile> voiceFiles, std::vector<std::string> actorIds)
    : _episode(episode), _voiceFiles(std::move(voiceFiles)), _actorIds(std::move(actorIds)) {
  // Taken before unloaded voices are dropped, so they count too: delays of 1.5 and 0.5 start the
  // mouths at 0.5.
  float firstDelay = _voiceFiles.empty() ? 0 : std::ranges::min(_voiceFiles, {}, &SoundFile::Delay).Delay;
  _timers.Add(engine::Timer(firstDelay).Subscribe(episode, [this] { SetSpeaking(true); }));
  // Has to come before the timers, since IsFinished waits for as many starts as there are entries
  // left.
  std::erase_if(_voiceFiles, [](const SoundFile& voice) { return !Common::Sound().IsLoadedVoice(voice.CueSheetName); });
  // No timer closes the mouths in this case; Stop does.
  if (_voiceFiles.empty()) return;
  for (const SoundFile& voice : _voiceFiles) {
    _timers.Add(engine::Timer(voice.Delay).Subscribe(episode, [this, voice] { Play(voice); }));
  }
  auto finished = engine::EveryFrame().Where([this] { return IsFinished(); }).First();
  _timers.Add(finished.Subscribe(episode, [this] { SetSpeaking(false); }));
}

void LineVoices::Play(const SoundFile& voice) {
  _startedCount++;  // also one that fails: auto mode must not wait for it
  auto player = Common::Sound().PlayLoadedVoice(voice.CueSheetName, voice.CueName);
  if (!player) return;
  player->SetCategory(EpisodeSoundManager::CategoryEpisodeMessageVoice);
  _players.push_back(player);
}

bool LineVoices::IsFinished() const {
  auto isPlaying = [](const auto& player) { return player && player->IsPlaying(); };
  // The count matters between voices: before a delayed one starts, no player is playing, yet the
  // line is not finished.
  return _startedCount == _voiceFiles.size() && std::ranges::none_of(_players, isPlaying);
}

void LineVoices::Stop() {
  // Comes first, so that no pending timer can start a voice or open the mouths again.
  _timers.Dispose();
  SetSpeaking(false);
  for (const SoundFile& voice : _voiceFiles) Common::Sound().Voice().Stop(voice.CueSheetName, voice.CueName);
}

void LineVoices::SetSpeaking(bool isSpeaking) {
  for (const std::string& id : _actorIds) isSpeaking ? _episode.Actor().StartSpeak(id) : _episode.Actor().EndSpeak(id);
}

}  // namespace Corvane::EpisodeEngine
