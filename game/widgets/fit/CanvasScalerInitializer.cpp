/*
 * Chooses the axis by which a canvas fits. A scaler that follows the screen gets its match again
 * after each change of window size, while any other canvas is scaled once, at the start.
 */
#include "game/widgets/fit/CanvasScalerInitializer.h"

#include "engine/ui/Canvas.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/widgets/fit/FollowScreen.h"

void CanvasScalerInitializer::OnStart() {
  auto scaler = SceneObject()->Get<engine::CanvasScaler>();
  if (!scaler) return;
  if (scaler->ScaleWithScreen()) {
    FollowScreen(*this, [scaler] { scaler->SetMatch(CorvaneTransformUtility::IsPortrait() ? 0 : 1); });
  } else if (CorvaneTransformUtility::IsPortrait()) {
    float scale = CorvaneTransformUtility::ScreenAspectRatioHeight();
    Transform()->SetLocalScale({scale, scale, 1});  // flat, it would take no touches
  }
}

REGISTER(CanvasScalerInitializer);
