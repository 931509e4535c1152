/*
 * Steps the playback in every frame once it is initialised, using the audio source on its own
 * object.
 */
#include "game/audio/AudioPlayer.h"

#include "engine/object/SceneObject.h"
#include "engine/stream/Sources.h"

REGISTER(AudioPlayer);

engine::Ref<AudioPlayer> AudioPlayer::Create(const std::string& name, const engine::Ref<engine::Transform>& parent) {
  return NewObject(name, parent)->Add<AudioPlayer>();
}

void AudioPlayer::OnInitialization() {
  ComponentUiBase::OnInitialization();
  engine::EveryFrame().Subscribe(*this, [this] { Step(); });
}

engine::AudioSource& AudioPlayer::Source() const {
  // Looked up at the first use, so it does not depend on the initialisation.
  if (!_source) _source = SceneObject()->Get<engine::AudioSource>();
  return *_source;
}
