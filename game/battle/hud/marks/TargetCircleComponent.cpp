/*
 * Scales and places the circle when it is shown, then turns it by _rotateZ every frame until
 * hiding or closing ends the subscription.
 */
#include "game/battle/hud/marks/TargetCircleComponent.h"

REGISTER(TargetCircleComponent);

void TargetCircleComponent::OnShow() {
  Transform()->SetLocalScale({_scale, _scale, 1});
  Transform()->SetLocalPosition({0, _posY, 0});
  Play();
}

void TargetCircleComponent::Play() {
  _disposable.Subscribe(engine::EveryFrame(), *this, [this] {
    Transform()->SetLocalRotation(Transform()->LocalRotation() * engine::Quat::FromEuler({0, 0, _rotateZ}));
  });
}
