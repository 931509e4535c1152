/*
 * Fits a background sprite to the camera's view. A check each frame notices a new sprite, and
 * FollowScreen a new window size; both lead to Fit, which moves, turns and scales the object.
 * Until the sprite has changed once, Fit leaves everything as it is.
 */
#include "game/stage/picture/SpriteBgScaleInitializer.h"

#include "engine/render/Camera.h"
#include "engine/render/WorldSprite.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(SpriteBgScaleInitializer);

void SpriteBgScaleInitializer::OnInitialization() {
  auto renderer = SceneObject()->Get<engine::WorldSprite>();
  engine::EveryFrame().Subscribe(*this, [this, renderer, last = renderer->Sprite()]() mutable {
    if (renderer->Sprite() == last) return;
    last = renderer->Sprite();
    _fitted = last;
    Fit();
  });
  FollowScreen(*this, [this] { Fit(); });
}

float SpriteBgScaleInitializer::CalcHorizontalFOVRad(float verticalFOV, float aspectRatioHeight) {
  // The tangent of half the angle is half the view's height at distance 1; dividing by height per
  // width gives half its width. For 60° at 0.5 that is 0.577 / 0.5 = 1.155, or about 98° in all.
  return 2 * std::atan(std::tan(verticalFOV * engine::DegreesToRadians / 2) / aspectRatioHeight);
}

void SpriteBgScaleInitializer::Fit() {
  if (!_fitted) return;
  if (!_camera) _camera = engine::Camera::Main();
  if (!_camera) return;
  const engine::Transform& eye = *_camera->Transform();
  // Measured along the view, so a sideways offset does not count, and the move onto the axis keeps
  // the depth for the next Fit.
  float depth = Dot(Transform()->Position() - eye.Position(), eye.Forward());

  constexpr float reference = CorvaneTransformUtility::AspectRatioHeight;
  // A wide screen is filled by the picture's width, a tall one by its height.
  float aspect = std::min(CorvaneTransformUtility::ScreenAspectRatioHeight(), reference);
  float width = 2 * depth * std::tan(CalcHorizontalFOVRad(_camera->FieldOfView(), aspect) / 2);
  engine::Vec2 size = _fitted->Size();

  Transform()->SetPosition(eye.Position() + eye.Forward() * depth);
  Transform()->SetRotation(eye.Rotation());
  // Dividing by the sprite's size cancels it: the plane becomes width by width × reference,
  // whatever the picture's own proportions.
  Transform()->SetLocalScale({width / size.x, width * reference / size.y, width / size.x});
}
