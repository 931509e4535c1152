/*
 * Passes the location given by a clip's event, which finds PlaySe by name, on to the sound
 * service.
 */
#include "game/audio/AnimationEventSoundPlayer.h"

#include "game/audio/SoundManager.h"
#include "game/framework/Common.h"

namespace Corvane::Framework {

REGISTER(AnimationEventSoundPlayer);

void AnimationEventSoundPlayer::PlaySe(const std::string& location) { Common::Sound().PlaySe(location); }

}  // namespace Corvane::Framework
