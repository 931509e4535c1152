/*
 * Keeps the 2D cameras and the 3D camera on one shared View. Changes, moves and jolts go through
 * Show, which turns the View into positions, sizes and angles and remembers it in _view. The two
 * lasting shakes move the containers around the cameras instead, so they add to the View without
 * altering it. Moves and jolts are tweens held in fields, so that a successor or a skip can stop
 * them, and their end callbacks then set the final state.
 */
#include "game/episode/camera/CameraManager.h"

#include "engine/math/Random.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/episode/managers/UiManager.h"
#include "game/framework/component/Hold.h"
#include "game/script/tween/Tween.h"
#include "game/stage/effects/PerlinSwing.h"
#include "game/widgets/fit/FollowScreen.h"

namespace Corvane::EpisodeEngine {
namespace {

// Normalised, so that jolts of one strength differ in direction and not in length.
engine::Vec2 Jolt(float strength) { return engine::Normalize(engine::Random::InUnitCircle()) * strength; }

}  // namespace

REGISTER_AS(CameraManager, "Episode.CameraManager");

void CameraManager::OnCreate() {
  // _view already equals an empty View, so without the flag Show would see no difference and leave
  // the 3D transform as it was loaded.
  Show({}, true);
  // uiSize is read once, here. Each change of the window scales this original size and not the
  // result of the last change.
  FollowScreen(*this, [this, uiSize = _uiCamera->OrthographicSize()] {
    namespace Shape = CorvaneTransformUtility;
    bool isTall = Shape::IsPortrait();
    // With a factor of 1.5 the 2D cameras show 1.5 times the height and the 3D camera takes 1.5 *
    // 0.9 = 1.35. With 1.05 the product 0.945 is raised to 1.
    _camera2DAspect = isTall ? Shape::ScreenAspectRatioHeight() / Shape::AspectRatioHeight : 1;
    // Never nearer than in the shape of the layouts: a window of 16:9 counts as tall by a hair.
    float before =
        std::exchange(_camera3DAspect, std::max(_camera2DAspect * (isTall ? CameraPortrait3DRatio : 1), 1.0f));
    _uiCamera->SetOrthographicSize(uiSize * _camera2DAspect);
    // The scene stands at the lower edge: figures end there, and what a tall window shows more of is sky.
    for (const auto& camera : _2DCameraList) camera->SetShift({0, 1 / _camera2DAspect - 1});
    // A factor of 1.25 gives 1 / 1.25 - 1 = -0.2, and a factor of 1 gives no shift.
    _3DCamera->SetShift({0, 1 / _camera3DAspect - 1});
    engine::Vec3 place = _3DCamera->Transform()->LocalPosition();  // a script may have put it anywhere
    // Only the depth is scaled, by new over old factor: from 1 to 1.35 a z of -4 becomes -5.4, and
    // the way back restores it. The Show below finds an unchanged view and would not correct the
    // 3D depth.
    _3DCamera->Transform()->SetLocalPosition({place.x, place.y, place.z * _camera3DAspect / before});
    Show(_view);
  });
}

void CameraManager::OnInitialize() {
  _skipWatch.Subscribe(Engine().IsSkipObservable(), *this, [this] {
    // The jolts go first. Their end puts the position back to their base, which would undo the
    // targets that StopMove sets.
    StopJolts();
    StopMove();
  });
}

// The 2D cameras are written each time, but the 3D transform only where the view differs from the
// last one. So a placement by Change3DCamera outlasts, for instance, a mere change of Fov.
void CameraManager::Show(const View& view, bool isAll) {
  constexpr float least = 0.001f;  // a script may say 0
  View old = std::exchange(_view, view);
  for (const auto& camera : _2DCameraList) {
    camera->Transform()->SetLocalPosition({view.Position.x, view.Position.y, 0});
    camera->Transform()->SetLocalEuler({0, 0, view.Rotation});
    // The size is the inverse of the scale: at factor 1, scale 2 gives 320 / 2 = 160, so half as
    // much is seen at twice the size.
    camera->SetOrthographicSize(_camera2DAspect * DefaultCameraSize / std::max(view.Scale2D, least));
  }
  engine::Vec3 place = _3DCamera->Transform()->LocalPosition();
  // A Position of (100, 0) puts the 3D camera at x = 100 / 200 = 0.5; its depth stays.
  if (isAll || view.Position != old.Position)
    place = {view.Position.x / ConvertRate, view.Position.y / ConvertRate, place.z};
  // Scale 2 halves the distance from -4 to -2, again at factor 1.
  if (isAll || view.Scale3D != old.Scale3D)
    place.z = _camera3DAspect * DefaultCameraDistance / std::max(view.Scale3D, least);
  _3DCamera->Transform()->SetLocalPosition(place);
  if (isAll || view.Rotation != old.Rotation) _3DCamera->Transform()->SetLocalEuler({0, 0, view.Rotation});
  // Fov 2 narrows the angle to 15 degrees. Fov 0.1 would ask for 300, so the angle is capped at
  // 179.
  _3DCamera->SetFieldOfView(std::min(DefaultCameraFov / std::max(view.Fov, least), 179.0f));
}

// Takes the other values from the current view, so a jolt leaves scale, rotation and Fov alone.
void CameraManager::SetPosition(engine::Vec2 position) {
  View view = _view;
  view.Position = position;
  Show(view);
}

// The 3D container gets the same offset in metres: 10 units become 0.05.
void CameraManager::SetContainerPosition(engine::Vec2 position) {
  engine::Vec3 place{position.x, position.y, 0};
  for (const auto& container : _2DCameraContainerList) container->Transform()->SetLocalPosition(place);
  _3DCameraContainer->Transform()->SetLocalPosition(place / ConvertRate);
}

void CameraManager::StopMove() {
  if (auto move = std::exchange(_moveTween, {})) move->Stop();
}

void CameraManager::StopJolts() {
  if (auto jolts = std::exchange(_joltsTween, {})) jolts->Stop();
}

void CameraManager::ChangeCamera(const View& view) {
  // Has to precede Show, because stopping a move shows the targets of that move and would
  // overwrite the new view.
  StopMove();
  Show(view);
}

void CameraManager::Change3DCamera(engine::Vec3 position, engine::Vec3 angles, float fov) {
  StopMove();
  View view = _view;
  view.Fov = fov;
  Show(view);
  // Written after Show and not recorded in _view, which still holds the position, scale and
  // rotation of the shared view.
  _3DCamera->Transform()->SetLocalPosition(position);
  _3DCamera->Transform()->SetLocalEuler(angles);
}

ScriptEngine::TweenPtr CameraManager::MoveCameras(float duration, const View& view, EaseType easeType) {
  auto show = [this, from = _view, to = view](float t) {
    Show({std::lerp(from.Scale2D, to.Scale2D, t), std::lerp(from.Scale3D, to.Scale3D, t),
          from.Position + (to.Position - from.Position) * t, std::lerp(from.Rotation, to.Rotation, t),
          std::lerp(from.Fov, to.Fov, t)});
  };
  StopMove();
  _moveTween = Engine().Tween().Tick(duration, {*this, show})->Ease(engine::NameOf(easeType));
  // The end callback shows the exact targets, so a move that is cut short arrives there too.
  return _moveTween->OnStop({*this, [this, view] { Show(view); }})->Play();
}

// The view is taken by value, because the coroutine still needs it when the caller's temporary is
// gone.
engine::Routine CameraManager::MoveCamerasClick(float duration, View view, EaseType easeType) {
  auto tap = Engine().Ui().TouchScreen().TouchStart({*this, [this] { StopMove(); }});
  // Must have a name: the hold removes the tap handler when the routine is left, and a temporary
  // would do so at once.
  Hold listening = Engine().OnLeaving([this, tap] { Engine().Ui().TouchScreen().RemoveEvent(tap); });
  co_await Engine().WaitFor(MoveCameras(duration, view, easeType));
}

// Each jolt leaps to its full offset, returns to the base in 0.18 seconds and rests for 0.05, so
// two take 0.46 seconds after the delay. A count of 0 or less gives no jolts.
void CameraManager::ShakeCameras(float strength, int count, float delay) {
  constexpr float returnSeconds = 0.18f, restSeconds = 0.05f;
  constexpr int mostJolts = 1000;
  StopJolts();  // or the base would be a place in the middle of a jolt
  ScriptEngine::Tween& tween = Engine().Tween();
  engine::Vec2 base = _view.Position;
  std::vector<ScriptEngine::TweenPtr> steps;
  for (int i = 0; i < std::min(count, mostJolts); i++) {
    // The offset is drawn once per step, so a jolt keeps its direction while the next gets
    // another.
    auto show = [this, base, offset = Jolt(strength)](float t) { SetPosition(base + offset * t); };
    steps.push_back(tween.To<float>(1, 0, returnSeconds, {*this, show})->Ease("CubicIn")->Delay(0, restSeconds));
  }
  _joltsTween = tween.Serial(std::move(steps))->Delay(delay);
  _joltsTween->OnStop({*this, [this, base] { SetPosition(base); }})->Play();
}

void CameraManager::StartShakeCamerasPermanent(float strength, float interval) {
  StopShakeCamerasPermanent();
  // Each tick goes out and back in half the interval each: with 0.02 that is 0.01 seconds either
  // way.
  _shakeDisposable.Subscribe(engine::Interval(interval), *this, [=, this] {
    ScriptEngine::Tween& tween = Engine().Tween();
    auto show = [this, offset = Jolt(strength)](float t) { SetContainerPosition(offset * t); };
    auto way = [&](float from, float to) {
      return tween.To<float>(from, to, interval / 2, {*this, show})->Ease("CubicIn");
    };
    tween.Serial({way(0, 1), way(1, 0)})->Play();
  });
}

void CameraManager::StopShakeCamerasPermanent() {
  _shakeDisposable.Clear();
  SetContainerPosition({});
}

void CameraManager::SetShakeCamera(float depthX, float depthY, float speedX, float speedY) {
  // Otherwise a second call would add another swing to each container.
  StopShakeCamera();
  // All containers share the seeds, so pictures and actors sway together.
  float seedX = engine::Random::Float(0, 100), seedY = engine::Random::Float(0, 100);
  auto sway = [&](engine::SceneObject& container, float unit) {
    container.Add<PerlinSwing>().Initialization(depthX / unit, depthY / unit, speedX, speedY, seedX, seedY);
  };
  for (const auto& container : _2DCameraContainerList) sway(*container, 1);
  sway(*_3DCameraContainer, ConvertRate);
}

void CameraManager::StopShakeCamera() {
  // A copy, so that adding the 3D container does not change the field.
  auto containers = _2DCameraContainerList;
  containers.push_back(_3DCameraContainer);
  for (const auto& container : containers) {
    for (const auto& swing : container->GetBelow<PerlinSwing>()) {
      swing->SetEnabled(false);  // it goes only at the end of the frame
      engine::Destroy(swing);
    }
  }
  // Comes last, when the swings are disabled and can no longer move the containers away from zero.
  SetContainerPosition({});
}

}  // namespace Corvane::EpisodeEngine
