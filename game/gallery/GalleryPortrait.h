#pragma once
#include "engine/engine.h"

// Beside a TextureImage: shows in it what a camera sees.
class GalleryPortrait : public engine::Component {
public:
  void OnStart() override;

private:
  engine::Ref<engine::Camera> _camera;
  FIELDS(_camera)
};
