/*
 * Starts a voice that holds the clip and only keeps its time, with no sound device behind it.
 */
#include "engine/audio/SilentOutput.h"

#include "engine/audio/SilentVoice.h"

namespace engine::detail {

std::shared_ptr<Voice> SilentOutput::Start(std::shared_ptr<const SoundClip> clip, const VoiceSettings& settings,
                                           double time, double delay) {
  return std::make_shared<SilentVoice>(std::move(clip), settings, time, delay);
}

}  // namespace engine::detail
