/*
 * Evaluates a chain of cubic Bézier curves in which each curve begins at the point where the one
 * before it ends.
 */
#include "game/stage/effects/BezierSpline.h"

#include "engine/math/Numbers.h"

REGISTER(BezierSpline);

engine::Vec3 BezierSpline::GetPoint(float t) const {
  int curves = (static_cast<int>(Points.size()) - 1) / 3;
  if (curves < 1) return Points.empty() ? engine::Vec3() : Points.front();
  float along = engine::Clamp(t, 0, 1) * static_cast<float>(curves);
  // At t = 1 `along` equals the number of curves, so the index is held to the last one and `gone`
  // becomes 1, its end point. With seven points, t = 0.75 gives 1.5: half way along curve 1.
  int curve = std::min(engine::ToInt(along), curves - 1);
  const engine::Vec3* p = &Points[curve * 3];
  float gone = along - static_cast<float>(curve), left = 1 - gone;
  return p[0] * (left * left * left) + p[1] * (3 * left * left * gone) + p[2] * (3 * left * gone * gone) +
         p[3] * (gone * gone * gone);
}
