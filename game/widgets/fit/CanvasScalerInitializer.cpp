#include "game/widgets/fit/CanvasScalerInitializer.h"

#include "engine/ui/Canvas.h"
#include "game/core/CorvaneTransformUtility.h"

void CanvasScalerInitializer::OnStart() {
  auto scaler = SceneObject()->Get<engine::CanvasScaler>();
  if (!scaler) return;
  bool isPortrait = CorvaneTransformUtility::IsPortrait();
  if (scaler->ScaleWithScreen()) {
    scaler->SetMatch(isPortrait ? 0 : 1);
  } else if (isPortrait) {
    float scale = CorvaneTransformUtility::ScreenAspectRatioHeight();
    Transform()->SetLocalScale({scale, scale, 1});  // flat, it would take no touches
  }
}

REGISTER(CanvasScalerInitializer);
