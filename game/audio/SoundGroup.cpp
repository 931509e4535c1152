/*
 * Plays cues on a fixed pool of players that move between a sleeping and a playing list. Play()
 * takes the first sleeper and hands it out; Stop() merely asks the player to end, and Cleanup()
 * puts it back once it is silent and not kept, whereas ForceStop() puts it back at once through
 * Release(). Volume and mute belong to the group and are sent to the players of both lists. A cue
 * given without its sheet is looked up in the loader or, for Play(), taken as the name of the
 * sheet too.
 */
#include "game/audio/SoundGroup.h"

#include <algorithm>
#include <utility>

#include "engine/audio/CueSheet.h"
#include "engine/audio/Sound.h"
#include "engine/math/Numbers.h"
#include "engine/object/SceneObject.h"
#include "engine/stream/Sources.h"
#include "game/audio/SoundLoader.h"
#include "game/audio/SoundManager.h"
#include "game/core/GenericUtility.h"

namespace Corvane::Framework {

REGISTER(SoundGroup);

// The loader and the channel count must be set before Initialization(), which makes as many
// players as the count says at that moment.
engine::Ref<SoundGroup> SoundGroup::Create(const std::string& name, const engine::Ref<engine::Transform>& parent,
                                           const engine::Ref<SoundLoader>& loader, int channelCount) {
  SoundGroup& group = engine::SceneObject::New(name, parent)->Add<SoundGroup>();
  group._loader = loader;
  group._channelCount = channelCount;
  return group;
}

void SoundGroup::OnInitialization() {
  for (int i = 1; i <= _channelCount; i++) {
    _sleepingList.push_back(SoundPlayer::Create(SceneObject()->Name() + std::to_string(i), Transform()));
    _sleepingList.back()->Initialization();
  }
  engine::EveryFrame().Subscribe(*this, [this] { Cleanup(); });
}

void SoundGroup::OnClose() {
  StopAll();
  for (const engine::Ref<SoundPlayer>& player : Players(_sleepingList)) player->Close();
}

void SoundGroup::SetMasterVolume(float volume) {
  _masterVolume = engine::Clamp(volume, SoundManager::MuteVolume, 1.0f);
  SendVolume();
}

void SoundGroup::SetIsMute(bool isMute) {
  _isMute = isMute;
  SendVolume();
}

// Muting leaves _masterVolume alone, so a volume of 0.4 is back when the mute ends, and one set
// during it is kept for later.
float SoundGroup::PlayersVolume() const { return _isMute ? SoundManager::MuteVolume : _masterVolume; }

void SoundGroup::SendVolume() {
  const float volume = PlayersVolume();
  for (Players* players : {&_sleepingList, &_playingList}) {
    for (const engine::Ref<SoundPlayer>& player : *players) player->SetMasterVolume(volume);
  }
}

engine::Ref<ISoundPlayer> SoundGroup::Play(const std::string& cueSheet, const std::string& cueName, bool isLoop) {
  // With all players taken the sound is dropped and the caller gets an empty reference; nothing
  // waits for a free one.
  if (_sleepingList.empty()) return {};
  engine::Ref<SoundPlayer> player = _sleepingList.front();
  _sleepingList.erase(_sleepingList.begin());
  _playingList.push_back(player);
  player->Source().SetSheet(cueSheet);
  player->Source().SetCue(cueName);
  player->Source().SetLoop(isLoop);
  player->SetMasterVolume(PlayersVolume());
  player->Play();
  return player;
}

engine::Ref<ISoundPlayer> SoundGroup::Play(const std::string& cueName, bool isLoop) {
  return Play(cueName, cueName, isLoop);
}

// The very same noise again and again sounds like a machine: beside the cue `hit` its sheet may hold `hit_2` and
// `hit_3`. Drawn is not the last one and, while there are others, none that still sounds.
static std::string DrawVariant(const std::string& cueSheet, const std::string& cueName, const std::string& last,
                               const std::vector<engine::Ref<SoundPlayer>>& playing) {
  const engine::Ref<engine::CueSheet> sheet = engine::Sound::FindSheet(cueSheet);
  std::vector<std::string> variants = sheet ? sheet->Cues() : std::vector<std::string>();
  // For `hit` this leaves `hit` and `hit_2` but not `hitter`, as the underscore is part of the
  // prefix.
  std::erase_if(variants, [&](const std::string& cue) { return cue != cueName && !cue.starts_with(cueName + '_'); });
  // The last candidate is never struck out. Of `hit`, `hit_2` and `hit_3`, with `hit_3` drawn last
  // and `hit_2` sounding, `hit` remains; with only two, the other one is taken even if it still
  // sounds.
  auto avoid = [&](const std::string& cue) {
    if (variants.size() > 1) std::erase(variants, cue);
  };
  avoid(last);
  for (const engine::Ref<SoundPlayer>& player : playing) avoid(player->GetCueName());
  if (variants.size() > 1) return GenericUtility::RandomAt(variants);
  // An unknown sheet, or one without a match, gives back the plain name.
  return variants.empty() ? cueName : variants.front();
}

engine::Ref<ISoundPlayer> SoundGroup::PlayAmongEqual(const std::string& cueSheet, const std::string& cueName) {
  constexpr size_t most = 2;
  constexpr double moment = 0.06;  // seconds
  Players equal;
  std::ranges::copy_if(_playingList, std::back_inserter(equal), [&](const auto& player) {
    return player->GetCueSheetName() == cueSheet && player->IsPlaying();
  });
  // Youngest first: the front tells whether one has just begun, the back is the one to replace.
  // With players at 0.5 and 1.2 seconds the second starts anew; with one at 0.02 the request is
  // dropped.
  std::ranges::sort(equal, {}, [](const auto& player) { return player->Source().Time(); });
  if (!equal.empty() && equal.front()->Source().Time() < moment) return {};
  std::string& variant = _lastVariants[cueName];
  variant = DrawVariant(cueSheet, cueName, variant, equal);
  if (equal.size() >= most) {
    // Restarted in place, the player stays in _playingList, and whoever watches it already keeps
    // the same player. The empty reference tells the caller that there is no further one to watch.
    equal.back()->Source().SetCue(variant);
    equal.back()->Play();
    return {};
  }
  return Play(cueSheet, variant);
}

void SoundGroup::Stop(const engine::Ref<ISoundPlayer>& player) {
  if (player) player->Stop();
}

void SoundGroup::Stop(const std::string& cueSheet, const std::string& cueName) { Stop(FindPlayer(cueSheet, cueName)); }
void SoundGroup::Stop(const std::string& cueName) { Stop(FindPlayer(cueName)); }

void SoundGroup::StopAll(const std::string& cueSheet, const std::string& cueName) {
  for (const engine::Ref<SoundPlayer>& player : Players(_playingList)) {
    if (player->Holds(cueSheet, cueName)) player->Stop();
  }
}

void SoundGroup::StopAll(const std::string& cueName) {
  if (std::string sheet = SheetOf(cueName); !sheet.empty()) StopAll(sheet, cueName);
}

void SoundGroup::StopAll() {
  _stopAllSubject.Next();
  // Without SetKeep(false) Cleanup() would pass over a kept player, and its channel would stay
  // taken.
  for (const engine::Ref<SoundPlayer>& player : Players(_playingList)) player->SetKeep(false).Stop();
}

void SoundGroup::ForceStop(const engine::Ref<ISoundPlayer>& player) { Release(player); }

void SoundGroup::ForceStopAll() {
  _stopAllSubject.Next();
  for (const engine::Ref<SoundPlayer>& player : Players(_playingList)) Release(player);
}

std::string SoundGroup::SheetOf(const std::string& cueName) const { return _loader->GetCueSheetName(cueName); }

engine::Ref<ISoundPlayer> SoundGroup::FindPlayer(const std::string& cueSheet, const std::string& cueName) {
  auto found = std::find_if(_playingList.begin(), _playingList.end(),
                            [&](const auto& player) { return player->Holds(cueSheet, cueName); });
  return found == _playingList.end() ? engine::Ref<ISoundPlayer>() : *found;
}

engine::Ref<ISoundPlayer> SoundGroup::FindPlayer(const std::string& cueName) {
  std::string sheet = SheetOf(cueName);
  return sheet.empty() ? engine::Ref<ISoundPlayer>() : FindPlayer(sheet, cueName);
}

// A player may sit in _playingList after its sound has ended, until Cleanup() comes by or for as
// long as it is kept, so IsPlaying() is asked as well.
bool SoundGroup::IsPlayingCueSheet(const std::string& cueSheet) const {
  return std::any_of(_playingList.begin(), _playingList.end(),
                     [&](const auto& player) { return player->IsPlaying() && player->GetCueSheetName() == cueSheet; });
}

bool SoundGroup::FindCategory(const std::string& categoryName) const {
  return std::any_of(_playingList.begin(), _playingList.end(), [&](const auto& player) {
    return player->IsPlaying() && player->GetCategoryName() == categoryName;
  });
}

void SoundGroup::FadeOut(const std::string& cueName, float fadeTime, engine::Callback callback) {
  if (engine::Ref<ISoundPlayer> player = FindPlayer(cueName)) player->FadeOut(fadeTime, std::move(callback));
}

void SoundGroup::FadeOutAll(float fadeTime, engine::Callback callback) {
  for (const engine::Ref<SoundPlayer>& player : Players(_playingList)) player->FadeOut(fadeTime);
  CallAfterFades(std::move(callback));
}

void SoundGroup::FadeAll(float fadeTime, float targetVolume, engine::Callback callback) {
  for (const engine::Ref<SoundPlayer>& player : Players(_playingList)) {
    if (!player->IsFading()) {
      player->Fade(fadeTime, targetVolume);
    } else if (player->RemainingFadeTime() > fadeTime) {
      player->UpdateFadeTime(fadeTime);
    }
  }
  CallAfterFades(std::move(callback));
}

bool SoundGroup::IsFading() const {
  return std::any_of(_playingList.begin(), _playingList.end(), [](const auto& player) { return player->IsFading(); });
}

void SoundGroup::CallAfterFades(engine::Callback callback) {
  // The wait covers the whole group: a fade that begins in the meantime puts the call off too.
  // First() ends the watch after one call.
  if (!IsFading()) return callback();
  engine::EveryFrame().Where([this] { return !IsFading(); }).First().Subscribe(*this, [callback] { callback(); });
}

void SoundGroup::ResetVolume() {
  for (Players* players : {&_sleepingList, &_playingList}) {
    for (const engine::Ref<SoundPlayer>& player : *players) player->SetVolume(1);
  }
}

void SoundGroup::Cleanup() {
  // Release() erases from _playingList, so the loop runs over a copy.
  for (const engine::Ref<SoundPlayer>& player : Players(_playingList)) {
    if (!player->IsPlaying() && !player->IsKeeping()) Release(player);
  }
}

void SoundGroup::Release(const engine::Ref<ISoundPlayer>& player) {
  // A player that is not in _playingList is ignored, which keeps a second release from listing it
  // twice among the sleepers.
  auto found = std::find(_playingList.begin(), _playingList.end(), player);
  if (found == _playingList.end()) return;
  // Copied before erase() invalidates the iterator. Both lists are settled by the time the
  // player's own Release() runs.
  engine::Ref<SoundPlayer> released = *found;
  _playingList.erase(found);
  _sleepingList.push_back(released);
  released->Release();
}

}  // namespace Corvane::Framework
