/*
 * Places its object by two noise samples each frame, then moves on through the noise.
 */
#include "game/stage/effects/PerlinSwing.h"

#include "engine/math/Random.h"
#include "engine/object/Transform.h"

REGISTER(PerlinSwing);

void PerlinSwing::Initialization(float depthX, float depthY, float speedX, float speedY, float seedX, float seedY) {
  _swingDepthX = depthX;
  _swingDepthY = depthY;
  _swingSpeedX = speedX;
  _swingSpeedY = speedY;
  _seedX = seedX;
  _seedY = seedY;
}

void PerlinSwing::OnUpdate() {
  // Taking 0.5 from noise of about 0 to 1 centres it, so a depth of 10 sways from about -5 to 5.
  Transform()->SetPosition({(engine::Random::Perlin2(_swingCountX, _seedX) - 0.5f) * _swingDepthX,
                            (engine::Random::Perlin2(_swingCountY, _seedY) - 0.5f) * _swingDepthY, 0});
  _swingCountX += _swingSpeedX;
  _swingCountY += _swingSpeedY;
}
