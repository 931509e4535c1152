#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// Each time the sprite of its object or the size of the window changes, puts it straight before the camera, as far away
// as it was and so large that it covers the view in the proportions of the layouts.
class SpriteBgScaleInitializer : public CorvaneBehaviour {
public:
  void OnInitialization() override;

  // From degrees, for a view that is `aspectRatioHeight` times as high as wide.
  static float CalcHorizontalFOVRad(float verticalFOV, float aspectRatioHeight);

private:
  void Fit();

  engine::Ref<engine::Camera> _camera;  // none: the main one
  engine::Ref<engine::Sprite> _fitted;  // none while it shows the one that it came with
  FIELDS_ON(CorvaneBehaviour, _camera)
};
