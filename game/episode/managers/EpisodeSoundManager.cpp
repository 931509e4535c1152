/*
 * Plays loop and skeleton voices in a category of their own and turns that category down while a
 * message voice plays. OnUpdate polls for the message voice and starts a short tween on each
 * change; loops are timers kept by id.
 */
#include "game/episode/managers/EpisodeSoundManager.h"

#include "game/audio/SoundGroup.h"
#include "game/audio/SoundManager.h"
#include "game/framework/Common.h"
#include "game/script/tween/Tween.h"

namespace Corvane::EpisodeEngine {

REGISTER(EpisodeSoundManager);

void EpisodeSoundManager::OnUpdate() {
  constexpr float seconds = 0.1f;
  if (!_isAttached) return;
  bool isPlaying = Common::Sound().Voice().FindCategory(CategoryEpisodeMessageVoice);
  // Stores the new state and goes on just when it differs from the last update's, so a tween
  // starts once per change and not each frame.
  if (std::exchange(_isPlayingMessageVoice, isPlaying) == isPlaying) return;
  if (_spineEventCategoryVolumeTween) _spineEventCategoryVolumeTween->Stop();
  auto set = [this](float volume) { SetSpineVolume(volume); };
  // Starts from the current volume: if the spoken line ends while it is at 0.4, it rises from 0.4
  // to 1 without a jump.
  _spineEventCategoryVolumeTween =
      Engine().Tween().To<float>(_spineEventCategoryVolume, isPlaying ? 0 : 1, seconds, {*this, set})->Play();
}

void EpisodeSoundManager::OnRemove() {
  // The category volume is set on SoundManager, which can outlast this manager; at shutdown it may
  // itself be gone, hence the search.
  if (_spineEventCategoryVolume < 1 && engine::FindFirst<SoundManager>()) SetSpineVolume(1);  // for the next episode
}

void EpisodeSoundManager::SetSpineVolume(float volume) {
  _spineEventCategoryVolume = volume;
  Common::Sound().SetCategoryVolume(CategoryEpisodeSpineVoice, volume);
}

void EpisodeSoundManager::StartLoopSound(const std::string& id, std::vector<SoundFile> voiceFiles,
                                         std::vector<SoundFile> seFiles, float interval) {
  _loops[id].Subscribe(engine::Interval(interval), *this, [this, voiceFiles, seFiles]() mutable {
    if (const SoundFile* voice = DrawNext(voiceFiles)) PlayVoice(*voice, VoiceSource::Loop);
    if (const SoundFile* se = DrawNext(seFiles)) PlaySe(*se);
  });
}

void EpisodeSoundManager::StopLoopSound(const std::string& id) {
  for (auto& [name, loop] : _loops) {
    if (id.empty() || name == id) loop.Clear();
  }
}

void EpisodeSoundManager::AfterDelay(float seconds, engine::Action play) {
  if (seconds <= 0) return play();
  engine::Timer(seconds).Subscribe(*this, std::move(play));
}

void EpisodeSoundManager::PlayVoice(const SoundFile& sound, VoiceSource source) {
  AfterDelay(sound.Delay, [this, sound, source] {
    // Looked up after the delay, so it stops what is the source's last voice by then.
    if (auto last = _lastVoices.find(source); last != _lastVoices.end()) {
      Common::Sound().Voice().Stop(last->second.CueSheetName, last->second.CueName);
    }
    auto player = Common::Sound().PlayLoadedVoice(sound.CueSheetName, sound.CueName);
    if (!player) return;
    _lastVoices[source] = sound;
    player->SetCategory(CategoryEpisodeSpineVoice);
  });
}

void EpisodeSoundManager::PlaySe(const SoundFile& se) {
  AfterDelay(se.Delay, [name = se.CueSheetName] { Common::Sound().Se().Play(name); });
}

}  // namespace Corvane::EpisodeEngine
