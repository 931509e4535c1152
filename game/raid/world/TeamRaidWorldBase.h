#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// A backdrop with a near and a wide view of it. While it lives, its camera is the main one.
class TeamRaidWorldBase : public CorvaneBehaviour {
public:
  void OnInitialization() override;
  void OnClose() override;

  void ZoomUpAnimation() { Prefer(*_zoomUpCamera, *_zoomDownCamera); }
  void ZoomDownAnimation() { Prefer(*_zoomDownCamera, *_zoomUpCamera); }
  // Jumps to the other view, and glides from there to the one that is asked for.
  engine::Routine ZoomFromCut(bool isZoomUp);

protected:
  explicit TeamRaidWorldBase(const char* cameraName) : _cameraName(cameraName) {}
  static void Prefer(engine::VirtualCamera& shown, engine::VirtualCamera& other);

  engine::Ref<engine::VirtualCamera> _zoomUpCamera, _zoomDownCamera;

private:
  void FitBackdrop(float usualHeight, engine::Vec3 scale, engine::Vec3 position);

  const char* _cameraName;
  engine::Ref<engine::Transform> _backdrop;             // grows with a window that is wider or taller than the layouts
  engine::Rect _shown{0, 0, 1, 1}, _place{0, 0, 1, 1};  // in a tall window; see FillTallWindow
  FIELDS_ON(CorvaneBehaviour, _zoomUpCamera, _zoomDownCamera, _backdrop, _shown, _place)
};
