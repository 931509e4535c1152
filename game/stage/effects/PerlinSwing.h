#pragma once
#include "engine/object/Component.h"

// Sways its object about the origin of the world, a step each frame: the shaking camera of stories.
class PerlinSwing : public engine::Component {
public:
  // It goes on from where it is in the noise.
  void Initialization(float depthX, float depthY, float speedX, float speedY, float seedX, float seedY);
  void OnUpdate() override;

private:
  float _swingDepthX = 10, _swingDepthY = 10;
  float _swingSpeedX = 0.01f, _swingSpeedY = 0.0142f;
  float _swingCountX = 0, _swingCountY = 0;
  float _seedX = 0, _seedY = 0;
  FIELDS(_swingDepthX, _swingDepthY, _swingSpeedX, _swingSpeedY, _seedX, _seedY)
};
