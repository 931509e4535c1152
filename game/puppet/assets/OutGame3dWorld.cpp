/*
 * Scales the picture to cover the background camera's view and keeps a taken camera's field of
 * view fitted, both through FollowScreen.
 */
#include "game/puppet/assets/OutGame3dWorld.h"

#include "engine/render/Camera.h"
#include "engine/render/WorldSprite.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(OutGame3dWorld);

void OutGame3dWorld::OnInitialization() {
  FollowScreen(*this, [this] { FitBackground(); });
}

void OutGame3dWorld::TakeCamera(engine::Camera& camera) {
  // A second call would take the already adapted angle for the original one.
  if (camera.Transform()->Parent() == Transform()) return;
  camera.Transform()->SetParent(Transform(), false);
  FollowScreen(*this, [taken = engine::Ref(&camera), degrees = camera.FieldOfView()] {
    if (taken) taken->SetFieldOfView(WidthKeepingFieldOfView(degrees));
  });
}

void OutGame3dWorld::SetBackground(const engine::Ref<engine::Sprite>& sprite) {
  _backgroundSpriteRenderer->SetSprite(sprite);
  FitBackground();
}

void OutGame3dWorld::FitBackground() {
  if (!_backgroundSpriteRenderer->Sprite()) return;
  engine::Ref<engine::Transform> plane = _backgroundSpriteRenderer->Transform();
  // Bounds include the scale, so the last fit is undone before measuring.
  plane->SetLocalScale({1, 1, 1});
  engine::Vec3 size = _backgroundSpriteRenderer->Bounds().Size();
  float height = 2 * _backgroundCamera->OrthographicSize();
  // The larger ratio covers the view: 5 by 10 with a sprite of 2 by 8 gives max(1.25, 2.5) = 2.5.
  float scale = std::max(height / size.y, height * _backgroundCamera->Aspect() / size.x);
  plane->SetLocalScale({scale, scale, 1});
}
