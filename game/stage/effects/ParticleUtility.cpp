/*
 * Restarts a particle effect and the default clips of the players below it.
 */
#include "game/stage/effects/ParticleUtility.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/render/Particles.h"

void ParticleUtility::PlayParticleWithAnimation(engine::Particles& particles) {
  particles.Stop();
  particles.Play();
  for (const auto& player : particles.SceneObject()->GetBelow<engine::ClipPlayer>(true)) {
    if (!player->DefaultClip()) continue;
    // The rewind comes before Play so that a player still in mid-clip also begins at 0.
    if (engine::ClipState* state = player->State(player->DefaultClip()->Name())) state->SetTime(0);
    player->Play();
  }
}
