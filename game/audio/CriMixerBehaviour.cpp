/*
 * Loads and starts the sounds of a track's clips through the sound service. The first frame asks
 * for the sheets of the clips before any sound starts. That frame and each later one then start
 * the clips that have weight and whose IsClipPlayed is still unset. Load and Play choose by the
 * same kinds, so a new kind needs a case in both.
 */
#include "game/audio/CriMixerBehaviour.h"

#include "game/audio/CriBehaviour.h"
#include "game/audio/SoundManager.h"
#include "game/framework/Common.h"

namespace {

using enum CriBehaviour::SoundResourceKind;

// None for a moment of silence.
std::optional<JukeBox::SoundData> VoiceOf(const CriBehaviour& clip) {
  auto row = Common::Sound().GetVoiceResourceName(clip.FileName);
  return row && !row->Resouce.empty() ? row : std::nullopt;
}

// Up to the first clip that is no sound.
template <class F>
void ForEachSound(const engine::FrameInfo& info, F take) {
  for (const engine::ClipInput& input : info.Inputs) {
    auto* clip = dynamic_cast<CriBehaviour*>(input.Behaviour.get());
    if (!clip) return;
    if (!clip->FileName.empty()) take(*clip, input.Weight);
  }
}

void Load(const CriBehaviour& clip) {
  SoundManager& sound = Common::Sound();
  switch (clip.ResourceKind) {
    case JukeVoice:
      if (auto row = VoiceOf(clip)) sound.LoadVoice(row->Resouce);
      return;
    case CueSe:
      return sound.Load(clip.FileName);
    case JukeSe:
      return sound.Load(sound.GetResourceName(clip.FileName));
  }
}

void Play(const CriBehaviour& clip) {
  SoundManager& sound = Common::Sound();
  switch (clip.ResourceKind) {
    case JukeVoice:
      if (auto row = VoiceOf(clip)) sound.PlayVoice(row->Resouce, row->CueName);
      return;
    case CueSe:
      return sound.PlaySe(clip.FileName, false);
    case JukeSe:
      return sound.PlaySe(clip.FileName, true);
  }
}

}  // namespace

void CriMixerBehaviour::OnFrame(engine::FrameInfo& info) {
  PrepareSound(info);
  ForEachSound(info, [](CriBehaviour& clip, float weight) {
    // The weight is tested first, so a clip that is not reached yet keeps its flag unset and can
    // still start later.
    if (weight > 0 && !std::exchange(clip.IsClipPlayed, true)) Play(clip);
  });
}

void CriMixerBehaviour::PrepareSound(const engine::FrameInfo& info) {
  if (std::exchange(_loading, true)) return;
  ForEachSound(info, [](const CriBehaviour& clip, float) { Load(clip); });
}
