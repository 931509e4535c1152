#include "game/widgets/fit/SafeAreaScreenScaler.h"

#include "game/core/CorvaneTransformUtility.h"

void SafeAreaScreenScaler::OnStart() {
  engine::Ref<engine::RectTransform> place = RectTransform();
  if (!place) return;
  float side = CorvaneTransformUtility::SafeAreaSide();
  place->SetOffsetMin({side, CorvaneTransformUtility::SafeAreaBottom()});
  place->SetOffsetMax({-side, 0});
}

REGISTER(SafeAreaScreenScaler);
