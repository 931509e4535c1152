#pragma once
#include "engine/timeline/Timeline.h"

namespace engine {

class CameraShotClip : public ClipAsset {
public:
  // It may be inactive.
  const ExposedRef<VirtualCamera>& Camera() const { return _camera; }
  void SetCamera(ExposedRef<VirtualCamera> camera) { _camera = std::move(camera); }
  std::shared_ptr<ClipBehaviour> CreateBehaviour(Director& director) override;
  FIELDS(AS(Camera, _camera))

private:
  ExposedRef<VirtualCamera> _camera;
};

// Its shots take the place of the live camera of the bound brain; between and after them that one is seen again. Bound
// to none it moves no camera.
class CameraShotTrack : public Track {
public:
  std::shared_ptr<ClipBehaviour> CreateMixer(Director& director) override;
};

}  // namespace engine
