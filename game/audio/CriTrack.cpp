/*
 * Writes one sound name into the sound clips of a track, leaving clips of other types alone, and
 * supplies their mixer.
 */
#include "game/audio/CriTrack.h"

#include "game/audio/CriClip.h"
#include "game/audio/CriMixerBehaviour.h"

REGISTER(CriTrack);

void CriTrack::SetSoundResource(const std::string& resource) {
  for (const engine::TimelineClip& clip : Clips()) {
    if (auto sound = engine::As<CriClip>(clip.Asset())) sound->FileName = resource;
  }
}

std::shared_ptr<engine::ClipBehaviour> CriTrack::CreateMixer(engine::Director&) {
  return std::make_shared<CriMixerBehaviour>();
}
