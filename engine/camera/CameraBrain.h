#pragma once
#include <memory>
#include <optional>
#include <vector>

#include "engine/camera/VirtualCamera.h"
#include "engine/math/Curve.h"
#include "engine/stream/Subject.h"

namespace engine {

// How the view goes over from one virtual camera to the next.
struct CameraBlend {
  engine::Curve Curve = engine::Curve::EaseInOut(0, 0, 1, 1);  // from the old view 0 to the new one 1
  float Seconds = 2;
  static CameraBlend Cut() { return {{}, 0}; }
  FIELDS(Curve, Seconds)
};

// A camera that a timeline shows, and how much of it.
struct CameraShot {
  Ref<VirtualCamera> Camera;
  float Weight = 1;
};

// Moves the camera on its object to the virtual camera that is to be seen. Without one, or switched off, it leaves the
// camera where it is.
class CameraBrain : public Component {
public:
  // For the changes that its next updates find; blends under way keep theirs.
  const CameraBlend& DefaultBlend() const { return _defaultBlend; }
  void SetDefaultBlend(CameraBlend blend) { _defaultBlend = std::move(blend); }
  // The one seen since the last update, that of a shot too; in a blend the one that it leads to.
  const Ref<VirtualCamera>& Live() const { return _live; }
  // In each of its frames, after the late streams: the camera stands where it will be drawn from.
  Stream<> Moved() const { return _moved; }

  // For timelines: these are shown over the live one for as long as the caller keeps them, the last on top.
  void Override(const std::shared_ptr<const std::vector<CameraShot>>& shots) { _overrides.push_back(shots); }

  void OnActivate() override;
  void OnDeactivate() override;
  FIELDS(AS(DefaultBlend, _defaultBlend))

private:
  friend void StepCameraBrains();
  // A camera that was chosen, and the blend to it from all before.
  struct Choice {
    Ref<VirtualCamera> Camera;
    CameraBlend Blend;
    float Time = 0;
    CameraView View;  // the last one, for when the camera is gone
  };

  void Choose(const Ref<VirtualCamera>& camera);
  std::optional<CameraView> BlendChoices();
  void AddShots(std::optional<CameraView>& view);
  void Move();

  CameraBlend _defaultBlend;
  std::vector<Choice> _choices;
  std::vector<std::weak_ptr<const std::vector<CameraShot>>> _overrides;
  Ref<VirtualCamera> _live;
  Subject<> _moved;
};

}  // namespace engine
