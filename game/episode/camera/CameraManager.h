#pragma once
#include "engine/render/Camera.h"
#include "game/episode/camera/EaseType.h"
#include "game/episode/managers/EpisodeManager.h"

namespace Corvane::EpisodeEngine {

// Moves the cameras of pictures and actors as one. The windows have a camera that stays.
class CameraManager : public EpisodeManager {
public:
  using EaseType = Corvane::EpisodeEngine::EaseType;

  static constexpr float DefaultCameraSize = 320;
  static constexpr float DefaultCameraDistance = -4;
  static constexpr float ConvertRate = 200;  // units of the pictures to a metre
  static constexpr float DefaultCameraFov = 30;
  static constexpr float CameraPortrait3DRatio = 0.9f;

  // Larger scales are closer, a larger Fov is narrower.
  struct View {
    float Scale2D = 1, Scale3D = 1;
    engine::Vec2 Position;
    float Rotation = 0;
    float Fov = 1;
  };

  void OnCreate() override;

  const engine::Ref<engine::Camera>& Camera3D() const { return _3DCamera; }
  engine::Ref<engine::Camera> Camera2D() const { return _2DCameraList.empty() ? nullptr : _2DCameraList[0]; }
  const engine::Ref<engine::Camera>& UiCamera() const { return _uiCamera; }
  const View& Current() const { return _view; }

  // These three end a running move at its targets first.
  void ChangeCamera(const View& view);
  // It stays so until the value that belongs to that part of its placement changes.
  void Change3DCamera(engine::Vec3 position, engine::Vec3 angles, float fov);
  // Stopped in whatever way, it ends at its targets; a skip stops it.
  ScriptEngine::TweenPtr MoveCameras(float duration, const View& view, EaseType easeType);
  // Until it has ended, which a tap brings about.
  engine::Routine MoveCamerasClick(float duration, View view, EaseType easeType);

  void ShakeCameras(float strength, int count, float delay);
  void StartShakeCamerasPermanent(float strength, float interval);
  void StopShakeCamerasPermanent();
  // As if held by hand. The speeds are steps of the noise per frame.
  void SetShakeCamera(float depthX, float depthY, float speedX, float speedY);
  void StopShakeCamera();

protected:
  void OnInitialize() override;

private:
  void Show(const View& view, bool isAll = false);
  void SetPosition(engine::Vec2 position);
  void SetContainerPosition(engine::Vec2 position);
  void StopMove();
  void StopJolts();

  engine::Ref<engine::Camera> _uiCamera, _3DCamera;
  std::vector<engine::Ref<engine::Camera>> _2DCameraList;
  std::vector<engine::Ref<engine::SceneObject>> _2DCameraContainerList;
  engine::Ref<engine::SceneObject> _3DCameraContainer;
  View _view;
  float _camera2DAspect = 1, _camera3DAspect = 1;
  ScriptEngine::TweenPtr _moveTween, _joltsTween;
  engine::SubscriptionSlot _skipWatch, _shakeDisposable;
  FIELDS_ON(EpisodeManager, _uiCamera, _2DCameraList, _3DCamera, _2DCameraContainerList, _3DCameraContainer)
};

}  // namespace Corvane::EpisodeEngine
