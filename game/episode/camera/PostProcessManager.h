/*
 * Gives the post-processing commands the controller that belongs to the camera a script names.
 */
#pragma once
#include "game/episode/managers/EpisodeManager.h"
#include "game/stage/camera/PostProcessController.h"

namespace Corvane::EpisodeEngine {

// A profile stays on its camera until a command replaces or stops it.
class PostProcessManager : public EpisodeManager {
public:
  // Scripts name these values, so a new one needs its name in ENUM_NAMES below and a branch in
  // GetPostProcess.
  enum class CameraType { Camera2DBack, Camera3D, Camera2DFront };

  // Whatever is neither of the first two values yields the front controller. The reference is to
  // the field itself and may be empty.
  const engine::Ref<PostProcessController>& GetPostProcess(CameraType cameraType) const {
    if (cameraType == CameraType::Camera2DBack) return _volume2DBack;
    return cameraType == CameraType::Camera3D ? _volume3D : _volume2DFront;
  }

private:
  engine::Ref<PostProcessController> _volume2DBack, _volume3D, _volume2DFront;
  FIELDS_ON(EpisodeManager, _volume2DBack, _volume3D, _volume2DFront)
};
ENUM_NAMES(PostProcessManager::CameraType, Camera2DBack, Camera3D, Camera2DFront)

}  // namespace Corvane::EpisodeEngine
