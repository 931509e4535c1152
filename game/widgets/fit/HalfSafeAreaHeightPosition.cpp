/*
 * Places a rectangle at x 0 and half the bottom safe area below the origin, once at the start.
 */
#include "game/widgets/fit/HalfSafeAreaHeightPosition.h"

#include "game/core/CorvaneTransformUtility.h"

void HalfSafeAreaHeightPosition::OnStart() {
  if (RectTransform()) Transform()->SetLocalPosition({0, -CorvaneTransformUtility::SafeAreaBottom() / 2, 0});
}

REGISTER(HalfSafeAreaHeightPosition);
