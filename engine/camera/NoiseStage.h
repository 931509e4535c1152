#pragma once
#include "engine/math/Vectors.h"
#include "engine/object/Component.h"

namespace engine {

// How a virtual camera looks in this frame. The corrections show in the picture only: the virtual camera itself stays
// where it is, so they never add up.
struct CameraState {
  Quat Orientation;
  Quat OrientationCorrection;  // on top of the orientation, about the camera's own axes
  Vec3 PositionCorrection;     // in the world's axes
};

// Shakes the virtual camera on its object while it is enabled.
class NoiseStage : public Component {
public:
  // Once in each frame in which the camera moves, after it has followed its targets; scaled seconds.
  virtual void Mutate(CameraState& state, float seconds) = 0;
};

}  // namespace engine
