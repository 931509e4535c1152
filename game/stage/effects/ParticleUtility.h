#pragma once
#include "engine/fwd.h"

namespace ParticleUtility {

// Starts an effect anew, together with the clips that move its parts. Living particles finish.
void PlayParticleWithAnimation(engine::Particles& particles);

}  // namespace ParticleUtility
