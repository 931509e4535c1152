/*
 * Creates a script's audio player on a new object and finds its audio source there.
 */
#include "game/script/AudioPlayer.h"

namespace ScriptEngine {

REGISTER_AS(AudioPlayer, "ScriptEngine.AudioPlayer");

engine::Ref<AudioPlayer> AudioPlayer::Create(const std::string& name, const engine::Ref<engine::Transform>& parent) {
  return NewObject(name, parent)->Add<AudioPlayer>();
}

void AudioPlayer::OnCreate() {
  // Source relies on this component being there; one that the object already has is kept.
  if (!SceneObject()->Get<engine::AudioSource>()) SceneObject()->Add<engine::AudioSource>();
}

engine::AudioSource& AudioPlayer::Source() const { return *SceneObject()->Get<engine::AudioSource>(); }

}  // namespace ScriptEngine
