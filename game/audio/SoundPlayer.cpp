/*
 * Plays one cue at a time through the sound source on its own scene object. The source is given a
 * sheet and a cue from outside, and until it has both, calls such as Play, Stop and Fade have no
 * effect on it. The volume sent to it is the product of the player's own, the fader's and the
 * master volume. Release empties the source, so that the player can take another cue.
 */
#include "game/audio/SoundPlayer.h"

#include "engine/audio/CueSheet.h"
#include "engine/audio/Sound.h"
#include "engine/math/Numbers.h"
#include "engine/object/SceneObject.h"
#include "game/audio/SoundManager.h"

namespace Corvane::Framework {

REGISTER(SoundPlayer);

static float Limited(float volume) { return engine::Clamp(volume, SoundManager::MuteVolume, 1.0f); }

engine::Ref<SoundPlayer> SoundPlayer::Create(const std::string& name, const engine::Ref<engine::Transform>& parent) {
  engine::Ref<engine::SceneObject> object = engine::SceneObject::New(name, parent);
  object->Add<engine::SoundSource>();
  return object->Add<SoundPlayer>();
}

void SoundPlayer::OnClose() {
  _fader.Close();
  Source().SetSheet("");
  Source().SetCue("");
}

engine::SoundSource& SoundPlayer::Source() const {
  if (!_source) _source = SceneObject()->Get<engine::SoundSource>();
  return *_source;
}

bool SoundPlayer::IsAlive() const { return !Source().Sheet().empty() && !Source().Cue().empty(); }

bool SoundPlayer::Holds(const std::string& cueSheet, const std::string& cueName) const {
  return Source().Sheet() == cueSheet && Source().Cue() == cueName;
}

SoundPlayer& SoundPlayer::Play() {
  if (!IsAlive()) return *this;
  // A player is used again for other cues, so the fade and the category of the last one must not
  // reach the next. The player's own volume is kept.
  SetFaderVolume(1);
  Source().UnsetCategory();
  _categoryName.clear();
  _playback = Source().Start();
  return *this;
}

SoundPlayer& SoundPlayer::Stop() {
  if (!IsAlive()) return *this;
  if (IsFading()) {
    // Replaces the callback that was given to the fade, which then does not run. The source is
    // stopped when the fade ends.
    _fader.SetCallback({*this, [this] { Stop(); }});
  } else {
    Source().Stop();
    _playback = {};
  }
  return *this;
}

SoundPlayer& SoundPlayer::Pause(bool isPause) {
  if (IsAlive()) Source().Pause(isPause);
  return *this;
}

void SoundPlayer::Release() {
  Source().Stop();
  Source().SetSheet("");
  Source().SetCue("");
  _playback = {};
  _isKeeping = false;
  // Comes last because it can run a callback, such as a postponed Stop. By now the source has no
  // cue, so that Stop does nothing.
  _fader.Finish();
}

SoundPlayer& SoundPlayer::Fade(float fadeTime, float targetVolume, engine::Callback callback) {
  // Starts from the present fader volume, so an interrupted fade goes on without a jump. Without a
  // cue the callback is dropped.
  if (IsAlive()) _fader.Start(fadeTime, _faderVolume, Limited(targetVolume)).SetCallback(std::move(callback));
  return *this;
}

SoundPlayer& SoundPlayer::FadeIn(float fadeTime, engine::Callback callback) {
  if (IsAlive()) _fader.Start(fadeTime, SoundManager::MuteVolume, 1).SetCallback(std::move(callback));
  return *this;
}

SoundPlayer& SoundPlayer::FadeOut(float fadeTime, engine::Callback callback) {
  if (IsAlive()) return Fade(fadeTime, SoundManager::MuteVolume, std::move(callback));
  // Nothing is left to fade, so whoever waits for the silence goes on at once.
  callback();
  return *this;
}

void SoundPlayer::UpdateFadeTime(float fadeTime) {
  if (IsAlive()) _fader.Update(fadeTime);
}

SoundPlayer& SoundPlayer::SetKeep(bool isKeep) {
  _isKeeping = isKeep;
  return *this;
}

SoundPlayer& SoundPlayer::SetVolume(float volume) {
  _volume = Limited(volume);
  SendVolume();
  return *this;
}

void SoundPlayer::SetMasterVolume(float volume) {
  _masterVolume = Limited(volume);
  SendVolume();
}

void SoundPlayer::SetFaderVolume(float volume) {
  _faderVolume = Limited(volume);
  SendVolume();
}

// A volume of 0.5 with the fader at 0.6 and a master volume of 1 sends 0.3.
void SoundPlayer::SendVolume() { Source().SetVolume(Limited(_volume * _faderVolume * _masterVolume)); }

SoundPlayer& SoundPlayer::SetPitch(float pitch) {
  Source().SetPitch(engine::Clamp(pitch, 0.0f, 1.0f));
  return *this;
}

bool SoundPlayer::IsPlaying() const {
  engine::SoundStatus status = Source().Status();
  // A sound that is still preparing counts, so a player just started does not look finished.
  return status == engine::SoundStatus::Preparing || status == engine::SoundStatus::Playing;
}

int SoundPlayer::GetBlockCount() const {
  engine::Ref<engine::CueSheet> sheet = engine::Sound::FindSheet(Source().Sheet());
  auto cue = sheet ? sheet->Cue(Source().Cue()) : std::nullopt;
  // -1 means that the sheet or the cue was not found.
  return cue ? cue->BlockCount : -1;
}

SoundPlayer& SoundPlayer::SetNextBlock(int blockIndex) {
  if (_playback) _playback->SetNextBlock(blockIndex);
  return *this;
}

SoundPlayer& SoundPlayer::SetSelectorLabel(const std::string& selector, const std::string& label) {
  Source().SetSelector(selector, label);
  // Lets the running sound follow the new label, not just the next one.
  if (_playback) Source().Update(_playback);
  return *this;
}

void SoundPlayer::SetAisacControlValue(const std::string& controlName, float value) {
  if (IsAlive()) Source().SetControl(controlName, value);
}

SoundPlayer& SoundPlayer::SetCategory(const std::string& categoryName) {
  if (!IsAlive()) return *this;
  Source().SetCategory(categoryName);
  _categoryName = categoryName;
  return *this;
}

}  // namespace Corvane::Framework
