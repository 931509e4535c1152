/*
 * Replaces a rectangle's offsets with the margins of the safe area, at the start and after each
 * change of window size. The offsets from the layout are lost, on the upper edge too.
 */
#include "game/widgets/fit/SafeAreaScreenScaler.h"

#include "game/core/CorvaneTransformUtility.h"
#include "game/widgets/fit/FollowScreen.h"

void SafeAreaScreenScaler::OnStart() {
  engine::Ref<engine::RectTransform> place = RectTransform();
  if (!place) return;
  FollowScreen(*this, [place] {
    float side = CorvaneTransformUtility::SafeAreaSide();
    place->SetOffsetMin({side, CorvaneTransformUtility::SafeAreaBottom()});
    place->SetOffsetMax({-side, 0});
  });
}

REGISTER(SafeAreaScreenScaler);
