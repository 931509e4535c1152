/*
 * Looks at the animator in every frame and destroys the effect's object once the normalized time
 * has passed 0.99.
 */
#include "game/arena/SabbathFirstEffect.h"

#include "engine/animation/Animator.h"

REGISTER(SabbathFirstEffect);

void SabbathFirstEffect::OnInitialization() {
  engine::EveryFrame().Subscribe(*this, [this] {
    if (_animator->NormalizedTime() > 0.99f) engine::Destroy(SceneObject());
  });
}
